/*
 * Shows the current account in a collapsible header, or nothing when the configuration turns it
 * off or there is no account.
 */
import { AccountCollapsibleHeader } from '@app/components/AccountCollapsibleHeader'
import { UtilityConfiguration } from '@app/config'
import { t } from '@app/i18n'
import { useAppSelector } from '@app/store/hooks'

const { enabled } = UtilityConfiguration.consumptionProjection.accountCollapsibleHeader

/**
 * A function, so the title is translated when called, not on loading.
 */
const getRows = ({ client_number }: { client_number?: string }) => [
  { Icon: 'IconHome', title: t('AccountCollapsibleHeader:accountNumber'), subtitle: client_number },
]

/** Whose meter it is. */
export function AccountHeader() {
  const account = useAppSelector((state) => state.account.currentAccount)
  return enabled && account ? (
    <AccountCollapsibleHeader accountData={account} getCollapsedData={getRows} />
  ) : null
}
