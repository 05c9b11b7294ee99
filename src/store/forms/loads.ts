/** What can be filed: the categories of forms, and the form that a screen shows. */
import { CLAIM, PROCEDURE } from '@app/config/constants'
import { t, translate } from '@app/i18n'
import { goToDashboardWithCleanStack } from '@app/navigation/cleanStack'
import { ROUTES } from '@app/navigation/routes'
import { formService } from '@app/services/formService'
import type {
  FormCategory,
  FormDefinition,
  FormField,
  FormLoadAnswer,
  FormSummary,
  FormType,
} from '@app/services/formTypes'
import { Polling } from '@app/services/polling'
import { ERROR_CODES, type ErrorValue, existsErrorCode } from '@common/errors'

import { actionCreators as alertModal } from '../alertModal/actions'
import { getErrorMessage, getMetaForUtilityError } from '../messages'
import { abandon, type Answer, type FailureContext, load } from '../requests'
import { actionCreators as snackbar } from '../snackbar/actions'
import type { AppThunk } from '../types'
import { isClaimFormType, PROCEDURE_TYPE, purgeObject, toShortType } from './formTypes'
import { backToHome } from './home'
import { trackReiteration } from './reiteration'
import { responseActions } from './responses'
import { actions, type LoadedForm } from './types'

const FORM = 'forms'
const CATEGORIES = { type: actions.GET_CATEGORIES, target: 'categories' }

const isTooMany = (error: unknown) => existsErrorCode(ERROR_CODES.TOO_MANY_FORM_RESPONSES, error)

/** The store holds the newest form alone; a screen keeps its own, also beneath another one. */
type Asking = { onForm?: (form: LoadedForm) => void }

const handTo =
  <Data>(onForm: Asking['onForm'], toForm: (data: Data) => LoadedForm) =>
  ({ data, error }: Answer<Data>) => {
    if (!error && data) onForm?.(toForm(data))
  }

/** Nothing else is on the screen, so it is left before the reason is told. */
const leave = ({ dispatch, error, navigation }: FailureContext) => {
  navigation.goBack()
  dispatch(snackbar.displayError(getErrorMessage(error)))
}

type FormRequest = Asking & {
  accountId?: number | null
  formId?: number
  formCode?: string
  /** The form of something that was filed before. */
  prefetchedResponse?: boolean
  clientNumber?: string
  formType?: string
  userForm?: boolean
}

const getForm = ({
  accountId,
  clientNumber,
  formCode,
  formId,
  formType,
  onForm,
  prefetchedResponse,
  userForm,
}: FormRequest) => {
  const details = { formByCode: Boolean(formCode), formType }
  const toForm = ({ form }: FormLoadAnswer): LoadedForm => ({ ...form, ...details })
  return load<FormLoadAnswer>({
    type: actions.GET_FORM,
    target: FORM,
    job: () =>
      formService.getFormAsync(
        purgeObject({
          form_id: formId,
          code: formCode,
          client_number: clientNumber,
          account_id: prefetchedResponse || userForm ? undefined : (accountId ?? undefined),
        }),
      ),
    toPayload: toForm,
    toFailure: (error) => ({ message: getErrorMessage(error), ...details }),
    isQuiet: true,
    onAnswer: handTo(onForm, toForm),
    onDone: ({ message }, { dispatch }) => {
      if (message) dispatch(snackbar.displayInfo(message))
    },
    onFailure: (context) => {
      const isClaim = isClaimFormType(formType)
      if (!isTooMany(context.error) || !(isClaim || formType === PROCEDURE_TYPE)) {
        leave(context)
        return
      }
      // What is still open can be asked for again there.
      const { dispatch, error, navigation } = context
      backToHome(navigation, isClaim)
      navigation.navigate(ROUTES.FormsResponses, {
        formStatus: 'pending',
        formType: isClaim ? CLAIM : PROCEDURE,
      })
      dispatch(snackbar.displayError(getErrorMessage(error)))
    },
  })
}

type SupplyRequest = Asking & { activityType: string; clientType: string; requestedPower: string }

