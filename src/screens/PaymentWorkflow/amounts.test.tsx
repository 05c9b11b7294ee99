/** What the screen says is what the backend is asked for, and what the gateway's page takes: to the cent, everywhere. */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native'
import type { ComponentType } from 'react'
import { change } from 'redux-form'

import { UtilityConfiguration } from '@app/config'
import { buildKeys } from '@app/config/buildKeys'
import type { Debt } from '@app/services/accountTypes'
import { PAYMENT_DECIDIR, PAYMENT_FIRSTDATA, PAYMENT_MACRO } from '@app/services/payments/constants'
import { setUpDates } from '@app/setup/dates'
import { Nothing, renderScreens } from '@app/setup/testing'
import { createAppStore } from '@app/store'
import { actionCreators as accountActions } from '@app/store/account/actions'
import { actionCreators as paymentActions } from '@app/store/payment/actions'
import { network } from '@platform/testing/network'

import { SubconceptsPaymentWorkflow } from '../SubconceptsPaymentWorkflow'
import { PaymentWorkflow } from '.'
import { PAYMENT_FLOW_FORM } from './form'
import { METHODS } from './PaymentSelection/methods'

/**
 * Collects the HTML of each page that a web view is given. Jest lifts jest.mock above the other
 * code and lets its factory use outer variables only if their names start with mock, so the prefix
 * has to stay.
 */
const mockPages: string[] = []
jest.mock('@platform/webview', () => ({
  WebView: ({ source }: { source: { html?: string } }) => {
    mockPages.push(source.html ?? '')
    return null
  },
}))
// Text passes through unencrypted, so that the amount can be read in the page that is handed over.
jest.mock('@platform/crypto/encryption', () => ({ encryptText: (text: string) => text }))
// The other guards stay real; only the hook is replaced.
jest.mock('@app/components/payments/steps/guards', () => ({
  ...jest.requireActual<object>('@app/components/payments/steps/guards'),
  // Always armed, so a button can be pressed as soon as it is there.
  useIsArmed: () => true,
}))

// Whole screens on a busy machine.
jest.setTimeout(15000)

/**
 * One account for the whole suite; its id is part of the addresses answered below.
 */
const account = { id: 1, client_number: '10-1', holder_name: 'Lucía Ferreyra', rate: 'T1' }
/**
 * Payable in each way unless told otherwise; the third argument overrides fields, for example to
 * add a balance.
 */
const debt = (id: string, amount: number, more: Partial<Debt> = {}): Debt => ({
  external_id: id,
  client_number: '10-1',
  amount,
  payable: true,
  payable_by_interbanking: true,
  ...more,
})

/**
 * The same sum twice: as the screen writes it, and in whole cents to compare with requests and
 * pages.
 */
type Selection = { of: string; debts: Debt[]; shown: string; cents: number }

/**
 * Each selection is a case where amounts could drift apart. The partly paid debt must cost its
 * balance of 29358.40 and not its amount of 73395. The sums of several debts go through binary
 * fractions: 71890.81, 24898.15 and 1.04 make exactly 96790, and a sum that falls a hair short
 * would lose a whole peso if it were cut off instead of rounded.
 */
const selections: Selection[] = [
  { of: 'a whole debt', debts: [debt('A', 62497.22)], shown: '$62.497,22', cents: 6249722 },
  {
    of: 'a partly paid debt',
    debts: [debt('A', 73395, { balance: 29358.4 })],
    shown: '$29.358,40',
    cents: 2935840,
  },
  {
    of: 'debts whose sum carries noise',
    debts: [debt('A', 62497.22), debt('B', 56588.79)],
    shown: '$119.086,01',
    cents: 11908601,
  },
  {
    of: 'debts that would lose a peso',
    debts: [71890.81, 24898.15, 1.04].map((amount, id) => debt(`${id}`, amount)),
    shown: '$96.790,00',
    cents: 9679000,
  },
]

/**
 * Rounded, because a product such as 62497.22 times 100 need not come out whole. A missing amount
 * gives NaN, which equals none of the expected sums, so the test fails rather than passing it
 * over.
 */
const inCents = (amount: unknown) => Math.round(Number(amount) * 100)
/**
 * Each amount becomes whole cents before it is added, so the check brings in no rounding noise of
 * its own.
 */
