/*
 * Runs the payment plan actions on a store from createAppStore, with the network, the files and
 * the viewer replaced. Each test prepares answers by method and path, dispatches actions, then
 * checks the requests that went out and the state they left. Most cases are about doubt: double
 * presses, lost answers, refusals and answers that arrive too late.
 */
import { setUpDates } from '@app/setup/dates'
import { type Answer, network } from '@platform/testing/network'

import { createAppStore } from '..'
import { actionCreators } from './actions'
import { defaultState } from './reducer'
import type { PaymentPlanState } from './types'

/**
 * Holds the saved files by path. Jest moves jest.mock above the imports and lets its factory use
 * outside variables only if their names begin with mock, so the prefix has to stay.
 */
const mockFiles = new Map<string, string>()
jest.mock('@platform/files', () => ({
  DOWNLOAD_FOLDER: '/Download',
  requestDownloadPermission: async () => true,
  fileExists: async (path: string) => mockFiles.has(path),
  saveFile: async (path: string, content: string) => mockFiles.set(path, content),
}))
// Opening succeeds at once and does nothing, so the coupon test depends on the saving alone.
jest.mock('@platform/viewer', () => ({ openDocument: async () => {} }))

const PLANS = '/api/v1/payment_plans'
const debts = [{ debt_id: 'a', balance: 100 }]
/**
 * The three plans differ only in their id, and all of them could be abandoned. What protects the
 * older one is its place in the stored list, not its status.
 */
const older = { payment_plan_id: '1', confirmed: false, status: 'draft' }
const lost = { payment_plan_id: '2', confirmed: false, status: 'draft' }
const made = { payment_plan_id: '3', confirmed: false, status: 'draft' }

/**
 * Starts from the default slice, so a test names only the fields it cares about.
 */
const storeWith = (state: Partial<PaymentPlanState> = {}) =>
  createAppStore({ paymentPlan: { ...defaultState, ...state } })
/**
 * Counts exact matches of method and path, so a request for one plan is not counted as one for the
 * list.
 */
const count = (request: string) => network.requests.filter((made) => made === request).length

beforeAll(setUpDates)
// Requests and files would otherwise carry over, and the counts would depend on the order of the
// tests.
beforeEach(() => {
  network.reset()
  mockFiles.clear()
})

describe('making a plan', () => {
  const create = () => actionCreators.createPaymentPlan('10-7', 3, debts, undefined, 10, false)

  it('takes a double press for one', async () => {
    network.answerJob('POST', PLANS, { body: made })
    const store = storeWith()
    // The second dispatch starts before the first is awaited, as with two quick presses.
    await Promise.all([store.dispatch(create()), store.dispatch(create())])
    expect(count(`POST ${PLANS}`)).toBe(1)
    expect(store.getState().paymentPlan.currentPaymentPlan).toEqual({ ...made, clientNumber: '10-7' })
  })

  it('leaves one plan when the first answer got lost, or the customer chose again', async () => {
    // The first attempt finds neither a plan nor an error in the state and asks for no list. These
    // two answers therefore serve the second and the third attempt.
    network.answerJob(
      'GET',
      PLANS,
      { body: { payment_plans: [lost, older] } },
      { body: { payment_plans: [made, older] } },
    )
    network.answerJob('DELETE', `${PLANS}/2`, { body: {} })
    network.answerJob('DELETE', `${PLANS}/3`, { body: {} })
    // A timeout leaves it open whether the plan was made, and that sends the next attempt looking
    // for a draft.
    network.answer('POST', PLANS, 'timeout')
    const store = storeWith({ paymentPlans: [older] })
    await store.dispatch(create())
    expect(network.requests).toEqual([`POST ${PLANS}`])

    network.answerJob('POST', PLANS, { body: made })
    await store.dispatch(create())
    await store.dispatch(create())
    // The first POST gets lost. The second attempt cancels plan 2 and receives plan 3; the third
    // cancels 3 before it posts. Plan 1 is in every list but was known from the start, so it is
    // never deleted.
    expect(network.requests.filter((request) => /^(DELETE|POST)/.test(request))).toEqual([
      `POST ${PLANS}`,
      `DELETE ${PLANS}/2`,
      `POST ${PLANS}`,
      `DELETE ${PLANS}/3`,
      `POST ${PLANS}`,
    ])
  })

  // Both cases fail to cancel plan 3. Offline, the doubt blocks the new plan, so no POST follows;
  // a 422 is a clear answer, so one does.
  it.each([
    { answer: 'offline', made: 0, because: 'nobody knows whether the first is still there' },
    { answer: { status: 422, body: {} }, made: 1, because: 'the backend keeps the first' },
  ] as const)('makes $made more when $because', async ({ answer, made: expected }) => {
    network.answerJob('GET', PLANS, { body: { payment_plans: [made] } })
    network.answer('DELETE', `${PLANS}/3`, answer)
    network.answerJob('POST', PLANS, { body: made })
    const store = storeWith({ currentPaymentPlan: made })
    await store.dispatch(create())
    expect(count(`POST ${PLANS}`)).toBe(expected)
  })

  it('leaves what was asked about one plan out of the next one', async () => {
    // Replaced once the request reaches the network, and then releases the delayed answer.
    let answer = () => {}
    network.answerJob(
      'GET',
      `${PLANS}/1`,
      () => new Promise((resolve) => (answer = () => resolve({ body: older }))),
    )
    const store = storeWith()
    const loading = store.dispatch(actionCreators.getPaymentPlan('1', '10-7'))
    // Gives the request time to arrive. Calling answer sooner would run the empty function, and
    // loading would never finish.
    await new Promise((resolve) => setTimeout(resolve, 5))
    store.dispatch(actionCreators.setCurrentPaymentPlan(made))
    answer()
    await loading
    // The late answer about plan 1 must not replace plan 3, and the abandoned read must not leave
    // the loading flag up.
    expect(store.getState().paymentPlan).toMatchObject({
      currentPaymentPlan: made,
      currentPaymentPlanLoading: false,
    })
  })
})