/** The form of a new supply depends on what it is for. */
const fetchNewNisForm = ({ activityType, clientType, onForm, requestedPower }: SupplyRequest) =>
  load<FormDefinition>({
    type: actions.FETCH_NEW_NIS_FORM,
    target: FORM,
    ask: () => formService.fetchNewNisForm(clientType, activityType, requestedPower),
    toFailure: (error) => ({ message: getErrorMessage(error) }),
    isQuiet: true,
    onAnswer: handTo(onForm, (form) => form),
    onFailure: ({ dispatch, error, navigation }) => {
      goToDashboardWithCleanStack(navigation)
      dispatch(snackbar.displayError(getErrorMessage(error)))
    },
  })

type ObservedForm = Asking & {
  accountId?: number
  formData: Pick<LoadedForm, 'id' | 'name' | 'output_values'>
  formId: number
}

/** The fields that the distributor has observed, each with what it says about it. */
const fetchFeedbackFields = ({ accountId, formData, formId, onForm }: ObservedForm) => {
  const observations = formData.output_values ?? {}
  const toForm = (fields: readonly FormField[]): LoadedForm => ({
    ...formData,
    fields: fields.map((field) => ({ ...field, comment: String(observations[field.key] ?? '') })),
  })
  return load<FormField[]>({
    type: actions.GET_FEEDBACK_FIELDS,
    target: FORM,
    job: () => formService.fetchFeedbackFields(formId, accountId, Object.keys(observations)),
    toPayload: toForm,
    toFailure: (error) => ({ message: getErrorMessage(error) }),
    isQuiet: true,
    onAnswer: handTo(onForm, toForm),
    onFailure: leave,
  })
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
      void dispatch(responseActions.reiterateFormResponse(accountId, responseId))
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
  /** Called with the only form there is, when it may be filed now. Without any form the screen is left. */
  openForm?: (form: FormSummary) => void
  /** There is something to choose, or nothing at all where no form is opened. */
  onFound?: (categories: FormCategory[]) => void
  /** The screen tells it in its own place. */
  onFailure?: () => void
}

/** The one form of a kind that has no other. */
export const findOnlyForm = (categories: readonly FormCategory[]): FormSummary | undefined => {
  const [forms, ...others] = categories.map((category) => category.forms ?? [])
  return others.length === 0 && forms?.length === 1 ? forms[0] : undefined
}

/** The categories, and why the only form among them can't be filed now. */
type Offer = { categories: FormCategory[]; refusal?: ErrorValue }

/** The categories of a type. Given `openForm`, a type with a single form is checked and opened at once. */
const getCategories = ({ accountId, onFailure, onFound, openForm, scopes, type }: CategoriesRequest) =>
  load<Offer>({
    ...CATEGORIES,
    ask: async () => {
      const { data, error } = await formService.getFormCategories(accountId, type, scopes)
      if (error) return { error }
      const categories = data ?? []
      const only = findOnlyForm(categories)
      if (!openForm || !only || only.custom) return { data: { categories } }
      const query = purgeObject({ form_id: only.id, account_id: accountId })
      const check = await Polling.handle<FormLoadAnswer>(formService.getFormAsync(query))
      return { data: { categories, refusal: check.error } }
    },
    toPayload: ({ categories }) => ({ categories, type }),
    toFailure: (error) => ({ message: getErrorMessage(error) }),
    isQuiet: true,
    onDone: ({ categories, refusal }, { dispatch, navigation }) => {
      const only = findOnlyForm(categories)
      if (openForm && only && !refusal) {
        openForm(only)
        return
      }
      if (!openForm || (categories.length > 0 && !refusal)) {
        onFound?.(categories)
        return
      }
      navigation.goBack()
      if (!refusal) dispatch(snackbar.displayInfo(translate(`CustomerSupport:${type}sNotFound`)))
      else if (only && isTooMany(refusal)) dispatch(offerReiteration(refusal, only, accountId))
      else dispatch(snackbar.displayError(getErrorMessage(refusal)))
    },
    onFailure: (context) => {
      if (onFailure) onFailure()
      else if (openForm) leave(context)
      else context.dispatch(snackbar.displayError(getErrorMessage(context.error)))
    },
  })

/** The screen has closed, or asks for something else: what is still on its way doesn't count any more. */
const cleanCategoriesForm = (): AppThunk => (dispatch) => {
  abandon(CATEGORIES)
  dispatch({ type: actions.CLEAN_CATEGORIES })
}

export const loadActions = {
  getForm,
  fetchNewNisForm,
  fetchFeedbackFields,
  getCategories,
  cleanCategoriesForm,
}