const addUp = (amounts: unknown[]) => amounts.reduce<number>((sum, amount) => sum + inCents(amount), 0)

/**
 * The fields that the checks read, all optional since each request has only some of them.
 */
type Body = { amount?: number; bills?: Item[]; items?: Item[]; total_amount?: number }
type Item = { amount?: number; id?: string }

/**
 * One way to pay, and how to check it. What is left out falls back to defaults in the test: the
 * identification path, cents allowed, and the sum of the items.
 */
type Way = {
  method: string
  /** Coupons are for whole pesos. */
  takesCents?: false
  /** Who charges cards, where it isn't this distributor's bank. */
  gateway?: string
  /** What the customer does after choosing the debts. */
  finish?: (store: ReturnType<typeof createAppStore>, shown: string) => Promise<void>
  path?: string
  /** Every sum that the request names, in cents. */
  sums?: (body: Body, debts: Debt[]) => number[]
  /** How the page that is handed over writes the amount. */
  written?: (cents: number) => string
}

const IDENTIFICATION = '/api/v1/payments/payment_identification'
/**
 * Without items the sum is 0, which matches no selection.
 */
const itemsOf = ({ items = [] }: Body) => addUp(items.map(({ amount }) => amount))
/**
 * For requests that name the total as well as the items; both must come to the same cents.
 */
const totalAndItemsOf = (body: Body) => [inCents(body.total_amount), itemsOf(body)]

const press = async (name: string) => fireEvent.press(await screen.findByRole('button', { name }))

/**
 * The card goes straight into the form by redux-form's change, without typing. The wait for the
 * button comes first, so that the card step is on the screen and its form there to take the
 * values.
 */
const payWithNewCard: Way['finish'] = async (store, shown) => {
  await screen.findByText('Siguiente')
  act(() => {
    const [number, name, cvc] = ['4507 9900 0000 4905', 'Ana', '123']
    const card = { number, name, cvc, expMonth: '08', expYear: '2040', expiry: '08/40' }
    store.dispatch(change(PAYMENT_FLOW_FORM, 'credit_card', card))
    store.dispatch(change(PAYMENT_FLOW_FORM, 'payment_method', 'visa_debito'))
  })
  // One press leaves the card step, the next pays on the summary, whose button must repeat the sum
  // shown at the start.
  await press('Siguiente')
  await press(`Pagar ${shown}`)
}

/**
 * The pages write the amount differently. For 6249722 cents two of them hold 6249722 as it is,
 * while the one with MontoTotalDeuda holds 62497.22 between escaped angle brackets. Cards appear
 * twice, once for each gateway, since their requests go to different paths in different shapes.
 */
