/*
 * Builds a higher-order component in two steps: first the loading test and the look, then the
 * component to wrap. While the test holds, placeholders are drawn in its place; otherwise it gets
 * its props unchanged. Count, options and container style may be plain values or functions of the
 * props, which resolve settles at each render.
 */
import type { ComponentType } from 'react'
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'

import { AppColors } from '@app/components/theme/colors'

import { CardSkeleton } from './CardSkeleton'
import { deriveOptions } from './deriveOptions'
import type { SkeletonOptions } from './types'

export { CardSkeleton } from './CardSkeleton'
export type { SkeletonOptions } from './types'

/** How many placeholders a list of records shows. */
export const DEFAULT_LOADERS = 5

/**
 * A function is always taken as one of the props, so Value itself can't be a function.
 */
type Given<Props, Value> = Value | ((props: Props) => Value)

const resolve = <Props, Value>(given: Given<Props, Value>, props: Props) =>
  typeof given === 'function' ? (given as (props: Props) => Value)(props) : given

/** Draws placeholders in a component's place while it is loading. */
export const SkeletonLoaderWrapper =
  <Props extends object>(
    isLoading: (props: Props) => boolean | undefined,
    count: Given<Props, number> = 1,
    options?: Given<Props, SkeletonOptions | undefined>,
    containerStyle?: Given<Props, StyleProp<ViewStyle>>,
    withoutOuterStyle = false,
  ) =>
  (Component: ComponentType<Props>) =>
    function WithSkeleton(props: Props) {
      // The component isn't mounted while loading: its effects start afterwards, and its state is
      // lost if loading begins again.
      if (!isLoading(props)) return <Component {...props} />

      const loaders = resolve(count, props)
      // Only null or undefined leads to options derived from the props; an empty object is used as
      // it is and draws no bars.
      const skeletonOptions = resolve(options, props) ?? deriveOptions(props)
      return (
        <View
          accessibilityState={{ busy: true }}
          style={
            loaders > 0 &&
            !withoutOuterStyle && [styles.outer, { backgroundColor: AppColors.background.appBackgroundColor }]
          }
        >
          <View style={resolve(containerStyle, props)}>
            {Array.from({ length: loaders }, (_, index) => (
              <CardSkeleton key={index} {...skeletonOptions} />
            ))}
          </View>
        </View>
      )
    }

const styles = StyleSheet.create({ outer: { height: '100%' } })
