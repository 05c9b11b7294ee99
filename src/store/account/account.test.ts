/*
 * Dispatches account actions on a store from createAppStore, with scripted network answers in
 * place of the backend, and checks the state, the requests and what the device remembers. A test
 * usually scripts answers, seeds the state through storeWith, dispatches and compares. Where the
 * order of answers matters, held() releases a reply at a chosen moment and turn() gives the store
 * time to take it in. The network script and the remembered account id outlive a single test, so
 * beforeEach clears both and scripts the complete records of accounts 1 to 3 again.
 */
import { secureStorage } from '@platform/secureStorage'
import { type Answer, network } from '@platform/testing/network'

import { createAppStore } from '..'
import { actionCreators as snackbar } from '../snackbar/actions'
import { actionCreators } from './actions'
import { initialState } from './reducer'
import type { Account, AccountState } from './types'

const CURRENT = '@Account:currentAccountId'
const LIST = '/api/v1/accounts/async'
const ASSOCIATIONS = '/api/v1/accounts/associations'
const recordOf = (id: number) => `/api/v1/accounts/${id}/async`

/**
 * Builds a brief record, as the list gives it. The complete one is told apart by its address:
 * account(2) has none, while the scripted answer for account 2 has 'Calle 2'.
 */
const account = (id: number, more: Partial<Account> = {}): Account => ({
  id,
  client_number: `10-${id}`,
  holder_name: 'Lucía',
  rate: 'T1',
  ...more,
})
const [one, two, three] = [account(1), account(2), account(3)]
const failure: Answer = { status: 500, body: { errors: [{ code: 'x', message: 'No pudimos' }] } }

/**
 * The merge is shallow: a given `accounts` replaces the whole list, and fields left out keep their
 * initial value.
 */
const storeWith = (state: Partial<AccountState>) => createAppStore({ account: { ...initialState, ...state } })

/** An answer that comes when the test says so. */
function held() {
  // A promise runs its executor at once, so `give` is already the resolver when held() returns it.
  // The empty function only gives the variable a value before that.
  let give: (answer: Answer) => void = () => {}
  const pending = new Promise<Answer>((resolve) => (give = resolve))
  return { answerer: () => pending, give }
}

/**
 * Waits 20 ms of real time for work that the dispatched promise doesn't cover, such as the reload
 * that goes on after an association. Under fake timers it would not end by itself.
 */
const turn = () => new Promise((resolve) => setTimeout(resolve, 20))

beforeEach(async () => {
  network.reset()
  // An id left by an earlier test would decide which account becomes current in the next one.
  await secureStorage.removeItem(CURRENT)
  // These are defaults. A test that needs a slow or failing record scripts the same path again and
  // relies on the later script counting.
  for (const { id } of [one, two, three])
    network.answerJob('GET', recordOf(id), { body: account(id, { address: `Calle ${id}` }) })
})

describe('loading the list', () => {
  it.each([
    { stored: '2', current: 2, because: 'the device remembers it' },
    { stored: '9', current: 1, because: 'the remembered one is gone' },
    { stored: undefined, current: 1, because: 'nothing is remembered' },
  ])('makes account $current current when $because', async ({ stored, current }) => {
    // Without a stored id the key stays absent, which is the case of a device that remembers
    // nothing.
    if (stored) await secureStorage.setItem(CURRENT, stored)
    network.answerJob('GET', LIST, { body: [one, two] })
    const store = createAppStore()
    await store.dispatch(actionCreators.getAccounts())
    expect(store.getState().account).toMatchObject({
      accounts: [one, two],
      currentAccount: { id: current, address: `Calle ${current}` },
      loadingGetAccounts: false,
    })
  })

  // Loading the list also asks for the current account's complete record. If only that second
  // request fails, the error belongs to the balance and the brief record stays in use.
  it('works with the brief record when the complete one can’t be had', async () => {
    network.answerJob('GET', LIST, { body: [one] })
    network.answerJob('GET', recordOf(1), failure)
    const store = createAppStore()
    await store.dispatch(actionCreators.getAccounts())
    expect(store.getState().account).toMatchObject({ balanceError: 'No pudimos', currentAccount: one })
  })

  it.each([1, 2])('keeps the accounts that it had when %i reloads at once fail', async (reloads) => {
    network.answerJob('GET', LIST, failure)
    const store = storeWith({ accounts: [one, two], currentAccount: one })
    // Both reloads are dispatched before either has failed, so with two of them the second failure
    // meets the state that the first one left. Neither may empty the list.
    await Promise.all(Array.from({ length: reloads }, () => store.dispatch(actionCreators.getAccounts())))
    expect(store.getState().account).toMatchObject({ accounts: [one, two], getAccountsError: 'No pudimos' })
  })
})

