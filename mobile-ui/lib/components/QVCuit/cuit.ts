/**
 * Splits a CUIT text into prefix, document and check digit, and joins them again with dashes.
 * `readCuit` takes partial texts too, and `composeCuit` writes both dashes as soon as one part is
 * filled, so its result can be read back with each part in its place.
 */
export type CuitParts = { prefix: string; documentNumber: string; suffix: string }

export const PREFIX_LENGTH = 2
export const DOCUMENT_LENGTH = 8
export const SUFFIX_LENGTH = 1
export const PREFIX_REGEX = /^[23]\d$/
export const ID_CODE_REGEX = /\d+/g

const WHOLE_CUIT = /^(\d{2})(\d{8})(\d)$/

export const onlyDigits = (text: string) => text.replace(/\D/g, '')

/**
 * Has to accept a prefix that is still being typed: "2" passes, then "27" passes, while "4" and
 * "47" fail.
 */
export const isPrefix = (text: string) =>
  text.length < PREFIX_LENGTH ? ['', '2', '3'].includes(text) : PREFIX_REGEX.test(text)

function split(text: string): CuitParts {
  const pieces = text.split('-')
  // Eleven digits in a row are cut 2, 8 and 1, and `slice(1)` drops the full match. Only then do
  // the dashes count: "--4" gives two empty parts and 4.
  const [prefix = '', documentNumber = '', suffix = ''] =
    WHOLE_CUIT.exec(text)?.slice(1) ?? (pieces.length === 3 ? pieces.map(onlyDigits) : findRuns(text))
  return { prefix, documentNumber, suffix }
}

/** A text that is no CUIT may still begin with the document. */
function findRuns(text: string) {
  const runs = text.match(ID_CODE_REGEX) ?? []
  return runs.length === 3 ? runs : ['', runs[0] ?? '', '']
}

/** A document that can't be changed is shown with all its digits. */
export function readCuit(text: string, isLocked: boolean): CuitParts {
  const parts = split(text)
  return isLocked ? { ...parts, documentNumber: parts.documentNumber.padStart(DOCUMENT_LENGTH, '0') } : parts
}

/**
 * Three empty parts give an empty text instead of "--", so a cleared field counts as empty.
 */
export function composeCuit({ documentNumber, prefix, suffix }: CuitParts) {
  return prefix || documentNumber || suffix ? `${prefix}-${documentNumber}-${suffix}` : ''
}
