/** Identity documents and bank accounts, with their check digits. */
import { DocumentType } from '../documents'
import { onlyNumbers, selectedDocumentType } from '../normalizers'
import { validateEquals, validateMaxLength, validateMinLength } from './basics'
import { check, isUnset, lengthOf, partsOf, strictCheck, type Validator } from './types'

/**
 * The sum runs over the weights, not the digits, so whatever follows the last weight, such as the
 * check digit, stays out of it. With fewer digits than weights it becomes NaN, which equals no
 * check digit.
 */
const weigh = (digits: string, weights: readonly number[]) =>
  weights.reduce((sum, weight, index) => sum + weight * Number(digits[index]), 0)

const CUIT_WEIGHTS = [5, 4, 3, 2, 7, 6, 5, 4, 3, 2]

/**
 * Judges the digits alone, so 20-12345678-6 and 20123456786 get the same answer.
 */
export function meetCuitRequirements(value: unknown): boolean {
  const digits = onlyNumbers(String(value ?? ''))
  if (digits.length !== 11) return false
  // For 20-12345678-6 the sum is 148, the remainder 5 and the expected digit 6. Remainder 0 gives
  // 11, which is written as 0; remainder 1 gives 10, which no single digit equals, so such a
  // number is refused.
  const expected = 11 - (weigh(digits, CUIT_WEIGHTS) % 11)
  return Number(digits[10]) === (expected === 11 ? 0 : expected)
}

/**
 * Strict, so an empty value is refused too. The length counts the text as written, dashes
 * included.
 */
export const cuitFormat = (errorMessage: string): Validator =>
  strictCheck((value) => lengthOf(value) >= 11 && meetCuitRequirements(value), errorMessage)

/** Companies and persons have different first digits. */
export const cuitValidate = (string: string, errorMessage: string): Validator =>
  check((value) => String(value).charAt(0) === String(string), errorMessage)

export function validateRut(value: unknown): boolean {
  // Points between the thousands are refused, and an absent value becomes the empty text, which
  // doesn't match either.
  const written = /^(\d+)-([\dkK])$/.exec(String(value ?? ''))
  if (!written) return false
  // From the right the weights go from 2 to 7 and start again. For 12345678-5 the sum is 138,
  // which leaves 6, and 11 - 6 is the 5 that was written.
  const sum = Array.from(written[1]!)
    .reverse()
    .reduce((total, digit, index) => total + Number(digit) * (2 + (index % 6)), 0)
  const rest = 11 - (sum % 11)
  const expected = rest === 11 ? '0' : rest === 10 ? 'k' : String(rest)
  return written[2]!.toLowerCase() === expected
}

export const validateDocumentNumber = (errorMessage: string): Validator =>
  strictCheck(
    (value) => validateMinLength(value, 6) && validateMaxLength(value, 8) && !String(value).startsWith('0'),
    errorMessage,
  )

const characters = (min: number, max: number) => (value: unknown) =>
  validateMinLength(value, min) && validateMaxLength(value, max)

const documentRules: Record<string, (value: unknown) => boolean> = {
  [DocumentType.DNI]: characters(6, 8),
  dne: characters(6, 8),
  dnr: characters(6, 8),
  [DocumentType.CUIT]: (value) => validateEquals(value, 11) && meetCuitRequirements(value),
  [DocumentType.OTHER]: characters(5, 11),
  [DocumentType.CI]: characters(7, 8),
  [DocumentType.ID_CARD]: characters(7, 8),
  [DocumentType.ENLISTMENT_BOOK]: characters(6, 8),
  [DocumentType.CERTIFICATE]: characters(5, 11),
  [DocumentType.PASSPORT]: characters(7, 9),
  [DocumentType.CIVIC_NOTEBOOK]: characters(6, 8),
  [DocumentType.RUT]: validateRut,
}

