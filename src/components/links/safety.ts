import { openAddress } from '@platform/links'

const FORBIDDEN = [
  /javascript:/i,
  /vbscript:/i,
  /data:/i,
  /file:/i,
  /ftp:/i,
  /<script/i,
  /onclick/i,
  /onload/i,
  /onerror/i,
]
const MAIL = /^mailto:[^\s@]+@[^\s@]+\.[^\s@]+$/i
const PHONE = /^tel:[\d+\s()-]+$/i
const LABEL = '[a-z\\d](?:[a-z\\d-]{0,61}[a-z\\d])?'
const WEB = new RegExp(`^https?://(${LABEL}(?:\\.${LABEL})*)(?::\\d{1,5})?(?:/.*)?$`, 'i')
const MIN_HOST_LENGTH = 2

/** Whether an address that came from outside may be opened: a sound web, mail or phone address. */
export const isUrlSafe = (url: unknown): boolean => {
  if (typeof url !== 'string') return false
  const address = url.trim()
  if (!address || FORBIDDEN.some((pattern) => pattern.test(address))) return false
  if (/^mailto:/i.test(address)) return MAIL.test(address)
  if (/^tel:/i.test(address)) return PHONE.test(address)
  return (WEB.exec(address)?.[1].length ?? 0) >= MIN_HOST_LENGTH
}

export const sanitizeUrl = (url: unknown): string =>
  typeof url === 'string' ? url.replace(/[<>'"]/g, '').trim() : ''

/** Checks the address as it would be opened, so that cleaning can't complete a forbidden word. */
export const validateAndSanitizeUrl = (url: unknown) => {
  const sanitizedUrl = sanitizeUrl(url)
  const isValid = isUrlSafe(sanitizedUrl)
  return { isValid, sanitizedUrl: isValid ? sanitizedUrl : '' }
}

/** Hears of a pressed link first; only an answer of true lets the system open it as well. */
export type LinkListener = (url: string) => boolean | void

/** Opens an address outside the app; an unsafe one, or one that no application takes, is left alone. */
export const openUrl = (url?: string | null, onLinkPress?: LinkListener): void => {
  const { isValid, sanitizedUrl } = validateAndSanitizeUrl(url)
  if (!isValid) return
  if (onLinkPress && onLinkPress(sanitizedUrl) !== true) return
  openAddress(sanitizedUrl).catch(() => undefined)
}
