/** The payment plans of an account: reading, making, confirming and cancelling them. */
import { PAYMENT_PLAN_STATUS } from '@app/config/statuses'
import { t } from '@app/i18n'
import { goToDashboardWithCleanStack } from '@app/navigation/cleanStack'
import { ROUTES } from '@app/navigation/routes'
import { download, downloadBase64, openDocument } from '@app/services/billDocuments'
import {
  type Feasibility,
  type InstallmentOptions,
  type PaymentPlan,
  paymentPlansService,
  type PlanConfirmation,
  type PlanDebt,
  type PlanHolder,
} from '@app/services/paymentPlansService'
import type { SelectedDebt } from '@app/services/payments/types'
import { Polling } from '@app/services/polling'
import { decodeBase64 } from '@common/collections'
import type { ErrorValue } from '@common/errors'

import { type AskingScreen, leaveScreen } from '../askingScreen'
import { getErrorMessage, isUnconfirmed } from '../messages'
import { beginRequest } from '../newest'
import { actionCreators as snackbar } from '../snackbar/actions'
import type { AppThunk } from '../types'
import { generatePlanCouponName } from './names'
import { actions, type NewPaymentPlanData, type PaymentPlanState } from './types'

export { actions } from './types'

type PlanId = PaymentPlan['payment_plan_id']
type PlansAnswer = { payment_plans?: PaymentPlan[] }

const setCurrentPaymentPlan = (plan: Partial<PaymentPlan> | undefined) => ({
  type: actions.SET_CURRENT_PAYMENT_PLAN,
  payload: plan,
})
const cleanCurrentPaymentPlanContext = () => ({ type: actions.CLEAN_CURRENT_PAYMENT_PLAN_CONTEXT })
const cleanClientDebtInfo = () => ({ type: actions.CLEAN_CLIENT_DEBT_INFO })
const cleanPaymentsPlan = () => ({ type: actions.CLEAN_PAYMENTS_PLAN })

const getPaymentPlans =
  (clientNumber: string): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const target = 'paymentPlans'
    const isNewest = beginRequest('paymentPlan/paymentPlans')
    dispatch({ type: actions.GET_PAYMENT_PLANS, target })
    const answer = await Polling.handle<PlansAnswer>(paymentPlansService.getPaymentPlans(clientNumber))
    if (!isNewest()) return
    if (answer.error) {
      dispatch({ type: actions.GET_PAYMENT_PLANS_FAILURE, target, payload: answer.error })
      dispatch(snackbar.displayError(getErrorMessage(answer.error, t('PaymentPlan:getPaymentsPlansFailure'))))
      return
    }
    const payload = answer.data?.payment_plans ?? []
    dispatch({ type: actions.GET_PAYMENT_PLANS_SUCCESS, target, payload })
  }

const getPaymentPlan =
  (
    paymentPlanId: PlanId,
    clientNumber: string,
    onLoaded?: (plan: PaymentPlan) => void,
    screen?: AskingScreen,
  ): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const target = 'currentPaymentPlan'
    dispatch({ type: actions.GET_PAYMENT_PLAN, target })
    const answer = await Polling.handle<PaymentPlan>(
      paymentPlansService.getPaymentPlan(paymentPlanId, clientNumber),
    )
    if (answer.error) {
      leaveScreen(screen)
      dispatch({ type: actions.GET_PAYMENT_PLAN_FAILURE, target, payload: answer.error })
      dispatch(snackbar.displayError(getErrorMessage(answer.error, t('PaymentPlan:getPaymentPlanFailure'))))
      return
    }
    dispatch({ type: actions.GET_PAYMENT_PLAN_SUCCESS, target, payload: answer.data })
    onLoaded?.(answer.data)
  }

const isAbandonable = ({ confirmed, status }: PaymentPlan) =>
  !confirmed && status !== PAYMENT_PLAN_STATUS.CANCELLED && status !== PAYMENT_PLAN_STATUS.FINISHED

/**
 * Takes back the draft that the customer is replacing, or one that was made although its answer got lost: nobody may
 * end up with two plans for the same debts. Plans that were there before are left alone. Fails with the reason.
 */
