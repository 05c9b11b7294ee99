/** What a change of contact e-mails is for. The backend sees only the new list; the analytics want to know. */
export const ADHERENCE = 'adherence'
export const EDITION = 'edition'
/** Without any address left the account gets its bills on paper again. */
export const REMOVAL = 'removal'

export type EbillMode = typeof ADHERENCE | typeof EDITION | typeof REMOVAL

/** The form of the adherence screen. */
export const E_BILLING_ADHERENCE = 'E_BILLING_ADHERENCE'
