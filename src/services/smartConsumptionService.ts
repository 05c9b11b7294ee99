/** What the consumption simulator works from: household appliances, and the rates by which consumption is billed. */
import { api } from './api'

export type ApplianceTip = { title: string; content: string }

export type Appliance = {
  id: number | string
  name: string
  /** What one of them takes in an hour of use. */
  kWh?: number
  /** Its consumption depends on an efficiency class and on the temperature that it is set to. */
  useTemperatureField?: boolean
  classes?: { name: string; kWh: number }[]
  /** It runs all day long. */
  predefinedValue?: boolean
  tips?: ApplianceTip[] | null
}

/** An appliance as the customer would use it, or stop using it. */
export type SelectedAppliance = {
  /** The same appliance can stand in a simulation more than once. */
  id: string
  appliance: Appliance
  applianceAmount: number
  /** Hours a day. */
  applianceUsage: number
  /** kWh an hour of the chosen class. */
  applianceEfficiency?: number
  /** What the chosen temperature multiplies the consumption by. */
  usage_temp?: number
  /** Whole kWh a month; negative for what is taken away. */
  usage: number
  isAddition?: boolean
}

export type ConsumptionCategory = {
  id: number | string
  /** Tells categories apart. */
  name: string
  title: string
  /** Address of an SVG drawing. */
  icon?: string
  appliances?: Appliance[] | null
  usage?: number
  selections?: SelectedAppliance[] | null
}

/** A stage of consumption, and what it is billed by. */
export type ConsumptionRate = {
  name: string
  color?: string
  /** In kWh; the last one has no end. */
  range: readonly [number, number | 'Infinity']
  /** Of charges, the last one counts. */
  charge?: { value?: number }[]
  variableCharge?: { value?: number }[]
  bonification?: { city: string; is_social_rate: boolean; value: number }[]
  maximum_cap?: number
}

export type SubsidyRates = {
  name: string
  /** kWh up to which this level's prices hold; an empty text stands for no limit. */
  consumptionLimit?: number | ''
  standardizedVariableCharge?: number
  rates: ConsumptionRate[]
}

export type ConsumptionLevel = { rate: string; levels: SubsidyRates[] }

const SIMULATORS = 'api/v1/smart_consumptions/consumption_simulators'

export const smartConsumptionService = {
  getCategories: () =>
    api.get<{ consumption_categories?: ConsumptionCategory[] }>(`${SIMULATORS}/categories`),
  getConsumptionLevels: () => api.get<{ consumption_levels?: ConsumptionLevel[] }>(`${SIMULATORS}/levels`),
}