describe('changing the account on a slow backend', () => {
  const both = { accounts: [one, two, three], currentAccount: one }

  it('ends on the last choice, also on the device, whichever answer comes last', async () => {
    const [slow, fast] = [held(), held()]
    network.answerJob('GET', recordOf(2), slow.answerer)
    network.answerJob('GET', recordOf(3), fast.answerer)
    const store = storeWith(both)
    // Both changes start in the same tick, 2 before 3, so 3 is the last choice although neither
    // has been answered yet.
    const changes = [2, 3].map((id) => store.dispatch(actionCreators.changeAccountAndView(id, true)))

    fast.give({ body: three })
    // Account 3 must be shown while the request for 2 is still open; the changes don't wait for
    // one another.
    await turn()
    expect(store.getState().account.currentAccount).toEqual(three)
    // The answer for 2 arrives last but belongs to a choice that was given up, so neither the
    // state nor the stored id may go back to 2.
    slow.give({ body: two })
    await Promise.all(changes)
    expect(store.getState().account).toMatchObject({ currentAccount: three, loadingGetAccount: false })
    expect(await secureStorage.getItem(CURRENT)).toBe('3')
  })

  it('still waits for the last choice when an earlier one answers or fails', async () => {
    const last = held()
    network.answerJob('GET', recordOf(2), failure)
    network.answerJob('GET', recordOf(3), last.answerer)
    const store = storeWith(both)
    const changes = [2, 3].map((id) => store.dispatch(actionCreators.changeAccountAndView(id)))
    await turn()
    // The failure for 2 has arrived by now. It may not end the waiting, because the request for 3
    // is still running.
    const running = { loadingGetAccount: true, changeAccountAndViewLoading: true }
    expect(store.getState().account).toMatchObject({ currentAccount: one, ...running })
    // A failure of a choice that was given up is not told to the customer.
    expect(store.getState().snackbar.message).toBeFalsy()
    last.give({ body: three })
    await Promise.all(changes)
    const ended = { loadingGetAccount: false, changeAccountAndViewLoading: false }
    expect(store.getState().account).toMatchObject({ currentAccount: three, ...ended })
  })

  it('is not undone by a refresh of the account that was left', async () => {
    const refresh = held()
    network.answerJob('GET', recordOf(1), refresh.answerer)
    const store = storeWith(both)
    // The refresh of account 1 starts before the change to 2 and is answered after it. Its balance
    // of 5 belongs in the list entry of account 1, while account 2 stays current.
    const refreshed = store.dispatch(actionCreators.getCurrentAccount(1))
    await store.dispatch(actionCreators.changeCurrentAccount(2))
    refresh.give({ body: account(1, { balance: 5 }) })
    await refreshed
    expect(store.getState().account).toMatchObject({
      currentAccount: { id: 2 },
      accounts: [{ id: 1, balance: 5 }, { id: 2 }, { id: 3 }],
    })
  })

  it('takes nothing over from the account before', async () => {
    // Only the account that is left has can_manage_digital_bill. The comparison below is toEqual,
    // since toMatchObject would let such a leftover field pass.
    const store = storeWith({ ...both, currentAccount: account(1, { can_manage_digital_bill: false }) })
    await store.dispatch(actionCreators.changeCurrentAccount(2))
    expect(store.getState().account.currentAccount).toEqual(account(2, { address: 'Calle 2' }))
  })

  // The list puts brief records in place of what was held, so the complete record of 2 that came
  // meanwhile is lost. If 2 still counted as complete, returning to it would show a record without
  // an address.
  it('asks again for a record that came while the list was being loaded', async () => {
    const list = held()
    network.answerJob('GET', LIST, list.answerer)
    const store = storeWith(both)
    const loaded = store.dispatch(actionCreators.getAccounts())
    await store.dispatch(actionCreators.changeCurrentAccount(2))
    list.give({ body: [one, two, three] })
    await loaded
    // The detour through 3 makes 2 a choice anew, instead of the account that is current already.
    for (const id of [3, 2]) await store.dispatch(actionCreators.changeCurrentAccount(id))
    expect(store.getState().account.currentAccount).toEqual(account(2, { address: 'Calle 2' }))
  })

  it('asks for a complete record only once', async () => {
    const store = storeWith(both)
    // The third change finds the complete record of 2 from the first one, so three changes make
    // two requests. The device must still be told of the third.
    for (const id of [2, 3, 2]) await store.dispatch(actionCreators.changeCurrentAccount(id))
    expect(network.requests.filter((request) => request.startsWith('GET /api'))).toEqual([
      `GET ${recordOf(2)}`,
      `GET ${recordOf(3)}`,
    ])
    expect(await secureStorage.getItem(CURRENT)).toBe('2')
  })

  it('shows the debts of the account that was asked for last', async () => {
    const first = held()
    const debts = (id: number) => ({ body: { debts: [{ external_id: `debt-${id}` }] } })
    network.answerJob('GET', '/api/v1/accounts/1/complete_debts', first.answerer)
    network.answerJob('GET', '/api/v1/accounts/2/complete_debts', debts(2))
    const store = storeWith(both)
    const late = store.dispatch(actionCreators.getAccountDebts(1))
    await store.dispatch(actionCreators.getAccountDebts(2))
    // The debts of account 1 arrive after those of 2 and must be dropped, or the screen would show
    // another account's debts.
    first.give(debts(1))
    await late
    expect(store.getState().account).toMatchObject({
      accountDebts: [{ external_id: 'debt-2' }],
      loadingAccountDebts: false,
    })
  })
})

