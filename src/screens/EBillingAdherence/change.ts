/** What the customer's answer changes. */
import { formValueSelector } from 'redux-form'

import type { Account } from '@app/services/accountTypes'
import { E_BILLING_ADHERENCE } from '@app/store/ebill/modes'
import type { RootState } from '@app/store/types'

export type AdherenceValues = {
  accounts?: readonly string[]
  emailValue?: string
  dontShowAgain?: boolean
}

const selectValue = formValueSelector(E_BILLING_ADHERENCE)
const NONE: readonly string[] = []

export const selectChosenAccounts = (state: RootState): readonly string[] => {
  const chosen: unknown = selectValue(state, 'accounts')
  return Array.isArray(chosen) ? chosen : NONE
}

type Change = {
  clientNumbers: readonly string[]
  emails: string[]
  /** False: the accounts stay as they are, and aren't suggested again. */
  joins: boolean
}

/** Chosen accounts join. The wish for no more suggestions counts only while it can be seen: with none chosen. */
export function getChange(
  { accounts: chosen = [], dontShowAgain, emailValue }: AdherenceValues,
  offered: readonly Pick<Account, 'client_number'>[],
  userEmail?: string,
): Change | undefined {
  if (chosen.length > 0) {
    return { clientNumbers: chosen, emails: emailValue ? [emailValue] : [], joins: true }
  }
  if (!dontShowAgain) return undefined
  return {
    clientNumbers: offered.map(({ client_number }) => client_number),
    emails: userEmail ? [userEmail] : [],
    joins: false,
  }
}
