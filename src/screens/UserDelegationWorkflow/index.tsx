/*
 * Walks the customer through a delegation in four steps: the person, the accounts, a summary to
 * confirm, and the outcome. All steps write to or read from one redux-form, while the step number
 * lives in the component. The first two steps simply move on when submitted; the third sends the
 * request and hands over the function that moves on. The last shows the same summary with a button
 * to the dashboard.
 */
import { type ReactNode, useMemo, useState } from 'react'
import { StyleSheet } from 'react-native'
import { type BaseFieldProps, Field } from 'redux-form'

import { AccountsListField, type AccountsListFieldProps } from '@app/components/accounts/AccountsListField'
import { PersonFields } from '@app/components/accounts/delegation/PersonFields'
import { NoAccounts } from '@app/components/accounts/NoAccounts'
import { asksRelationship } from '@app/components/accounts/association/details'
import {
  formatValues,
  isDelegable,
  type PersonValues,
  usesAccountData,
} from '@app/components/accounts/delegation/request'
import { AppColors } from '@app/components/theme/colors'
import type { WorkflowProps } from '@app/components/Workflow'
import { createWorkflowForm } from '@app/components/Workflow/createWorkflowForm'
import { WorkflowFinalStepTitle } from '@app/components/WorkflowFinalStepTitle'
import { t } from '@app/i18n'
import { goToDashboardWithCleanStack } from '@app/navigation/cleanStack'
import type { ScreenProps } from '@app/navigation/params'
import type { Account } from '@app/services/accountTypes'
import { actionCreators as delegationActions } from '@app/store/delegation/actions'
import { useAppDispatch, useAppSelector } from '@app/store/hooks'
import { actionCreators as snackbar } from '@app/store/snackbar/actions'
import { QVLoading } from '@kit'
import { selectedAccountsValidation } from '@common/formFormatters'
import { required } from '@common/validators'

import { ConfirmDelegation } from './ConfirmDelegation'

/**
 * Names the form for the factory below and for the selector that reads its values; the two have to
 * agree.
 */
const USER_DELEGATION_FORM = 'userDelegationForm'
const ACCOUNTS_FIELD = 'accounts'
/** Where it isn't asked for once, the customer says what the person is to each account. */
const asksForEach = usesAccountData && asksRelationship
/**
 * The second rule joins in only where each account has to carry its own relationship; elsewhere
 * one chosen account is enough.
 */
const accountRules = [
  required(t('UserDelegation:selectAccount')),
  ...(asksForEach ? [selectedAccountsValidation()] : []),
]

/**
 * The field holds whole accounts, not ids, so they can go into the request as they are.
 */
type Values = PersonValues & { [ACCOUNTS_FIELD]?: Account[] }

/**
 * What a step may set on the workflow, plus its content. The last step has no onSubmit, as there
 * is nothing left to send.
 */
type Step = Pick<WorkflowProps, 'title' | 'subtitle' | 'confirmationStep' | 'finalStep' | 'nextLabel'> & {
  body: ReactNode
  onSubmit?: (values: Values) => void
}

/**
 * Created once, at module level. Made inside the component it would be a new component type at
 * each render, and React would remount the fields every time.
 */
const Form = createWorkflowForm<Values>(USER_DELEGATION_FORM)

