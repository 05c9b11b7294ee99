/*
 * Runs the payment actions against a real store and a scripted network, and checks what was sent,
 * what the store holds and what the customer is told. The debts check is called directly; card
 * payments, the start of a payment and vouchers go through dispatched actions. Answers are
 * scripted per method and path before the action runs, and a later script for the same path takes
 * the place of an earlier one. The shared fixtures belong together: the debt in the payment data
 * matches the balance of the first debt that the backend reports, so a card payment passes the
 * check unless a test changes one side.
 */
import { navigationRef } from '@app/navigation/navigationRef'
import { errorReporter } from '@app/services/logger'
import { network } from '@platform/testing/network'

import { createAppStore } from '..'
import { initialState as initialAccount } from '../account/reducer'
import { actionCreators, actions } from './actions'
import { isValidDebt } from './checks'

const account = { id: 7, client_number: '10-7', holder_name: 'Lucía', rate: 'T1' }
/**
 * What the backend says is owed. The first debt has 20 left of 120, so 20 is its owed amount; the
 * second has no balance, so its amount of 50 counts; the third can also be found by barcode.
 */
const debts = [
  { external_id: 'a', client_number: '10-7', amount: 120, balance: 20 },
  { external_id: 'b', client_number: '10-7', amount: 50 },
  { external_id: 'c', client_number: '10-7', amount: 30, barcode: '779' },
]
/**
 * Pays exactly the 20 left on debt "a". The card number is written with spaces, as a customer
 * types it, so searches for leaks have to cover both spellings.
 */
const data = {
  amount: 20,
  accountId: 7,
  email: 'Ana@Example.com',
  debts: [{ external_id: 'a', client_number: '10-7', amount: 20 }],
  credit_card: { number: '4507 9900 0000 4905', expiry: '08/30', cvc: '123', name: 'Ana' },
  payment_method: 'visa_debito',
}

/**
 * The first store serves only to read the default utility state. The second repeats it with the
 * card gateway's address and key filled in, so nothing else differs from the defaults.
 */
const storeWithGateway = () => {
  const store = createAppStore({ account: { ...initialAccount, currentAccount: account } })
  const { utility } = store.getState()
  return createAppStore({
    account: { ...initialAccount, currentAccount: account },
    utility: {
      ...utility,
      configuration: {
        ...utility.configuration,
        payment_gateway_url: 'http://cards',
        payment_gateway_api_key: 'k',
      },
    },
  })
}

// The reset keeps scripts and recorded requests of one test out of the next; the debts must be
// scripted again after it.
beforeEach(() => {
  network.reset()
  network.answerJob('GET', '/api/v1/accounts/7/complete_debts', { body: { debts } })
})

describe('debts just before paying', () => {
  // In order: the remaining balance matches; id stands in for a missing external_id; the original
  // 120 is no longer owed; an unknown debt isn't found although its amount equals that of "b"; a
  // shared barcode is enough when the external_id differs.
  it.each([
    { debt: { external_id: 'a', amount: 20 }, owed: true },
    { debt: { id: 'b', amount: 50 }, owed: true },
    { debt: { external_id: 'a', amount: 120 }, owed: false },
    { debt: { external_id: 'paid', amount: 50 }, owed: false },
    { debt: { external_id: 'renamed', barcode: '779', amount: 30 }, owed: true },
  ])('$debt: $owed', async ({ debt, owed }) => {
    expect(await isValidDebt([debt], 7)).toBe(owed)
  })

  // The selection is empty on purpose: every() on an empty list is true, so only the thrown error
  // keeps an unanswered question from passing as "still owed".
  it('takes nothing for owed or paid without an answer', async () => {
    network.answer('GET', '/api/v1/accounts/7/complete_debts', 'offline')
    await expect(isValidDebt([], 7)).rejects.toThrow('Hubo un error de red')
  })
})

