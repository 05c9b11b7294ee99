/*
 * Plays whole jobs against a fake network: /start answers with a ticket, the job's address answers
 * the polls, and the tests check both the result and the requests sent. Polling is one shared
 * object, so the base address and callback given to init last from test to test. Scripted answers
 * are expected in order, with the last one repeating for as long as requests come.
 */
import { network } from '@platform/testing/network'

import { api, type ApiResponse } from './api'
import { type AsyncJobTicket, Polling } from './polling'

/**
 * The closing slash is needed, since the job's id is appended to the base with nothing in between.
 */
const BASE = 'http://localhost/async_request/jobs/'
const JOB = '/async_request/jobs/41'

const start = () => api.get<AsyncJobTicket>('/start')
/**
 * 202 is the one status that keeps the loop going; it is tested before ok, which it would satisfy
 * too.
 */
const running = { status: 202, body: {} }
const quick = { interval: 1 }

describe('the job handler', () => {
  beforeAll(() => Polling.init(BASE, []))
  beforeEach(() => {
    network.reset()
    // The session is set on the main client, so the tests can tell whether a request carries it,
    // drops it or has the job's token instead.
    api.setHeader('Authorization', 'session')
  })

  it.each([
    { ticket: { job_id: 41 }, url: `${BASE}41`, authorization: undefined },
    { ticket: { response: 41 }, url: `${BASE}41`, authorization: undefined },
    { ticket: { job_id: 7, url: `${BASE}41`, token: 'job' }, url: `${BASE}41`, authorization: 'job' },
  ])('asks for the job of $ticket at its own address', async ({ ticket, url, authorization }) => {
    network.answer('GET', '/start', { status: 202, body: ticket })
    network.answer('GET', JOB, running, running, { body: { amount: 12 } })

    expect(await Polling.handle(start(), 70000, quick)).toEqual({ data: { amount: 12 } })
    // The first request is the one to /start; two 202 answers and the final one make three polls.
    const polls = network.sent.slice(1)
    expect(polls).toHaveLength(3)
    for (const poll of polls) {
      expect(poll.url).toBe(url)
      // The session's own Authorization is taken off before polling, so without a token in the
      // ticket the header is absent. The other headers, such as Channel, are carried over.
      expect(poll.headers.Authorization).toBe(authorization)
      expect(poll.headers.Channel).toBe('mobile_android')
    }
  })

  it('gives up at the deadline and says so, without showing the address to anybody', async () => {
    const told = jest.fn()
    Polling.init(BASE, [], told)
    network.answer('GET', '/start', { body: { job_id: 41 } })
    network.answer('GET', JOB, running)

    const result = await Polling.handle(start(), 20, quick)
    // No status is given because the deadline ended the job, not an answer of failure. The 202
    // that was seen last goes to the callback only.
    expect(result).toEqual({
      error: { errors: [], problem: 'PollingTimeoutError' },
      status: undefined,
      originalUrl: '/start',
    })
    expect(told).toHaveBeenCalledWith(expect.objectContaining({ status: 202 }), {
      name: 'PollingTimeoutError',
      originalUrl: '/start',
      timeout: 20,
    })
    // Clears the callback, which would otherwise stay set for the tests below.
    Polling.init(BASE, [])
  })

  // A failed first answer returns before any poll and keeps its status. A ticket without a job is
  // final, so it would not be repeated even with retries left.
  it.each([
    { case: 'a failed first answer', first: { status: 500, body: {} }, status: 500, originalUrl: undefined },
    { case: 'an answer that names no job', first: { body: {} }, status: undefined, originalUrl: '/start' },
  ])('ends at once on $case', async ({ first, status, originalUrl }) => {
    network.answer('GET', '/start', first)
    const result = await Polling.handle(start(), 70000, quick)
    expect(result.error).toBeTruthy()
    expect([result.status, result.originalUrl]).toEqual([status, originalUrl])
    expect(network.requests).toEqual(['GET /start'])
  })

  it('repeats the whole exchange with the headers of the first request', async () => {
    // The repeats are GET requests even though the first was a POST. Two retries allow three
    // rounds: two end in 504 and the third brings the data.
    network.answer('POST', '/start', { body: { job_id: 41, token: 'job' } })
    network.answer('GET', '/start', { body: { job_id: 41 } })
    const broken = {
      status: 504,
      body: { errors: [{ code: 'gateway_timeout', message: 'Tardó demasiado' }] },
    }
    network.answer('GET', JOB, broken, broken, { body: { done: true } })

    const first: Promise<ApiResponse<AsyncJobTicket>> = api.post('/start', { a: 1 })
    expect(await Polling.handle(first, 70000, { retries: 2, interval: 1 })).toEqual({ data: { done: true } })
    expect(network.requests).toEqual([
      'POST /start',
      `GET ${JOB}`,
      'GET /start',
      `GET ${JOB}`,
      'GET /start',
      `GET ${JOB}`,
    ])
    // Entries 2 and 4 are the repeated starts. They carry the session again, because the token
    // 'job' belongs only to the polls of the first ticket.
    expect(network.sent[2]?.headers.Authorization).toBe('session')
    expect(network.sent[4]?.headers.Authorization).toBe('session')
  })

  it('hands on what the backend said of a failed job', async () => {
    network.answer('GET', '/start', { body: { job_id: 41 } })
    network.answer('GET', JOB, { status: 422, body: { errors: [{ code: 'x', message: 'No se pudo' }] } })
    // The default interval of a second costs nothing here, since 422 ends the loop at the first
    // poll.
    const result = await Polling.handle(start())
    expect(result).toMatchObject({ status: 422, error: { errors: [{ message: 'No se pudo' }] } })
  })
})
