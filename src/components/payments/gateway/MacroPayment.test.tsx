/*
 * Drives MacroPayment through real navigation and a store, with scripted network answers and an
 * inert element in place of the web view, whose callbacks the tests call by hand. The helper open
 * mounts the screen, bank waits for the web view, and reach plays the bank's page loading. The
 * cases cover how a payment ends, when it may be started or handed over again, and what a customer
 * who leaves is told.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native'
import { createElement } from 'react'

import { buildKeys } from '@app/config/buildKeys'
import { navigationRef } from '@app/navigation/navigationRef'
import { ROUTES } from '@app/navigation/routes'
import { Nothing, renderScreens } from '@app/setup/testing'
import { createAppStore } from '@app/store'
import { actionCreators as accountActions } from '@app/store/account/actions'
import { initialState as account } from '@app/store/account/reducer'
import { initialState as auth } from '@app/store/auth/reducer'
import { network } from '@platform/testing/network'
import type { WebViewProps } from '@platform/webview'

import { MacroPayment } from './MacroPayment'
import type { PaymentGatewayProps } from './types'

/**
 * Jest lifts jest.mock above the imports and lets its factory refer to outer variables whose names
 * begin with mock. The factory wraps the call in an arrow, so this constant is read at render
 * time, when it has been set.
 */
const mockWebView = (props: object) => createElement('WebView', { ...props, testID: 'bank' })
jest.mock('@platform/webview', () => ({ WebView: (props: object) => mockWebView(props) }))
// As random as the real one: a page written again would be another page.
jest.mock('@platform/crypto/encryption', () => ({ encryptText: () => String(Math.random()) }))

const DEBTS = '/api/v1/accounts/7/complete_debts'
const IDENTIFICATION = '/api/v1/payments/payment_identification'
const SUCCESS = 'https://app/payment_result/success?payment_id=T1'
const FAILURE = 'https://app/payment_result/failure?payment_id=T1'
const BANK = 'https://bank.example/pay'

const debt = { id: 'a', client_number: '10-7', amount: 20 }
/**
 * The server's record of the same debt: its external_id equals the id above, and the number and
 * amount agree, so the check before paying passes by default.
 */
const owed = { external_id: 'a', client_number: '10-7', amount: 20 }

async function open(props: PaymentGatewayProps = {}) {
  const store = createAppStore({
    account: {
      ...account,
      currentAccount: { id: 7, client_number: '10-7', holder_name: 'Lucía', rate: 'T1' },
    },
    auth: { ...auth, currentUser: { id: 1, email: 'ana@example.com' } },
  })
  const Payment = () => <MacroPayment debts={[debt]} amount={20} debtPayment {...props} />
  await renderScreens(store, { Home: Nothing, PaymentWorkflow: Payment })
  // Opened on top of Home, so that goBack has a screen to return to.
  act(() => navigationRef.navigate(ROUTES.PaymentWorkflow))
  return store
}

/**
 * Looks the element up on each call, so after a retry it gives the callbacks of the web view shown
 * then.
 */
const bank = async () => (await screen.findByTestId('bank')).props as Required<WebViewProps>
/**
 * The order matters: GatewayFrame ignores a load until a navigation has given it an http address,
 * and only then assumes that the customer may have paid.
 */
const reach = (page: Required<WebViewProps>) =>
  act(() => {
    page.onNavigation(BANK)
    page.onLoad()
  })

beforeEach(() => {
  Object.assign(buildKeys, { MACRO_URL: BANK, MACRO_SECRET: 'secret' })
  network.reset()
  network.answerJob('GET', DEBTS, { body: { debts: [owed] } })
  network.answerJob('POST', IDENTIFICATION, { body: { external_payment_id: 'T1' } })
  network.answerJob('GET', '/api/v1/accounts/7/async', { body: { id: 7, client_number: '10-7' } })
})

