/*
 * Shows the outcome of a payment as a table, built from the amount in the flow data and the
 * parameters in the URL that the summary carries, and offers the way back.
 */
import { StyleSheet, View } from 'react-native'

import { SummaryTable } from '@app/components/payments/steps/SummaryTable'
import { SUCCESSFULL_PAYMENT_SURVEY } from '@app/config/constants'
import { t } from '@app/i18n'
import { useAppDispatch } from '@app/store/hooks'
import { actionCreators as surveyActions } from '@app/store/survey/actions'
import { QVButton } from '@kit'

import { getLocationSearch, getURLParams, RECEIPT_KEYS, tableRows } from './receipt'
import type { StepProps } from './types'

/** What the gateway has told of the payment. */
export function WebpaySummary({ navigateBack, paymentFlowData }: StepProps) {
  const dispatch = useAppDispatch()
  const { accountId, amount = '', summary_information: summary } = paymentFlowData
  // Only the parameters named in RECEIPT_KEYS are asked for. They are spread after the amount in
  // the table below, so one of the same name would replace it.
  const params = getURLParams(getLocationSearch(summary?.url ?? ''), RECEIPT_KEYS)
  // Leaves first and asks for the survey afterwards, so it appears over the screen behind.
  // accountId was read during render and stays at hand even if leaving clears the flow data.
  const leave = () => {
    navigateBack()
    const surveyData = { name: SUCCESSFULL_PAYMENT_SURVEY }
    void dispatch(surveyActions.showSurvey({ surveyData, accountId }))
  }
  return (
    <View style={styles.step}>
      <SummaryTable rows={tableRows({ amount: String(amount), ...params })} />
      <QVButton size="large" variant="text" onPress={leave}>
        {t('PaymentWorkflow:back')}
      </QVButton>
    </View>
  )
}

const styles = StyleSheet.create({ step: { gap: 24 } })
