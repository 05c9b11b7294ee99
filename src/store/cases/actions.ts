import { t } from '@app/i18n'
import {
  type CaseCategory,
  type CaseConfiguration,
  casesService,
  type CaseType,
  type StartedCase,
} from '@app/services/casesService'
import type { FormField, ResponseInputValues } from '@app/services/formTypes'
import { Polling } from '@app/services/polling'
import { uploadFiles } from '@common/formUtils'
import { mapResponseValues } from '@forms/values'

import { type AskingScreen, leaveScreen } from '../askingScreen'
import { getErrorMessage } from '../messages'
import { abandonRequest, beginRequest } from '../newest'
import { actionCreators as snackbar } from '../snackbar/actions'
import type { AppThunk } from '../types'
import { actions } from './types'

const CATEGORIES = 'cases/caseCategories'
const CASE = 'cases/case'

const NO_CATEGORIES = {
  claim: 'CustomerSupportCases:claimNoCategoriesError',
  procedure: 'CustomerSupportCases:procedureNoCategoriesError',
} as const

type CategoriesRequest = {
  type: CaseType
  accountId?: number
  /** The screen that is left without them. Others show the failure in their place. */
  screen?: AskingScreen
}

/** What can be begun of one type. Gives the categories, or nothing when they didn't come. */
const getCaseCategories =
  ({ accountId, screen, type }: CategoriesRequest): AppThunk<Promise<CaseCategory[] | undefined>> =>
  async (dispatch) => {
    const target = 'caseCategories'
    const isNewest = beginRequest(CATEGORIES)
    dispatch({ type: actions.GET_CASE_CATEGORIES, target })
    const answer = await casesService.getCaseCategories(type, accountId)
    if (!isNewest()) return undefined

    if (!answer.ok) {
      const message = getErrorMessage(answer, t(NO_CATEGORIES[type]))
      dispatch({ type: actions.GET_CASE_CATEGORIES_FAILURE, target, payload: message })
      if (screen) dispatch(snackbar.displayError(message))
      leaveScreen(screen)
      return undefined
    }
    const categories = answer.data ?? []
    dispatch({ type: actions.GET_CASE_CATEGORIES_SUCCESS, target, payload: categories })
    return categories
  }

const getCaseConfigs =
  (code: string): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const target = 'case'
    const isNewest = beginRequest(CASE)
    dispatch({ type: actions.GET_CASE_CONFIGS, target })
    const answer = await Polling.handle<CaseConfiguration>(casesService.getCaseConfigs(code))
    if (!isNewest()) return

    if (answer.error) {
      const message = getErrorMessage(answer.error, t('CasesForms:noCaseError'))
      dispatch({ type: actions.GET_CASE_CONFIGS_FAILURE, target, payload: message })
      return
    }
    dispatch({ type: actions.GET_CASE_CONFIGS_SUCCESS, target, payload: answer.data })
  }

type Answer = {
  fields: readonly FormField[]
  values: Readonly<Record<string, unknown>>
  /** Nothing for a case that belongs to the customer. */
  clientNumber?: string
}

type Sending = Answer & {
  type: 'SUBMIT_CASE' | 'UPDATE_CASE'
  send: (inputValues: ResponseInputValues) => ReturnType<typeof casesService.submitCase>
}

/** Answers the step on screen. What is refused stays there, with everything that was filled in. */
const answerStep =
  ({ fields, send, type, values }: Sending): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    // A second press while the first one is under way would begin a second case.
    if (getState().cases.caseLoading) return
    const target = 'case'
    const isNewest = beginRequest(CASE)
    dispatch(snackbar.hide())
    dispatch({ type: actions[type], target })

    const uploaded = await uploadFiles(values, fields, casesService.getImageUploadUrl)
    const answer = uploaded && (await Polling.handle<StartedCase>(send(mapResponseValues(uploaded, fields))))

    if (!answer?.data) {
      const message = getErrorMessage(answer?.error, t('CasesForms:noCaseError'))
      if (isNewest()) dispatch({ type: actions[`${type}_FAILURE`], target, payload: message })
      dispatch(snackbar.displayError(message))
      return
    }
    if (isNewest()) dispatch({ type: actions[`${type}_SUCCESS`], target, payload: answer.data })
  }

/** Begins a case with the answers to its first step. */
const submitCase = (code: string, answer: Answer) =>
  answerStep({
    ...answer,
    type: 'SUBMIT_CASE',
    send: (inputValues) => casesService.submitCase(code, inputValues, answer.clientNumber),
  })

const updateCase = (id: number, answer: Answer) =>
  answerStep({
    ...answer,
    type: 'UPDATE_CASE',
    send: (inputValues) => casesService.updateCase(id, inputValues, answer.clientNumber),
  })

const cleanCaseCategories = (): AppThunk => (dispatch) => {
  abandonRequest(CATEGORIES)
  dispatch({ type: actions.CLEAN_CASE_CATEGORIES })
}

const cleanCase = (): AppThunk => (dispatch) => {
  abandonRequest(CASE)
  dispatch({ type: actions.CLEAN_CASE })
}

export const actionCreators = {
  getCaseCategories,
  getCaseConfigs,
  submitCase,
  updateCase,
  cleanCaseCategories,
  cleanCase,
}
