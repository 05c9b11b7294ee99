/**
 * What fields do with each new value while the user types: keep it, reshape it, or keep the value before.
 * An absent or empty value always passes unchanged.
 */
import { DocumentType, MAX_DNI_LENGTH } from './documents'

export type AllValues = Readonly<Record<string, unknown>>

export type Normalizer<V = string> = (value: V, previous?: V, allValues?: AllValues) => V | undefined

/** How many characters two texts share from their beginning on. */
const sharedStart = (one: string, other: string): number => {
  let length = 0
  while (length < one.length && one[length] === other[length]) length += 1
  return length
}

/**
 * Takes of what was typed or pasted the characters with which the whole still matches. One that doesn't fit goes
 * alone: who types "28.456" quickly must not lose the digits after the point.
 */
const accept =
  (whole: RegExp): Normalizer =>
  (value, previous = '') => {
    if (!value || whole.test(value)) return value
    const start = sharedStart(value, previous)
    const end = previous.slice(start)
    const rest = value.endsWith(end) ? end : ''
    let before = value.slice(0, start)
    for (const character of value.slice(start, value.length - rest.length))
      if (whole.test(before + character + rest)) before += character
    return whole.test(before + rest) ? before + rest : previous
  }

const remove = (characters: RegExp) => (value: string) => (value ? value.replace(characters, '') : value)

/** Applies the normalizers in order, each to what the one before kept. */
export const normalizeAll =
  <V = string>(normalizers: readonly Normalizer<V>[]): Normalizer<V> =>
  (value, previous, allValues) =>
    normalizers.reduce<V | undefined>(
      (kept, normalize) => (kept === undefined ? kept : normalize(kept, previous, allValues)),
      value,
    )

export const normalizeByRegex = (pattern: RegExp): Normalizer =>
  accept(new RegExp(`^(?:${pattern.source})$`, pattern.flags.replace(/[gy]/g, '')))

export const replaceByRegex = (pattern: RegExp, replacement = ''): Normalizer => {
  const every = new RegExp(pattern.source, `${pattern.flags.replace(/[gy]/g, '')}g`)
  return (value) => (value ? value.replace(every, replacement) : value)
}

export const maxLength =
  (length: number): Normalizer =>
  (value) =>
    value ? value.slice(0, length) : value

/** At most so many digits; separators between them don't count. */
export const numberMaxLength =
  (length: number): Normalizer =>
  (value) => {
    if (!value) return value
    let digits = 0
    return Array.from(value)
      .filter((character) => !/\d/.test(character) || ++digits <= length)
      .join('')
  }

export const onlyNumbers = remove(/\D/g)
export const onlyLetters = remove(/[^A-Za-zÁÉÍÓÚÜÑáéíóúüñ]/g)
export const onlyLettersAndSpaces = remove(/[^A-Za-zÁÉÍÓÚÜÑáéíóúüñ ]/g)
/** For codes and document numbers, so accented letters go too. */
export const onlyLettersAndNumbers = remove(/[^A-Za-z0-9]/g)
/** For names that customers give to their own things, such as "Casa de mamá 2". */
export const onlyLettersNumbersAndSpaces = remove(/[^A-Za-zÁÉÍÓÚÜÑáéíóúüñ0-9 ]/g)
export const withoutNumbers = remove(/\d/g)
export const removeWhitespaces = remove(/\s/g)
export const noInitialSpace = remove(/^\s+/)
export const noInitialZero = remove(/^0+/)
export const noConsecutiveSpaces = (value: string) => (value ? value.replace(/ {2,}/g, ' ') : value)
/** Pictographs, and the invisible characters that join and colour them. */
export const noEmojis = remove(
  /[\u{1F000}-\u{1FAFF}\u{E0020}-\u{E007F}\u2300-\u23FF\u2600-\u27BF\u2B00-\u2BFF]|\u200D|\u20E3|\uFE0F/gu,
)
export const normalizeLowerCase = (value: string) => (value ? value.toLowerCase() : value)
export const normalizeUpperCase = (value: string) => (value ? value.toUpperCase() : value)

