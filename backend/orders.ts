/** Products that are delivered at home, and their orders. */
import { addressesPart, type Premise, samplePremises } from './addresses'
import { ApiError, type BackendState, definePart, type Routes } from './core'

/**
 * The catalogue, which is also the source of the prices: line copies the name and price from here
 * into each order.
 */
const PRODUCTS = [
  { id: 10, name: 'Garrafa 10 kg', price: 14500, category: 'Garrafas', subcategory: 'Hogar' },
  { id: 15, name: 'Garrafa 15 kg', price: 21300, category: 'Garrafas', subcategory: 'Hogar' },
  { id: 45, name: 'Tubo 45 kg', price: 62800, category: 'Tubos', subcategory: null },
]
const REGULATOR = { external_id: 101, name: 'Regulador', description: 'Con manguera', unit_price: 8900 }

/**
 * A product within an order. Name and unit price are copies, so an order doesn't depend on the
 * catalogue once it has been placed.
 */
type Line = {
  product_external_id: number
  name: string
  quantity: number
  unit_price: number
  subproducts: { subproduct_external_id: number; name: string; quantity: number; unit_price: number }[]
}

type Status = 'confirmed' | 'in_progress' | 'shipped' | 'cancelled'

/**
 * Typed as a Record over Status, so adding a status without a label fails to compile.
 */
const LABELS: Record<Status, string> = {
  confirmed: 'Confirmado',
  in_progress: 'En camino',
  shipped: 'Entregado',
  cancelled: 'Cancelado',
}

/**
 * An order as it is stored. The premise inside it also says whose order it is, through its
 * person_external_id; there is no separate user field. What the app gets is the form built by
 * shown.
 */
export type Order = {
  order_id: number
  status: Status
  premise: Premise
  products: Line[]
  payment_method: object
  benefits: unknown[]
  placedAt: string
  resolution_date: string | null
  cancellation_reason: string | null
  observation: string | null
  /** The pricing that it was placed by. */
  simulation_external_id?: string
  delayed_order?: boolean
}

/**
 * Serves the sample orders and the requests alike. An id that isn't in the catalogue fails with
 * 422, so no line exists without a price.
 */
const line = (id: number, quantity: number): Line => {
  const product = PRODUCTS.find((one) => one.id === id)
  if (!product) throw new ApiError(422, 'unprocessable_entity', 'Ese producto ya no está disponible.')
  const { name, price } = product
  return { product_external_id: id, name, quantity, unit_price: price, subproducts: [] }
}

const CASH = { code: 'cash', name: 'Efectivo' }

export const ordersPart = definePart('orders', ({ calendar }) => {
  // The first two sample premises, in that order, are the delivery addresses of the sample orders.
  const [home, work] = samplePremises
  // Fills in what the samples have in common: two units of product 10, paid in cash, placed the
  // given number of days from today. The spread of "more" comes last so that it can override any
  // of it.
  const order = (
    order_id: number,
    status: Status,
    premise: Premise,
    days: number,
    more: Partial<Order> = {},
  ): Order => ({
    order_id,
    status,
    premise,
    products: [line(10, 2)],
    payment_method: CASH,
    benefits: [],
    placedAt: calendar.moment(days, '10:15:00'),
    resolution_date: null,
    cancellation_reason: null,
    observation: null,
    ...more,
  })
  // The samples cover each status. isOpen is read by the validation route, which a client calls
  // ahead of placing an order.
  return {
    /** Whether new orders are taken. */
    isOpen: true,
    orders: [
      order(7805, 'in_progress', home, 0),
      order(7804, 'confirmed', home, 0, { products: [line(45, 1)] }),
      order(7803, 'confirmed', work, 0),
      order(7790, 'shipped', home, -12, { resolution_date: calendar.moment(-11, '17:40:00') }),
      order(7761, 'cancelled', home, -40, {
        cancellation_reason: 'Me equivoqué en el pedido',
        resolution_date: calendar.moment(-40, '11:05:00'),
      }),
    ],
  }
})

/**
 * Lines and their subproducts are added up alike, each with its own quantity. Two units at 14500
 * with one regulator at 8900 give 29000 + 8900 = 37900; the regulator isn't multiplied by the two.
 */
