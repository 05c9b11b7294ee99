/*
 * Checks that hidden news drop out, that equal orders keep their incoming sequence, and that three
 * spellings of the br tag become newlines.
 */
import { getShownNews, readTitle } from './newsList'

it('shows the news in their order and leaves hidden ones out', () => {
  const news = [
    { id: 1, order: 2 },
    { id: 2, order: 1, hidden: true },
    { id: 3, order: 1 },
    { id: 4, order: 1 },
  ]
  expect(getShownNews(news).map(({ id }) => id)).toEqual([3, 4, 1])
})

it('breaks the lines of a title where it says so', () => {
  expect(readTitle('Nueva<BR>forma<br />de pago<br/>!')).toBe('Nueva\nforma\nde pago\n!')
})
