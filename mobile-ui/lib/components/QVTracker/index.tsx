/*
 * Renders a titled column of steps with connectors between them and sub-steps that fold open
 * together. Finished and current steps are told apart by comparing ids with `currentStep`. Layout
 * events feed the measured heights into state, and from these and the positions reported through
 * `setStepsPositions` the tracker works out where each step lies, which it hands to the steps and
 * connectors. The mode decides the outer container and which control toggles the folding.
 */
import { Fragment, useState } from 'react'
import { StyleSheet, View } from 'react-native'

import { QVIcon } from '../QVIcon'
import { QVLabel } from '../QVLabel'
import { Surface } from '../Surface'
import { useTheme } from '../theme'
import { Touchable } from '../Touchable'
import { mergeMultipleStyles } from '../utils/style'
import { Connector } from './Connector'
import { Folding } from './Folding'
import { Step } from './Step'
import { OVAL_SIZE } from './stepStyles'
import { getModeStyles, getQVTrackerStyles } from './styles'
import {
  CARD,
  ERROR,
  FLAT,
  STANDARD,
  type DetailsTabPropTypes,
  type ModePropTypes,
  type StepsPropTypes,
  type SubStepPropTypes,
  type TrackerStyles,
  type VariantPropTypes,
} from './types'

export type { StepPropTypes, StepsPropTypes, SubStepPropTypes, TrackerStyles } from './types'

/**
 * Without `steps` the column is left out, and without `currentStep` no step counts as finished or
 * current. `style` goes last into the style merge, after the base, mode and theme styles.
 */
export type QVTrackerProps = {
  /** The `id` of the current step. */
  currentStep?: number
  steps?: StepsPropTypes
  title?: string
  subtitle?: string
  description?: string
  /** Folds the sub-steps open and shut. */
  detailsTab?: DetailsTabPropTypes
  mode?: ModePropTypes
  variant?: VariantPropTypes
  style?: TrackerStyles
}

/**
 * One constant array serves as the initial value of both states. Each update makes a copy, so it
 * is never written to.
 */
const NO_POSITIONS: readonly (number | undefined)[] = []

/**
 * Takes no `id`, because the tracker uses that up as the React key.
 */
function SubStep({
  title,
  subtitle,
  style,
}: Omit<SubStepPropTypes, 'id'> & { style?: TrackerStyles['subStep'] }) {
  return (
    <View style={[own.subStep, style?.container]}>
      <QVLabel colorTheme="gray" variant="small">
        {title}
      </QVLabel>
      <QVLabel colorTheme="gray" shade="01" variant="small">
        {subtitle}
      </QVLabel>
    </View>
  )
}

