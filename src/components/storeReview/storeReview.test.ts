import { showRatingInThisPeriod } from './period'

describe('asking for a rating', () => {
  afterEach(() => jest.useRealTimers())

  it.each([
    { last: null, now: '2024-05-03T10:00', asks: true, because: 'it was never asked' },
    { last: '2024-03-03', now: '2024-04-28T10:00', asks: false, because: 'it was asked in the same third' },
    { last: '2024-04-30T23:00', now: '2024-05-01T00:00', asks: true, because: 'a new third begins' },
    { last: '2023-05-20', now: '2024-06-01T10:00', asks: true, because: 'a year has gone by' },
    { last: 'ayer', now: '2024-06-01T10:00', asks: true, because: 'the stored date is none' },
  ])('$asks when $because', ({ last, now, asks }) => {
    jest.useFakeTimers({ now: new Date(now) })
    expect(showRatingInThisPeriod(last)).toBe(asks)
  })
})
