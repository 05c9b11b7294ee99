/*
 * Makes a glyph pressable by centring an Icon in a round Touchable. The touch area is larger than
 * the glyph by a margin, and small buttons also react to touches just outside their edge. The
 * spoken label is derived from the glyph's name unless the caller passes another.
 */
import type { AccessibilityProps, GestureResponderEvent, StyleProp, ViewStyle } from 'react-native'

import { DEFAULT_ICON_SIZE, Icon, type IconProps } from '../Icon'
import { getIconLabel } from '../QVIcon/accessibility'
import { Touchable } from '../Touchable'
import { verticalScale } from '../utils/scale'

/** The ring of touch area around the glyph. */
export const ICON_MARGIN = verticalScale(8)

/**
 * `style` and `dataTestId` are taken out of the icon's props because here they belong to the touch
 * area; the glyph's own style is `iconStyle`.
 */
export type IconButtonProps = Omit<IconProps, 'style' | 'dataTestId'> &
  AccessibilityProps & {
    onPress: (event: GestureResponderEvent) => void
    /** Added to `size` to give the side of the round touch area. */
    iconMargin?: number
    disabled?: boolean
    effectColor?: string
    iconStyle?: StyleProp<ViewStyle>
    style?: StyleProp<ViewStyle>
    dataTestId?: string
  }

export function IconButton({
  name,
  onPress,
  type,
  color,
  size = DEFAULT_ICON_SIZE,
  width,
  height,
  fill,
  iconMargin = ICON_MARGIN,
  disabled = false,
  effectColor,
  iconStyle,
  style,
  dataTestId,
  ...accessibility
}: IconButtonProps) {
  // The touch slop below fills this side up to 44: a side of 32 gets (44 - 32) / 2 = 6 on each
  // edge, and from 44 on it gets 0.
  const side = size + iconMargin
  return (
    <Touchable
      accessibilityLabel={getIconLabel(name)}
      {...accessibility}
      borderless
      disabled={disabled}
      effectColor={effectColor}
      hitSlop={Math.max(0, (44 - side) / 2)}
      style={[
        { width: side, height: side, borderRadius: side / 2, alignItems: 'center', justifyContent: 'center' },
        style,
      ]}
      testID={dataTestId}
      onPress={onPress}
    >
      <Icon
        color={color}
        fill={fill}
        height={height}
        name={name}
        size={size}
        style={iconStyle}
        type={type}
        width={width}
      />
    </Touchable>
  )
}