const ways: Way[] = [
  { method: METHODS.MACRO, written: (cents) => `name="Monto" value="${cents}"` },
  { method: METHODS.PLUSPAGOS, sums: totalAndItemsOf, written: (cents) => `name="Monto" value="${cents}"` },
  { method: METHODS.SERVIPAG, written: (cents) => `MontoTotalDeuda&gt;${cents / 100}&lt;` },
  { method: METHODS.WEBPAY },
  { method: METHODS.FINTOC },
  { method: METHODS.MERCADOPAGO, sums: totalAndItemsOf },
  { method: METHODS.PAGADITO, sums: totalAndItemsOf },
  { method: METHODS.PAYWAY, sums: totalAndItemsOf },
  { method: METHODS.RIPSA_CREDIT },
  { method: METHODS.RIPSA_DEBIT },
  { method: METHODS.RIPSA_QR },
  {
    method: METHODS.CARD,
    gateway: PAYMENT_DECIDIR,
    finish: payWithNewCard,
    path: '/api/v2/payments',
    // The total and the bills are checked apart, so a right total with wrong bills still fails.
    sums: ({ bills = [], total_amount: total }) => [inCents(total), addUp(bills.map(({ amount }) => amount))],
  },
  {
    method: METHODS.CARD,
    gateway: PAYMENT_FIRSTDATA,
    finish: payWithNewCard,
    path: '/gateway/processing',
    // This body is an encoded form and not JSON. Each bill is a field of its own whose name starts
    // with customParam_itemsstring and whose value is JSON with the amount in Imp. The parts are
    // added up and compared along with chargetotal.
    sums: (form) => {
      const fields = [...new URLSearchParams(String(form))]
      const bills = fields.filter(([name]) => name.startsWith('customParam_itemsstring'))
      return [
        inCents(Object.fromEntries(fields).chargetotal),
        addUp(bills.map(([, bill]) => (JSON.parse(bill) as { Imp: number }).Imp)),
      ]
    },
  },
  {
    method: METHODS.COUPON,
    finish: () => press('Generar cupón'),
    path: '/api/v1/bills/payment_document',
    takesCents: false,
    // The amount stands alone at the top of the body, without items.
    sums: ({ amount }) => [inCents(amount)],
  },
  {
    method: METHODS.INTERBANKING,
    // The voucher asks for a tax number before it can be generated.
    finish: async () => {
      fireEvent.changeText(await screen.findByLabelText('CUIT'), '20284561237')
      await press('Generar')
    },
    path: '/api/v2/electronic_payment_vouchers',
    // The backend knows what is owed of each debt.
    sums: ({ items = [] }, debts) => [
      addUp(
        items.map(({ id }) => {
          // The request names debts by id only, so the sum is worked out from the test's own
          // debts, the balance before the amount. An id that isn't among them gives NaN and fails.
          const named = debts.find(({ external_id }) => external_id === id)
          return named?.balance ?? named?.amount
        }),
      ),
    ],
  },
]

/** Walks from the debts to the gateway, as a customer does who has no other way to pay. */
async function pay({ finish, gateway = PAYMENT_MACRO, method }: Way, { debts, shown }: Selection) {
  // This changes the configuration shared by the whole suite. Both settings are written on each
  // call, so nothing is carried over from one call of pay to the next.
  const { parameters } = UtilityConfiguration.payment
  parameters.paymentMethods = [method]
  parameters.paymentGateways.bills = gateway
  const store = createAppStore()
  store.dispatch(accountActions.getCurrentAccountSuccess(account))
  // Written into the state object itself, before the screens are rendered, so that they read these
  // values from the start.
  Object.assign(store.getState().utility.configuration, {
    payment_gateway_url: 'http://cards',
    payment_gateway_api_key: 'k',
  })
  await renderScreens(store, { Home: Nothing, PaymentWorkflow, RipsaPaymentWebView: Nothing })
  act(() => void store.dispatch(paymentActions.initPaymentFlow()))
  // Waits for the list, since the presses below need the debts loaded.
  await screen.findByTestId(`debtsSelection.${debts[0].external_id}`)
  // A single debt is chosen by itself, of several ones the oldest comes first.
  for (const { external_id: id } of debts.length > 1 ? debts.toReversed() : []) {
    fireEvent.press(await screen.findByTestId(`debtsSelection.${id}.checkbox`))
  }
  // The sum must be on the screen before anything is paid; the requests are compared with the same
  // selection later.
  expect(await screen.findByLabelText(shown)).toBeTruthy()
  // A way with a finish has a step in between, so the button only leads on. For the others it pays
  // at once and carries the sum.
  await press(finish ? 'Siguiente' : `Pagar ${shown}`)
  await finish?.(store, shown)
  return store
}

beforeEach(() => {
  network.reset()
  // Emptied in place, because the mocked web view holds on to this very array; otherwise a page of
  // an earlier test could satisfy the next one.
  mockPages.length = 0
  // Gives these methods an address to hand the payment to.
  Object.assign(buildKeys, {
    SERVIPAG_URL: 'https://pay',
    MACRO_URL: 'https://pay',
    PLUSPAGOS_URL: 'https://pay',
  })
  // One answer for all ways that share the identification path, with the fields that the different
  // methods read.
  network.answerJob('POST', IDENTIFICATION, {
    body: { external_payment_id: 'T1', redirect_url: 'https://pay', qr: 'code' },
  })
  network.answer('POST', '/', { body: { id: 'once' } })
  network.answerJob('GET', '/payments/identification', { body: { external_payment_id: 'FD1' } })
  network.answerJob('POST', '/api/v2/electronic_payment_vouchers/validate', { body: {} })
})
beforeAll(setUpDates)

