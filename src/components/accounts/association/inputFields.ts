/** The fields in which customers type the number that their method asks for. */
import type { ReactElement } from 'react'

import { isRequired } from '@app/components/auth/rules'
import { UtilityConfiguration } from '@app/config'
import { MAX_DNI_LENGTH, MIN_DNI_LENGTH } from '@app/config/constants'
import { t } from '@app/i18n'
import {
  cuitFormatter,
  dashedAccountFormatter,
  normalizeByRegex,
  normalizeDni,
  type Normalizer,
  normalizeOnlyNumbers,
} from '@common/normalizers'
import { safePattern } from '@common/patterns'
import { lengthEquals, maxLength, minLength, pattern, type Validator } from '@common/validators'

/**
 * `normalize` shapes the text as it is typed, while `validate` judges the result. `validate` has
 * to be given, but it may be an empty list, as happens for an account when the tenant turns its
 * checks off.
 */
export type AssociationInput = {
  key: string
  title: string
  placeholder?: string
  helpText?: string
  tooltip?: string | ReactElement
  type?: 'numeric'
  maxLength?: number
  autoCapitalize?: 'characters' | 'none'
  validate: Validator[]
  normalize?: Normalizer
}

const { accountAssociation, accountNormalizations, accountValidations, base } = UtilityConfiguration
const { accountLength, digitsBeforeDash } = accountAssociation
const { identityCard, passport } = base.parameters.normalizers

/**
 * `characters` is what gets measured, and `digits` is only what the message says. They differ
 * where the formatted text holds dashes that customers don't count.
 */
const exactly = (characters: number, digits = characters) =>
  lengthEquals(characters, t('Forms:wrongDigitsLength', { digitsLength: digits }))
const atLeast = (digits: number) => minLength(digits, t('Forms:minimumDigits', { minLength: digits }))
const atMost = (digits: number) => maxLength(digits, t('Forms:maximumDigits', { maxLength: digits }))
const hasForm = (form: RegExp) => pattern(form, t('Forms:wrongField'))

/**
 * Serves both as the typing limit and as the exact length asked for, so a meter number can't be
 * shorter either.
 */
const METER_LENGTH = 11
/** The digits of a CUIT, and how many characters they take with their two dashes. */
const DOCUMENT_DIGITS = 11
/**
 * 30-70987654-6 has 11 digits and two dashes, which makes 13 characters. The input's limit and the
 * length check both count the dashes, since the field holds the formatted text.
 */
const DOCUMENT_LENGTH = 13

/**
 * The expression comes from the tenant's configuration. When no pattern results from it,
 * `accountFormat` is empty and the format goes unchecked.
 */
const accountPattern = safePattern(accountAssociation.accountRegularExpression)

/** Whether a text can be an account's number; none at all is left to the field that asks. */
export const accountFormat: Validator[] = accountPattern
  ? [pattern(accountPattern, t('Forms:invalidFormat'))]
  : []

/**
 * Each check joins only if the tenant turns it on; with none of them, the list is empty and even
 * an empty number passes. `isRequired` is a list already, so it is spread as it is, while the
 * others are wrapped in one.
 */
const accountRules: Validator[] = [
  ...(accountValidations.required ? isRequired : []),
  ...(accountValidations.lengthEquals ? [exactly(accountLength)] : []),
  ...(accountValidations.maxLength
    ? [maxLength(accountLength, t('Forms:nisLengthError', { digits: accountLength }))]
    : []),
  ...(accountValidations.pattern ? accountFormat : []),
]

/**
 * Only the exact name 'dashedAccountFormatter' brings dashes; with another setting just the digits
 * are kept. Without `digitsBeforeDash` the whole account length stands before the dash, and a
 * configured 0 is kept, because `??` replaces only null and undefined.
 */
export const accountNormalizer: Normalizer =
  accountNormalizations.normalization === 'dashedAccountFormatter'
    ? dashedAccountFormatter(digitsBeforeDash ?? accountLength)
    : normalizeOnlyNumbers()

/**
 * Titles, help texts and messages are translated once, when the module loads. Where a field has
 * two expressions, the one in `normalize` also matches the empty text and unfinished input, while
 * the one in `validate` asks for a complete number. A passport typed as far as "AB1" therefore
 * fits the first, which takes 0 to 9 characters, but not the second, which wants 7 to 9. Narrowing
 * the first to the second would rule out the steps in between.
 */
export const inputFields: readonly AssociationInput[] = [
  {
    key: 'account',
    title: t('AccountAssociation:clientNumberPlaceholder'),
    type: 'numeric',
    maxLength: accountLength,
    validate: accountRules,
    normalize: accountNormalizer,
  },
  {
    key: 'meter',
    title: t('AccountAssociation:meterPlaceholder'),
    type: 'numeric',
    maxLength: METER_LENGTH,
    validate: [...isRequired, exactly(METER_LENGTH)],
    normalize: normalizeOnlyNumbers(),
  },
  {
    key: 'document',
    title: t('AccountAssociation:cuilPlaceholder'),
    type: 'numeric',
    maxLength: DOCUMENT_LENGTH,
    validate: [...isRequired, exactly(DOCUMENT_LENGTH, DOCUMENT_DIGITS)],
    normalize: cuitFormatter,
  },
  {
    key: 'dni',
    title: t('AccountAssociation:documentPlaceholder'),
    type: 'numeric',
    maxLength: MAX_DNI_LENGTH,
    validate: [...isRequired, atLeast(MIN_DNI_LENGTH), atMost(MAX_DNI_LENGTH)],
    normalize: normalizeDni(),
  },
  {
    key: 'ruc',
    title: t('AccountAssociation:rucPlaceholder'),
    helpText: t('Forms:rucHelpText'),
    maxLength: 20,
    autoCapitalize: 'characters',
    validate: [...isRequired, atLeast(1), atMost(20), hasForm(/^[a-zA-Z0-9][a-zA-Z0-9-]{0,19}$/)],
    normalize: normalizeByRegex(/^[A-Z0-9-]{0,20}$/),
  },
  {
    key: 'identity_card',
    title: t('AccountAssociation:identityCardPlaceholder'),
    helpText: t('Forms:identityCardHelpText'),
    maxLength: 20,
    autoCapitalize: identityCard.upperCase ? 'characters' : 'none',
    validate: [...isRequired, atLeast(1), atMost(20), hasForm(/^[a-zA-Z0-9][a-zA-Z0-9-]{0,19}$/)],
    normalize: normalizeByRegex(
      identityCard.upperCase ? /^(?!.*--)([0-9][a-zA-Z0-9-]*)?$/ : /^[a-zA-Z0-9-]{0,20}$/,
    ),
  },
  {
    key: 'passport',
    title: t('AccountAssociation:passportPlaceholder'),
    helpText: t('Forms:passportHelpText'),
    maxLength: 9,
    autoCapitalize: passport.upperCase ? 'characters' : 'none',
    validate: [...isRequired, atLeast(7), atMost(9), hasForm(/^[a-zA-Z0-9]{7,9}$/)],
    normalize: normalizeByRegex(passport.upperCase ? /^[A-Z0-9]{0,9}$/ : /^[a-zA-Z0-9]{0,9}$/),
  },
  {
    key: 'bill',
    title: t('AccountAssociation:billNumberPlaceholder'),
    type: 'numeric',
    validate: [...isRequired, atLeast(1), atMost(11), hasForm(/^[0-9]{1,20}$/)],
    normalize: normalizeByRegex(/^[0-9]{0,20}$/),
  },
]