it('asks what became of a confirmation whose answer got lost', async () => {
  // The confirmation gets no answer, but the plan read afterwards is confirmed, so findDone
  // reports success.
  network.answer('PUT', `${PLANS}/3/confirmation`, 'offline')
  network.answerJob('GET', `${PLANS}/3`, { body: { ...made, confirmed: true } })
  const store = storeWith()
  const onConfirmed = jest.fn()
  await store.dispatch(actionCreators.confirmPaymentPlan('3', '10-7', onConfirmed))
  expect(onConfirmed).toHaveBeenCalledWith({ payment_plan_id: '3' })
  // One PUT shows that the result was looked up and the confirmation not sent again.
  expect(count(`PUT ${PLANS}/3/confirmation`)).toBe(1)
})

// The cases are a refusal with its own text, one without, which gets the general text, and no
// answer at all, which leaves null.
it.each<{ answer: Answer; told: string | null }>([
  { answer: { status: 422, body: { errors: [{ message: 'Sin deuda' }] } }, told: 'Sin deuda' },
  {
    answer: { status: 422, body: {} },
    told: 'Esta cuenta no cumple con los requisitos para realizar un plan de pagos',
  },
  { answer: 'offline', told: null },
])('gives a reason only when the backend refused the account: $told', async ({ answer, told }) => {
  network.answerJob('POST', `${PLANS}/feasibility`, answer)
  const store = storeWith()
  await store.dispatch(actionCreators.getClientDebtInfo({ clientNumber: '10-7' }))
  expect(store.getState().paymentPlan).toMatchObject({ clientDebtInfo: {}, clientDebtInfoError: told })
  // The check is quiet: even a failure shows no snackbar.
  expect(store.getState().snackbar.message).toBeFalsy()
})

it.each([
  { base64: 'UERG', saved: ['UERG'] },
  { base64: '<error>', saved: [] },
  { base64: undefined, saved: [] },
])('saves the coupon $base64 only when it is a document', async ({ base64, saved }) => {
  network.answerJob('GET', '/api/v2/payment_plans/3/coupon', { body: { base64 } })
  const successCallback = jest.fn()
  const store = storeWith()
  await store.dispatch(actionCreators.getPaymentPlanCoupon('3', '10-7', { successCallback }))
  expect([...mockFiles.values()]).toEqual(saved)
  // The callback runs once for the saved document and not at all for the two that are refused.
  expect(successCallback).toHaveBeenCalledTimes(saved.length)
  // The flag has to fall after a failure too, or the guard in getPaymentPlanCoupon would ignore
  // every later press.
  expect(store.getState().paymentPlan.paymentPlanCouponLoading).toBe(false)
  if (saved.length === 0) expect(store.getState().snackbar.message).toBe('No se pudo realizar la descarga')
})
