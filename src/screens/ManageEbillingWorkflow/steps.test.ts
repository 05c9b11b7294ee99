/*
 * Checks which steps the workflow goes through for each mode, and that an account which has joined
 * already brings back the step for choosing one.
 */
import type { Account } from '@app/services/accountTypes'

import { getJoiningAccount, getMode, getSteps } from './steps'

/**
 * An account that can join unless a case overrides a field through more.
 */
const account = (more: Partial<Account> = {}): Account => ({
  id: 1,
  client_number: '1',
  holder_name: 'Lucía',
  rate: 'T1',
  adherence_to_digital_bill: 'unsubscribed',
  ...more,
})

it.each([
  { because: 'the account joins', steps: ['emails', 'confirmation', 'result'] },
  {
    because: 'the account has joined already, so another one is chosen',
    more: { adherence_to_digital_bill: 'subscribed' } as const,
    steps: ['accounts', 'emails', 'confirmation', 'result'],
  },
  {
    because: 'addresses change',
    flags: { isEditable: true },
    steps: ['accounts', 'emails', 'confirmation', 'result'],
  },
  {
    because: 'accounts leave, and need no address',
    flags: { isRemovable: true },
    steps: ['accounts', 'confirmation', 'result'],
  },
])('goes through $steps when $because', ({ flags = {}, more, steps }) => {
  // The same chain as in the screen: flags to mode, mode and account to joining account, then
  // steps. Only the ids are compared, so texts can change freely.
  const mode = getMode(flags)
  const isKnown = getJoiningAccount(mode, account(more)) !== undefined
  expect(getSteps(mode, isKnown).map(({ id }) => id)).toEqual(steps)
})
