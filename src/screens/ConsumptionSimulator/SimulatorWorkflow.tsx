/*
 * Leads through the three steps of a simulation and then opens the result. The current step and
 * the answers live in the simulator context, so they outlast a visit to another screen of the
 * simulator. Each render builds the list of steps from that context, picks the current one and
 * hands its texts and its state to the shared workflow frame. The walkthrough is separate from the
 * steps and decides on its own, from what the device has stored, whether it appears.
 */
import { StackActions, useNavigation } from '@react-navigation/native'
import { type ComponentType, useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'

import { AssetRegistry } from '@app/components/AssetRegistry'
import { QVAsset } from '@app/components/QVAsset'
import { Walkthrough } from '@app/components/walkthrough'
import { Workflow } from '@app/components/Workflow'
import { UtilityConfiguration } from '@app/config'
import { t } from '@app/i18n'
import { ROUTES } from '@app/navigation/routes'
import { analyticsEvents, eventMultitracking, GOOGLE_ANALYTICS } from '@app/services/analytics'
import { userConfigStorage } from '@app/services/storage'
import { useAppDispatch } from '@app/store/hooks'
import { actionCreators as snackbar } from '@app/store/snackbar/actions'
import { actionCreators as wizardActions } from '@app/store/wizard/actions'
import { handleLabel } from '@common/collections'
import { QVProgressBar } from '@kit'

import { ApplianceSelection } from './ApplianceSelection'
import { CategoryCheck } from './CategoryCheck'
import { PeriodConsumptionSelection } from './PeriodConsumptionSelection'
import { useSimulatorContext } from './SimulatorContext'

/**
 * `disabled` is worked out from the context at each render and holds back the way forward; a step
 * without it can be passed at once.
 */
type Step = {
  Component: ComponentType
  title: string
  subtitle?: string
  analyticsLabel: string
  disabled?: boolean
}

const { onboarding } = UtilityConfiguration.consumptionSimulator
const { consumptionSimulatorWalkthrough } = UtilityConfiguration.wizards
const { Wizard } = AssetRegistry
/**
 * In milliseconds, as `setTimeout` takes it.
 */
const HELP_DURATION = 3000

/** The key of the walkthrough on the device, and what is noted there. */
const ONBOARDING = 'OBConsumption'
const picture = (name: string) => (
  <QVAsset height={150} name={`asset-ConsumptionSimulator-${name}`} width={200} />
)
/**
 * A function, so that the texts are looked up when the walkthrough is rendered and not when the
 * module loads.
 */
const getPages = () => [
  {
    title: t('ConsumptionSimulator:OBTitleOne'),
    description: t('ConsumptionSimulator:OBSubtitleOne'),
    image: picture('OBStepOne'),
  },
  {
    title: t('ConsumptionSimulator:OBTitleTwo'),
    description: t('ConsumptionSimulator:OBSubtitleTwo'),
    image: picture('OBStepTwo'),
  },
  {
    title: t('ConsumptionSimulator:OBTitleThree'),
    description: t('ConsumptionSimulator:OBSubtitleThree'),
    image: picture('OBStepThree'),
  },
]

/** What the simulator is for, until the customer doesn't want to read it again. */
function SimulatorWalkthrough() {
  // Hidden until the storage has answered, so that someone who has dismissed it doesn't see it
  // flash up.
  const [isShown, setIsShown] = useState(false)

  useEffect(() => {
    // Where it is turned off, the storage isn't even read and nothing is ever shown.
    if (!onboarding.enabled) return
    userConfigStorage
      .getViewedOB(ONBOARDING)
      .then((id) => setIsShown(id !== ONBOARDING))
      // A device that can't tell would show it at every visit.
      .catch(() => undefined)
  }, [])

  if (!isShown) return null
  return (
    <Walkthrough
      checkBoxLabel={t('ConsumptionSimulator:neverShowAgain')}
      continueLabel={t('ConsumptionSimulator:understood')}
      pages={getPages()}
      walkthroughId={ONBOARDING}
      walkthroughKey={ONBOARDING}
    />
  )
}

/** The steps of a simulation: what it is compared with, the appliances, and a last look at them. */
export function SimulatorWorkflow() {
  const navigation = useNavigation()
  const dispatch = useAppDispatch()
  const { currentStep, selectedAppliancesCount, selectedPeriod, setCurrentStep, totalUsage } =
    useSimulatorContext()

  // The second step needs at least one load and a total that isn't negative: with a reference of
  // 20 kWh and a load of -30 the total is -10, and the customer can't go on. A total of exactly 0
  // is allowed.
  const steps: Step[] = [
    {
      Component: PeriodConsumptionSelection,
      title: t('ConsumptionSimulator:consumptionSelectionTitle'),
      subtitle: t('ConsumptionSimulator:consumptionSelectionSubtitle'),
      analyticsLabel: 'Seleccioná el consumo con el que quieras realizar su simulación',
      disabled: !selectedPeriod,
    },
    {
      Component: ApplianceSelection,
      title: t('ConsumptionSimulator:applianceSelectionTitle'),
      analyticsLabel: 'Cargá los electrodomésticos de tu hogar',
      disabled: totalUsage < 0 || selectedAppliancesCount === 0,
    },
    {
      Component: CategoryCheck,
      title: t('ConsumptionSimulator:categoryCheckTitle'),
      analyticsLabel: 'Revisá las categorías seleccionadas',
    },
  ]
  // `currentStep` has to be an index of `steps`, as there is no fallback for another value. Going
  // forward keeps to that because the last step opens the result instead of counting on, and the
  // first step asks for the way back to be hidden.
  const { analyticsLabel, Component, disabled, subtitle, title } = steps[currentStep]
  const isLast = currentStep === steps.length - 1

  // Depends on the label alone, so an event is sent once for each arrival at a step, coming back
  // included, and not when an answer changes.
  useEffect(() => {
    void eventMultitracking(analyticsEvents.CONSUMPTION_SIMULATOR, {
      [GOOGLE_ANALYTICS]: { label: handleLabel(analyticsLabel, true) },
    })
  }, [analyticsLabel])

  /** Points out the help in the header for a moment. */
  const showHelp = () => {
    dispatch(wizardActions.openHelpTooltip())
    setTimeout(() => dispatch(wizardActions.closeHelpTooltip()), HELP_DURATION)
  }
  // From step 0 this leads to 1 and then to 2; at 2 `isLast` is true and the navigator takes over.
  // `currentStep` itself stays at 2.
  const goToNextStep = () => {
    // What was added a step ago is told below by now.
    dispatch(snackbar.hide())
    // The result takes the place of the steps: from there, the way back leads out of the simulator.
    if (isLast) navigation.dispatch(StackActions.replace(ROUTES.SimulationResult))
    else setCurrentStep(currentStep + 1)
  }

  // The context counts from 0 and the customer from 1: at `currentStep` 1 the bar stands at 2/3
  // and the tagline says 2 of 3. The key on the content gives each step a fresh view, so neither
  // local state nor layout is carried over from the step before.
  return (
    <>
      <SimulatorWalkthrough />
      <QVProgressBar value={(currentStep + 1) / steps.length} />
      <Workflow
        Component={
          <View key={currentStep} style={styles.content}>
            <Component />
          </View>
        }
        confirmationStep={isLast}
        currentStep={currentStep + 1}
        disabled={disabled}
        goToPrevStep={() => setCurrentStep(currentStep - 1)}
        handleGoToNextStep={goToNextStep}
        hiddenPrev={currentStep === 0}
        nextLabel={isLast ? t('ConsumptionSimulator:seeResult') : undefined}
        stepsCount={steps.length}
        subtitle={subtitle}
        tagline={`Paso ${currentStep + 1} de ${steps.length}`}
        title={title}
        version="V1"
        wizardConfig={{
          ...consumptionSimulatorWalkthrough,
          images: [Wizard.consumptionSimulatorFirstStep, Wizard.consumptionSimulatorSecondStep],
          onCloseCallback: showHelp,
          variant: 'dark',
        }}
      />
    </>
  )
}

const styles = StyleSheet.create({ content: { paddingVertical: 16 } })
