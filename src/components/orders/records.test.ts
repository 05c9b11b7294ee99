/*
 * Checks the texts that are read from an order, and how ongoing orders are split by address.
 */
import { splitOngoing } from '@app/screens/Orders/selection'

import { getProductsFormatted, getStatusLook } from './records'

/**
 * The expected texts keep the hours as written here: 13:00, and not the 16:00 that it is in UTC.
 */
const DAY = { start_date: '2027-03-04T09:00:00.000-03:00', end_date: '2027-03-04T13:00:00.000-03:00' }

// The end of the delivery window comes first, and an empty end falls back to its start. Without a
// date, or with an unknown status, there is no text.
it.each([
  {
    order: { status: 'confirmed', estimated_delivery_date: DAY },
    says: /^Llegada estimada 04 Mar 2027, 13:00/i,
  },
  {
    order: { status: 'in_progress', estimated_delivery_date: { ...DAY, end_date: '' } },
    says: /^Llegada estimada 04 Mar 2027, 09:00/i,
  },
  {
    order: { status: 'shipped', resolution_date: '2027-03-04T23:30:00Z' },
    says: /^Llegó el 04 Mar 2027, 23:30/i,
  },
  { order: { status: 'cancelled', cancellation_reason: 'Otro' }, says: /^Otro$/ },
  { order: { status: 'confirmed' }, says: /^$/ },
  { order: { status: 'lost' }, says: /^$/ },
])('says of $order.status: $says, by the clock of the delivery', ({ order, says }) => {
  // A missing subtitle is matched as an empty text, which is what /^$/ stands for.
  expect(getStatusLook({ order_id: 1, ...order }).subtitle ?? '').toMatch(says)
})

it('writes products in one line', () => {
  const products = [
    { name: 'Garrafa', quantity: 2 },
    { name: 'Regulador', quantity: 0 },
  ]
  expect(getProductsFormatted(products)).toBe('2x Garrafa, Regulador')
})

it('tells the orders on their way to an address from the others', () => {
  const at = (order_id: number, street: string, status = 'confirmed') => ({
    order_id,
    status,
    complete_address: { street, street_number: '9' },
  })
  // Order 3 differs from order 1 only in its capital, and order 4 is no longer ongoing.
  const orders = [at(1, 'Mitre'), at(2, 'Alsina'), at(3, 'mitre'), at(4, 'Mitre', 'shipped')]
  const ids = (address?: string) => {
    const { elsewhere, here } = splitOngoing(orders, address)
    return [here, elsewhere].map((list) => list.map(({ order_id }) => order_id))
  }
  // Capitals count, so order 3 is elsewhere; order 4 is in neither list.
  expect(ids('Mitre 9')).toEqual([[1], [2, 3]])
  // Without an address to compare with, every ongoing order is here.
  expect(ids()).toEqual([[1, 2, 3], []])
})
