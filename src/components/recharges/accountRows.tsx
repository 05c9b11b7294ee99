/*
 * Builds the rows of the collapsible header above an account's recharges. The configuration
 * decides which rows may show, the account fills in their texts, and the subscription flag picks
 * the badge of the bill row. Rows that are switched off are filtered out at the end, so the rest
 * keep their fixed order.
 */
import type { HeaderAccount } from '@app/components/AccountCollapsibleHeader'
import type { CollapsibleRow } from '@app/components/CollapsibleBand'
import { UtilityConfiguration } from '@app/config'
import { t } from '@app/i18n'
import { BadgeWithCheckIcon } from '@app/navigation/TopBar/BadgeWithCheckIcon'

/**
 * Read once when the module loads. A row switched on stays even when its value is missing; the
 * relationship row alone also needs a value.
 */
const shows = UtilityConfiguration.recharge.parameters.collapsibleHeader
const { includeCheckIcon } = UtilityConfiguration.accountConfiguration

/**
 * Both badges are handed over as components, not elements. Defined out here they stay the same
 * between calls, so React needn't remount them.
 */
const Subscribed = () => (
  <BadgeWithCheckIcon
    Icon={includeCheckIcon ? 'IconCheck' : undefined}
    iconColor="success"
    label={t('AccountConfiguration:subscribed')}
  />
)

const Unsubscribed = () => (
  <BadgeWithCheckIcon active={false} label={t('AccountConfiguration:unsubscribed')} />
)

type PrepaidAccount = HeaderAccount & { meter_prepaid_number?: string | null }

/** What the header tells of an account above its recharges: here the meter counts too. */
export const getCollapsibleData = (account: PrepaidAccount, subscribed: boolean): CollapsibleRow[] =>
  [
    {
      Icon: 'IconDeviceIpadHorizontalBolt',
      title: t('AccountCollapsibleHeader:meterPrepaidNumber'),
      subtitle: account.meter_prepaid_number ?? undefined,
      show: shows.meterPrepaidNumber.enabled,
    },
    {
      Icon: 'IconHome',
      title: t('AccountCollapsibleHeader:accountNumber'),
      subtitle: account.client_number,
      show: shows.accountNumber.enabled,
    },
    {
      Icon: 'IconUser',
      title: t('AccountCollapsibleHeader:accountRelation'),
      subtitle: account.relationship ?? undefined,
      show: shows.relationship.enabled && Boolean(account.relationship),
    },
    {
      Icon: 'IconBolt',
      title: t('AccountCollapsibleHeader:rate'),
      subtitle: account.rate,
      show: shows.rate.enabled,
    },
    {
      Icon: 'IconFileInvoice',
      title: t('AccountCollapsibleHeader:bill'),
      Component: subscribed ? Subscribed : Unsubscribed,
      show: shows.bill.enabled,
    },
  ].filter(({ show }) => show)
