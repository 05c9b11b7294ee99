import dayjs from 'dayjs'

import { hasPeriodFinished } from '@app/components/charts/functions'
import type { PeriodOption } from '@app/components/charts/smartHistory'
import { FORMAT_DATE, METRICS, type PeriodConsumption } from '@app/services/consumptionTypes'

/** Their past periods have no amounts that could be told apart. */
export const excludedRates = ['T1 - General', 'T1 - Residencial', 'T1R', 'T1G']

export const isInvalidPeriodForRate = (rate: string | undefined, period?: PeriodConsumption): boolean =>
  excludedRates.includes(rate ?? '') && hasPeriodFinished(period)

export type DataTypeOption = { id: string; type: string; label: string; disabled?: boolean }

/** What can be shown of a period. */
export const dataTypeOptions = (rate?: string, period?: PeriodConsumption): DataTypeOption[] => [
  { id: METRICS.ENERGY, type: METRICS.ENERGY, label: 'Energía' },
  { id: METRICS.POWER, type: METRICS.POWER, label: 'Potencia' },
  { id: METRICS.CARBON_FOOTPRINT, type: METRICS.ENERGY, label: 'Huella' },
  {
    id: METRICS.BALANCE,
    type: METRICS.BALANCE,
    label: 'Importe',
    disabled: isInvalidPeriodForRate(rate, period),
  },
]

/** The one that contains today. */
export function selectCurrentPeriod(periods: readonly PeriodOption[]): PeriodOption | undefined {
  const today = dayjs().format(FORMAT_DATE)
  return periods.find(
    ({ start_date = '', end_date = '' }) => start_date && start_date <= today && end_date >= today,
  )
}

/** The period's days, in more detail where its history has them; those of another period stay out. */
export function withHistory(period: PeriodOption, history?: PeriodConsumption | null): PeriodOption {
  const { start_date = '', end_date = '' } = period
  const detailed = (history?.days ?? []).filter(({ day }) => day >= start_date && day <= end_date)
  if (detailed.length === 0) return period
  const days = new Map([...(period.days ?? []), ...detailed].map((record) => [record.day, record]))
  return { ...period, days: [...days.values()].toSorted((one, other) => one.day.localeCompare(other.day)) }
}
