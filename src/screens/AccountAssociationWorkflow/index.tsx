/*
 * Leads the customer through a form of five steps, or four where there is only one association
 * method. The component itself keeps just the step number; the entered values live in the
 * redux-form and the found accounts in the account store. Each step brings its content and its
 * submit handler. Choosing a method and selecting accounts move on at once, while the lookup and
 * the association hand `goToNextStep` on to their actions as part of a callback.
 */
import { type ReactNode, useState } from 'react'
import { change } from 'redux-form'

import type { ListedAccount } from '@app/components/accounts/association/details'
import {
  ACCOUNT_ASSOCIATION_FORM,
  ACCOUNTS_FIELD,
  findMethod,
  getAccountMethod,
  getLookupCriteria,
  HAS_ONLY_ONE_ASSOCIATION_METHOD,
  STEP_TWO_TITLE,
} from '@app/components/accounts/association/methods'
import { useFlowIds } from '@app/components/auth/useFlowIds'
import { QVErrorBoundary } from '@app/components/QVErrorBoundary'
import { AppColors } from '@app/components/theme/colors'
import type { WorkflowProps } from '@app/components/Workflow'
import { createWorkflowForm } from '@app/components/Workflow/createWorkflowForm'
import { t } from '@app/i18n'
import { goToDashboardWithCleanStack } from '@app/navigation/cleanStack'
import type { ScreenProps } from '@app/navigation/params'
import { analyticsEvents, eventMultitracking, generateDataForOrvelEvent } from '@app/services/analytics'
import { actionCreators as accountActions } from '@app/store/account/actions'
import { useAppDispatch, useAppSelector } from '@app/store/hooks'
import type { AppThunk } from '@app/store/types'
import { actionCreators as snackbar } from '@app/store/snackbar/actions'

import { AccountAssociationInput } from './AccountAssociationInput'
import { AccountSelection } from './AccountSelection'
import { ChooseAccountAssociationMethod } from './ChooseMethod'
import { ConfirmAccounts } from './ConfirmAccounts'

type Values = Record<string, unknown>

/**
 * What sets one step apart. `draw`, `onSubmit`, `title` and `subtitle` are picked out before
 * rendering; whatever else a step holds is passed to the form as it is.
 */
type Step = Pick<WorkflowProps, 'title' | 'subtitle' | 'confirmationStep' | 'finalStep' | 'nextLabel'> & {
  draw: () => ReactNode
  onSubmit?: (values: Values) => void
}

/**
 * Form values are `unknown`, so the selection is checked first; one that is missing counts as
 * empty.
 */
const accountsOf = (values: Values): ListedAccount[] => {
  const accounts = values[ACCOUNTS_FIELD]
  return Array.isArray(accounts) ? accounts : []
}

/** What was chosen from an earlier lookup can't be seen in the new one's list, so it must not stay chosen. */
const keepFoundAccounts =
  (values: Values): AppThunk =>
  (dispatch, getState) => {
    // With 11 and 12 found and 12 and 13 chosen before, only 12 stays chosen. Without any found
    // accounts the set is empty, and so is the selection afterwards.
    const found = new Set(getState().account.tempAccountDetails?.map(({ client_number }) => client_number))
    const kept = accountsOf(values).filter(({ client_number }) => found.has(client_number))
    dispatch(change(ACCOUNT_ASSOCIATION_FORM, ACCOUNTS_FIELD, kept))
  }

/**
 * Created once for the module: a component made during a render would be a new type each time, and
 * React would mount the whole form again.
 */
const Form = createWorkflowForm<Values>(ACCOUNT_ASSOCIATION_FORM)

