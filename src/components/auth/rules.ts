/** What the fields of signing in and up accept. The lists are made once: a form registers a field by its list. */
import { UtilityConfiguration } from '@app/config'
import { MAX_DNI_LENGTH, MIN_DNI_LENGTH } from '@app/config/constants'
import { t } from '@app/i18n'
import { onlyNumbers } from '@common/normalizers'
import { safePattern } from '@common/patterns'
import {
  email,
  lengthEquals,
  maxLength,
  minLength,
  pattern,
  meetCuitRequirements,
  required,
  sameValue,
  type Validator,
} from '@common/validators'

export const isRequired: Validator[] = [required('Campo obligatorio')]

export const emailRules: Validator[] = [...isRequired, email(t('Forms:wrongEmailFormat'))]

/**
 * For a repeated address; 'email' is the default name of EmailField.
 */
export const sameEmailRules: Validator[] = [
  ...emailRules,
  sameValue('email', t('Forms:emailConfirmationFailure')),
]

/**
 * DniField limits its input with the same MAX_DNI_LENGTH.
 */
export const dniRules: Validator[] = [
  required(t('Forms:requiredField')),
  minLength(MIN_DNI_LENGTH, t('Forms:minCharacters', { minLength: MIN_DNI_LENGTH })),
  maxLength(MAX_DNI_LENGTH, t('Forms:maxCharacters', { maxLength: MAX_DNI_LENGTH })),
]

const { minLength: leastDigits, maxLength: mostDigits, regexValidation } = UtilityConfiguration.fields.phone
/**
 * May come out empty, in which case phoneRules leaves the pattern out and checks presence and
 * length only.
 */
const phoneStart = safePattern(regexValidation)
/**
 * Counts digits, not characters: '11 2345-6789' has 10. Null counts as an empty text with 0
 * digits. Both limits are included.
 */
const hasRightLength = (value: unknown) => {
  const { length } = onlyNumbers(String(value ?? ''))
  return length >= leastDigits && length <= mostDigits
}

/**
 * A wrong pattern and a wrong length give the same message.
 */
export const phoneRules: Validator[] = [
  ...isRequired,
  ...(phoneStart ? [pattern(phoneStart, t('Forms:invalidFormat'))] : []),
  (value) => (hasRightLength(value) ? undefined : t('Forms:invalidFormat')),
]

const TAX_ID_DIGITS = 11

/**
 * The length has a message of its own, so a number that is too short isn't just called invalid.
 */
export const taxIdRules: Validator[] = [
  ...isRequired,
  lengthEquals(TAX_ID_DIGITS, t('Forms:wrongDigitsLength', { digitsLength: TAX_ID_DIGITS }), true),
  (value) => (meetCuitRequirements(value) ? undefined : t('UserDataForm:invalidCuil')),
]

/**
 * Used for both the check and its message, so the two can't drift apart.
 */
export const CODE_LENGTH = 4

export const codeRules: Validator[] = [
  required(t('EmailValidation:requiredField')),
  lengthEquals(CODE_LENGTH, t('EmailValidation:equalCharacters', { emailValidationCodeLegnth: CODE_LENGTH })),
]
