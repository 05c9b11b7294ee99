/** What each step of a payment does with its values before the flow moves on. */
import { calculateSelectedBalance } from '@app/components/debts/selection'
import { toVoucherItems } from '@app/components/payments/interbanking/voucher'
import { getCardToPay, isStoredCard } from '@app/components/payments/steps/form'
import { tellOutcome } from '@app/components/payments/steps/outcome'
import {
  trackCard,
  trackPaymentFlowAmountSelectionStepFinished,
  trackPaymentFlowFinished,
  trackPaymentFlowSelectedMethodStepFinished,
} from '@app/components/payments/trackers'
import { UtilityConfiguration } from '@app/config'
import { t } from '@app/i18n'
import { ROUTES } from '@app/navigation/routes'
import { analyticsEvents, eventMultitracking, MIXPANEL } from '@app/services/analytics'
import { PAYMENT_DECIDIR, PAYMENT_FIRSTDATA } from '@app/services/payments/constants'
import { owedAmount } from '@app/services/payments/payload'
import { actionCreators as alertActions } from '@app/store/alert/actions'
import { actionCreators as billActions } from '@app/store/bill/actions'
import { actionCreators as paymentActions } from '@app/store/payment/actions'
import type { PaymentFlowData } from '@app/store/payment/types'
import { actionCreators as snackbar } from '@app/store/snackbar/actions'
import type { AppThunk } from '@app/store/types'

import { getAmountRestriction } from './limits'
import { methodSettings, METHODS } from './PaymentSelection/methods'
import { describeSelection } from './selection'
import type { StepSubmit, SubmitContext } from './types'

export const chooseBalance: StepSubmit =
  ({ balanceToPay }, { ids, goToNextStep }) =>
  (dispatch) => {
    if (!balanceToPay?.isPayable) {
      dispatch(snackbar.displayError(t('PaymentWorkflow:balanceIsNotPayable')))
      return
    }
    const { isPayable: _, ...balance } = balanceToPay
    trackPaymentFlowAmountSelectionStepFinished(describeSelection(balance), ids)
    // Without its own signature, a balance must not go out under that of one chosen before.
    dispatch(paymentActions.addBalanceToPay({ signature: undefined, timestamp: undefined, ...balance }))
    goToNextStep()
  }

/** Limits first, then the debts go into the flow. */
export const chooseDebts: StepSubmit =
  ({ debts = [] }, { ids, goToNextStep, navigation }) =>
  (dispatch, getState) => {
    const amount = calculateSelectedBalance(debts)
    if (debts.length === 0 || amount <= 0) {
      dispatch(snackbar.displayError(t('PaymentWorkflow:balanceIsNotPayable')))
      return
    }
    const restriction = getAmountRestriction(
      amount,
      getState().utility.configuration,
      Object.values(methodSettings()).flatMap((settings) => settings ?? []),
      UtilityConfiguration.paymentWorkflow.parameters.withMaxAmountPayment,
    )
    if (restriction) {
      const title = t('PaymentWorkflow:amountRestictionTitle')
      dispatch(alertActions.show({ title, message: restriction, statusType: 'info' }))
      return
    }
    trackPaymentFlowAmountSelectionStepFinished(describeSelection({ amount, debts }), ids)
    dispatch(paymentActions.addBalanceToPay({ debts, amount }))
    const [debt, ...others] = debts
    const { withSubconcepts } = UtilityConfiguration.paymentWorkflow.parameters
    if (withSubconcepts && debt.has_subconcepts && others.length === 0) {
      navigation.navigate(ROUTES.SubconceptsPaymentWorkflow)
      return
    }
    goToNextStep()
  }

/** Asks whether the account has a voucher already; the step that follows depends on it. */
export const openVoucher =
  ({ goToNextStep, goToPrevStep, paymentFlowData }: VoucherContext): AppThunk<Promise<void>> =>
  (dispatch) => {
    const { amount = 0, clientNumber = '', concept = '', debts } = paymentFlowData
    return dispatch(
      paymentActions.getInterbankingVoucher(concept, amount, clientNumber, {
        goToNextStep,
        goToPrevStep,
        items: toVoucherItems(debts),
      }),
    )
  }

type VoucherContext = Pick<SubmitContext, 'goToNextStep' | 'goToPrevStep' | 'paymentFlowData'>

export const createVoucher: StepSubmit =
  ({ payerCuit = '' }, { goToNextStep, paymentFlowData }) =>
  (dispatch) => {
    const { amount = 0, clientNumber = '', concept = '', debts } = paymentFlowData
    void eventMultitracking(analyticsEvents.INTERBANKING_CUIL_COMPLETADO)
    dispatch(paymentActions.addPayerCuit({ payerCuit }))
    const showVoucher = () => {
      // The flow has a step that tells of it; the dialog is for those who come from elsewhere.
      dispatch(paymentActions.hideInterbankingModal())
      goToNextStep()
    }
    return dispatch(
      paymentActions.createInterbankingVoucher(
        clientNumber,
        concept,
        amount,
        payerCuit,
        showVoucher,
        toVoucherItems(debts),
      ),
    )
  }

