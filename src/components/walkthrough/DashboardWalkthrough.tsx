import { useIsFocused } from '@react-navigation/native'
import { useEffect, useEffectEvent, useRef } from 'react'

import { UtilityConfiguration } from '@app/config'
import { userConfigStorage } from '@app/services/storage'
import { useAppSelector } from '@app/store/hooks'

import { DASHBOARD } from './finish'
import { walkthrough } from './service'
import { WalkthroughPlace } from './WalkthroughPlace'
import { WalkthroughStep } from './WalkthroughStep'

/** The dashboard has scrolled to its top by then. */
const START_DELAY = 300

export const findWalkthrough = (name: string) =>
  UtilityConfiguration.walkthrough.walkthroughs.find((entry) => entry.name === name)

type Props = { scrollToTop: () => void }

/** The first step of the home screen's tour, which starts for whoever has not finished it. */
export function DashboardWalkthrough({ scrollToTop }: Props) {
  const entry = findWalkthrough(DASHBOARD)
  // Tenants that switch tours on for another screen may have nothing to say here.
  const hasText = entry?.steps.some(({ description, title }) => title || description) ?? false
  const enabled = UtilityConfiguration.walkthrough.enabled && hasText
  const isFocused = useIsFocused()
  const userId = useAppSelector((state) => state.auth.currentUser?.id)
  const hasAccounts = useAppSelector((state) => state.account.accounts.length > 0)
  // The tour waits for the news to be closed, which stand over the dashboard.
  const isCovered = useAppSelector((state) => state.news.newsVisible)
  /** Once for each time that the customer comes here: a tour that can't be marked as seen would never end. */
  const hasStarted = useRef(false)
  const start = useEffectEvent(() => {
    hasStarted.current = true
    walkthrough.start(DASHBOARD)
  })
  const prepare = useEffectEvent(scrollToTop)

  useEffect(() => {
    if (!isFocused) hasStarted.current = false
    if (!enabled || !isFocused || !hasAccounts || isCovered || hasStarted.current) return

    let timer: ReturnType<typeof setTimeout> | undefined
    let hasLeft = false
    const check = async () => {
      const seen = await userConfigStorage.getWalkthrough(userId).catch(() => null)
      if (hasLeft || seen === 'true') return
      prepare()
      timer = setTimeout(start, START_DELAY)
    }
    void check()
    return () => {
      hasLeft = true
      clearTimeout(timer)
    }
  }, [enabled, hasAccounts, isCovered, isFocused, userId])

  return (
    <WalkthroughPlace
      tour={DASHBOARD}
      order={1}
      isActive={enabled && isFocused}
      overlay={
        entry &&
        ((props) => (
          <WalkthroughStep {...props} stepsConfig={entry} containerStyle={{ bottom: '40%', left: '15%' }} />
        ))
      }
    />
  )
}
