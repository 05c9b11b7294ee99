import { View } from 'react-native'

import { QVLabel } from '../QVLabel'
import { Surface } from '../Surface'
import { useTheme } from '../theme'

export type AvatarProps = {
  text?: string
  avatarSize?: number
  avatarColor?: string
  textColor?: string
  textVariant?: string
}

/** The initial of a name in a coloured circle. */
export function Avatar({
  text = '',
  avatarSize = 64,
  avatarColor,
  textColor = 'dark',
  textVariant = 'title1',
}: AvatarProps) {
  const { colors } = useTheme()
  // By character, not by unit: a name may begin with one that takes two.
  const [initial] = text.trim()

  return (
    <Surface elevation={1} style={{ borderRadius: avatarSize / 2 }}>
      <View
        style={{
          width: avatarSize,
          height: avatarSize,
          borderRadius: avatarSize / 2,
          alignItems: 'center',
          justifyContent: 'center',
          backgroundColor: avatarColor ?? colors.primary,
        }}
      >
        <QVLabel numberOfLines={1} colorTheme={textColor} variant={textVariant}>
          {initial}
        </QVLabel>
      </View>
    </Surface>
  )
}
