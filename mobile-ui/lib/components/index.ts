/** Everything that screens take from the kit. Inside the kit, components import each other's own modules. */
export {
  COLOR_SHADES,
  COLOR_THEMES,
  getDefaultColorShade,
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
export { TEST_ID_CONSTANTS } from './utils/testIds'
export { useEffectOnlyOnUpdates } from './hooks/useEffectOnlyOnUpdates'
export { useTogglableState } from './hooks/useTogglableState'
export { withLoading } from './withLoading'
export { isQVIcon } from './QVIcon'
export { analyticsUtils, generateFlowId } from './analytics'

// Text and icons
export { Icon, type IconProps } from './Icon'
export { IconButton, type IconButtonProps } from './IconButton'
export { InlineLink } from './InlineLink'
export { Label, type LabelProps } from './Label'
export { QVBadge } from './QVBadge'
export { QVIcon, type QVIconProps } from './QVIcon'
export { QVLabel, type QVLabelProps } from './QVLabel'

// Feedback
export { Loading, type LoadingProps } from './Loading'
export { QVLoading, type QVLoadingProps } from './QVLoading'
export { QVTooltip, type QVTooltipProps } from './QVTooltip'

// Surfaces and images
export { QVImage, type QVImageProps } from './QVImage'
export { SeparatorBar } from './SeparatorBar'
export { Surface } from './Surface'
export { TransitionText, TransitionView } from './Transition'

// Buttons
export { QVButton, type QVButtonProps } from './QVButton'

// Inputs
export { QVBottomSheet, type QVBottomSheetProps } from './QVBottomSheet'
export { QVMenu } from './QVMenu'
export { QVPasswordField } from './QVPasswordField'
export { QVSearchField } from './QVSearchField'
export { QVTextArea } from './QVTextArea'
export { QVTextInput, type QVTextInputProps } from './QVTextInput'
export { QVValidation } from './QVValidation'

// Choice
export { QVCheckBox } from './QVCheckBox'
export { QVCheckList, type QVCheckListProps } from './QVCheckList'
export { QVSwitch } from './QVSwitch'

// Files and photos

// Display and steps
export { QVBanner, type QVBannerProps } from './QVBanner'
export { QVModal, type QVModalProps } from './QVModal'
export { QVProgressBar } from './QVProgressBar'
export { QVWorkflowContainer, type QVWorkflowContainerProps } from './QVWorkflowContainer'

// Building pieces
export { Portal, PortalHost } from './Portal'
export { Touchable, type TouchableProps } from './Touchable'
