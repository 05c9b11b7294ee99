import { openAddress } from '@platform/links'

const FORBIDDEN = /^(?:javascript|vbscript|data|file|ftp):/i

/**
 * Hands an address that came from the backend or the tenant to the system. Apart from web pages these are
 * places in a store or a chat, so any scheme will do that can't run code or read files.
 */
export function openExternalLink(link?: string | null): void {
  // Browsers skip blanks and control characters in a scheme, so they must not hide a forbidden one.
  const scheme = link?.replaceAll(/[^\u0021-\uFFFF]/g, '')
  if (!link || !scheme || FORBIDDEN.test(scheme)) return
  openAddress(link.trim()).catch(() => undefined)
}
