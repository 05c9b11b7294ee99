/** What can be filed: the categories of forms, and the form that a screen shows. */
import { t, translate } from '@app/i18n'
import { goToDashboardWithCleanStack } from '@app/navigation/cleanStack'
import { ROUTES } from '@app/navigation/routes'
import { formService } from '@app/services/formService'
import type { FormCategory, FormField, FormLoadAnswer, FormSummary, FormType } from '@app/services/formTypes'
import { Polling } from '@app/services/polling'
import { delay } from '@common/collections'
import { ERROR_CODES, type ErrorValue, existsErrorCode } from '@common/errors'

import { actionCreators as alertModal } from '../alertModal/actions'
import { type AskingScreen, leaveScreen } from '../askingScreen'
import { getErrorMessage, getMetaForUtilityError } from '../messages'
import { beginRequest } from '../newest'
import { actionCreators as snackbar } from '../snackbar/actions'
import type { AppThunk } from '../types'
import { backToHome, fail, listedType } from './failures'
import { isClaimFormType, PROCEDURE_TYPE, purgeObject, toShortType } from './formTypes'
import { trackReiteration } from './reiteration'
import { responseActions } from './responses'
import { actions, type LoadedForm } from './types'

const FORM = 'forms'
const CATEGORIES = 'categories'

/** The way back has ended before the message shows. */
const TIME_TO_LEAVE = 300

const isTooMany = (error: unknown) => existsErrorCode(ERROR_CODES.TOO_MANY_FORM_RESPONSES, error)

type FormRequest = {
  accountId?: number | null
  formId?: number
  formCode?: string
  /** The form of something that was filed before. */
  prefetchedResponse?: boolean
  clientNumber?: string
  formType?: string
  userForm?: boolean
  screen?: AskingScreen
}

const getForm =
  ({
    accountId,
    formId,
    formCode,
    prefetchedResponse,
    clientNumber,
    formType,
    userForm,
    screen,
  }: FormRequest): AppThunk<Promise<void>> =>
  async (dispatch, _getState, navigation) => {
    const isNewest = beginRequest('forms/form')
    dispatch({ type: actions.GET_FORM, target: FORM })
    const answer = await Polling.handle<FormLoadAnswer>(
      formService.getFormAsync(
        purgeObject({
          form_id: formId,
          code: formCode,
          client_number: clientNumber,
          account_id: prefetchedResponse || userForm ? undefined : (accountId ?? undefined),
        }),
      ),
    )
    if (!isNewest()) return

    const details = { formByCode: Boolean(formCode), formType }
    if (answer.error) {
      const isClaim = isClaimFormType(formType)
      const isListed = isClaim || formType === PROCEDURE_TYPE
      const hasLeft = screen?.isFocused?.() === false
      if (isListed && isTooMany(answer.error) && !hasLeft) {
        // What is still open can be asked for again there.
        backToHome(navigation, isClaim)
        navigation.navigate(ROUTES.FormsResponses, { formStatus: 'pending', formType: listedType(isClaim) })
      } else {
        leaveScreen(screen)
      }
      dispatch(fail({ type: actions.GET_FORM_FAILURE, target: FORM, error: answer.error, details }))
      return
    }
    const { form, message } = answer.data
    dispatch({ type: actions.GET_FORM_SUCCESS, target: FORM, payload: { ...form, ...details } })
    if (message) dispatch(snackbar.displayInfo(message))
  }

type SupplyRequest = { activityType: string; clientType: string; requestedPower: string }

/** The form of a new supply depends on what it is for. */
const fetchNewNisForm =
  ({ activityType, clientType, requestedPower }: SupplyRequest): AppThunk<Promise<void>> =>
  async (dispatch, _getState, navigation) => {
    const isNewest = beginRequest('forms/form')
    dispatch({ type: actions.FETCH_NEW_NIS_FORM, target: FORM })
    const answer = await formService.fetchNewNisForm(clientType, activityType, requestedPower)
    if (!isNewest()) return

    if (!answer.ok) {
      goToDashboardWithCleanStack(navigation)
      dispatch(fail({ type: actions.FETCH_NEW_NIS_FORM_FAILURE, target: FORM, error: answer }))
      return
    }
    dispatch({ type: actions.FETCH_NEW_NIS_FORM_SUCCESS, target: FORM, payload: answer.data })
  }

