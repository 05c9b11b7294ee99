/*
 * Draws pulsing bars in the shape of a card whose content isn't there yet. usePulse runs one
 * looping animation, and its opacity is shared by the bars, so they fade in step. The options
 * decide which bars appear: those for the title's comment, the subtitle and the right side need
 * withTitle as well, while the children's bar stands on its own.
 */
import { useEffect, useState } from 'react'
import { Animated, type DimensionValue, Easing, StyleSheet, View } from 'react-native'
import { verticalScale, WINDOW_WIDTH } from '@kit'

import { createPanelStyle } from '@app/components/Card/styles'
import { AppColors } from '@app/components/theme/colors'

import type { SkeletonOptions } from './types'

/**
 * A whole pulse in ms, there and back, so each half takes 750.
 */
const DURATION = 1500
/**
 * Widths are shares of the window: at 350 wide, the title gets 350 / 1.75 = 200 and the children's
 * bar 350 / 1.15, about 304.
 */
const TITLE_WIDTH = WINDOW_WIDTH / 1.75
const TITLE_HEIGHT = verticalScale(16)
const TITLE_COMMENT_WIDTH = WINDOW_WIDTH / 2
const TITLE_COMMENT_HEIGHT = verticalScale(13)
const SUBTITLE_COMMENT_WIDTH = WINDOW_WIDTH / 2
const SUBTITLE_COMMENT_HEIGHT = verticalScale(16)
const RIGHT_CONTENT_WIDTH = WINDOW_WIDTH / 6
const CHILDREN_CONTENT_WIDTH = WINDOW_WIDTH / 1.15
const CHILDREN_CONTENT_HEIGHT = verticalScale(35)

/** One pulse drives all bars of a placeholder. */
const usePulse = () => {
  // Kept in state so that renders share one value; a new one each time would restart the effect.
  const [pulse] = useState(() => new Animated.Value(0))
  useEffect(() => {
    const half = { duration: DURATION / 2, easing: Easing.inOut(Easing.ease), useNativeDriver: true }
    const animation = Animated.loop(
      Animated.sequence([
        Animated.timing(pulse, { toValue: 1, ...half }),
        Animated.timing(pulse, { toValue: 0, ...half }),
      ]),
    )
    animation.start()
    // The loop has no end of its own, so it must be stopped on unmount.
    return () => animation.stop()
  }, [pulse])
  // Turns the pulse round: 0 is full opacity, 1 is 0.45, and halfway is 0.725.
  return pulse.interpolate({ inputRange: [0, 1], outputRange: [1, 0.45] })
}

export function CardSkeleton(options: SkeletonOptions) {
  const opacity = usePulse()
  const bar = (width: DimensionValue, height: number) => (
    <Animated.View style={[styles.bar, { width, height, opacity, backgroundColor: AppColors.light04 }]} />
  )
  // The three options lead to the same single bar beside the title.
  const hasRightBar =
    options.withRightContent || options.withRightBottomContent || options.withRightMiddleContent

  // Later styles win, so the option styles must follow the panel's to undo its margin, background
  // or shadow.
  return (
    <View
      style={[
        createPanelStyle(),
        options.withOnPress && styles.pressable,
        options.withNoTopMargin && styles.noTopMargin,
        options.withOutCartStyle && styles.plain,
      ]}
    >
      <View style={styles.column}>
        {options.withTitle ? (
          <>
            <View style={styles.row}>
              {bar(TITLE_WIDTH, TITLE_HEIGHT)}
              {hasRightBar ? bar(RIGHT_CONTENT_WIDTH, TITLE_HEIGHT) : null}
            </View>
            {options.withTitleComment ? bar(TITLE_COMMENT_WIDTH, TITLE_COMMENT_HEIGHT) : null}
            {options.withSubtitle ? bar(SUBTITLE_COMMENT_WIDTH, SUBTITLE_COMMENT_HEIGHT) : null}
          </>
        ) : null}
        {options.withChildren && !options.withCollapsible
          ? bar(
              options.withChildrenWidth ?? CHILDREN_CONTENT_WIDTH,
              options.withChildrenHeight ?? CHILDREN_CONTENT_HEIGHT,
            )
          : null}
      </View>
    </View>
  )
}

/**
 * maxWidth holds back bars that are sized by the window when the card's inner width is smaller.
 */
const styles = StyleSheet.create({
  bar: { borderRadius: 4, maxWidth: '100%' },
  column: { flex: 1, gap: 8 },
  row: { flexDirection: 'row', justifyContent: 'space-between', gap: 8 },
  pressable: { alignItems: 'center' },
  noTopMargin: { marginTop: 0 },
  plain: { backgroundColor: 'transparent', borderRadius: 0, elevation: 0, shadowOpacity: 0 },
})
