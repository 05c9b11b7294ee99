/*
 * Shows progress through ordered steps: a row of titles, a row of circles joined by lines, and a
 * triangle pointing at the current circle. `currentStep` is resolved to an index, from which
 * `getState` derives the state of each step; that state picks colours, check mark and whether a
 * press counts. The measured width of the container gives the distance between circles, and
 * `usePointer` turns index and distance into the triangle's offset.
 */
import { Fragment, useState } from 'react'
import { Animated, TouchableOpacity, View } from 'react-native'

import { Icon } from '../Icon'
import { Label } from '../Label'
import { QVButton } from '../QVButton'
import { useTheme } from '../theme'
import { CHECK_ICON_SIZE, createStyles, type StepState, type StepStyles } from './styles'
import { getSpacing, usePointer } from './usePointer'

export type StepPropType = {
  step: string
  stepDescription?: string
  stepOrder?: number
  /** In place of the step's number. */
  stepShortLabel?: string
}

export type QVStepFeedbackProps = {
  /**
   * `step` is both the React key and the value `currentStep` is matched with, so it has to be
   * unique in the list.
   */
  steps: readonly StepPropType[]
  /** The `step` of the current step, or its index. */
  currentStep: string | number
  /**
   * A name other than 'badge' gets the default look.
   */
  variant?: 'default' | 'badge' | (string & {})
  /**
   * Hides `stepShortLabel` as well; the check mark of completed steps stays.
   */
  hideStepNumber?: boolean
  /**
   * Without it the first title keeps to the left edge, the last one to the right, and those
   * between are centred.
   */
  labelsCentered?: boolean
  titleBottom?: boolean
  /**
   * A single step has no triangle, whatever is set here.
   */
  disableTriangle?: boolean
  /** Makes completed steps pressable. */
  onStepPress?: (step: string) => void
  /**
   * Its presence draws the close button, also for a single step, where the rows are left out.
   */
  onClose?: () => void
}

/**
 * With three steps and index 1 the states are complete, active, future. An index of 3 makes all of
 * them complete, an index of -1 all of them future.
 */
function getState(index: number, currentIndex: number): StepState {
  if (index === currentIndex) return 'active'
  return index < currentIndex ? 'complete' : 'future'
}

type CircleProps = { state: StepState; text?: string; styles: StepStyles }

/**
 * The text is drawn even when the step is complete; the check mark is positioned absolutely and
 * lies over it.
 */
function CircleNumber({ state, text, styles }: CircleProps) {
  const look = { complete: styles.completedStep, active: styles.activeStep, future: styles.futureStep }
  return (
    <View style={[styles.step, look[state]]}>
      <Label bold color={styles.stepLabel[state]}>
        {text}
      </Label>
      {state === 'complete' ? (
        <View style={styles.checkContainer}>
          <Icon name="check" color={styles.checkIcon.color ?? 'white'} size={CHECK_ICON_SIZE} />
        </View>
      ) : null}
    </View>
  )
}

/** The steps of a task in a row of numbered circles, done ones with a check mark. */
export function QVStepFeedback({
  steps,
  currentStep,
  variant = 'default',
  hideStepNumber = false,
  labelsCentered = false,
  titleBottom = false,
  disableTriangle = false,
  onStepPress,
  onClose,
}: QVStepFeedbackProps) {
  // The size comes from the same call as the styles, so that circles and pointer distance rest on
  // one number.
  const { stepSize, styles } = createStyles(useTheme(), variant)
  // Stays 0 until the first layout and is computed again whenever the container's layout changes.
  // A width of 365 with four circles of 25 and a padding of 20 on both sides gives (365 - 100 -
  // 40) / 3 + 25 = 100 from centre to centre.
  const [spacing, setSpacing] = useState(0)
  // A number is used as it is, without a range check; a name that is not in the list becomes -1.
  const currentIndex =
    typeof currentStep === 'number' ? currentStep : steps.findIndex(({ step }) => step === currentStep)
  const pointerOffset = usePointer(currentIndex, spacing)
  const lastIndex = steps.length - 1
  // A number without others says nothing.
  const isAlone = steps.length === 1

  return (
    <View
      style={styles.bigContainer}
      onLayout={({ nativeEvent }) => setSpacing(getSpacing(nativeEvent.layout.width, steps.length, stepSize))}
    >
      {onClose ? (
        <QVButton
          Icon="IconX"
          variant="text"
          size="small"
          style={{ root: styles.closeButton, icon: styles.icon }}
          onPress={() => onClose()}
        />
      ) : null}
      {isAlone ? null : (
        <View style={titleBottom && styles.containerReverse}>
          <View style={styles.titlesContainer}>
            {steps.map(({ step, stepDescription }, index) => (
              <View key={step} style={styles.centerLabelContainer}>
                <Label
                  small
                  center={labelsCentered || (index > 0 && index < lastIndex)}
                  color={styles.titleLabel[getState(index, currentIndex)]}
                  style={[
                    styles.title,
                    !labelsCentered && index === 0 && styles.textAlignFirst,
                    !labelsCentered && index === lastIndex && styles.textAlingLast,
                  ]}
                  textProps={{ numberOfLines: 2 }}
                >
                  {stepDescription}
                </Label>
              </View>
            ))}
          </View>
          <View style={styles.stepsContainer}>
            {steps.map(({ step, stepDescription, stepShortLabel }, index) => {
              const state = getState(index, currentIndex)
              // Built once and then placed either in a touchable or directly in the row, so both
              // forms look the same.
              const circle = (
                <View style={styles.centerStepContainer}>
                  <CircleNumber
                    state={state}
                    styles={styles}
                    text={hideStepNumber ? undefined : (stepShortLabel ?? String(index + 1))}
                  />
                </View>
              )
              // The fragment keeps circle and line as siblings in the flex row, where the line's
              // `flexGrow` takes up the space between circles. A line follows each step but the
              // last and takes its colour from the step before it.
              return (
                <Fragment key={step}>
                  <View style={styles.stepContainer}>
                    {onStepPress ? (
                      <TouchableOpacity
                        accessibilityLabel={stepDescription || `Paso ${index + 1}`}
                        accessibilityRole="button"
                        aria-disabled={state !== 'complete'}
                        aria-selected={state === 'active'}
                        activeOpacity={state === 'complete' ? 0.6 : 1}
                        hitSlop={10}
                        onPress={() => {
                          // With `onStepPress` set, active and future steps are touchables too,
                          // but their presses end here; their `activeOpacity` of 1 gives no visual
                          // response either.
                          if (state === 'complete') onStepPress(step)
                        }}
                      >
                        {circle}
                      </TouchableOpacity>
                    ) : (
                      circle
                    )}
                  </View>
                  {index < lastIndex ? (
                    <View
                      style={[styles.stepSeparator, state === 'complete' && styles.stepSeparatorComplete]}
                    />
                  ) : null}
                </Fragment>
              )
            })}
          </View>
        </View>
      )}
      {disableTriangle || isAlone ? null : (
        <View style={styles.triangleContainer}>
          <Animated.View
            style={[styles.triangleInnerContainer, { transform: [{ translateX: pointerOffset }] }]}
          >
            <View style={styles.triangle} />
          </Animated.View>
        </View>
      )}
    </View>
  )
}
