/** Registered values that have a limit: a maximum that is charged beyond, or a minimum that is charged below. */
import { getCurrentPeriod } from '../../record'
import type { SmartBill } from '../../types'

export const VARIANT = { PENALTY: 'penalty', EXCEEDED: 'exceeded', DEFAULT: 'default' } as const

type Part = 'registered' | 'limit' | 'excess'

export type ProgressBarConcept = {
  id: string | number
  title: string
  tooltip?: string
  /** The limit is a minimum. */
  min?: boolean
  data: Record<Part, { magnitude: string; label: string }>
  /** The concept is for rates that contain one of these. */
  accountConditions: { rate: string }[]
  banner?: string
  doubleBanner?: string
}

export type ExceededItem = Omit<ProgressBarConcept, 'data'> &
  Record<Part, { label: string; value: number }> & {
    unit: string
    isExceeded: boolean
    variant: (typeof VARIANT)[keyof typeof VARIANT]
    progressValue: number
  }

export function getInfo(concepts: readonly ProgressBarConcept[], bill: SmartBill): ExceededItem[] {
  const rate = bill.client?.rate?.purchased
  const { consumptions = [] } = getCurrentPeriod(bill)
  return concepts
    .filter(
      ({ accountConditions }) => rate && accountConditions.some((condition) => rate.includes(condition.rate)),
    )
    .map(({ data, ...concept }) => {
      const find = (part: Part) => consumptions.find(({ magnitude }) => magnitude === data[part].magnitude)
      const read = (part: Part) => ({ label: data[part].label, value: find(part)?.value ?? 0 })
      const [registered, limit, excess] = [read('registered'), read('limit'), read('excess')]
      const isExceeded = excess.value > 0
      const isMeasured = limit.value > 0 && registered.value > 0
      const ratio = concept.min ? limit.value / registered.value : registered.value / limit.value
      return {
        ...concept,
        registered,
        limit,
        excess,
        isExceeded,
        unit: find('registered')?.unit ?? '',
        variant: !isExceeded ? VARIANT.DEFAULT : concept.min ? VARIANT.PENALTY : VARIANT.EXCEEDED,
        progressValue: isMeasured ? ratio : 0,
      }
    })
}

/** Of two exceeded concepts the second one speaks for both; more than two have no text of their own. */
export function getBannerText(items: readonly ExceededItem[], isRepeated: boolean): string | undefined {
  const exceeded = items.filter(({ isExceeded }) => isExceeded)
  if (exceeded.length === 1 && !isRepeated) return exceeded[0]?.banner
  if (exceeded.length === 2) return isRepeated ? exceeded[1]?.banner : exceeded[1]?.doubleBanner
  return undefined
}