describe('reading what a payment left owing', () => {
  const afterPayment = async (...answers: Answer[]) => {
    // The clock has to be faked before the read starts, so that its waits between attempts run on
    // the fake one.
    jest.useFakeTimers()
    network.answerJob('GET', recordOf(1), ...answers)
    const store = storeWith({ accounts: [one], currentAccount: account(1, { balance: 90 }) })
    // This message stands for the payment's outcome. The check at the end shows that failed
    // attempts don't replace it with an error.
    store.dispatch(snackbar.display('Pagado'))
    const read = () => store.dispatch(actionCreators.getCurrentAccount(1, { afterPayment: true }))
    // Not awaited, because the read ends only when the fake clock is moved below.
    void read()
    // After 1900 ms the reading is still under way in each of the cases below, also in the one
    // whose first two attempts fail.
    await jest.advanceTimersByTimeAsync(1900)
    const { currentAccount, ...while_ } = store.getState().account
    // The account stays in sight, but not as if this were still owed.
    expect(currentAccount).toMatchObject({ balance: 90 })
    expect(while_).toMatchObject({ balanceLoading: true, loadingGetAccount: false })
    // Enough fake time for the remaining attempts to run out.
    await jest.advanceTimersByTimeAsync(20000)
    // Real time is back before the helper returns, so a caller can simply await `read()` for
    // another try.
    jest.useRealTimers()
    expect(store.getState().snackbar.message).toBe('Pagado')
    return { store, read }
  }

  it('goes on until the backend answers', async () => {
    const { store } = await afterPayment(failure, failure, { body: account(1, { balance: 5 }) })
    expect(store.getState().account).toMatchObject({
      balanceError: null,
      balanceLoading: false,
      currentAccount: { balance: 5 },
    })
  })

  it('can be tried again', async () => {
    const { store, read } = await afterPayment(failure)
    // Once the attempts are used up the error is shown and the loading ends. The next read has to
    // clear that error when it succeeds.
    expect(store.getState().account).toMatchObject({ balanceError: 'No pudimos', balanceLoading: false })
    network.answerJob('GET', recordOf(1), { body: account(1, { balance: 5 }) })
    await read()
    expect(store.getState().account).toMatchObject({
      balanceError: null,
      balanceLoading: false,
      currentAccount: { balance: 5 },
    })
  })
})

