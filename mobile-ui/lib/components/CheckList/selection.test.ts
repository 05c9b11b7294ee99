/*
 * Runs tables of stored values and presses through the functions of `./selection`, without
 * rendering a component.
 */
import { areAllChecked, normalizeValue, toggleAll, toggleOption } from './selection'

const options = [{ value: 'a', required: true }, { value: 'b' }]

describe('the value of a check list', () => {
  it.each([
    { stored: '["a","it\'s"]', read: ['a', "it's"] },
    { stored: "['a', 'b']", read: ['a', 'b'] },
    { stored: '', read: [] },
    { stored: 'no list', read: [] },
    { stored: '{"a":1}', read: [] },
    { stored: ['a'], read: ['a'] },
  ])('is read from $stored', ({ stored, read }) => {
    expect(normalizeValue(stored)).toEqual(read)
  })

  it.each([
    { value: ['a'], pressed: 'b', simple: false, next: ['a', 'b'] },
    { value: ['a'], pressed: 'b', simple: true, next: ['b'] },
    { value: ['a'], pressed: 'a', simple: true, next: [] },
    { value: null, pressed: 'a', simple: false, next: ['a'] },
  ])('becomes $next when $pressed is pressed', ({ value, pressed, simple, next }) => {
    expect(toggleOption(value, pressed, simple)).toEqual(next)
  })

  it('holds all options only when it holds each of them, and never loses a required one', () => {
    // 'x' and 'y' are as many as the options, so comparing lengths alone would pass here; each
    // option's own value has to be in the list.
    expect(areAllChecked(['x', 'y'], options)).toBe(false)
    expect(toggleAll(['x', 'y'], options)).toEqual(['a', 'b'])
    // Both options are held, in whatever order, so this press clears the list down to the required
    // 'a'.
    expect(toggleAll(['b', 'a'], options)).toEqual(['a'])
  })
})
