/** What a field demands of its value: by its type, and by the rules that the backend names. */
import { FIELD_ANIMATED_CREDIT_CARD, FIELD_CREDIT_CARD, FIELD_DATE, FIELD_PHONE } from '@common/formUtils'
import * as normalizers from '@common/normalizers'
import type { Normalizer } from '@common/normalizers'
import * as checks from '@common/validators'
import type { Validator } from '@common/validators'

import { CARD_KEYS } from './values'
import type { FieldRule, FormField, RuleParams } from './types'

const MESSAGES = {
  required: 'Campo obligatorio',
  logicValidation: 'El campo no cumple con la validación.',
  invalidCard: 'La tarjeta ingresada no es válida',
  invalidEmail: 'El email ingresado no es válido',
  invalidFormat: 'Formato inválido',
  invalidDate: 'Fecha inválida',
  invalidCbu: 'El CBU ingresado no es válido',
  invalidCbuFormat: 'Ingrese los 22 dígitos del CBU',
} as const

const PHONE_LENGTH = 10
const CARD_LENGTH = 16

type Builder = (params: RuleParams & { errorMessage: string }) => Validator

const plain =
  (make: (errorMessage: string) => Validator): Builder =>
  ({ errorMessage }) =>
    make(errorMessage)

const VALIDATION_BUILDERS = new Map<string, Builder>(
  Object.entries({
    atLeastOneLowerCase: plain(checks.atLeastOneLowerCase),
    atLeastOneNumber: plain(checks.atLeastOneNumber),
    atLeastOneUpperCase: plain(checks.atLeastOneUpperCase),
    attachmentMinLength: ({ min = 0, errorMessage }) => checks.attachmentMinLength(min, errorMessage),
    cuitFormat: plain(checks.cuitFormat),
    cuitValidate: ({ string = '', errorMessage }) => checks.cuitValidate(string, errorMessage),
    dateIsInRange: ({ lowBound = '', topBound = '', errorMessage }) =>
      checks.dateIsInRange(lowBound, topBound, errorMessage),
    differentValue: ({ key = '', errorMessage }) => checks.differentValue(key, errorMessage),
    email: plain(checks.email),
    lengthEquals: ({ length = 0, errorMessage }) => checks.lengthEquals(length, errorMessage),
    letterAndNumberRequired: plain(checks.letterAndNumberRequired),
    lettersAndSpaces: plain(checks.lettersAndSpaces),
    maxDate: ({ maxDateValue = '', errorMessage }) => checks.maxDate(maxDateValue, errorMessage),
    maxLength: ({ max = Infinity, errorMessage }) => checks.maxLength(max, errorMessage),
    maxNum: ({ max = Infinity, errorMessage }) => checks.maxNum(max, errorMessage),
    minDate: ({ minDateValue = '', errorMessage }) => checks.minDate(minDateValue, errorMessage),
    minLength: ({ min = 0, errorMessage }) => checks.minLength(min, errorMessage),
    minNum: ({ min = -Infinity, errorMessage }) => checks.minNum(min, errorMessage),
    minYear: ({ year = 0, errorMessage }) => checks.minYear(year, errorMessage),
    notEqual: ({ compareValue, errorMessage }) => checks.notEqual(compareValue, errorMessage),
    numericalFourDigits: plain(checks.numericalFourDigits),
    numericalTenDigits: plain(checks.numericalTenDigits),
    phoneLength: ({ length = PHONE_LENGTH, errorMessage }) => checks.phoneLength(length, errorMessage),
    regexValidations: ({ regExps = [] }) => checks.regexValidations(regExps),
    required: plain(checks.required),
    sameValue: ({ key = '', errorMessage }) => checks.sameValue(key, errorMessage),
    url: plain(checks.url),
    validateBetweenValues: ({ min = -Infinity, max = Infinity, hasSign, errorMessage }) =>
      checks.validateBetweenValues(min, max, errorMessage, hasSign),
    validateCreditCard: plain(checks.validateCreditCard),
    validateInvalidBins: ({ invalidBins = [], errorMessage }) =>
      checks.validateInvalidBins(invalidBins, errorMessage),
    validatePhoneWithChildKeys: plain(checks.validatePhoneWithChildKeys),
    documentValidation: ({ messages, docTypeId, docTypeKey, docTypeMapping }) =>
      checks.documentValidation(messages, docTypeId, docTypeKey, docTypeMapping),
    validDate: plain(checks.validDate),
    validDateCreditCard: plain(checks.validDateCreditCard),
    validateDependantField: ({ dependantFieldValue = '', errorMessage }) =>
      checks.validateDependantField(dependantFieldValue, errorMessage),
    validateDocumentNumber: plain(checks.validateDocumentNumber),
    validateOnlyLettersAndNumbers: plain(checks.validateOnlyLettersAndNumbers),
    validateRequiredOnField: ({ dependantFieldValue = '', errorMessage }) =>
      checks.validateRequiredOnField(dependantFieldValue, errorMessage),
  } satisfies Record<string, Builder>),
)