/** Letters, apostrophes and single blanks, as names are written. */
export const normalizeName = (value: string) =>
  value
    ? value
        .replace(/[^A-Za-zÁÉÍÓÚÜÑáéíóúüñ'´ -]/g, '')
        .replace(/^\s+/, '')
        .replace(/ {2,}/g, ' ')
    : value

/** Typing adds or removes a character or two; more at once was pasted, and isn't taken. */
export const withoutPaste: Normalizer = (value, previous) =>
  value && value.length - (previous?.length ?? 0) > 2 ? (previous ?? '') : value

const decimalNumber = accept(/^\d*(?:,\d{0,2})?$/)

/** Digits with at most one comma and two decimals; a typed point counts as the comma. */
export const numbersWithDecimals: Normalizer = (value, previous) =>
  decimalNumber(value && value.replace('.', ','), previous)

/** "4111 1111 1111 1111", up to the 19 digits that the longest cards have. */
export const formatCreditCardNumber = (value: string) =>
  value
    ? (
        onlyNumbers(value)
          .slice(0, 19)
          .match(/\d{1,4}/g) ?? []
      ).join(' ')
    : value

/** "12/27" */
export const formatExpirationDate = (value: string) => {
  if (!value) return value
  const digits = onlyNumbers(value).slice(0, 4)
  return digits.length > 2 ? `${digits.slice(0, 2)}/${digits.slice(2)}` : digits
}

/** "12345678-K": from eight characters on, the last one is the check character. */
export const rutNormalizer = (value: string) => {
  if (!value) return value
  const characters = value
    .replace(/[^0-9Kk]/g, '')
    .slice(0, 9)
    .toUpperCase()
  return characters.length > 7 ? `${characters.slice(0, -1)}-${characters.slice(-1)}` : characters
}

const join = (separator: string, ...groups: string[]) => groups.filter(Boolean).join(separator)

/** "20-12345678-6" */
export function cuitFormatter(value: string): string {
  if (!value) return value
  const digits = onlyNumbers(value)
  return join('-', digits.slice(0, 2), digits.slice(2, 10), digits.slice(10))
}

/** "31/12/2024", as far as the digits go. */
export function normalizeDate(value: string): string {
  if (!value) return value
  const digits = onlyNumbers(value)
  return join('/', digits.slice(0, 2), digits.slice(2, 4), digits.slice(4, 8))
}

/** "1234-5678" */
export function phoneDashedNormalizer(value: string): string {
  if (!value) return value
  const digits = onlyNumbers(value)
  return join('-', digits.slice(0, 4), digits.slice(4, 8))
}

/** A dash after the first `n` digits, or after fewer where the customer has typed one: some numbers begin shorter. */
export const dashedAccountFormatter = (n: number) => (value: string) => {
  if (!value) return value
  const digits = onlyNumbers(value)
  const typed = onlyNumbers(value.split('-', 1)[0]).length
  if (value.includes('-') && typed > 0 && typed < n) return `${digits.slice(0, typed)}-${digits.slice(typed)}`
  return join('-', digits.slice(0, n), digits.slice(n))
}

export const normalizeOnlyNumbers = (): Normalizer => accept(/^\d*$/)
export const normalizePhone = (): Normalizer => accept(/^\d*-?\d*$/)
export const normalizeNumberWithDecimalsInput = (): Normalizer => accept(/^\d{0,99}(?:,\d{0,2})?$/)

export const normalizeTextInput = () => (value: string) =>
  value ? value.replace(/[^a-zA-Z'´áéíóúÁÉÍÓÚñÑüÜ ]/g, '') : value

/** Takes the new value when it can be a DNI or the beginning of one. */
export const normalizeDni = (): Normalizer => accept(new RegExp(`^[1-9]\\d{0,${MAX_DNI_LENGTH - 1}}$`))

const byDocumentType: Record<string, Normalizer> = {
  [DocumentType.DNI]: normalizeDni(),
  dne: normalizeDni(),
  dnr: normalizeDni(),
  [DocumentType.CUIT]: normalizeAll([onlyNumbers, maxLength(11)]),
  [DocumentType.CUIL]: normalizeAll([onlyNumbers, maxLength(11)]),
  [DocumentType.RUC]: normalizeAll([onlyNumbers, maxLength(11)]),
  [DocumentType.RUT]: rutNormalizer,
  [DocumentType.PASSPORT]: normalizeAll([onlyLettersAndNumbers, maxLength(9)]),
  [DocumentType.CI]: normalizeAll([onlyNumbers, maxLength(8)]),
  [DocumentType.ID_CARD]: normalizeAll([onlyNumbers, maxLength(8)]),
  [DocumentType.ENLISTMENT_BOOK]: normalizeAll([onlyNumbers, maxLength(8)]),
  [DocumentType.CIVIC_NOTEBOOK]: normalizeAll([onlyNumbers, maxLength(8)]),
  [DocumentType.CERTIFICATE]: normalizeAll([onlyLettersAndNumbers, maxLength(11)]),
  [DocumentType.OTHER]: normalizeAll([onlyLettersAndNumbers, maxLength(11)]),
}

/** The document type that another field of the same form holds, in the backend's words. */
export function selectedDocumentType(
  allValues: AllValues | undefined,
  docTypeId?: string | number,
  docTypeKey?: string,
  docTypeMapping?: Readonly<Record<string, string>>,
): string {
  const names = [docTypeKey, 'docType', 'document_type', `id${docTypeId}`]
  const selected = names.map((name) => (name ? allValues?.[name] : undefined)).find(Boolean)
  const type = String(selected ?? '')
  return docTypeMapping && Object.hasOwn(docTypeMapping, type) ? docTypeMapping[type]! : type
}

/** A document number by the rules of the type picked in another field; any text while none is picked. */
export const normalizeDocumentNumber =
  (
    docTypeId?: string | number,
    docTypeKey?: string,
    docTypeMapping?: Readonly<Record<string, string>>,
  ): Normalizer =>
  (value, previous, allValues) => {
    const type = selectedDocumentType(allValues, docTypeId, docTypeKey, docTypeMapping)
    return Object.hasOwn(byDocumentType, type) ? byDocumentType[type]!(value, previous, allValues) : value
  }

/** The bank and the 22 digits of an account, kept together in one value. */
export const normalizeCBU =
  (entityKey: string, numberKey: string): Normalizer<Readonly<Record<string, string>>> =>
  (value) => {
    const number = value?.[numberKey]
    return number
      ? { ...value, [entityKey]: value[entityKey] ?? '', [numberKey]: onlyNumbers(number).slice(0, 22) }
      : value
  }