it('ends at the first result, however often the web view tells of one', async () => {
  const onSubmit = jest.fn()
  const goToNextStep = jest.fn()
  const store = await open({ goToNextStep, onSubmit })
  const page = await bank()
  reach(page)
  expect(page.shouldOpen(BANK)).toBe(true)
  act(() => {
    // The success ends the payment. The repeated success and the later failure are refused without
    // being reported, and so are the navigation and the error that follow.
    expect([SUCCESS, SUCCESS, FAILURE].map(page.shouldOpen)).toEqual([false, false, false])
    page.onNavigation(SUCCESS)
    page.onError()
  })
  expect(onSubmit).toHaveBeenCalledTimes(1)
  expect(goToNextStep).toHaveBeenCalledTimes(1)
  expect(store.getState().snackbar.message).toBe('El pago fue realizado en forma exitosa')
})

it('hands the payment over with one page, whatever changes around it', async () => {
  const store = await open()
  const { source } = await bank()
  const other = { id: 8, client_number: '10-8', holder_name: 'Lucía', rate: 'T1' }
  // Changing the current account makes the screen's data change under it. As encryptText is random
  // here, a page built a second time would differ from the first source.
  act(() => void store.dispatch(accountActions.getCurrentAccountSuccess(other)))
  expect((await bank()).source).toEqual(source)
  expect(network.requests.filter((request) => request === `POST ${IDENTIFICATION}`)).toHaveLength(1)
})

it.each([
  { name: 'debts that are no longer owed', answer: { body: { debts: [] } }, told: 'son inválidas' },
  {
    name: 'debts that are being paid elsewhere',
    answer: { body: { debts: [{ ...owed, payable: false }] } },
    told: 'son inválidas',
  },
  { name: 'debts that can’t be checked', answer: 'offline' as const, told: 'Hubo un error de red' },
])('starts nothing for $name, and tells why', async ({ answer, told }) => {
  // Replaces the default answer, and must come before open, since the debts are checked as soon as
  // the screen is shown.
  network.answerJob('GET', DEBTS, answer)
  const store = await open()
  await waitFor(() => expect(store.getState().snackbar.message).toMatch(told))
  expect(network.requests).not.toContain(`POST ${IDENTIFICATION}`)
  expect(navigationRef.getCurrentRoute()?.name).toBe(ROUTES.Home)
})

it('starts nothing once the customer has left', async () => {
  await open()
  act(() => navigationRef.goBack())
  // Leaves while the debts are still being checked, then waits until their job has been asked for.
  await waitFor(() => expect(network.requests).toContain(`GET /jobs/GET${DEBTS}`))
  // A request that must not come can't be awaited, so 50 ms give the late answer time to arrive
  // and do harm.
  await act(() => new Promise((resolve) => setTimeout(resolve, 50)))
  expect(network.requests).not.toContain(`POST ${IDENTIFICATION}`)
})

it('hands the payment over again only while nobody can have paid', async () => {
  await open()
  const page = await bank()
  // This error comes before any page of the bank has loaded, so a retry is offered, and it reuses
  // the very same page.
  act(() => page.onError())
  fireEvent.press(screen.getByText('Reintentar'))
  const again = await bank()
  expect(again.source).toEqual(page.source)

  // Now the bank's page has loaded before the error, so the only way on leads home.
  reach(again)
  act(() => again.onError())
  expect(screen.queryByText('Reintentar')).toBeNull()
  fireEvent.press(screen.getByText('Volver al inicio'))
  expect(navigationRef.getCurrentRoute()?.name).toBe(ROUTES.Home)
})

it.each([
  { name: 'before the bank’s page came', reached: false, message: null },
  { name: 'at the bank’s page', reached: true, message: 'Si el pago fue realizado' },
  {
    name: 'with the payment pending',
    reached: true,
    address: 'https://app/payment_result/pending',
    message: 'El pago se encuentra pendiente',
  },
])('tells who leaves $name: $message', async ({ address, message, reached }) => {
  const store = await open()
  const page = await bank()
  if (reached) reach(page)
  // A pending result doesn't close the page: the address is allowed, and the customer is told only
  // on leaving.
  if (address) expect(page.shouldOpen(address)).toBe(true)
  // The message is sent as the screen unmounts, so the store holds it once act returns.
  act(() => navigationRef.goBack())
  const told = store.getState().snackbar.message
  if (message) expect(told).toMatch(message)
  else expect(told).toBeFalsy()
})
