/*
 * Shows a form that the backend describes, or passes on to a workflow when the code asks for one.
 * What the route gave is fixed at opening and decides which request loads the form; the result
 * arrives through a callback and is kept in local state. After that the form is either displayed
 * with its filed values or offered for filling in, and sending it creates a new response or
 * updates an existing one.
 */
import { useCallback, useEffect, useId, useState } from 'react'
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native'

import { NoResults } from '@app/components/NoResults'
import { QVErrorBoundary } from '@app/components/QVErrorBoundary'
import { FiledForm } from '@app/components/serverForm/FiledForm'
import { FormBody } from '@app/components/serverForm/FormBody'
import { useSending } from '@app/components/serverForm/useSending'
import { CardSkeleton } from '@app/components/SkeletonLoaderWrapper'
import { getRequestReview } from '@app/components/storeReview'
import { UtilityConfiguration } from '@app/config'
import { QV_FORM } from '@app/config/constants'
import { t } from '@app/i18n'
import type { ScreenProps } from '@app/navigation/params'
import { CONFIRM_NEW, eventMultitracking, getFormEvent, MIXPANEL } from '@app/services/analytics'
import { actionCreators } from '@app/store/forms/actions'
import { isObservedStatusCode, toShortType } from '@app/store/forms/formTypes'
import type { LoadedForm } from '@app/store/forms/types'
import { useAppDispatch, useAppSelector } from '@app/store/hooks'
import type { AppThunk } from '@app/store/types'
import { workflowsActionCreators } from '@app/store/workflows/actions'
import { getInitialValues, readResponseValues } from '@forms/values'
import { QVLabel, QVModal } from '@kit'

import type { UserFormParams } from './params'

type UserFormRoute = 'UserForm' | 'NewNisForm' | 'NewSupplyForm' | 'Subventions'

const NO_PARAMS: UserFormParams = {}

/**
 * From the kind of a form to the account's flag for it. Only a flag that is exactly false
 * restricts the form; a missing flag or an unknown kind doesn't.
 */
const FINALIZE = {
  claim: 'can_finalize_claims',
  procedure: 'can_finalize_procedures',
  complaint: 'can_finalize_complaints',
  inquiry: 'can_finalize_inquiries',
} as const

/** The one request that brings the form which the route asks for. */
function load(
  params: UserFormParams,
  accountId: number | undefined,
  onForm: (form: LoadedForm) => void,
): AppThunk<Promise<void>> {
  // The checks below go from the special to the general, and the first that fits wins.
  const { formCode, formData, formId, formType, prefetchForm, userForm } = params
  // Needs the values as well as the flag. Without them the route falls through to the ordinary
  // request.
  if (params.isNewNisForm && params.values)
    return actionCreators.fetchNewNisForm({ ...params.values, onForm })
  // An explicit form id goes first; otherwise the id in the form data serves.
  if (params.isFeedbackForm && formData)
    return actionCreators.fetchFeedbackFields({ accountId, formData, formId: formId ?? formData.id, onForm })
  return actionCreators.getForm({
    accountId,
    formId,
    formCode,
    formType,
    onForm,
    prefetchedResponse: prefetchForm,
    userForm,
  })
}

/** A correction belongs to the account that it was filed for, where the lists hold those of all accounts. */
function getAccountId(params: UserFormParams, current?: number): number | undefined {
  // A type that can't be shortened gives no kind, and the form is then treated as not paged.
  const kind = toShortType(params.formType)
  const isPaged = kind && UtilityConfiguration.customerSupport[kind].version === 'V1'
  // With 5 as the current account, a paged correction filed for account 8 gives 8. Any other form
  // takes the route's accountId, and null or undefined there gives 5.
  return (params.isFeedbackForm && isPaged ? params.formAccountId : params.accountId) ?? current
}

/** Codes of workflows come here like those of forms, and lead on to the workflow's own screen. */
function WorkflowStart({ accountId, formCode: code = '', goToDashboard, name, title }: UserFormParams) {
  const dispatch = useAppDispatch()
  useEffect(() => {
    // Here the name goes before the title, since for a workflow the name is what the title should
    // show.
    const opening = { accountId, code, goToDashboard, replaces: true, title: name ?? title }
    void dispatch(workflowsActionCreators.getWorkflow(opening))
    // The route asks once; what it was opened with doesn't change.
    // oxlint-disable-next-line react/exhaustive-deps
  }, [])
  // The effect does all the work, so there is nothing to draw.
  return null
}

export function UserForm(props: ScreenProps<UserFormRoute>) {
  const { params } = props.route
  const { formCode, isFeedbackForm, isNewNisForm } = params ?? NO_PARAMS
  // The flags for a new supply and for a correction outrank the code. The marker counts wherever
  // it stands in the code, not just at its start.
  const isWorkflow = !isNewNisForm && !isFeedbackForm && formCode?.includes('wf_')
  // Two components instead of one with a branch, so that each keeps a fixed set of hooks.
  return isWorkflow ? <WorkflowStart {...params} /> : <BackendForm {...props} />
}

