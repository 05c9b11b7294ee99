/*
 * Walks the user through four steps held in one array: picking accounts, typing a name, looking it
 * over, and a closing screen. The chosen accounts, the name and the step index live in this
 * component, so moving between steps keeps what was entered. Route parameters decide between
 * editing and creating: they fill the initial state, pick texts and choose the store action. On
 * the confirmation step the next button saves instead of moving on, and the success callback
 * handed to the action is what leads to the last step.
 */
import { type ReactNode, useState } from 'react'
import { StyleSheet, View } from 'react-native'

import { QVErrorBoundary } from '@app/components/QVErrorBoundary'
import { AppColors } from '@app/components/theme/colors'
import { Workflow, type WorkflowProps } from '@app/components/Workflow'
import { WorkflowFinalStepTitle } from '@app/components/WorkflowFinalStepTitle'
import { t } from '@app/i18n'
import type { ScreenProps } from '@app/navigation/params'
import { ROUTES } from '@app/navigation/routes'
import { DetailGroupCard } from '@app/screens/AccountsGroup/DetailGroupCard'
import { actionCreators as accountActions } from '@app/store/account/actions'
import { useAppDispatch, useAppSelector } from '@app/store/hooks'
import { actionCreators as snackbar } from '@app/store/snackbar/actions'
import { QVButton, QVIcon, QVLoading, QVTextInput } from '@kit'

import { AccountSelection } from './AccountSelection'

/**
 * Merges this screen's entry into the shared route map, which is what types
 * ScreenProps<'CreateAndEditGroup'> and its route.params.
 */
declare module '@app/navigation/params' {
  interface RouteParams {
    /** Without parameters a new group is made. */
    CreateAndEditGroup:
      | {
          editing: true
          id: number
          name: string
          /**
           * Sent to the save action beside the typed name, so a rename carries both; name only
           * fills the input at the start.
           */
          prevGroupName: string
          accountIds: string[]
          title: string
        }
      | undefined
  }
}

/**
 * The picked props go to Workflow as they are; body and isIncomplete are taken out first and used
 * by the screen itself.
 */
type Step = Pick<WorkflowProps, 'title' | 'subtitle' | 'confirmationStep' | 'finalStep' | 'nextLabel'> & {
  body: ReactNode
  /** What the step still lacks. */
  isIncomplete?: boolean
}

