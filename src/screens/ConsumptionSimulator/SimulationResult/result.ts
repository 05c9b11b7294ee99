/** What a simulation has come to, against the month that it started from. */
import type { ConsumptionItemData } from '@app/components/billEstimate'
import { asLabel, formatNumberNoDecimals } from '@app/components/formatting'
import { t } from '@app/i18n'
import type { ConsumptionCategory } from '@app/services/smartConsumptionService'

import { sumUsage } from '../simulation'

const UNIT = 'kWh'

const write = (value: number) => asLabel(formatNumberNoDecimals(value))

export type ConsumptionStats = {
  /** In percent of the reference, without a sign. */
  consumption: number
  type: 'aumentaría' | 'disminuiría'
  positiveSimulation: boolean
}

export function getConsumptionStats(reference = 0, simulated = 0): ConsumptionStats {
  const share = reference ? 1 - simulated / reference : -simulated
  return {
    // A half is rounded before the sign is dropped.
    consumption: Math.abs(Math.round(100 * share)),
    type: simulated > reference ? 'aumentaría' : 'disminuiría',
    positiveSimulation: simulated < reference,
  }
}

export const getSimulationItems = (
  reference: number,
  simulated: number,
  positiveSimulation: boolean,
): ConsumptionItemData[] => [
  {
    id: 0,
    Icon: `asset-ConsumptionSimulator-${positiveSimulation ? 'simulationResult' : 'simulationResultNegative'}`,
    value: write(simulated),
    label: t('ConsumptionSimulator:simulation'),
    unit: UNIT,
  },
  {
    id: 1,
    Icon: 'asset-ConsumptionSimulator-referenceConsumption',
    value: write(reference),
    label: t('ConsumptionSimulator:referenceConsumption'),
    unit: UNIT,
  },
]

/** What adds and what takes away is told by category: inside of one, they cancel each other out. */
export const getConsumptions = (reference: number, categories: readonly ConsumptionCategory[]) => [
  {
    label: t('ConsumptionSimulator:addedAppliances'),
    value: sumUsage(categories.filter(({ usage = 0 }) => usage > 0)),
    unit: UNIT,
  },
  {
    label: t('ConsumptionSimulator:subtractedAppliances'),
    value: sumUsage(categories.filter(({ usage = 0 }) => usage < 0)),
    unit: UNIT,
  },
  { label: t('ConsumptionSimulator:referenceConsumption'), value: reference, unit: UNIT },
]

export const hasTipsInSelectedCategories = (categories: readonly ConsumptionCategory[] = []) =>
  categories.some(({ selections }) => selections?.some(({ appliance }) => appliance.tips?.length))
