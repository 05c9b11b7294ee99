import { useIsFocused } from '@react-navigation/native'
import { StatusBar, type StatusBarStyle } from 'react-native'

/** The status bar of the screen in front: covered screens stay mounted and must not colour it. */
export function ScreenStatusBar({ color, barStyle }: { color: string; barStyle: StatusBarStyle }) {
  const isFocused = useIsFocused()
  return isFocused ? <StatusBar backgroundColor={color} barStyle={barStyle} /> : null
}
