import { useEffect, useState } from 'react'
import { Animated, type LayoutChangeEvent, StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { QVButton, QVLabel } from '@kit'

import { t } from '@app/i18n'
import { TEST_IDS } from '@app/navigation/testIds'
import { useAppDispatch, useAppSelector } from '@app/store/hooks'
import { actionCreators } from '@app/store/snackbar/actions'

import { DURATION, durationValues, easingValues, getBackgroundColor } from './constants'

/** Higher than any message, so that the bar is out of sight until it has been measured. */
const UNMEASURED = 9999

/** The app's one message bar. */
export function Snackbar() {
  const dispatch = useAppDispatch()
  const insets = useSafeAreaInsets()
  const { alert, message, visible } = useAppSelector((state) => state.snackbar)
  const [progress] = useState(() => new Animated.Value(visible ? 1 : 0))
  const [height, setHeight] = useState(UNMEASURED)

  useEffect(() => {
    const phase = visible ? 'entry' : 'exit'
    Animated.timing(progress, {
      toValue: visible ? 1 : 0,
      duration: durationValues[phase],
      easing: easingValues[phase],
      useNativeDriver: false,
    }).start()
  }, [progress, visible])

  useEffect(() => {
    if (!visible) return
    const timer = setTimeout(() => dispatch(actionCreators.hide()), DURATION)
    return () => clearTimeout(timer)
  }, [dispatch, message, visible])

  const backgroundColor = getBackgroundColor(alert)
  const slide = (from: number, to: number) =>
    progress.interpolate({ inputRange: [0, 1], outputRange: [from, to] })
  const handleLayout = ({ nativeEvent }: LayoutChangeEvent) => setHeight(nativeEvent.layout.height)

  return (
    <View
      aria-hidden={!visible}
      pointerEvents={visible ? 'box-none' : 'none'}
      style={{ marginBottom: insets.bottom }}
    >
      <Animated.View
        style={[styles.box, { backgroundColor, height: slide(0, height === UNMEASURED ? 0 : height) }]}
      >
        <Animated.View
          accessibilityLiveRegion="polite"
          onLayout={handleLayout}
          style={[styles.content, { backgroundColor, bottom: slide(-height, 0) }]}
          testID={`${TEST_IDS.snackbar.container}.${alert}`}
        >
          <View style={styles.message}>
            <QVLabel withMarkdown colorTheme="light" shade="01" numberOfLines={10}>
              {message}
            </QVLabel>
          </View>
          <QVButton
            size="large"
            variant="text"
            colorTheme="negative"
            onPress={() => dispatch(actionCreators.hide())}
            dataTestId={TEST_IDS.snackbar.button}
          >
            {t('Snackbar:dismiss').toUpperCase()}
          </QVButton>
        </Animated.View>
      </Animated.View>
    </View>
  )
}

const styles = StyleSheet.create({
  box: { overflow: 'hidden' },
  content: {
    position: 'absolute',
    left: 0,
    right: 0,
    flexDirection: 'row',
    alignItems: 'center',
    paddingLeft: 16,
    paddingVertical: 6,
    minHeight: 56,
  },
  message: { flex: 1 },
})
