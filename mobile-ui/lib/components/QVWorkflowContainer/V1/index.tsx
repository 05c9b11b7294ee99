/*
 * Draws the workflow as a whole screen: top bar, scrolling body with the header and content, and
 * the bar of buttons below it. Hooks supply the safe area, the keyboard's state and the scroll
 * reset. The two buttons are filtered before drawing, because the lower bar exists only if at
 * least one is left.
 */
import { isValidElement, useContext, useEffect, useRef, useState } from 'react'
import { Keyboard, ScrollView, View } from 'react-native'

import { SafeAreaInsetsContext } from 'react-native-safe-area-context'

import { KeyboardAvoider } from '@platform/keyboard'

import { QVTopbar } from '../../QVTopbar'
import { QVWizard } from '../../QVWizard'
import { useTheme } from '../../theme'
import { mergeMultipleStyles } from '../../utils/style'
import type { ScreenProps, WorkflowButton } from '../types'
import { useExit } from '../useExit'
import { BottomActions } from './BottomActions'
import { Header } from './Header'
import { layoutStyles } from './styles'

const NO_INSETS = { top: 0, bottom: 0 }

/** Only some systems announce the keyboard before it comes; elsewhere this stays false. */
function useKeyboardAnnounced(): boolean {
  const [announced, setAnnounced] = useState(false)
  // Runs once on mounting; the cleanup removes both listeners, so that neither sets state after
  // the screen has gone.
  useEffect(() => {
    const shown = Keyboard.addListener('keyboardWillShow', () => setAnnounced(true))
    const hidden = Keyboard.addListener('keyboardWillHide', () => setAnnounced(false))
    return () => {
      shown.remove()
      hidden.remove()
    }
  }, [])
  return announced
}

/**
 * Absent, false, hidden and ready-made buttons all come out as undefined: this version draws its
 * buttons from properties only.
 */
const drawnButton = (button: ScreenProps['nextButton']): WorkflowButton | undefined =>
  button && !isValidElement(button) && !button.hidden ? button : undefined

/** The container's second version: a whole screen with a top bar, a scrolling body and labelled buttons. */
export function ScreenWorkflow({
  currentStep,
  stepsCount,
  topbar,
  topSafeAreaDisabled = false,
  stages,
  currentStage,
  tagline,
  title,
  subtitle,
  requiredFieldInfo,
  helpText,
  banner,
  useMarkdown,
  scrollable = true,
  scrollViewRef,
  stackedBottomActions,
  summary,
  message,
  style,
  onExit,
  wizardConfig,
  children,
  ...buttons
}: ScreenProps) {
  useExit(onExit)
  // The context is null without a provider; reading it directly allows that, where
  // useSafeAreaInsets would throw.
  const insets = useContext(SafeAreaInsetsContext) ?? NO_INSETS
  const keyboardAnnounced = useKeyboardAnnounced()
  const styles = mergeMultipleStyles(layoutStyles, useTheme().QVWorkflowContainer, style)
  const ownBody = useRef<ScrollView>(null)
  // A ref from the caller takes the place of the own one, so the scroll reset below works with
  // either.
  const body = scrollViewRef ?? ownBody
  // A step is read from its title on, however far down the one before it was left.
  useEffect(() => body.current?.scrollTo({ y: 0, animated: false }), [body, currentStep])

  const nextButton = drawnButton(buttons.nextButton)
  const returnButton = drawnButton(buttons.returnButton)

  // The bottom inset is dropped while the keyboard is up, as the keyboard covers that area: 34
  // becomes 0, then 34 again. Without a title there is no header, so the subtitle, banner and
  // other header texts aren't drawn. Message and summary likewise vanish with the last button.
  return (
    <KeyboardAvoider style={styles.layoutContainer}>
      <View style={[styles.container, topbar && !topSafeAreaDisabled && styles.topSafeArea(insets.top)]}>
        {topbar ? (
          <QVTopbar
            topbar={topbar}
            currentStage={currentStage}
            stages={stages}
            currentStep={currentStep}
            stepsCount={stepsCount}
          />
        ) : null}
        <ScrollView
          ref={body}
          keyboardShouldPersistTaps="handled"
          scrollEnabled={scrollable}
          style={styles.body}
          contentContainerStyle={styles.content}
        >
          {title ? (
            <Header
              tagline={tagline}
              title={title}
              subtitle={subtitle}
              requiredFieldInfo={requiredFieldInfo}
              helpText={helpText}
              banner={banner}
              useMarkdown={useMarkdown}
              style={style}
            />
          ) : null}
          {children}
        </ScrollView>
        {nextButton || returnButton ? (
          <BottomActions
            bottomSafeArea={keyboardAnnounced ? 0 : insets.bottom}
            message={message}
            nextButton={nextButton}
            returnButton={returnButton}
            stackedBottomActions={stackedBottomActions}
            summary={summary}
            style={style}
          />
        ) : null}
      </View>
      {wizardConfig?.enabled ? <QVWizard {...wizardConfig} /> : null}
    </KeyboardAvoider>
  )
}
