/*
 * Takes the current account and the rate table from the store and has `getRateStages` pick the
 * rates, limit and stages from them. While the table is absent an empty one is used, so the result
 * simply has no levels.
 */
import { useMemo } from 'react'

import { useConditions } from '@app/components/hooks'
import { UtilityConfiguration } from '@app/config'
import { useAppSelector } from '@app/store/hooks'

import { getRateStages, type RateStages } from './rates'

const { estimatedBillingCost, socialRateDiscount } = UtilityConfiguration.consumptionSimulator
/**
 * Kept outside the hook so that `useConditions` gets the same array on each render.
 */
const SOCIAL_RATE = [socialRateDiscount]

/** The rates of the current account. Screens that need them have to load them first. */
export function useRateStages(): RateStages {
  const account = useAppSelector((state) => state.account.currentAccount)
  const table = useAppSelector((state) => state.smartConsumption.consumptionLevels)
  const withSocialRate = useConditions(SOCIAL_RATE).length > 0

  return useMemo(
    () => getRateStages(table ?? [], account, { withEstimate: estimatedBillingCost.enabled, withSocialRate }),
    [table, account, withSocialRate],
  )
}
