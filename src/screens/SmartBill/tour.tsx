/** The guided tour over the tabs of the explanation and its button for questions. */
import { useIsFocused } from '@react-navigation/native'
import { useEffect, useEffectEvent } from 'react'

import {
  findWalkthrough,
  SMARTBILL,
  walkthrough,
  WalkthroughPlace,
  WalkthroughStep,
} from '@app/components/walkthrough'
import { UtilityConfiguration } from '@app/config'
import { userConfigStorage } from '@app/services/storage'
import { useAppSelector } from '@app/store/hooks'
import type { TourStopProps } from '@smart-bill/index'

const CARD = { bottom: '40%', left: '15%' } as const

/** Starts the tour for whoever has not finished it, once there is a bill to show. */
export function useSmartBillTour(isReady: boolean): void {
  const { enabled } = UtilityConfiguration.walkthrough
  const userId = useAppSelector((state) => state.auth.currentUser?.id)
  const start = useEffectEvent(() => {
    if (!walkthrough.isRunning()) walkthrough.start(SMARTBILL)
  })
  useEffect(() => {
    if (!enabled || !isReady) return
    let hasLeft = false
    const check = async () => {
      const seen = await userConfigStorage.getSmartBillWalkthrough(userId).catch(() => null)
      if (!hasLeft && seen !== 'true') start()
    }
    void check()
    return () => {
      hasLeft = true
    }
  }, [enabled, isReady, userId])
}

/** A place that the tour stops at, where the tenant has a step for it. */
export function TourStop({ name, ...place }: TourStopProps) {
  const isFocused = useIsFocused()
  const entry = findWalkthrough(SMARTBILL)
  const order = 1 + (entry?.steps ?? []).findIndex((step) => step.name === name)
  return (
    <WalkthroughPlace
      isActive={UtilityConfiguration.walkthrough.enabled && isFocused && order > 0}
      order={order}
      overlay={(props) => entry && <WalkthroughStep {...props} containerStyle={CARD} stepsConfig={entry} />}
      tour={SMARTBILL}
      {...place}
    />
  )
}
