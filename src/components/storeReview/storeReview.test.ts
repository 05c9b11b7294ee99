/*
 * Checks when a rating may be asked for and what a request saves. The date rule runs against a
 * faked clock, while the request runs through a real app store in which the platform's review
 * module and the saving action are mocks. The `ask` helper takes only the store's answer and
 * returns how often each callback ran, so each case also inspects the save mock.
 */
import { UtilityConfiguration } from '@app/config'
import { createAppStore } from '@app/store'
import { actionCreators as authActions } from '@app/store/auth/actions'
import { initialState as auth } from '@app/store/auth/reducer'
import * as review from '@platform/review'

import { getRequestReview, showRatingInThisPeriod } from '.'

jest.mock('@platform/review')
// The factory stands for the whole module, so this action creator is the one `authActions` has
// here.
jest.mock('@app/store/auth/actions', () => ({ actionCreators: { setShortcutPreferences: jest.fn() } }))

describe('the rating period', () => {
  // A clock left frozen would leak into the asynchronous cases below.
  afterEach(() => jest.useRealTimers())

  // March and April have month indexes 2 and 3, both period 1; May has 4, which gives period 2. In
  // the 2023 row both dates fall in period 2, so the year alone decides.
  it.each([
    { last: null, now: '2024-05-03T10:00', asks: true, because: 'it was never asked' },
    { last: '2024-03-03', now: '2024-04-28T10:00', asks: false, because: 'it was asked in the same third' },
    { last: '2024-04-30T23:00', now: '2024-05-01T00:00', asks: true, because: 'a new third begins' },
    { last: '2023-05-20', now: '2024-06-01T10:00', asks: true, because: 'a year has gone by' },
    { last: 'ayer', now: '2024-06-01T10:00', asks: true, because: 'the stored date is none' },
  ])('asks: $asks when $because', ({ last, now, asks }) => {
    jest.useFakeTimers({ now: new Date(now) })
    expect(showRatingInThisPeriod(last)).toBe(asks)
  })
})

describe('asking for a rating', () => {
  // The mock has to return a thunk, since the store can't dispatch undefined.
  const save = jest.mocked(authActions.setShortcutPreferences).mockReturnValue(async () => {})
  const { enabled } = UtilityConfiguration.rating
  afterAll(() => Object.assign(UtilityConfiguration.rating, { enabled }))

  const ask = async (offered: () => Promise<boolean>) => {
    Object.assign(UtilityConfiguration.rating, { enabled: true })
    save.mockClear()
    jest.mocked(review.isReviewAvailable).mockImplementation(offered)
    jest.mocked(review.hasReviewAction).mockResolvedValue(true)
    // The rejection arrives after the request was started, so it is logged and the success
    // callback still counts.
    jest.mocked(review.requestReview).mockRejectedValue(new Error('the store is gone'))
    const current = { id: 1, email: 'a@example.com', preferences: { favourites: ['new'] } }
    const store = createAppStore({ auth: { ...auth, currentUser: current } })
    // Returning true keeps the default failure tracking from running.
    const [successCallback, failureCallback] = [jest.fn(), jest.fn(() => true)]
    // The caller's copy dates from before a long download.
    const stale = { favourites: ['old'], lastDateShownToUser: null }
    await getRequestReview(store.dispatch, stale, { successCallback, failureCallback })
    return { succeeded: successCallback.mock.calls.length, failed: failureCallback.mock.calls.length }
  }

  it('keeps what the customer changed since, also when the store then fails', async () => {
    expect(await ask(async () => true)).toEqual({ succeeded: 1, failed: 0 })
    expect(save).toHaveBeenCalledWith({ favourites: ['new'], lastDateShownToUser: expect.any(String) })
  })

  it('counts a store that fails to answer as one without reviews', async () => {
    expect(await ask(() => Promise.reject(new Error('no store')))).toEqual({ succeeded: 0, failed: 1 })
    expect(save).not.toHaveBeenCalled()
  })
})
