/** The bill explainer: where the customer is in it, and what the assistant answers about the bill. */
import { t } from '@app/i18n'
import { ROUTES } from '@app/navigation/routes'
import {
  analyticsEvents,
  eventMultitracking,
  generateDataForOrvelEvent,
  mergeObjects,
  MIXPANEL,
  mixpanelDynamicData,
  ORVEL,
} from '@app/services/analytics'
import { billsService } from '@app/services/billService'
import { Polling } from '@app/services/polling'

import { getErrorMessage, isConnectionLost } from '../messages'
import { abandon, load } from '../requests'
import type { AppThunk } from '../types'
import { markdownFormat, NOT_ENOUGH_BILLS_ERROR_TYPE } from './markdown'
import { actions, type BillQuestionBody, type QuestionFailure } from './types'

/**
 * The state is read when the thunk is dispatched, not when it is created, so the event carries the
 * account that is current at that moment. Both trackers get the same client number, which is
 * undefined while no account is current.
 */
const trackForAccount =
  (event: (typeof analyticsEvents)[keyof typeof analyticsEvents]): AppThunk =>
  (_dispatch, getState) => {
    const { account, auth } = getState()
    const client_number = account.currentAccount?.client_number
    eventMultitracking(event, {
      [MIXPANEL]: { client_number, ...mixpanelDynamicData() },
      [ORVEL]: mergeObjects(
        { data: { client_number } },
        generateDataForOrvelEvent(auth.flowId, auth.currentUser?.id, auth.flowUserId),
      ),
    })
  }

/** Tells the analytics that the customer has opened the explanation of a bill. */
export const trackSmartBillSection = () => trackForAccount(analyticsEvents.SECCION_FACTURA_INTELIGENTE)

export const trackAIFloatingButtonClick = () =>
  trackForAccount(analyticsEvents.CLICK_EN_BOTON_FLOTANTE_FACTURA_INTELIGENTE)

/** A screen's own navigation object, or the app's reference. */
type Opener = { navigate: (name: typeof ROUTES.SmartBill) => void }

const initSmartBillFlow =
  (
    externalId: string,
    clientNumber: string,
    navigation: Opener,
    { trackAccessToSmartBillSection = false }: { trackAccessToSmartBillSection?: boolean } = {},
  ): AppThunk<Promise<void>> =>
  async (dispatch) => {
    // The flow is stored before navigating, so the screen finds its bill and step 1 in the state
    // when it opens.
    dispatch({
      type: actions.INIT_SMART_BILL_FLOW,
      id: 1,
      payload: { externalId, clientNumber, currentSmartBillStep: 1 },
    })
    if (trackAccessToSmartBillSection) dispatch(trackSmartBillSection())
    navigation.navigate(ROUTES.SmartBill)
  }

/** `id` names the step that becomes current, for the analytics. */
const smartBillGoToNextStep =
  (currentStep: number, id: number): AppThunk =>
  (dispatch) => {
    // The step is counted from the caller's `currentStep`, not from the state: 2 gives 3, and a
    // second dispatch with the same 2 gives 3 again. No upper limit is applied here.
    dispatch({ type: actions.SMART_BILL_NEXT_STEP, id, payload: { currentSmartBillStep: currentStep + 1 } })
  }

/**
 * Expects a step above 1, since 1 would give 0.
 */
const smartBillGoToPrevStep =
  (currentStep: number): AppThunk =>
  (dispatch) => {
    dispatch({ type: actions.SMART_BILL_PREV_STEP, payload: { currentSmartBillStep: currentStep - 1 } })
  }

/**
 * Shared by asking and abandoning, so that both describe a question's request in the same way.
 */
const answerRequest = (question: string) => ({
  type: actions.GET_SMART_BILL_AI_ANSWER,
  target: 'smartBillAIAnswer',
  part: question,
})

/** Asks the assistant one of its suggested questions, which may need bills that the account doesn't have. */
const getSmartBillAIAnswer = (
  type: string | number,
  body: BillQuestionBody,
  requiredParams: readonly (keyof BillQuestionBody)[] = [],
): AppThunk<Promise<void>> => {
  // The answers are kept under object keys, which are strings. Converting first makes question 3
  // the same '3' that `Object.keys` later hands to `abandon`; the service still gets the original
  // `type`.
  const question = String(type)
  const answer = (value: QuestionFailure) => ({ type: question, answer: value })
  // Any falsy value counts as missing, so an empty string or 0 does too. With the default empty
  // list nothing is missing.
  const isMissingBills = requiredParams.some((name) => !body[name])
  return load<{ message?: string } | undefined>({
    ...answerRequest(question),
    payload: { type: question },
    // When bills are missing the backend isn't asked. The empty error list sends the request down
    // the failure path, where `toFailure` reads the same flag and supplies the text.
    ask: async () =>
      isMissingBills
        ? { error: { errors: [] } }
        : Polling.handle<{ message?: string } | undefined>(billsService.getSmartBillAIAnswer(type, body)),
    // An answer without a message is stored as an empty string, not as a failure.
    toPayload: (data) => answer(markdownFormat(data?.message)),
    // Missing bills give an object, whose `errorType` lets a screen tell this case from the plain
    // strings of the others. For a lost connection no fallback is passed, so the assistant's
    // general failure text isn't offered as the reason.
    toFailure: (error) =>
      answer(
        isMissingBills
          ? {
              errorType: NOT_ENOUGH_BILLS_ERROR_TYPE,
              error: t('SmartBillNewExperience:notEnoughBillsErrorMessage'),
            }
          : getErrorMessage(
              error,
              isConnectionLost(error) ? undefined : t('SmartBillNewExperience:getSmartBillAIFailure'),
            ),
      ),
    isQuiet: true,
  })
}

/** Forgets the answers about the bill that was looked at, also those that are still on their way. */
const resetSmartBillAIAnswers = (): AppThunk => (dispatch, getState) => {
  // The questions have to be read before the cleaning action, which sets the flags back to false
  // and so loses their names. Finished questions keep a key with false, so they are abandoned as
  // well; before the first question there are no keys and the loop does nothing.
  const { smartBillAIAnswerLoading } = getState().bill
  for (const question of Object.keys(smartBillAIAnswerLoading || {})) abandon(answerRequest(question))
  dispatch({ type: actions.CLEAN_SMART_BILL_AI_ANSWERS })
}

export const smartBillActions = {
  initSmartBillFlow,
  smartBillGoToNextStep,
  smartBillGoToPrevStep,
  getSmartBillAIAnswer,
  resetSmartBillAIAnswers,
  cleanSmartBill: () => ({ type: actions.CLEAN_SMART_BILL }),
}
