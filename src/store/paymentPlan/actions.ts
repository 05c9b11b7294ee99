/** The payment plans of an account: reading, making, confirming and cancelling them. */
import { PAYMENT_PLAN_STATUS } from '@app/config/statuses'
import { t } from '@app/i18n'
import { goToDashboardWithCleanStack } from '@app/navigation/cleanStack'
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
import { type ErrorValue, getResponseError } from '@common/errors'

import { getErrorMessage, isUnconfirmed } from '../messages'
import { abandon, type Answer, asList, load, submit } from '../requests'
import { actionCreators as snackbar } from '../snackbar/actions'
import type { AppThunk } from '../types'
import { generatePlanCouponName } from './names'
import { actions, type NewPaymentPlanData, type PaymentPlanState } from './types'

export { actions } from './types'

type PlanId = PaymentPlan['payment_plan_id']
type PlansAnswer = { payment_plans?: PaymentPlan[] }

/**
 * Only stores the plan. Callers from outside get setCurrentPaymentPlan, which also abandons the
 * requests still running.
 */
const setPlan = (plan: Partial<PaymentPlan> | undefined) => ({
  type: actions.SET_CURRENT_PAYMENT_PLAN,
  payload: plan,
})
const cleanClientDebtInfo = () => ({ type: actions.CLEAN_CLIENT_DEBT_INFO })
const cleanPaymentsPlan = () => ({ type: actions.CLEAN_PAYMENTS_PLAN })

/**
 * Reading, creating and updating a plan share this target, and abandonPlan uses it to reach what
 * is still running.
 */
const currentPlan = { target: 'currentPaymentPlan' }
/**
 * Stores the error whole rather than as text, because takeBackDrafts must later ask isUnconfirmed
 * about it.
 */
const keepError = (error: ErrorValue) => error

/** What still runs is about the plan before, whose down payment nobody wants to pay now. */
const abandonPlan = () => abandon({ ...currentPlan, type: actions.GET_PAYMENT_PLAN })

const setCurrentPaymentPlan =
  (plan: Partial<PaymentPlan> | undefined): AppThunk =>
  (dispatch) => {
    // Comes before the new plan is stored; otherwise a late answer about the old one could
    // overwrite it.
    abandonPlan()
    dispatch(setPlan(plan))
  }

const cleanCurrentPaymentPlanContext = (): AppThunk => (dispatch) => {
  abandonPlan()
  dispatch({ type: actions.CLEAN_CURRENT_PAYMENT_PLAN_CONTEXT })
}

/** A good answer always names the plan; one that doesn't tells nothing about it. */
const asPlan = <Plan extends { payment_plan_id?: PlanId }>(plan: Plan): Plan => {
  // Throwing here means that no payload comes out of such an answer, so it can't be stored as a
  // plan.
  if (plan.payment_plan_id === undefined) throw new Error('The answer names no plan')
  return plan
}

/**
 * Gives data or error in one answer. Besides the plain read, confirming and cancelling use it to
 * learn what became of a plan.
 */
const requestPlan = (planId: PlanId, clientNumber: string) =>
  Polling.handle<PaymentPlan>(paymentPlansService.getPaymentPlan(planId, clientNumber))

/**
 * The stored list is more than something to show: takeBackDrafts treats the plans in it as the
 * ones that were there before, and spares them.
 */
const getPaymentPlans = (clientNumber: string) =>
  load<PlansAnswer | null>({
    type: actions.GET_PAYMENT_PLANS,
    target: 'paymentPlans',
    job: () => paymentPlansService.getPaymentPlans(clientNumber),
    toPayload: (answer) => asList(answer?.payment_plans),
    toFailure: keepError,
    isQuiet: true,
  })

/**
 * For screens that have nothing to show without the plan: a failed read then goes back. By default
 * the customer stays.
 */
type ReadOptions = { leavesOnFailure?: boolean }

