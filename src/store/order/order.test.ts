/*
 * Runs the order actions against a real store and a simulated network, from the draft to the
 * request and back into the state. Two tests cover what is hard to see in use: a price that
 * arrives after its order was given up, and an order whose answer got lost. The last two call the
 * mappers directly. The network is reset before each test, so its answers and the list of sent
 * requests don't carry over.
 */
import { type Answer, network } from '@platform/testing/network'

import { createAppStore } from '..'
import { initialState as authState } from '../auth/reducer'
import { actionCreators as orderActions } from './actions'
import { filterProducts, mergeStoredPaymentMethods } from './mappers'

const currentUser = { id: 1, email: 'ana@example.com', person_external_id: 'P1' }
const premise = { premise_external_id: 12, address: 'Mitre 1480', complete_address: { floor: '2' } }
const gas = { product_id: 7, name: 'Garrafa', quantity: 2, subproducts: [] }
const regulator = { external_id: 3, name: 'Regulador', quantity: 1 }

/**
 * A fresh store each time, with a signed-in user, whose person_external_id goes into the requests.
 */
const start = () => createAppStore({ auth: { ...authState, currentUser } })

beforeEach(() => network.reset())

it('has the draft priced, and keeps of it what the answer leaves out', async () => {
  const store = start()
  const draft = () => store.getState().order.currentOrder
  store.dispatch(orderActions.setCurrentAddress(premise))
  store.dispatch(
    orderActions.setProduct([
      { ...gas, subproducts: [regulator, { external_id: 4, quantity: 0 }] },
      { ...gas, product_id: 8, quantity: 0 },
    ]),
  )
  // There is no code here, so requestMapper sends an empty payment method.
  store.dispatch(orderActions.setCurrentPaymentMethod({ name: 'Efectivo' }))

  // Serves both as the expected request and as the answer. It holds the ids of orders: 7 was
  // product_id in the draft, and 3 was the external_id of the subproduct.
  const products = [
    {
      product_external_id: 7,
      quantity: 2,
      subproducts: [{ subproduct_external_id: 3, quantity: 1 }],
    },
  ]
  network.answerJob('POST', '/api/v1/orders/simulation', {
    body: { simulation_external_id: 'S1', products, summary_details: { payment_amount: 100 } },
  })
  await store.dispatch(orderActions.simulateOrder())

  const [sent] = network.sent
  expect(sent?.body).toMatchObject({ person_external_id: 'P1', premise_external_id: 12, payment_method: {} })
  // Arrays have to agree in length too, so this fails if an item with quantity 0 is sent.
  expect(sent?.body).toMatchObject({ products })
  // The answer names no address, so the premise must come from the draft. The products have their
  // catalogue ids again, added by responseMapper.
  expect(draft()).toMatchObject({
    ...premise,
    simulation_external_id: 'S1',
    summary_details: { payment_amount: 100 },
    products: [{ product_id: 7, subproducts: [{ external_id: 3 }] }],
  })

  store.dispatch(orderActions.cleanCurrentSimulation())
  expect(draft()).toMatchObject({
    premise_external_id: null,
    products: [],
    summary_details: { payment_amount: 0 },
  })
})

it('lets the customer order only while the backend agrees', async () => {
  const store = start()
  const isAllowed = () => store.getState().order.validateOrder
  // The two answers are used in turn: the first agrees, the second refuses.
  network.answerJob('POST', '/api/v1/orders/validation', { body: {} }, { status: 422, body: {} })
  await store.dispatch(orderActions.validateOrder())
  expect(isAllowed()).toBe(true)
  await store.dispatch(orderActions.validateOrder())
  expect(isAllowed()).toBe(false)
  // The refusal must stay silent, as validateOrder is quiet.
  expect(store.getState().snackbar).toMatchObject({ visible: false })
})

// With no message in the answer, the general text for a success has to appear, in the state as
// well as in the snackbar.
it.each([
  { message: 'Cancelamos tu pedido.', told: 'Cancelamos tu pedido.' },
  { message: undefined, told: 'Su transacción fue procesada exitosamente' },
])('tells that an order is cancelled: $told', async ({ message, told }) => {
  const store = start()
  network.answerJob('PUT', '/api/v1/orders/9/cancelation', { body: { message } })
  await store.dispatch(orderActions.cancelOrder(9, { reason: 'Otro' }))
  expect(store.getState().order.cancelOrder).toBe(told)
  expect(store.getState().snackbar.message).toBe(told)
})

it('keeps the price of an order that was given up out of the next one', async () => {
  const store = start()
  const products = [{ product_external_id: 7, quantity: 2 }]
  let give: (answer: Answer) => void = () => {}
  // The answer is held back until give is called, so the order can be given up while its price is
  // on the way.
  network.answer('POST', '/api/v1/orders/simulation', () => new Promise((resolve) => (give = resolve)))
  const onFailure = jest.fn()
  const pricing = store.dispatch(orderActions.simulateOrder({ onFailure }))
  store.dispatch(orderActions.cleanCurrentSimulation())
  // The loading ends with the cleaning, not with the late answer.
  expect(store.getState().order.simulateOrderLoading).toBe(false)
  // The job could now be read to its end, so an empty draft afterwards shows that the price was
  // dropped and not merely missing.
  network.answer('GET', '/jobs/1', { body: { products } })
  give({ body: { url: 'http://localhost/jobs/1' } })
  await pricing
  expect(store.getState().order.currentOrder.products).toEqual([])
  // A request that was given up counts neither as a success nor as a failure.
  expect(onFailure).not.toHaveBeenCalled()
})

it('finds an order whose answer got lost', async () => {
  const store = start()
  const body = { simulation_external_id: 'S9' }
  network.answerJob('POST', '/api/v1/orders/simulation', { body })
  await store.dispatch(orderActions.simulateOrder())
  // The request goes out but gets no answer, while the list of orders holds one with the same
  // pricing id, S9.
  network.answer('POST', '/api/v1/orders', 'offline')
  network.answerJob('GET', '/api/v1/orders', { body: { orders: [{ ...body, order_id: 5 }] } })
  await store.dispatch(orderActions.generateOrder())
  expect(store.getState().order.generateOrder).toMatchObject({ order_id: 5 })
  // One attempt only: the order was found in the list and not placed again.
  const placed = network.sent.filter(({ method, path }) => method === 'POST' && path === '/api/v1/orders')
  expect(placed).toHaveLength(1)
})

it('leaves out what was taken back', () => {
  // A missing quantity counts as 0, so the first product is dropped.
  expect(filterProducts([{ ...gas, quantity: undefined }, gas])).toEqual([gas])
})

it('puts a page that is read again in the place of what it held', () => {
  // Each page holds one method with the page number as its token, so the joined tokens show the
  // order of the list.
  const page = (number: number, previous?: ReturnType<typeof mergeStoredPaymentMethods>) =>
    mergeStoredPaymentMethods({
      data: { stored_payment_methods: [{ stored_payment_method_token: String(number) }] },
      page: number,
      previous: previous?.stored_payment_methods,
    })
  const tokens = (list: ReturnType<typeof page>) =>
    list.stored_payment_methods?.map(({ stored_payment_method_token: token }) => token).join('')
  const all = page(3, page(2, page(1)))
  // Reading page 2 again keeps 1 and 3 and puts 2 at the end, which gives '132'. Page 1 starts the
  // list anew, so '1' is left.
  expect([all, page(2, all), page(1, all)].map(tokens)).toEqual(['123', '132', '1'])
})
