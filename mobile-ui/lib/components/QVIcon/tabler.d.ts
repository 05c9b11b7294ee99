/** The package types only its root, which must not be imported. */
declare module '@tabler/icons-react-native/*' {
  import type { ComponentType } from 'react'
  import type { StyleProp, ViewStyle } from 'react-native'

  const Icon: ComponentType<{
    size?: string | number
    width?: string | number
    height?: string | number
    color?: string
    fill?: string
    stroke?: string
    strokeWidth?: string | number
    opacity?: number
    style?: StyleProp<ViewStyle>
  }>
  export default Icon
}