const documentMessages: Record<string, string> = {
  [DocumentType.DNI]: 'El DNI ingresado no tiene un formato válido',
  dne: 'El DNE ingresado no tiene un formato válido',
  dnr: 'El DNR ingresado no tiene un formato válido',
  [DocumentType.CUIT]: 'El CUIT ingresado no tiene un formato válido',
  [DocumentType.OTHER]: 'El número de documento ingresado no tiene un formato válido',
  [DocumentType.CI]: 'El CI Provincial ingresado no tiene un formato válido',
  [DocumentType.ID_CARD]: 'La Cédula de identidad ingresada no tiene un formato válido',
  [DocumentType.ENLISTMENT_BOOK]: 'La Libreta de enrolamiento ingresada no tiene un formato válido',
  [DocumentType.PASSPORT]: 'El Pasaporte ingresado no tiene un formato válido',
  [DocumentType.CIVIC_NOTEBOOK]: 'La Libreta cívica ingresada no tiene un formato válido',
  [DocumentType.RUT]: 'El RUT ingresado no tiene un formato válido',
}
const anyDocumentMessage = 'El documento ingresado no tiene un formato válido'

/**
 * Looks only at the object's own keys, so a type named like an inherited property, such as
 * "constructor", finds no message.
 */
const entry = (messages: Readonly<Record<string, string | undefined>> | undefined, type: string) =>
  messages && Object.hasOwn(messages, type) ? messages[type] : undefined

/** A document number by the rule of the type that another field of the form holds. An empty one breaks it. */
export const documentValidation =
  (
    messages?: Readonly<Record<string, string | undefined>>,
    docTypeId?: string | number,
    docTypeKey?: string,
    docTypeMapping?: Readonly<Record<string, string>>,
  ): Validator =>
  (value, allValues) => {
    const type = selectedDocumentType(allValues, docTypeId, docTypeKey, docTypeMapping)
    // A type without a rule can't be judged: any number that is set passes, and just an unset one
    // is refused.
    if (!Object.hasOwn(documentRules, type))
      return isUnset(value) ? (entry(messages, 'default') ?? anyDocumentMessage) : undefined
    if (documentRules[type]!(value)) return undefined
    // The caller's message for the type comes first, then the one kept here, then the general one.
    // Certificates have a rule but no message of their own, so they end at the general one.
    return entry(messages, type) ?? entry(documentMessages, type) ?? anyDocumentMessage
  }

export const firstBlockNumbersToMultiply = [7, 1, 3, 9, 7, 1, 3]
export const secondBlockNumbersToMultiply = [3, 9, 7, 1, 3, 9, 7, 1, 3, 9, 7, 1, 3]

export const getLastDigit = (number: number): number => number % 10
/**
 * The outer remainder turns 10 into 0 when the last digit is 0. The empty text is ruled out first
 * because Number('') is 0 and would match that case.
 */
export const compareCBUDigits = (lastDigit: number, checkDigit: string | number): boolean =>
  checkDigit !== '' && (10 - lastDigit) % 10 === Number(checkDigit)

const blockHolds = (digits: string, weights: readonly number[]) =>
  /^\d+$/.test(digits) && compareCBUDigits(getLastDigit(weigh(digits, weights)), digits.at(-1)!)

/** A bank and its 22-digit account number, held together in one value. */
export const validateCBU =
  (
    cbuEntitykey: string,
    cbuNumberKey: string,
    errorMessage: string,
    invalidFormatErrorMessage: string,
  ): Validator =>
  (value) => {
    const { [cbuEntitykey]: entity, [cbuNumberKey]: held } = partsOf(value)
    const number = String(held ?? '')
    // Past this line the slices hold 8 and 14 characters: 7 and 13 weights, each with one check
    // digit after them.
    if (number.length !== 22) return invalidFormatErrorMessage
    // A missing bank or a character that is no digit gives the general message, not the one about
    // the format.
    const valid =
      !isUnset(entity) &&
      blockHolds(number.slice(0, 8), firstBlockNumbersToMultiply) &&
      blockHolds(number.slice(8), secondBlockNumbersToMultiply)
    return valid ? undefined : errorMessage
  }
