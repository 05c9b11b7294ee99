/** What a change of contact e-mails is for. The backend sees only the new list; the analytics want to know. */
export const ADHERENCE = 'adherence'
export const EDITION = 'edition'
/** Without any address left the account gets its bills on paper again. */
export const REMOVAL = 'removal'

export type EbillMode = typeof ADHERENCE | typeof EDITION | typeof REMOVAL

/** The parameters of the adherence screen: the offered accounts, and who opened it for what. */
export const ACCOUNTS_PARAM = 'accounts'
export const UPDATE_EMAILS_PARAM = 'updateEmails'
export const FROM_USER_PROFILE_PARAM = 'fromUserProfile'

/** The name of that screen's form. */
export const E_BILLING_ADHERENCE = 'E_BILLING_ADHERENCE'
