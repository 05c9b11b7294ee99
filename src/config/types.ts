/** Shapes that recur in the tenant configuration. Each section's own type is that of its values. */

/** "V0" is meant where no version stands. */
export type Version = 'V0' | 'V1' | 'V2'

/**
 * Fields of an account (or user) with the values that they must have. A list passes when it is empty or when
 * one of its records matches in every key.
 */
export type Condition = Readonly<Record<string, unknown>>
export type ConditionList = readonly Condition[]

export type Conditions = {
  accountConditions?: ConditionList
  userConditions?: ConditionList
  appConditions?: ConditionList
}

/** What every section and entry may have. */
export type FeatureConfig<Parameters = Record<string, unknown>> = Conditions & {
  enabled?: boolean
  version?: Version
  parameters?: Parameters
  /** The same lists, grouped; readers spread it over the entry before they test it. */
  conditions?: Conditions
  order?: number
  position?: number
  active?: boolean
  show?: boolean
}

export type Switch = { enabled: boolean }
export type OrderedSwitch = { enabled: boolean; order?: number | null }

/** A component of a layout, by name, with what it is given. */
export type LayoutEntry<Name extends string = string> = Conditions & {
  name: Name
  enabled?: boolean
  active?: boolean
  configuration?: Record<string, unknown>
}

/** Picks one concept of the backend's consumption records; null means "any". */
export type ConceptSelector = {
  label: string | null
  service_quantity_identifier: string | null
  time_of_use: string | null
  unit_of_measure: string | null
  format?: string
  icon?: string
  /** A sentence with the placeholder "{{value}}". */
  text?: string
  /** Take the previous year's value. */
  before?: boolean
  conditions?: Conditions
}

export type SelectOption = { id: string; name: string; order: string; value: string }
export type LabelledValue = { label: string; value: string }
