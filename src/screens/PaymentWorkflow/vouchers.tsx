/** Paying by an interbanking voucher: the one that waits, a new one, and what was created. */
import { StyleSheet, View } from 'react-native'

import { openSite } from '@app/components/externalLink'
import { TextField } from '@app/components/forms/fields'
import { StepForm } from '@app/components/forms/StepForm'
import { PAYER_CUIT_FIELD, payerCuitRules } from '@app/components/payments/interbanking/voucher'
import { SummaryTable } from '@app/components/payments/steps/SummaryTable'
import { TotalToPay } from '@app/components/payments/steps/TotalToPay'
import { UtilityConfiguration } from '@app/config'
import { t } from '@app/i18n'
import { ROUTES } from '@app/navigation/routes'
import { useAppDispatch, useAppSelector } from '@app/store/hooks'
import { QVButton, QVLabel, QVLoading } from '@kit'

import { PAYMENT_FLOW_FORM } from './form'
import type { StepProps } from './types'

/**
 * Submitting runs createVoucher, which takes the payer's CUIT from the form values and moves on
 * from a callback, so this step stays on screen while the voucher is being created and shows the
 * loading state from the store.
 */
export function CreateInterbankingVoucher({ onSubmit, paymentFlowData }: StepProps) {
  const loading = useAppSelector((state) => state.payment.interbankingVoucherLoading)
  return (
    <StepForm form={PAYMENT_FLOW_FORM} onSubmit={onSubmit}>
      <QVLoading loading={loading} style={styles.loading}>
        <View style={styles.step}>
          <TotalToPay total={Number(paymentFlowData.amount ?? 0)} />
          <TextField
            name={PAYER_CUIT_FIELD}
            title={t('Interbanking:payerCuit').toUpperCase()}
            type="numeric"
            {...payerCuitRules}
          />
        </View>
      </QVLoading>
    </StepForm>
  )
}

/**
 * The CUIT row reads the flow's data, not the form: createVoucher dispatches addPayerCuit before
 * it asks for the voucher.
 */
export function InterbankingSummary({ navigateBack, navigation, paymentFlowData }: StepProps) {
  const dispatch = useAppDispatch()
  // Undefined as long as the store holds no voucher, or one without this field; it is handed to
  // openSite as it is.
  const address = useAppSelector((state) => state.payment.interbankingVoucher?.interbanking_url)
  const { amount, payerCuit } = paymentFlowData
  // Rows with a falsy value are filtered out before drawing, so an amount of 0 or a missing CUIT
  // leaves no row.
  const rows = [
    { id: 'amount', name: t('Interbanking:amountToPay'), value: amount, isConceptAmount: true },
    { id: 'cuit', name: t('Interbanking:payerCuit').toUpperCase(), value: payerCuit },
  ]
  // Waits for openSite and goes to the loading screen when its result is truthy; otherwise the
  // customer stays on this summary and can press again.
  const pay = async () => {
    if (await dispatch(openSite(address))) navigation.navigate(ROUTES.InterbankingLoading)
  }

  return (
    <View style={styles.step}>
      <SummaryTable rows={rows.filter(({ value }) => Boolean(value))} />
      {/* Nothing is paid yet, whatever the success above sounds like. */}
      <QVLabel style={styles.text}>{t('Interbanking:createdVoucherModalBody')}</QVLabel>
      {UtilityConfiguration.interbanking.includeGoToInterbanking && (
        <QVButton colorTheme="primary" size="large" onPress={() => void pay()}>
          {t('Interbanking:goToInterbanking')}
        </QVButton>
      )}
      <QVButton size="large" variant="text" onPress={navigateBack}>
        {t('PaymentWorkflow:back')}
      </QVButton>
    </View>
  )
}

/**
 * The minimum height keeps the form's area from collapsing when little is drawn inside it.
 */
const styles = StyleSheet.create({
  loading: { minHeight: 240 },
  step: { gap: 24 },
  text: { textAlign: 'center' },
})