/** A form that the backend defines: to fill in, to correct, or to read again what was sent. */
function BackendForm({ navigation, route }: ScreenProps<UserFormRoute>) {
  const dispatch = useAppDispatch()
  const { height } = useWindowDimensions()
  const account = useAppSelector((state) => state.account.currentAccount)
  const preferences = useAppSelector((state) => state.auth.currentUser?.preferences)
  const { isSending, send } = useSending()
  // Stays undefined until a request delivers a form. Together with isLoading it tells three states
  // apart: waiting, failed and ready.
  const [form, setForm] = useState<LoadedForm>()
  const [isLoading, setIsLoading] = useState(true)
  // Open from the start, but the modal shows only once a form with a detailed description is
  // there.
  const [isIntroOpen, setIsIntroOpen] = useState(true)
  // A notification may open another form over this one.
  const formName = `${QV_FORM}/${useId()}`

  // What the route asked for when it opened; another account chosen meanwhile is another matter.
  const [{ accountId, params }] = useState(() => {
    // The initializer runs once, so params and accountId keep their identity for as long as the
    // screen lives, and the effect below has no reason to load again.
    const given = route.params ?? NO_PARAMS
    return { accountId: getAccountId(given, account?.id), params: given }
  })
  // The form comes through setForm, not through the promise. Once the promise resolves without one
  // having arrived, the screen offers to try again.
  const read = useCallback(
    () => void dispatch(load(params, accountId, setForm)).then(() => setIsLoading(false)),
    [accountId, dispatch, params],
  )
  useEffect(read, [read])

  if (!form) {
    return isLoading ? (
      <View aria-busy style={styles.loading}>
        <CardSkeleton withTitle withTitleComment />
        <CardSkeleton withTitle withTitleComment />
      </View>
    ) : (
      <NoResults
        message={t('CustomerSupport:messageFormsError')}
        style={styles.screen}
        onRefresh={() => {
          // Brings the skeletons back while the second attempt runs; without it the error would
          // stay in view.
          setIsLoading(true)
          read()
        }}
      />
    )
  }

  const { detailed_description: intro, fields, name } = form
  // The route's type has precedence over the one that the loaded form carries.
  const kind = toShortType(params.formType) ?? toShortType(form.type)
  // Spread after the defaults in initialValues, so a filed answer replaces the default of the same
  // field.
  const filed = readResponseValues(params.inputValues, fields)
  // A title given by the route is already the header's, so the form's name is shown only where
  // there is none.
  const title = params.title ? undefined : name

  // Tracks first and then sends, so the event says that the customer confirmed, whatever the
  // answer turns out to be. A correction updates the response named by accountFormId; everything
  // else creates a new one.
  const file = (values: Record<string, unknown>) => {
    setIsIntroOpen(false)
    track(form, kind)
    if (!params.isFeedbackForm) {
      // Only a newly created form carries this callback, so a correction never leads to the
      // request for a store review.
      const options = { successCallback: () => getRequestReview(dispatch, preferences) }
      const formId = params.formId ?? form.id
      send(actionCreators.createForm(accountId, formId, values, form, undefined, undefined, options))
    } else if (params.accountFormId !== undefined) {
      // Updates know just two lists: a claim stays a claim, and any other kind, an inquiry for
      // instance, counts as a procedure.
      const listed = kind === 'claim' ? kind : 'procedure'
      const responseId = params.accountFormId
      send(actionCreators.updateForm({ accountId, form, listed, responseId, values }))
    }
  }

  return (
    <QVErrorBoundary>
      {params.isFormDetails ? (
        <FiledForm fields={fields} title={title} values={filed} />
      ) : (
        <FormBody
          form={formName}
          formFields={fields}
          initialValues={{ ...getInitialValues(fields), ...filed }}
          isRestricted={kind !== undefined && account?.[FINALIZE[kind]] === false}
          isSending={isSending}
          kind={kind}
          name={name}
          showAll={isObservedStatusCode(params.statusLabel)}
          title={title}
          onSend={file}
        />
      )}
      <QVModal
        acceptButton={{ text: t('CustomerSupport:continue'), onPress: () => setIsIntroOpen(false) }}
        cancelButton={{ text: t('CustomerSupport:back'), onPress: navigation.goBack }}
        title={name}
        visible={isIntroOpen && Boolean(intro)}
        onRequestClose={() => setIsIntroOpen(false)}
      >
        <ScrollView bounces={false} style={{ maxHeight: height / 2 }}>
          <QVLabel withMarkdown>{intro}</QVLabel>
        </ScrollView>
      </QVModal>
    </QVErrorBoundary>
  )
}

function track({ form_category_id, name }: LoadedForm, kind: string | undefined) {
  // Without a kind, or with a kind that has no event, nothing is tracked.
  const event = kind && getFormEvent(CONFIRM_NEW, kind)
  if (!event) return
  eventMultitracking(event, {
    [MIXPANEL]: { name: event, 'form category': form_category_id, 'form name': name, 'form type': kind },
  })
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  loading: { flex: 1, gap: 16, padding: 16 },
})