/** Delegates several accounts to one person, a step at a time. */
export function UserDelegationWorkflow({ navigation }: ScreenProps<'UserDelegationWorkflow'>) {
  const held = useAppSelector((state) => state.account.accounts)
  const loading = useAppSelector(
    ({ delegation }) => delegation.delegationsLoading || delegation.delegateLoading,
  )
  // Undefined until the form has been registered in the store, which is why the summary has
  // fallbacks.
  const values: Partial<Values> | undefined = useAppSelector(
    (state) => state.form[USER_DELEGATION_FORM]?.values,
  )
  const accounts = useMemo(() => held.filter(isDelegable), [held])
  // What the customer is to an account says nothing of the person who gets it.
  const options = useMemo(
    () => (asksForEach ? accounts.map((account) => ({ ...account, relationship: undefined })) : accounts),
    [accounts],
  )
  const dispatch = useAppDispatch()
  // Counts from 1, as the customer sees it, so step 3 is found at index 2.
  const [stepNumber, setStepNumber] = useState(1)
  // Works from the latest number and not from the one of this render, since createDelegation gets
  // it as a callback and may call it much later.
  const goToNextStep = () => setStepNumber((current) => current + 1)

  const delegate = ({ accounts: chosen = [], ...person }: Values) => {
    // What went wrong the last time is no news beside the outcome of this one.
    dispatch(snackbar.hide())
    // Submitting the third step doesn't advance by itself; the move to the outcome is left to the
    // action, which receives goToNextStep.
    void dispatch(delegationActions.createDelegation(formatValues(person, chosen), undefined, goToNextStep))
  }

  // Taken from the live form at each render and used by the last two steps alike, so the form has
  // to keep its values after the request has gone out.
  const summary = { accounts: values?.accounts ?? [], name: values?.first_name ?? '' }
  // The tuple type promises at least one step, which lets the fallback to the first one below pass
  // without a check for undefined.
  const steps: [Step, ...Step[]] = [
    {
      title: t('UserDelegation:step1Title'),
      subtitle: t('UserDelegation:step1Subtitle'),
      body: <PersonFields withRelationship={!asksForEach} />,
      onSubmit: goToNextStep,
    },
    {
      title: t('UserDelegation:step2Title'),
      body: (
        <Field<BaseFieldProps<AccountsListFieldProps>>
          component={AccountsListField}
          name={ACCOUNTS_FIELD}
          props={{ options, isEBillItem: !asksForEach, oneAccount: true, withAlias: false }}
          validate={accountRules}
        />
      ),
      onSubmit: goToNextStep,
    },
    {
      title: t('UserDelegation:step3Title'),
      subtitle: t('UserDelegation:step3Subtitle'),
      confirmationStep: true,
      nextLabel: t('App:UserDelegationWorkflow'),
      body: <ConfirmDelegation {...summary} />,
      onSubmit: delegate,
    },
    {
      title: <WorkflowFinalStepTitle title={t('UserDelegation:step4Title')} />,
      subtitle: t('UserDelegation:step4Subtitle'),
      finalStep: true,
      body: <ConfirmDelegation {...summary} onLeave={() => goToDashboardWithCleanStack(navigation)} />,
    },
  ]
  // A number outside the list falls back to the first step. What remains in flags, such as
  // finalStep or nextLabel, is spread onto the workflow form.
  const { body, onSubmit, title, subtitle, ...flags } = steps[stepNumber - 1] ?? steps[0]

  // Stands below the hooks, which have to run in the same order at every render.
  if (accounts.length === 0) return <NoAccounts style={styles.empty} />

  // While a request runs, title and subtitle are false and so leave their place empty, and the
  // body stays wrapped in the loading view.
  return (
    <Form
      {...flags}
      Component={
        <QVLoading loading={loading} style={styles.loading}>
          {body}
        </QVLoading>
      }
      currentStep={stepNumber}
      goToPrevStep={() => setStepNumber((current) => current - 1)}
      loading={loading}
      onSubmit={onSubmit}
      scrollAreaStyle={{ flex: 1, backgroundColor: AppColors.background.formsBackground }}
      stepsCount={steps.length}
      subtitle={!loading && subtitle}
      tagline={t('AccountAssociation:workflowStep', { stepNumber })}
      title={!loading && title}
      workflowStyles={flags.finalStep ? { subtitle: styles.centred } : undefined}
      topbar={{ goBack: navigation.goBack, title: t('App:UserDelegationWorkflow') }}
    />
  )
}

const styles = StyleSheet.create({
  empty: { flex: 1 },
  loading: { minHeight: 360 },
  centred: { textAlign: 'center' },
})
