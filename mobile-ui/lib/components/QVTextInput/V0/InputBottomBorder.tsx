import { View } from 'react-native'

import { useTheme } from '@kit/theme'

import { getStateColors } from './looks'
import type { TextInputV0Props, Variant } from './types'

type Props = Pick<TextInputV0Props, 'value'> & { error: boolean; focused: boolean; variant: Variant }

/** The line under the filled and the standard field. Its room is kept, so that nothing moves on focus. */
export function InputBottomBorder({ error, focused, variant }: Props) {
  const theme = useTheme()
  const look = theme.QVTextInput?.[variant]
  const { frame } = getStateColors(theme, look, { disabled: false, error, focused })

  return (
    <View style={{ height: 2 }}>
      <View style={{ height: focused ? 2 : 1, backgroundColor: frame }} />
    </View>
  )
}
