/** What the appliances of a simulation add to the reference consumption, or take from it. */
import type { Appliance, ConsumptionCategory, SelectedAppliance } from '@app/services/smartConsumptionService'

/** An appliance that never stops runs all the hours of a day. */
export const PREDEFINED_FULL_USAGE = 24
const DAYS_PER_MONTH = 365 / 12

type Option = { id: string; label: string; value: number }
const toOption = (label: string, value: number): Option => ({ id: label, label, value })

const countTo = (last: number) => Array.from({ length: last }, (_, index) => index + 1)

export const amountOptions = countTo(30).map((amount) => toOption(String(amount), amount))

/** In hours a day. */
export const usageOptions = [
  ...[5, 15, 30].map((minutes) => toOption(`${minutes} min.`, minutes / 60)),
  ...countTo(24).map((hours) => toOption(`${hours} hs.`, hours)),
]

/** By what an appliance's consumption is multiplied when it is set to a temperature. */
export const temperatures = [1.438, 1.365, 1.292, 1.219, 1.146, 1.073, 1, 0.928, 0.855].map((factor, index) =>
  toOption(`${18 + index}°C`, factor),
)

/** What the customer tells about an appliance. */
export type ApplianceValues = {
  appliance?: Appliance
  applianceEfficiency?: number
  usage_temp?: number
  applianceAmount?: number
  applianceUsage?: number
}

export type Load = Omit<SelectedAppliance, 'id' | 'usage'>

/** Another appliance has classes of its own, and may be one that always runs. */
export const chooseAppliance = (values: ApplianceValues, appliance?: Appliance): ApplianceValues => ({
  ...values,
  appliance,
  applianceEfficiency: undefined,
  applianceUsage: appliance?.predefinedValue ? PREDEFINED_FULL_USAGE : values.applianceUsage,
})

/** The answers as a load, once there is one to every question that the appliance asks. */
export function toLoad(values: ApplianceValues, isAddition: boolean): Load | undefined {
  const { appliance, applianceAmount, applianceEfficiency, applianceUsage, usage_temp } = values
  if (!appliance || !applianceAmount || !applianceUsage) return undefined
  const load = { appliance, applianceAmount, applianceUsage, isAddition }
  if (!appliance.useTemperatureField) return load
  return applianceEfficiency && usage_temp ? { ...load, applianceEfficiency, usage_temp } : undefined
}

/** Whole kWh a month; negative for what is taken away. */
export function getUsage({
  appliance,
  applianceAmount,
  applianceEfficiency,
  applianceUsage,
  isAddition,
  usage_temp = 1,
}: Load): number {
  const kWh = (appliance.useTemperatureField ? applianceEfficiency : appliance.kWh) ?? 0
  const sign = isAddition ? 1 : -1
  // Nothing taken away is 0, not -0.
  return Math.round(kWh * applianceAmount * applianceUsage * DAYS_PER_MONTH * usage_temp * sign) || 0
}

/** The loads of each category, by its name. */
export type Loads = Record<string, SelectedAppliance[]>

export const sumUsage = (loads: readonly { usage?: number }[]) =>
  loads.reduce((total, { usage = 0 }) => total + usage, 0)

export const withLoads = (catalogue: readonly ConsumptionCategory[], loads: Loads): ConsumptionCategory[] =>
  catalogue.map((category) => {
    const selections = loads[category.name] ?? []
    return { ...category, selections, usage: sumUsage(selections) }
  })

export const addLoad = (held: SelectedAppliance[], load: Load): SelectedAppliance[] => [
  ...held,
  { ...load, id: `${load.appliance.id}-${Math.random()}`, usage: getUsage(load) },
]

export const editLoad = (held: SelectedAppliance[], id: string, load: Load): SelectedAppliance[] =>
  held.map((one) => (one.id === id ? { ...load, id, usage: getUsage(load) } : one))

export const deleteLoad = (held: SelectedAppliance[], id: string): SelectedAppliance[] =>
  held.filter((one) => one.id !== id)

export const filterAppliances = (selections: readonly SelectedAppliance[], text: string) =>
  selections.filter(({ appliance }) => appliance.name.toUpperCase().includes(text.trim().toUpperCase()))
