/*
 * Runs the payment flow on a real store and real navigation, with only the network and the web
 * view replaced. Each test opens the flow through open, then checks what the screen shows and what
 * the store keeps. The cases are a change of account, an account that may not pay, leaving halfway
 * and a long list of debts.
 */
import { act, fireEvent, screen } from '@testing-library/react-native'

import { navigationRef } from '@app/navigation/navigationRef'
import { ROUTES } from '@app/navigation/routes'
import { setUpDates } from '@app/setup/dates'
import { Nothing, renderScreens } from '@app/setup/testing'
import { createAppStore } from '@app/store'
import { actionCreators as accountActions } from '@app/store/account/actions'
import type { Account } from '@app/store/account/types'
import { actionCreators as paymentActions } from '@app/store/payment/actions'
import { network } from '@platform/testing/network'

import { PaymentWorkflow } from '.'

// The web view draws nothing here; no test in this suite looks at a page.
jest.mock('@platform/webview', () => ({ WebView: () => null }))

/**
 * The two accounts differ in id and client number only, so a leftover of the first shows up in the
 * flow data of the second.
 */
const casa: Account = { id: 1, client_number: '10-1', holder_name: 'Lucía Ferreyra', rate: 'T1' }
const local: Account = { ...casa, id: 2, client_number: '10-2' }
const debt = (account: Account, id: string, amount: number) => ({
  external_id: id,
  client_number: account.client_number,
  amount,
  payable: true,
})

/**
 * The account must be in the store before the flow starts, and the screens must be mounted before
 * initPaymentFlow, which moves between them.
 */
async function open(account: Account) {
  const store = createAppStore()
  store.dispatch(accountActions.getCurrentAccountSuccess(account))
  await renderScreens(store, { Home: Nothing, PaymentWorkflow })
  act(() => void store.dispatch(paymentActions.initPaymentFlow()))
  return store
}

beforeAll(setUpDates)

// Reset first, so that the longer list of the last test can't reach another one.
beforeEach(() => {
  network.reset()
  network.answerJob('GET', '/api/v1/accounts/1/complete_debts', {
    body: { debts: [debt(casa, 'A1', 100), debt(casa, 'A2', 200)] },
  })
  network.answerJob('GET', '/api/v1/accounts/2/complete_debts', { body: { debts: [debt(local, 'B1', 70)] } })
})

// The second account has a single debt, which is chosen by itself: 70 is on the button without a
// press.
it('starts anew with another account, and pays nothing of the one before', async () => {
  const store = await open(casa)
  fireEvent.press(await screen.findByTestId('debtsSelection.A2.checkbox'))
  expect(screen.getByText('Pagar $200,00')).toBeTruthy()

  act(() => void store.dispatch(accountActions.getCurrentAccountSuccess(local)))
  expect(await screen.findByText('Pagar $70,00')).toBeTruthy()
  expect(screen.queryByTestId('debtsSelection.A2')).toBeNull()
  // No debts and no amount of the first account may remain. toEqual passes over keys whose value
  // is undefined.
  expect(store.getState().payment.paymentFlowData).toEqual({
    accountId: 2,
    clientNumber: '10-2',
    currentStep: 1,
  })
})

// Refused before the screen opens: the route is still Home, and the reason is in the snackbar.
it('lets nobody in who may not pay for the account', async () => {
  const store = await open({ ...casa, can_manage_payments: false })
  expect(navigationRef.getCurrentRoute()?.name).toBe(ROUTES.Home)
  expect(store.getState().snackbar.message).toBe('Hubo un error en la recuperación de tu usuario')
})

// Both places that hold a payment are checked, the flow data and the form.
it('leaves nothing of a payment behind', async () => {
  const store = await open(casa)
  fireEvent.press(await screen.findByTestId('debtsSelection.A2.checkbox'))
  act(() => navigationRef.goBack())
  expect(store.getState().payment.paymentFlowData).toEqual({})
  expect(store.getState().form.PAYMENT_WORKFLOW).toBeUndefined()
})

// The one to pay first is the last of the list, A13 of A0 to A13. Finding its checkbox shows that
// the list is drawn to its end, and one debt of 100 gives the total.
it('shows the debt that must be paid first, however many there are', async () => {
  const debts = Array.from({ length: 14 }, (_, age) => debt(casa, `A${age}`, 100))
  network.answerJob('GET', '/api/v1/accounts/1/complete_debts', { body: { debts } })
  await open(casa)
  fireEvent.press(await screen.findByTestId('debtsSelection.A13.checkbox'))
  expect(screen.getByText('Pagar $100,00')).toBeTruthy()
})
