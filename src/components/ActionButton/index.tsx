/*
 * Draws a pressable row with an optional icon, two texts and an icon at the right end.
 * ActionButton picks the colour themes, builds the content once and wraps it in a picture or a
 * plain view, inside a Pressable on a raised Surface. An icon given as a string goes to the kit's
 * QVIcon, while a drawing is created as a component with its size or colour passed in. No state is
 * kept here.
 */
import { createElement } from 'react'
import {
  ImageBackground,
  type ImageSourcePropType,
  type ImageStyle,
  Pressable,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native'

import type { Drawing } from '@app/components/AssetRegistry'
import { AppColors } from '@app/components/theme/colors'
import { QVIcon, QVLabel } from '@kit'
import type { QVIconProps } from '@kit/QVIcon'
import { Surface } from '@kit/Surface'

export const DEFAULT_LEFT_ICON_SIZE = 40
export const DEFAULT_RIGHT_ICON_SIZE = 24

/** The name of a kit icon, or a drawing. */
export type ActionIcon = string | Drawing

/**
 * mainContainer goes to two nested views, so a margin or padding in it counts twice; one that
 * should count once belongs in surface or touchable.
 */
export type ActionButtonStyle = {
  /** Both the card and the area that is pressed. */
  mainContainer?: StyleProp<ViewStyle>
  /**
   * Applied after mainContainer, so it wins on the card alone.
   */
  surface?: StyleProp<ViewStyle>
  /**
   * Wins over mainContainer on the pressed area, but the opacity of a press comes later still.
   */
  touchable?: StyleProp<ViewStyle>
  secondaryContainer?: StyleProp<ViewStyle>
  label?: StyleProp<TextStyle>
  subtitle?: StyleProp<TextStyle>
  rightIconStyle?: StyleProp<ViewStyle>
}

export type ActionButtonProps = {
  label?: string
  onPress?: () => void
  subtitle?: string
  LeftIcon?: ActionIcon
  leftIconSize?: number
  /** Draws a picture in the palette's colour instead of its own ones. */
  leftIconFill?: boolean
  /**
   * Reaches the left icon only when that is a name. It is spread last, so it can replace the size
   * and the theme, and a style in it replaces the margin towards the texts.
   */
  iconProps?: Partial<QVIconProps>
  /** An empty name for none. */
  RightIcon?: ActionIcon
  /**
   * Used only when the right icon is a drawing; a named one takes its colour from the theme.
   */
  rightIconColor?: string
  /**
   * Besides the picture, it makes the row at least 72 high instead of 56 and turns the right icon
   * light, unless rightIconColor is given for a drawing.
   */
  background?: ImageSourcePropType
  primary?: boolean
  elevation?: number
  disabled?: boolean
  dataTestId?: string
  style?: ActionButtonStyle
}

function LeftIcon({ LeftIcon: icon, leftIconSize, leftIconFill, iconProps }: ActionButtonProps) {
  const size = leftIconSize ?? DEFAULT_LEFT_ICON_SIZE
  if (!icon) return null
  if (typeof icon === 'string') {
    return <QVIcon colorTheme="neutral" name={icon} size={size} style={styles.leftIcon} {...iconProps} />
  }
  // Without the flag the fill is left out altogether, not passed as undefined, and the drawing
  // keeps its own colours.
  const fill = leftIconFill ? AppColors.actionNeutral05 : undefined
  return (
    <View style={styles.leftIcon}>
      {createElement(icon, { width: size, height: size, ...(fill && { fill }) })}
    </View>
  )
}

/** A row that leads somewhere: what it is, and a chevron. */
export function ActionButton(props: ActionButtonProps) {
  const { label, onPress, subtitle, background, dataTestId, style = {} } = props
  // The chevron stands in only when the prop is undefined.
  const { RightIcon = 'IconChevronRight', rightIconColor } = props
  const { disabled = false, elevation = 2, primary = true } = props

  const plainTheme = background ? 'light' : 'dark'
  // primary wins over the background: with a picture and primary left at true the texts are still
  // accent, and light needs primary set to false.
  const textTheme = primary ? 'accent' : plainTheme
  // Boolean turns a source of any kind into true or false, so the list holds either a style or
  // false, which React Native skips.
  const rowStyle = [styles.row, Boolean(background) && styles.pictured]

  const content = (
    <>
      <View style={[styles.texts, style.secondaryContainer]}>
        <LeftIcon {...props} />
        <View style={styles.column}>
          <QVLabel colorTheme={textTheme} style={style.label}>
            {label}
          </QVLabel>
          <QVLabel colorTheme={textTheme} style={style.subtitle} variant="small">
            {subtitle}
          </QVLabel>
        </View>
      </View>
      <View style={[styles.rightIcon, style.rightIconStyle]}>
        {typeof RightIcon === 'string' ? (
          <QVIcon
            colorTheme={background ? 'light' : 'neutral'}
            name={RightIcon}
            size={DEFAULT_RIGHT_ICON_SIZE}
          />
        ) : (
          createElement(RightIcon, {
            fill: rightIconColor ?? (background ? AppColors.light01 : AppColors.actionNeutral05),
          })
        )}
      </View>
    </>
  )

  return (
    <Surface elevation={elevation} style={[styles.card, style.mainContainer, style.surface]}>
      <Pressable
        accessibilityRole="button"
        disabled={disabled}
        style={({ pressed }) => [
          styles.card,
          style.mainContainer,
          style.touchable,
          pressed && styles.pressed,
        ]}
        testID={dataTestId}
        onPress={onPress}
      >
        {background ? (
          <ImageBackground
            imageStyle={styles.picture as ImageStyle}
            resizeMode="cover"
            source={background}
            style={rowStyle}
          >
            {content}
          </ImageBackground>
        ) : (
          <View style={rowStyle}>{content}</View>
        )}
      </Pressable>
    </Surface>
  )
}

/**
 * The right icon's box is a fixed 24 and clips what is larger. A drawing there gets no width or
 * height, so this is what keeps a big one from spilling out of the row.
 */
const styles = StyleSheet.create({
  card: { width: '100%', borderRadius: 8 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    width: '100%',
    minHeight: 56,
    paddingHorizontal: 16,
    paddingVertical: 12,
  },
  pictured: { minHeight: 72 },
  picture: { borderRadius: 8 },
  texts: { flexDirection: 'row', alignItems: 'center', flexShrink: 1 },
  column: { flexShrink: 1, gap: 2 },
  leftIcon: { marginRight: 16 },
  rightIcon: {
    width: 24,
    height: 24,
    borderRadius: 12,
    overflow: 'hidden',
    alignItems: 'center',
    justifyContent: 'center',
  },
  pressed: { opacity: 0.6 },
})
