/** Sending what a customer has filled in. */
import { SURVEY } from '@app/config/constants'
import { t } from '@app/i18n'
import { goToDashboardWithCleanStack } from '@app/navigation/cleanStack'
import { ROUTES } from '@app/navigation/routes'
import { download, downloadBase64, FILE_TYPES, openDocument } from '@app/services/billDocuments'
import { formService } from '@app/services/formService'
import type { FormResponse, FormSubmitAnswer, ResponseInputValues } from '@app/services/formTypes'
import { Polling } from '@app/services/polling'
import { decodeBase64, delay, retrieveSuccessTitle } from '@common/collections'
import { uploadFiles } from '@common/formUtils'
import { mapResponseValues } from '@forms/values'

import { actionCreators as agent } from '../agent/actions'
import { actionCreators as statusModal } from '../alert/actions'
import { getErrorMessage, getSuccessMessage, isConnectionLost } from '../messages'
import { actionCreators as snackbar } from '../snackbar/actions'
import { actionCreators as surveyActions } from '../survey/actions'
import type { AppThunk } from '../types'
import { backToHome, fail, listedType } from './failures'
import {
  COMPLAINT_TYPE,
  generateDocumentName,
  INQUIRY_TYPE,
  isClaimFormType,
  SUCCESS_TITLES,
} from './formTypes'
import { responseActions } from './responses'
import { actions, type LoadedForm } from './types'

type Values = Readonly<Record<string, unknown>>

/** The message of success is on the screen before another app covers it. */
const TIME_TO_OPEN = 150
const PROBLEM_KEY = 'ALTA_RECLAMO_PROBLEMA'
const SURVEY_FAILURE = 'Error al completar encuesta'

const toInputValues = (values: Values, { fields }: LoadedForm): ResponseInputValues => {
  const mapped = mapResponseValues(values, fields)
  return Object.keys(mapped).length > 0 ? mapped : { empty: true }
}

/** What failed, as the state keeps it: a claim's own problem says more than the name of its form. */
function getMotivation({ fields, name, type }: LoadedForm, values: Values): string {
  const problem = isClaimFormType(type) ? fields.find(({ key }) => key === PROBLEM_KEY) : undefined
  const option = problem?.field_options?.find(({ value }) => value === values[`id${problem.id}`])
  return option?.name ?? (name || 'Desconocido')
}

const openFile =
  ({ base64, name, type }: NonNullable<FormSubmitAnswer['file']>): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const extension = type === FILE_TYPES.DOCX ? FILE_TYPES.DOCX : FILE_TYPES.PDF
    try {
      const path = await download(base64, generateDocumentName(name), downloadBase64, extension)
      await delay(TIME_TO_OPEN)
      await openDocument(path)
    } catch (error) {
      dispatch(snackbar.displayError(getErrorMessage(error)))
    }
  }

export type CreateFormOptions = {
  /** With its callback, the caller tells the outcome itself and stays where it is. */
  preventDialog?: boolean
  statusMessageSuccessCallback?: (outcome: { message: string; title: string }) => void
  statusMessageFailureCallback?: (outcome: { message: string }) => void
  failureCallback?: () => void
  /** Gets the list of what was filed, once it has been loaded anew. */
  successCallback?: (responses: FormResponse[]) => unknown
}

/**
 * Files a form. What the backend refuses stays on its screen with everything that was filled in, so that a lost
 * connection costs the customer a second press and not the whole form.
 */