describe('an account’s own data', () => {
  // A bare balance becomes a single 'total_balance' entry that is payable only above zero: 120.5
  // is, 0 is not. An answer that is a list already keeps its own entries.
  it.each([
    { answer: { balance: 0 }, entry: { concept: 'total_balance', amount: 0, is_payable: false } },
    { answer: { balance: 120.5 }, entry: { concept: 'total_balance', amount: 120.5, is_payable: true } },
    { answer: [{ concept: 'last_bill', amount: 3 }], entry: { concept: 'last_bill', amount: 3 } },
  ])('reads the balance $answer', async ({ answer, entry }) => {
    network.answerJob('GET', '/api/v1/accounts/balance', { body: answer })
    const store = storeWith({ accounts: [one], currentAccount: one })
    await store.dispatch(actionCreators.getCurrentBalance(1))
    expect(store.getState().account.balance[1]).toMatchObject([entry])
  })

  // Of three dispatches the first fails, the second gets an empty list and the third sends
  // nothing. An empty list therefore counts as an answer, which leaves two requests.
  it('asks for alerts again after a failure, and not after an answer', async () => {
    const path = '/api/v1/accounts/1/alerts'
    network.answerJob('GET', path, failure, { body: [] })
    const store = storeWith({ accounts: [one], currentAccount: one })
    for (let times = 0; times < 3; times += 1) await store.dispatch(actionCreators.getAccountAlerts(1))
    expect(network.requests.filter((request) => request === `GET ${path}`)).toHaveLength(2)
  })

  it('names the account that was renamed, not the one that is current by then', async () => {
    network.answerJob('PUT', ASSOCIATIONS, { body: {} })
    const store = storeWith({ accounts: [one, two], currentAccount: two })
    await store.dispatch(actionCreators.updateAccountAlias(1, 'Casa'))
    expect(store.getState().account).toMatchObject({
      accounts: [{ id: 1, alias: 'Casa' }, two],
      currentAccount: two,
    })
  })
})