const totalOf = (products: readonly Line[]) =>
  products
    .flatMap((one) => [one, ...one.subproducts])
    .reduce((total, { quantity, unit_price }) => total + quantity * unit_price, 0)

/** What a line costs, with what goes with it. */
const withAmounts = (products: readonly Line[]) =>
  products.map((one) => ({ ...one, amount: totalOf([one]), total_amount: totalOf([one]) }))

/**
 * There are no discounts at this level, so the original and the final amount are equal.
 */
const summary = (products: readonly Line[]) => {
  const amount = totalOf(products)
  return { original_amount: amount, discount_amount: 0, payment_amount: amount }
}

/**
 * Turns a stored order into the answer for the app. placedAt and premise are taken out first so
 * that the spread doesn't send them; they come back as the dates in the history and as flat
 * address fields. Amounts are worked out here on each call and aren't stored.
 */
function shown({ calendar }: BackendState, { placedAt, premise, ...order }: Order) {
  const { status } = order
  return {
    ...order,
    products: withAmounts(order.products),
    status_description: LABELS[status],
    status_history: [
      {
        status: 'confirmed',
        status_description: LABELS.confirmed,
        events: [{ message: 'Recibimos tu pedido', datetime: placedAt }],
      },
      ...(status === 'in_progress'
        ? [
            {
              status,
              status_description: LABELS[status],
              events: [{ message: 'El repartidor salió', datetime: placedAt }],
            },
          ]
        : []),
    ],
    estimated_delivery_date: {
      start_date: calendar.moment(1, '09:00:00'),
      end_date: calendar.moment(1, '13:00:00'),
    },
    cancellable: status === 'confirmed',
    delayed_order: order.delayed_order ?? false,
    delivery_responsible: status === 'confirmed' ? null : { company: 'Reparto Sur', full_name: 'Mario Sosa' },
    address: premise.address,
    complete_address: premise.complete_address,
    premise_external_id: premise.premise_external_id,
    person_external_id: premise.person_external_id,
    summary_details: summary(order.products),
  }
}

const PERSON = { person_external_id: 'text' } as const
/**
 * The fields that both the simulation and the order itself require, kept in one place so that the
 * two accept the same draft.
 */
const DRAFT = { ...PERSON, premise_external_id: 'text', products: 'list' } as const

/**
 * What a client may say about a product: which one and how many. Prices aren't read from it, as
 * price takes them from the constants above.
 */
type Asked = {
  product_external_id: number
  quantity: number
  subproducts?: { subproduct_external_id: number; quantity: number }[]
}

/** What is asked for, at today's prices. */
const price = (products: unknown[]): Line[] =>
  (products as Asked[]).map(({ product_external_id, quantity, subproducts = [] }) => ({
    ...line(product_external_id, quantity),
    subproducts: subproducts.map((one) => ({
      subproduct_external_id: one.subproduct_external_id,
      name: REGULATOR.name,
      quantity: one.quantity,
      unit_price: REGULATOR.unit_price,
    })),
  }))

