/*
 * Runs the account chooser and both histories against a store and a test network whose answers are
 * set by path. The store is filled through open before anything is rendered; the tests then read
 * the screen and, where it matters, the list of sent requests, so that what must not be asked for
 * is checked too. The network is reset before each test and gives the two accounts different
 * bills, so an amount on the screen tells whose bill it is.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native'

import { type RouteName, ROUTES } from '@app/navigation/routes'
import { BillsAndPayments } from '@app/screens/BillsAndPayments'
import { setUpDates } from '@app/setup/dates'
import { renderScreens } from '@app/setup/testing'
import { createAppStore } from '@app/store'
import { actionCreators as accountActions } from '@app/store/account/actions'
import { type Account, actions } from '@app/store/account/types'
import { network } from '@platform/testing/network'

import { BillsAndPaymentsList } from '.'
import { PaymentsHistory } from './PaymentsHistory'

/**
 * Leaves out the permission fields, which the screens take as allowed; a test sets to false just
 * the ones it is about.
 */
const casa: Account = {
  id: 1,
  client_number: '10-1',
  holder_name: 'Lucía Ferreyra',
  rate: 'T1',
  address: 'Mitre 1480',
}
const local: Account = { ...casa, id: 2, client_number: '10-2', address: 'Rivadavia 325', city: 'Quilmes' }
/**
 * The amount also makes the id: billOf(200) is bill B200, which the list shows as $200,00.
 */
const billOf = (amount: number) => ({
  external_id: `B${amount}`,
  amount,
  bills_formats: ['pdf'],
  downloadable: true,
  period: '202606',
})

/**
 * The accounts must be in the store before rendering, since the screens ask for their data as they
 * mount. The first account becomes the current one; with an empty list there is none.
 */
async function open(initialRouteName: RouteName, accounts: Account[]) {
  const store = createAppStore()
  store.dispatch({ type: actions.GET_ACCOUNTS_SUCCESS, target: 'accounts', payload: accounts })
  if (accounts[0]) store.dispatch(accountActions.getCurrentAccountSuccess(accounts[0]))
  await renderScreens(
    store,
    { BillsAndPayments, BillsAndPaymentsList, Payments: PaymentsHistory },
    { initialRouteName },
  )
  return store
}

/**
 * Compares by prefix, so '/api/v1/accounts/1/bills' also finds the request to
 * '/api/v1/accounts/1/bills/async'.
 */
const asked = (path: string) => network.sent.filter((request) => request.path.startsWith(path))

beforeAll(setUpDates)

beforeEach(() => {
  network.reset()
  network.answerJob('GET', '/api/v1/accounts/1/bills/async', { body: { bills: [billOf(100)] } })
  network.answerJob('GET', '/api/v1/accounts/2/bills/async', { body: { bills: [billOf(200)] } })
})

it('shows the bills of the account that was chosen, not those of the one before', async () => {
  await open(ROUTES.BillsAndPayments, [casa, local])
  // casa has no city, so its card shows the fallback text.
  expect(screen.getByText('Sin especificar')).toBeTruthy()
  // Set before the press, because the press itself starts the change of account.
  network.answerJob('GET', '/api/v1/accounts/2/async', { body: local })
  await act(async () => fireEvent.press(screen.getByText('Rivadavia 325')))
  expect(screen.getAllByText('Rivadavia 325').length).toBeGreaterThan(0)
  expect(await screen.findByText('$200,00')).toBeTruthy()
  expect(screen.queryByText('Mitre 1480')).toBeNull()
  // Account 1 is current at the start, so a request for its bills would mean that loading did not
  // wait for the change.
  expect(asked('/api/v1/accounts/1/bills')).toHaveLength(0)
})

it.each([
  { accounts: [], message: /Aún no tenés cuentas asociadas/ },
  {
    accounts: [{ ...casa, can_view_bill_history: false, can_manage_payments: false }],
    message: /No contás con permisos/,
  },
])('without an account to choose it says $message', async ({ accounts, message }) => {
  await open(ROUTES.BillsAndPayments, accounts)
  expect(screen.getByText(message)).toBeTruthy()
})

it('asks for nothing that the account may not see', async () => {
  await open(ROUTES.BillsAndPaymentsList, [{ ...casa, can_view_bill_history: false }])
  expect(screen.getByText(/No contás con permisos/)).toBeTruthy()
  expect(asked('/api/v1/accounts/1/bills')).toHaveLength(0)
})

it('shows no payments to who may not manage them', async () => {
  await open(ROUTES.Payments, [{ ...casa, can_manage_payments: false }])
  expect(screen.getByText('No tiene autorización para visualizar pagos')).toBeTruthy()
  expect(asked('/api/v1/payments')).toHaveLength(0)
})

it('explains what an account may not do with a bill', async () => {
  await open(ROUTES.BillsAndPaymentsList, [{ ...casa, can_download_bill: false }])
  // The button is drawn in spite of the missing permission; pressing it brings up the explanation,
  // and no printed bill is requested.
  fireEvent.press(await screen.findByText('Descargar'))
  await waitFor(() => expect(screen.getByText(/No contás con permisos/)).toBeTruthy())
  expect(asked('/api/v1/bills/printed_bill')).toHaveLength(0)
})
