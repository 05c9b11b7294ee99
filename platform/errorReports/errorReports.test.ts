/*
 * Checks what the error reporter hands to fetch, which is replaced so that no request goes out.
 * The tests parse the recorded request bodies and compare their `data` record. The reporter calls
 * fetch before it returns, so nothing has to be awaited.
 */
import { createErrorReports } from '.'

const options = {
  accessToken: 'token',
  enabled: true,
  environment: 'ov-production',
  codeVersion: '1.0.0(7).android.kalvex',
  rewriteFilenamePatterns: ['^address at (.*)$'],
}

/**
 * Being rejected each time, it also makes the reporter swallow a failed request.
 */
const post = jest.spyOn(globalThis, 'fetch').mockRejectedValue(new Error('offline'))
const sent = () => post.mock.calls.map(([, request]) => JSON.parse(String(request?.body)).data)

// Forgets the recorded calls but keeps the rejecting replacement.
beforeEach(() => post.mockClear())

it('sends an error with its stack and the extra data', () => {
  const error = new TypeError('broken')
  // The heading and the "(native)" line carry no position and are dropped. The other two come out
  // in reverse order, with "address at " cut off by the pattern.
  error.stack = [
    'TypeError: broken',
    '    at pay (address at index.android.bundle:1:2345)',
    '    at anonymous (native)',
    '    at src/index.ts:7:3',
  ].join('\n')
  createErrorReports(options).error(error, { account: 3 })
  expect(sent()).toEqual([
    expect.objectContaining({
      level: 'error',
      environment: 'ov-production',
      custom: { account: 3 },
      body: {
        trace: {
          exception: { class: 'TypeError', message: 'broken' },
          frames: [
            { method: '[anonymous]', filename: 'src/index.ts', lineno: 7, colno: 3 },
            { method: 'pay', filename: 'index.android.bundle', lineno: 1, colno: 2345 },
          ],
        },
      },
    }),
  ])
})

it('gives a text a stack of its own', () => {
  createErrorReports(options).error('no bill')
  expect(sent()[0].body.trace.exception).toEqual({ class: 'Error', message: 'no bill' })
  expect(sent()[0].body.trace.frames.length).toBeGreaterThan(0)
})

it.each([
  ['switched off', { ...options, enabled: false }],
  ['without a token', { ...options, accessToken: undefined }],
])('sends nothing when %s, and never fails', (_, given) => {
  const reports = createErrorReports(given)
  reports.error('x')
  reports.info('y')
  expect(post).not.toHaveBeenCalled()
  // JSON.stringify throws on a record that contains itself, before fetch is reached.
  const circular: Record<string, unknown> = {}
  circular.self = circular
  expect(() => createErrorReports(options).info('z', circular)).not.toThrow()
})
