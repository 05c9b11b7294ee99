/*
 * Loads the categories of cases and the configuration of one case, sends the answers to its steps,
 * and clears both parts again. The configuration, the first submission and the later updates share
 * the target 'case', so they all concern the one case on screen. Both kinds of answer go through
 * answerStep, which converts the filled-in values before anything is sent.
 */
import {
  type CaseCategory,
  type CaseConfiguration,
  casesService,
  type CaseType,
  type StartedCase,
} from '@app/services/casesService'
import type { FormField, ResponseInputValues } from '@app/services/formTypes'
import { Polling } from '@app/services/polling'

import { abandon, type Callbacks, load, submit } from '../requests'
import { actionCreators as snackbar } from '../snackbar/actions'
import type { AppThunk } from '../types'
import { toInputValues } from '../workflows/inputValues'
import { actions } from './types'

const CATEGORIES = { type: actions.GET_CASE_CATEGORIES, target: 'caseCategories' }
/**
 * The type is that of the configuration load. answerStep puts its own type over it, while
 * cleanCase hands it to abandon as it stands.
 */
const CASE = { type: actions.GET_CASE_CONFIGS, target: 'case' }

const NO_CATEGORIES = {
  claim: 'CustomerSupportCases:claimNoCategoriesError',
  procedure: 'CustomerSupportCases:procedureNoCategoriesError',
} as const

type CategoriesRequest = Pick<Callbacks<CaseCategory[]>, 'onDone' | 'onFailure'> & {
  type: CaseType
  accountId?: number
}

/** What can be begun of one type. */
const getCaseCategories = ({ accountId, type, ...callbacks }: CategoriesRequest) =>
  load<CaseCategory[]>({
    ...CATEGORIES,
    // An error wins over any data that came with it. A missing list becomes [], because null in
    // the state means that the categories aren't known yet.
    ask: async () => {
      const { data, error } = await casesService.getCaseCategories(type, accountId)
      return error ? { error } : { data: data ?? [] }
    },
    fallback: NO_CATEGORIES[type],
    isQuiet: true,
    ...callbacks,
  })

const getCaseConfigs = (code: string) =>
  load<CaseConfiguration>({
    ...CASE,
    type: actions.GET_CASE_CONFIGS,
    job: () => casesService.getCaseConfigs(code),
    fallback: 'CasesForms:noCaseError',
    isQuiet: true,
  })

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
  async (dispatch) => {
    // A message about an earlier attempt would otherwise stay up while the new one runs.
    dispatch(snackbar.hide())
    await dispatch(
      submit<StartedCase>({
        ...CASE,
        type: actions[type],
        // Conversion comes first and may need an upload address for images. If it fails, send is
        // never called and the conversion's error becomes the outcome of the whole step, so no
        // partly converted answer goes out.
        send: async () => {
          const { data, error } = await toInputValues(values, fields, casesService.getImageUploadUrl)
          return error ? { error } : Polling.handle<StartedCase>(send(data as ResponseInputValues))
        },
        // The backend lists no cases.
        findDone: 'unknown',
        fallback: 'CasesForms:noCaseError',
      }),
    )
  }

/** Begins a case with the answers to its first step. */
const submitCase = (code: string, answer: Answer) =>
  answerStep({
    ...answer,
    type: 'SUBMIT_CASE',
    send: (inputValues) => casesService.submitCase(code, inputValues, answer.clientNumber),
  })

/**
 * Later steps go by the id of the case, where submitCase goes by the code of its configuration.
 */
const updateCase = (id: number, answer: Answer) =>
  answerStep({
    ...answer,
    type: 'UPDATE_CASE',
    send: (inputValues) => casesService.updateCase(id, inputValues, answer.clientNumber),
  })

const cleanCaseCategories = (): AppThunk => (dispatch) => {
  // Without this, an answer still on its way could fill in the categories again after they were
  // cleared.
  abandon(CATEGORIES)
  dispatch({ type: actions.CLEAN_CASE_CATEGORIES })
}

const cleanCase = (): AppThunk => (dispatch) => {
  abandon(CASE)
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
