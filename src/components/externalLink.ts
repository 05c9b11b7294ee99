import { t } from '@app/i18n'
import { actionCreators as snackbar } from '@app/store/snackbar/actions'
import type { AppThunk } from '@app/store/types'
import { openAddress } from '@platform/links'

const FORBIDDEN = /^(?:javascript|vbscript|data|file|ftp):/i

/**
 * Hands an address that came from the backend or the tenant to the system, and says whether something has opened.
 * Apart from web pages these are places in a store or a chat, so any scheme will do that can't run code or read files.
 */
export async function openExternalLink(link?: string | null): Promise<boolean> {
  // Browsers skip blanks and control characters in a scheme, so they must not hide a forbidden one.
  const scheme = link?.replaceAll(/[^\u0021-\uFFFF]/g, '')
  if (!link || !scheme || FORBIDDEN.test(scheme)) return false
  try {
    await openAddress(link.trim())
    return true
  } catch {
    return false
  }
}

/** The same where the customer waits for the site: whatever keeps it from opening is told. */
export const openSite =
  (link?: string | null): AppThunk<Promise<boolean>> =>
  async (dispatch) => {
    const hasOpened = await openExternalLink(link)
    if (!hasOpened) dispatch(snackbar.displayError(t('FallbackCommonError:default')))
    return hasOpened
  }
