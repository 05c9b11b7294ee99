/** The payment flow in progress, and the identifier with which a gateway's page starts. */
import { UtilityConfiguration } from '@app/config'
import { t } from '@app/i18n'
import { ROUTES } from '@app/navigation/routes'
import { paymentService } from '@app/services/paymentService'

import { load } from '../requests'
import { actionCreators as snackbar } from '../snackbar/actions'
import type { AppThunk } from '../types'
import { workflowsActionCreators } from '../workflows/actions'
import {
  type CardData,
  actions,
  type IdentifierRequest,
  type PaymentFlowData,
  type PaymentIdentifier,
} from './types'

/** Begins a payment, which costs nothing: one whose page never opens stays unpaid. */
const newPaymentIdentifier = (
  request: IdentifierRequest,
  { successCallback }: { successCallback?: (identifier: PaymentIdentifier) => void } = {},
) =>
  load<PaymentIdentifier>({
    type: actions.NEW_PAYMENT_IDENTIFIER,
    target: 'paymentIdentifier',
    job: () => paymentService.newPaymentIdentifier(request),
    onDone: successCallback,
  })

/**
 * Drops errors only; the flow's data stays, unlike with initPaymentFlow, which starts that anew as
 * well.
 */
const clearCurrentPaymentErrors = () => ({ type: actions.CLEAR_CURRENT_PAYMENT_ERROR })

/**
 * The adders below share this one action and differ only in which part of the flow they carry.
 */
const add = (payload: PaymentFlowData) => ({ type: actions.ADD_PAYMENT_FLOW_DATA, payload })

/** Starts paying for the current account. What an earlier payment left behind must not show in this one. */
const initPaymentFlow = (): AppThunk => (dispatch, getState, navigation) => {
  // A configured workflow code replaces the built-in flow entirely: nothing below runs, so neither
  // the step is reset nor the payment screen opened.
  const { workflowCode: code } = UtilityConfiguration.paymentWorkflow.parameters
  if (code) {
    void dispatch(workflowsActionCreators.getWorkflow({ code, title: t('Actions:payment') }))
    return
  }
  // Without a current account the flow still starts, with accountId and clientNumber undefined.
  const { currentAccount } = getState().account
  dispatch(clearCurrentPaymentErrors())
  dispatch(snackbar.hide())
  // The payload names only the step and the account. A card entered for an earlier payment is gone
  // afterwards, which matters because it holds the number and the security code.
  dispatch({
    type: actions.INIT_PAYMENT_FLOW,
    payload: {
      currentStep: 1,
      accountId: currentAccount?.id,
      clientNumber: currentAccount?.client_number,
    } satisfies PaymentFlowData,
  })
  // Comes last, so that the screen opens on step 1 of the new flow and not on leftovers.
  navigation.navigate(ROUTES.PaymentWorkflow)
}

export const flowActions = {
  newPaymentIdentifier,
  cleanPaymentIdentifier: () => ({ type: actions.CLEAN_PAYMENT_IDENTIFIER }),
  initPaymentFlow,
  paymentInit: (payload: PaymentFlowData) => ({ type: actions.PAYMENT_INIT, payload }),
  // Takes the step to show, not a difference: 2 means step 2, wherever the flow was. No range is
  // checked here.
  paymentFlowStepChange: (currentStep: number) => ({
    type: actions.PAYMENT_FLOW_STEP_CHANGE,
    payload: { currentStep },
  }),
  addPayerCuit: add,
  addBalanceToPay: add,
  addPaymentMethod: add,
  // Nests the card under credit_card, the key under which processPaymentFirstData reads it from
  // its data.
  addCardInformation: (card: CardData) => add({ credit_card: card }),
  addSummaryInformation: (summary: { url?: string }) => add({ summary_information: summary }),
  clearCurrentPaymentFlow: () => ({ type: actions.CLEAR_CURRENT_PAYMENT_FLOW }),
  clearCurrentPaymentErrors,
}
