/*
 * Draws a row of circles with bars behind them and reports the progress to screen readers as one
 * element. A single comparison of a stage's id with `currentStage` decides both the circles and
 * the bars, so they can't disagree. With `currentStage` 3 of 4, circles 1 and 2 are ticked, 3 is
 * active, 4 is plain, and bars 1 and 2 are coloured.
 */
import { View } from 'react-native'

import { Icon } from '../Icon'
import { useTheme } from '../theme'
import { createStepperStyles, ICON_OFFSET, OVAL_SIZE } from './stepperStyles'
import type { StagesPropTypes } from './types'

type Props = { currentStage?: number; stages: StagesPropTypes }
type PartProps = { styles: ReturnType<typeof createStepperStyles> }

/**
 * Later styles win, so the active look is laid over the completed one; `QVStepper` never sets both
 * for one stage.
 */
function Step({ isCompleted, isActive, styles }: PartProps & { isCompleted: boolean; isActive: boolean }) {
  return (
    <View
      style={[
        styles.stepContainer,
        isCompleted && styles.completeStepContainer,
        isActive && styles.activeStepContainer,
      ]}
    >
      <View
        style={[
          styles.stepInnerContainer,
          isCompleted && styles.completeStepInnerContainer,
          isActive && styles.activeStepInnerContainer,
        ]}
      />
      {isCompleted ? (
        <Icon type="feather" name="check" color="white" size={OVAL_SIZE - ICON_OFFSET} style={styles.check} />
      ) : null}
    </View>
  )
}

/** One bar from each stage to the next, behind the circles. */
function Connectors({
  isCompleted,
  numberOfStages,
  styles,
}: PartProps & { isCompleted: (id: number) => boolean; numberOfStages: number }) {
  // There is one bar fewer than circles, and none for an empty list. Bar ids run from 1 and are
  // compared like stage ids, so a bar matches the circle before it only while stages are numbered
  // from 1 without gaps.
  const bars = Array.from({ length: Math.max(numberOfStages - 1, 0) }, (_, index) => index + 1)
  return (
    <View style={styles.connectors}>
      {bars.map((id) => (
        <View key={id} style={[styles.connector, isCompleted(id) && styles.coloredProgress]} />
      ))}
    </View>
  )
}

/** The stages of a task as small circles: done, current, still to come. */
export function QVStepper({ currentStage = 0, stages }: Props) {
  // The default `currentStage` of 0 lies below the first id, so no stage is completed or active.
  const styles = createStepperStyles(useTheme())
  const isCompleted = (id: number) => id < currentStage

  // The connectors are rendered first so that the circles are painted over them.
  return (
    <View
      accessible
      accessibilityLabel="Avance"
      accessibilityRole="progressbar"
      aria-valuemax={stages.length}
      aria-valuemin={0}
      aria-valuenow={currentStage}
      style={styles.container}
    >
      <Connectors isCompleted={isCompleted} numberOfStages={stages.length} styles={styles} />
      {stages.map(({ id }) => (
        <Step key={id} isCompleted={isCompleted(id)} isActive={id === currentStage} styles={styles} />
      ))}
    </View>
  )
}