/** How far something has come, as a column of steps. */
export function QVTracker({
  currentStep,
  steps,
  title,
  subtitle,
  description,
  detailsTab,
  mode = CARD,
  variant = STANDARD,
  style,
}: QVTrackerProps) {
  const theme = useTheme()
  const base = getQVTrackerStyles(theme)
  // `base` is kept apart from the merged result because `roundedBorders` is read from it directly;
  // `TrackerStyles` has no such part to override.
  const styles = mergeMultipleStyles(base, getModeStyles(mode, theme), theme.QVTracker, style)
  // One flag for the sub-steps of all steps. The title toggles it in flat mode and the details tab
  // in card mode; any other mode offers no control, so there the sub-steps stay folded.
  const [folded, setFolded] = useState(true)
  const [stepsPositions, setStepsPositions] = useState(NO_POSITIONS)
  // Height of each step's wrapper by index, open sub-steps included. With heights 40 and 60 above
  // it and a reported position of 5, the step at index 2 gets 5 + 40 + 60 = 105. A height not
  // measured yet counts as 0.
  const [heights, setHeights] = useState(NO_POSITIONS)

  // A step that only moves, because one above it opens, is told nothing of it; heights are told always.
  const positions = (steps ?? []).map((_, index) =>
    heights.slice(0, index).reduce<number>((top, height) => top + (height ?? 0), stepsPositions[index] ?? 0),
  )
  // Returning the same array for an unchanged height lets React skip the update, so repeated
  // layout events don't cause needless renders. Otherwise the copy is changed, not the state
  // itself. Steps may report in any order: a gap left at a lower index adds nothing to the sum
  // until it is filled.
  const measure = (index: number, height: number) =>
    setHeights((known) => (known[index] === height ? known : Object.assign([...known], { [index]: height })))

  // Ids are compared, not indexes, so they have to rise down the list. With `currentStep` 3, the
  // ids 1 and 2 are finished and 3 is current. The test against `undefined` keeps 0 usable as a
  // current step.
  const isCompleted = (id: number) => currentStep !== undefined && id < currentStep
  const isActive = (id: number) => id === currentStep
  const toggleFolded = () => setFolded((current) => !current)

  // Only card mode gets a `Surface`; every other mode string falls back to a plain `View`.
  const Container = mode === CARD ? Surface : View
  const chevron = <QVIcon name={folded ? 'IconChevronDown' : 'IconChevronUp'} colorTheme="neutral" />
  // The column takes its top margin only below a heading; without one it starts right at the
  // container's padding.
  const hasHeading = Boolean(title || subtitle || description)

  return (
    <Container style={styles.outerContainer}>
      <View style={[styles.container, !detailsTab && base.roundedBorders]}>
        {title ? (
          <Touchable
            accessibilityRole={mode === FLAT ? 'button' : 'header'}
            disabled={mode !== FLAT}
            style={styles.titleTouchable}
            onPress={toggleFolded}
          >
            <View style={styles.titleContainer}>
              <QVLabel variant="subtitle1" weight="medium" style={[own.title, styles.title]}>
                {title}
              </QVLabel>
              {detailsTab?.enabled && mode === FLAT ? chevron : null}
            </View>
          </Touchable>
        ) : null}
        {subtitle || description ? (
          <View style={[styles.subtitleAndDescription, variant === ERROR && styles.errorBanner]}>
            <QVLabel variant="small" weight="medium" style={styles.subtitle}>
              {subtitle}
            </QVLabel>
            <QVLabel colorTheme="gray" variant="small" style={styles.description}>
              {description}
            </QVLabel>
          </View>
        ) : null}
        {steps ? (
          <View style={hasHeading && styles.stepsContainer}>
            {steps.map((step, index) => (
              <Fragment key={step.id}>
                <View onLayout={({ nativeEvent }) => measure(index, nativeEvent.layout.height)}>
                  <Step
                    first={index === 0}
                    index={index}
                    isActive={isActive}
                    isCompleted={isCompleted}
                    setStepsPositions={setStepsPositions}
                    step={step}
                    stepsPositions={positions}
                    style={styles.step}
                    variant={variant}
                  />
                  <Folding folded={folded}>
                    {step.subSteps?.map(({ id, ...subStep }) => (
                      <SubStep key={id} {...subStep} style={styles.subStep} />
                    ))}
                  </Folding>
                </View>
                {index < steps.length - 1 ? (
                  <Connector
                    currentPosition={positions[index]}
                    first={index === 0}
                    nextPosition={positions[index + 1]}
                  />
                ) : null}
              </Fragment>
            ))}
          </View>
        ) : null}
      </View>
      {detailsTab?.enabled && mode === CARD ? (
        <Touchable aria-expanded={!folded} style={styles.detailsTab} onPress={toggleFolded}>
          <QVLabel weight="medium">{detailsTab.title}</QVLabel>
          {chevron}
        </Touchable>
      ) : null}
    </Container>
  )
}

/**
 * The indent is 20 + 16 = 36, the oval's width plus the right margin that `stepStyles` gives it,
 * so sub-steps line up with the text beside the oval. Change both 16s together.
 */
const own = StyleSheet.create({
  title: { flexShrink: 1 },
  subStep: { marginLeft: OVAL_SIZE + 16, marginTop: 8 },
})
