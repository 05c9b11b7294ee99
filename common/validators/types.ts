import type { AllValues } from '../normalizers'

/** Gives no message when the value is valid. Never throws. */
export type Validator = (value?: unknown, allValues?: AllValues) => string | undefined

/** Absent, the empty text, zero or false: left to `required`, which stands first in a field's list. */
export const isUnset = (value: unknown): boolean => !value

export const lengthOf = (value: unknown): number =>
  Array.isArray(value) ? value.length : String(value ?? '').length

/** A check that an unset value passes. */
export const check =
  (valid: (value: unknown, allValues: AllValues) => boolean, message: string): Validator =>
  (value, allValues = {}) =>
    isUnset(value) || valid(value, allValues) ? undefined : message

/** A check that an unset value has to pass too. */
export const strictCheck =
  (valid: (value: unknown, allValues: AllValues) => boolean, message: string): Validator =>
  (value, allValues = {}) =>
    valid(value, allValues) ? undefined : message

export const partsOf = (value: unknown): Record<string, unknown> =>
  typeof value === 'object' && value !== null ? (value as Record<string, unknown>) : {}

/** Composite fields report one message a part, as JSON. */
export const composite = (messages: Record<string, string>): string | undefined =>
  Object.keys(messages).length > 0 ? JSON.stringify(messages) : undefined