export const chooseMethod: StepSubmit =
  ({ paymentSelection }, { goToNextStep, goToPrevStep, ids, paymentFlowData, steps }) =>
  (dispatch) => {
    dispatch(paymentActions.addPaymentMethod({ paymentSelection }))
    trackPaymentFlowSelectedMethodStepFinished(paymentSelection, ids)
    if (paymentSelection === METHODS.INTERBANKING) {
      return dispatch(openVoucher({ goToNextStep, goToPrevStep, paymentFlowData }))
    }
    // Gateways with a page of their own end the flow out of the app's sight.
    if (steps.some(({ finalStep }) => finalStep)) {
      trackPaymentFlowFinished({ ...describeSelection(paymentFlowData), method: paymentSelection }, ids)
    }
    goToNextStep()
  }

/** One coupon at a time: each is a document of its own. */
export const getCoupon =
  ({ amount = 0, clientNumber = '' }: PaymentFlowData, successCallback?: () => void): AppThunk =>
  (dispatch, getState) => {
    if (getState().bill.paymentCouponLoading) return
    const coupon = { client_number: clientNumber, amount: Math.trunc(amount) }
    void dispatch(billActions.getPaymentCoupon(coupon, { successCallback }))
  }

export const confirmCoupon: StepSubmit =
  ({ paymentSelection }, { goToNextStep, ids, paymentFlowData }) =>
  (dispatch) =>
    dispatch(
      getCoupon(paymentFlowData, () => {
        // As the only way to pay it was counted when the flow chose it by itself.
        if (paymentFlowData.paymentSelection) {
          trackPaymentFlowFinished({ ...describeSelection(paymentFlowData), method: paymentSelection }, ids)
        }
        goToNextStep()
      }),
    )

export const chooseCard: StepSubmit =
  ({ rememberedCard }, { goToNextStep }) =>
  () => {
    void eventMultitracking(analyticsEvents.SELECCION_LISTADO_DE_TARJETAS, {
      [MIXPANEL]: { 'Nueva tarjeta': !isStoredCard(rememberedCard) },
    })
    goToNextStep()
  }

export const goOn: StepSubmit =
  (_values, { goToNextStep }) =>
  () =>
    goToNextStep()

export const enterCard: StepSubmit =
  ({ payment_method, store_card }, { goToNextStep }) =>
  () => {
    void eventMultitracking(analyticsEvents.AGREGAR_TARJETA_NUEVA, {
      [MIXPANEL]: { 'Recordar tarjeta': store_card === true, 'Tipo de tarjeta': payment_method },
    })
    goToNextStep()
  }

/** The gateways that charge cards through the app's own steps. */
const cardPayments: Partial<Record<string, typeof paymentActions.processPaymentDecidir>> = {
  [PAYMENT_DECIDIR]: paymentActions.processPaymentDecidir,
  [PAYMENT_FIRSTDATA]: paymentActions.processPaymentFirstData,
}

/** Charges the card that is chosen now. A failure stays in the store and the summary tells of it. */
export const confirmPayment: StepSubmit =
  (values, { goToNextStep, isOpen, paymentFlowData }) =>
  async (dispatch, getState) => {
    const { account, auth } = getState()
    const { currentAccount } = account
    const isPrepaid = currentAccount?.is_prepaid === true
    const { bills } = UtilityConfiguration.payment.parameters.paymentGateways
    const pay = isPrepaid ? paymentActions.processPrepaidRecharge : cardPayments[bills ?? '']
    const card = getCardToPay(values)
    if (!pay || !card) {
      dispatch(snackbar.displayError(t('PaymentWorkflow:noPaymentMethodsAvailable')))
      return
    }
    const { accountId, amount, clientNumber, concept, debts } = paymentFlowData
    await dispatch(
      pay(
        {
          accountId,
          amount,
          clientNumber,
          concept,
          // A debt that is paid in part is charged, and checked, by what is left of it.
          debts: debts?.map((debt) => ({ ...debt, amount: owedAmount(debt) })),
          email: auth.currentUser?.email,
          ...card,
        },
        {
          currentAccount,
          onSuccess: () => {
            if (isPrepaid) void eventMultitracking(analyticsEvents.CONFIRMAR_RESUMEN)
            trackCard(card)
            goToNextStep()
          },
        },
      ),
    )
    // This gateway tells its failures in a dialog, wherever the customer is.
    const isTold = pay === paymentActions.processPaymentFirstData && !getState().payment.success
    if (!isOpen() && !isTold) dispatch(tellOutcome())
  }
