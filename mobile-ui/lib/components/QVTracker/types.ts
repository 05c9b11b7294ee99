/*
 * Holds the mode and variant values that the tracker's code compares against, along with the
 * shapes of its props and style overrides. The literal types are derived from the constants, so a
 * changed value carries over to both.
 */
import type { StyleProp, TextStyle, ViewStyle } from 'react-native'

export const CARD = 'card'
export const FLAT = 'flat'
export const STANDARD = 'standard'
export const ERROR = 'error'

/**
 * The `string & {}` part accepts any string while editors still suggest the known literals; a
 * plain `string` would swallow them. Code that reads a mode must therefore cope with unknown
 * values.
 */
export type ModePropTypes = typeof CARD | typeof FLAT | (string & {})
export type VariantPropTypes = typeof STANDARD | typeof ERROR | (string & {})

/**
 * The `id` serves as React key, so it must be unique within its step.
 */
export type SubStepPropTypes = { id: string | number; title?: string; subtitle?: string }

export type StepPropTypes = {
  /** Compared with the current step; the place in the list doesn't count. */
  id: number
  title?: string
  subtitle?: string
  subSteps?: readonly SubStepPropTypes[]
  banner?: { text?: string; colorTheme?: string }
}
export type StepsPropTypes = readonly StepPropTypes[]

export type DetailsTabPropTypes = { enabled?: boolean; title?: string }

/**
 * The names match the keys of the base styles in `stepStyles`; a new part belongs in both places.
 */
type StepPart =
  | 'outerContainer'
  | 'completedOuterContainer'
  | 'activeOuterContainer'
  | 'container'
  | 'completedContainer'
  | 'activeContainer'
  | 'innerContainer'
  | 'completedInnerContainer'
  | 'activeInnerContainer'
  | 'icon'
  | 'textContainer'
  | 'stepBanner'

export type StepStyles = { [Part in StepPart]?: StyleProp<ViewStyle> }

/** The step's styles by variant. */
export type StepOverrides = { standard?: StepStyles; error?: StepStyles }

/**
 * Each key names one part of the tracker. `step` is split further by variant, and `subStep` holds
 * just its container.
 */
export type TrackerStyles = {
  outerContainer?: StyleProp<ViewStyle>
  container?: StyleProp<ViewStyle>
  titleTouchable?: StyleProp<ViewStyle>
  titleContainer?: StyleProp<ViewStyle>
  title?: StyleProp<TextStyle>
  subtitleAndDescription?: StyleProp<ViewStyle>
  errorBanner?: StyleProp<ViewStyle>
  subtitle?: StyleProp<TextStyle>
  description?: StyleProp<TextStyle>
  stepsContainer?: StyleProp<ViewStyle>
  step?: StepOverrides
  subStep?: { container?: StyleProp<ViewStyle> }
  detailsTab?: StyleProp<ViewStyle>
}
