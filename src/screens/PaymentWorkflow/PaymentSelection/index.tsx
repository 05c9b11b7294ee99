/*
 * Lets the customer pick a way to pay, or picks it when there is only one and the configuration
 * allows skipping. The options come from getPaymentMethods, and the choice is kept in the payment
 * form under PAYMENT_SELECTION_FIELD, whether a card or the effect sets it. The effect acts once,
 * on the options of the first render: none leads back to the dashboard with an error, a single one
 * may lead straight on, and several leave the form to the customer.
 */
import { useEffect, useRef } from 'react'
import { View } from 'react-native'
import { change, Field, type WrappedFieldProps } from 'redux-form'

import { MethodSelectionCards } from '@app/components/accounts/MethodSelectionCards'
import { useFlowIds } from '@app/components/auth/useFlowIds'
import {
  trackPaymentFlowFinished,
  trackPaymentFlowSelectedMethodStepFinished,
} from '@app/components/payments/trackers'
import { ChoiceError, isChosen } from '@app/components/forms/choice'
import { StepForm } from '@app/components/forms/StepForm'
import { TotalToPay } from '@app/components/payments/steps/TotalToPay'
import { UtilityConfiguration } from '@app/config'
import { t } from '@app/i18n'
import { goToDashboardWithCleanStack } from '@app/navigation/cleanStack'
import { useAppDispatch, useAppSelector } from '@app/store/hooks'
import { actionCreators as snackbar } from '@app/store/snackbar/actions'
import { QVLoading } from '@kit'

import { PAYMENT_FLOW_FORM, PAYMENT_SELECTION_FIELD } from '../form'
import { describeSelection } from '../selection'
import { openVoucher } from '../submits'
import type { StepProps } from '../types'
import { getPaymentMethods, METHODS, type PaymentMethodOption } from './methods'

const { skipIfSingleOption } = UtilityConfiguration.paymentWorkflow.parameters.paymentSelection

type CardsProps = WrappedFieldProps & { options: readonly PaymentMethodOption[]; currentStep: number }

/**
 * The currentStep and options are handed through Field; input and meta come from redux-form.
 */
const MethodCards = ({ input, meta, options, currentStep }: CardsProps) => (
  <View style={{ gap: 8 }}>
    <MethodSelectionCards
      input={input}
      options={options}
      currentStep={currentStep}
      formName={PAYMENT_FLOW_FORM}
      dataTestId="paymentSelection."
    />
    <ChoiceError>{meta.submitFailed && meta.error}</ChoiceError>
  </View>
)

/** How to pay. With a single way there is nothing to ask, and the step passes itself by. */
export function PaymentSelection({
  currentStep,
  goToNextStep,
  goToPrevStep,
  navigation,
  onSubmit,
  paymentFlowData,
}: StepProps) {
  const dispatch = useAppDispatch()
  const ids = useFlowIds()
  const accountMethods = useAppSelector((state) => state.account.accountPaymentMethods)
  // A new array on each render, which is why the effect below can't rely on its dependencies to
  // run just once.
  const options = getPaymentMethods(accountMethods, paymentFlowData)
  const isAsking = useAppSelector((state) => state.payment.interbankingVoucherLoading)
  // A ref and not state, because setting it must not cause another render.
  const hasOpened = useRef(false)

  // Without this guard each render would bring a new options array and with it another error
  // message, another tracked event or another step forward.
  useEffect(() => {
    if (hasOpened.current) return
    hasOpened.current = true

    if (options.length === 0) {
      dispatch(snackbar.displayError(t('PaymentWorkflow:noPaymentMethodsAvailable')))
      goToDashboardWithCleanStack(navigation)
    } else if (options.length === 1 && skipIfSingleOption) {
      const [{ name }] = options
      // The form must hold the method before the flow moves on, just as if the customer had chosen
      // it.
      dispatch(change(PAYMENT_FLOW_FORM, PAYMENT_SELECTION_FIELD, name))
      // The way back must not lead to a step that only leads on.
      const passBy = () => goToNextStep({ updateTitleStepNumber: false, saveStepInHistory: false })
      // Here the step may not be left yet: openVoucher receives passBy as its way forward, and the
      // return keeps the call at the end from going on without it.
      if (name === METHODS.INTERBANKING) {
        void dispatch(openVoucher({ goToNextStep: passBy, goToPrevStep, paymentFlowData }))
        return
      }
      // For cards neither event is tracked here. The selection is described from the flow data,
      // and the method is added by hand.
      if (name !== METHODS.CARD) {
        trackPaymentFlowSelectedMethodStepFinished(name, ids)
        trackPaymentFlowFinished({ ...describeSelection(paymentFlowData), method: name }, ids)
      }
      passBy()
    }
  }, [dispatch, goToNextStep, goToPrevStep, ids, navigation, options, paymentFlowData])

  // Stays in place of the form while the effect moves on; the loader itself turns only while the
  // voucher is being asked for.
  if (options.length === 1 && skipIfSingleOption) {
    return <QVLoading loading={isAsking} style={{ minHeight: 240 }} />
  }

  return (
    <StepForm form={PAYMENT_FLOW_FORM} onSubmit={onSubmit}>
      <View style={{ gap: 16 }}>
        <TotalToPay total={Number(paymentFlowData.amount ?? 0)} />
        <Field
          name={PAYMENT_SELECTION_FIELD}
          component={MethodCards}
          options={options}
          currentStep={currentStep}
          validate={isChosen}
        />
      </View>
    </StepForm>
  )
}
