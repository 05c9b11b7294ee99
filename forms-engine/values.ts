/** What a form starts with, and how its values travel to the backend. */
import dayjs from 'dayjs'
import customParseFormat from 'dayjs/plugin/customParseFormat'

import { FIELD_ANIMATED_CREDIT_CARD, FIELD_DATE, FIELD_MAP } from '@common/formUtils'
import { isPlainRecord } from '@common/merge'

import type { FormField, ResponseInputValues } from './types'

dayjs.extend(customParseFormat)

type Values = Readonly<Record<string, unknown>>

const FIELD_ATTACHMENT_LIST = 'Fields::AttachmentList'

/** The parts of a card: number, holder, security code, month and year of expiry, and the expiry as typed. */
export const CARD_KEYS: readonly string[] = ['number', 'name', 'cvc', 'expMonth', 'expYear', 'expiry']

/** Under which names a bank account keeps its parts, unless its field has others. */
export const CBU_ENTITY_KEY = 'cbu_entity'
export const CBU_NUMBER_KEY = 'cbu_number'

/** Under which name the form-state library keeps a field's value. */
export const fieldName = ({ id }: Pick<FormField, 'id'>): string => `id${id}`

export const getInitialValues = (fields: readonly FormField[]): Record<string, unknown> =>
  Object.fromEntries(
    fields.flatMap((field) => (field.default_value ? [[fieldName(field), field.default_value]] : [])),
  )

/** The parts of a record under other names, by their place. */
const renameParts = (value: object, own: readonly string[], wanted: readonly string[]) =>
  Object.fromEntries(wanted.map((name, index) => [name, new Map(Object.entries(value)).get(own[index])]))

/** What can't be read as a date stays as it is. */
const rewriteDate = (value: unknown, from: string, to: string): unknown => {
  const date = dayjs(String(value), from, true)
  return date.isValid() ? date.format(to) : value
}

const typedFormat = ({ configuration }: FormField) =>
  configuration?.monthYearFormat ? 'MM/YY' : 'DD/MM/YYYY'

/** Each file of a list travels in a record of its own, under the field's key and its place. */
const nameFile = (key: string, file: unknown, index: number) => ({ [`${key}_${index}`]: file })

/** A file that was sent before comes back in that record. */
function bareFile(key: string, file: unknown): unknown {
  const [[name, held] = [], ...others] = isPlainRecord(file) ? Object.entries(file) : []
  return name?.startsWith(`${key}_`) && others.length === 0 ? held : file
}

function toInput(field: FormField, value: unknown): unknown {
  const { child_keys, childKeys, configuration, key, type } = field
  if (type === FIELD_ANIMATED_CREDIT_CARD && childKeys && isPlainRecord(value)) {
    return renameParts(value, child_keys ?? CARD_KEYS, childKeys)
  }
  if (type === FIELD_DATE && configuration?.date_mask) {
    return rewriteDate(value, typedFormat(field), configuration.date_mask)
  }
  if (type === FIELD_ATTACHMENT_LIST && Array.isArray(value)) {
    return value.map((file, index) => nameFile(key, bareFile(key, file), index))
  }
  return value
}

/** What was sent, as the form had it. */
function fromInput(field: FormField, value: unknown): unknown {
  const { child_keys, childKeys, configuration, key, type } = field
  if (type === FIELD_ANIMATED_CREDIT_CARD && childKeys && isPlainRecord(value)) {
    return renameParts(value, childKeys, child_keys ?? CARD_KEYS)
  }
  if (type === FIELD_DATE && configuration?.date_mask) {
    return rewriteDate(value, configuration.date_mask, typedFormat(field))
  }
  if (type === FIELD_ATTACHMENT_LIST && Array.isArray(value)) {
    return value.map((file) => bareFile(key, file))
  }
  return value
}

/** What was filed, under the names that the form gives its fields. */
export const readResponseValues = (
  filed: ResponseInputValues | undefined,
  fields: readonly FormField[],
): Record<string, unknown> =>
  Object.fromEntries(
    fields.flatMap((field) => {
      const value = filed?.[field.key]
      return value === undefined || value === null || value === ''
        ? []
        : [[fieldName(field), fromInput(field, value)]]
    }),
  )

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
