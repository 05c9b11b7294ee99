import { StyleSheet, View } from 'react-native'

import { useShownAccount } from '@app/components/bills/useShownAccount'
import { AccountCollapsibleHeader } from '@app/components/AccountCollapsibleHeader'

import { Bills } from './Bills'

/** What was billed to the current account, and what was paid for it. */
export function BillsAndPaymentsList() {
  const { account } = useShownAccount()

  return (
    <View style={styles.screen}>
      {account ? <AccountCollapsibleHeader accountData={account} /> : null}
      <Bills />
    </View>
  )
}

const styles = StyleSheet.create({ screen: { flex: 1 } })
