/*
 * Checks which accounts may be offered the digital bill, and how a change of contact addresses
 * runs against a faked network. The offer is a plain filter and needs no store. The changes go
 * through a whole store, where the body sent, the busy flag, the callbacks and the reload of the
 * accounts are looked at.
 */
import { UtilityConfiguration } from '@app/config'
import { network } from '@platform/testing/network'

import { createAppStore } from '..'
import { initialState as initialAccount } from '../account/reducer'
import type { Account } from '../account/types'
import { actionCreators, getSuggestibleAccounts } from './actions'
import { ADHERENCE, REMOVAL } from './modes'

const EMAILS = '/api/v2/accounts/contact_emails'
const LIST = '/api/v1/accounts/async'

/**
 * The defaults describe an account that passes the filter, so each row of the table has to name
 * only what it changes.
 */
const account = (more: Partial<Account> = {}): Account => ({
  id: 1,
  client_number: '1',
  holder_name: 'Lucía',
  rate: 'T1',
  adherence_to_digital_bill: 'unsubscribed',
  suggest_digital_bill_adherence: true,
  ...more,
})

beforeEach(() => network.reset())

it.each([
  { more: {}, suggested: true, because: 'it gets its bills on paper' },
  { more: { can_manage_digital_bill: null }, suggested: true, because: 'nothing forbids it' },
  { more: { can_manage_digital_bill: false }, suggested: false, because: 'its bill can’t be managed' },
  { more: { is_prepaid: true }, suggested: false, because: 'it has no bills' },
  { more: { adherence_to_digital_bill: 'subscribed' } as const, suggested: false, because: 'it has joined' },
  {
    more: { suggest_digital_bill_adherence: false },
    suggested: false,
    because: 'the customer wanted no more',
  },
])('suggests the digital bill for an account: $suggested, as $because', ({ more, suggested }) => {
  // With `false` the customer's own preference counts. With `true` the last row would pass as
  // well, since the filter would skip that condition.
  expect(getSuggestibleAccounts([account(more)], false)).toHaveLength(suggested ? 1 : 0)
})

it('changes all accounts at once and is busy until they have been loaded again', async () => {
  network.answerJob('PUT', EMAILS, { body: { message: 'Guardado' } })
  const store = createAppStore({ account: { ...initialAccount, currentAccount: account() } })
  let busy: boolean | undefined
  // The accounts are loaded from within the change, before it counts as finished, so the flag read
  // at this moment shows whether the slice is still busy.
  network.answerJob('GET', LIST, () => {
    busy = store.getState().ebill.ebillingPreferencesLoading
    return { body: [] }
  })
  const [done, failed] = [jest.fn(), jest.fn()]
  // A reason is passed here too, but the exact comparison of the body below shows that it is left
  // out when the tenant doesn't ask for one.
  const change = actionCreators.updateMultipleEmails(
    ['2', '1'],
    ['a@b.co'],
    ADHERENCE,
    done,
    null,
    null,
    'Caro',
    failed,
  )
  await store.dispatch(change)

  const entry = {
    contact_emails: ['a@b.co'],
    adherence_to_digital_bill: null,
    suggest_digital_bill_adherence: null,
  }
  expect(network.sent[0]?.body).toEqual({
    accounts: [
      { client_number: '2', ...entry },
      { client_number: '1', ...entry },
    ],
  })
  // `busy` would still be `undefined` if the accounts had not been loaded again, so this line
  // checks the reload too.
  expect(busy).toBe(true)
  expect(store.getState().ebill.ebillingPreferencesLoading).toBe(false)
  expect([done, failed].map(({ mock }) => mock.calls.length)).toEqual([1, 0])
})

it('sends the reason for leaving where the tenant asks for one, and tells of a failure', async () => {
  const { reasonForDisengagement } = UtilityConfiguration.ebill
  reasonForDisengagement.enabled = true
  network.answerJob('PUT', EMAILS, { status: 422, body: { errors: [{ code: 'x', message: 'No se pudo' }] } })
  const store = createAppStore()
  const failed = jest.fn()
  await store.dispatch(
    actionCreators.updateMultipleEmails(['1'], [], REMOVAL, undefined, null, null, 'Caro', failed),
  )
  // The configuration is shared by the tests, so the setting goes back before the assertions; a
  // failing one can't leave it switched on.
  reasonForDisengagement.enabled = false
  expect(network.sent[0]?.body).toMatchObject({ accounts: [{ reason_for_disengagement: 'Caro' }] })
  expect(store.getState().snackbar.message).toBe('No se pudo')
  expect(failed).toHaveBeenCalledTimes(1)
  // The accounts are loaded again only after an answer without an error.
  expect(network.requests).not.toContain(`GET ${LIST}`)
})
