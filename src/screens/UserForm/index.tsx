import { useEffect, useState } from 'react'
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native'

import { NoResults } from '@app/components/NoResults'
import { QVErrorBoundary } from '@app/components/QVErrorBoundary'
import { CardSkeleton } from '@app/components/SkeletonLoaderWrapper'
import { getRequestReview } from '@app/components/storeReview'
import { UtilityConfiguration } from '@app/config'
import { t } from '@app/i18n'
import type { ScreenProps } from '@app/navigation/params'
import { CONFIRM_NEW, eventMultitracking, getFormEvent, MIXPANEL } from '@app/services/analytics'
import { actionCreators } from '@app/store/forms/actions'
import { isObservedStatusCode, toShortType } from '@app/store/forms/formTypes'
import type { LoadedForm } from '@app/store/forms/types'
import { useAppDispatch, useAppSelector } from '@app/store/hooks'
import type { AppThunk } from '@app/store/types'
import { workflowsActionCreators } from '@app/store/workflows/actions'
import { getInitialValues } from '@forms/values'
import { QVLabel, QVModal } from '@kit'

import { FormBody } from '@app/components/serverForm/FormBody'
import { getFiledValues, getFilledFields } from './filedValues'
import type { UserFormParams } from './params'

type UserFormRoute = 'UserForm' | 'NewNisForm' | 'NewSupplyForm' | 'Subventions'

const NO_PARAMS: UserFormParams = {}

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
  screen: AskingScreen,
): AppThunk<Promise<void>> {
  const { formCode, formData, formId, formType, prefetchForm, userForm } = params
  if (params.isNewNisForm && params.values) return actionCreators.fetchNewNisForm(params.values)
  if (params.isFeedbackForm && formData) {
    const kind = toShortType(formType)
    const isPaged = kind && UtilityConfiguration.customerSupport[kind].version === 'V1'
    return actionCreators.fetchFeedbackFields(
      formId ?? formData.id,
      formData,
      isPaged ? params.formAccountId : accountId,
      screen,
    )
  }
  return actionCreators.getForm({
    accountId,
    formId,
    formCode,
    formType,
    prefetchedResponse: prefetchForm,
    userForm,
    screen,
  })
}

type AskingScreen = Parameters<typeof actionCreators.fetchFeedbackFields>[3]

/** Codes of workflows come here like those of forms, and lead on to the workflow's own screen. */
function WorkflowStart({ accountId, formCode: code = '', goToDashboard, name, title }: UserFormParams) {
  const dispatch = useAppDispatch()
  useEffect(() => {
    const opening = { accountId, code, goToDashboard, replaces: true, title: name ?? title }
    void dispatch(workflowsActionCreators.getWorkflow(opening))
    // The route asks once; what it was opened with doesn't change.
    // oxlint-disable-next-line react/exhaustive-deps
  }, [])
  return null
}

export function UserForm(props: ScreenProps<UserFormRoute>) {
  const { params } = props.route
  const { formCode, isFeedbackForm, isNewNisForm } = params ?? NO_PARAMS
  const isWorkflow = !isNewNisForm && !isFeedbackForm && formCode?.includes('wf_')
  return isWorkflow ? <WorkflowStart {...params} /> : <BackendForm {...props} />
}

/** A form that the backend defines: to fill in, to correct, or to read again what was sent. */
function BackendForm({ navigation, route }: ScreenProps<UserFormRoute>) {
  const dispatch = useAppDispatch()
  const { height } = useWindowDimensions()
  const account = useAppSelector((state) => state.account.currentAccount)
  const preferences = useAppSelector((state) => state.auth.currentUser?.preferences)
  const { forms: form, loading: isSending } = useAppSelector((state) => state.forms)
  const [isLoaded, setIsLoaded] = useState(false)
  const [isIntroOpen, setIsIntroOpen] = useState(true)

  // What the route asked for when it opened; another account chosen meanwhile is another matter.
  const [{ accountId, params }] = useState(() => {
    const given = route.params ?? NO_PARAMS
    return { accountId: given.accountId ?? account?.id, params: given }
  })
  useEffect(() => {
    void dispatch(load(params, accountId, navigation)).then(() => setIsLoaded(true))
  }, [accountId, dispatch, navigation, params])

  if (!isLoaded) {
    return (
      <View aria-busy style={styles.loading}>
        <CardSkeleton withTitle withTitleComment />
        <CardSkeleton withTitle withTitleComment />
      </View>
    )
  }
  if (!form) return <NoResults message={t('CustomerSupport:messageFormsError')} style={styles.screen} />

  const { detailed_description: intro, fields, name } = form
  const kind = toShortType(params.formType) ?? toShortType(form.type)
  const initialValues = {
    ...getInitialValues(fields),
    ...(params.isFormDetails ? getFiledValues(fields, params.inputValues) : {}),
  }

  const send = (values: Record<string, unknown>) => {
    setIsIntroOpen(false)
    track(form, kind)
    if (params.isFeedbackForm) {
      if (params.accountFormId !== undefined)
        void dispatch(actionCreators.updateForm(accountId, params.accountFormId, values, form))
      return
    }
    void dispatch(
      actionCreators.createForm(accountId, params.formId ?? form.id, values, form, undefined, undefined, {
        successCallback: () => getRequestReview(dispatch, preferences),
      }),
    )
  }

  return (
    <QVErrorBoundary>
      <FormBody
        key={form.id}
        formFields={params.isFormDetails ? getFilledFields(fields, initialValues) : fields}
        initialValues={initialValues}
        isReadOnly={params.isFormDetails === true}
        isRestricted={kind !== undefined && account?.[FINALIZE[kind]] === false}
        isSending={isSending}
        showAll={isObservedStatusCode(params.statusLabel)}
        title={params.title ? undefined : name}
        onSend={send}
      />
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
