/*
 * Draws one page's title and description in a view that fades, and below it a button that stays
 * out of the fade. The state belongs to the caller, who animates `opacity` and decides through
 * `disabled` when a press counts. Without a `currentPage` the labels are empty, but the button is
 * still there.
 */
import { StyleSheet, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native'

import Animated, { useAnimatedStyle, type SharedValue } from 'react-native-reanimated'

import { QVButton } from '../QVButton'
import { QVLabel } from '../QVLabel'

export type CardContentStyles = {
  textContainer?: StyleProp<ViewStyle>
  title?: StyleProp<TextStyle>
  description?: StyleProp<TextStyle>
}

type Props = {
  currentPage?: { title?: string; description?: string }
  opacity: SharedValue<number>
  buttonTitle: string
  onPress: () => void
  disabled: boolean
  styles?: CardContentStyles
}

/** The texts of the current page and the button that leads on. */
export function CardContent({ currentPage, opacity, buttonTitle, onPress, disabled, styles = {} }: Props) {
  // The shared value is read inside the animated style, so a fade needs no new render.
  const fade = useAnimatedStyle(() => ({ opacity: opacity.get() }))
  return (
    <>
      <Animated.View style={[styles.textContainer, fade]}>
        <QVLabel variant="subtitle1" weight="bold" style={styles.title}>
          {currentPage?.title}
        </QVLabel>
        <QVLabel style={styles.description}>{currentPage?.description}</QVLabel>
      </Animated.View>
      <View style={own.action}>
        <QVButton variant="text" size="large" disabled={disabled} onPress={onPress}>
          {buttonTitle}
        </QVButton>
      </View>
    </>
  )
}

const own = StyleSheet.create({ action: { alignSelf: 'flex-end' } })
