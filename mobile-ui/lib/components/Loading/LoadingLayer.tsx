import { Animated, View } from 'react-native'

type Props = {
  index: 0 | 1
  size: number
  timer: Animated.Value
  inputRange: number[]
  outputRange: string[]
  indicatorColor: string
  thickness: number
}

/**
 * One arc of the ring. A half ring turns behind a window over one half of the circle, so what shows grows
 * and shrinks; the windows of the two layers touch, and both arcs read as one.
 */
export function LoadingLayer({
  index,
  size,
  timer,
  inputRange,
  outputRange,
  indicatorColor,
  thickness,
}: Props) {
  const half = size / 2
  const turn = timer.interpolate({ inputRange: [0, 1], outputRange: ['0deg', '720deg'] })
  const swing = timer.interpolate({ inputRange, outputRange })
  const windowTop = index === 0 ? 0 : half

  return (
    <Animated.View style={{ position: 'absolute', width: size, height: size, transform: [{ rotate: turn }] }}>
      <View style={{ position: 'absolute', top: windowTop, width: size, height: half, overflow: 'hidden' }}>
        <Animated.View
          style={{
            position: 'absolute',
            top: -windowTop,
            width: size,
            height: size,
            transform: [{ rotate: swing }],
          }}
        >
          <View style={{ width: size, height: half, overflow: 'hidden' }}>
            <View
              style={{
                width: size,
                height: size,
                borderColor: indicatorColor,
                borderRadius: half,
                borderWidth: thickness,
              }}
            />
          </View>
        </Animated.View>
      </View>
    </Animated.View>
  )
}
