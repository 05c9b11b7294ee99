/** What a field demands of its value: by its type, and by the rules that the backend names. */
import { FIELD_ANIMATED_CREDIT_CARD, FIELD_CREDIT_CARD, FIELD_DATE, FIELD_PHONE } from '@common/formUtils'
import * as normalizers from '@common/normalizers'
import type { Normalizer } from '@common/normalizers'
import { safePattern } from '@common/patterns'
import * as checks from '@common/validators'
import type { Validator } from '@common/validators'

import type { FieldRule, FormField, RuleParams } from './types'
import { CARD_KEYS, CBU_ENTITY_KEY, CBU_NUMBER_KEY } from './values'

/**
 * Shown to whoever fills in the form where no wording of the backend applies. `speaking` puts
 * `required` or `invalidFormat` in place of an empty message, so an empty text there would let a
 * wrong value pass.
 */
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

/**
 * Expected of a phone when neither the rule nor the field's configuration gives a length.
 */
const PHONE_LENGTH = 10
const CARD_LENGTH = 16

/**
 * `buildChecks` fills in `errorMessage` before it calls a builder, so no builder needs a fallback
 * for it.
 */
type Params = RuleParams & { errorMessage: string }
/**
 * One rule may turn into several checks; `buildChecks` flattens both shapes into one list.
 */
type Builder = (params: Params) => Validator | readonly Validator[]

const plain =
  (make: (errorMessage: string) => Validator): Builder =>
  ({ errorMessage }) =>
    make(errorMessage)

/**
 * The names come from the backend, hence a Map: in a plain object a name such as "toString" would
 * find an inherited function. The defaults in the signatures stand in for undefined, not for null.
 * A missing minimum or maximum becomes a bound that refuses nothing, such as 0 for a shortest
 * length or Infinity for a longest.
 */
const VALIDATION_BUILDERS = new Map<string, Builder>(
  Object.entries({
    atLeastOneLowerCase: plain(checks.atLeastOneLowerCase),
    atLeastOneNumber: plain(checks.atLeastOneNumber),
    atLeastOneUpperCase: plain(checks.atLeastOneUpperCase),
    attachmentMinLength: ({ min = 0, errorMessage }) => checks.attachmentMinLength(min, errorMessage),
    // `errorMessage` isn't handed on, so the wording is the check's own; the fallback comes in
    // only if that turns out empty.
    checkCustomDateValidations: ({ dateValidations = {}, format }) =>
      checks.checkCustomDateValidations(dateValidations, format),
    cuitFormat: plain(checks.cuitFormat),
    cuitValidate: ({ string = '', errorMessage }) => checks.cuitValidate(string, errorMessage),
    dateIsInRange: ({ lowBound = '', topBound = '', errorMessage }) =>
      checks.dateIsInRange(lowBound, topBound, errorMessage),
    differentValue: ({ key = '', errorMessage }) => checks.differentValue(key, errorMessage),
    email: plain(checks.email),
    lengthEquals: ({ length = 0, errorMessage }) => checks.lengthEquals(length, errorMessage),
    letterAndNumberRequired: plain(checks.letterAndNumberRequired),
    lettersAndSpaces: plain(checks.lettersAndSpaces),
    // The key map arrives ready-made in the params, whereas the condition in `getFieldRules` gets
    // one built from the form's fields.
    logicValidation: ({ errorMessage, idOrKey, keyMap = {}, logicEvaluation = '' }) =>
      checks.logicValidation(keyMap, logicEvaluation, errorMessage, idOrKey),
    maxDate: ({ maxDateValue = '', errorMessage }) => checks.maxDate(maxDateValue, errorMessage),
    maxLength: ({ max = Infinity, errorMessage }) => checks.maxLength(max, errorMessage),
    maxNum: ({ max = Infinity, errorMessage }) => checks.maxNum(max, errorMessage),
    minDate: ({ minDateValue = '', errorMessage }) => checks.minDate(minDateValue, errorMessage),
    minLength: ({ min = 0, errorMessage }) => checks.minLength(min, errorMessage),
    // Numbers may be negative, so the open lower end is -Infinity; the 0 that does for `minLength`
    // would refuse -5.
    minNum: ({ min = -Infinity, errorMessage }) => checks.minNum(min, errorMessage),
    minYear: ({ year = 0, errorMessage }) => checks.minYear(year, errorMessage),
    notEqual: ({ compareValue, errorMessage }) => checks.notEqual(compareValue, errorMessage),
    numericalFourDigits: plain(checks.numericalFourDigits),
    numericalTenDigits: plain(checks.numericalTenDigits),
    // `errorMessage` has no place in this call: the wording comes from `errorMessages` or from the
    // check itself. With a `passMinLength` of 4, "abc" is told about its length and not just
    // "Formato inválido".
    passwordValidations: ({ passMinLength = 0, passMaxLength = Infinity, ...params }) =>
      checks.passwordValidations(
        passMinLength,
        passMaxLength,
        params.requireNumberLetter,
        params.requireMultipleGroups,
        params.errorMessages,
        params.regexs,
        params.minRequiredValidations,
      ),
    pattern: ({ errorMessage, exp = '' }) => checks.pattern(exp, errorMessage),
    phoneLength: ({ length = PHONE_LENGTH, errorMessage }) => checks.phoneLength(length, errorMessage),
    // Every expression brings its own `error`, so the common `errorMessage` isn't passed.
    regexValidations: ({ regExps = [] }) => checks.regexValidations(regExps),
    required: plain(checks.required),
    sameValue: ({ key = '', errorMessage }) => checks.sameValue(key, errorMessage),
    url: plain(checks.url),
    validateAnimatedCreditCard: ({ childKeys = CARD_KEYS, errorMessages, invalidBins }) =>
      checks.validateAnimatedCreditCard(errorMessages, childKeys, invalidBins),
    validateBetweenValues: ({ min = -Infinity, max = Infinity, hasSign, errorMessage }) =>
      checks.validateBetweenValues(min, max, errorMessage, hasSign),
    // The key of the bank is spelled in two ways.
    validateCBU: ({ cbuEntityKey, cbuEntitykey = cbuEntityKey, cbuNumberKey, ...messages }) =>
      checks.validateCBU(
        cbuEntitykey ?? CBU_ENTITY_KEY,
        cbuNumberKey ?? CBU_NUMBER_KEY,
        messages.errorMessage,
        messages.invalidFormatErrorMessage || MESSAGES.invalidCbuFormat,
      ),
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
    validateSketch: ({ configuration, errorMessages }) => checks.validateSketch(errorMessages, configuration),
  } satisfies Record<string, Builder>),
)

