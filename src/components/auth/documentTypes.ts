/** The documents by which a distributor knows its customers, and how the number of each is written. */
import { UtilityConfiguration } from '@app/config'
import { t, translate } from '@app/i18n'
import { toCamel } from '@common/collections'
import { DocumentType } from '@common/documents'
import { maxLength, normalizeAll, normalizeByRegex, type Normalizer } from '@common/normalizers'
import { pattern, required, type Validator } from '@common/validators'
import { getFieldRules } from '@forms/checks'

export type DocumentOption = {
  label: string
  /** What the backend is told. */
  value: string
  keyboard?: 'numeric'
  autoCapitalize?: 'characters' | 'none'
  helpText?: string
  /** Only where the rules for the type's own word don't do. */
  normalize?: Normalizer
  validate?: Validator[]
}

const { auth, base, userRecovery } = UtilityConfiguration
const { documentNumber, documentType } = auth.signUp.fields
const { identityCard, passport } = base.parameters.normalizers

const capitals = (upperCase: boolean) => (upperCase ? 'characters' : 'none')
const letters = (upperCase: boolean) => (upperCase ? 'A-Z' : 'A-Za-z')
const hasForm = (form: string): Validator[] => [
  required(t('Forms:requiredField')),
  pattern(new RegExp(`^${form}$`), t('Forms:invalidFormat')),
]

const cardNormalizer = documentNumber.normalizeIdCard
  ? normalizeAll(documentNumber.normalizeIdCard)
  : undefined
const extendedCard = `[${letters(identityCard.upperCase)}\\d-]{0,19}`

const special: Readonly<Record<string, Partial<DocumentOption>>> = {
  [DocumentType.ID_CARD]: { normalize: cardNormalizer },
  [DocumentType.ID_CARD_EXTENDED]: {
    value: DocumentType.ID_CARD,
    keyboard: undefined,
    autoCapitalize: capitals(identityCard.upperCase),
    helpText: t('Forms:identityCardHelpText'),
    normalize: cardNormalizer ?? normalizeByRegex(new RegExp(extendedCard)),
    validate: hasForm(extendedCard),
  },
  [DocumentType.PASSPORT]: {
    keyboard: undefined,
    autoCapitalize: capitals(passport.upperCase),
    helpText: t('Forms:passportHelpText'),
    validate: hasForm(`[${letters(passport.upperCase)}\\d]{7,9}`),
  },
  [DocumentType.RUC]: { normalize: normalizeAll([normalizeByRegex(/(\d[\d-]*)?/), maxLength(20)]) },
  // Its last character may be a K.
  [DocumentType.RUT]: { keyboard: undefined },
}

export const toDocumentOption = (type: string): DocumentOption => ({
  label: translate(`UserDataForm:${toCamel(type)}`, type.toUpperCase()),
  value: type,
  keyboard: 'numeric',
  ...(Object.hasOwn(special, type) ? special[type] : undefined),
})

/** A type of the distributor's own brings its rules along. */
const toOption = (type: (typeof documentType.optionTypes)[number]): DocumentOption =>
  typeof type === 'string'
    ? toDocumentOption(type)
    : {
        label: type.name,
        value: type.key,
        keyboard: type.keyboardType === 'numeric' ? 'numeric' : undefined,
        ...getFieldRules({
          id: type.key,
          key: type.key,
          type: 'Fields::Text',
          required: true,
          field_normalizers: type.normalizers,
          field_validations: type.validations,
        }),
      }

export const documentOptions = documentType.optionTypes.map(toOption)

/** Who forgot with what they registered may also have done so with a document that new customers can't use. */
export const recoveryOptions = userRecovery.enabled
  ? [...documentOptions, ...userRecovery.parameters.extraType.map(toOption)]
  : documentOptions

/** What is asked for where there is no choice. */
export const defaultOptions = [toDocumentOption(auth.signUp.defaultDocType)]
