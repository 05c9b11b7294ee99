/** Presence, lengths, patterns and numbers. */
import { objectIsEmpty } from '../collections'
import { onlyNumbers } from '../normalizers'
import {
  atLeastOneLowerCaseRegex,
  atLeastOneNumberRegex,
  atLeastOneUpperCaseRegex,
  emailRegex,
  lettersAndSpacesRegex,
  numericalFourDigitsRegex,
  numericalTenDigitsRegex,
  safePattern,
  urlRegex,
} from '../patterns'
import { check, isUnset, lengthOf, partsOf, strictCheck, type Validator } from './types'

/** The number 0 is an answer; false (a box that isn't ticked) is none. */
export const required = (errorMessage: string): Validator =>
  strictCheck((value) => value === 0 || !objectIsEmpty(value), errorMessage)

/**
 * At least one of the two fields must be filled: the error appears only while both this value and
 * the named field are unset.
 */
export const validateDependantField = (dependantFieldValue: string, errorMessage: string): Validator =>
  strictCheck((value, all) => !isUnset(value) || !isUnset(all[dependantFieldValue]), errorMessage)

/**
 * The value becomes compulsory once the named field is filled; while that one is unset, anything
 * passes.
 */
export const validateRequiredOnField = (dependantFieldValue: string, errorMessage: string): Validator =>
  strictCheck((value, all) => isUnset(all[dependantFieldValue]) || !isUnset(value), errorMessage)

/**
 * Compared with ===, so the text "5" and the number 5 differ, while two undefined values count as
 * the same.
 */
export const sameValue = (key: string, errorMessage: string): Validator =>
  strictCheck((value, all) => value === all[key], errorMessage)

/**
 * Both fields must be filled as well as differ, so the error also appears while either one is
 * unset.
 */
export const differentValue = (key: string, errorMessage: string): Validator =>
  strictCheck((value, all) => !isUnset(value) && !isUnset(all[key]) && value !== all[key], errorMessage)

/**
 * Compares with !==, so an object or array with equal contents still passes unless it is the very
 * same one.
 */
export const notEqual = (compareValue: unknown, errorMessage: string): Validator =>
  strictCheck((value) => value !== compareValue, errorMessage)

/**
 * An unset value fails here even when `min` is 0.
 */
export const validateMinLength = (value: unknown, min: number): boolean =>
  !isUnset(value) && lengthOf(value) >= min
export const validateMaxLength = (value: unknown, max: number): boolean =>
  !isUnset(value) && lengthOf(value) <= max
export const validateEquals = (value: unknown, length: number): boolean =>
  !isUnset(value) && lengthOf(value) === length

export const minLength = (min: number, errorMessage: string): Validator =>
  check((value) => lengthOf(value) >= min, errorMessage)

export const maxLength = (max: number, errorMessage: string): Validator =>
  check((value) => lengthOf(value) <= max, errorMessage)

/**
 * With `digitsOnly`, separators don't count: for a length of 8, "12.345.678" passes, whereas
 * without it the same text has ten characters and fails.
 */
export const lengthEquals = (length: number, errorMessage: string, digitsOnly = false): Validator =>
  check(
    (value) =>
      digitsOnly ? validateEquals(onlyNumbers(String(value)), length) : lengthOf(value) === Number(length),
    errorMessage,
  )

/**
 * The minimum applies only to a value that has a `files` part; without one the value passes, so
 * presence needs a check of its own.
 */
export const attachmentMinLength = (min: number, errorMessage: string): Validator =>
  check((value) => {
    const { files } = partsOf(value)
    return !files || lengthOf(files) >= min
  }, errorMessage)

/** Counts a phone number without its first dash, which separates the area code. */
export const phoneLength = (length: number, errorMessage: string): Validator =>
  check((value) => String(value).replace('-', '').length === Number(length), errorMessage)

/** A pattern that can't be made judges nothing: it may come from the backend. */
export const pattern = (exp: RegExp | string, errorMessage: string): Validator => {
  // Made once, when the validator is built, and reused for every value. This is why the flags g
  // and y must be gone: they would carry a position from one test to the next.
  const expression = safePattern(exp)
  return check((value) => !expression || expression.test(String(value)), errorMessage)
}

