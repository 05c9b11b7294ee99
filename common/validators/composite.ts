/** Fields made of several, passwords, and conditions over the whole form. */
import { isEmpty } from '../collections'
import { DefaultMessages } from '../errors'
import { evaluateExpression } from '../expressions'
import { passwordWithMultipleGroups, safePattern } from '../patterns'
import { lengthEquals, letterAndNumberRequired, maxLength, minLength, required } from './basics'
import { composite, isUnset, partsOf, strictCheck, type Validator } from './types'

/** The area code and the number, ten characters together. */
export const validatePhoneWithChildKeys = (errorMessage: string): Validator =>
  strictCheck((value) => {
    if (isUnset(value)) return true
    const [area, number] = Object.values(partsOf(value))
    return !isUnset(area) && !isUnset(number) && `${area}${number}`.length === 10
  }, errorMessage)

const NEIGHBOURS = ['leftNeighbor', 'rightNeighbor']

/** `child_keys` names the part of the value that each role has; neighbours may stay empty. */
export const validateSketch =
  (
    errorMessages: Readonly<Record<string, string | undefined>> = {},
    configuration?: { child_keys?: Readonly<Record<string, string>> },
  ): Validator =>
  (value) => {
    const parts = partsOf(value)
    const messages: Record<string, string> = {}
    for (const [role, key] of Object.entries(configuration?.child_keys ?? {}))
      if (!NEIGHBOURS.includes(role) && isEmpty(parts[key]))
        messages[key] = errorMessages[role] ?? DefaultMessages.sketchRequired
    return composite(messages)
  }

type PasswordMessages = Partial<Record<keyof typeof DefaultMessages, string>>

/** The checks of a password field, in the order in which they speak. */
export function passwordValidations(
  passMinLength: number,
  passMaxLength: number,
  requireNumberLetter = false,
  requireMultipleGroups = false,
  errorMessages: PasswordMessages = {},
  regexs: readonly (RegExp | string)[] = passwordWithMultipleGroups,
  minRequiredValidations = 3,
): Validator[] {
  const say = (key: keyof typeof DefaultMessages) => errorMessages[key] ?? DefaultMessages[key]
  const groups = regexs.flatMap((expression) => safePattern(expression) ?? [])
  const isStrong = (value: unknown) =>
    groups.filter((expression) => expression.test(String(value ?? ''))).length >= minRequiredValidations

  return [
    required(say('passwordRequired')),
    ...(Number(passMinLength) === Number(passMaxLength)
      ? [lengthEquals(passMinLength, say('passwordExactLength'))]
      : [
          minLength(passMinLength, say('passwordMinLength')),
          maxLength(passMaxLength, say('passwordMaxLength')),
        ]),
    ...(requireNumberLetter ? [letterAndNumberRequired(say('passwordRequireLetterAndNumber'))] : []),
    ...(requireMultipleGroups ? [strictCheck(isStrong, say('passwordStrength'))] : []),
  ]
}

/** Under which name the form keeps each field, by the field's key and order, as expressions write it. */
export const genKeyMap = (
  fields: readonly { id?: string | number; key?: string; order?: number | string }[],
  idOrKey: string,
): Record<string, string> =>
  Object.fromEntries(fields.map(({ id, key, order }) => [`${key}_${order}`, `${idOrKey}${id}`]))

/**
 * A condition over other fields, as the backend writes it: "$age_1 >= 18". A condition that can't be
 * evaluated, for instance while a field is empty, judges nothing.
 */
export const logicValidation = (
  keyMap: Readonly<Record<string, string>>,
  logicEvaluation: string,
  errorMessage: string,
  idOrKey = 'id',
): Validator => {
  const names = new RegExp(`${idOrKey === 'id' ? 'id' : 'key'}\\d+\\b`, 'g')
  return (_, allValues = {}) => {
    try {
      const expression = logicEvaluation.replace(/\$([\w.-]+_\d+)\b/g, (_name, name: string) => {
        if (!Object.hasOwn(keyMap, name)) throw new Error('Unknown field')
        return keyMap[name]!
      })
      const holds = evaluateExpression(expression, names, (name) => {
        if (isEmpty(allValues[name])) throw new Error('Empty field')
        return allValues[name]
      })
      return holds ? undefined : errorMessage
    } catch {
      return undefined
    }
  }
}
