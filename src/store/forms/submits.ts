/** Sending what a customer has filled in. */
import { FAILED_FORM_RESPONSE_SURVEY, SUCCESSFUL_FORM_RESPONSE_SURVEY, SURVEY } from '@app/config/constants'
import { t } from '@app/i18n'
import { goToDashboardWithCleanStack } from '@app/navigation/cleanStack'
import { ROUTES } from '@app/navigation/routes'
import { download, downloadBase64, FILE_TYPES, openDocument } from '@app/services/billDocuments'
import { formService } from '@app/services/formService'
import type { FormResponse, FormSubmitAnswer, ResponseInputValues } from '@app/services/formTypes'
import { Polling } from '@app/services/polling'
import { decodeBase64, delay, retrieveSuccessTitle } from '@common/collections'
import type { ErrorValue } from '@common/errors'
import { mapResponseValues } from '@forms/values'

import { actionCreators as agent } from '../agent/actions'
import { actionCreators as statusModal } from '../alert/actions'
import { CLIENT_ERROR, getErrorMessage, getSuccessMessage, isUnconfirmed } from '../messages'
import { type Answer, submit } from '../requests'
import { actionCreators as snackbar } from '../snackbar/actions'
import { actionCreators as surveyActions } from '../survey/actions'
import type { AppThunk } from '../types'
import { toInputValues } from '../workflows/inputValues'
import { findFiled } from './filed'
import { generateDocumentName, isClaimFormType, SUCCESS_TITLES, toShortType } from './formTypes'
import { backToHome } from './home'
import { responseActions } from './responses'
import { actions, type ListedType, type LoadedForm } from './types'

type Values = Readonly<Record<string, unknown>>

/** The message of success is on the screen before another app covers it. */
const TIME_TO_OPEN = 150

/**
 * The survey that follows each outcome, keyed by the status type of the dialog.
 */
const SURVEYS = { error: FAILED_FORM_RESPONSE_SURVEY, success: SUCCESSFUL_FORM_RESPONSE_SURVEY }

/** Once it is closed, the distributor may ask how that went: not of a survey, nor before it is known. */
const showOutcome = (statusType: keyof typeof SURVEYS, title: string, message: string, asks = true) =>
  statusModal.show({ title, message, statusType, survey: asks ? SURVEYS[statusType] : undefined })

/** Uploads the files, and sends everything under the names that the backend knows. */
async function sendValues<Data>(
  values: Values,
  { fields }: LoadedForm,
  send: (inputValues: ResponseInputValues) => Promise<Answer<Data>>,
): Promise<Answer<Data>> {
  // When this step fails, its error is the answer and send is never called, so no form goes out
  // without its files.
  const answer = await toInputValues(values, fields, formService.getImageUploadUrl)
  if (answer.error) return answer
  const mapped = answer.data ?? {}
  // A form in which nothing was filled in still sends a body, { empty: true }, and not a bare {}.
  return send(Object.keys(mapped).length > 0 ? mapped : { empty: true })
}

/** Nothing has been sent, so nothing can have arrived. */
const NO_ACCOUNT: Answer<never> = { error: { errors: [], problem: CLIENT_ERROR } }

/**
 * Saves the file under a generated name, then opens it. Failures end in the snackbar, so callers
 * can dispatch this without waiting for it.
 */
const openFile =
  ({ base64, name, type }: NonNullable<FormSubmitAnswer['file']>): AppThunk<Promise<void>> =>
  async (dispatch) => {
    // Whatever isn't DOCX, a missing type included, is saved as a PDF.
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
  /**
   * This and the failure callback below count only together with preventDialog; without it they
   * are ignored and the dialogs appear.
   */
  statusMessageSuccessCallback?: (outcome: { message: string; title: string }) => void
  statusMessageFailureCallback?: (outcome: { message: string }) => void
  /**
   * Called on each failure before the message is shown, with or without preventDialog.
   */
  failureCallback?: () => void
  /** Gets the list of what was filed, once it has been loaded anew. */
  successCallback?: (responses: FormResponse[]) => unknown
}