describe('card payments', () => {
  it('charges once for two presses, and tells the gateway none of the session', async () => {
    network.answer('POST', '/', { body: { id: 'once', bin: '450799', last_four_digits: '4905' } })
    network.answerJob('POST', '/api/v2/payments', { body: { message: 'Listo' } })
    const store = storeWithGateway()
    const onSuccess = jest.fn()

    // Both are dispatched before either is awaited, so the second press meets a payment that is
    // still running.
    await Promise.all([
      store.dispatch(actionCreators.processPaymentDecidir(data, { onSuccess })),
      store.dispatch(actionCreators.processPaymentDecidir(data, { onSuccess })),
    ])

    expect(network.requests.filter((request) => request === 'POST /api/v2/payments')).toHaveLength(1)
    expect(onSuccess).toHaveBeenCalledTimes(1)
    expect(store.getState().payment).toMatchObject({
      success: true,
      message: 'Listo',
      paymentRequestLoading: false,
    })
    // Requests to the gateway's host are told apart by their address. They carry its own key, and
    // the customer's Authorization header must not travel with them.
    const [token] = network.sent.filter(({ url }) => url.startsWith('http://cards'))
    expect(token.headers).toMatchObject({ apikey: 'k' })
    expect(token.headers).not.toHaveProperty('Authorization')
  })

  it('refuses debts that are no longer owed as they were shown', async () => {
    network.answer('POST', '/', { body: { id: 'once' } })
    const store = storeWithGateway()
    // Asks to pay 120 where 20 is owed, so the check refuses and no payment is posted.
    const outdated = { ...data, debts: [{ ...data.debts[0], amount: 120 }] }
    await store.dispatch(actionCreators.processPaymentDecidir(outdated))
    expect(network.requests).not.toContain('POST /api/v2/payments')
    expect(store.getState().payment).toMatchObject({ success: false, paymentRequestError: true })
  })

  it.each([
    { name: 'paid', token: { body: { id: 'single-use-token' } }, payment: { body: { message: 'Listo' } } },
    { name: 'refused', token: { status: 422, body: {} }, payment: 'offline' as const },
    { name: 'not taken', token: { body: { id: 'single-use-token' } }, payment: { status: 500 } },
  ])('leaves no trace of a card that was $name', async ({ payment, token }) => {
    const report = jest.spyOn(errorReporter, 'error')
    network.answer('POST', '/', token)
    network.answerJob('POST', '/api/v2/payments', payment)
    const store = storeWithGateway()
    await store.dispatch(actionCreators.processPaymentDecidir(data))

    // These two requests have to carry the card or its token, so they are left out; no other
    // request may contain either.
    const others = network.sent.filter(({ path }) => path !== '/' && path !== '/api/v2/payments')
    const traces = JSON.stringify([store.getState(), report.mock.calls, others])
    // The number is searched with and without spaces. The quotes around 123 limit the match to a
    // whole value, as those digits could turn up inside another number.
    for (const secret of ['4507 9900 0000 4905', '4507990000004905', '"123"', 'single-use-token']) {
      expect(traces).not.toContain(secret)
    }
  })

  // A ticket is the answer to the post itself, a job the result that is polled for afterwards.
  // Only a 422 is a definite refusal; the first three leave open whether the card was charged, and
  // the message must say so.
  it.each([
    { name: 'lost on its way', ticket: 'timeout' as const, told: 'No pudimos confirmar' },
    { name: 'lost while it ran', job: 'offline' as const, told: 'No pudimos confirmar' },
    { name: 'answered with nothing', job: { body: null }, told: 'No pudimos confirmar' },
    {
      name: 'refused',
      job: { status: 422, body: { errors: [{ message: 'Tarjeta rechazada' }] } },
      told: 'Tarjeta rechazada',
    },
    { name: 'refused without a word', job: { status: 422, body: {} }, told: 'Ocurrió un error' },
  ])('tells of a charge that was $name what is known of it', async ({ job = {}, ticket, told }) => {
    network.answer('POST', '/', { body: { id: 'once' } })
    network.answerJob('POST', '/api/v2/payments', job)
    // Must follow answerJob, since it replaces the answer to the post that answerJob has scripted.
    if (ticket) network.answer('POST', '/api/v2/payments', ticket)
    const store = storeWithGateway()
    for (const pay of [actionCreators.processPaymentDecidir, actionCreators.processPrepaidRecharge]) {
      await store.dispatch(pay(data))
      expect(store.getState().payment).toMatchObject({
        success: false,
        message: expect.stringContaining(told),
      })
    }
  })

  // An approved and a declined status give a clear result. A page without a status field and a
  // timeout both count as unconfirmed, since the card had already been posted.
  it.each([
    {
      answer: { body: '<input name="status" value="APPROVED">' },
      success: true,
      told: 'fue realizado con éxito',
    },
    {
      answer: { body: '<input name="status" value="DECLINED">' },
      success: false,
      told: 'no pudo realizarse',
    },
    { answer: { body: '<html></html>' }, success: false, told: 'No pudimos confirmar' },
    { answer: 'timeout' as const, success: false, told: 'No pudimos confirmar' },
  ])('tells "$told" of a card form that was answered $answer', async ({ answer, success, told }) => {
    const report = jest.spyOn(errorReporter, 'error')
    network.answerJob('GET', '/payments/identification', { body: { external_payment_id: 'FD1' } })
    network.answer('POST', '/gateway/processing', answer)
    const store = createAppStore()
    await store.dispatch(actionCreators.processPaymentFirstData(data))
    expect(store.getState().payment).toMatchObject({
      success,
      firstDataPaymentLoading: false,
      message: expect.stringContaining(told),
    })
    // The optional space in the pattern covers both spellings of the card number.
    expect(JSON.stringify([store.getState(), report.mock.calls])).not.toMatch(/4507 ?9900|"123"/)
  })

  // The identifier request succeeds but brings no external_payment_id, so charge has to stop
  // before the card is posted.
  it('charges no card by form without an order number', async () => {
    network.answerJob('GET', '/payments/identification', { body: {} })
    const store = createAppStore()
    await store.dispatch(actionCreators.processPaymentFirstData(data))
    expect(network.requests).not.toContain('POST /gateway/processing')
    expect(store.getState().payment).toMatchObject({ success: false, firstDataPaymentLoading: false })
  })

  it('shows no earlier success after a recharge that failed', async () => {
    network.answer('POST', '/', { body: { id: 'once' } })
    const store = storeWithGateway()
    network.answerJob('POST', '/api/v2/payments', { body: { token: '1234' } })
    await store.dispatch(actionCreators.processPrepaidRecharge(data))
    expect(store.getState().payment).toMatchObject({ success: true, token: '1234' })

    // Only the payment's answer changes; the card token is scripted as before, so the second
    // recharge fails at the charge itself.
    network.answer('POST', '/api/v2/payments', 'timeout')
    await store.dispatch(actionCreators.processPrepaidRecharge(data))
    expect(store.getState().payment).toMatchObject({ success: false, prepaidRechargeError: true })
  })
})

