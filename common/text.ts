/** Small functions of texts. */
import { AppError } from './errors'
import { commonText } from './texts'

/** The first letter in upper case, the others as they are. */
export const withCapital = (text: string): string => text.charAt(0).toUpperCase() + text.slice(1)

/** The first letter in upper case, the others in lower case. */
export const capitalize = (text: string | null | undefined): string =>
  text ? withCapital(text.toLowerCase()) : ''

/** Capitalises each word, as names are written. */
export function capitalizeAll(text: string): string
export function capitalizeAll(text: string | null | undefined): string | null | undefined
export function capitalizeAll(text: string | null | undefined): string | null | undefined {
  return text ? text.split(' ').map(capitalize).join(' ') : text
}

/** The first letter of each word; "1er" is none. */
const INITIAL = /(^|[^\da-zà-ÿ])([a-zà-ÿ])/g

/** Names, addresses and cities stand as they are stored; only a text wholly in capitals gets the usual case. */
export const writeName = (text: string | null | undefined): string => {
  if (!text || text !== text.toUpperCase()) return text ?? ''
  return text.toLowerCase().replace(INITIAL, (initial) => initial.toUpperCase())
}

/** Exactly `count` pieces of the same length, as far as the text goes. */
export function chunkSubstr(text: string, count: number): string[] {
  const length = Math.ceil(text.length / count)
  return Array.from({ length: count }, (_, index) => text.slice(index * length, (index + 1) * length))
}

/** The bytes that UTF-8 needs. */
const utf8Size = (text: string) =>
  Array.from(text, (character) => character.codePointAt(0) ?? 0).reduce(
    (size, code) => size + (code < 0x80 ? 1 : code < 0x800 ? 2 : code < 0x10000 ? 3 : 4),
    0,
  )

/**
 * Cuts an access token into pieces that the secure store can take; `limit` is in bytes.
 * `report` gets a message when the token is no text; the value itself goes nowhere.
 */
export function getChunksBySize(text: unknown, limit: number, report?: (message: string) => void): string[] {
  if (typeof text !== 'string') {
    report?.('Failed to save invalid access token')
    throw new AppError(commonText('App:saveAccessTokenError'))
  }
  return chunkSubstr(text, Math.ceil(utf8Size(text) / limit))
}

/** Character codes in hexadecimal, without leading zeros: gateways check hashes that are made so. */
export const asciiToHex = (text: string): string =>
  Array.from({ length: text.length }, (_, index) => text.charCodeAt(index).toString(16)).join('')

export const valueOrDash = <T>(value: T): Extract<T, string | number> | '-' =>
  typeof value === 'string' || typeof value === 'number' ? (value as Extract<T, string | number>) : '-'

/**
 * A pattern of the configuration or of a server-defined form, written "/body/flags". Throws on anything else.
 * To test values use `safePattern`: it never throws, and drops the flags with which a pattern remembers its
 * position and refuses every second value.
 */
export function parseRegex(value: unknown): RegExp {
  if (value instanceof RegExp) return value
  const written = typeof value === 'string' ? /^\/([^]*)\/([gimsuy]*)$/.exec(value) : null
  if (!written) throw new Error('Invalid regex format')
  return new RegExp(written[1]!, written[2])
}
