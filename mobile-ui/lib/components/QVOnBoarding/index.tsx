/*
 * Runs an onboarding: pictures fill the background, and a card at the bottom shows the page's
 * texts or, when opened, `InnerComponent`. A press either turns the page, opens the card or calls
 * `onLastPagePress`. Page turns and card moves follow the same pattern: disable the button, fade
 * out, change the React state when the animation ends, and let an effect on that state fade the
 * new content in. `textOpacity` covers the texts alone, `contentOpacity` whatever the card holds.
 */
import { useState, type ComponentType } from 'react'
import { StyleSheet, View, type ImageStyle, type StyleProp, type ViewStyle } from 'react-native'

import Animated, {
  interpolate,
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withTiming,
} from 'react-native-reanimated'
import { scheduleOnRN } from 'react-native-worklets'

import { useEffectOnlyOnUpdates } from '../hooks/useEffectOnlyOnUpdates'
import { QVRoundView } from '../QVRoundView'
import { moderateVerticalScale } from '../utils/scale'
import { CardContent, type CardContentStyles } from './CardContent'
import { Pictures, type Page } from './Pictures'

/**
 * `handleCloseCard` leads back to the last page's texts, since opening the card leaves `page` as
 * it was.
 */
export type InnerComponentProps = { handleCloseCard: () => void; onLastPagePress?: () => void }

export type QVOnBoardingProps = {
  pages?: readonly Page[]
  /** What the card holds once the last page's button has opened it. */
  InnerComponent?: ComponentType<InnerComponentProps>
  onLastPagePress?: () => void
  nextButtonLabel?: string
  lastButtonLabel?: string
  initialCardIsOpen?: boolean
  styles?: {
    animationDuration?: number
    /** The card's height closed and open, as shares of the component's. */
    heightRange?: readonly [string, string]
    viewPager?: StyleProp<ImageStyle>
    roundViewOuterContainer?: StyleProp<ViewStyle>
    roundViewInnerContainer?: StyleProp<ViewStyle>
    cardContent?: CardContentStyles
  }
}

const DEFAULT_DURATION = 200

/** Full pictures, one a page, with their texts on a card that can open at the end. */
export function QVOnBoarding({
  pages = [],
  InnerComponent,
  onLastPagePress,
  nextButtonLabel = 'Siguiente',
  lastButtonLabel = 'Comenzar',
  initialCardIsOpen = false,
  styles = {},
}: QVOnBoardingProps) {
  // Without an `InnerComponent` an open card would have nothing to show. The result seeds both
  // `isOpen` and `cardHeight`, so the first render is already at its final height.
  const startsOpen = initialCardIsOpen && InnerComponent !== undefined
  const [page, setPage] = useState(0)
  const [isOpen, setIsOpen] = useState(startsOpen)
  const [disabled, setDisabled] = useState(false)
  const textOpacity = useSharedValue(1)
  const contentOpacity = useSharedValue(1)
  const cardHeight = useSharedValue(startsOpen ? 1 : 0)
  // `||` also turns a duration of 0 into the default of 200 ms.
  const timing = { duration: styles.animationDuration || DEFAULT_DURATION }

  const turnPage = () => {
    // Runs on the React Native side after the fade, so the texts are swapped while they can't be
    // seen. The button stays disabled until the new texts have faded in, which keeps a quick
    // second press from skipping a page.
    const turn = () => setPage((current) => current + 1)
    setDisabled(true)
    textOpacity.set(withTiming(0, timing, () => scheduleOnRN(turn)))
  }
  useEffectOnlyOnUpdates(() => {
    const enable = () => setDisabled(false)
    textOpacity.set(withTiming(1, timing, () => scheduleOnRN(enable)))
  }, [page])

  // The height starts half a duration after the fade. With 200 ms the content is gone at 200, the
  // card moves from 100 to 300, and `finish` swaps the content at 300, while its opacity is still
  // 0.
  const changeCardHeight = (height: 0 | 1) => {
    const finish = () => {
      setIsOpen(height === 1)
      setDisabled(false)
    }
    setDisabled(true)
    contentOpacity.set(withTiming(0, timing))
    cardHeight.set(
      withDelay(
        timing.duration / 2,
        withTiming(height, timing, () => scheduleOnRN(finish)),
      ),
    )
  }
  // Second half of `changeCardHeight`: the content it faded out comes back once `isOpen` has
  // changed.
  useEffectOnlyOnUpdates(() => {
    contentOpacity.set(withTiming(1, timing))
  }, [isOpen])

  // With no pages this is 0 >= -1, so the button has the last label and acts as on a last page.
  const isLastPage = page >= pages.length - 1
  const handlePress = () => {
    if (!isLastPage) turnPage()
    else if (InnerComponent) changeCardHeight(1)
    else onLastPagePress?.()
  }

  // '30%' and '60%' become 30 and 60, because `interpolate` needs numbers; halfway through, the
  // card is 45% high.
  const [closed, open] = (styles.heightRange ?? ['30%', '60%']).map(Number.parseFloat)
  const heightStyle = useAnimatedStyle(() => ({
    height: `${interpolate(cardHeight.get(), [0, 1], [closed, open])}%`,
  }))
  const contentStyle = useAnimatedStyle(() => ({ opacity: contentOpacity.get() }))

  return (
    <View style={own.expand}>
      <Pictures pages={pages} page={page} style={styles.viewPager} />
      <QVRoundView
        animatedStyle={heightStyle}
        styles={{
          outerContainer: [own.roundViewOuterContainer, styles.roundViewOuterContainer],
          innerContainer: [own.roundViewInnerContainer, styles.roundViewInnerContainer],
        }}
      >
        <Animated.View style={[own.animatedView, contentStyle]}>
          {isOpen && InnerComponent ? (
            <InnerComponent handleCloseCard={() => changeCardHeight(0)} onLastPagePress={onLastPagePress} />
          ) : (
            <CardContent
              buttonTitle={isLastPage ? lastButtonLabel : nextButtonLabel}
              currentPage={pages[page]}
              disabled={disabled}
              opacity={textOpacity}
              styles={styles.cardContent}
              onPress={handlePress}
            />
          )}
        </Animated.View>
      </QVRoundView>
    </View>
  )
}

const own = StyleSheet.create({
  expand: { flex: 1, overflow: 'hidden' },
  roundViewOuterContainer: { flex: 0, position: 'absolute', bottom: 0, left: 0, right: 0 },
  roundViewInnerContainer: {
    justifyContent: 'space-between',
    paddingHorizontal: moderateVerticalScale(20),
    paddingBottom: moderateVerticalScale(20),
  },
  animatedView: { flex: 1, justifyContent: 'space-between' },
})
