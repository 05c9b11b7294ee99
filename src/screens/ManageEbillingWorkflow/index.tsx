/*
 * Runs the digital bill workflow from the first choice to the result. The route's flags give the
 * mode, the mode and the account handed over give the list of steps, and stepNumber walks through
 * that list. Each step's submit handler stores its outcome or checks it before moving on: ticked
 * accounts go from the form to the ebill store, addresses are already there, and the confirmation
 * sends both. Only a successful answer leads to the result step.
 */
import { useEffect, useState } from 'react'
import { View } from 'react-native'

import { SuccessTitle } from '@app/components/payments/steps/SuccessTitle'
import { useIsOpen } from '@app/components/payments/steps/guards'
import { QVErrorBoundary } from '@app/components/QVErrorBoundary'
import { AppColors } from '@app/components/theme/colors'
import { createWorkflowForm } from '@app/components/Workflow/createWorkflowForm'
import { DIGITAL_BILL_ADHERENCE_FAILURE, DIGITAL_BILL_ADHERENCE_SUCCESS } from '@app/config/constants'
import { t } from '@app/i18n'
import { goToDashboardWithCleanStack } from '@app/navigation/cleanStack'
import type { ScreenProps } from '@app/navigation/params'
import type { Account } from '@app/services/accountTypes'
import { ACCOUNT_ID, analyticsEvents, eventMultitracking, MIXPANEL, URL } from '@app/services/analytics'
import { actionCreators as ebillActions } from '@app/store/ebill/actions'
import { ADHERENCE, REMOVAL } from '@app/store/ebill/modes'
import { useAppDispatch, useAppSelector } from '@app/store/hooks'
import { actionCreators as snackbar } from '@app/store/snackbar/actions'
import { actionCreators as surveyActions } from '@app/store/survey/actions'

import { AccountSelection } from './AccountSelection'
import { ConfirmEmailTable } from './ConfirmEmailTable'
import { EmailSelection } from './EmailSelection'
import { EBILL_FIELD, MANAGE_EBILLING_FORM, type ManageEbillingValues } from './form'
import { getJoiningAccount, getMode, getSteps } from './steps'

declare module '@app/navigation/params' {
  interface RouteParams {
    ManageEbillingWorkflow: { account?: Account; isEditable?: boolean; isRemovable?: boolean } | undefined
  }
}

/**
 * Created once at module level; made during a render, it would be a new component type each time
 * and React would remount the whole form.
 */
const Form = createWorkflowForm<ManageEbillingValues>(MANAGE_EBILLING_FORM)

