import type { ComponentProps, ReactNode } from 'react'
import type { ImageSourcePropType, ImageStyle, StyleProp, TextStyle, ViewStyle } from 'react-native'
import type { QVLabel } from '@kit'

import type { SkeletonOptions } from '@app/components/SkeletonLoaderWrapper/types'

type LabelProps = ComponentProps<typeof QVLabel>

export type CardProps = {
  title?: string
  boldTitle?: boolean
  /** The title takes one line instead of two. */
  shortTitle?: boolean
  customTitleNumberOfLines?: number
  customTitleProps?: Partial<LabelProps>
  titleTextStyle?: StyleProp<TextStyle>
  /** Stands right after the title, such as a help tooltip. */
  titleTooltipMessage?: ReactNode
  titleComment?: string
  shortTitleComment?: boolean
  subtitle?: string | boolean
  shortSubtitle?: boolean
  titleColor?: LabelProps['colorTheme']
  blue?: boolean
  /** A red dot before the title. */
  useBadge?: boolean
  titleStyle?: StyleProp<ViewStyle>
  withRightContainerStyle?: StyleProp<ViewStyle>
  leftIcon?: string
  leftIconColor?: LabelProps['colorTheme']
  leftIconType?: string
  leftImage?: ImageSourcePropType
  leftImageStyles?: StyleProp<ImageStyle>
  rightContent?: ReactNode
  rightBottomContent?: ReactNode
  rightMiddleContent?: ReactNode
  contentStyles?: StyleProp<ViewStyle>
  onPress?: (() => void) | false
  withoutArrow?: boolean
  /** The body hides behind the title, and a press opens and closes it. */
  collapsible?: boolean
  /** Whether it starts closed, which it does unless this is false. */
  isCollapsed?: boolean
  onPressCollapsible?: () => void
  /** Around the arrow that tells open from closed; `color` is the arrow's own. */
  iconStyle?: ViewStyle & { color?: string }
  withSocialRateBadge?: boolean
  cardBorderColor?: string
  cardLeftBorderColor?: string
  style?: StyleProp<ViewStyle>
  children?: ReactNode
  dataTestId?: string
  /** While true, placeholders of the same shape stand in the card's place. */
  loading?: boolean
  skeletonLoaders?: number
  skeletonOptions?: SkeletonOptions
  /** Height of the body's placeholder. */
  childrenHeight?: number
}