async function takeBackDrafts(
  clientNumber: string,
  { currentPaymentPlan, currentPaymentPlanError, paymentPlans }: PaymentPlanState,
): Promise<ErrorValue | undefined> {
  const mayHaveDraft =
    currentPaymentPlan.payment_plan_id !== undefined ||
    (currentPaymentPlanError !== null && isUnconfirmed(currentPaymentPlanError))
  if (!mayHaveDraft) return undefined

  const answer = await Polling.handle<PlansAnswer>(paymentPlansService.getPaymentPlans(clientNumber))
  if (answer.error) return answer.error
  const known = new Set(paymentPlans.map(({ payment_plan_id: id }) => id))
  for (const plan of answer.data?.payment_plans ?? []) {
    if (known.has(plan.payment_plan_id) || !isAbandonable(plan)) continue
    const { error } = await Polling.handle(paymentPlansService.cancelPaymentPlan(plan.payment_plan_id))
    if (error) return error
  }
  return undefined
}

const createPaymentPlan =
  (
    clientNumber: string,
    installments: number,
    debts: readonly PlanDebt[],
    onCreated?: (plan: PaymentPlan) => void,
    initialPaymentPercentage?: number | null,
    withInterest?: boolean,
  ): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const held = getState().paymentPlan
    if (held.currentPaymentPlanLoading) return
    const target = 'currentPaymentPlan'
    const fail = (error: ErrorValue) => {
      const payload = { ...error, clientNumber }
      dispatch({ type: actions.CREATE_PAYMENT_PLAN_FAILURE, target, payload })
      dispatch(snackbar.displayError(getErrorMessage(error, t('PaymentPlan:createPaymentPlanFailure'))))
    }

    dispatch({ type: actions.CREATE_PAYMENT_PLAN, target })
    const obstacle = await takeBackDrafts(clientNumber, held)
    if (obstacle) {
      fail(obstacle)
      return
    }
    dispatch(setCurrentPaymentPlan({}))
    const answer = await Polling.handle<PaymentPlan>(
      paymentPlansService.createPaymentPlan(
        clientNumber,
        installments,
        debts,
        initialPaymentPercentage,
        withInterest,
      ),
    )
    if (answer.error) {
      fail(answer.error)
      return
    }
    const payload = { ...answer.data, clientNumber }
    dispatch({ type: actions.CREATE_PAYMENT_PLAN_SUCCESS, target, payload })
    onCreated?.(answer.data)
  }

const updatePaymentPlan =
  (
    paymentPlanId: PlanId,
    clientNumber: string,
    installments: number,
    debts: readonly PlanDebt[],
    onUpdated?: () => void,
    initialPaymentPercentage?: number | null,
    withInterest?: boolean,
  ): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    if (getState().paymentPlan.currentPaymentPlanLoading) return
    const target = 'currentPaymentPlan'
    dispatch({ type: actions.UPDATE_PAYMENT_PLAN, target })
    const answer = await Polling.handle<PaymentPlan>(
      paymentPlansService.updatePaymentPlan(
        paymentPlanId,
        clientNumber,
        installments,
        debts,
        initialPaymentPercentage,
        withInterest,
      ),
    )
    if (answer.error) {
      dispatch({ type: actions.UPDATE_PAYMENT_PLAN_FAILURE, target, payload: answer.error })
      dispatch(
        snackbar.displayError(getErrorMessage(answer.error, t('PaymentPlan:updatePaymentPlanFailure'))),
      )
      return
    }
    dispatch({ type: actions.UPDATE_PAYMENT_PLAN_SUCCESS, target, payload: answer.data })
    onUpdated?.()
  }