/** Finds the customer's supplies and links them to their user, a step at a time. */
export function AccountAssociationWorkflow({ navigation }: ScreenProps<'AccountAssociationWorkflow'>) {
  const method = useAppSelector(getAccountMethod)
  // A list that is missing or holds one account doesn't count as several; the selection step then
  // goes without its subtitle.
  const severalFound = useAppSelector((state) => (state.account.tempAccountDetails?.length ?? 0) > 1)
  const loading = useAppSelector(
    ({ account }) => account.loadingAccountDetails || account.loadingAddAccount || account.loadingGetAccounts,
  )
  const { flowId, flowUserId, userId } = useFlowIds()
  const dispatch = useAppDispatch()
  const [stepNumber, setStepNumber] = useState(1)

  // Counts from the latest state, since this is also called from callbacks that outlive the render
  // they were made in.
  const goToNextStep = () => setStepNumber((current) => current + 1)
  const goToPrevStep = () => setStepNumber((current) => current - 1)
  const navigateBack = () => goToDashboardWithCleanStack(navigation)

  const lookUp = (values: Values) => {
    const criteria = getLookupCriteria(values)
    // Without usable criteria the customer stays on this step with an error, and nothing is
    // requested.
    if (!criteria) {
      dispatch(snackbar.displayError(t('Forms:wrongField')))
      return
    }
    dispatch(snackbar.hide())
    // Compares with the accounts in the store, so the action must have put the new ones there
    // before it calls this. The selection is trimmed before the step changes, so that the next
    // step opens with matching choices.
    const onFound = () => {
      dispatch(keepFoundAccounts(values))
      goToNextStep()
    }
    void dispatch(accountActions.getAccountDetails(criteria, onFound))
  }

  const associate = (values: Values) => {
    // What went wrong the last time is no news beside the outcome of this one.
    dispatch(snackbar.hide())
    // Tracked before the request goes out, so the event stands for the attempt and not for its
    // success.
    eventMultitracking(analyticsEvents.ASOCIACION_DE_CUENTA, {
      orvel: generateDataForOrvelEvent(flowId, userId, flowUserId),
    })
    void dispatch(accountActions.addAccountWorkflow(accountsOf(values), goToNextStep))
  }

  const chooseMethod: Step = {
    title: t('AccountAssociation:stepOneTitle'),
    subtitle: t('AccountAssociation:stepOneSubtitle'),
    draw: () => <ChooseAccountAssociationMethod currentStep={stepNumber} />,
    onSubmit: goToNextStep,
  }
  // Built at each render, because titles and subtitles depend on the method and on what was found.
  const steps: Step[] = [
    ...(HAS_ONLY_ONE_ASSOCIATION_METHOD ? [] : [chooseMethod]),
    {
      title: (method && STEP_TWO_TITLE[method]) || findMethod(method)?.label,
      subtitle: t('AccountAssociation:stepTwoSubtitle'),
      draw: () => <AccountAssociationInput />,
      onSubmit: lookUp,
    },
    {
      title: t('AccountAssociation:stepThreeTitle'),
      subtitle: severalFound && t('AccountAssociation:stepThreeSubtitle'),
      draw: () => <AccountSelection />,
      onSubmit: goToNextStep,
    },
    {
      title: t('AccountAssociation:stepFourTitle'),
      subtitle: t('AccountAssociation:stepFourSubtitle'),
      confirmationStep: true,
      nextLabel: t('App:AccountAssociationWorkflow'),
      draw: () => <ConfirmAccounts navigateBack={navigateBack} />,
      onSubmit: associate,
    },
    {
      title: t('AccountAssociation:stepFiveTitle'),
      subtitle: t('AccountAssociation:stepFiveSubtitle'),
      finalStep: true,
      draw: () => <ConfirmAccounts finalStep navigateBack={navigateBack} />,
    },
  ]
  // Steps count from 1 and the array from 0: step 2 takes `steps[1]`, which is the number input
  // among five steps but the account selection among four. A number outside the list falls back to
  // the choice of method, so there is always something to destructure.
  const { draw, onSubmit, title, subtitle, ...flags } = steps[stepNumber - 1] ?? chooseMethod

  return (
    <QVErrorBoundary>
      <Form
        {...flags}
        Component={draw()}
        currentStep={stepNumber}
        goToPrevStep={goToPrevStep}
        loading={loading}
        onSubmit={onSubmit}
        scrollAreaStyle={{ flex: 1, backgroundColor: AppColors.background.formsBackground }}
        stepsCount={steps.length}
        subtitle={!loading && subtitle}
        tagline={t('AccountAssociation:workflowStep', { stepNumber })}
        title={!loading && title}
        topbar={{ goBack: navigation.goBack, title: t('App:AccountAssociationWorkflow') }}
        useMarkdown
      />
    </QVErrorBoundary>
  )
}
