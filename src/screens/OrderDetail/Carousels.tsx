/** What changes with the state of an order moves in from the left, and what it replaces leaves to the right. */
import { type ReactNode, useEffect, useState } from 'react'
import { Animated, StyleSheet, useWindowDimensions, View } from 'react-native'

import { QVAsset } from '@app/components/QVAsset'
import { QVBanner } from '@kit'

/**
 * Both are milliseconds: a changed id waits 1000, then moves for 800, so the new content stands in
 * place after 1800.
 */
const WAIT = 1000
const MOVE = 800

type Props = { id: number; draw: (index: number) => ReactNode; height?: number }

/**
 * `shown` lags behind `id` until the move is over, and while the two differ both are drawn. On a
 * window 400 wide the old content goes from 0 to 400 while the next one, at `position - width`,
 * goes from -400 to 0.
 */
function Carousel({ draw, height, id }: Props) {
  const { width } = useWindowDimensions()
  const [shown, setShown] = useState(id)
  const [position] = useState(() => new Animated.Value(0))

  useEffect(() => {
    if (id === shown) return undefined
    position.setValue(0)
    const move = Animated.timing(position, {
      delay: WAIT,
      duration: MOVE,
      toValue: width,
      useNativeDriver: true,
    })
    // Stopping the animation calls this as well, with `finished` false. `shown` must then stay as
    // it is, because its content hasn't been replaced yet.
    move.start(({ finished }) => {
      if (!finished) return
      setShown(id)
      position.setValue(0)
    })
    // A new id or a turned screen stops the move, and the effect starts over from 0, wait
    // included.
    return () => move.stop()
  }, [id, position, shown, width])

  return (
    <View style={[styles.window, { height }]}>
      <Animated.View style={{ transform: [{ translateX: position }] }}>{draw(shown)}</Animated.View>
      {id === shown ? null : (
        <Animated.View
          style={[styles.next, { transform: [{ translateX: Animated.subtract(position, width) }] }]}
        >
          {draw(id)}
        </Animated.View>
      )}
    </View>
  )
}

type ImageProps = { images: readonly (string | undefined)[]; currentIndex: number; height: number }

export function ImageCarousel({ currentIndex, height, images }: ImageProps) {
  const { width } = useWindowDimensions()
  const draw = (index: number) => (
    <QVAsset height={height} name={images[index]} resizeMode="cover" width={width} />
  )
  return <Carousel draw={draw} height={height} id={currentIndex} />
}

type BannerProps = { banners: readonly (string | undefined)[]; currentIndex: number }

export function BannerCarousel({ banners, currentIndex }: BannerProps) {
  // An index without a banner draws nothing, so a banner can also slide in where there was none.
  const draw = (index: number) =>
    banners[index] ? (
      <QVBanner
        colorTheme="information"
        icon={{ name: 'IconInfoCircle', colorTheme: 'accent' }}
        text={banners[index]}
      />
    ) : null
  return <Carousel draw={draw} id={currentIndex} />
}

/**
 * `next` is taken out of the layout to lie on the same spot as the shown content, from which its
 * offset is counted. The hidden overflow cuts off whatever is beside the window.
 */
const styles = StyleSheet.create({
  window: { overflow: 'hidden' },
  next: { position: 'absolute', top: 0, right: 0, left: 0 },
})