const getPaymentPlan = (
  planId: PlanId,
  clientNumber: string,
  onLoaded?: (plan: PaymentPlan) => void,
  { leavesOnFailure = false }: ReadOptions = {},
) =>
  load<PaymentPlan>({
    ...currentPlan,
    type: actions.GET_PAYMENT_PLAN,
    ask: () => requestPlan(planId, clientNumber),
    toPayload: asPlan,
    toFailure: keepError,
    fallback: 'PaymentPlan:getPaymentPlanFailure',
    onDone: (plan) => onLoaded?.(plan),
    onFailure: ({ navigation }) => leavesOnFailure && navigation.goBack(),
  })

/**
 * A missing cancellable counts as permission; only an explicit false forbids. So { confirmed:
 * false, status: 'draft' } can be abandoned, while a confirmed, cancelled or finished plan can't.
 */
const isAbandonable = ({ cancellable, confirmed, status }: PaymentPlan) =>
  cancellable !== false &&
  !confirmed &&
  status !== PAYMENT_PLAN_STATUS.CANCELLED &&
  status !== PAYMENT_PLAN_STATUS.FINISHED

/**
 * Takes back the draft that the customer is replacing, or one that was made although its answer got lost: nobody may
 * end up with two plans for the same debts. Plans that were there before are left alone, and so is a draft that the
 * backend keeps. Fails when nobody can be asked.
 */
