/*
 * Turns one flat set of props into the button, style and scroll settings of `QVWorkflowContainer`,
 * and wraps the result in the app's theme. It keeps no state: the caller passes the current step
 * and reacts to the two button handlers. The version decides which style prop is filled and who
 * scrolls, and that in turn decides where the wizard is drawn.
 */
import { ScrollView, StyleSheet, View } from 'react-native'
import { QVWorkflowContainer, ThemeProvider } from '@kit'
import { QVWizard } from '@kit/QVWizard'

import { AppColors } from '@app/components/theme/colors'
import { AppTheme } from '@app/components/theme'

import { createButtonStyles, workflowStyles as v0Styles, workflowV1Styles } from './styles'
import type { WorkflowProps } from './types'

export type { WorkflowProps, WorkflowTopbar } from './types'

/**
 * The frame of every task in several steps: progress, texts, the way on and the way back around the step's own
 * content. The screen owns the steps.
 */
export function Workflow({
  Component,
  version = 'V0',
  currentStep,
  stepsCount,
  title,
  subtitle,
  tagline,
  useMarkdown = false,
  topbar,
  topSafeAreaDisabled = false,
  handleGoToNextStep,
  goToPrevStep,
  onExit,
  nextLabel,
  disabled = false,
  loading = false,
  confirmationStep = false,
  finalStep = false,
  hiddenNext = false,
  hiddenPrev = false,
  returnButtonVisibleAlways = false,
  hideHeader = false,
  hideStepCounter = false,
  stepCounter,
  stepFields,
  nextButtonStyle,
  prevButtonStyle,
  scrollAreaStyle,
  withoutScroll = false,
  wizardConfig,
  workflowStyles,
}: WorkflowProps) {
  const styles = createButtonStyles()
  // Only an explicit 1 is the first step. Without `currentStep` the way back stays visible and can
  // be pressed.
  const isFirst = currentStep === 1
  const isV1 = version === 'V1'

  // `loading` blocks the press just as `disabled` does, but only `disabled` changes the
  // background. The label is left out altogether when none is given, so the container does not
  // receive an empty one.
  const nextButton = {
    onPress: handleGoToNextStep,
    TouchableStyle: finalStep
      ? styles.final
      : [styles.next, nextButtonStyle, disabled && styles.nextDisabled],
    color: AppColors.workflow.nextButtonColor,
    colorTheme: 'primary' as const,
    name: confirmationStep ? 'check' : 'arrowright',
    icon: confirmationStep ? 'IconCheck' : undefined,
    ...(nextLabel ? { label: nextLabel } : {}),
    disabled: disabled || loading,
    hidden: finalStep || hiddenNext,
  }
  // The first step and `hiddenPrev` hide this button whatever else is set.
  // `returnButtonVisibleAlways` lifts only the hiding on a final step: step 3 of 3 shows it with
  // that prop and hides it without.
  const returnButton = {
    onPress: goToPrevStep,
    TouchableStyle: StyleSheet.flatten([
      styles.previous,
      prevButtonStyle,
      isFirst && styles.previousDisabled,
    ]),
    color: AppColors.actionAccent05,
    disabled: isFirst || loading,
    hidden: isFirst || (finalStep && !returnButtonVisibleAlways) || hiddenPrev,
  }

  // The two versions take their look through different props. The merge is shallow: a caller's
  // `container` replaces the whole default one, so its `flex: 1` and background have to be given
  // again.
  const look = isV1
    ? { style: { ...workflowV1Styles(), ...workflowStyles } }
    : { styles: { ...v0Styles(), ...workflowStyles } }

  // When the scroll view below is used, the wizard is drawn beside it and so withheld from the
  // container; otherwise it would be handed over twice.
  const isScrolledHere = !isV1 && !withoutScroll
  const container = (
    <QVWorkflowContainer
      version={version}
      currentStep={currentStep}
      stepsCount={stepsCount}
      stepCounter={stepCounter}
      currentStage={currentStep}
      stages={stepFields?.map((fields, index) => ({ id: index + 1, fields }))}
      title={title}
      subtitle={subtitle}
      tagline={tagline}
      useMarkdown={useMarkdown}
      topbar={topbar}
      topSafeAreaDisabled={topSafeAreaDisabled}
      hideHeader={hideHeader}
      hideStepCounter={hideStepCounter}
      nextButton={nextButton}
      returnButton={returnButton}
      onExit={onExit}
      wizardConfig={isScrolledHere ? undefined : wizardConfig}
      {...look}
    >
      {Component}
    </QVWorkflowContainer>
  )

  const draw = () => {
    // This comes before the version check, so without scroll neither version gets the surrounding
    // area, and `scrollAreaStyle` has no effect.
    if (withoutScroll) return container
    // The second version scrolls its body itself, between a top bar and buttons that stay in sight.
    if (isV1) return <View style={[styles.area, scrollAreaStyle]}>{container}</View>
    // The content grows to at least the height of the screen area, so a short step still fills it.
    // With 'handled', a tap on a button works while the keyboard is open, where the default would
    // spend that tap on closing it. Here `scrollAreaStyle` goes to the content, not to the outer
    // view.
    return (
      <>
        <ScrollView
          bounces={false}
          keyboardShouldPersistTaps="handled"
          style={styles.area}
          contentContainerStyle={[styles.areaContent, scrollAreaStyle]}
        >
          {container}
        </ScrollView>
        {/* Inside, it would scroll out of sight. */}
        {wizardConfig?.enabled ? <QVWizard {...wizardConfig} /> : null}
      </>
    )
  }
  return <ThemeProvider theme={AppTheme}>{draw()}</ThemeProvider>
}