/**
 * Files a form. What fails stays on its screen with everything that was filled in, so that a lost connection costs the
 * customer a second press and not the whole form.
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
  async (dispatch, _getState, navigation) => {
    const { type, user_form: isUserForm } = form
    const kind = { isClaim: isClaimFormType(type), isSurvey: type === SURVEY }
    const shortType = toShortType(type)
    /** Complaints and inquiries are in no list. */
    const listed = shortType === 'claim' || shortType === 'procedure' ? shortType : undefined
    // A user form belongs to the customer and not to an account, so a given accountId is dropped
    // here and the form goes through createUserForm.
    const owner = isUserForm ? undefined : accountId
    // Only null is left out; an empty string, 0 or false is still sent as an answer.
    const given = Object.fromEntries(Object.entries(values).filter(([, value]) => value !== null))
    // Stays undefined unless the caller sets preventDialog and also gives the callback. With
    // preventDialog alone, the usual dialog is shown.
    const tellSuccess = options.preventDialog ? options.statusMessageSuccessCallback : undefined
    const tellFailure = options.preventDialog ? options.statusMessageFailureCallback : undefined

    // The form may have arrived although no answer did. Surveys are never treated this way.
    const isOpen = (error: ErrorValue) => !kind.isSurvey && isUnconfirmed(error)
    // With an open outcome, a claim or procedure gets the text 'retrySafely', because findFiled
    // can look it up in its list. Other forms can't be looked up and get 'unconfirmed'.
    const messageOf = (error: ErrorValue) =>
      getErrorMessage(
        error,
        isOpen(error) ? t(`CustomerSupport:${listed ? 'retrySafely' : 'unconfirmed'}`) : undefined,
      )
    // Undefined for types without a list, which then fall back to the other values of findDone
    // below.
    const lookUp =
      listed && ((inputValues: ResponseInputValues) => findFiled(listed, owner, formId, inputValues))
    const file = (inputValues: ResponseInputValues) =>
      Polling.handle<FormSubmitAnswer>(
        owner === undefined
          ? formService.createUserForm(formId, inputValues, surveyHistoryId)
          : formService.createAccountForm(owner, formId, inputValues, surveyHistoryId),
      )

    // Tells of a failure: either through the caller's callback alone, or with the WhatsApp
    // message, the dialog and the hiding of the survey.
    const refuse = (error: ErrorValue) => {
      options.failureCallback?.()
      const message = messageOf(error)
      if (tellFailure) {
        tellFailure({ message })
        return
      }
      if (!kind.isSurvey) {
        const texts = [t('CustomerSupport:unsuccessfulAutDebitAdhesionWhatsappMessage')]
        void dispatch(agent.sendWhatsappMessages(texts, 'PROCEDURE'))
      }
      // An open outcome has its own title, so that the customer isn't told of a failure that may
      // be none.
      const reason = isOpen(error) ? 'unconfirmedTitle' : kind.isSurvey ? 'surveyError' : 'defaultError'
      const asks = !kind.isSurvey && !isOpen(error)
      dispatch(showOutcome('error', t(`CustomerSupport:${reason}`), message, asks))
      if (kind.isSurvey) dispatch(surveyActions.hideSurvey())
    }
    // Tells of a success. A caller that does so itself gets only the texts: no file is opened and
    // no WhatsApp message is sent.
    const confirm = (data: FormSubmitAnswer) => {
      const message = getSuccessMessage(data)
      const title = retrieveSuccessTitle(data, type ? t(SUCCESS_TITLES[type]) : '')
      if (tellSuccess) {
        tellSuccess({ message, title })
        return
      }
      // Not awaited: openFile pauses for TIME_TO_OPEN, and meanwhile the dialog below is shown.
      if (data.file && decodeBase64(data.file.base64)) void dispatch(openFile(data.file))
      // Whoever is still there sees the result itself.
      if (!data.fields || !navigation.isHere())
        dispatch(showOutcome('success', title, message, !kind.isSurvey))
      // The WhatsApp messages follow only a claim or procedure that was filed for an account.
      if (!listed || isUserForm) return
      const texts = [
        t('CustomerSupport:successfulAutDebitAdhesionWhatsappMessage'),
        t('CustomerSupport:thankYouWhatsappMessage'),
      ]
      void dispatch(agent.sendWhatsappMessages(texts, 'PROCEDURE'))
    }
    // A survey is left by the caller's own way if there is one, else by going back one screen.
    const leaveSurvey = afterSurvey ?? navigation.goBack

    // The work is split here: onAnswer tells the outcome through refuse or confirm, while onDone
    // and onFailure decide which screen comes next.
    await dispatch(
      submit<FormSubmitAnswer>({
        type: actions.CREATE_FORM,
        target: 'createForm',
        part: `/${owner}/${formId}`,
        // An account form without an account ends as NO_ACCOUNT before any file is uploaded. A
        // user form needs none.
        send: async () =>
          isUserForm || accountId !== undefined ? sendValues(given, form, file) : NO_ACCOUNT,
        findDone: lookUp
          ? () => lookUp(mapResponseValues(given, form.fields))
          : kind.isSurvey
            ? 'repeatable'
            : 'unknown',
        isQuiet: true,
        // Without an error there is data, which is what the cast relies on.
        onAnswer: ({ data, error }) => (error ? refuse(error) : confirm(data as FormSubmitAnswer)),
        onDone: ({ fields }) => {
          // The caller stays on its screen, so there is no navigation, and the list isn't loaded
          // for successCallback either.
          if (tellSuccess) return
          // The order matters: an answer with fields opens its result screen whatever the type,
          // even for a survey.
          if (fields) navigation.navigate(ROUTES.FormResult, { fields })
          else if (kind.isSurvey) leaveSurvey()
          else if (!listed || isUserForm) goToDashboardWithCleanStack(navigation)
          else {
            backToHome(navigation, kind.isClaim)
            const { successCallback } = options
            const reload = { quiet: true, successCallback }
            // Loads the open entries anew without holding up the way home. If the configuration
            // shows neither pending nor finished entries of this type, getFormResponses loads
            // nothing and successCallback isn't called.
            void dispatch(responseActions.getFormResponses(listed, accountId, 'pending', reload))
          }
        },
        // Only a survey is left after a failure, and not when the caller tells of it itself. Other
        // forms stay open with their values.
        onFailure: () => {
          if (kind.isSurvey && !tellFailure) leaveSurvey()
        },
      }),
    )
  }

