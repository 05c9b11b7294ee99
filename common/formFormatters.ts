/**
 * The app's own formatters, normalizers and validators of form fields. Four validators have namesakes in
 * `validators` and other rules: `minLength`, `email`, `validateBetweenValues` and `validateCreditCard`.
 */
import dayjs from 'dayjs'
import customParseFormat from 'dayjs/plugin/customParseFormat'

import type { Normalizer } from './normalizers'
import { commonText } from './texts'
import { between, email, required, type Validator } from './validators'

dayjs.extend(customParseFormat)

export { email }
export {
  cuitFormatter,
  dashedAccountFormatter,
  normalizeDate,
  normalizeDni,
  normalizeNumberWithDecimalsInput,
  normalizeOnlyNumbers,
  normalizePhone,
  normalizeTextInput,
  onlyNumbers,
  phoneDashedNormalizer,
  removeWhitespaces as normalizeEmail,
} from './normalizers'

export const normalizeLowerCase = () => (value: string) => (value ? value.toLowerCase() : value)

export type DocumentTypeOption = {
  formName?: string
  keyboardType?: string
  normalize?: Normalizer
}

/** A document number by the option that another field of the form has chosen; nothing is kept before that. */
export const getDocTypeNormalization =
  (typeFieldName: string, documentTypes: readonly DocumentTypeOption[]): Normalizer =>
  (value, previous, allValues) => {
    if (!value) return value
    const chosen = documentTypes.find(({ formName }) => formName === allValues?.[typeFieldName])
    return chosen?.normalize?.(value, previous)
  }

export const getDocTypeKeyboard = <Option extends DocumentTypeOption>(
  documentType: string | undefined,
  documentTypes: readonly Option[],
): Option['keyboardType'] => documentTypes.find(({ formName }) => formName === documentType)?.keyboardType

export const minLength =
  (n: number, message: string): Validator =>
  (value) =>
    value && String(value).length >= n ? undefined : message

export const minAmount =
  (min: number, message: string): Validator =>
  (value) =>
    value && Number(value) >= min ? undefined : message

/**
 * The whole number in an amount as people write it: "$1.500.000" is 1500000, "10.50" and "10,50" are 10.
 * Only a dot before exactly three digits groups thousands.
 */
export const readWholeAmount = (value: unknown): number =>
  Number.parseInt(
    String(value ?? '')
      .replace(/[$\s]/g, '')
      .replace(/\.(?=\d{3}(?!\d))/g, ''),
    10,
  )

export const validateBetweenValues =
  (min: number, max: number, message: string): Validator =>
  (value) =>
    between(min, max, readWholeAmount(value)) ? undefined : message

/** What the card input reports about its parts. */
export type CardInputValue = {
  status?: Partial<Record<'expiry' | 'cvc' | 'name' | 'number', string>>
  values?: { number?: string }
}

const isCardInput = (value: unknown): value is CardInputValue => typeof value === 'object' && value !== null

export const validateCreditCard =
  (message: string): Validator =>
  (value) => {
    if (!isCardInput(value) || !value.values) return message
    const { expiry, cvc, name, number } = value.status ?? {}
    const allValid = [expiry, cvc, name, number].every((status) => status === 'valid')
    const digits = String(value.values.number ?? '').replace(/ /g, '')
    return allValid && digits.length <= 19 ? undefined : message
  }

/** Compares a date with today `n` years ago; an unreadable one passes neither age check. */
const age =
  (
    n: number,
    message: string,
    dayFirst: boolean,
    valid: (date: number, limit: number) => boolean,
  ): Validator =>
  (value) => {
    if (!value) return message
    const date = dayFirst ? dayjs(String(value), 'DD/MM/YYYY') : dayjs(String(value))
    const limit = dayjs().subtract(n, 'year').valueOf()
    return date.isValid() && valid(date.valueOf(), limit) ? undefined : message
  }

export const minYears = (n: number, message: string, dayFirst = false): Validator =>
  age(n, message, dayFirst, (date, limit) => date <= limit)

export const maxYears = (n: number, message: string, dayFirst = false): Validator =>
  age(n, message, dayFirst, (date, limit) => date > limit)

export const numberWithDecimals =
  (message: string): Validator =>
  (value) => {
    if (!value) return undefined
    const [whole, decimals] = String(value).split(',')
    return whole && (!decimals || decimals.length === 2) ? undefined : message
  }

export const selectedAccountsValidation = (): Validator => (value) => {
  if (!Array.isArray(value) || value.length === 0) return commonText('Forms:selectAnAccount')
  const related = value.every((account: { relationship?: string } | undefined) => account?.relationship)
  return related ? undefined : commonText('Forms:asignRelationshipToAccounts')
}

/** The texts are looked up when a check fails, so that this list can exist before the text table does. */
export const emailValidation: Validator[] = [
  (value) => required(commonText('Forms:emailRequired'))(value),
  (value) => email(commonText('Forms:emailWrongFormat'))(value),
]

export const selectedAccountsEBillingWorkflow: Validator[] = [
  required('Debe seleccionar al menos una cuenta'),
]
