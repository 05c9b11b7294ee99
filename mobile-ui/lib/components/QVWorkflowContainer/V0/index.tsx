/*
 * Draws the workflow as a card, from top to bottom: progress edge, title, subtitle, content and,
 * if asked for, the step buttons at the lower end. Styles and label properties from the theme's
 * section and from the caller are brought together before drawing. StepsHandler gets the same step
 * data in whichever of its two places it appears.
 */
import { isValidElement } from 'react'
import { View } from 'react-native'

import { Label } from '../../Label'
import { QVProgressBar } from '../../QVProgressBar'
import { QVWizard } from '../../QVWizard'
import { useTheme } from '../../theme'
import { mergeMultipleStyles } from '../../utils/style'
import type { CardProps } from '../types'
import { useExit } from '../useExit'
import { getProgressValue } from './steps'
import { StepsHandler } from './StepsHandler'
import { styles as own } from './styles'

/**
 * Lets the code read styles.header and the like without a check when the caller gives no styles.
 */
const NO_STYLES = {}

/** The container's first version: a card with a thin progress edge and two round arrow buttons. */
export function CardWorkflow({
  currentStep,
  stepsCount,
  nextButton,
  returnButton,
  title,
  subtitle,
  useMarkdown = false,
  hideStepCounter,
  stepCounter,
  bottomHandler = false,
  hideHeader = false,
  styles = NO_STYLES,
  onExit,
  wizardConfig,
  children,
}: CardProps) {
  useExit(onExit)
  const section = useTheme().QVWorkflowContainer
  const look = mergeMultipleStyles(own, section, styles)
  // The caller wins key by key: { a: 1, b: 2 } from the theme and { b: 3 } from the caller give {
  // a: 1, b: 3 }. A missing source spreads to nothing.
  const titleProps = { ...section?.labelProps?.titleProps, ...styles.labelProps?.titleProps }
  const subtitleProps = { ...section?.labelProps?.subtitleProps, ...styles.labelProps?.subtitleProps }
  // Used in one place at a time: in the header, or below the content with bottomHandler. With
  // hideHeader and no bottomHandler there are no step buttons at all.
  const steps = { currentStep, stepsCount, nextButton, returnButton, hideStepCounter, stepCounter }
  const counterStyle = [section?.stepCounter, styles.stepCounter]

  // Title and subtitle go through Label only as non-empty strings; elements are drawn as they are,
  // and other values draw nothing. The style follows the label properties, so a style among those
  // has no effect.
  return (
    <View style={look.container}>
      {hideHeader ? null : (
        <View style={[own.header, styles.header]}>
          <QVProgressBar
            value={getProgressValue(currentStep, stepsCount)}
            styles={{
              barContainer: [own.barContainer, styles.barContainer],
              borderStyle: styles.borderStyle ?? QVProgressBar.BorderStyles.SLOPE,
              progressBar: styles.progressBar,
            }}
          />
          {bottomHandler ? null : (
            <StepsHandler {...steps} style={look.stepsHandler} counterStyle={counterStyle} />
          )}
        </View>
      )}
      {isValidElement(title) ? title : null}
      {typeof title === 'string' && title ? (
        <Label big {...titleProps} style={[section?.title, styles.title]}>
          {title}
        </Label>
      ) : null}
      {isValidElement(subtitle) ? subtitle : null}
      {typeof subtitle === 'string' && subtitle ? (
        <Label
          medium
          {...subtitleProps}
          markdownStyles={mergeMultipleStyles({}, section?.markdown, styles.markdown)}
          style={[section?.subtitle, styles.subtitle]}
          useMarkdown={useMarkdown}
        >
          {subtitle}
        </Label>
      ) : null}
      {children}
      {bottomHandler ? (
        <View style={look.bottomStepContainer}>
          <StepsHandler
            {...steps}
            style={[look.stepsHandler, styles.bottomStepHandler]}
            counterStyle={[counterStyle, styles.bottomStepCounter]}
          />
        </View>
      ) : null}
      {wizardConfig?.enabled ? <QVWizard {...wizardConfig} /> : null}
    </View>
  )
}
