import type { FormField } from '@app/services/formTypes'

/** One appliance by field key: the texts as the customer saw them, null for what was left open. */
export type DamagedAppliance = Record<string, string | null>
export type ApplianceRow = { title: string; value: string | null }

export const getNewAppliance = (
  values: Readonly<Record<string, unknown>>,
  fields: readonly FormField[],
): DamagedAppliance =>
  Object.fromEntries(
    fields.map(({ field_options, key }) => {
      const value = values[key]
      if (typeof value !== 'string' || !value) return [key, null]
      return [key, field_options?.find((option) => option.value === value)?.name ?? value]
    }),
  )

export const getApplianceDetails = (
  appliance: DamagedAppliance,
  fields: readonly FormField[],
): ApplianceRow[] =>
  Object.entries(appliance).map(([key, value]) => ({
    title: fields.find((field) => field.key === key)?.title ?? key,
    value,
  }))

/** Only some of the rows, in the order in which they are asked for. */
export const formattedApplianceToList = (
  appliance: DamagedAppliance,
  rows: readonly string[],
  fields: readonly FormField[],
): ApplianceRow[] =>
  getApplianceDetails(Object.fromEntries(rows.map((key) => [key, appliance[key] ?? null])), fields)
