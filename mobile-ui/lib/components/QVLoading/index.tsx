import type { ReactNode } from 'react'
import { View, type ImageSourcePropType } from 'react-native'

import { Loading, type LoadingProps } from '../Loading'
import { AnimatedCircles } from './AnimatedCircles'

export type QVLoadingProps = LoadingProps & {
  /** Shows the indicator in place of the children. */
  loading?: boolean
  children?: ReactNode
  /** Three dots on a full panel instead of the spinner. */
  useUtilityLoading?: boolean
  /** Above the three dots. */
  Logo?: ImageSourcePropType
  /** Keeps the children mounted, hidden, while the spinner shows. */
  preventUnmount?: boolean
}

function Spinner({
  loading = false,
  children,
  preventUnmount = false,
  style,
  message,
  color,
  size,
  thickness,
  messageStyle,
}: QVLoadingProps) {
  return (
    <>
      {loading && (
        <Loading
          color={color}
          message={message}
          messageStyle={messageStyle}
          size={size}
          style={[{ alignSelf: 'center', justifyContent: 'center' }, style]}
          thickness={thickness}
        />
      )}
      {preventUnmount ? (
        <View style={{ display: loading ? 'none' : 'flex' }}>{children}</View>
      ) : (
        !loading && children
      )}
    </>
  )
}

/** Content, or a loading indicator for as long as it is being fetched. */
export function QVLoading({ useUtilityLoading = false, ...props }: QVLoadingProps) {
  return useUtilityLoading ? <AnimatedCircles {...props} /> : <Spinner {...props} />
}