export const email = (errorMessage: string): Validator => pattern(emailRegex, errorMessage)
/**
 * The scheme may be left out, but the host needs a dot, so a bare "localhost" is refused.
 */
export const url = (errorMessage: string): Validator => pattern(urlRegex, errorMessage)
export const numericalFourDigits = (errorMessage: string): Validator =>
  pattern(numericalFourDigitsRegex, errorMessage)
export const numericalTenDigits = (errorMessage: string): Validator =>
  pattern(numericalTenDigitsRegex, errorMessage)
/**
 * Accented letters and ñ pass; digits, hyphens and apostrophes don't, so "O'Higgins" is refused.
 */
export const lettersAndSpaces = (errorMessage: string): Validator =>
  pattern(lettersAndSpacesRegex, errorMessage)
export const atLeastOneNumber = (errorMessage: string): Validator =>
  pattern(atLeastOneNumberRegex, errorMessage)
export const atLeastOneLowerCase = (errorMessage: string): Validator =>
  pattern(atLeastOneLowerCaseRegex, errorMessage)
export const atLeastOneUpperCase = (errorMessage: string): Validator =>
  pattern(atLeastOneUpperCaseRegex, errorMessage)

/**
 * Gives the error of the first rule that the value breaks, so the order of the list decides which
 * message is shown. A rule whose pattern can't be made is passed over.
 */
export const regexValidations = (
  regExps: readonly { expression: RegExp | string; error: string }[],
): Validator => {
  const rules = regExps.map(({ expression, error }) => ({ expression: safePattern(expression), error }))
  // A missing value is tested as an empty text, so a rule such as /\d/ reports its error for it
  // too.
  return (value) => rules.find(({ expression }) => expression && !expression.test(String(value ?? '')))?.error
}

/**
 * Needs a digit and an unaccented letter or ñ, and refuses a few symbols: "abc1" passes, "abc1+"
 * and "á1" fail.
 */
export const letterAndNumberRequired = (errorMessage: string): Validator =>
  strictCheck((value) => {
    const text = String(value ?? '')
    return /\d/.test(text) && /[a-zA-ZñÑ]/.test(text) && !/[+`ç´*]/.test(text)
  }, errorMessage)

export const validateOnlyLettersAndNumbers = (errorMessage: string): Validator =>
  check((value) => /^[a-zA-Z0-9ñÑáéíóúÁÉÍÓÚ ]*$/.test(String(value)), errorMessage)

/** Both bounds are allowed values; a missing number isn't between anything. */
export const between = (min: number, max: number, number: number): boolean =>
  number >= Number(min) && number <= Number(max)

/**
 * `max` itself is allowed. A text that is no number becomes NaN, for which the comparison is
 * false, so it fails here.
 */
export const maxNum = (max: number, errorMessage: string): Validator =>
  check((value) => Number(value) <= Number(max), errorMessage)

/** `min` itself is refused, unlike the bounds of the others; a value that is no number passes. */
export const minNum = (min: number, errorMessage: string): Validator =>
  check((value) => !(Number(value) <= Number(min)), errorMessage)

/**
 * Expects the year alone: a whole date such as "01/01/2020" becomes NaN and fails.
 */
export const minYear = (year: number, errorMessage: string): Validator =>
  check((value) => Number(value) >= Number(year), errorMessage)

/**
 * `hasSign` drops the first character before reading the number: with bounds 1 and 100, "$50" is
 * read as 50 and passes. A missing value gives NaN and fails.
 */
export const validateBetweenValues = (
  min: number,
  max: number,
  errorMessage: string,
  hasSign = false,
): Validator =>
  strictCheck((value) => {
    const text = String(value ?? '')
    // parseInt stops at the first character that is no digit, so decimals are cut off: with a
    // `max` of 100, "100.9" counts as 100 and passes.
    return between(min, max, Number.parseInt(hasSign ? text.slice(1) : text, 10))
  }, errorMessage)
