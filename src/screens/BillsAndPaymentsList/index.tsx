/*
 * Heads the screen with the current account and shows below it either the bills alone or bills and
 * payments in tabs, as the tenant's configuration decides. An information dialog can lie over it
 * until it is closed.
 */
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'

import { AccountCollapsibleHeader } from '@app/components/AccountCollapsibleHeader'
import { useShownAccount } from '@app/components/bills/useShownAccount'
import { UtilityConfiguration } from '@app/config'
import { t } from '@app/i18n'
import { TEST_IDS } from '@app/navigation/testIds'
import { QVLabel, QVModal } from '@kit'

import { Bills } from './Bills'
import { HistoryTabs } from './HistoryTabs'

/**
 * Fixed at import for as long as the app runs, whereas onBoardingInfo is read again on each
 * render.
 */
const { onlyBills } = UtilityConfiguration.billsAndPayments.parameters

/** What was billed to the current account, and what was paid for it. */
export function BillsAndPaymentsList() {
  const { account } = useShownAccount()
  const { onBoardingInfo } = UtilityConfiguration.billsAndPayments.parameters
  // Starts open, but the dialog also needs the tenant's switch and a text that is not empty.
  // Closing it is not stored, so a newly mounted screen shows it again.
  const [isInfoOpen, setIsInfoOpen] = useState(true)
  const closeInfo = () => setIsInfoOpen(false)
  const info = t('PaymentsHistory:infoDialogContent')

  return (
    <View style={styles.screen}>
      {account ? <AccountCollapsibleHeader accountData={account} /> : null}
      {onlyBills ? <Bills /> : <HistoryTabs />}
      <QVModal
        acceptButton={{ onPress: closeInfo }}
        dataTestId={TEST_IDS.paymentsHistory.dialog}
        title={t('PaymentsHistory:infoDialogTitle')}
        visible={onBoardingInfo.enabled && isInfoOpen && info !== ''}
        onRequestClose={closeInfo}
      >
        <QVLabel>{info}</QVLabel>
      </QVModal>
    </View>
  )
}

const styles = StyleSheet.create({ screen: { flex: 1 } })