// The first item's timestamp, 12:00, is sent once for the whole request, and the items go without
// their own; the 12:01 of "b" isn't sent.
it('starts a payment with the items signed at one time', async () => {
  network.answerJob('POST', '/api/v1/payments/payment_identification', {
    body: { external_payment_id: 'TX1' },
  })
  const store = createAppStore()
  const items = [
    { id: 'a', client_number: '10-7', amount: 20, signature: 's', timestamp: '12:00' },
    { id: 'b', client_number: '10-7', amount: 50, signature: 'z', timestamp: '12:01' },
  ]
  await store.dispatch(actionCreators.newPaymentIdentifier({ gateway: 'bco_macro', items }))
  expect(network.sent[0].body).toEqual({
    gateway: 'bco_macro',
    timestamp: '12:00',
    items: [
      { id: 'a', client_number: '10-7', amount: 20, signature: 's' },
      { id: 'b', client_number: '10-7', amount: 50, signature: 'z' },
    ],
  })
  expect(store.getState().payment.paymentIdentifier).toEqual({ external_payment_id: 'TX1' })
})

it('starts a payment without the errors and the card of the one before', () => {
  const store = createAppStore({ account: { ...initialAccount, currentAccount: account } })
  store.dispatch(actionCreators.addCardInformation({ number: '4507', cvc: '123' }))
  // The failure is dispatched by hand, which puts an error into the state without a network
  // request.
  store.dispatch({ type: actions.PAYMENT_REQUEST_FAILURE, payload: { message: 'No se pudo' } })
  store.dispatch(actionCreators.initPaymentFlow())
  expect(store.getState().payment).toMatchObject({
    paymentRequestError: null,
    paymentFlowData: { currentStep: 1, accountId: 7, clientNumber: '10-7' },
  })
  // Needs a check of its own: toMatchObject ignores extra keys, so a card left behind would pass
  // the one above.
  expect(store.getState().payment.paymentFlowData).not.toHaveProperty('credit_card')
})

// With unprocessable_entity the screen is left once and a titled alert is shown; with
// utility_error neither happens. The error's text is kept in the payment state both times.
it.each([
  { code: 'unprocessable_entity', left: 1, title: 'Transferencia en curso' },
  { code: 'utility_error', left: 0, title: '' },
])('leaves the screen of a voucher answered $code $left times', async ({ code, left, title }) => {
  const body = { errors: [{ code, message: 'No se puede' }] }
  network.answerJob('POST', '/api/v2/electronic_payment_vouchers/validate', { status: 422, body })
  const store = createAppStore()
  const goBack = jest.spyOn(navigationRef, 'goBack').mockImplementation(() => undefined)
  await store.dispatch(actionCreators.getInterbankingVoucher('total_balance', 20, '10-7'))
  expect(goBack).toHaveBeenCalledTimes(left)
  goBack.mockRestore()
  expect(store.getState().alert.title).toBe(title)
  expect(store.getState().payment.interbankingVoucherError).toBe('No se puede')
})
