/*
 * Draws a round avatar whose content depends on the text: its first letter, or a person icon when
 * the text is missing or blank. The sizes follow from the diameter unless given.
 */
import type { ComponentProps } from 'react'
import { type StyleProp, View, type ViewStyle } from 'react-native'

import { QVIcon, QVLabel, useTheme } from '@kit'
import { verticalScale } from '@kit/utils/scale'

type Props = {
  text?: string
  avatarColor?: string
  avatarSize?: number
  /**
   * Defaults to half the avatar's size, so 32 gives 16; used only when the icon is drawn.
   */
  iconSize?: number
  labelProps?: Omit<ComponentProps<typeof QVLabel>, 'children'>
  style?: StyleProp<ViewStyle>
}

/** A circle with the user's initial, or with a person when there is no name. */
export function AvatarProfile({
  text = '',
  avatarColor,
  avatarSize = verticalScale(64),
  iconSize = avatarSize / 2,
  labelProps,
  style,
}: Props) {
  const theme = useTheme()
  // Trimming comes first, so " lucía" gives "L" and a text of spaces gives an empty string, which
  // selects the icon.
  const initial = text.trim().charAt(0).toUpperCase()

  return (
    <View
      style={[
        {
          width: avatarSize,
          height: avatarSize,
          borderRadius: avatarSize / 2,
          alignItems: 'center',
          justifyContent: 'center',
          backgroundColor: avatarColor ?? theme.colors.primary,
        },
        style,
      ]}
    >
      {initial ? (
        <QVLabel
          weight="medium"
          numberOfLines={1}
          colorTheme={theme.avatarProfile?.textColor ?? 'accent'}
          {...labelProps}
        >
          {initial}
        </QVLabel>
      ) : (
        <QVIcon name="IconUser" size={iconSize} colorTheme="light" />
      )}
    </View>
  )
}
