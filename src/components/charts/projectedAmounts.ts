/** What is read out of a projection: the running period, and the settlements that it is billed in. */
import dayjs from 'dayjs'

import { t } from '@app/i18n'
import {
  BIMESTRAL_SPAN,
  CONSUMPTION_TYPES,
  type ConsumptionProjection,
  type ConsumptionType,
  DAY_MONTH_DATE,
  METRICS,
  type PeriodConsumption,
  TOTAL,
} from '@app/services/consumptionTypes'
import { capitalize } from '@common/text'

import { getMetricByType } from './consumptionRecords'

const { CURRENT_CONSUMPTION, PROJECTED_CONSUMPTION } = CONSUMPTION_TYPES

const getTotal = (
  record: PeriodConsumption | undefined,
  list: ConsumptionType,
  metric: string,
  type: string = TOTAL,
) => {
  const total = getMetricByType(record, list, metric, type)
  return total && typeof total.value === 'number' ? total.value : undefined
}

/** A settlement that is over has no projection any more. */
const getExpected = (settlement: PeriodConsumption | undefined, metric: string, type?: string) =>
  settlement?.projected_consumption?.length
    ? getTotal(settlement, PROJECTED_CONSUMPTION, metric, type)
    : getTotal(settlement, CURRENT_CONSUMPTION, metric)

/** Some backends have names of their own for the energy and for what is projected of it. */
export const getProjectedEnergyAmount = (
  settlement?: PeriodConsumption,
  metric: string = METRICS.ENERGY,
  type?: string,
) => getExpected(settlement, metric, type)
export const getProjectedMoneyAmount = (settlement?: PeriodConsumption) =>
  getExpected(settlement, METRICS.BALANCE)

/** Where bills come every month, only the next one counts. */
export function readProjection({ periods: [current, previous] = [] }: ConsumptionProjection, span: string) {
  const settlements = current?.settlements ?? []
  return {
    current,
    settlements: span === BIMESTRAL_SPAN ? settlements : settlements.slice(0, 1),
    accumulated: getTotal(current, CURRENT_CONSUMPTION, METRICS.ENERGY),
    projected: getTotal(current, PROJECTED_CONSUMPTION, METRICS.ENERGY),
    target: getTotal(current, CURRENT_CONSUMPTION, METRICS.CONSUMPTION_TARGET),
    lastConsumption: getTotal(previous?.settlements?.[0], CURRENT_CONSUMPTION, METRICS.ENERGY),
  }
}

export const getFormattedMonth = (date?: string): string =>
  date ? capitalize(dayjs(date).format('MMMM')) : ''

export const getPeriodTitle = (date?: string): string =>
  date
    ? t('ConsumptionProjection:periodTitle', {
        month: getFormattedMonth(date),
        year: dayjs(date).format('YYYY'),
      })
    : ''

/** Both ends counted. */
export const getAmountOfDays = (start?: string, end?: string): number =>
  Math.max(0, dayjs(end).diff(dayjs(start), 'day') + 1)

export const writeRange = (start?: string, end?: string): string =>
  [start, end].map((day) => dayjs(day).format(DAY_MONTH_DATE)).join(' - ')