async function takeBackDrafts(
  clientNumber: string,
  { currentPaymentPlan, currentPaymentPlanError, paymentPlans }: PaymentPlanState,
): Promise<ErrorValue | undefined> {
  // A draft may exist if the state names a plan, or if the last attempt ended with nobody knowing
  // its result. After a clear refusal there is nothing to look for, and the request for the list
  // is spared.
  const mayHaveDraft =
    currentPaymentPlan.payment_plan_id !== undefined ||
    (currentPaymentPlanError !== null && isUnconfirmed(currentPaymentPlanError))
  if (!mayHaveDraft) return undefined

  // Asks for a fresh list, since a draft whose answer got lost is not in the state.
  const answer = await Polling.handle<PlansAnswer>(paymentPlansService.getPaymentPlans(clientNumber))
  // Without the list nobody can tell whether a draft exists, so the caller must not go on.
  if (answer.error) return answer.error
  // With plan 1 in the state and plans 2 and 1 in the answer, known holds 1, and only 2 is
  // cancelled.
  const known = new Set(paymentPlans.map(({ payment_plan_id: id }) => id))
  for (const plan of answer.data?.payment_plans ?? []) {
    if (known.has(plan.payment_plan_id) || !isAbandonable(plan)) continue
    const { error } = await Polling.handle(paymentPlansService.cancelPaymentPlan(plan.payment_plan_id))
    // A refusal to cancel is accepted and the loop goes on to the next plan. An unconfirmed error
    // ends it, as the draft may or may not be there still.
    if (error && isUnconfirmed(error)) return error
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
  (dispatch, getState) => {
    // Read before submit is dispatched: takeBackDrafts needs the plan and the error that the
    // previous attempt left, and this attempt writes to the same fields.
    const held = getState().paymentPlan
    const send = async () => {
      const obstacle = await takeBackDrafts(clientNumber, held)
      // Returned as the outcome of the whole attempt, so the new plan is never requested while an
      // old draft may remain.
      if (obstacle) return { error: obstacle }
      // The draft before is dealt with, so its id must not linger while the new plan is made. Uses
      // setPlan because setCurrentPaymentPlan would also abandon the work on this target, which is
      // this very request.
      dispatch(setPlan({}))
      return Polling.handle<PaymentPlan>(
        paymentPlansService.createPaymentPlan(
          clientNumber,
          installments,
          debts,
          initialPaymentPercentage,
          withInterest,
        ),
      )
    }
    return dispatch(
      submit<PaymentPlan>({
        ...currentPlan,
        type: actions.CREATE_PAYMENT_PLAN,
        send,
        // The next attempt takes its draft back first.
        findDone: 'repeatable',
        // The answer is checked first, then tagged with the client it was made for.
        toPayload: (plan) => ({ ...asPlan(plan), clientNumber }),
        // The spread keeps the error's own fields beside the client number, so the next attempt
        // can still tell a lost answer from a refusal.
        toFailure: (error) => ({ ...error, clientNumber }),
        fallback: 'PaymentPlan:createPaymentPlanFailure',
        onDone: (plan) => onCreated?.(plan),
      }),
    )
  }

/**
 * Changes the plan in place under the same id. Sending it again creates no second plan, so no
 * drafts are taken back here. The callback is told only that it worked and gets no plan.
 */
const updatePaymentPlan = (
  planId: PlanId,
  clientNumber: string,
  installments: number,
  debts: readonly PlanDebt[],
  onUpdated?: () => void,
  initialPaymentPercentage?: number | null,
  withInterest?: boolean,
) =>
  submit<PaymentPlan>({
    ...currentPlan,
    type: actions.UPDATE_PAYMENT_PLAN,
    job: () =>
      paymentPlansService.updatePaymentPlan(
        planId,
        clientNumber,
        installments,
        debts,
        initialPaymentPercentage,
        withInterest,
      ),
    findDone: 'repeatable',
    toPayload: asPlan,
    toFailure: keepError,
    fallback: 'PaymentPlan:updatePaymentPlanFailure',
    onDone: () => onUpdated?.(),
  })

/** Whether the account may open a plan. Without an answer nobody knows: neither a result nor a reason is kept then. */
const getClientDebtInfo = (holder: PlanHolder) =>
  load<Feasibility>({
    type: actions.GET_CLIENT_DEBT_INFO,
    target: 'clientDebtInfo',
    job: () => paymentPlansService.getClientDebtInfo(holder),
    // An unconfirmed error is stored as null, since it says nothing about the account. A refusal
    // is stored as the backend's text, or as the general one when it sends none.
    toFailure: (error) =>
      isUnconfirmed(error) ? null : getErrorMessage(error, t('PaymentPlan:feasabilityFailMessage')),
    isQuiet: true,
  })

const getInstallmentsByDebt = (debts: readonly SelectedDebt[], initialPaymentPercentage?: number | null) =>
  load<InstallmentOptions>({
    type: actions.GET_INSTALLMENTS_BY_DEBTS,
    target: 'installmentOptions',
    // The client number comes from the state, not from an argument, so setNewPaymentPlanData has
    // to run before this.
    job: ({ paymentPlan }) =>
      paymentPlansService.getInstallmentsByDebt(
        paymentPlan.newPaymentPlanData?.client_number,
        initialPaymentPercentage,
        debts,
      ),
    toFailure: keepError,
    isQuiet: true,
  })

const confirmPaymentPlan = (
  planId: PlanId,
  clientNumber: string,
  onConfirmed?: (answer: PlanConfirmation) => void,
) =>
  submit<PlanConfirmation>({
    type: actions.CONFIRM_PAYMENT_PLAN,
    target: 'confirmPaymentPlan',
    part: planId,
    job: () => paymentPlansService.confirmPaymentPlan(planId),
    // Reads the plan to see whether the confirmation arrived. If plan 3 is confirmed, the result
    // is { payment_plan_id: '3' }, enough to pass asPlan; if it isn't, data is undefined, and a
    // failed read passes its error on.
    findDone: async () => {
      const { data, error } = await requestPlan(planId, clientNumber)
      return error ? { error } : { data: data.confirmed ? { payment_plan_id: planId } : undefined }
    },
    toPayload: (confirmation) => ({ ...asPlan(confirmation), clientNumber }),
    toFailure: (error) => ({ ...error, clientNumber }),
    fallback: 'PaymentPlan:confirmPaymentPlanFailure',
    // The callback gets a copy of the answer itself, without the client number that toPayload adds
    // for the state.
    onDone: (confirmation) => onConfirmed?.({ ...confirmation }),
  })

/**
 * loadAccountPlans is declared further down as a constant. That works because this body runs when
 * the action is created, after the module has loaded.
 */
const cancelPaymentPlan = (planId: PlanId) =>
  submit<object>({
    type: actions.CANCEL_PAYMENT_PLAN,
    target: 'cancelPaymentPlan',
    part: planId,
    job: () => paymentPlansService.cancelPaymentPlan(planId),
    // The plan counts as cancelled only if its status says so. The client number comes from the
    // current account, as the caller passes only the plan.
    findDone: async ({ account }) => {
      const { data, error } = await requestPlan(planId, account.currentAccount?.client_number ?? '')
      return error ? { error } : { data: data.status === PAYMENT_PLAN_STATUS.CANCELLED ? data : undefined }
    },
    toFailure: keepError,
    fallback: 'PaymentPlan:cancelPaymentPlanFailure',
    done: 'PaymentPlan:cancelPaymentPlanSuccess',
    // The list must not offer the plan any longer.
    reload: loadAccountPlans,
    onDone: (_, { navigation }) => goToDashboardWithCleanStack(navigation),
  })

type CouponOptions = { fileName?: string; successCallback?: () => void }
type Document = { base64?: string }

/** The coupon that pays the down payment in cash: saved, and opened where the device has a viewer. */
const getPaymentPlanCoupon =
  (
    planId: PlanId,
    clientNumber: string,
    { fileName = generatePlanCouponName(), successCallback }: CouponOptions = {},
  ): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    // A second press while the coupon is on its way does nothing, and its successCallback is not
    // called.
    if (getState().paymentPlan.paymentPlanCouponLoading) return
    // Requesting and saving form one job, so the loading state covers both and a failure of either
    // is reported in the same way.
    const save = async (): Promise<Answer<string>> => {
      const { data, error } = await Polling.handle<Document | null>(
        paymentPlansService.getPaymentPlanCoupon(clientNumber, planId),
      )
      if (error) return { error }
      return savePlanDocument(data?.base64, fileName)
    }
    // Carries the path out of the load. It stays undefined unless onDone runs, and that is how the
    // code below recognises a failure.
    let saved: string | undefined
    await dispatch(
      load<string>({
        type: actions.GET_PAYMENT_PLAN_COUPON,
        target: 'paymentPlanCoupon',
        ask: save,
        // The state records whose coupon was fetched, not where the file is.
        toPayload: () => clientNumber,
        toFailure: (error) => ({
          error: getErrorMessage(error, t('PaymentPlan:getCouponFailure')),
          clientNumber,
        }),
        fallback: 'PaymentPlan:getCouponFailure',
        onDone: (path) => {
          saved = path
        },
      }),
    )
    if (saved === undefined) return
    // Opening waits until the load is over, so a viewer that fails can't turn a saved coupon into
    // a failed download. showDocument handles its own errors, and successCallback runs either way.
    await dispatch(showDocument(saved))
    successCallback?.()
  }

/** The path of the saved document; without one the customer is told that there is none. */
export async function savePlanDocument(
  base64: string | undefined,
  fileName: string,
): Promise<Answer<string>> {
  // Content that is missing or can't be decoded is never written. The error carries no messages,
  // which leaves room for the caller's fallback text.
  if (!base64 || !decodeBase64(base64)) return { error: { errors: [] } }
  try {
    return { data: await download(base64, fileName, downloadBase64) }
  } catch (failure) {
    // Turns a failed write into an error answer, so callers check one result and need no catch.
    return { error: getResponseError(failure) }
  }
}

/** Without a viewer the document is saved all the same. */
export const showDocument =
  (path: string): AppThunk<Promise<void>> =>
  async (dispatch) => {
    try {
      await openDocument(path)
    } catch (failure) {
      // The failure ends here as a message and is not thrown again, so whoever awaits this carries
      // on.
      dispatch(snackbar.displayError(getErrorMessage(failure)))
    }
  }

/** Everything that the plans screen shows of the current account, with no trace of what was there before. */
const loadAccountPlans = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const { account, auth } = getState()
  const clientNumber = account.currentAccount?.client_number
  // Cleaning comes before the check for an account: with no account or user the screen ends up
  // empty instead of showing someone else's plans. The first step also abandons a plan that is
  // still being read.
  dispatch(cleanCurrentPaymentPlanContext())
  dispatch(cleanClientDebtInfo())
  dispatch(cleanPaymentsPlan())
  if (!clientNumber || !auth.currentUser) return
  const { document_number: documentNumber, document_type: documentType, gender } = auth.currentUser
  // Neither request needs the other's answer, so they run side by side, and the caller waits for
  // both.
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
  // The client_number among these values is the one getInstallmentsByDebt sends.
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
