/** How the parts of the record are found: its periods, what they consumed, and what was read of the meter. */
import { stringCompare, stringToCompareWithoutAccentsInclusive as isSameName } from '@common/collections'

import type { BillPeriod, Consumption, ReadingPeriod, SmartBill } from './types'

export const CONSUMPTION_TYPES = { TOTAL: 'total', DAILY: 'diario' } as const
export const ENERGY_TYPES = { ACTIVE: 'Energía activa', REACTIVE: 'Energía reactiva' } as const
export const POWER_TYPES = {
  REGISTERED: 'Potencia registrada',
  PURCHASED: 'Potencia convenida',
  EXCEEDED: 'Potencia excedida',
} as const
export const POWER_FACTORS = { COSINE_PHI: 'Coseno fi', TANGENT_PHI: 'Tangente fi' } as const
export const PERIODICITY = { MONTHLY: 'MENSUAL', BIMONTHLY: 'BIMESTRAL' } as const
export const READING_MOMENTS = { INITIAL: 'inicio', FINAL: 'fin' } as const

/** What a period or a consumption is read as that the record doesn't have. */
type Missing<T> = Partial<T>

export const getCurrentPeriod = (bill: SmartBill): Missing<BillPeriod> =>
  bill.periods?.find(({ current }) => current) ?? {}

const isYearBefore = (period: Missing<BillPeriod>, other: Missing<BillPeriod>) =>
  period.number !== undefined &&
  period.number === other.number &&
  Number(period.year) === Number(other.year) - 1

/** The same period of the year before. */
export function getLastYearPeriod(bill: SmartBill): Missing<BillPeriod> {
  const current = getCurrentPeriod(bill)
  return bill.periods?.find((period) => isYearBefore(period, current)) ?? {}
}

export const areSamePeriods = (one: Missing<BillPeriod>, other: Missing<BillPeriod>): boolean =>
  one.number !== undefined && one.number === other.number && one.year === other.year

/** The oldest first. */
export const comparePeriods = (one: BillPeriod, other: BillPeriod): number =>
  Number(one.year) - Number(other.year) || Number(one.number) - Number(other.number)

export const getSavingsPercentage = ({ additional_information }: Missing<BillPeriod>): number | undefined =>
  additional_information?.savings_percentage ?? undefined

export const isBimonthly = ({ settlements }: Missing<BillPeriod>): boolean =>
  settlements?.periodicity === PERIODICITY.BIMONTHLY

const findConsumption = (
  consumptions: Consumption[] | undefined,
  magnitude: string,
  type?: string,
): Missing<Consumption> =>
  consumptions?.find(
    (entry) => isSameName(entry.magnitude, magnitude) && (!type || isSameName(entry.type, type)),
  ) ?? {}

export const getCurrentConsumption = ({ settlements }: Missing<BillPeriod>, magnitude: string) =>
  findConsumption(settlements?.current?.consumptions, magnitude)

export const getRemainingConsumption = ({ settlements }: Missing<BillPeriod>, magnitude: string) =>
  findConsumption(settlements?.remaining?.[0]?.consumptions, magnitude)

export const getTotalConsumption = ({ consumptions }: Missing<BillPeriod>, magnitude: string) =>
  findConsumption(consumptions, magnitude, CONSUMPTION_TYPES.TOTAL)

export const getDailyConsumption = ({ consumptions }: Missing<BillPeriod>, magnitude: string) =>
  findConsumption(consumptions, magnitude, CONSUMPTION_TYPES.DAILY)

/** Rates tell the consumptions of a month apart, so a reading of two months counts as two equal ones. */
export function getMonthlyConsumption(period: Missing<BillPeriod>): number | undefined {
  const total =
    getTotalConsumption(period, ENERGY_TYPES.ACTIVE).value ??
    getCurrentConsumption(period, ENERGY_TYPES.ACTIVE).value
  return total !== undefined && isBimonthly(period) ? total / 2 : total
}

export type SettlementItem = {
  number: number
  days?: number
  value?: number
  unit?: string
  isCurrent: boolean
}

/** The settlements that the bill's period is divided into, each with the active energy that it charges. */
export function getSettlementItems(bill: SmartBill): SettlementItem[] {
  const period = getCurrentPeriod(bill)
  const { current, remaining: [other] = [] } = period.settlements ?? {}
  const items = [
    current && {
      ...getCurrentConsumption(period, ENERGY_TYPES.ACTIVE),
      number: current.number,
      days: current.days,
      isCurrent: true,
    },
    other && {
      ...getRemainingConsumption(period, ENERGY_TYPES.ACTIVE),
      number: other.number,
      days: other.days,
      isCurrent: false,
    },
  ]
  return items.filter((item) => item !== undefined).toSorted((one, next) => one.number - next.number)
}

export const getReadingPeriod = (bill: SmartBill, moment: string): Missing<ReadingPeriod> =>
  bill.reading_periods?.find((reading) => stringCompare(reading.moment, moment)) ?? {}

/** What the meter showed of the active energy. */
export const getMeterState = ({ records }: Missing<ReadingPeriod>): number | undefined =>
  records?.find(({ magnitude }) => isSameName(magnitude, ENERGY_TYPES.ACTIVE))?.value
