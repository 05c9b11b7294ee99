/*
 * Runs voucher and benefit actions through a real store, with prepared network answers in place of
 * a backend. The tests then look at what was sent, what the state holds and what callbacks were
 * given.
 */
import { analyticsEvents } from '@app/services/analytics'
import { network } from '@platform/testing/network'

import { createAppStore } from '..'
import { initialState as authState } from '../auth/reducer'
import { benefitActions } from './benefits'
import { voucherActions } from './vouchers'

const PATH = '/api/v1/payments/digital_voucher/stored_methods'
const currentUser = { id: 1, email: 'ana@example.com', person_external_id: 'P1' }
/**
 * Each test gets its own store with a user logged in, so no list or voucher carries over.
 */
const start = () => createAppStore({ auth: { ...authState, currentUser } })
const voucher = (token: string) => ({ stored_payment_method_token: token })

// The network is shared between the tests, and the checks read its first sent request by index.
beforeEach(() => network.reset())

it('adds a page to the list, and hands over the page alone', async () => {
  const store = start()
  network.answerJob(
    'GET',
    PATH,
    { body: { stored_payment_methods: [voucher('A')], next_page: 2 } },
    { body: { stored_payment_methods: [voucher('B')] } },
  )
  const onDone = jest.fn()
  const read = (page: number) =>
    store.dispatch(
      voucherActions.getStoredPaymentMethods('digital_voucher', { paginated: true, page, onDone }),
    )
  // The order matters: page 2 is added to what page 1 left in the state, and the answers were
  // prepared in that order.
  await read(1)
  await read(2)
  expect(store.getState().order.storedPaymentMethods.stored_payment_methods).toMatchObject([
    voucher('A'),
    voucher('B'),
  ])
  expect(onDone).toHaveBeenLastCalledWith({ stored_payment_methods: [voucher('B')] }, expect.anything())
})

it('sends a voucher on its way again to the person it was for', async () => {
  const store = start()
  // No voucher was read into this store, so the A in the path can only come from the values.
  network.answerJob('POST', `${PATH}/A/transfer`, { body: { transfer_code: 'K7' } })
  const values = { token: 'A', email: 'raul@example.com', name: 'Raúl' }
  await store.dispatch(
    voucherActions.transferPaymentMethod(
      { gateway: 'digital_voucher', values },
      { eventName: analyticsEvents.TRANSFERENCIA_VALE_DIGITAL_ACTUALIZADA },
    ),
  )
  // The token belongs in the path and must not appear in the body.
  expect(network.sent[0]?.body).toEqual({ email: 'raul@example.com', name: 'Raúl' })
  expect(store.getState().order.transferPaymentMethod).toEqual({ ...values, transfer_code: 'K7' })
})

it("has a document checked with the user's own data, whatever the form says", async () => {
  const store = start()
  network.answerJob('PUT', '/api/v1/users', { body: {} })
  const values = { email: 'otra@example.com', custom_attributes: { numero_tramite: '12345678' } }
  await store.dispatch(benefitActions.validateDocumentNumber(values, { hideSnackbar: true }))
  expect(network.sent[0]?.body).toEqual({
    person_external_id: 'P1',
    user: { email: 'ana@example.com', custom_attributes: { numero_tramite: '12345678' } },
  })
  expect(store.getState().snackbar.visible).toBe(false)
})
