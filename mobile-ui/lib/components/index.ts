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
export { byteToMegabyte } from './FileUtils'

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
export { Snackbar, type SnackbarProps } from './Snackbar'

// Surfaces and images
export { IconBadge, type IconBadgeProps } from './IconBadge'
export { ImageLabel, type ImageLabelProps } from './ImageLabel'
export { Modal, type ModalProps } from './Modal'
export { Overlay, type OverlayProps } from './Overlay'
export { QVImage, type QVImageProps } from './QVImage'
export { SeparatorBar } from './SeparatorBar'
export { Surface } from './Surface'
export { TransitionText, TransitionView } from './Transition'

// Buttons
export { ActionButton, type ActionButtonProps } from './ActionButton'
export { AvatarImage, type AvatarImageProps } from './AvatarImage'
export { Button, type ButtonProps } from './Button'
export { Dropdown, type DropdownProps, type DropdownItem } from './Dropdown'
export { ImageButton, type ImageButtonProps } from './ImageButton'
export { ImageIcon, type ImageIconProps } from './ImageIcon'
export { QVButton, type QVButtonProps } from './QVButton'
export { QVButtonGroup } from './QVButtonGroup'

// Inputs
export { Input, type InputProps } from './Input'
export { Picker, type PickerProps } from './Picker'
export { QVAutocomplete } from './QVAutocomplete'
export { QVBottomSheet, type QVBottomSheetProps } from './QVBottomSheet'
export { QVCBUInput } from './QVCBUInput'
export { QVCuit } from './QVCuit'
export { QVMenu, type QVMenuProps } from './QVMenu'
export { QVPasswordField } from './QVPasswordField'
export { QVPhoneInput } from './QVPhoneInput'
export { QVSearchField } from './QVSearchField'
export { QVSelect, type QVSelectProps } from './QVSelect'
export { QVTextArea } from './QVTextArea'
export { QVTextInput, type QVTextInputProps } from './QVTextInput'
export { QVValidation } from './QVValidation'

// Choice
export { CheckList, type CheckListProps, type CheckListOption } from './CheckList'
export { Checkbox, type CheckboxProps } from './Checkbox'
export { ImageRadio, type ImageRadioProps, type ImageRadioOption } from './ImageRadio'
export { QVCheckBox, type QVCheckBoxProps } from './QVCheckBox'
export { QVCheckList, type QVCheckListProps } from './QVCheckList'
export { QVRating } from './QVRating'
export { QVSelectableCard } from './QVSelectableCard'
export { QVSwitch } from './QVSwitch'
export { QVTabs, type QVTabsProps } from './QVTabs'
export { RadioButton, type RadioButtonProps } from './RadioButton'
export { RadioGroup, type RadioGroupProps, type RadioOption } from './RadioGroup'

// Files and photos
export { Capture } from './Capture'
export { FilePicker } from './FilePicker'
export { ImagePicker } from './ImagePicker'
export { MultipleFilePicker } from './MultipleFilePicker'
export { PhotoAlbum, type PhotoAlbumProps } from './PhotoAlbum'

// Display and steps
export { QVActionCard, type QVActionCardProps } from './QVActionCard'
export { QVBanner, type QVBannerProps } from './QVBanner'
export { QVDataCategory, type QVDataCategoryProps } from './QVDataCategory'
export { QVDataElement, type QVDataElementProps } from './QVDataElement'
export { QVDetailDrawer, type QVDetailDrawerProps } from './QVDetailDrawer'
export { QVModal, type QVModalProps } from './QVModal'
export { QVOnBoarding, type QVOnBoardingProps } from './QVOnBoarding'
export { QVProductItem, type QVProductItemProps } from './QVProductItem'
export { QVProgressBar } from './QVProgressBar'
export { QVRoundView, type QVRoundViewProps } from './QVRoundView'
export { QVSkeletonLoader, type QVSkeletonLoaderProps, type SkeletonLayout } from './QVSkeletonLoader'
export { QVStatus, type QVStatusProps } from './QVStatus'
export { QVStatusMessage, type QVStatusMessageProps } from './QVStatusMessage'
export { QVStepFeedback, type QVStepFeedbackProps } from './QVStepFeedback'
export { QVTracker, type QVTrackerProps } from './QVTracker'
export { QVWalkthroughStep, type QVWalkthroughStepProps } from './QVWalkthroughStep'
export { QVWorkflowContainer, type QVWorkflowContainerProps } from './QVWorkflowContainer'
export { RateChart, type RateChartProps, type RateStagesTypes } from './RateChart'

// Building pieces
export { Carousel, type CarouselProps, type CarouselHandle } from './Carousel'
export { Portal, PortalHost } from './Portal'
export { Touchable, type TouchableProps } from './Touchable'
export { TransformView, TransformOrigins, type TransformOrigin } from './TransformView'
