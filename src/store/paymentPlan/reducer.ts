/*
 * Works out the next payment-plan state for dispatched actions. `primaryActionHandlers` covers the
 * requests in `primaryNames`, and `override` holds what differs for one of them or has no request
 * behind it. The plan itself, the debt information and the customer's choices are cleared by
 * separate actions, so starting over completely takes more than one of them.
 */
import type { PaymentPlan } from '@app/services/paymentPlansService'
import { merge } from '@common/immutable'

import { primaryActionHandlers, type SliceAction, sliceReducer } from '../slices'
import { actions, type NewPaymentPlanData, type PaymentPlanState, primaryNames } from './types'

/**
 * Single answers start as `{}`, so their fields can be read before anything has come; `null`
 * stands for no error or nothing chosen.
 */
export const defaultState: PaymentPlanState = {
  paymentPlans: [],
  paymentPlansLoading: false,
  paymentPlansError: null,
  currentPaymentPlan: {},
  currentPaymentPlanLoading: false,
  currentPaymentPlanError: null,
  clientDebtInfo: {},
  clientDebtInfoLoading: false,
  clientDebtInfoError: null,
  installmentOptions: {},
  installmentOptionsLoading: false,
  installmentOptionsError: null,
  confirmPaymentPlan: {},
  confirmPaymentPlanLoading: false,
  confirmPaymentPlanError: null,
  cancelPaymentPlan: {},
  cancelPaymentPlanLoading: false,
  cancelPaymentPlanError: null,
  currentStep: 1,
  newPaymentPlanData: null,
  downPaymentPercentage: null,
}

/** All that belongs to one plan. What is being confirmed or cancelled still is. */
const noPlan: Partial<PaymentPlanState> = {
  currentPaymentPlan: {},
  currentPaymentPlanLoading: false,
  currentPaymentPlanError: null,
  clientDebtInfoError: null,
  installmentOptions: {},
  installmentOptionsError: null,
  confirmPaymentPlan: {},
  confirmPaymentPlanError: null,
  cancelPaymentPlan: {},
  cancelPaymentPlanError: null,
  currentStep: 1,
  downPaymentPercentage: null,
}

/**
 * Adds to the choices made so far, and the payload wins: `{ gender: 'F' }` followed by `{
 * payment_method: null }` leaves both keys. Spreading `null` gives nothing, so the first choice
 * needs no special case.
 */
const addPlanData = (state: PaymentPlanState, { payload }: SliceAction<NewPaymentPlanData>) =>
  merge(state, { newPaymentPlanData: { ...state.newPaymentPlanData, ...payload } })

export const reducer = sliceReducer<PaymentPlanState>(
  defaultState,
  primaryActionHandlers({
    primaryActions: primaryNames.map((name) => actions[name]),
    override: {
      // Offers for other debts, or after another down payment, would name wrong amounts.
      [actions.GET_INSTALLMENTS_BY_DEBTS]: (state) =>
        merge(state, { installmentOptions: {}, installmentOptionsLoading: true }),
      // Leaves the plan list, `clientDebtInfo` and `newPaymentPlanData` as they are; these have
      // clean-up actions of their own.
      [actions.CLEAN_CURRENT_PAYMENT_PLAN_CONTEXT]: (state) => merge(state, noPlan),
      [actions.SET_NEW_PAYMENT_PLAN_DATA]: addPlanData,
      // With a payload such as `{ installmentsSelection: null }` one choice is reset and the
      // others stay; without a payload all of them go.
      [actions.CLEAN_NEW_PAYMENT_PLAN_DATA]: (state, action: SliceAction<NewPaymentPlanData>) =>
        action.payload ? addPlanData(state, action) : merge(state, { newPaymentPlanData: null }),
      [actions.SET_PAYMENT_PLAN_CURRENT_STEP]: (state, { payload }: SliceAction<number>) =>
        merge(state, { currentStep: payload }),
      [actions.CLEAN_PAYMENTS_PLAN]: (state) => merge(state, { paymentPlans: [] }),
      [actions.SET_DOWN_PAYMENT_PERCENTAGE]: (state, { payload }: SliceAction<number>) =>
        merge(state, { downPaymentPercentage: payload }),
      // Without an id the spread gets `false`, which adds no key, so the loading flag keeps its
      // value.
      [actions.SET_CURRENT_PAYMENT_PLAN]: (state, { payload }: SliceAction<Partial<PaymentPlan>>) =>
        merge(state, {
          currentPaymentPlan: payload ?? {},
          // Whatever was being loaded was another plan; an empty one makes room for the plan that is being made.
          ...(payload?.payment_plan_id !== undefined && { currentPaymentPlanLoading: false }),
        }),
      [actions.CLEAN_CLIENT_DEBT_INFO]: (state) =>
        merge(state, { clientDebtInfo: {}, clientDebtInfoLoading: false, clientDebtInfoError: null }),
    },
  }),
)
