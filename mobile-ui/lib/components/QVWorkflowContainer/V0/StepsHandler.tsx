/*
 * Lays out the back button, the counter and the next button in a row. Either button may come as a
 * ready element, which is drawn as it is, or as properties for ActionButton.
 */
import { isValidElement } from 'react'
import { StyleSheet, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native'

import { Label } from '../../Label'
import type { CardProps } from '../types'
import { ActionButton, ARROW_BACK_NAME, ARROW_FOWARD_NAME } from './ActionButton'
import { defaultStepCounter } from './steps'

export type StepsHandlerProps = Pick<
  CardProps,
  'currentStep' | 'hideStepCounter' | 'nextButton' | 'returnButton' | 'stepCounter' | 'stepsCount'
>

type Props = StepsHandlerProps & { style: StyleProp<ViewStyle>; counterStyle: StyleProp<TextStyle> }

/** The way back, the step's number and the way on. */
export function StepsHandler({
  currentStep = 0,
  stepsCount,
  nextButton,
  returnButton,
  hideStepCounter = false,
  stepCounter,
  style,
  counterStyle,
}: Props) {
  // The function gets the total first, then the current step. A null or undefined outcome falls
  // back to the default text, such as 'Paso 2 de 4'; an empty string does not.
  const counter = typeof stepCounter === 'function' ? stepCounter(stepsCount, currentStep) : stepCounter

  // The caller's properties follow the defaults, so a returnButton with disabled: false enables
  // the way back even at step 1.
  return (
    <View style={style}>
      {isValidElement(returnButton) ? (
        returnButton
      ) : (
        <ActionButton name={ARROW_BACK_NAME} withoutBorder disabled={currentStep <= 1} {...returnButton} />
      )}
      {hideStepCounter ? null : (
        <Label primary italic big center style={[styles.counter, counterStyle]}>
          {counter ?? defaultStepCounter(stepsCount, currentStep)}
        </Label>
      )}
      {isValidElement(nextButton) ? nextButton : <ActionButton name={ARROW_FOWARD_NAME} {...nextButton} />}
    </View>
  )
}

const styles = StyleSheet.create({ counter: { flexShrink: 1 } })
