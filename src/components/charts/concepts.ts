/** What the amount of a billed period is made of, as slices of a chart and rows of a table. */
import { AppColors } from '@app/components/theme/colors'
import { UtilityConfiguration } from '@app/config'
import { translate } from '@app/i18n'
import type { SmartBill } from '@app/services/billTypes'
import type { ConsumptionMetric } from '@app/services/consumptionTypes'

import { getConceptFill } from './functions'

export type ConceptEntry = {
  /** A concept that the app has a name for; others bring their own `label`. */
  type?: string
  label?: string
  value: number
  /** A colour, or the reference to a pattern that stands in the same drawing. */
  color?: string
}

/** The backend may send concepts that the app has no name for. */
export const nameOfConcept = ({ type, label }: Pick<ConceptEntry, 'label' | 'type'>): string =>
  type ? translate(`BillDetails:${type}Label`, label || '-') : label || '-'

export type ConceptBreakdown = { data?: ConceptEntry[]; total?: number }

/** What is read of a billed period of a smart meter. */
export type PeriodWithAmounts = {
  period?: number | string
  number?: string
  year?: number | string
  current_consumption?: ConsumptionMetric[]
}

const BILL_AMOUNT = 'bill_amount'
const TOTAL = 'total'

const getConceptColors = (): string[] => [
  AppColors.chartSolidVariant1,
  AppColors.chartSolidVariant2,
  AppColors.chartSolidVariant3,
  AppColors.chartSolidVariant4,
  AppColors.chartSolidVariant5,
]

/** Credits are no share of the amount, so they stand apart. */
export function smartBillData({ detail }: SmartBill): ConceptBreakdown {
  const colors = getConceptColors()
  const data = (detail?.concepts ?? [])
    .filter(({ total }) => total > 0)
    .map(({ title, total }, index) => ({
      label: title,
      value: total,
      color: colors[index % colors.length],
    }))
  return { data, total: detail?.total_amount }
}

const amountsOf = (period?: PeriodWithAmounts) =>
  period?.current_consumption
    ?.find(({ metric }) => metric === BILL_AMOUNT)
    ?.values?.flatMap(({ type, value }) => (typeof value === 'number' ? [{ type, value }] : []))

export const getBalanceData = (period?: PeriodWithAmounts): ConceptEntry[] | undefined =>
  amountsOf(period)
    ?.filter(({ type, value }) => type !== TOTAL && value > 0)
    .map((entry) => ({
      ...entry,
      color: getConceptFill(entry.type, UtilityConfiguration.charts.pieChart.useAccessiblePalette),
    }))

/** What is in the customer's favour; without it the concepts wouldn't add up to the total. */
export const getCredits = (period?: PeriodWithAmounts): ConceptEntry[] =>
  amountsOf(period)?.filter(({ type, value }) => type !== TOTAL && value < 0) ?? []

export const getBillCredits = ({ detail }: SmartBill): ConceptEntry[] =>
  (detail?.concepts ?? []).flatMap(({ title, total }) => (total < 0 ? [{ label: title, value: total }] : []))

export function getTotalBalance(period?: PeriodWithAmounts): number | undefined {
  const amounts = amountsOf(period)
  const total = amounts?.find(({ type }) => type === TOTAL)?.value
  return total || amounts?.reduce((sum, { value }) => sum + value, 0)
}

/** A bill's own concepts when there is a bill, else those of the period. */
export const dataMapper = (smartBill?: SmartBill | false, period?: PeriodWithAmounts): ConceptBreakdown =>
  smartBill ? smartBillData(smartBill) : { data: getBalanceData(period), total: getTotalBalance(period) }
