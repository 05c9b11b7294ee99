/*
 * Draws a floating button in one of two forms, chosen by whether there is a title: a long Button,
 * or an IconButton on a raised Surface. Both get the same fill, with the theme's main colour as
 * the default, and both sit in an animated view that takes the caller's style.
 */
import { Animated, type GestureResponderEvent, type StyleProp, type ViewStyle } from 'react-native'

import { Button } from '../Button'
import { DEFAULT_ICON_SIZE, type IconProps } from '../Icon'
import { ICON_MARGIN, IconButton } from '../IconButton'
import type { LabelProps } from '../Label'
import { Surface } from '../Surface'
import { useTheme } from '../theme'
import { moderateHorizontalScale } from '../utils/scale'

export const ACTION_BUTTON_ELEVATION = 4
export const ACTION_BUTTON_DEFAULT_SIZE = moderateHorizontalScale(24)
export const ACTION_BUTTON_DEFAULT_MARGIN = moderateHorizontalScale(24)

export type ActionButtonProps = {
  onPress: (event: GestureResponderEvent) => void
  /**
   * Without a name the round form shows 'add', while the long form has no icon.
   */
  icon?: string
  moreIconProps?: Partial<IconProps>
  /** Makes it a long button with round ends. */
  title?: string
  size?: number
  iconMargin?: number
  /**
   * For the icon of the round form. The long form leaves the colour of its title and icon to
   * Button.
   */
  color?: string
  backgroundColor?: string
  effectColor?: string
  lowerCase?: boolean
  labelProps?: LabelProps
  buttonContentStyle?: StyleProp<ViewStyle>
  /** May hold animated values, to move or fade the button. */
  style?: Animated.WithAnimatedValue<StyleProp<ViewStyle>>
}

/** A round button that floats above the content. */
export function ActionButton({
  onPress,
  icon,
  moreIconProps,
  title,
  size = ACTION_BUTTON_DEFAULT_SIZE,
  iconMargin = ACTION_BUTTON_DEFAULT_MARGIN,
  color = 'white',
  backgroundColor,
  effectColor,
  lowerCase,
  labelProps,
  buttonContentStyle,
  style,
}: ActionButtonProps) {
  const { colors } = useTheme()
  // The radius is half of the icon plus its margin: a size of 30 and a margin of 10 give 20. If
  // both are 0 the sum is falsy, and the default icon measures are used instead.
  const fill = {
    backgroundColor: backgroundColor || colors.primary,
    borderRadius: (size + iconMargin) / 2 || (DEFAULT_ICON_SIZE + ICON_MARGIN) / 2,
  }
  return (
    <Animated.View style={style}>
      {title ? (
        <Button
          containerStyle={fill}
          contentStyle={[!!size && { height: size }, buttonContentStyle]}
          icon={icon ? { ...moreIconProps, name: icon } : undefined}
          labelProps={labelProps}
          lowerCase={lowerCase}
          title={title}
          onPress={onPress}
        />
      ) : (
        <Surface elevation={ACTION_BUTTON_ELEVATION} style={fill}>
          <IconButton
            {...moreIconProps}
            color={color}
            effectColor={effectColor}
            iconMargin={iconMargin}
            name={icon || 'add'}
            size={size}
            onPress={onPress}
          />
        </Surface>
      )}
    </Animated.View>
  )
}
