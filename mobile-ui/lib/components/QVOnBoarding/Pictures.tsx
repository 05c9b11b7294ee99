import { useEffect } from 'react'
import { Image, StyleSheet, type ImageSourcePropType, type ImageStyle, type StyleProp } from 'react-native'

import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated'

export type Page = {
  title?: string
  description?: string
  image?: { source?: ImageSourcePropType; style?: StyleProp<ImageStyle> }
}

type Props = { pages: readonly Page[]; page: number; style?: StyleProp<ImageStyle> }

/** The pages' pictures side by side; only `page` turns them, no finger does. */
export function Pictures({ pages, page, style }: Props) {
  // Shares of the row, which is as many times as wide as its container as there are pages.
  const share = 100 / Math.max(pages.length, 1)
  const position = useSharedValue(page)
  useEffect(() => {
    position.set(withTiming(page))
  }, [page, position])
  const turn = useAnimatedStyle(() => ({ transform: [{ translateX: `${-position.get() * share}%` }] }))

  return (
    <Animated.View style={[styles.row, { width: `${pages.length * 100}%` }, turn]}>
      {pages.map(({ title, description, image }) => (
        <Image
          key={`${title}${description}`}
          source={image?.source}
          style={[styles.picture, style, image?.style, { width: `${share}%` }]}
        />
      ))}
    </Animated.View>
  )
}

const styles = StyleSheet.create({
  row: { flex: 1, flexDirection: 'row' },
  picture: { height: '100%' },
})
