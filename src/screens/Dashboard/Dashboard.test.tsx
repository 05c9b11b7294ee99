/*
 * Exercises the dashboard against a real store and a scripted network. The open helper fills the
 * store by dispatching the actions a login would lead to, then renders the screen. Tests queue the
 * answers they expect, act on the screen or the store, and check the visible texts. The cases
 * cover refreshing, changing accounts, failures, signing out and the detour to the account list.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native'
import { RefreshControl } from 'react-native'

import { navigationRef } from '@app/navigation/navigationRef'
import { ROUTES } from '@app/navigation/routes'
import { setUpDates } from '@app/setup/dates'
import { Nothing, renderScreens } from '@app/setup/testing'
import { createAppStore } from '@app/store'
import { actionCreators as accountActions } from '@app/store/account/actions'
import { type Account, actions } from '@app/store/account/types'
import { actions as authActions } from '@app/store/auth/types'
import { actions as utilityActions } from '@app/store/utility/types'
import { network } from '@platform/testing/network'

import { Dashboard } from '.'

const casa: Account = {
  id: 1,
  client_number: '10-1',
  holder_name: 'Lucía Ferreyra',
  rate: 'T1',
  address: 'Mitre 1480',
  balance: 1500,
}
/**
 * Differs from casa in id, client number, address and balance, so a request or text can be traced
 * to one of the two.
 */
const local: Account = { ...casa, id: 2, client_number: '10-2', address: 'Rivadavia 325', balance: 20 }
/**
 * The amount is shown as '$900,50', and the date as 'Vencimiento 26 de junio'.
 */
const bill = { external_id: 'B1', amount: 900.5, status: 'impaga', first_expiration_on: '2026-06-26' }

const LAST_BILL = '/api/v1/accounts/bills/last'

/**
 * The accounts go into the store before the screen renders, and the first one becomes the current
 * account. With an empty list that step is skipped, leaving no current account.
 */
async function open({ accounts = [casa], params = {} }: { accounts?: Account[]; params?: object } = {}) {
  const store = createAppStore()
  store.dispatch({ type: utilityActions.GET_CONFIGURATION_SUCCESS, payload: {} })
  store.dispatch({ type: actions.GET_ACCOUNTS_SUCCESS, target: 'accounts', payload: accounts })
  if (accounts[0]) store.dispatch(accountActions.getCurrentAccountSuccess(accounts[0]))
  await renderScreens(store, { Dashboard, AccountSelectionList: Nothing }, { params })
  return store
}

beforeAll(setUpDates)

// Starts from a clean network, so answers queued by one test do not leak into the next. The
// shortcuts and the last bill get a default answer here.
beforeEach(() => {
  network.reset()
  network.answer('GET', '/api/v1/shortcuts', { body: [] })
  network.answerJob('GET', LAST_BILL, { body: bill })
})

it('shows what is owed and the last bill, and loads both anew when it is pulled down', async () => {
  await open()
  expect(await screen.findByText('$900,50')).toBeTruthy()
  expect(screen.getByLabelText('$1.500,00')).toBeTruthy()
  expect(screen.getByText('Impaga')).toBeTruthy()
  expect(screen.getByText('Vencimiento 26 de junio')).toBeTruthy()

  // Both answers are queued before the pull, as the refresh asks for the account and the bill.
  // Changed values, a balance of 0 and a paid bill, prove that the two were really loaded again.
  network.answerJob('GET', '/api/v1/accounts/1/async', { body: { ...casa, balance: 0 } })
  network.answerJob('GET', LAST_BILL, { body: { ...bill, status: 'pagado' } })
  act(() => screen.UNSAFE_getByType(RefreshControl).props.onRefresh())
  expect(await screen.findByText('Pagado')).toBeTruthy()
  expect(await screen.findByLabelText('$0')).toBeTruthy()
  // The spinner must also stop, which may come a little after the texts change.
  await waitFor(() => expect(screen.UNSAFE_getByType(RefreshControl).props.refreshing).toBe(false))
})

it('never shows the bill of the account before, and can try again after a failure', async () => {
  const store = await open({ accounts: [casa, local] })
  await screen.findByText('$900,50')

  // Two answers in a row: the first request for the new account's bill fails, and the retry gets
  // 77.
  network.answerJob('GET', LAST_BILL, { status: 500 }, { body: { ...bill, amount: 77 } })
  // The check that follows does not wait, so the old bill has to vanish with the change of account
  // itself and not when the new answer arrives.
  act(() => void store.dispatch(accountActions.getCurrentAccountSuccess(local)))
  expect(screen.queryByText('$900,50')).toBeNull()
  await screen.findByText('Hubo un error al recuperar tu última factura')
  // Other cards have theirs below.
  const [retry] = screen.getAllByText('Reintentar')
  // getAllByText gives the buttons in tree order, so the first is the one of the bill. The
  // condition is for the type, as an array element may be undefined.
  if (retry) fireEvent.press(retry)
  expect(await screen.findByText('$77,00')).toBeTruthy()
  // Confirms the retry asked for the second account, whose client number is '10-2'. The request
  // looked at is the last but one, not the last.
  expect(network.sent.at(-2)?.query).toEqual({ client_number: '10-2' })
})

it('tells a user without accounts from one whose accounts could not be loaded', async () => {
  const store = await open({ accounts: [] })
  expect(screen.getByText('Aún no tenés cuentas asociadas')).toBeTruthy()

  // The accounts are still empty, and only the error is new; the invitation to add a first account
  // must give way to a retry.
  act(
    () => void store.dispatch({ type: actions.GET_ACCOUNTS_FAILURE, target: 'accounts', payload: 'Sin red' }),
  )
  expect(screen.queryByText('Aún no tenés cuentas asociadas')).toBeNull()
  // Pressing retry loads the list and then the account itself, so both answers are prepared first.
  // The bill that ends the test comes from the default in beforeEach.
  network.answerJob('GET', '/api/v1/accounts/async', { body: [casa] })
  network.answerJob('GET', '/api/v1/accounts/1/async', { body: casa })
  fireEvent.press(screen.getByText('Reintentar'))
  expect(await screen.findByText('$900,50')).toBeTruthy()
})

it('stands an end of the session that comes while it is shown', async () => {
  const store = await open()
  await screen.findByText('$900,50')
  // Signing out empties the current account under a mounted dashboard, which has to render again
  // without it and without throwing.
  act(() => void store.dispatch({ type: authActions.SIGN_OUT_SUCCESS }))
  expect(store.getState().account.currentAccount).toBeNull()
  expect(screen.queryByText('$900,50')).toBeNull()
})

// The same ten accounts are used in both cases, so the parameter alone explains the different
// landing route.
it.each([
  { params: {}, lands: ROUTES.AccountSelectionList },
  { params: { forceNotShowAccountList: true }, lands: ROUTES.Dashboard },
])('lets who has many accounts choose first, with $params: $lands', async ({ params, lands }) => {
  // The copies differ only in id, from 1 to 10, which is enough to count as many.
  const accounts = Array.from({ length: 10 }, (_, index) => ({ ...casa, id: index + 1 }))
  await open({ accounts, params })
  expect(navigationRef.getCurrentRoute()?.name).toBe(lands)
})
