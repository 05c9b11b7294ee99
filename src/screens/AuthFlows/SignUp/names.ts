/** How names and the document's transaction number are written and checked. */
import { t } from '@app/i18n'
import {
  maxLength,
  noConsecutiveSpaces,
  type Normalizer,
  normalizeAll,
  normalizeUpperCase,
  replaceByRegex,
} from '@common/normalizers'
import { pattern, required, type Validator } from '@common/validators'

const isAsked = required(t('UserDataForm:requiredField'))

export const nameNormalizer: Normalizer = normalizeAll([
  replaceByRegex(/[^A-Za-zÁÉÍÓÚáéíóúÑñ'´ ]/g),
  noConsecutiveSpaces,
])
// Names such as D'Angelo are written with what the field lets through.
export const nameRules: Validator[] = [
  isAsked,
  pattern(/^[A-Za-zÁÉÍÓÚáéíóúÑñ'´ ]+$/, t('UserDataForm:wrongCharacters')),
]

export const secondaryDocumentNormalizer: Normalizer = normalizeAll([
  normalizeUpperCase,
  replaceByRegex(/[^\dA]/g),
  maxLength(10),
])