const createForm =
  (
    accountId: number | undefined,
    formId: number,
    values: Values,
    form: LoadedForm,
    surveyHistoryId?: number,
    afterSurvey?: () => void,
    options: CreateFormOptions = {},
  ): AppThunk<Promise<void>> =>
  async (dispatch, getState, navigation) => {
    // A second press while the first one is under way would file the same thing twice.
    if (getState().forms.loading) return
    const target = 'createForm'
    const { type, user_form: isUserForm } = form
    const kind = { isClaim: isClaimFormType(type), isSurvey: type === SURVEY }
    const given = Object.fromEntries(Object.entries(values).filter(([, value]) => value !== null))
    dispatch({ type: actions.CREATE_FORM, target, payload: { accountId, formId, values: given, form } })

    const refuse = (error: unknown, { preventDialog, statusMessageFailureCallback }: CreateFormOptions) => {
      // It may have arrived all the same, and would be filed twice.
      const isUnconfirmed = !kind.isSurvey && isConnectionLost(error)
      const message = getErrorMessage(error, isUnconfirmed ? t('CustomerSupport:unconfirmed') : undefined)
      const told = kind.isSurvey ? SURVEY_FAILURE : `${getMotivation(form, given)} | ${message}`
      dispatch({
        type: actions.CREATE_FORM_FAILURE,
        target,
        payload: { message: told, ...kind, error: message },
      })
      if (preventDialog && statusMessageFailureCallback) {
        statusMessageFailureCallback({ message })
        return
      }
      if (!kind.isSurvey) {
        const texts = [t('CustomerSupport:unsuccessfulAutDebitAdhesionWhatsappMessage')]
        void dispatch(agent.sendWhatsappMessages(texts, 'PROCEDURE'))
      }
      const title = t(kind.isSurvey ? 'CustomerSupport:surveyError' : 'CustomerSupport:defaultError')
      dispatch(statusModal.show({ title, message, statusType: 'error' }))
    }

    const uploaded = await uploadFiles(given, form.fields, formService.getImageUploadUrl)
    if (!uploaded || (!isUserForm && accountId === undefined)) {
      refuse(undefined, {})
      return
    }
    const inputValues = toInputValues(uploaded, form)
    const answer = await Polling.handle<FormSubmitAnswer>(
      isUserForm || accountId === undefined
        ? formService.createUserForm(formId, inputValues, surveyHistoryId)
        : formService.createAccountForm(accountId, formId, inputValues, surveyHistoryId),
    )

    const leaveSurvey = () => {
      if (afterSurvey) afterSurvey()
      else navigation.goBack()
    }

    if (answer.error) {
      options.failureCallback?.()
      refuse(answer.error, options)
      if (kind.isSurvey && !(options.preventDialog && options.statusMessageFailureCallback)) {
        dispatch(surveyActions.hideSurvey())
        leaveSurvey()
      }
      return
    }

    const { data } = answer
    const message = getSuccessMessage(data)
    const title = retrieveSuccessTitle(data, type ? t(SUCCESS_TITLES[type]) : '')
    const success = {
      type: actions.CREATE_FORM_SUCCESS,
      target,
      payload: { formResponseId: data.form_response_id, ...kind },
    }
    dispatch(success)
    if (options.preventDialog && options.statusMessageSuccessCallback) {
      options.statusMessageSuccessCallback({ message, title })
      return
    }
    if (data.file && decodeBase64(data.file.base64)) void dispatch(openFile(data.file))
    if (data.fields) {
      navigation.navigate(ROUTES.FormResult, { fields: data.fields })
      return
    }
    dispatch(statusModal.show({ title, message, statusType: 'success' }))

    if (kind.isSurvey) leaveSurvey()
    else if (isUserForm || type === COMPLAINT_TYPE || type === INQUIRY_TYPE) {
      goToDashboardWithCleanStack(navigation)
    } else {
      const { successCallback } = options
      const texts = [
        t('CustomerSupport:successfulAutDebitAdhesionWhatsappMessage'),
        t('CustomerSupport:thankYouWhatsappMessage'),
      ]
      void dispatch(agent.sendWhatsappMessages(texts, 'PROCEDURE'))
      const listed = listedType(kind.isClaim)
      void dispatch(responseActions.getFormResponses(listed, accountId, undefined, { successCallback }))
      backToHome(navigation, kind.isClaim)
    }
  }

type UpdateFormOptions = {
  failureModalAcceptButton?: { text?: string; onPress?: () => void }
  failureModalDefaultTitle?: string
  preventGetUpdatedFormResponses?: boolean
  preventGoBack?: boolean
  preventSuccessDialog?: boolean
}

/** Sends the answer to an observation. */
const updateForm =
  (
    accountId: number | undefined,
    responseId: number,
    values: Values,
    form: LoadedForm,
    options: UpdateFormOptions = {},
  ): AppThunk<Promise<void>> =>
  async (dispatch, getState, navigation) => {
    if (getState().forms.loading) return
    const target = 'updateForm'
    dispatch({ type: actions.UPDATE_ACCOUNT_FORM, target })
    const uploaded = await uploadFiles(values, form.fields, formService.getImageUploadUrl)
    if (!uploaded) {
      const message = t('CustomerSupport:defaultError')
      dispatch({ type: actions.UPDATE_ACCOUNT_FORM_FAILURE, target, payload: message })
      dispatch(snackbar.displayError(message))
      return
    }
    const answer = await Polling.handle<{ message?: string }>(
      formService.updateForm(accountId, responseId, toInputValues(uploaded, form)),
    )
    if (answer.error) {
      dispatch(
        fail({
          type: actions.UPDATE_ACCOUNT_FORM_FAILURE,
          target,
          error: answer.error,
          modal: { acceptButton: options.failureModalAcceptButton, title: options.failureModalDefaultTitle },
        }),
      )
      return
    }
    const message = getSuccessMessage(answer.data)
    dispatch({ type: actions.UPDATE_ACCOUNT_FORM_SUCCESS, target, payload: { message } })
    if (!options.preventGetUpdatedFormResponses) {
      void dispatch(responseActions.getFormResponses('procedure', accountId))
    }
    if (!options.preventGoBack) navigation.goBack()
    if (!options.preventSuccessDialog) {
      const title = retrieveSuccessTitle(answer.data, t('FormSuccess:done'))
      dispatch(statusModal.show({ title, message, statusType: 'success' }))
    }
  }

export const submitActions = { createForm, updateForm }
