import type { ComponentType, FC } from 'react'
import { View } from 'react-native'

import { Loading, type LoadingProps } from '../Loading'

/** Draws a spinner in place of a component for as long as `isLoading` says so of its properties. */
export function withLoading<Props extends object>(
  isLoading: (props: Props) => boolean,
  loadingProps?: LoadingProps,
) {
  return function LoadableWrapper(Component: ComponentType<Props>): FC<Props> {
    return function Loadable(props: Props) {
      return isLoading(props) ? <LoadingComponent {...loadingProps} /> : <Component {...props} />
    }
  }
}

function LoadingComponent({ style, color, size, message, messageStyle, thickness }: LoadingProps) {
  return (
    <View style={{ flex: 1, alignItems: 'center', justifyContent: 'center' }}>
      <Loading
        color={color}
        message={message}
        messageStyle={messageStyle}
        size={size}
        style={style}
        thickness={thickness}
      />
    </View>
  )
}
