/*
 * Pins the texts that users read for distances, charging times and prices, with a comma for
 * decimals and a point for thousands.
 */
import { calculateDistance } from './distance'
import { getRate, getTime, getTotal } from './rates'

/**
 * One longitude for both ends leaves latitude alone to set the distance: 0.1 degrees is 6371 × 0.1
 * × π / 180, about 11.1 km.
 */
const at = (latitude: number) => ({ latitude, longitude: -58.4 })

it.each([
  [0.1, '11 km'],
  [0.01, '1,1 km'],
  [0.005, '556 m'],
])('%s degrees of latitude are %s', (degrees, text) => {
  expect(calculateDistance(at(-34.6), at(-34.6 + degrees))).toBe(text)
})

// 20000 Wh at 7.4 kW is 162.2 minutes, cut to 2h 42m.
it.each([
  { power: 22, energy: 11000, text: '30m' },
  { power: 7.4, energy: 20000, text: '2h 42m' },
  { power: 22, energy: 22000, text: '1h 0m' },
  { power: 0, energy: 22000, text: undefined },
])('$energy Wh at $power kW take $text', ({ energy, power, text }) => {
  expect(getTime(power, energy)).toBe(text)
})

/**
 * A `parking` rate has no unit to multiply by, so its total falls back to the price text.
 */
const energy = { type: 'energy', price: 185.5 }
it.each([
  { rates: [], price: 'Gratis', total: 'Gratis' },
  { rates: [energy], price: '$185,50 por kWh', total: '$1.855,00' },
  {
    rates: [energy, { type: 'flat', price: 500 }],
    price: '$185,50 por kWh + $500,00 por carga',
    total: '$2.355,00',
  },
  { rates: [{ type: 'time', price: 0.125 }], price: '$0,125 por minuto', total: '$7,50' },
  { rates: [{ type: 'parking', price: 90 }], price: '$90,00', total: '$90,00' },
])('10 kWh in an hour cost $total at $price', ({ price, rates, total }) => {
  const socket = { id: 1, status: 'available', power: 10, max_energy: 22000, max_time: 90, rates }
  expect([getRate(rates), getTotal(socket, 10000)]).toEqual([price, total])
})
