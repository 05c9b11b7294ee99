/*
 * Pins down the pure rules of the check list: what counts as all or some, what a press yields, and
 * which texts are read as lists.
 */
import { convertIfIsString, getCoverage, toggleAll, toggleOne } from './selection'

/**
 * The disabled d is not counted, so a, b and c alone make up all.
 */
const options = [{ value: 'a' }, { value: 'b' }, { value: 'c' }, { value: 'd', disabled: true }]

describe('check list', () => {
  // Selecting all follows the order of the options: c, a becomes a, b, c.
  it.each([
    { chosen: [], all: false, some: false, next: ['a', 'b', 'c'] },
    { chosen: ['c', 'a'], all: false, some: true, next: ['a', 'b', 'c'] },
    { chosen: ['c', 'a', 'b', 'd'], all: true, some: false, next: [] },
  ])('selects all or none from $chosen', ({ all, chosen, next, some }) => {
    expect(getCoverage(options, chosen)).toEqual({ isAll: all, isSome: some })
    expect(toggleAll(options, chosen)).toEqual(next)
  })

  it('keeps the order of choosing', () => {
    expect(toggleOne('c', ['b', 'a'])).toEqual(['b', 'a', 'c'])
    expect(toggleOne('b', ['b', 'a'])).toEqual(['a'])
  })

  // The first text is valid JSON as it stands. Swapping its quotes first would break the
  // apostrophe in d'Alessio.
  it.each([
    { text: `["b","d'Alessio"]`, list: ['b', "d'Alessio"] },
    { text: "['a', 'b']", list: ['a', 'b'] },
    { text: "d'Alessio", list: undefined },
    { text: '{"a":1}', list: undefined },
    { text: '7', list: undefined },
  ])('reads $text', ({ list, text }) => {
    expect(convertIfIsString(text)).toEqual(list)
  })
})
