/*
 * Pins the order of choice: alias, then first names, then last name, with a nameless greeting for
 * blank or null input.
 */
import { greeting } from './greeting'

describe('greeting', () => {
  it.each([
    { user: { first_name: 'LUCÍA BELÉN' }, text: 'Hola, Lucía Belén' },
    { user: { last_name: 'FERREYRA' }, text: 'Hola, Ferreyra' },
    { user: { username: 'luli', first_name: 'Lucía' }, text: 'Hola, luli' },
    { user: { first_name: ' ' }, text: '¡Hola!' },
    { user: null, text: '¡Hola!' },
  ])('says "$text"', ({ user, text }) => {
    expect(greeting(user)).toBe(text)
  })
})
