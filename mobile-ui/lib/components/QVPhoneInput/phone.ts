import { AREA_CODES } from './areaCodes'

export type PhoneParts = {
  areaCode: string
  phoneNumber: string
  isValidCode: boolean
}

export const NO_PHONE: PhoneParts = { areaCode: '', phoneNumber: '', isValidCode: false }

/** Digits of area code and number together. */
const PHONE_LENGTH = 10

export const onlyDigits = (text: string) => text.replace(/\D/g, '')

/** A number belongs to its area code, so another code starts it anew; a typed 0 is only a slip. */
export function changeAreaCode(areaCode: string, before: PhoneParts): PhoneParts {
  if (areaCode.startsWith('0')) return { ...before, areaCode }
  return { areaCode, phoneNumber: '', isValidCode: AREA_CODES.includes(areaCode) }
}

type AreaCodeTexts = { areaCodeWithoutZeroError: string; invalidAreaCodeError: string }

export function getAreaCodeError(areaCode: string, texts: AreaCodeTexts) {
  if (areaCode.startsWith('0')) return texts.areaCodeWithoutZeroError
  return areaCode && !AREA_CODES.includes(areaCode) ? texts.invalidAreaCodeError : undefined
}

export function composePhone({ areaCode, phoneNumber }: PhoneParts, withAreaCode: boolean) {
  if (!withAreaCode) return phoneNumber
  return areaCode || phoneNumber ? `${areaCode}-${phoneNumber}` : ''
}

export function readPhone(text: string, withAreaCode: boolean, before = NO_PHONE): PhoneParts {
  if (!withAreaCode) return { ...NO_PHONE, phoneNumber: onlyDigits(text) }
  const [areaCode, phoneNumber, ...rest] = text.split('-')
  if (areaCode === undefined || phoneNumber === undefined || rest.length) return NO_PHONE
  return { ...changeAreaCode(onlyDigits(areaCode), before), phoneNumber: onlyDigits(phoneNumber) }
}

/** A number as backends keep it, "1145678901", as the field's value: the longest code that it begins with is its own. */
export function separateAreaCode(number: string): string {
  if (number.length !== PHONE_LENGTH || onlyDigits(number) !== number) return number
  const length = [4, 3, 2].find((digits) => AREA_CODES.includes(number.slice(0, digits)))
  return length ? `${number.slice(0, length)}-${number.slice(length)}` : number
}