/** Most fields hold a text, and so the filters are typed; this one's field holds a record. */
const cleanBankAccount = (entityKey = CBU_ENTITY_KEY, numberKey = CBU_NUMBER_KEY) =>
  normalizers.normalizeCBU(entityKey, numberKey) as unknown as Normalizer

/**
 * A builder may give undefined, which `buildNormalizers` drops just like an unknown name. The
 * filters without params are wrapped in functions at the end so that both sorts can be called
 * alike; they are made once and shared by the fields.
 */
const NORMALIZER_BUILDERS = new Map<string, (params: RuleParams) => Normalizer | undefined>(
  Object.entries({
    // The limit is read from `length`, whereas the check of the same name reads `max`. A backend
    // that wants both has to send both.
    maxLength: ({ length = Infinity }: RuleParams) => normalizers.maxLength(length),
    normalizeCBU: ({ cbuEntityKey, cbuNumberKey }: RuleParams) =>
      cleanBankAccount(cbuEntityKey, cbuNumberKey),
    normalizeDocumentNumber: ({ docTypeId, docTypeKey, docTypeMapping }: RuleParams) =>
      normalizers.normalizeDocumentNumber(docTypeId, docTypeKey, docTypeMapping),
    normalizeByRegex: ({ regex }: RuleParams) => {
      // An expression that can't be read, such as "(", gives nothing here, and `&&` passes that
      // on. The field then loses this one filter and keeps its others.
      const pattern = safePattern(regex)
      return pattern && normalizers.normalizeByRegex(pattern)
    },
    numberMaxLength: ({ length = Infinity }: RuleParams) => normalizers.numberMaxLength(length),
    replaceByRegex: ({ regex, replacement }: RuleParams) => {
      const pattern = safePattern(regex)
      return pattern && normalizers.replaceByRegex(pattern, replacement)
    },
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

/** A check without a message of its own would count as passed. */
const speaking =
  (check: Validator, fallback: string): Validator =>
  (value, allValues) => {
    // A good value gives undefined, which has to go through untouched. An empty text is a
    // complaint, but it is falsy and would be lost on a caller that looks for the first truthy
    // message, so exactly that case is replaced.
    const message = check(value, allValues)
    return message === '' ? fallback : message
  }

/** What this version doesn't know is left to the backend, which checks again. */
const buildChecks = (rules: readonly FieldRule[] = []): Validator[] =>
  rules.flatMap(({ name, params }) => {
    // Serves twice: as the message handed to the builder, and as the one `speaking` uses if the
    // check still answers with an empty text.
    const fallback = name === 'required' ? MESSAGES.required : MESSAGES.invalidFormat
    // `errorMessage` must follow the spread, or the one in `params` would win even when empty.
    // Spreading missing params adds nothing, and an unknown name leaves `made` undefined.
    const made = VALIDATION_BUILDERS.get(name)?.({
      ...params,
      errorMessage: params?.errorMessage || fallback,
    })
    // Brings three shapes to one: undefined becomes [], a single check becomes [check], and a list
    // [a, b] stays [a, b] instead of being nested.
    return [made ?? []].flat().map((check) => speaking(check, fallback))
  })

/**
 * `params` defaults to an empty object because the builders take it apart. The filters keep the
 * order in which the backend lists them.
 */
const buildNormalizers = (rules: readonly FieldRule[] = []): Normalizer[] =>
  rules.flatMap(({ name, params = {} }) => NORMALIZER_BUILDERS.get(name)?.(params) ?? [])

/** Rules that the backend has and this version lacks. */
export const findUnknownRules = ({ field_normalizers = [], field_validations = [] }: FormField): string[] => [
  ...field_validations.filter(({ name }) => !VALIDATION_BUILDERS.has(name)).map(({ name }) => name),
  ...field_normalizers.filter(({ name }) => !NORMALIZER_BUILDERS.has(name)).map(({ name }) => name),
]

/**
 * There are three kinds of phone: with `child_keys` the value is a record of parts, with a
 * `minLength` it is a text with at least so many digits, and otherwise a text of one exact length.
 */
function checksOfPhone({ child_keys, configuration }: FormField): Validator {
  if (child_keys) return checks.validatePhoneWithChildKeys(MESSAGES.invalidFormat)
  const { maxLength = PHONE_LENGTH, minLength } = configuration ?? {}
  // A `minLength` of 0 counts as none. The length is then `maxLength`, or 10 without it, which
  // "11-4567-8901" meets with its ten digits. Where a minimum is set, `maxLength` plays no part.
  if (!minLength) return checks.lengthEquals(maxLength, MESSAGES.invalidFormat, true)
  // The dash after the area code is no digit.
  const isLongEnough = checks.minLength(minLength, MESSAGES.invalidFormat)
  // "11-1234567" has ten characters but nine digits, so with a minimum of 10 it fails only because
  // the dash is taken out first. Null and undefined are measured as an empty text rather than as
  // the words "null" and "undefined".
  return (value) => isLongEnough(normalizers.onlyNumbers(String(value ?? '')))
}

function checksOfDate({ configuration = {} }: FormField): Validator[] {
  // The default above covers a missing configuration, and `?? {}` covers null, which the type
  // allows as well.
  const { customDateValidations, customValidationsFormat, monthYearFormat } = configuration ?? {}
  // Used on filled values only: a month left blank must pass here, since demanding an answer is
  // the business of `required`.
  const isMonth = checks.validDateCreditCard(MESSAGES.invalidDate)
  return [
    monthYearFormat
      ? (value) => (value ? isMonth(value) : undefined)
      : checks.validDate(MESSAGES.invalidDate),
    ...(customDateValidations
      ? [checks.checkCustomDateValidations(customDateValidations, customValidationsFormat)]
      : []),
  ]
}

/**
 * The demands that come with the type itself, before any rule that the backend names. Card and CBU
 * fields fall back on the shared keys when the field names none of its own.
 */
function checksOfType(field: FormField): Validator[] {
  const { child_keys, configuration, type } = field
  const { error_message: refusedCard = MESSAGES.invalidCard, invalid_bins = [] } = configuration ?? {}
  switch (type) {
    case 'Fields::Email':
      return [checks.email(MESSAGES.invalidEmail)]
    case FIELD_DATE:
      return checksOfDate(field)
    case FIELD_ANIMATED_CREDIT_CARD:
      return [
        checks.validateAnimatedCreditCard(
          { disabledCardNumber: refusedCard },
          child_keys ?? CARD_KEYS,
          invalid_bins,
        ),
      ]
    // Two complaints with separate wordings. With "411111" among the `invalid_bins`,
    // 4111111111111111 passes the first check as a card number and is stopped by the second, which
    // says the configured `error_message`.
    case FIELD_CREDIT_CARD:
      return [
        checks.validateCreditCard(MESSAGES.invalidCard),
        checks.validateInvalidBins(invalid_bins, refusedCard),
      ]
    case FIELD_PHONE:
      return [checksOfPhone(field)]
    case 'Fields::CBU':
      return [
        checks.validateCBU(
          configuration?.cbu_entity_key ?? CBU_ENTITY_KEY,
          configuration?.cbu_number_key ?? CBU_NUMBER_KEY,
          MESSAGES.invalidCbu,
          MESSAGES.invalidCbuFormat,
        ),
      ]
    // Other types demand nothing by themselves; `required`, the condition, `format` and named
    // rules still apply to them.
    default:
      return []
  }
}

function normalizersOf({ configuration, type }: FormField): readonly Normalizer[] {
  switch (type) {
    case 'Fields::Email':
      return [normalizers.removeWhitespaces]
    case 'Fields::Number':
      return [normalizers.numbersWithDecimals]
    case FIELD_CREDIT_CARD:
      return [normalizers.numberMaxLength(CARD_LENGTH)]
    case 'Fields::CBU':
      return [cleanBankAccount(configuration?.cbu_entity_key, configuration?.cbu_number_key)]
    // Goes by the same `monthYearFormat` as `checksOfDate`. The two must agree, or what is typed
    // would be shaped for one notation and checked against the other.
    case FIELD_DATE:
      return [configuration?.monthYearFormat ? normalizers.formatExpirationDate : normalizers.normalizeDate]
    default:
      return []
  }
}

/**
 * `normalize` is undefined when there is nothing to clean.
 */
type Rules = { validate: Validator[]; normalize?: Normalizer }
/**
 * Also remembers what the rules were made from, so that a later call can tell whether they still
 * fit.
 */
type Known = Rules & { allFields: readonly FormField[]; isAnswerable: boolean }

/**
 * Goes by the field object itself, not by its id: a copy gets rules of its own, while a field
 * changed in place would keep its old ones, so fields have to be replaced rather than altered.
 * Weak keys let the entries go along with the form.
 */
const known = new WeakMap<FormField, Known>()

/** Only a condition speaks of other fields. */
const holds = (rules: Known, { logic_evaluation }: FormField, allFields: readonly FormField[]) =>
  !logic_evaluation ||
  (rules.allFields.length === allFields.length &&
    rules.allFields.every((field, index) => field === allFields[index]))

/**
 * The same lists for the same field every time: the form-state library registers a field anew with a new list.
 * `allFields` are those that the field's condition may speak of. A choice without any option that could be taken
 * isn't answerable, and its answer has no form to keep to.
 */
export function getFieldRules(
  field: FormField,
  allFields: readonly FormField[] = [],
  isAnswerable = true,
): Rules {
  const held = known.get(field)
  // A field without a condition ignores `allFields`, so even a new array gives the same rules.
  // With a condition, the array may be new but must hold the same field objects in the same order.
  if (held && held.isAnswerable === isAnswerable && holds(held, field, allFields)) return held
  const { field_normalizers, field_validations, format, required, required_message } = field
  const { logic_evaluation: condition, logic_evaluation_error_message: conditionMessage } = field
  // The type's own filters stand before those that the backend names.
  const cleaning = [...normalizersOf(field), ...buildNormalizers(field_normalizers)]
  // The order decides which complaint is found first: a missing answer, then the condition, then
  // the form of the value. Without `isAnswerable` the last group falls away, but `required` and
  // the condition stay. The key map is fixed at this moment, which is why `holds` compares
  // `allFields`.
  const rules: Known = {
    allFields,
    isAnswerable,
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
      ...(isAnswerable
        ? [
            ...checksOfType(field),
            ...(format ? [checks.pattern(format, field.format_error_message || MESSAGES.invalidFormat)] : []),
            ...buildChecks(field_validations),
          ]
        : []),
    ],
    normalize: cleaning.length > 0 ? normalizers.normalizeAll(cleaning) : undefined,
  }
  // One entry per field: rules made for other `allFields` or another `isAnswerable` replace the
  // earlier ones.
  known.set(field, rules)
  return rules
}
