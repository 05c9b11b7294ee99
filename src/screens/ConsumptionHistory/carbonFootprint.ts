/*
 * Turns kWh into written CO2, tree and distance equivalents by multiplying with coefficients from
 * the server configuration. Each entry of the bar's values gives one record; its annual half is
 * the same in all of them, as it comes from the single annual consumption passed in.
 */
import type { ChartBar } from '@app/components/charts/billedPeriods'
import { numberFormatter } from '@app/i18n/numbers'
import type { ServerConfiguration } from '@app/store/utility/types'

export type CarbonFootprintCoefficients = NonNullable<ServerConfiguration['carbon_footprint']>

export type CarbonFootprintFigures = Record<
  | 'co2Footprint'
  | 'treeCompensation'
  | 'kmTraveled'
  | 'co2FootprintAnnual'
  | 'treeCompensationAnnual'
  | 'kmTraveledAnnual',
  string
>

/** What the period's and the year's consumption weighs, and what that equals; nothing where the backend can't tell. */
export function getCarbonFootprintValues(
  { values }: Pick<ChartBar, 'values'>,
  coefficients: Partial<CarbonFootprintCoefficients> | undefined,
  annualConsumption: number,
  unit: string,
): CarbonFootprintFigures[] {
  const { carbon_dioxide_per_kilowatt_hour, trees_per_kilowatt_hour, km_per_kilowatt_hour } =
    coefficients ?? {}
  // A coefficient that is missing or 0 empties the whole list, so a caller gets complete records
  // or none.
  if (!carbon_dioxide_per_kilowatt_hour || !trees_per_kilowatt_hour || !km_per_kilowatt_hour) return []

  // Rounds before formatting: 120 kWh at 0.45 is 54, and 121 kWh (54.45) is written from 54 too.
  const write = (consumption: number, coefficient: number) =>
    numberFormatter(Math.round(consumption * coefficient)).format('0,0.[00]')

  // An entry without consumption counts as 0 and still yields a record.
  return values.map(({ consumption = 0 }) => ({
    co2Footprint: `${write(consumption, carbon_dioxide_per_kilowatt_hour)} ${unit}`,
    treeCompensation: write(consumption, trees_per_kilowatt_hour),
    kmTraveled: write(consumption, km_per_kilowatt_hour),
    co2FootprintAnnual: `${write(annualConsumption, carbon_dioxide_per_kilowatt_hour)} ${unit}`,
    treeCompensationAnnual: write(annualConsumption, trees_per_kilowatt_hour),
    kmTraveledAnnual: write(annualConsumption, km_per_kilowatt_hour),
  }))
}
