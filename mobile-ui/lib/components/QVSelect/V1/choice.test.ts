/*
 * Pins down the rules of the choice helpers on three options, one with the value 0 and one with a
 * suboption.
 */
import { filterByQuery } from '@kit/QVMenu/filter'

import { getShownText, orderOptions, shouldReset, toggleListed, toList } from './choice'

const options = [
  { label: 'Luz', value: 0 },
  { label: 'Gas', value: 1, subOptions: [{ label: 'Garrafa', value: 11 }] },
  { label: 'Gasoil', value: 2 },
]

describe('choice of a select', () => {
  it('takes 0 for a choice like any other', () => {
    expect(toList(0)).toEqual([0])
    expect(getShownText(options, [0])).toBe('Luz')
    expect(['', null, undefined].map(toList)).toEqual([[], [], []])
  })

  // 11 stands below Gas and so is still offered; 3 stands nowhere, and one such value is enough to
  // reset [1, 3].
  it.each([
    { chosen: [], from: options, reset: false },
    { chosen: [0], from: options, reset: false },
    { chosen: [11], from: options, reset: false },
    { chosen: [1, 3], from: options, reset: true },
    { chosen: [1], from: [], reset: true },
  ])('is reset: $reset with $chosen chosen', ({ chosen, from, reset }) => {
    expect(shouldReset(from, chosen)).toBe(reset)
  })

  it('keeps chosen options that the search hides', () => {
    const listed = filterByQuery(options, 'GÁS')
    expect(listed.map(({ value }) => value)).toEqual([1, 2])
    // 0 isn't listed and stays in both cases; 1 is missing at first, so all that is listed gets
    // chosen, and the second time it is all cleared.
    expect(toggleListed(listed, [0, 2])).toEqual([0, 1, 2])
    expect(toggleListed(listed, [0, 1, 2])).toEqual([0])
  })

  it('lists what is chosen first', () => {
    expect(orderOptions(options, [2]).map(({ value }) => value)).toEqual([2, 0, 1])
  })
})