/** Whether the account may open a plan. Without an answer nobody knows: neither a result nor a reason is kept then. */
const getClientDebtInfo =
  (holder: PlanHolder): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const target = 'clientDebtInfo'
    const isNewest = beginRequest('paymentPlan/clientDebtInfo')
    dispatch({ type: actions.GET_CLIENT_DEBT_INFO, target })
    const answer = await Polling.handle<Feasibility>(paymentPlansService.getClientDebtInfo(holder))
    if (!isNewest()) return
    if (answer.error) {
      const payload = isUnconfirmed(answer.error)
        ? null
        : getErrorMessage(answer.error, t('PaymentPlan:feasabilityFailMessage'))
      dispatch({ type: actions.GET_CLIENT_DEBT_INFO_FAILURE, target, payload })
      return
    }
    dispatch({ type: actions.GET_CLIENT_DEBT_INFO_SUCCESS, target, payload: answer.data })
  }

const getInstallmentsByDebt =
  (debts: readonly SelectedDebt[], initialPaymentPercentage?: number | null): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const target = 'installmentOptions'
    const isNewest = beginRequest('paymentPlan/installmentOptions')
    dispatch({ type: actions.GET_INSTALLMENTS_BY_DEBTS, target })
    const answer = await Polling.handle<InstallmentOptions>(
      paymentPlansService.getInstallmentsByDebt(
        getState().paymentPlan.newPaymentPlanData?.client_number,
        initialPaymentPercentage,
        debts,
      ),
    )
    if (!isNewest()) return
    if (answer.error) {
      dispatch({ type: actions.GET_INSTALLMENTS_BY_DEBTS_FAILURE, target, payload: answer.error })
      dispatch(
        snackbar.displayError(getErrorMessage(answer.error, t('PaymentPlan:getInstallmentsByDebtFailure'))),
      )
      return
    }
    dispatch({ type: actions.GET_INSTALLMENTS_BY_DEBTS_SUCCESS, target, payload: answer.data })
  }

/** Confirms a plan; one whose confirmation went through although its answer got lost counts as confirmed. */
const confirmPaymentPlan =
  (
    paymentPlanId: PlanId,
    clientNumber: string,
    onConfirmed?: (answer: PlanConfirmation) => void,
  ): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { confirmPaymentPlanError: earlier, confirmPaymentPlanLoading } = getState().paymentPlan
    if (confirmPaymentPlanLoading) return
    const target = 'confirmPaymentPlan'
    const succeed = (confirmation: PlanConfirmation) => {
      const payload = { ...confirmation, clientNumber }
      dispatch({ type: actions.CONFIRM_PAYMENT_PLAN_SUCCESS, target, payload })
      onConfirmed?.(confirmation)
    }

    dispatch({ type: actions.CONFIRM_PAYMENT_PLAN, target })
    if (earlier && isUnconfirmed(earlier)) {
      const plan = await Polling.handle<PaymentPlan>(
        paymentPlansService.getPaymentPlan(paymentPlanId, clientNumber),
      )
      if (plan.data?.confirmed) {
        succeed({ payment_plan_id: paymentPlanId })
        return
      }
    }
    const answer = await Polling.handle<PlanConfirmation>(
      paymentPlansService.confirmPaymentPlan(paymentPlanId),
    )
    if (answer.error) {
      const payload = { ...answer.error, clientNumber }
      dispatch({ type: actions.CONFIRM_PAYMENT_PLAN_FAILURE, target, payload })
      dispatch(
        snackbar.displayError(getErrorMessage(answer.error, t('PaymentPlan:confirmPaymentPlanFailure'))),
      )
      return
    }
    succeed({ ...answer.data })
  }

const cancelPaymentPlan =
  (paymentPlanId: PlanId): AppThunk<Promise<void>> =>
  async (dispatch, getState, navigation) => {
    if (getState().paymentPlan.cancelPaymentPlanLoading) return
    const target = 'cancelPaymentPlan'
    dispatch({ type: actions.CANCEL_PAYMENT_PLAN, target })
    const answer = await Polling.handle<object>(paymentPlansService.cancelPaymentPlan(paymentPlanId))
    if (answer.error) {
      dispatch({ type: actions.CANCEL_PAYMENT_PLAN_FAILURE, target, payload: answer.error })
      dispatch(
        snackbar.displayError(getErrorMessage(answer.error, t('PaymentPlan:cancelPaymentPlanFailure'))),
      )
      return
    }
    dispatch({ type: actions.CANCEL_PAYMENT_PLAN_SUCCESS, target, payload: answer.data })
    // Whoever has gone on meanwhile stays where they are; the list must not offer the plan any longer.
    if (navigation.getCurrentRoute()?.name === ROUTES.PaymentPlanDetail) {
      goToDashboardWithCleanStack(navigation)
    } else {
      void dispatch(loadAccountPlans())
    }
    dispatch(snackbar.display(t('PaymentPlan:cancelPaymentPlanSuccess')))
  }

