/** The app's version and the distributor's legal pages. */
import { appVersion } from '@platform/device'
import { openAddress } from '@platform/links'

// The distributor's web site; another tenant's build names its own.
const WEB_SITE = 'https://www.kalvexdigital.example'

export const APP_VERSION = appVersion
export const PRIVACY_POLICY_URL = `${WEB_SITE}/politica-de-privacidad`
export const LEGAL_WARNING_URL = `${WEB_SITE}/nota-legal`

/** Completes when the system has taken the address; a failure of it is the caller's. */
export const openBrowser = (url: string): Promise<void> => openAddress(url)
