/*
 * Checks with one small record how a specification turns into text: joining, fallbacks, list
 * indexes, stray blanks, and paths that lead nowhere.
 */
import { parseFieldInfo } from './fieldInfo'

const record = { first: 'Ana', last: 'Paz', alias: '', phones: [{ number: 4250 }] }

it.each([
  ['first+ +last', 'Ana Paz'],
  ['alias|missing.deep|first', 'Ana'],
  ['phones[0].number', '4250'],
  [' phones [0] . number ', '4250'],
  ['phones[3].number', ''],
  ['alias|missing', ''],
])('reads "%s" as "%s"', (specification, text) => {
  expect(parseFieldInfo(record, specification)).toBe(text)
})
