/** What a form starts with, and how its values travel to the backend. */
import dayjs from 'dayjs'

import { FIELD_ANIMATED_CREDIT_CARD, FIELD_DATE, FIELD_MAP } from '@common/formUtils'
import { isPlainRecord } from '@common/merge'

import type { FormField, ResponseInputValues } from './types'

type Values = Readonly<Record<string, unknown>>

const FIELD_ATTACHMENT_LIST = 'Fields::AttachmentList'

/** The parts of a card: number, holder, security code, month and year of expiry, and the expiry as typed. */
export const CARD_KEYS: readonly string[] = ['number', 'name', 'cvc', 'expMonth', 'expYear', 'expiry']

/** Under which name the form-state library keeps a field's value. */
export const fieldName = ({ id }: Pick<FormField, 'id'>): string => `id${id}`

export const getInitialValues = (fields: readonly FormField[]): Record<string, unknown> =>
  Object.fromEntries(
    fields.flatMap((field) => (field.default_value ? [[fieldName(field), field.default_value]] : [])),
  )

/** The parts of a card under the names that the backend has for them. */
const renameParts = (value: object, own: readonly string[], wanted: readonly string[]) =>
  Object.fromEntries(wanted.map((name, index) => [name, new Map(Object.entries(value)).get(own[index])]))

function toInput({ child_keys, childKeys, configuration, key, type }: FormField, value: unknown): unknown {
  if (type === FIELD_ANIMATED_CREDIT_CARD && childKeys && isPlainRecord(value)) {
    return renameParts(value, child_keys ?? CARD_KEYS, childKeys)
  }
  if (type === FIELD_DATE && configuration?.date_mask) {
    return dayjs(String(value), 'DD/MM/YYYY').format(configuration.date_mask)
  }
  if (type === FIELD_ATTACHMENT_LIST && Array.isArray(value)) {
    return value.map((file, index) => ({ [`${key}_${index}`]: file }))
  }
  return value
}

/** The values under the keys of their fields, as the backend reads them. Auxiliary fields are never sent. */
export function mapResponseValues(
  values: Values | undefined,
  fields: readonly FormField[],
): ResponseInputValues {
  const mapped: ResponseInputValues = {}
  for (const [name, value] of Object.entries(values ?? {})) {
    const field = fields.find((candidate) => fieldName(candidate) === name || candidate.key === name)
    if (!field || field.auxiliary) continue
    mapped[field.key] = toInput(field, value)
    if (field.type === FIELD_MAP && field.description) {
      mapped[field.description] = isPlainRecord(value) ? value.direccion : undefined
    }
  }
  return mapped
}
