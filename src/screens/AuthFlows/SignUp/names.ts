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

/** Agüero and D'Angelo have to be able to sign up, so the check lets pass what the field does. */
const LETTERS = "A-Za-zÁÉÍÓÚÜáéíóúüÑñ'´ "

export const nameNormalizer: Normalizer = normalizeAll([
  replaceByRegex(new RegExp(`[^${LETTERS}]`)),
  noConsecutiveSpaces,
])
export const nameRules: Validator[] = [
  isAsked,
  pattern(new RegExp(`^[${LETTERS}]+$`), t('UserDataForm:wrongCharacters')),
]

export const secondaryDocumentNormalizer: Normalizer = normalizeAll([
  normalizeUpperCase,
  replaceByRegex(/[^\dA]/g),
  maxLength(10),
])