// Crosses each selection with each way. The inner beforeEach runs after the outer one, so its
// debts survive the reset.
describe.each(selections)('$of', (selection) => {
  beforeEach(() =>
    network.answerJob('GET', '/api/v1/accounts/1/complete_debts', { body: { debts: selection.debts } }),
  )

  it.each(ways)('costs by $method what the screen says', async (way) => {
    // Fills in what a way leaves out; most name only their method.
    const { path = IDENTIFICATION, takesCents = true, sums = (body) => [itemsOf(body)], written } = way
    await pay(way, selection)
    // The request goes out some time after the last press, hence the wait. Only then is its body
    // looked up by path.
    await waitFor(() => expect(network.requests).toContain(`POST ${path}`), { timeout: 5000 })
    const { body } = network.sent.find((request) => request.path === path) ?? {}
    // Coupons drop the cents: 6249722 less its remainder of 22 leaves 6249700. A sum without
    // cents, such as 9679000, stays as it is.
    const cents = takesCents ? selection.cents : selection.cents - (selection.cents % 100)
    // As sets, so any number of sums in a request must all fall together into the one expected
    // value. A single sum that differs adds a second member and fails.
    expect(new Set(sums(body as Body, selection.debts))).toEqual(new Set([cents]))
    if (written) await waitFor(() => expect(mockPages.join()).toContain(written(cents)))
    // Lets updates that are still pending finish inside act, before the test ends.
    await act(async () => undefined)
  })
})

// Limited to the ways without a path of their own, which are those that use the identification
// request checked at the end.
it.each(ways.filter(({ path }) => !path))('hands nothing to $method that is owed no longer', async (way) => {
  const [selection] = selections
  // Two answers in turn: the debts are there when the screen loads them and gone when they are
  // asked for again before paying.
  network.answerJob(
    'GET',
    '/api/v1/accounts/1/complete_debts',
    { body: { debts: selection.debts } },
    { body: { debts: [] } },
  )
  const store = await pay(way, selection)
  // Either wording will do, as the methods don't all refuse with the same message. Waiting for it
  // also makes sure that the refusal has happened before the next line looks for a request.
  await waitFor(() => expect(store.getState().snackbar.message).toMatch(/desactualizado|inválidas/))
  expect(network.requests).not.toContain(`POST ${IDENTIFICATION}`)
})

// The parts come to 100.10 + 50.25 + 0.20 = 150.55, well below the 300.40 of the whole debt, so
// paying the whole by mistake would show.
it('costs for parts of a debt what the screen says', async () => {
  const whole = debt('A', 300.4, { has_subconcepts: true })
  const parts = [100.1, 50.25, 0.2].map((amount, id) => ({ ...debt(`A-${id}`, amount), name: `Parte ${id}` }))
  network.answerJob('GET', '/api/v1/accounts/1/complete_debts', { body: { debts: [whole] } })
  network.answerJob('GET', '/api/v1/accounts/1/complete_debts/subconcepts', {
    body: { debt: { subconcepts: parts } },
  })
  const store = createAppStore()
  store.dispatch(accountActions.getCurrentAccountSuccess(account))
  // Puts the whole debt into the flow before rendering, since this screen is opened directly and
  // not by way of the debts list.
  store.dispatch(paymentActions.addBalanceToPay({ debts: [whole] }))
  await renderScreens(store, { SubconceptsPaymentWorkflow: SubconceptsPaymentWorkflow as ComponentType })
  fireEvent.press(await screen.findByText('Elegir conceptos'))
  await press('Siguiente')
  // Here the parts are ticked in the order of the list, not from its end.
  for (const { external_id: id } of parts) {
    fireEvent.press(await screen.findByTestId(`debtsSelection.${id}.checkbox`))
  }
  await press('Pagar $150,55')
  // The page holds the sum in cents, 150.55 as 15055.
  await waitFor(() => expect(mockPages.join()).toContain('name="Monto" value="15055"'))
  // Requests to other paths become false, so only an identification request whose items add up to
  // 15055 can satisfy this.
  expect(network.sent.map(({ body, path }) => path === IDENTIFICATION && itemsOf(body as Body))).toContain(
    15055,
  )
})
