/*
 * Describes what a caller may pass to the card and how those props are divided among its parts.
 * `HeaderProps` is the share that the header takes, and `QVActionCardProps` extends it with the
 * body, the background, the loading state and the bottom actions. Many choices are open strings,
 * so the components need a fallback for words they don't know.
 */
import type { ComponentType, ReactNode } from 'react'
import type { ImageProps, StyleProp, ViewStyle } from 'react-native'

import type { QVButtonProps } from '../QVButton'
import type { QVIconProps } from '../QVIcon'
import type { QVLabelProps } from '../QVLabel'
import type { QVSkeletonLoaderProps } from '../QVSkeletonLoader'
import type { AvatarProps } from './Avatar'
import type { HEADER_ACTIONS_VARIANTS } from './constants'

export type LabelSettings = Partial<QVLabelProps>
/**
 * `string & {}` accepts any string while editors still suggest the listed words; a plain `string`
 * would swallow the literals.
 */
export type Size = 'small' | 'medium' | (string & {})
export type Placement = 'start' | 'center' | 'end' | (string & {})

/**
 * `position` is optional to the type, but an adornment without one matches no slot and isn't
 * drawn.
 */
type AdornmentPlace = { position?: 'left' | 'top' | 'right' | (string & {}); alignment?: Placement }

/**
 * `type` decides which `props` are allowed, so a switch on it narrows them without casts.
 */
export type Adornment = AdornmentPlace &
  (
    | { type: 'icon'; props?: QVIconProps }
    | { type: 'avatar'; props?: Partial<AvatarProps> & { userName?: string } }
    | { type: 'image'; props?: Partial<ImageProps> & { width?: number; height?: number } }
  )

export type HeaderAction = Omit<QVButtonProps, 'onPress' | 'style'> & {
  id: number | string
  /** The first action with this flag stands beside the others. */
  isPrimary?: boolean
  /** Without it a primary action is only an icon, and a press on it reaches the card. */
  onPress?: () => void
  /** Names the action in the menu. */
  label?: string
  /**
   * Read once, when the header's actions mount, as the initial selection of the button group.
   */
  selectedDefault?: boolean
  style?: QVButtonProps['style'] & ViewStyle
}

export type HeaderActionsProps = {
  /**
   * Derived from the constants, so a variant added there is suggested here too.
   */
  variant?: (typeof HEADER_ACTIONS_VARIANTS)[keyof typeof HEADER_ACTIONS_VARIANTS] | (string & {})
  alignment?: Placement
  buttonGroupProps?: { colorTheme?: string; shape?: string }
}

/**
 * As `statusProps` of the header, these are applied after the mapped colour, the alignment and the
 * label, so each one given replaces what was worked out.
 */
export type StatusProps = {
  value?: string
  backgroundColor?: string
  alignment?: Placement
  colorTheme?: string
  variant?: string
  weight?: string
}

/**
 * Style overrides by part. The outer keys and those for the background and body are appended after
 * the card's own styles; the header's keys are merged with the header's sheet.
 */
export type ClassNames = {
  container?: StyleProp<ViewStyle>
  /**
   * Applies to the main area, the part that `mainAction` makes pressable, not to the surface
   * around it.
   */
  innerContainer?: StyleProp<ViewStyle>
  backgroundImage?: StyleProp<ViewStyle>
  headerAndChildrenContainer?: StyleProp<ViewStyle>
  childrenContainer?: StyleProp<ViewStyle>
  header?: StyleProp<ViewStyle>
  headerTitles?: StyleProp<ViewStyle>
  titleAndDescription?: StyleProp<ViewStyle>
  small?: StyleProp<ViewStyle>
  medium?: StyleProp<ViewStyle>
}

export type HeaderProps = {
  title?: string
  titleProps?: LabelSettings
  description?: string
  descriptionProps?: LabelSettings
  adornment?: Adornment | null
  /** A backend status word; it colours the chip. */
  status?: string | null
  /**
   * Replaces the status word as the chip's text while the word still picks the colour. Without
   * `status` no chip is drawn, even if this is set.
   */
  statusLabel?: string
  statusAlignment?: Placement
  statusProps?: StatusProps
  headerActionLabel?: string
  headerActionLabelProps?: LabelSettings
  headerActions?: readonly HeaderAction[]
  headerActionsProps?: HeaderActionsProps
  /**
   * Sets the padding of header and body together: 24 for 'medium', 16 for anything else.
   */
  size?: Size
  classNames?: ClassNames
  /**
   * Identifies the card's main area; the title's own test id is derived from it.
   */
  dataTestId?: string
}

export type AdditionalMessageProps = {
  message?: string
  icon?: string
  iconProps?: Partial<QVIconProps>
  labelProps?: LabelSettings
}

export type BottomAction = {
  /** Unique within a card. */
  label: string
  onPress?: () => void
  /**
   * When the actions are stacked as lines, one without an icon gets a chevron; side by side it
   * gets none.
   */
  Icon?: QVButtonProps['Icon']
  colorTheme?: string
  disabled?: boolean
  loading?: boolean
}

/**
 * What the card hands to a `BackgroundImage` component. The component has to apply `style`,
 * because the absolute positioning that keeps it out of the layout comes through it.
 */
type BackgroundProps = { height: number | string; width: number | string; style: StyleProp<ViewStyle> }

export type QVActionCardProps = HeaderProps & {
  children?: ReactNode
  /**
   * Concerns the left and right insets only; the space below the body stays.
   */
  withBodyPadding?: boolean
  /** Makes the whole card pressable. */
  mainAction?: (() => void) | null | false
  BackgroundImage?: ComponentType<BackgroundProps>
  backgroundHeight?: number | string
  backgroundWidth?: number | string
  additionalMessage?: AdditionalMessageProps | null
  bottomActions?: readonly BottomAction[]
  bottomActionsVariant?: 'default' | 'redirection' | (string & {})
  /**
   * Also blocks presses on the whole card, even under a strategy that shows no placeholders.
   */
  loading?: boolean
  /** Replaces the card's own placeholders whole. */
  loadingProps?: QVSkeletonLoaderProps & { strategy?: 'root' | 'internal' | (string & {}) }
  surfaceElevation?: number
}