/**
 * What updateForm needs to answer an observation on something already filed.
 */
type Correction = {
  accountId?: number
  responseId: number
  values: Values
  form: LoadedForm
  /** The list that it stands in. */
  listed: ListedType
}

/** Sends the answer to an observation. The same answer may arrive twice. */
const updateForm =
  ({ accountId, form, listed, responseId, values }: Correction): AppThunk<Promise<void>> =>
  (dispatch) =>
    dispatch(
      submit<{ message?: string }>({
        type: actions.UPDATE_ACCOUNT_FORM,
        target: 'updateForm',
        part: `/${responseId}`,
        // Uploads and names the values as createForm does, but passes null values on too.
        send: () =>
          sendValues(values, form, (inputValues) =>
            Polling.handle<{ message?: string }>(formService.updateForm(accountId, responseId, inputValues)),
          ),
        findDone: 'repeatable',
        isQuiet: true,
        // Both outcomes use the default of showOutcome, so a survey may follow either of them.
        onAnswer: ({ data, error }) =>
          dispatch(
            error
              ? showOutcome('error', t('CustomerSupport:defaultError'), getErrorMessage(error))
              : showOutcome(
                  'success',
                  retrieveSuccessTitle(data, t('FormSuccess:done')),
                  getSuccessMessage(data),
                ),
          ),
        // Reads the open entries of the list again, so that it shows the corrected one as the
        // backend now has it.
        reload: () => responseActions.getFormResponses(listed, accountId, 'pending', { quiet: true }),
        onDone: (_answer, { navigation }) => navigation.goBack(),
      }),
    )

export const submitActions = { createForm, updateForm }