/** Takes accounts into the digital bill, changes where it goes, or takes accounts out of it. */
export function ManageEbillingWorkflow({ navigation, route }: ScreenProps<'ManageEbillingWorkflow'>) {
  // Opened without params, flags is {} and getMode answers ADHERENCE.
  const { account, ...flags } = route.params ?? {}
  const mode = getMode(flags)
  // Worked out on mount only. If it followed later changes of the route's account, the accounts
  // step could appear or vanish and stepNumber would suddenly point at a different step.
  const [joiningAccount] = useState(() => getJoiningAccount(mode, account))
  const steps = getSteps(mode, joiningAccount !== undefined)

  const accounts = useAppSelector((state) => state.account.accounts)
  const currentId = useAppSelector((state) => state.account.currentAccount?.id)
  const userEmail = useAppSelector((state) => state.auth.currentUser?.email)
  const emails = useAppSelector((state) => state.ebill.email)
  const chosen = useAppSelector((state) => state.ebill.accounts)
  const loading = useAppSelector(
    ({ ebill }) => ebill.termsAndConditionsLoading || ebill.loading || ebill.ebillingPreferencesLoading,
  )
  const dispatch = useAppDispatch()
  const [stepNumber, setStepNumber] = useState(1)
  const isOpen = useIsOpen()

  useEffect(() => {
    // Replaces whatever an earlier visit left in the store, and runs again when the user's email
    // changes. A removal starts without addresses; the other modes start with the user's own, or
    // with none if it isn't known, and then chooseEmails holds the customer back until one is
    // added.
    dispatch(ebillActions.setEbillAccountsWorkflow(joiningAccount ? [joiningAccount] : []))
    dispatch(ebillActions.setEBillEmailWorkflow(mode === REMOVAL || !userEmail ? [] : [userEmail]))
  }, [dispatch, joiningAccount, mode, userEmail])

  const goToNextStep = () => setStepNumber((current) => current + 1)
  const navigateBack = () => goToDashboardWithCleanStack(navigation)
  // Used for the survey and analytics only; the accounts that are sent come from the store's
  // choice.
  const accountId = account?.id ?? currentId

  const offerSurvey = (name: string) => {
    if (mode !== ADHERENCE) return
    void dispatch(surveyActions.showSurvey({ accountId, surveyData: { name }, useDefaultRedirect: false }))
  }

  const chooseAccounts = (values: ManageEbillingValues) => {
    // Client numbers are compared as strings, so 123 and '123' match. The form's entries serve
    // only to find the full records in the account store, and a field without a value gives an
    // empty set and thus no records.
    const numbers = new Set(values[EBILL_FIELD]?.map(({ client_number }) => String(client_number)))
    const records = accounts.filter(({ client_number }) => numbers.has(String(client_number)))
    dispatch(ebillActions.setEbillAccountsWorkflow(records))
    goToNextStep()
  }

  // Without an address the request would take the accounts out of the digital bill.
  const chooseEmails = () => {
    if (emails.length > 0) goToNextStep()
    else dispatch(snackbar.displayError(t('ManageEbilling:emailRequired')))
  }

  const send = () => {
    // A change of addresses is reported under the same event as joining.
    const event =
      mode === REMOVAL
        ? analyticsEvents.CONFIRMACION_DESADHESION_FACTURA_DIGITAL
        : analyticsEvents.CONFIRMACION_ADHESION_FACTURA_DIGITAL
    void eventMultitracking(event, {
      [MIXPANEL]: { [ACCOUNT_ID]: accountId, [URL]: route.name, Multiaccount: account ? null : true },
    })
    // Whoever has left meanwhile is told by the message alone.
    const onSuccess = () => {
      // Read when the answer arrives, not when the request is sent, hence a ref and not a value
      // captured by this closure.
      if (!isOpen.current) return
      offerSurvey(DIGITAL_BILL_ADHERENCE_SUCCESS)
      // The last step tells it, and better.
      dispatch(snackbar.hide())
      goToNextStep()
    }
    // The step number stays as it is, so the customer remains on the confirmation and can send
    // again.
    const onFailure = () => {
      if (isOpen.current) offerSurvey(DIGITAL_BILL_ADHERENCE_FAILURE)
    }
    // For a removal the empty address list is what takes the accounts out, so it is passed
    // explicitly and doesn't depend on what the store holds.
    void dispatch(
      ebillActions.updateMultipleEmails(
        chosen.map(({ client_number }) => client_number),
        mode === REMOVAL ? [] : emails,
        mode,
        onSuccess,
        null,
        null,
        null,
        onFailure,
      ),
    )
  }

  // Keyed by step id and not by position, because the same step has a different number in
  // different modes. The result has nothing to submit.
  const drawn = {
    accounts: { Component: <AccountSelection mode={mode} />, onSubmit: chooseAccounts },
    emails: { Component: <EmailSelection />, onSubmit: chooseEmails },
    confirmation: {
      Component: <ConfirmEmailTable mode={mode} navigateBack={navigateBack} />,
      onSubmit: send,
    },
    result: { Component: <ConfirmEmailTable isFinal mode={mode} navigateBack={navigateBack} /> },
  }
  // Steps count from 1, the array from 0. Joining with a known account gives emails, confirmation,
  // result, so stepNumber 2 reads steps[1], the confirmation.
  const step = steps[stepNumber - 1]
  if (!step) return null
  const isFinal = step.id === 'result'
  const isConfirmation = step.id === 'confirmation'

  // Component comes after the spread so that it overrides the bare one from drawn. The key makes
  // React mount each step afresh, so no local state passes from one to the next.
  return (
    <QVErrorBoundary>
      <Form
        {...drawn[step.id]}
        Component={<View key={step.id}>{drawn[step.id].Component}</View>}
        confirmationStep={isConfirmation}
        currentStep={stepNumber}
        finalStep={isFinal}
        goToPrevStep={() => setStepNumber((current) => current - 1)}
        loading={loading}
        nextLabel={isConfirmation ? t('Base:confirm') : undefined}
        scrollAreaStyle={{ flex: 1, backgroundColor: AppColors.background.formsBackground }}
        stepsCount={steps.length}
        subtitle={!loading && step.subtitle}
        tagline={isFinal ? undefined : t('AccountAssociation:workflowStep', { stepNumber })}
        title={!loading && (isFinal ? <SuccessTitle title={step.title} /> : step.title)}
        topbar={{ goBack: () => navigation.goBack(), title: t('App:ManageEbillingWorkflow') }}
        workflowStyles={isFinal ? { subtitle: { textAlign: 'center' } } : undefined}
      />
    </QVErrorBoundary>
  )
}
