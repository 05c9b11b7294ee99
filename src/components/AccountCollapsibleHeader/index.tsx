/*
 * Shows an account's address in a band that can open to further rows. The rows come from a
 * function that the caller may replace; without one, getCollapsibleData builds them.
 */
import { StyleSheet } from 'react-native'

import { CollapsibleBand, type CollapsibleRow } from '@app/components/CollapsibleBand'
import { AppTheme } from '@app/components/theme'
import { UNSUBSCRIBED } from '@app/config/statuses'
import { t } from '@app/i18n'

import { getCollapsibleData, type HeaderAccount } from './rows'

export { getCollapsibleData } from './rows'
export type { HeaderAccount } from './rows'

type Props = {
  accountData: HeaderAccount
  /**
   * Receives the subscription as already worked out from the account: any value but UNSUBSCRIBED
   * counts as subscribed. What it returns goes to the band unfiltered.
   */
  getCollapsedData?: (account: HeaderAccount, subscribed: boolean) => CollapsibleRow[]
}

/** The account that a screen works on: its address, and on request what else is known of it. */
export const AccountCollapsibleHeader = ({ accountData, getCollapsedData = getCollapsibleData }: Props) => (
  <CollapsibleBand
    first={{
      Icon: 'IconMapPin',
      title: t('AccountCollapsibleHeader:address'),
      subtitle: accountData.address,
    }}
    rows={getCollapsedData(accountData, accountData.adherence_to_digital_bill !== UNSUBSCRIBED)}
    style={[styles.band, AppTheme.accountCollapsibleHeader.container]}
  />
)

const styles = StyleSheet.create({
  band: { borderBottomLeftRadius: 16, borderBottomRightRadius: 16 },
})
