/*
 * Checks filterTabs with one letter per tab: five at most, and S, the shortcuts, only in the
 * middle.
 */
import { filterTabs } from './homeTabs'

/**
 * "aS" becomes tabs named "a" and "Shortcuts".
 */
const tabs = (text: string) =>
  text.split('').map((letter) => ({ name: letter === 'S' ? 'Shortcuts' : letter }))

describe('tabs that the bar shows', () => {
  it.each([
    { given: 'Sabcd', shown: 'abScd' },
    { given: 'abS', shown: 'aSb' },
    { given: 'abcS', shown: 'abc' },
    { given: 'abcdefS', shown: 'abcde' },
    { given: 'S', shown: 'S' },
    { given: '', shown: '' },
  ])('"$given" gives "$shown"', ({ given, shown }) => {
    expect(filterTabs(tabs(given))).toEqual(tabs(shown))
  })
})