/** The fields that the distributor has observed, each with what it says about it. */
const fetchFeedbackFields =
  (
    formId: number,
    formData: Pick<LoadedForm, 'id' | 'name' | 'output_values'>,
    accountId?: number,
    screen?: AskingScreen,
  ): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const isNewest = beginRequest('forms/form')
    dispatch({ type: actions.GET_FEEDBACK_FIELDS, target: FORM })
    const observations = formData.output_values ?? {}
    const answer = await Polling.handle<FormField[]>(
      formService.fetchFeedbackFields(formId, accountId, Object.keys(observations)),
    )
    if (!isNewest()) return

    if (answer.error) {
      leaveScreen(screen)
      await delay(TIME_TO_LEAVE)
      dispatch(fail({ type: actions.GET_FEEDBACK_FIELDS_FAILURE, target: FORM, error: answer.error }))
      return
    }
    const fields = answer.data.map((field) => ({ ...field, comment: String(observations[field.key] ?? '') }))
    dispatch({ type: actions.GET_FEEDBACK_FIELDS_SUCCESS, target: FORM, payload: { ...formData, fields } })
  }

/** Tells that one is open already, and offers to ask for it again where that is possible. */
const offerReiteration =
  (error: ErrorValue, form: FormSummary, accountId?: number): AppThunk =>
  (dispatch) => {
    const responseId = Number(getMetaForUtilityError(error, 'form_response_id'))
    const canReiterate = Boolean(form.reiterable && responseId && accountId !== undefined)
    const reiterate = () => {
      if (accountId === undefined) return
      trackReiteration({
        category: form.form_category_id,
        name: form.name,
        type: toShortType(form.type) ?? '',
      })
      void dispatch(responseActions.reiterateFormResponse(accountId, responseId, form.name))
    }
    dispatch(
      alertModal.show({
        title: t('CustomerSupport:reiterateTitle'),
        message: getErrorMessage(error),
        hideOnAccept: !canReiterate,
        acceptButton: canReiterate
          ? { text: t('CustomerSupport:reiterate'), onPress: reiterate }
          : { text: t('CustomerSupport:continue') },
        cancelButton: canReiterate ? { text: t('App:close') } : undefined,
      }),
    )
  }

type CategoriesRequest = {
  type: FormType
  accountId?: number
  scopes?: string[]
  /** Called with the only form there is, when it may be filed now. */
  openForm?: (form: FormSummary) => void
  screen?: AskingScreen
}

/** The one form of a kind that has no other. */
export const findOnlyForm = (categories: readonly FormCategory[]): FormSummary | undefined => {
  const [forms, ...others] = categories.map((category) => category.forms ?? [])
  return others.length === 0 && forms?.length === 1 ? forms[0] : undefined
}

/** The categories of a type. Given `openForm`, a type with a single form is checked and opened at once. */
const getCategories =
  ({ type, accountId, scopes, openForm, screen }: CategoriesRequest): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const isNewest = beginRequest('forms/categories')
    dispatch({ type: actions.GET_CATEGORIES, target: CATEGORIES })
    const answer = await formService.getFormCategories(accountId, type, scopes)
    if (!isNewest()) return

    if (!answer.ok) {
      leaveScreen(screen)
      dispatch(fail({ type: actions.GET_CATEGORIES_FAILURE, target: CATEGORIES, error: answer }))
      return
    }
    const categories = answer.data ?? []
    const success = {
      type: actions.GET_CATEGORIES_SUCCESS,
      target: CATEGORIES,
      payload: { categories, type },
    }
    const only = findOnlyForm(categories)
    if (openForm && categories.length === 0) {
      leaveScreen(screen)
      dispatch(snackbar.displayInfo(translate(`CustomerSupport:${type}sNotFound`)))
    } else if (openForm && only && !only.custom) {
      const check = await Polling.handle<FormLoadAnswer>(
        formService.getFormAsync(purgeObject({ form_id: only.id, account_id: accountId })),
      )
      if (!isNewest()) return
      if (check.error) {
        leaveScreen(screen)
        if (isTooMany(check.error)) dispatch(offerReiteration(check.error, only, accountId))
        else dispatch(snackbar.displayError(getErrorMessage(check.error)))
      } else openForm(only)
    } else if (openForm && only) openForm(only)
    dispatch(success)
  }

const setFormsHistory =
  (stepId: string | number): AppThunk =>
  (dispatch, getState) => {
    const payload = [...getState().forms.formsHistory, stepId]
    dispatch({ type: actions.SET_FORMS_HISTORY, target: 'formsHistory', payload })
  }

export const loadActions = {
  getForm,
  fetchNewNisForm,
  fetchFeedbackFields,
  getCategories,
  setFormsHistory,
  cleanFormsHistory: () => ({ type: actions.CLEAN_FORMS_HISTORY }),
  cleanCategoriesForm: () => ({ type: actions.CLEAN_CATEGORIES }),
}
