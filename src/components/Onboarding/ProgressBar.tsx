/*
 * Draws the foot of the onboarding: a bar coloured up to the current progress, with a round button
 * over the dip in its middle. ProgressBar keeps no state; its props decide the colours, the icon
 * and the spoken label, and a press goes straight to handleNext.
 */
import { StyleSheet, View } from 'react-native'
import Svg, { Defs, LinearGradient, Path, Stop } from 'react-native-svg'
import { QVButton, WINDOW_WIDTH } from '@kit'

import { AppColors } from '@app/components/theme/colors'
import { t } from '@app/i18n'

const ARROW_RIGHT_ICON = 'IconCircleArrowRight'
const ARROW_UP_ICON = 'IconCircleArrowUp'
const PRIMARY_VARIANT = 'primary'
const SUCCESS_VARIANT = 'success'

const BUTTON_SIZE = 64
/**
 * Keeps the 360 to 56 proportion of the drawing's viewBox, so the shape fills the window's width
 * undistorted. A window 720 wide gives a height of 112.
 */
const HEIGHT = (56 / 360) * WINDOW_WIDTH

/** A bar that dips into a half ring, in which the button lies. */
const SHAPE =
  'M0 0H130.56C131.665 0 132.56 0.89543 132.56 2C132.56 29.692 154.091 52 180.48 52C206.869 52 228.4 29.692 ' +
  '228.4 2C228.4 0.89543 229.295 0 230.4 0H360V4H232.365C231.354 32.8252 208.584 56 180.48 56C152.376 56 ' +
  '129.606 32.8252 128.595 4H0V0Z'

/**
 * One path is filled with one gradient, so the colour also follows the curve of the ring.
 */
function ProgressBarSvg({ progress }: { progress: number }) {
  // Drawings share their ids, so each progress has a gradient of its own.
  const id = `${progress}gradient`
  // The last two stops lie 1.5 points apart, which makes a nearly sharp edge. At progress 50 the
  // second colour is reached at x 180 of 360, and the grey begins at 185.4.
  return (
    <Svg width="100%" height={HEIGHT} viewBox="0 0 360 56">
      <Defs>
        <LinearGradient id={id} x1="0" y1="0" x2="360" y2="0" gradientUnits="userSpaceOnUse">
          <Stop offset="0%" stopColor={AppColors.gradientColor01} />
          <Stop offset={`${progress}%`} stopColor={AppColors.gradientColor02} />
          <Stop offset={`${progress + 1.5}%`} stopColor={AppColors.light03} />
        </LinearGradient>
      </Defs>
      <Path d={SHAPE} fill={`url(#${id})`} fillRule="evenodd" />
    </Svg>
  )
}

type Props = {
  handleNext: () => void
  isLastStep: boolean
  /**
   * Shows the button as loading once the last step has been confirmed.
   */
  onboardingWasFinished: boolean
  /** In percent. */
  progress: number
}

export function ProgressBar({ handleNext, isLastStep, onboardingWasFinished, progress }: Props) {
  // The ring takes the same turn from accent to success as the button's colour theme.
  const ring = isLastStep ? AppColors.semanticSuccess03 : AppColors.actionAccent03
  return (
    <View>
      <ProgressBarSvg progress={progress} />
      <View style={styles.button}>
        <QVButton
          accessibilityLabel={t(isLastStep ? 'App:start' : 'App:next')}
          colorTheme={isLastStep ? SUCCESS_VARIANT : PRIMARY_VARIANT}
          Icon={isLastStep ? ARROW_UP_ICON : ARROW_RIGHT_ICON}
          loading={onboardingWasFinished}
          onPress={handleNext}
          style={{ root: [styles.circle, { borderColor: ring }] }}
        />
      </View>
    </View>
  )
}

/**
 * The button is lifted 24 above the bar's top edge, and being absolute it adds nothing to the
 * bar's height.
 */
const styles = StyleSheet.create({
  button: { position: 'absolute', top: -24, alignSelf: 'center' },
  circle: { width: BUTTON_SIZE, height: BUTTON_SIZE, borderRadius: BUTTON_SIZE / 2, borderWidth: 6 },
})
