/*
 * Checks the arithmetic of a selection without rendering anything: when a limit is reached, how
 * parts are capped by the product, and how a line is read from the order and put back. The
 * fixtures are shared between the tests and are not modified.
 */
import type { OrderProduct } from '@app/services/orderService'

import { changeSubproduct, getFirstSelection, getReachedLimit, putLine, takeOneOut } from './selection'

const part = (external_id: number, quantity: number) => ({ external_id, quantity })
const product = { id: 15, subproducts: [{ external_id: 1 }, { external_id: 2 }] }
const inOrder: OrderProduct[] = [
  { product_id: 10, quantity: 3 },
  { product_id: 15, quantity: 1 },
]

// The quantity under test replaces the unit that product 15 has in the order: 3 + 1 is below 5, 3
// + 2 reaches it. When both limits are reached, the product's is reported, as it is checked first.
it.each([
  { quantity: 3, limits: { maxPerProduct: 4, maxPerOrder: null }, reached: undefined },
  { quantity: 4, limits: { maxPerProduct: 4, maxPerOrder: 4 }, reached: 'PRODUCT' },
  { quantity: 1, limits: { maxPerProduct: 4, maxPerOrder: 5 }, reached: undefined },
  { quantity: 2, limits: { maxPerProduct: 4, maxPerOrder: 5 }, reached: 'ORDER' },
  { quantity: 90, limits: { maxPerProduct: 0, maxPerOrder: null }, reached: undefined },
])('with $quantity units and $limits the limit reached is $reached', ({ limits, quantity, reached }) => {
  expect(getReachedLimit(quantity, product, inOrder, limits)).toBe(reached)
})

it('never holds more of a part than of the product', () => {
  const selection = { quantity: 3, subproducts: [part(1, 3), part(2, 1)] }
  expect(changeSubproduct(selection, part(1, 0), 1)).toEqual(selection)
  expect(takeOneOut(selection)).toEqual({ quantity: 2, subproducts: [part(1, 2), part(2, 1)] })
})

it('goes on from what the order holds, and puts the line back at its place', () => {
  const line = { product_id: 15, quantity: 2, subproducts: [part(2, 1)] }
  // The part already held comes first, and the other one follows with 0 units.
  const selection = getFirstSelection(product, line)
  expect(selection).toMatchObject({ quantity: 2, subproducts: [part(2, 1), part(1, 0)] })
  expect(putLine([line, ...inOrder.slice(0, 1)], { product_id: 15, quantity: 4 })).toEqual([
    { product_id: 15, quantity: 4 },
    inOrder[0],
  ])
})
