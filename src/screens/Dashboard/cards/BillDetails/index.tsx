/*
 * Decides what the dashboard shows about billing: recharges for a prepaid meter, an error card
 * after a failed load, or else the last bill. Which generation of each card is used is settled
 * once, when the module loads, from UtilityConfiguration. Bill, error and loading flag are read
 * from the store here and handed down; the one load started here is the retry.
 */
import { StyleSheet, View } from 'react-native'

import { DownloadDialog } from '@app/components/bills/DownloadDialog'
import { UtilityConfiguration } from '@app/config'
import { t } from '@app/i18n'
import { actionCreators as billActions } from '@app/store/bill/actions'
import { useAppDispatch, useAppSelector } from '@app/store/hooks'
import { QVButton, QVLabel } from '@kit'

import { ErrorCard } from '../ErrorCard'
import { BillCard } from './BillCard'
import { LastBill } from './LastBill'
import { RechargeCardV0, RechargeCardV1, useRechargesHistory } from './RechargeCard'

/**
 * Only the exact value 'V1' selects the newer card; a missing version means the earlier one.
 */
const isSecondGeneration = (section: { parameters: { version?: string } }) =>
  section.parameters.version === 'V1'

const LastBillCard = isSecondGeneration(UtilityConfiguration.lastBill) ? LastBill : BillCard
const hasNewRecharges = isSecondGeneration(UtilityConfiguration.recharge)

function Recharges({ loading }: { loading: boolean }) {
  // Called before the early return, so that the hooks run in the same order on every render, even
  // though RechargeCardV1 gets its own handler.
  const openHistory = useRechargesHistory()
  if (hasNewRecharges) return <RechargeCardV1 />

  return (
    <>
      <View style={styles.header}>
        <QVLabel variant="subtitle1" weight="semibold">
          {t('BillsDetails:myRecharges')}
        </QVLabel>
        <QVButton
          disabled={loading}
          Icon="IconChevronRight"
          iconPlacement="right"
          size="small"
          variant="shadow"
          onPress={openHistory}
        >
          {t('BillsDetails:seeHistorical')}
        </QVButton>
      </View>
      <RechargeCardV0 />
    </>
  )
}

/** The last bill; for a prepaid meter its recharges. */
export function BillDetails() {
  const dispatch = useAppDispatch()
  const account = useAppSelector((state) => state.account.currentAccount)
  const error = useAppSelector((state) => state.bill.lastBillError)
  const lastBill = useAppSelector((state) => state.bill.lastBill)
  // Switching accounts counts as loading too, so the card does not present a bill as settled
  // during the change.
  const loading = useAppSelector(
    (state) => state.bill.lastBillLoading || state.account.changeAccountAndViewLoading,
  )

  // Without an account there is no client number to ask for, and the press does nothing.
  const retry = () => {
    if (account) void dispatch(billActions.getLastBill(account.client_number))
  }

  const content = () => {
    // A prepaid meter has no bills, so there the last one can never be loaded.
    if (account?.is_prepaid) return <Recharges loading={loading} />
    // Checked before the bill, so a bill still held in the store is not drawn after a failed load.
    if (error) return <ErrorCard error={error} loading={loading} onRetry={retry} />
    return <LastBillCard currentAccount={account} lastBill={lastBill} loading={loading} />
  }

  return (
    <View style={styles.column}>
      {content()}
      <DownloadDialog />
    </View>
  )
}

const styles = StyleSheet.create({
  column: { gap: 12 },
  header: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
})