/** Chooses the accounts of a group, names it, and saves it after a last look. */
export function CreateAndEditGroup({ navigation, route }: ScreenProps<'CreateAndEditGroup'>) {
  // Undefined when a group is being created, so its mere presence works as the editing flag below.
  const edited = route.params
  // Editing and creating have separate flags in the store; either one covers the body with the
  // loader and is passed to Workflow.
  const loading = useAppSelector(
    ({ account }) => account.createOrModifyGroupLoading || account.createNewGroupLoading,
  )
  const dispatch = useAppDispatch()
  // The parameters count only on the first render. New parameters for a mounted screen would not
  // replace what the user has already changed.
  const [selected, setSelected] = useState<readonly string[]>(edited?.accountIds ?? [])
  const [groupName, setGroupName] = useState(edited?.name ?? '')
  const [index, setIndex] = useState(0)

  // Works on the latest state, so two quick taps both count. With ['10-1', '10-2'], toggling
  // '10-1' leaves ['10-2'], and toggling it again appends it at the end.
  const toggle = (clientNumber: string) =>
    setSelected((numbers) =>
      numbers.includes(clientNumber)
        ? numbers.filter((number) => number !== clientNumber)
        : [...numbers, clientNumber],
    )

  // Rebuilt on each render so that the bodies see the current selection and name. The tuple type
  // promises at least one step, which lets steps[0] below serve as a fallback without an undefined
  // check.
  const steps: [Step, ...Step[]] = [
    {
      title: t(edited ? 'Groups:step1Title' : 'Groups:step1EditingTitle'),
      subtitle: t('Groups:step1Subtitle'),
      body: <AccountSelection onSelectAccount={toggle} selectedAccounts={selected} />,
      isIncomplete: selected.length === 0,
    },
    {
      title: t('Groups:step2Title'),
      subtitle: t('Groups:step2Subtitle'),
      body: (
        <QVTextInput
          alwaysShowPlaceholder
          onChange={setGroupName}
          placeholder={t('Groups:addName')}
          title={t('Groups:groupName')}
          value={groupName}
          version="V1"
        />
      ),
      isIncomplete: groupName === '',
    },
    {
      title: t('Groups:step3Title'),
      subtitle: t(edited ? 'Groups:step3EditingSubtitle' : 'Groups:step3Subtitle'),
      confirmationStep: true,
      nextLabel: t(edited ? 'Groups:saveChanges' : 'Groups:create'),
      body: <DetailGroupCard groupName={groupName} totalAccounts={selected.length} />,
    },
    {
      title: (
        <WorkflowFinalStepTitle
          Icon={Check}
          title={t(edited ? 'Groups:step4Title' : 'Groups:step4EditingTitle')}
        />
      ),
      subtitle: t(edited ? 'Groups:step4Subtitle' : 'Groups:step4EditingSubtitle'),
      finalStep: true,
      body: (
        <QVButton
          onPress={() => navigation.navigate(ROUTES.AccountsGroup, undefined, { pop: true })}
          variant="text"
        >
          {t('Groups:backToGroups')}
        </QVButton>
      ),
    },
  ]
  // The index is kept within the array, so the fallback mainly satisfies the type. What remains in
  // step is spread onto Workflow.
  const { body, isIncomplete = false, ...step } = steps[index] ?? steps[0]

  // Stops at the last step: with four steps the index goes 0, 1, 2, 3 and stays at 3.
  const goToNextStep = () => setIndex((current) => Math.min(current + 1, steps.length - 1))
  // Does not touch the index itself. goToNextStep travels with the action as its success callback,
  // so a save that does not succeed leaves the user on the confirmation step with the entries
  // intact.
  const save = () => {
    // What went wrong the last time is no news beside the outcome of this one.
    dispatch(snackbar.hide())
    // The two actions take the callback differently: editing wants it as the fourth argument,
    // before the group's id, while creating wants it inside an options object.
    void dispatch(
      edited
        ? accountActions.createOrModifyGroup(
            edited.prevGroupName,
            groupName,
            selected,
            goToNextStep,
            edited.id,
          )
        : accountActions.createNewGroup(groupName, selected, { successCallback: goToNextStep }),
    )
  }

  // Workflow counts steps from 1 and the index from 0, hence index + 1. The next button is
  // disabled while the selection or the name of the current step is empty; the last two steps set
  // no isIncomplete and so are not held back.
  return (
    <QVErrorBoundary>
      <Workflow
        {...step}
        Component={
          <QVLoading loading={loading} style={styles.loading}>
            {body}
          </QVLoading>
        }
        currentStep={index + 1}
        disabled={isIncomplete}
        goToPrevStep={() => setIndex((current) => Math.max(current - 1, 0))}
        handleGoToNextStep={step.confirmationStep ? save : goToNextStep}
        loading={loading}
        scrollAreaStyle={{ flex: 1, backgroundColor: AppColors.background.formsBackground }}
        stepsCount={steps.length}
        tagline={t('AccountAssociation:workflowStep', { stepNumber: index + 1 })}
        topbar={{ goBack: navigation.goBack, title: edited?.title ?? t('App:AccountsGroup') }}
        topSafeAreaDisabled
        version="V1"
        workflowStyles={step.finalStep ? { subtitle: styles.centred } : undefined}
      />
    </QVErrorBoundary>
  )
}

/**
 * Passed as a component to WorkflowFinalStepTitle. It reads styles, defined below it, only when it
 * renders, by which time the module has been evaluated.
 */
const Check = () => (
  <View style={[styles.check, { backgroundColor: AppColors.semanticSuccess01 }]}>
    <QVIcon colorTheme="success" name="IconCircleCheck" size={64} />
  </View>
)

const styles = StyleSheet.create({
  loading: { minHeight: 360 },
  centred: { textAlign: 'center' },
  check: { width: 96, height: 96, borderRadius: 48, alignItems: 'center', justifyContent: 'center' },
})
