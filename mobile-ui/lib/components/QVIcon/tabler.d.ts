/** The package types only its root, which must not be imported. */
declare module '@tabler/icons-react-native/*' {
  import type { ComponentType } from 'react'
  import type { SvgProps } from 'react-native-svg'

  const Icon: ComponentType<SvgProps & { size?: string | number }>
  export default Icon
}
