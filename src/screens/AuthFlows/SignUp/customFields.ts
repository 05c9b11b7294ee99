/** What a distributor asks of new customers beyond the usual; its configuration defines the fields. */
import { UtilityConfiguration } from '@app/config'
import type { FormField } from '@app/services/formTypes'
import { fieldName, mapResponseValues } from '@forms/values'

type Values = Readonly<Record<string, unknown>>

const isField = (field: object): field is FormField => 'id' in field && 'key' in field && 'type' in field

export const customFields: FormField[] = UtilityConfiguration.auth.signUp.customFields
  .filter(isField)
  .filter((field) => Reflect.get(field, 'enabled') !== false)

const names = new Set(customFields.map(fieldName))

/** The typed values without those of the custom fields, which travel in a record of their own. */
export function separateCustomValues<Typed extends object>(typed: Typed): [Typed, Record<string, unknown>?] {
  if (customFields.length === 0) return [typed]
  const usual = Object.fromEntries(Object.entries(typed).filter(([name]) => !names.has(name)))
  return [usual as Typed, mapResponseValues(Object.fromEntries(Object.entries(typed)), customFields)]
}

/** The values as the form holds them. */
export const customValues = (sent: Values = {}): Values =>
  Object.fromEntries(customFields.map((field) => [fieldName(field), sent[field.key]]))
