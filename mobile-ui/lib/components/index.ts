/** Everything that screens take from the kit. Inside the kit, components import each other's own modules. */
export {
  COLOR_SHADES,
  COLOR_THEMES,
  ThemeProvider,
  useTheme,
  withTheme,
  type ColorShade,
  type ColorTheme,
  type KitTheme,
  type MarkdownRule,
  type MarkdownRules,
  type Palette,
} from './theme'

export * from './utils/platform'
export * from './utils/scale'
export * from './utils/style'
export { getDefaultColorShade } from './theme/colors'
export { TEST_ID_CONSTANTS } from './utils/testIds'
export { useEffectOnlyOnUpdates } from './hooks/useEffectOnlyOnUpdates'
export { useTogglableState } from './hooks/useTogglableState'

export { QVBadge } from './QVBadge'
export { QVButton, type QVButtonProps } from './QVButton'
export { isQVIcon, QVIcon, type QVIconProps } from './QVIcon'
export { QVLabel, type QVLabelProps } from './QVLabel'

export { Loading, type LoadingProps } from './Loading'
export { QVLoading, type QVLoadingProps } from './QVLoading'
export { withLoading } from './withLoading'

export { Portal, PortalHost } from './Portal'
export { SeparatorBar } from './SeparatorBar'
export { Surface } from './Surface'
export { Touchable, type TouchableProps } from './Touchable'
export { TransitionText, TransitionView } from './Transition'

export { Icon, type IconProps } from './Icon'
export { IconButton, type IconButtonProps } from './IconButton'
export { Label, type LabelProps } from './Label'
export { QVImage, type QVImageProps } from './QVImage'
export { QVTooltip, type QVTooltipProps } from './QVTooltip'
