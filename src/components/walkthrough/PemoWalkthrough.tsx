/** The short tour that introduces the assistant, from the top bar to the profile. */
import { useIsFocused } from '@react-navigation/native'
import { type ReactNode, useEffect, useEffectEvent, useRef } from 'react'
import { Image, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'

import { AppColors } from '@app/components/theme/colors'
import { UtilityConfiguration } from '@app/config'
import { t } from '@app/i18n'
import { navigationRef } from '@app/navigation/navigationRef'
import type { RouteName } from '@app/navigation/routes'
import { userConfigStorage } from '@app/services/storage'
import { useAppSelector } from '@app/store/hooks'
import { QVButton, QVLabel } from '@kit'

import { walkthrough } from './service'
import { WalkthroughPlace } from './WalkthroughPlace'

const ASSISTANT = 'assistant'
const START_DELAY = 300

const { enabled, parameters } = UtilityConfiguration.pemoChatbot
const { steps } = parameters.walkthrough
const isOffered = enabled && parameters.walkthrough.enabled && steps.length > 0

type CardProps = {
  /** Counted from 1. */
  step: number
  stepsConfig?: readonly { title: string; description: string; imageSource?: string }[]
  next?: () => void
  stop?: () => void
  /** Runs before the tour moves on or ends. */
  onGoNextStep?: () => void
  containerStyle?: StyleProp<ViewStyle>
}

/** What the tour says at one of its steps. */
export function PemoWalkthrough({
  step,
  stepsConfig = steps,
  next,
  stop,
  onGoNextStep,
  containerStyle,
}: CardProps) {
  const userId = useAppSelector((state) => state.auth.currentUser?.id)
  const current = stepsConfig[step - 1]
  const isLast = step === stepsConfig.length

  const handlePress = () => {
    onGoNextStep?.()
    if (!isLast) {
      next?.()
      return
    }
    stop?.()
    // Where it can't be stored, the tour is offered again on a later visit.
    userConfigStorage.setPemoWalkthrough('true', userId).catch(() => undefined)
  }

  return (
    <View
      accessibilityViewIsModal
      style={[styles.card, { backgroundColor: AppColors.light01 }, containerStyle]}
    >
      <QVLabel withMarkdown colorTheme="dark" weight="medium">
        {current?.title}
      </QVLabel>
      <QVLabel withMarkdown colorTheme="gray" variant="small">
        {current?.description}
      </QVLabel>
      {current?.imageSource ? (
        <Image resizeMode="contain" source={{ uri: current.imageSource }} style={styles.picture} />
      ) : null}
      <View style={styles.footer}>
        <QVLabel colorTheme="dark" variant="small">{`${step} de ${stepsConfig.length}`}</QVLabel>
        <QVButton colorTheme="dark" size="small" variant="text" onPress={handlePress}>
          {t(isLast ? 'App:done' : 'App:next')}
        </QVButton>
      </View>
    </View>
  )
}

type StepProps = {
  step: number
  /** Where the step's button leads. */
  leadsTo: RouteName
  containerStyle?: StyleProp<ViewStyle>
  /** What the step points at. */
  children?: ReactNode
}

/** A place of a screen that the assistant's tour stops at. */
export function PemoStep({ step, leadsTo, containerStyle, children }: StepProps) {
  const isFocused = useIsFocused()
  return (
    <WalkthroughPlace
      tour={ASSISTANT}
      order={step}
      isActive={isOffered && isFocused}
      overlay={({ next, stop }) => (
        <PemoWalkthrough
          step={step}
          next={next}
          stop={stop}
          onGoNextStep={() => navigationRef.navigate(leadsTo)}
          containerStyle={containerStyle}
        />
      )}
    >
      {children}
    </WalkthroughPlace>
  )
}

/** Starts the tour for whoever has never seen it, once nothing else stands over the screen. */
export function useAssistantTour(isShown: boolean): void {
  const isFocused = useIsFocused()
  const userId = useAppSelector((state) => state.auth.currentUser?.id)
  const hasAccounts = useAppSelector((state) => state.account.accounts.length > 0)
  const isBusy = useAppSelector(
    ({ account, news }) => account.loadingGetAccount || account.inAccountSelector || news.newsVisible,
  )
  const hasStarted = useRef(false)
  const start = useEffectEvent(() => {
    if (walkthrough.isRunning()) return
    hasStarted.current = true
    walkthrough.start(ASSISTANT)
  })

  const isReady = isOffered && isShown && isFocused && hasAccounts && !isBusy
  useEffect(() => {
    if (!isReady || hasStarted.current) return
    let hasLeft = false
    let timer: ReturnType<typeof setTimeout> | undefined
    const check = async () => {
      // Any answer counts as seen, also that it can't be read: better no tour than one at every visit.
      const seen = await userConfigStorage.getPemoWalkthrough(userId).catch(() => 'true')
      if (!hasLeft && !seen) timer = setTimeout(start, START_DELAY)
    }
    void check()
    return () => {
      hasLeft = true
      clearTimeout(timer)
    }
  }, [isReady, userId])
}

const styles = StyleSheet.create({
  card: {
    position: 'absolute',
    bottom: '45%',
    width: '85%',
    alignSelf: 'center',
    gap: 8,
    padding: 20,
    borderRadius: 4,
  },
  picture: { alignSelf: 'center', width: 300, maxWidth: '100%', height: 180, borderRadius: 8 },
  footer: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
})
