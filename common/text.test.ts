/*
 * Checks that a text wholly in capitals is recased, a mixed one stays and undefined becomes empty.
 */
import { writeName } from './text'

it.each([
  ['AV. MITRE 1480 2° B', 'Av. Mitre 1480 2° B'],
  ["PJE. O'HIGGINS 77, 1ER PISO", "Pje. O'Higgins 77, 1er Piso"],
  ['Av. Ñandubay 1482, PB "B"', 'Av. Ñandubay 1482, PB "B"'],
  ['JOSÉ MARÍA ÁLVAREZ', 'José María Álvarez'],
  [undefined, ''],
])('writes %j as %j', (stored, written) => {
  expect(writeName(stored)).toBe(written)
})