export function orders({ on, state }: Routes) {
  const data = () => state.get(ordersPart)
  // The person id is derived from the user id: user 7 may ask for "PER-7" and gets 403 for
  // anything else. It runs first in the routes that receive a person id.
  const checkPerson = (userId: number, person: string) => {
    if (person !== `PER-${userId}`) throw new ApiError(403, 'forbidden', 'No podés ver esos pedidos.')
  }
  // Matches the order and its owner together, so someone else's order looks the same as one that
  // doesn't exist. The id from the path is text, and one that isn't a number matches nothing.
  const find = (userId: number, id: string) => {
    const found = data().orders.find(
      ({ order_id, premise }) => order_id === Number(id) && premise.person_external_id === `PER-${userId}`,
    )
    if (!found) throw new ApiError(404, 'not_found', 'No encontramos ese pedido.')
    return found
  }
  const findPremise = (id: string) => {
    const premise = state.get(addressesPart).premises.find((one) => one.premise_external_id === id)
    if (!premise) throw new ApiError(422, 'unprocessable_entity', 'No entregamos en esa dirección.')
    return premise
  }

  on('GET', '/api/v1/orders', { job: true, query: PERSON }, ({ query, userId }) => {
    checkPerson(userId, query.person_external_id)
    // After checkPerson the person in the query is the user's own, so filtering by it is enough.
    const own = data().orders.filter(({ premise }) => premise.person_external_id === query.person_external_id)
    return { orders: own.map((order) => shown(state, order)) }
  })

  on('GET', '/api/v1/orders/:id', { job: true, query: PERSON }, ({ params, query, userId }) => {
    checkPerson(userId, query.person_external_id)
    return shown(state, find(userId, params.id!))
  })

  on('POST', '/api/v1/orders/validation', { job: true, body: PERSON }, ({ body, userId }) => {
    checkPerson(userId, body.person_external_id)
    // Closing the orders shows up here as a refusal; an empty object means that the order may go
    // on.
    if (!data().isOpen) throw new ApiError(422, 'unprocessable_entity', 'Ya tenés pedidos sin pagar.')
    return {}
  })

  on('POST', '/api/v1/orders/simulation', { job: true, body: DRAFT }, ({ body, userId }) => {
    checkPerson(userId, body.person_external_id)
    // Called for its exception alone: an unknown address must fail in the simulation, before the
    // customer gets to pay.
    findPremise(body.premise_external_id)
    const products = price(body.products)
    // The order of the spread matters: the body's products are replaced by the priced ones.
    // Nothing is stored, so the simulation id is just a number that the client can send back with
    // the order.
    return {
      ...body,
      products: withAmounts(products),
      simulation_external_id: String(state.nextId()),
      summary_details: summary(products),
    }
  })

  on(
    'POST',
    '/api/v1/orders',
    { job: true, body: { ...DRAFT, payment_method: 'record', benefits: 'list?' } },
    ({ body, userId }) => {
      checkPerson(userId, body.person_external_id)
      // Lines are priced again from the catalogue and not taken from the simulation. An unknown
      // address or product throws while this object is being built, so nothing is added to the
      // orders, though an id has been used up.
      const order: Order = {
        order_id: state.nextId(),
        status: 'confirmed',
        premise: findPremise(body.premise_external_id),
        products: price(body.products),
        payment_method: body.payment_method,
        benefits: body.benefits ?? [],
        placedAt: state.calendar.moment(0, '12:00:00'),
        resolution_date: null,
        cancellation_reason: null,
        observation: null,
        simulation_external_id: String(body.simulation_external_id),
      }
      // Goes to the front, as the list is kept with the newest first.
      data().orders.unshift(order)
      return shown(state, order)
    },
  )

  on(
    'PUT',
    '/api/v1/orders/:id/cancelation',
    { job: true, body: { reason: 'text', observations: 'text?' } },
    ({ body, params, userId }) => {
      const order = find(userId, params.id!)
      // The same condition that shown reports as "cancellable", so the two have to change
      // together.
      if (order.status !== 'confirmed')
        throw new ApiError(422, 'unprocessable_entity', 'El pedido ya salió y no se puede cancelar.')
      // The order stays in the list with its reason and date; cancelling doesn't remove it.
      order.status = 'cancelled'
      order.cancellation_reason = body.reason
      order.observation = body.observations ?? null
      order.resolution_date = state.calendar.moment(0, '12:00:00')
      return { message: 'Cancelamos tu pedido.' }
    },
  )

  on(
    'GET',
    '/api/v1/products',
    { job: true, query: { ...PERSON, premise_external_id: 'text?', available: 'bool' } },
    ({ query, userId }) => {
      checkPerson(userId, query.person_external_id)
      // The catalogue's price is renamed because "price" is also the function above. Product 15 is
      // the one on offer: from 23900 to 21300 is 2600 less, or 10.9%, shown as 11%.
      return {
        products: PRODUCTS.map(({ category, id, name, price: unit_price, subcategory }) => ({
          product_id: id,
          name,
          unit_price,
          previous_price: id === 15 ? 23900 : null,
          discount_detail: id === 15 ? '11% de descuento' : null,
          image_url: null,
          image_details_url: null,
          category: { long_name: category },
          subcategory,
          subproducts_options: [REGULATOR],
        })),
      }
    },
  )
}
