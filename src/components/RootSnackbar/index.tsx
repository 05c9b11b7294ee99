import { useEffect, useState } from 'react'
import { Animated, StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { QVButton, QVIcon, QVLabel } from '@kit'

import { t } from '@app/i18n'
import { navigationRef } from '@app/navigation/navigationRef'
import { TEST_IDS } from '@app/navigation/testIds'
import { useAppDispatch, useAppSelector } from '@app/store/hooks'
import { actionCreators } from '@app/store/snackbar/actions'

import { DURATION, durationValues, easingValues, getBackgroundColor, getIcon } from './constants'

/** Above the tab bar, and above the main button that most screens have at their foot. */
const BOTTOM = 88
const SLIDE = 24

/** In ms. */
const READING_TIME = 1500

/** The usual colour of links can't be read on the bar's own. */
const markdownStyles = { link: { color: '#FFFFFF', textDecorationLine: 'underline' } } as const

/** The app's one message bar. */
export function Snackbar() {
  const dispatch = useAppDispatch()
  const insets = useSafeAreaInsets()
  const { alert, message, visible } = useAppSelector((state) => state.snackbar)
  // A message under a dialog can't be read, so its time begins when the dialog closes.
  const isCovered = useAppSelector(
    ({ alert: status, alertModal, news }) => status.visible || alertModal.visible || news.newsVisible,
  )
  const [progress] = useState(() => new Animated.Value(visible ? 1 : 0))

  useEffect(() => {
    const phase = visible ? 'entry' : 'exit'
    Animated.timing(progress, {
      toValue: visible ? 1 : 0,
      duration: durationValues[phase],
      easing: easingValues[phase],
      useNativeDriver: true,
    }).start()
  }, [progress, visible])

  useEffect(() => {
    if (!visible || isCovered) return
    const timer = setTimeout(() => dispatch(actionCreators.hide()), DURATION)
    return () => clearTimeout(timer)
  }, [dispatch, isCovered, message, visible])

  // Whoever goes on has read it. What was told while it led on has only just come, and stays.
  useEffect(() => {
    if (!visible) return
    const shownAt = Date.now()
    return navigationRef.container.addListener('state', () => {
      if (Date.now() - shownAt > READING_TIME) dispatch(actionCreators.hide())
    })
  }, [dispatch, message, visible])

  const translateY = progress.interpolate({ inputRange: [0, 1], outputRange: [SLIDE, 0] })
  const icon = getIcon(alert)

  return (
    <Animated.View
      accessibilityLiveRegion="assertive"
      aria-hidden={!visible}
      pointerEvents={visible ? 'auto' : 'none'}
      role="alert"
      style={[
        styles.bar,
        { backgroundColor: getBackgroundColor(alert), marginBottom: insets.bottom + BOTTOM },
        { opacity: progress, transform: [{ translateY }] },
      ]}
      testID={`${TEST_IDS.snackbar.container}.${alert}`}
    >
      {icon ? <QVIcon name={icon} colorTheme="light" shade="01" /> : null}
      <View style={styles.message}>
        <QVLabel
          withMarkdown
          variant="small"
          colorTheme="light"
          shade="01"
          numberOfLines={10}
          markdownStyles={markdownStyles}
        >
          {message}
        </QVLabel>
      </View>
      <QVButton
        size="large"
        variant="text"
        colorTheme="negative"
        disabled={!visible}
        onPress={() => dispatch(actionCreators.hide())}
        dataTestId={TEST_IDS.snackbar.button}
      >
        {t('Snackbar:dismiss').toUpperCase()}
      </QVButton>
    </Animated.View>
  )
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 56,
    marginHorizontal: 16,
    paddingLeft: 16,
    paddingVertical: 4,
    borderRadius: 12,
    boxShadow: '0px 6px 20px rgba(7, 37, 49, 0.25)',
  },
  message: { flex: 1, paddingVertical: 8 },
})
