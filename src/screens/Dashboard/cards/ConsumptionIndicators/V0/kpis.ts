/** The key figures of the card: which ones an account has, and how a consumption compares with the year before. */
import { applyConditions } from '@app/components/hooks/conditions'
import { AppColors } from '@app/components/theme/colors'
import type { KPIConfig } from '@app/config/types'
import { numberFormatter } from '@app/i18n/numbers'
import type { PeriodConsumption } from '@app/services/consumptionTypes'
import type { Account } from '@app/store/account/types'
import { valueOrDash } from '@common/text'

export const KPI = {
  ENERGY: 'Energy',
  CARBON_FOOTPRINT: 'CarbonFootprint',
  CONSUMPTION_TARGET: 'ConsumptionTarget',
} as const

/** In the periods of a smart meter; the first one has not begun. */
const CURRENT_SMART_LAST_PERIODS = 1
const SMART_LAST_CLOSED_PERIOD = 2

export const getCurrentSmartLastPeriods = (periods?: readonly PeriodConsumption[] | null) =>
  periods?.[CURRENT_SMART_LAST_PERIODS]
export const getLastClosedPeriod = (periods?: readonly PeriodConsumption[] | null) =>
  periods?.[SMART_LAST_CLOSED_PERIOD]

export const getAccountKPIs = (KPIs: readonly KPIConfig[], account?: Account | null): KPIConfig[] =>
  applyConditions(
    KPIs.filter(({ enabled }) => enabled),
    account,
    {},
  )

export type Variation = 'decreased' | 'increased' | 'isEqual'

export const configComparison = (variation: Variation) =>
  ({
    decreased: {
      bodyContainer: AppColors.semanticSuccess01,
      iconColor: AppColors.semanticSuccess05,
      colorTheme: 'success',
    },
    increased: {
      bodyContainer: AppColors.actionError01,
      iconColor: AppColors.actionError05,
      colorTheme: 'error',
    },
    isEqual: {
      bodyContainer: AppColors.actionAccent01,
      iconColor: AppColors.actionAccent05,
      colorTheme: 'accent',
    },
  })[variation]

type Comparison = { variation: Variation; percentage?: string }

function getVariation(current: number, previous: number): Variation {
  if (current === previous) return 'isEqual'
  return current > previous ? 'increased' : 'decreased'
}

/** Without a percentage when there is nothing to compare. */
export function getKPIConsumption(current?: number, previous?: number): Comparison {
  if (!current || !previous) return { variation: 'decreased' }
  const change = Math.abs(current / previous - 1) * 100
  return {
    variation: getVariation(current, previous),
    percentage: `${numberFormatter(change).format('0.00')}%`,
  }
}

/** A figure that isn't known is no zero. */
export const writeFigure = (value: number | undefined, unit: string): string =>
  `${valueOrDash(value === undefined ? value : numberFormatter(Math.round(value)).format('0,0.[00]'))} ${unit}`
