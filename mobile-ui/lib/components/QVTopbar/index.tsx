/*
 * Lays out a row with the back button, title, stepper and action, and below it a progress strip
 * once both step numbers are known. The same `goBack` serves the button on screen and the hardware
 * one. Colours come from the theme entry for `colorTheme`.
 */
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native'

import { QVButton } from '../QVButton'
import { QVLabel } from '../QVLabel'
import { QVProgressBar } from '../QVProgressBar'
import { useTheme } from '../theme'
import { TEST_IDS } from '../utils/testIds'
import { QVStepper } from './Stepper'
import type { StagesPropTypes, TopbarPropTypes } from './types'
import { useBackPress } from './useBackPress'

export type { StagesPropTypes, TopbarPropTypes } from './types'

export const BAR_HEIGHT = 8

/** The theme's look of the bar in one colour theme; `text` is the colour theme of the title. */
export type TopbarLook = { container?: StyleProp<ViewStyle>; text?: string }

type Props = {
  topbar?: TopbarPropTypes
  currentStage?: number
  stages?: StagesPropTypes
  currentStep?: number
  stepsCount?: number
}

/** The bar above a task: the way back, its title, its stages and how far it has come. */
export function QVTopbar({ topbar = {}, currentStage, stages, currentStep, stepsCount }: Props) {
  // With no `topbar` at all the defaults still apply, so the back button is shown; without
  // `goBack` pressing it does nothing.
  const {
    action,
    title,
    goBack,
    colorTheme = 'light',
    withBackButton = true,
    Icon = 'IconArrowLeft',
  } = topbar
  // A theme without an entry for this colour theme gives undefined; the bar then keeps its own
  // styles and a 'dark' title.
  const look = useTheme().QVWorkflowContainer?.topbar?.[colorTheme]
  // Not tied to `withBackButton`: hiding the button leaves the hardware one working.
  useBackPress(goBack)

  // A step or count of 0 or undefined leaves the strip out, which also rules out a division by
  // zero. Step 2 of 5 fills 0.4 with a rounded end; at 5 of 5 the value is 1 and the end is
  // square, since it meets the window's edge.
  return (
    <View>
      <View style={[styles.container, look?.container]}>
        {withBackButton ? (
          <QVButton
            variant="text"
            Icon={Icon}
            accessibilityLabel="Volver"
            style={backButton}
            dataTestId={TEST_IDS.topbar.goBack}
            onPress={() => goBack?.()}
          />
        ) : null}
        <QVLabel
          colorTheme={look?.text ?? 'dark'}
          variant="subtitle1"
          weight="medium"
          style={styles.title}
          dataTestId={TEST_IDS.topbar.title}
        >
          {title}
        </QVLabel>
        {stages ? <QVStepper currentStage={currentStage} stages={stages} /> : null}
        {action ? <View style={styles.action}>{action}</View> : null}
      </View>
      {currentStep && stepsCount ? (
        <QVProgressBar
          value={currentStep / stepsCount}
          styles={currentStep === stepsCount ? strip : growingStrip}
        />
      ) : null}
    </View>
  )
}

const styles = StyleSheet.create({
  container: { flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-start', padding: 16 },
  title: { marginRight: 16, flexShrink: 1 },
  action: { marginLeft: 'auto' },
})

/**
 * React Native lets `paddingHorizontal` and `paddingVertical` win over `padding`, so all three are
 * set for the 4 to hold whichever of them the button's own style uses.
 */
const backButton = { root: { padding: 4, paddingHorizontal: 4, paddingVertical: 4, marginRight: 16 } }

const strip = { barContainer: { height: BAR_HEIGHT } }
const growingStrip = { ...strip, progressBar: { borderTopRightRadius: 4, borderBottomRightRadius: 4 } }