const NORMALIZER_BUILDERS = new Map<string, (params: RuleParams) => Normalizer>(
  Object.entries({
    maxLength: ({ length = Infinity }: RuleParams) => normalizers.maxLength(length),
    normalizeDocumentNumber: ({ docTypeId, docTypeKey, docTypeMapping }: RuleParams) =>
      normalizers.normalizeDocumentNumber(docTypeId, docTypeKey, docTypeMapping),
    normalizeByRegex: ({ regex = '' }: RuleParams) => normalizers.normalizeByRegex(new RegExp(regex)),
    numberMaxLength: ({ length = Infinity }: RuleParams) => normalizers.numberMaxLength(length),
    replaceByRegex: ({ regex = '', replacement }: RuleParams) =>
      normalizers.replaceByRegex(new RegExp(regex), replacement),
    ...Object.fromEntries(
      Object.entries({
        cuitFormatter: normalizers.cuitFormatter,
        formatCreditCardNumber: normalizers.formatCreditCardNumber,
        formatExpirationDate: normalizers.formatExpirationDate,
        noConsecutiveSpaces: normalizers.noConsecutiveSpaces,
        noEmojis: normalizers.noEmojis,
        noInitialSpace: normalizers.noInitialSpace,
        noInitialZero: normalizers.noInitialZero,
        normalizeLowerCase: normalizers.normalizeLowerCase,
        normalizeNumberWithDecimalsInput: normalizers.normalizeNumberWithDecimalsInput(),
        normalizeName: normalizers.normalizeName,
        normalizeUpperCase: normalizers.normalizeUpperCase,
        numbersWithDecimals: normalizers.numbersWithDecimals,
        onlyLetters: normalizers.onlyLetters,
        onlyLettersAndNumbers: normalizers.onlyLettersAndNumbers,
        onlyLettersAndSpaces: normalizers.onlyLettersAndSpaces,
        onlyNumbers: normalizers.onlyNumbers,
        phoneDashedNormalizer: normalizers.phoneDashedNormalizer,
        removeWhitespaces: normalizers.removeWhitespaces,
        rutNormalizer: normalizers.rutNormalizer,
        withoutNumbers: normalizers.withoutNumbers,
        withoutPaste: normalizers.withoutPaste,
      } satisfies Record<string, Normalizer>).map(([name, normalizer]) => [name, () => normalizer]),
    ),
  }),
)

/** A rule that this version doesn't know is left to the backend, which checks again. */
const build = <Made>(
  builders: ReadonlyMap<string, (params: RuleParams & { errorMessage: string }) => Made>,
  rules: readonly FieldRule[] = [],
): Made[] =>
  rules.flatMap(({ name, params }) => {
    const builder = builders.get(name)
    return builder ? [builder({ errorMessage: MESSAGES.invalidFormat, ...params })] : []
  })

function checksOfType({ child_keys, configuration, type }: FormField): Validator[] {
  switch (type) {
    case 'Fields::Email':
      return [checks.email(MESSAGES.invalidEmail)]
    case FIELD_DATE:
      return configuration?.monthYearFormat
        ? [checks.validDateCreditCard(MESSAGES.invalidDate)]
        : [checks.validDate(MESSAGES.invalidDate)]
    case FIELD_ANIMATED_CREDIT_CARD:
      return [checks.validateAnimatedCreditCard({}, child_keys ?? CARD_KEYS)]
    case FIELD_CREDIT_CARD:
      return [checks.validateCreditCard(MESSAGES.invalidCard)]
    case FIELD_PHONE:
      return configuration?.minLength
        ? [checks.minLength(configuration.minLength, MESSAGES.invalidFormat)]
        : [checks.lengthEquals(configuration?.maxLength ?? PHONE_LENGTH, MESSAGES.invalidFormat, true)]
    case 'Fields::CBU':
      return [
        checks.validateCBU(
          String(configuration?.cbu_entity_key ?? 'cbu_entity'),
          String(configuration?.cbu_number_key ?? 'cbu_number'),
          MESSAGES.invalidCbu,
          MESSAGES.invalidCbuFormat,
        ),
      ]
    default:
      return []
  }
}

const normalizersOfType: Readonly<Record<string, readonly Normalizer[] | undefined>> = {
  'Fields::Email': [normalizers.removeWhitespaces],
  'Fields::Number': [normalizers.numbersWithDecimals],
  [FIELD_CREDIT_CARD]: [normalizers.numberMaxLength(CARD_LENGTH)],
}

const normalizersOf = ({ configuration, type }: FormField): readonly Normalizer[] =>
  type === FIELD_DATE
    ? [configuration?.monthYearFormat ? normalizers.formatExpirationDate : normalizers.normalizeDate]
    : (normalizersOfType[type] ?? [])

type Rules = { validate: Validator[]; normalize?: Normalizer }

const known = new WeakMap<FormField, Rules>()

/**
 * The same lists for the same field every time: the form-state library registers a field anew with a new list.
 * `allFields` are those that the field's condition may speak of.
 */
export function getFieldRules(field: FormField, allFields: readonly FormField[] = []): Rules {
  const held = known.get(field)
  if (held) return held
  const { field_normalizers, field_validations, format, format_error_message, required, required_message } =
    field
  const { logic_evaluation: condition, logic_evaluation_error_message: conditionMessage } = field
  const cleaning = [...normalizersOf(field), ...build(NORMALIZER_BUILDERS, field_normalizers)]
  const rules: Rules = {
    validate: [
      ...(required ? [checks.required(required_message || MESSAGES.required)] : []),
      ...(condition
        ? [
            checks.logicValidation(
              checks.genKeyMap(allFields, 'id'),
              condition,
              conditionMessage || MESSAGES.logicValidation,
            ),
          ]
        : []),
      ...checksOfType(field),
      ...(format ? [checks.pattern(format, format_error_message || MESSAGES.invalidFormat)] : []),
      ...build(VALIDATION_BUILDERS, field_validations),
    ],
    normalize: cleaning.length > 0 ? normalizers.normalizeAll(cleaning) : undefined,
  }
  known.set(field, rules)
  return rules
}