describe('associating accounts', () => {
  // Numbering starts at 10-2, so found(1) is the client number of account 2, which the scripted
  // list holds.
  const found = (count: number) =>
    Array.from({ length: count }, (_, index) => ({
      client_number: `10-${index + 2}`,
      relationship: 'Titular',
    }))

  beforeEach(() => {
    network.answerJob('POST', ASSOCIATIONS, { body: {} })
    network.answerJob('GET', LIST, { body: [one, two] })
    network.answerJob('GET', '/api/v1/users/async', { body: { id: 5 } })
    network.answer('GET', '/api/v1/news', { body: [] })
  })

  it('shows the new account right away', async () => {
    const store = storeWith({ accounts: [one], currentAccount: one })
    const onDone = jest.fn()
    await store.dispatch(actionCreators.addAccountWorkflow(found(1), onDone))
    // The action's promise ends before the list is loaded anew, so the new account is current only
    // a moment later.
    await turn()
    expect(store.getState().account).toMatchObject({ currentAccount: { id: 2 }, loadingAddAccount: false })
    expect(onDone).toHaveBeenCalledTimes(1)
  })

  // The limit itself still goes in the foreground: 25 is not above it, 26 is. In the background
  // case the list isn't reloaded, as the association isn't finished yet.
  it.each([
    { count: 25, async: false },
    { count: 26, async: true },
  ])('sends $count accounts with async $async', async ({ count, async }) => {
    const store = storeWith({ accounts: [one], currentAccount: one })
    await store.dispatch(actionCreators.addAccountWorkflow(found(count)))
    await turn()
    expect(network.sent.find(({ method }) => method === 'POST')?.body).toMatchObject({ async })
    expect(network.requests.includes(`GET ${LIST}`)).toBe(!async)
  })

  it('ends also when the list can’t be loaded afterwards', async () => {
    network.answerJob('GET', LIST, failure)
    const store = createAppStore()
    const onDone = jest.fn()
    await store.dispatch(actionCreators.addAccountWorkflow(found(1), onDone))
    // The callback comes with the answer to the association, before the list is asked for, so a
    // failing list can't hold it back.
    expect(onDone).toHaveBeenCalledTimes(1)
    expect(store.getState().account.loadingAddAccount).toBe(false)
  })

  it('says that a slow association goes on, instead of calling it a failure', async () => {
    network.answerJob('POST', ASSOCIATIONS, {
      status: 504,
      body: { errors: [{ code: 'gateway_timeout', message: 'Timeout' }] },
    })
    // This list lacks 10-2, so looking there can't show the association as done and its outcome
    // stays open.
    network.answerJob('GET', LIST, { body: [one] })
    const store = storeWith({ accounts: [one], currentAccount: one })
    await store.dispatch(actionCreators.addAccountWorkflow(found(1)))
    expect(store.getState().snackbar).toMatchObject({
      alert: 'info',
      message: expect.stringContaining('sigue proces'),
    })
  })

  // The session starts without accounts, so the list is loaded first. It holds some, and that ends
  // the lookup early even though 10-5 isn't among them.
  it('finds accounts that the customer had already, and looks nothing up', async () => {
    const store = createAppStore()
    const onFound = jest.fn()
    await store.dispatch(actionCreators.getAccountDetails({ client_number: '10-5' }, onFound))
    expect(onFound).not.toHaveBeenCalled()
    expect(network.requests).not.toContain(`GET ${ASSOCIATIONS}`)
    expect(store.getState().snackbar.message).toMatch(/recuperado tus cuentas/)
  })
})

describe('an answer that gets lost', () => {
  const GROUPS = '/api/v2/accounts/groups'
  const group = { group_id: 3, group_name: 'Casas', client_numbers: ['10-1', '10-2'] }

  it.each([
    {
      what: 'an association',
      sent: ['POST', ASSOCIATIONS] as const,
      send: () => actionCreators.addAccountWorkflow([{ client_number: '10-2' }]),
      after: { currentAccount: { id: 2 }, accounts: [one, two] },
    },
    {
      what: 'the end of one',
      sent: ['DELETE', ASSOCIATIONS] as const,
      // The scripted list has no account 3, which proves that the deletion went through although
      // its answer was lost.
      send: () => actionCreators.deleteAccount(3),
      after: { currentAccount: { id: 1 }, accounts: [{ id: 1 }, { id: 2 }] },
    },
    {
      what: 'a group',
      sent: ['POST', GROUPS] as const,
      // The numbers are in another order than in the group that the backend returns; the group
      // must be recognised all the same.
      send: () => actionCreators.createNewGroup('Casas', ['10-2', '10-1']),
      after: { groups: { groups: [group] } },
    },
  ])('is made up for by looking whether $what is done', async ({ sent, send, after }) => {
    // The changing request gets no answer, so success can only be learned from the lists scripted
    // below.
    network.answer(sent[0], sent[1], 'offline')
    network.answerJob('GET', LIST, { body: [one, two] })
    network.answerJob('GET', GROUPS, { body: { groups: [group] } })
    network.answerJob('GET', '/api/v1/users/async', { body: { id: 5 } })
    network.answer('GET', '/api/v1/news', { body: [] })
    const store = storeWith({ accounts: [one, two, three], currentAccount: three })
    await store.dispatch(send())
    await turn()
    expect(store.getState().account).toMatchObject(after)
    expect(store.getState().snackbar.alert).not.toBe('error')
  })
})
