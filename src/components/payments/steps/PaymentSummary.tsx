/*
 * Shows the same table before a charge, to be confirmed, and after it, as a receipt;
 * isSuccessfulPaymentStep decides which. Account and payment data come from the store, the card
 * and amount from the props, and getSummaryRows turns them into rows. An error in the payment
 * state opens a dialog over the table. Accepting that dialog and leaving the receipt both end in
 * leave, which goes back and then offers a survey.
 */
import { StyleSheet, View } from 'react-native'

import { StepForm } from '@app/components/forms/StepForm'
import { FAILED_PAYMENT_SURVEY, SUCCESSFULL_PAYMENT_SURVEY } from '@app/config/constants'
import { t } from '@app/i18n'
import { navigationRef } from '@app/navigation/navigationRef'
import { ROUTES } from '@app/navigation/routes'
import { useAppDispatch, useAppSelector } from '@app/store/hooks'
import { actionCreators as paymentActions } from '@app/store/payment/actions'
import { isPaying } from '@app/store/payment/cards'
import { actionCreators as surveyActions } from '@app/store/survey/actions'
import { QVButton, QVLabel, QVLoading, QVModal } from '@kit'

import type { CardToPay } from './form'
import { getSummaryRows } from './summary'
import { SummaryTable } from './SummaryTable'

const PROCEDURE = 'Forms::Procedure'

type Props = {
  form: string
  onSubmit: (values: object) => void
  amount?: number
  card?: CardToPay
  isRecharge?: boolean
  /** The payment has succeeded: the summary is its receipt. */
  isSuccessfulPaymentStep?: boolean
  navigateBack: () => void
}

/** What is paid, before and after; a failure is told here, and only the backend's success counts as paid. */
export function PaymentSummary({
  amount,
  card,
  form,
  isRecharge = false,
  isSuccessfulPaymentStep = false,
  navigateBack,
  onSubmit,
}: Props) {
  const dispatch = useAppDispatch()
  const account = useAppSelector((state) => state.account.currentAccount)
  const payment = useAppSelector((state) => state.payment)
  const { formCode, message, paymentFlowData, success, token, tokens } = payment
  const loading = useAppSelector(isPaying)
  // One error is enough to open the dialog, whether it comes from the payment request, the token
  // or the prepaid recharge.
  const hasFailed = Boolean(
    payment.paymentRequestError || payment.paymentTokenError || payment.prepaidRechargeError,
  )
  // Codes are passed on only for the receipt, so whatever the state holds of them before then
  // stays out of the summary.
  const rows = getSummaryRows({
    amount,
    card,
    clientNumber: account?.client_number,
    paymentSelection: paymentFlowData.paymentSelection,
    isPaid: isSuccessfulPaymentStep,
    isRecharge,
    token: isSuccessfulPaymentStep ? token : undefined,
    tokens: isSuccessfulPaymentStep ? tokens : undefined,
  })

  // The survey depends on success as it was when this render took place, so clearing the errors
  // just before doesn't change which one is shown.
  const leave = () => {
    navigateBack()
    const name = success ? SUCCESSFULL_PAYMENT_SURVEY : FAILED_PAYMENT_SURVEY
    void dispatch(surveyActions.showSurvey({ surveyData: { name }, accountId: account?.id }))
  }
  // The dialog has no flag of its own: it is visible as long as the store holds an error, so the
  // errors have to be cleared there to shut it.
  const acceptFailure = () => {
    dispatch(paymentActions.clearCurrentPaymentErrors())
    leave()
  }
  // Going back first takes this screen off the stack, so the way back from the procedure's form
  // doesn't lead to the receipt again. The link that calls this is drawn only when there is a
  // formCode.
  const openAutomaticDebit = () => {
    navigationRef.goBack()
    navigationRef.navigate(ROUTES.UserForm, {
      formCode,
      title: t('Payment:automaticDebitProcedure'),
      formType: PROCEDURE,
    })
  }

  return (
    <StepForm form={form} onSubmit={onSubmit}>
      <QVLoading loading={loading} message={t('Payment:processingPayment')} style={styles.loading}>
        <View style={styles.step}>
          <SummaryTable rows={rows} />
          {isSuccessfulPaymentStep && Boolean(formCode) && (
            <QVLabel withMarkdown weight="semibold" onLinkPress={openAutomaticDebit}>
              {t('Payment:suggestAutomaticDebitAdherence')}
            </QVLabel>
          )}
          {isSuccessfulPaymentStep && (
            <QVButton size="large" variant="text" onPress={leave}>
              {t('PaymentWorkflow:back')}
            </QVButton>
          )}
        </View>
      </QVLoading>
      <QVModal
        visible={hasFailed}
        title={t('PaymentWorkflow:paymentFailure')}
        onRequestClose={acceptFailure}
        acceptButton={{ text: t('UserDelegation:ok'), onPress: acceptFailure }}
      >
        <QVLabel>{message}</QVLabel>
      </QVModal>
    </StepForm>
  )
}

const styles = StyleSheet.create({
  step: { gap: 24 },
  loading: { minHeight: 240 },
})
