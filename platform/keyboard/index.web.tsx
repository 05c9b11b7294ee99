import type { ReactNode } from 'react'
import { View, type StyleProp, type ViewStyle } from 'react-native'

type Props = { style?: StyleProp<ViewStyle>; children?: ReactNode }

/** A browser moves the page itself when the keyboard opens. */
export const KeyboardProvider = ({ children }: { children?: ReactNode }) => children

export const KeyboardAvoider = ({ style, children }: Props) => <View style={style}>{children}</View>
