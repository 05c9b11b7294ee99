/*
 * Pins down the small helpers for lists, texts and periods, and the functions that merge records.
 * Helpers that simply return a value share one table of results and expectations, while errors,
 * reports and chunk sizes have tests of their own. The merging tests tell apart `deepMerge`, which
 * returns a new record, `mergeInPlace`, which writes into its target, and the immutable helpers,
 * which return the same object when nothing changes.
 */
import {
  consecutives,
  decodeBase64,
  formatListInternationalization,
  formatPeriod,
  hasRequiredKeys,
  intersect,
  isEmpty,
  stringArrayToObject,
  stringToCompareWithoutAccentsInclusive,
  toCamel,
} from './collections'
import { merge, mergeDeep, setIn } from './immutable'
import { deepMerge, mergeInPlace } from './merge'
import { asciiToHex, capitalizeAll, getChunksBySize, parseRegex, valueOrDash } from './text'

it('makes tables of names', () => {
  expect(stringArrayToObject(['SHOW', 'HIDE'], '@@ALERT')).toEqual({
    SHOW: '@@ALERT:SHOW',
    HIDE: '@@ALERT:HIDE',
  })
  expect(stringArrayToObject(['A'])).toEqual({ A: 'A' })
  expect(() => stringArrayToObject(['A', ''])).toThrow('Action names must be strings and must not be empty')
})

// The calls run while the table is being built, so one that throws breaks the file before its
// tests start, not just its own row. In the `asciiToHex` row, "a" is 61 and the line break is a
// bare "a", without a leading zero.
it.each([
  [formatListInternationalization([]), ''],
  [formatListInternationalization(['a', 'b', 'c']), 'a, b y c'],
  [formatListInternationalization(['a', '', 'c']), 'a y c'],
  [formatListInternationalization(['a', 'b', '']), 'a, b'],
  [formatListInternationalization(['', 'b']), 'b'],
  [formatPeriod('202403', 'MMMM'), 'marzo'],
  [formatPeriod('03/2024', 'YYYY'), '2024'],
  [formatPeriod('2024-03-01T00:00:00Z', null), '03/2024'],
  [formatPeriod('bimestre 2'), 'bimestre 2'],
  [toCamel('identity_card'), 'identityCard'],
  [decodeBase64('aG9sYQ=='), 'hola'],
  [decodeBase64('¿base64?'), undefined],
  [consecutives([2, 1, 3]), true],
  [consecutives([1, 3]), false],
  [intersect([1, 2, 3], [3, 2], [2]), [2]],
  [intersect([[1, 2], [2]]), [2]],
  [stringToCompareWithoutAccentsInclusive('energia activa', 'Energía activa'), true],
  [stringToCompareWithoutAccentsInclusive('Energía reactiva', 'Energía activa'), false],
  [hasRequiredKeys({ a: { b: 0 } }, ['a.b']), true],
  [hasRequiredKeys({ a: { b: '' } }, ['a.b', 'a']), false],
  [[null, '', [], {}, 0, false, new Date()].filter(isEmpty), [null, '', [], {}]],
  [capitalizeAll('ana  PÉREZ'), 'Ana  Pérez'],
  [asciiToHex('a\n'), '61a'],
  [[0, '', undefined, true].map(valueOrDash), [0, '', '-', '-']],
  [String(parseRegex('/a/b/gi')), '/a\\/b/gi'],
])('gives %j', (value, expected) => expect(value).toEqual(expected))

it('refuses a pattern without its slashes', () =>
  expect(() => parseRegex('a')).toThrow('Invalid regex format'))

it('cuts a token by its bytes, and tells nobody what it was', () => {
  const lengths = (text: string) => getChunksBySize(text, 220).map((piece) => piece.length)
  // The pieces are evenly sized rather than filled to the limit: 500 bytes need three pieces, so
  // 167, 167 and 166. "ñ" takes two bytes, so 200 of them are 400 bytes and make two pieces of 100
  // characters.
  expect(lengths('x'.repeat(500))).toEqual([167, 167, 166])
  expect(lengths('x'.repeat(221))).toEqual([111, 110])
  expect(lengths('ñ'.repeat(200))).toEqual([100, 100])
  expect(lengths('')).toEqual([])
  const report = jest.fn()
  expect(() => getChunksBySize({ secret: 1 }, 220, report)).toThrow('App:saveAccessTokenError')
  // The report must hold the fixed message alone, without the value that was refused.
  expect(report.mock.calls).toEqual([['Failed to save invalid access token']])
})

describe('merging', () => {
  it('goes through records and lists, and leaves its sources alone', () => {
    const base = { a: { b: 1, c: [1, 2] as (number | null)[] }, d: 'x' as string | null }
    const merged = deepMerge(base, { a: { c: [9] }, d: undefined }, { d: null })
    // Lists merge by position: `[9]` over `[1, 2]` replaces the first entry and keeps the 2.
    expect(merged).toEqual({ a: { b: 1, c: [9, 2] }, d: null })
    expect(base).toEqual({ a: { b: 1, c: [1, 2] }, d: 'x' })

    // Taken before the merge, this reference shows that the nested record itself is changed, not
    // replaced.
    const held = base.a
    // `JSON.parse` makes `__proto__` an ordinary key of the record; in an object literal it would
    // set the prototype and the merge would never meet it.
    mergeInPlace(base, JSON.parse('{"a": {"b": 2}, "__proto__": {"polluted": true}}') as object)
    expect(held.b).toBe(2)
    expect(({} as { polluted?: boolean }).polluted).toBeUndefined()
  })

  it('gives the very same state when nothing changes', () => {
    const state = { a: { b: [1], c: 1 }, d: 2 }
    // `toBe` compares identity, so an equal copy would fail here.
    expect(merge(state, { d: 2 })).toBe(state)
    expect(mergeDeep(state, { a: { c: 1 } })).toBe(state)
    expect(setIn(state, ['a', 'c'], 1)).toBe(state)
    const next = setIn(state, ['a', 'b', 0], 3)
    expect([next.a.b, state.a.b]).toEqual([[3], [1]])
    // In `mergeDeep` a list replaces the old one whole, so an empty list clears it, unlike in
    // `deepMerge`.
    expect(mergeDeep(state, { a: { b: [] } })).toEqual({ a: { b: [], c: 1 }, d: 2 })
  })
})
