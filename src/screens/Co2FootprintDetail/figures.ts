/*
 * Turns a consumption into cards: one with its carbon weight and up to three with everyday
 * equivalents. Each is the consumption times a factor from the server's configuration.
 */
import { writeQuantity } from '@app/components/charts/smartHistory'
import { t, translate } from '@app/i18n'
import { numberFormatter } from '@app/i18n/numbers'
import type { ServerConfiguration } from '@app/store/utility/types'

export type CarbonFootprintCoefficients = NonNullable<ServerConfiguration['carbon_footprint']>

/** `title` stands over a large figure; a `sentence` has its figure in it. */
export type FootprintCard =
  | { key: string; title: string; figure: string }
  | { key: string; icon: string; sentence: string }

/**
 * `as const` keeps the names literal, so `coefficient` can index the factors and `key` can form a
 * translation key such as `ConsumptionHistory:treeCompensationTitle`.
 */
const EQUIVALENCES = [
  { key: 'treeCompensation', icon: 'IconTree', coefficient: 'trees_per_kilowatt_hour' },
  { key: 'kmTraveled', icon: 'IconCar', coefficient: 'km_per_kilowatt_hour' },
  { key: 'sheetManufacturing', icon: 'IconFiles', coefficient: 'sheets_per_kilowatt_hour' },
] as const

/**
 * Rounds to whole units first: 12.6 trees are written as 13, and 0.4 as 0.
 */
const write = (value: number) => numberFormatter(Math.round(value)).format('0,0')

/** What a consumption weighs, and what that equals; what the backend has no factor for is left out. */
export function getFootprintCards(
  consumption: number,
  coefficients: Partial<CarbonFootprintCoefficients> | undefined,
  unit: string,
  title: string,
): FootprintCard[] {
  const carbon = coefficients?.carbon_dioxide_per_kilowatt_hour
  const weight =
    carbon === undefined ? [] : [{ key: title, title, figure: writeQuantity(consumption * carbon, unit) }]
  // Only an undefined factor drops its card; a factor of 0 still gives one. The title in the key
  // keeps the cards of two periods apart.
  const equivalences = EQUIVALENCES.flatMap(({ key, icon, coefficient }) => {
    const factor = coefficients?.[coefficient]
    if (factor === undefined) return []
    const sentence = translate(`ConsumptionHistory:${key}Title`, { value: write(consumption * factor) })
    return [{ key: `${title} ${key}`, icon, sentence }]
  })
  return [...weight, ...equivalences]
}

/**
 * A function, so the text is looked up when asked for and not at import.
 */
export const annualTitle = () => t('ConsumptionHistory:annualFootprint')
