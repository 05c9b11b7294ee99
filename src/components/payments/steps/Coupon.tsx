/** Paying with a coupon: what it will be for, and getting it again. */
import { StyleSheet, View } from 'react-native'

import { asLabel, formatMoneyNoZeros } from '@app/components/formatting'
import { StepForm } from '@app/components/forms/StepForm'
import { t } from '@app/i18n'
import { useAppSelector } from '@app/store/hooks'
import { QVButton, QVModal } from '@kit'

import { SummaryTable } from './SummaryTable'

/**
 * Both coupon steps render this dialog, and the store's paymentCouponLoading alone opens and shuts
 * it. It has no close handler, so the flag must return to false for the customer to go on.
 */
const DownloadDialog = () => {
  const isDownloading = useAppSelector((state) => state.bill.paymentCouponLoading)
  return <QVModal visible={isDownloading} loading loadingText={t('AdvanceDeposit:downloadLoading')} />
}

type SummaryProps = {
  accountLabel: string
  amount: number
  amountLabel: string
  clientNumber?: string
  form: string
  onSubmit: (values: object) => void
}

/**
 * The amount is cut, not rounded, before it is formatted: 1250.99 is shown as 1250, never 1251. A
 * missing client number still leaves its row in the table, because these rows don't pass through
 * the filter in getSummaryRows.
 */
export const CouponSummary = ({
  accountLabel,
  amount,
  amountLabel,
  clientNumber,
  form,
  onSubmit,
}: SummaryProps) => (
  <StepForm form={form} onSubmit={onSubmit}>
    <SummaryTable
      rows={[
        { id: 'account', name: accountLabel, value: clientNumber },
        // Coupons are for whole pesos.
        { id: 'amount', name: amountLabel, value: asLabel(formatMoneyNoZeros(Math.trunc(amount))) },
      ]}
    />
    <DownloadDialog />
  </StepForm>
)

type ReadyProps = { onDownload: () => void; onLeave: () => void }

/**
 * Stands outside any StepForm, since nothing is submitted here: each button just calls its
 * callback, and the download can be asked for again.
 */
export const CouponReady = ({ onDownload, onLeave }: ReadyProps) => (
  <View style={styles.step}>
    <QVButton size="large" variant="semitransparent" Icon="IconDownload" onPress={onDownload}>
      {t('AdvanceDeposit:download')}
    </QVButton>
    <QVButton size="large" variant="text" onPress={onLeave}>
      {t('AdvanceDeposit:back')}
    </QVButton>
    <DownloadDialog />
  </View>
)

const styles = StyleSheet.create({ step: { gap: 16 } })
