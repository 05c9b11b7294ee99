/*
 * Holds the stepper's measurements and default colours and merges them with the theme's
 * `QVStepper` entry. The lengths for circles, bars and tick derive from `OVAL_SIZE`, so changing
 * it keeps them aligned.
 */
import { StyleSheet } from 'react-native'

import type { KitTheme } from '../theme'
import { mergeMultipleStyles } from '../utils/style'

export const OVAL_SIZE = 16
/**
 * The tick is 16 - 4 = 12 in size and sits 2 from the top and left, which leaves 2 on each side.
 */
export const ICON_OFFSET = OVAL_SIZE / 4

export const createStepperStyles = (theme: KitTheme) => mergeMultipleStyles(styles, theme.QVStepper)

/**
 * A circle's centre lies 8 of margin plus 8 of radius from the row's edge, hence the connectors'
 * padding of 16. The bars are 2 high and pulled up by 1 to run through that centre.
 */
const styles = StyleSheet.create({
  // A long title leaves the circles their room.
  container: { flexGrow: 1, flexShrink: 0, flexDirection: 'row', justifyContent: 'space-between' },
  connectors: {
    position: 'absolute',
    width: '100%',
    paddingHorizontal: OVAL_SIZE,
    paddingTop: OVAL_SIZE,
    flexDirection: 'row',
    justifyContent: 'space-around',
  },
  connector: { flexGrow: 1, height: 2, marginTop: -1, backgroundColor: 'grey' },
  coloredProgress: { backgroundColor: 'blue' },
  stepContainer: {
    width: OVAL_SIZE,
    height: OVAL_SIZE,
    margin: OVAL_SIZE / 2,
    borderRadius: OVAL_SIZE / 2,
    alignItems: 'center',
    backgroundColor: 'white',
  },
  completeStepContainer: { backgroundColor: 'blue' },
  activeStepContainer: { backgroundColor: 'blue' },
  stepInnerContainer: {
    top: OVAL_SIZE / 4,
    width: OVAL_SIZE / 2,
    height: OVAL_SIZE / 2,
    borderRadius: OVAL_SIZE / 4,
    backgroundColor: 'grey',
  },
  completeStepInnerContainer: { backgroundColor: 'blue' },
  activeStepInnerContainer: { backgroundColor: 'white' },
  check: { position: 'absolute', top: ICON_OFFSET / 2, left: ICON_OFFSET / 2 },
})
