/*
 * Stacks a picture, a block of texts, the caller's children and up to two buttons in one centred
 * column. Props that `QVStatusMessage` does not take out itself are gathered in `header` and
 * passed on to `Header`, which gets its colours from `getLook` and nests the icon's circle in a
 * banner. While loading, an indicator replaces the picture, but texts, children and buttons stay.
 */
import type { ComponentType, ReactNode } from 'react'
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native'

import { QVButton, type QVButtonProps } from '../QVButton'
import { QVIcon, type QVIconProps } from '../QVIcon'
import { QVLabel, type QVLabelProps } from '../QVLabel'
import { QVLoading } from '../QVLoading'
import { useTheme } from '../theme'
import { GradientView } from './GradientView'
import { COLOR_THEMES, getLook } from './themes'

export { COLOR_THEMES as STATUS_MESSAGE_COLOR_THEMES } from './themes'

type HeaderProps = {
  /**
   * Any string is accepted; one that `getLook` does not know leaves circle and banner without a
   * colour.
   */
  colorTheme?: string
  /** Colours the banner behind the icon. */
  showBanner?: boolean
  icon?: string
  iconProps?: Partial<QVIconProps>
  /** Takes the place of the icon. */
  HeaderComponent?: ComponentType
  /**
   * `container` styles the outermost view and is read by `QVStatusMessage`; `Header` itself reads
   * only `banner`.
   */
  style?: { container?: StyleProp<ViewStyle>; banner?: StyleProp<ViewStyle> }
}

export type QVStatusMessageProps = HeaderProps & {
  /**
   * Does not affect the loading indicator, which is shown even when this is false.
   */
  showHeader?: boolean
  /** A loading indicator in place of the header. */
  loading?: boolean
  title?: string
  titleProps?: Partial<QVLabelProps>
  description?: string
  descriptionProps?: Partial<QVLabelProps>
  helpText?: string
  helpTextProps?: Partial<QVLabelProps>
  children?: ReactNode
  /**
   * The handler decides whether the button exists; a text without a handler draws nothing.
   */
  primaryAction?: () => void
  primaryActionText?: string
  /**
   * Spread after the defaults, so an `onPress` in here replaces `primaryAction`, which still has
   * to be set for the button to appear.
   */
  primaryActionProps?: Partial<QVButtonProps>
  secondaryAction?: () => void
  secondaryActionText?: string
  secondaryActionProps?: Partial<QVButtonProps>
}

function Header({
  colorTheme = COLOR_THEMES.DEFAULT,
  showBanner = true,
  icon = 'IconInfoCircle',
  iconProps,
  HeaderComponent,
  style,
}: HeaderProps) {
  const { Palette } = useTheme()
  const look = getLook(colorTheme, Palette)
  // The gradient goes to one of the two nested boxes: to the banner when it is shown, otherwise to
  // the circle. In the first case the circle stays clear, because `getLook` gives this theme no
  // circle colour.
  const gradient = colorTheme === COLOR_THEMES.GRADIENT ? Palette.identityGradient : undefined

  // A `HeaderComponent` replaces the circle along with the icon, while the banner around it stays.
  // The caller's banner style comes last in the list and so overrides the background chosen here.
  return (
    <GradientView
      colors={showBanner ? gradient : undefined}
      style={[styles.banner, { backgroundColor: showBanner ? look.banner : 'transparent' }, style?.banner]}
    >
      {HeaderComponent ? (
        <HeaderComponent />
      ) : (
        <GradientView
          colors={showBanner ? undefined : gradient}
          style={[styles.circle, { backgroundColor: look.circle }]}
        >
          <QVIcon colorTheme={look.icon} name={icon} {...iconProps} />
        </GradientView>
      )}
    </GradientView>
  )
}

/** What became of something: a picture, a few lines and what can be done next. */
export function QVStatusMessage({
  showHeader = true,
  loading = false,
  title,
  titleProps,
  description,
  descriptionProps,
  helpText,
  helpTextProps,
  children,
  primaryAction,
  primaryActionText,
  primaryActionProps,
  secondaryAction,
  secondaryActionText,
  secondaryActionProps,
  ...header
}: QVStatusMessageProps) {
  // One non-empty text is enough to draw the block of texts, and all three labels are then
  // rendered. Without any of them the block is left out, so it adds no extra gap to the column;
  // the row of actions works the same way.
  return (
    <View style={[styles.container, header.style?.container]}>
      {loading ? <QVLoading loading /> : null}
      {showHeader && !loading ? <Header {...header} /> : null}
      {title || description || helpText ? (
        <View style={styles.texts}>
          <QVLabel variant="title3" weight="medium" style={styles.text} {...titleProps}>
            {title}
          </QVLabel>
          <QVLabel colorTheme="gray" variant="body" style={styles.text} {...descriptionProps}>
            {description}
          </QVLabel>
          <QVLabel colorTheme="gray" variant="small" style={styles.text} {...helpTextProps}>
            {helpText}
          </QVLabel>
        </View>
      ) : null}
      {children}
      {primaryAction || secondaryAction ? (
        <View style={styles.actions}>
          {primaryAction ? (
            <QVButton colorTheme="primary" onPress={primaryAction} {...primaryActionProps}>
              {primaryActionText}
            </QVButton>
          ) : null}
          {secondaryAction ? (
            <QVButton variant="text" onPress={secondaryAction} {...secondaryActionProps}>
              {secondaryActionText}
            </QVButton>
          ) : null}
        </View>
      ) : null}
    </View>
  )
}

/**
 * A radius beyond half of 56 still gives a circle, and `GradientView` clips a gradient to it.
 */
const styles = StyleSheet.create({
  container: { alignItems: 'center', gap: 24, width: 'auto' },
  banner: { width: '100%', padding: 12, alignItems: 'center', justifyContent: 'center' },
  circle: { width: 56, height: 56, borderRadius: 100, alignItems: 'center', justifyContent: 'center' },
  texts: { alignItems: 'center', gap: 8 },
  text: { textAlign: 'center' },
  actions: { alignItems: 'center', gap: 8 },
})
