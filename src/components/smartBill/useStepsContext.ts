import { useMemo } from 'react'

import { useAppSelector } from '@app/store/hooks'

import { SmartBillContextValue } from './contextValue'

/** What the steps that explain a bill stand on: the app's own look, and the rate stages of the bill in the store. */
export function useStepsContext() {
  const rateStages = useAppSelector((state) => state.bill.billRateStages)
  return useMemo(
    () => ({
      ...SmartBillContextValue,
      config: {
        ...SmartBillContextValue.config,
        rateStages: Array.isArray(rateStages) ? rateStages : undefined,
      },
    }),
    [rateStages],
  )
}
