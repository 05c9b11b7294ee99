/*
 * Builds the rows that the account header shows when open. The configuration, read once on
 * loading, decides on the rows for the rate and the digital bill, while the account decides on the
 * one for the relationship. getCollapsibleData lists all candidates with a show flag and filters
 * them, so the remaining ones keep their order.
 */
import type { CollapsibleRow } from '@app/components/CollapsibleBand'
import { StatusBadgeItem } from '@app/components/StatusBadgeItem'
import { AppColors } from '@app/components/theme/colors'
import { UtilityConfiguration } from '@app/config'
import { t } from '@app/i18n'
import type { Account } from '@app/services/accountTypes'

/**
 * Any field may be missing. The account number keeps its row even then, with no subtitle.
 */
export type HeaderAccount = Partial<Account>

/**
 * Read while the module loads, so the configuration has to be ready before the first import of
 * this file.
 */
const { includeRate } = UtilityConfiguration.billsAndPayments.parameters.collapsibleHeader
const { includeCheckIcon } = UtilityConfiguration.accountConfiguration
/**
 * Both settings are needed: with e-billing off, the header's own setting has no effect.
 */
const showsDigitalBill =
  UtilityConfiguration.manageEBilling.enabled && UtilityConfiguration.manageEBilling.collapsibleHeader

/**
 * Takes no props, because a row carries a component and not an element; the choice between the two
 * badges is made where the row is built.
 */
function DigitalBillOn() {
  return (
    <StatusBadgeItem
      backgroundColor={AppColors.semanticSuccess01}
      colorTheme="success"
      value={t('AccountConfiguration:subscribed')}
      Icon={includeCheckIcon ? 'IconCheck' : undefined}
      iconSize={18}
    />
  )
}

function DigitalBillOff() {
  return (
    <StatusBadgeItem
      backgroundColor={AppColors.semanticError01}
      colorTheme="error"
      value={t('AccountConfiguration:unsubscribed')}
      Icon={includeCheckIcon ? 'IconX' : undefined}
      iconSize={18}
    />
  )
}

/** What the header tells of an account when it is open. */
export const getCollapsibleData = (account: HeaderAccount, subscribed: boolean): CollapsibleRow[] =>
  [
    {
      Icon: 'IconHome',
      title: t('AccountCollapsibleHeader:accountNumber'),
      subtitle: account.client_number,
      show: true,
    },
    {
      Icon: 'IconUser',
      title: t('AccountCollapsibleHeader:accountRelation'),
      subtitle: account.relationship ?? undefined,
      show: Boolean(account.relationship),
    },
    {
      Icon: 'IconBolt',
      title: t('AccountCollapsibleHeader:rate'),
      subtitle: account.rate,
      show: includeRate,
    },
    {
      Icon: 'IconFileInvoice',
      title: t('AccountCollapsibleHeader:bill'),
      Component: subscribed ? DigitalBillOn : DigitalBillOff,
      show: showsDigitalBill,
    },
  ].filter(({ show }) => show)
