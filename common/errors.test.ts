/*
 * Checks how failures of the backend are read, shown and reported. One error body and a builder of
 * failed responses feed the code lookup, the message texts and the error value. The response
 * monitors run on hand-made answers with a fake client and reporter, so no request is sent.
 */
import { AppError, existsErrorCode, getErrorMessage, getResponseError, retrieveErrors } from './errors'
import { addNoCacheHeader, buildApi, createApiMonitors } from './monitors'

const body = { errors: [{ code: 'not_found', message: 'No está.', meta: { id: 1 } }] }
/**
 * With `ok` and `problem` present, entriesOf takes this for a whole response and reads the entries
 * from its `data`.
 */
const failed = (data: unknown, problem = 'CLIENT_ERROR') => ({ ok: false, problem, status: 400, data })

describe('errors of the backend', () => {
  // A code is found in a list of entries, in the single `error` field or in `problem`, and its
  // case counts. getResponseError keeps the problem, so TIMEOUT_ERROR is still found where no data
  // came.
  it.each([
    ['not_found', body, true],
    ['Not_found', body, false],
    ['not_confirmed', { error: 'not_confirmed', message: 'x' }, true],
    ['not_found', getResponseError(failed(body)), true],
    ['invalid_credentials', failed({ error: 'invalid_credentials' }), true],
    ['NETWORK_ERROR', failed(null, 'NETWORK_ERROR'), true],
    ['TIMEOUT_ERROR', getResponseError(failed(undefined, 'TIMEOUT_ERROR')), true],
    ['x', undefined, false],
  ])('%s in %j: %s', (code, source, found) => expect(existsErrorCode(code, source)).toBe(found))

  const timeout = Object.assign(new Error('Polling timed out on url: https://x'), {
    name: 'PollingTimeoutError',
  })

  // A, B, A gives two lines, since a repeated message is shown once. A bare string is returned as
  // it stands, but a string as a response's data is no error body and gives the fallback.
  it.each([
    [body, 'No está.'],
    [getResponseError(failed(body)), 'No está.'],
    [{ errors: [{ message: 'A' }, { message: 'B' }, { message: 'A' }] }, 'A\nB'],
    [{ error: 'code', message: 'Mensaje' }, 'Mensaje'],
    ['ya dicho', 'ya dicho'],
    [new AppError('Sin permiso'), 'Sin permiso'],
    [timeout, 'fallback'],
    [getResponseError(timeout), 'fallback'],
    [new TypeError('x is undefined'), 'fallback'],
    [failed('<html>Bad gateway</html>'), 'fallback'],
    [undefined, 'fallback'],
  ])('says for %j: %s', (source, text) => {
    expect(getErrorMessage(source, 'fallback')).toBe(text)
    expect(retrieveErrors(source, 'fallback')).toBe(text)
  })

  it('always holds a list of errors', () => expect(getResponseError(timeout).errors).toEqual([]))
})

describe('response monitors', () => {
  // Collects the monitors that createApiMonitors registers; `answer` then hands one response to
  // each of them in order of registration.
  const watched = (options = {}, excluded: string[] = []) => {
    const monitors: ((response: object) => void)[] = []
    const reporter = { info: jest.fn(), error: jest.fn() }
    createApiMonitors({ addMonitor: (monitor) => monitors.push(monitor) }, reporter, options, excluded)
    return {
      reporter,
      monitors,
      answer: (response: object) => monitors.forEach((monitor) => monitor(response)),
    }
  }
  const config = { url: 'https://h/p?to=https://x', headers: { Authorization: 'secret', Channel: 'web' } }

  it('reports an expired session without its token, and says so', () => {
    const callback = jest.fn()
    const { answer, reporter } = watched({ sessionExpired: { callback } })
    answer({ status: 401, data: { error: 'auth_token_expired' }, config })
    answer({ status: 400, data: { error: 'auth_token_expired' }, config })
    expect(callback.mock.calls).toEqual([[]])
    expect(reporter.info).toHaveBeenCalledTimes(1)
    expect(reporter.info).toHaveBeenCalledWith(
      'Session expired',
      expect.objectContaining({ originalURL: 'h/p?to=https://x', requestHeaders: { Channel: 'web' } }),
    )
  })

  it('keeps reporting what must not be silenced', () => {
    const { answer, reporter } = watched({
      serverError: { ignoreRollbar: true },
      missingParameter: { ignoreRollbar: true },
    })
    answer({ status: 503, data: { error: 'Server Error' }, config: { url: '/a' } })
    answer({ status: 400, data: { error: 'param_is_missing' }, config: { url: '/a' } })
    expect(reporter.error.mock.calls.map(([message]) => message)).toEqual(['Server error at: /a.'])
  })

  it('looks at the first error of a failed update, and never fails', () => {
    const { answer, reporter, monitors } = watched({}, ['routingError'])
    // The first entry is empty, so the meta of the second must cause no error report. The next
    // answer has neither data nor config, and the monitors must not throw on it.
    answer({ status: 500, data: { errors: [{}, { meta: 'undefined method' }] } })
    answer({ status: 500 })
    expect(reporter.error).not.toHaveBeenCalled()
    answer({ status: 500, data: { errors: [{ meta: "undefined method 'x'" }] } })
    expect(reporter.error).toHaveBeenCalledTimes(1)
    expect(monitors).toHaveLength(11)
  })
})

it('ends every call within its time limit', async () => {
  const never = () => new Promise(() => {})
  // `get` never settles, so its result can only come from the time limit: a resolved, failed
  // answer and not a rejection.
  const client = buildApi({ timeout: 5 }, () => ({ get: never, post: async () => 'answer' }))
  expect(await client.get()).toMatchObject({ ok: false, problem: 'TIMEOUT_ERROR', duration: 5 })
  expect(await client.post()).toBe('answer')
  expect(addNoCacheHeader({ headers: { a: 'b' } })).toEqual({
    headers: { a: 'b', 'Cache-Control': 'no-cache' },
  })
})