type CouponOptions = { fileName?: string; successCallback?: () => void }
type Document = { base64?: string }

/** The coupon that pays the down payment in cash: saved, and opened where the device has a viewer. */
const getPaymentPlanCoupon =
  (
    paymentPlanId: PlanId,
    clientNumber: string,
    { fileName = generatePlanCouponName(), successCallback }: CouponOptions = {},
  ): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    if (getState().paymentPlan.paymentPlanCouponLoading) return
    const target = 'paymentPlanCoupon'
    const fail = (error: string) => {
      dispatch(snackbar.displayError(error))
      const payload = { error, clientNumber }
      dispatch({ type: actions.GET_PAYMENT_PLAN_COUPON_FAILURE, target, payload })
    }

    dispatch({ type: actions.GET_PAYMENT_PLAN_COUPON, target })
    const { data, error } = await Polling.handle<Document | null>(
      paymentPlansService.getPaymentPlanCoupon(clientNumber, paymentPlanId),
    )
    if (error || !data?.base64 || !decodeBase64(data.base64)) {
      fail(getErrorMessage(error, t('PaymentPlan:getCouponFailure')))
      return
    }
    let path: string
    try {
      path = await download(data.base64, fileName, downloadBase64)
    } catch (failure) {
      fail(getErrorMessage(failure))
      return
    }
    dispatch({ type: actions.GET_PAYMENT_PLAN_COUPON_SUCCESS, target, payload: clientNumber })
    await dispatch(showDocument(path))
    successCallback?.()
  }

/** Without a viewer the document is saved all the same. */
export const showDocument =
  (path: string): AppThunk<Promise<void>> =>
  async (dispatch) => {
    try {
      await openDocument(path)
    } catch (failure) {
      dispatch(snackbar.displayError(getErrorMessage(failure)))
    }
  }

/** Everything that the plans screen shows of the current account, with no trace of what was there before. */
const loadAccountPlans = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const { account, auth } = getState()
  const clientNumber = account.currentAccount?.client_number
  dispatch(cleanCurrentPaymentPlanContext())
  dispatch(cleanClientDebtInfo())
  dispatch(cleanPaymentsPlan())
  if (!clientNumber || !auth.currentUser) return
  const { document_number: documentNumber, document_type: documentType, gender } = auth.currentUser
  await Promise.all([
    dispatch(getPaymentPlans(clientNumber)),
    dispatch(getClientDebtInfo({ clientNumber, documentNumber, documentType, gender })),
  ])
}

export const actionCreators = {
  getPaymentPlans,
  getPaymentPlan,
  createPaymentPlan,
  updatePaymentPlan,
  getClientDebtInfo,
  getInstallmentsByDebt,
  confirmPaymentPlan,
  cancelPaymentPlan,
  getPaymentPlanCoupon,
  loadAccountPlans,
  cleanCurrentPaymentPlanContext,
  setNewPaymentPlanData: (values: NewPaymentPlanData) => ({
    type: actions.SET_NEW_PAYMENT_PLAN_DATA,
    payload: values,
  }),
  cleanNewPaymentPlanData: (values?: NewPaymentPlanData) => ({
    type: actions.CLEAN_NEW_PAYMENT_PLAN_DATA,
    payload: values,
  }),
  setPaymentPlanCurrentStep: (step: number) => ({
    type: actions.SET_PAYMENT_PLAN_CURRENT_STEP,
    payload: step,
  }),
  cleanPaymentsPlan,
  setDownPaymentPercentage: (percentage: number | null) => ({
    type: actions.SET_DOWN_PAYMENT_PERCENTAGE,
    payload: percentage,
  }),
  setCurrentPaymentPlan,
  cleanClientDebtInfo,
}
