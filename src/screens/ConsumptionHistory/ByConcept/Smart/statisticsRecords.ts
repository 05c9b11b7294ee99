/** The later generation's statistics, in the form that the charts of the first one read. */
import { isConcept } from '@app/components/charts/consumptionRecords'
import type { ConceptSelector } from '@app/config/types'
import type { ConsumptionConcept } from '@app/services/consumptionTypes'
import type { ConsumptionState } from '@app/store/consumption/types'

import type { Statistics } from '../../SmartMeter/Statistics/records'

type StatisticsTab = {
  /** The kind of day. */
  name?: string
  total?: number
  hours?: { hour: number; value: number }[]
  days?: { weekday: string; value: number }[]
  periods?: { period: string; value: number }[]
}

type SmartStatistics = (ConsumptionConcept & { statistics?: { type: string; tabs?: StatisticsTab[] }[] })[]

/** The first generation keeps a record in the same place. */
const isSmartStatistics = (held: ConsumptionState['statistics']): held is SmartStatistics =>
  Array.isArray(held)

/** By kind of day, with all days first. */
export function getStatisticsTabs(
  held: ConsumptionState['statistics'],
  concept: ConceptSelector,
  type: string,
): StatisticsTab[] {
  // Anything but an array yields no tabs. The check looks no deeper, so the shape of the elements
  // is assumed.
  if (!isSmartStatistics(held)) return []
  const found = held.find((one) => isConcept(one, concept))
  // The concept, its statistics, the type and the tabs may each be absent. Callers then get an
  // empty list and needn't check for undefined.
  return found?.statistics?.find((one) => one.type === type)?.tabs ?? []
}

export function toStatistics(tabs: readonly StatisticsTab[], unit: string): Statistics {
  // Keys a statistic by the tabs' names. A nameless first tab becomes 'all' and a later one takes
  // its index: tabs that are nameless, named 'x' and nameless give the keys all, x and 2. Of two
  // tabs with the same name, the later one wins.
  const byKind = (read: (tab: StatisticsTab) => unknown) =>
    Object.fromEntries(tabs.map((tab, index) => [tab.name ?? (index === 0 ? 'all' : index), read(tab)]))
  // The default turns an absent total into 0, so that each entry carries a number along with its
  // unit.
  const measured = (value = 0) => ({ value, unit })
  return [
    { type: 'daily_avg', statistic: byKind(({ total }) => measured(total)) },
    { type: 'weekly_avg', statistic: byKind(({ total }) => measured(total)) },
    {
      type: 'hourly_avg',
      statistic: byKind(({ hours = [] }) =>
        hours.map(({ hour, value }) => ({ hour, value: measured(value) })),
      ),
    },
    {
      type: 'weekday_avg',
      statistic: byKind(({ days = [] }) =>
        days.map(({ weekday, value }) => ({ weekday, value: measured(value) })),
      ),
    },
  ]
}
