import type { ComponentType, ReactNode } from 'react'
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { Loading, QVLabel } from '@kit'

import { AppColors } from '@app/components/theme/colors'

type RenderProps = { style?: StyleProp<ViewStyle>; message?: string }

/** A spinner that takes all the room there is. */
export function LoadingRender({ style, message }: RenderProps) {
  return (
    <View style={[styles.container, { backgroundColor: AppColors.white }, style]}>
      <Loading size={70} color={AppColors.actionNeutral05} />
      <QVLabel>{message}</QVLabel>
    </View>
  )
}

/** Draws its content once it has loaded. */
export function LoadingWrapper({
  loading,
  children,
  ...render
}: RenderProps & { loading: boolean; children?: ReactNode }) {
  return loading ? <LoadingRender {...render} /> : children
}

/** Keeps a component from mounting while its own properties say that it is loading. */
export const LoadableWrapper =
  <Props extends object>(isLoading: (props: Props) => boolean | undefined, style?: StyleProp<ViewStyle>) =>
  (Component: ComponentType<Props>) =>
    function Loadable(props: Props) {
      return isLoading(props) ? <LoadingRender style={style} /> : <Component {...props} />
    }

const styles = StyleSheet.create({
  container: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 16 },
})
