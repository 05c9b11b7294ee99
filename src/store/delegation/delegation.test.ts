/*
 * Checks on a whole store that delegations stay tied to the account they were loaded for, and that
 * the number of accounts decides whether a request is sent as asynchronous. The network is faked
 * and reset before each test.
 */
import { network } from '@platform/testing/network'

import { createAppStore } from '..'
import { actionCreators } from './actions'

const DELEGATIONS = '/api/v1/delegations'
const people = [{ first_name: 'HERNÁN', document_number: 25111987 }]

beforeEach(() => network.reset())

it('never shows the people of one account as those of another', async () => {
  const store = createAppStore()
  network.answerJob('GET', DELEGATIONS, { body: people })
  await store.dispatch(actionCreators.getDelegations(1))
  expect(store.getState().delegation.delegations).toEqual(people)

  // The reload for account 1 fails and may keep its people. The one for account 2 fails too, but
  // must end with `null`, not with the people of account 1.
  network.answerJob('GET', DELEGATIONS, { status: 500, body: {} })
  await store.dispatch(actionCreators.getDelegations(1))
  expect(store.getState().delegation.delegations).toEqual(people)
  await store.dispatch(actionCreators.getDelegations(2))
  expect(store.getState().delegation).toMatchObject({
    delegations: null,
    delegationsError: 'Ocurrió un error, intente nuevamente más tarde',
    delegationsLoading: false,
  })
})

// The counts lie on both sides of the limit: 25 is still allowed, 26 is one too many.
it.each([
  { count: 25, async: false },
  { count: 26, async: true },
])('delegates $count accounts with async $async', async ({ count, async }) => {
  network.answerJob('POST', DELEGATIONS, { body: {} })
  const onDone = jest.fn()
  const person = { first_name: 'ANA', email: 'a@example.com', document_type: 'dni', document_number: '1' }
  const accounts = Array.from({ length: count }, (_, id) => ({ account_id: id }))
  await createAppStore().dispatch(actionCreators.createDelegation({ ...person, accounts }, undefined, onDone))
  expect(onDone).toHaveBeenCalledTimes(1)
  expect(network.sent[0]?.body).toMatchObject({ async })
})
