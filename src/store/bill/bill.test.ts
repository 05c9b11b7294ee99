/*
 * Runs the bill actions on a store with an account already chosen, while the network, the files
 * and the viewer are replaced by fakes in memory. The file and viewer fakes share mockDevice,
 * through which a test takes away the viewer or the permission and reads what was saved and
 * opened. The network and the device are reset before each test, and the clock is frozen so that
 * file names can be written out in full.
 */
import { UtilityConfiguration } from '@app/config'
import { setUpDates } from '@app/setup/dates'
import { type Answer, network } from '@platform/testing/network'

import { createAppStore } from '..'
import { initialState as initialAccount } from '../account/reducer'
import { actionCreators } from './actions'
import { markdownFormat } from './markdown'
import { initialState } from './reducer'
import type { BillState } from './types'

/**
 * Jest lifts the mock factories above the imports and lets them refer to outer variables whose
 * names begin with "mock", so this prefix has to stay.
 */
const mockDevice = {
  files: new Map<string, string>(),
  opened: [] as string[],
  hasViewer: true,
  isAllowed: true,
}

// The functions read mockDevice when they are called, not when the factory runs, so a test can
// change the device after the modules are loaded.
jest.mock('@platform/files', () => ({
  DOWNLOAD_FOLDER: '/Download',
  requestDownloadPermission: async () => mockDevice.isAllowed,
  fileExists: async (path: string) => mockDevice.files.has(path),
  saveFile: async (path: string, content: string) => {
    // Saving over a file is an error here, so a download that reused a name would fail instead of
    // silently replacing the content.
    if (mockDevice.files.has(path)) throw new Error(`"${path}" already exists`)
    mockDevice.files.set(path, content)
  },
  // A real conversion, not a fixed answer: the three letters PDF become UERG, the content used
  // throughout these tests.
  toBase64: async (content: Blob) => Buffer.from(await content.arrayBuffer()).toString('base64'),
}))
jest.mock('@platform/viewer', () => ({
  openDocument: async (path: string) => {
    // Throws before the path is recorded, so opened lists just the documents that were really
    // shown.
    if (!mockDevice.hasViewer) throw new Error('No app shows it')
    mockDevice.opened.push(path)
  },
}))

const LAST = '/api/v1/accounts/bills/last'
const PRINTED = '/api/v1/bills/printed_bill'
const COUPON = '/api/v1/bills/payment_document'
const failure: Answer = { status: 500, body: { errors: [{ code: 'x', message: 'No pudimos' }] } }

const account = { id: 1, client_number: '123', holder_name: 'Lucía', rate: 'T1' }
const bill = { external_id: '0001-2', period: '03/2024' }

/**
 * Starts from the full initial states, so a test names just the bill fields it cares about.
 */
const storeWith = (state: Partial<BillState> = {}) =>
  createAppStore({
    account: { ...initialAccount, currentAccount: account },
    bill: { ...initialState, ...state },
  })

type Store = ReturnType<typeof createAppStore>
const messageOf = (store: Store) => store.getState().snackbar.message

/** An answer that comes when the test says so. */
function held() {
  // The empty function satisfies the compiler until the promise below puts its resolver here. That
  // happens at once, as a promise runs its executor synchronously, so give already works when held
  // returns.
  let give: (answer: Answer) => void = () => {}
  const pending = new Promise<Answer>((resolve) => (give = resolve))
  return { answerer: () => pending, give }
}

// Only the date stands still. setTimeout, setImmediate and nextTick stay real, so that answers
// still arrive and the tests can wait for them.
beforeAll(() => {
  setUpDates()
  // 14:05:09 in Buenos Aires, whatever the zone of this computer.
  jest.useFakeTimers({
    now: new Date('2024-03-15T17:05:09Z'),
    doNotFake: ['nextTick', 'setImmediate', 'setTimeout'],
  })
})
afterAll(() => jest.useRealTimers())

beforeEach(() => {
  network.reset()
  // Assigns into the same object, since the fakes hold on to it; the new Map and list keep files
  // of one test out of the next.
  Object.assign(mockDevice, { files: new Map(), opened: [], hasViewer: true, isAllowed: true })
})

it('keeps the bill of the account that was asked for last, whichever answer comes last', async () => {
  const [slow, fast] = [held(), held()]
  // The answers are handed out in the order of the requests: the first, for account 1, gets the
  // slow one and the second, for account 2, the fast one.
  network.answerJob('GET', LAST, slow.answerer, fast.answerer)
  const store = storeWith()
  const first = store.dispatch(actionCreators.getLastBill('1'))
  const second = store.dispatch(actionCreators.getLastBill('2'))
  // Gives both requests time to go out before either is answered; otherwise the race wouldn't take
  // place.
  await new Promise((resolve) => setTimeout(resolve, 20))
  fast.give({ body: { external_id: 'of 2' } })
  await second
  // The answer for account 1 arrives when it is no longer wanted, so it must neither replace the
  // bill nor change the loading flag.
  slow.give({ body: { external_id: 'of 1' } })
  await first
  expect(store.getState().bill).toMatchObject({ lastBill: { external_id: 'of 2' }, lastBillLoading: false })
})

describe('downloading a bill', () => {
  // Client number, period and moment of the download make up the name. The slash in 03/2024
  // becomes a hyphen, as it would otherwise start a folder.
  const path = '/Download/123_03-2024_factura_15_03_2024-14_05_09.pdf'

  it('saves it under a name of its own, opens it, and only then calls back', async () => {
    // The type comes in capitals, yet the extension in the path is lower case.
    network.answerJob('GET', PRINTED, { body: { base64: 'UERG', type: 'PDF' } })
    const store = storeWith()
    const successCallback = jest.fn(() => expect(mockDevice.opened).toEqual([path]))
    await store.dispatch(actionCreators.downloadBill(account, bill, { successCallback }))
    expect([...mockDevice.files]).toEqual([[path, 'UERG']])
    expect(successCallback.mock.calls).toEqual([['UERG']])
    expect(messageOf(store)).toBe('La factura se descargó correctamente')
  })

  // Once the file is saved the download counts as done: what fails afterwards may change the
  // message, but leaves no error in the state and doesn't call failureCallback.
  it('is a success without an app that shows it, and when the callback fails', async () => {
    network.answerJob('GET', PRINTED, { body: { base64: 'UERG', type: 'pdf' } })
    mockDevice.hasViewer = false
    const store = storeWith()
    const failureCallback = jest.fn()
    const successCallback = () => Promise.reject(new Error('No review'))
    await store.dispatch(actionCreators.downloadBill(account, bill, { successCallback, failureCallback }))
    expect(messageOf(store)).toBe('Ocurrió un error, no se pudo abrir el archivo.')
    expect(store.getState().bill).toMatchObject({ downloadBillError: null, downloadBillLoading: false })
    expect(failureCallback).not.toHaveBeenCalled()
  })

  it.each([
    { because: 'the backend says why', answer: failure, message: 'No pudimos' },
    {
      because: 'there is no content',
      answer: { body: { type: 'pdf' } },
      message: 'Ocurrió un error, intente nuevamente más tarde',
    },
    {
      because: 'saving isn’t allowed',
      answer: { body: { base64: 'UERG' } },
      isAllowed: false,
      message: /No contamos con permisos/,
    },
  ])('says so and saves nothing when it fails: $because', async ({ answer, isAllowed = true, message }) => {
    network.answerJob('GET', PRINTED, answer)
    mockDevice.isAllowed = isAllowed
    const store = storeWith()
    const [successCallback, failureCallback] = [jest.fn(), jest.fn()]
    await store.dispatch(actionCreators.downloadBill(account, bill, { successCallback, failureCallback }))
    // stringMatching takes both the texts and the pattern of the table; a text needs to occur in
    // the message, not to equal it.
    expect(messageOf(store)).toEqual(expect.stringMatching(message))
    expect(store.getState().bill.downloadBillLoading).toBe(false)
    // The error kept in the state is the very text shown to the customer.
    expect(store.getState().bill.downloadBillError).toBe(messageOf(store))
    expect(mockDevice.files.size).toBe(0)
    // No success and exactly one failure, in whichever of the three ways it went wrong.
    expect([successCallback, failureCallback].map(({ mock }) => mock.calls.length)).toEqual([0, 1])
  })

  it('can fetch the content alone', async () => {
    network.answerJob('GET', PRINTED, { body: { base64: 'UERG', type: 'pdf' } })
    const store = storeWith()
    const successCallback = jest.fn()
    // With these options the callback is the only way the content comes out: no file is saved and
    // no message appears.
    const silent = {
      hideAlertHandler: true,
      hideSurvey: true,
      preventDownload: true,
      preventOpenDocument: true,
    }
    await store.dispatch(actionCreators.downloadBill(account, bill, { ...silent, successCallback }))
    expect(successCallback).toHaveBeenCalledWith('UERG')
    expect(mockDevice.files.size).toBe(0)
    expect(messageOf(store)).toBeFalsy()
  })

  it('never lets a value of the backend name another folder', async () => {
    network.answerJob('GET', PRINTED, { body: { base64: 'UERG', type: 'json' } })
    // Both kinds of separator are tried, a backslash in the period and a slash in the client
    // number. They turn into hyphens, so the dots that remain are harmless parts of one file name
    // inside the download folder.
    const strange = { ...bill, period: '..\\..' }
    await storeWith().dispatch(actionCreators.downloadBill({ client_number: '../7' }, strange))
    expect([...mockDevice.files.keys()]).toEqual(['/Download/..-7_..-.._factura_15_03_2024-14_05_09.json'])
    // A json file is saved but not handed to the viewer.
    expect(mockDevice.opened).toEqual([])
  })

  it('fetches by address where the tenant says so', async () => {
    const { ebill } = UtilityConfiguration
    // The configuration is shared with the other tests, which rely on the base64 way, so the flag
    // is put back at the end.
    ebill.useBase64Download = false
    // The two answers are used in turn: a document for the first download, a 401 for the second.
    // fetch resolves for a 401 as well, so the failure has to be recognised by its status.
    const fetching = jest
      .spyOn(globalThis, 'fetch')
      .mockResolvedValueOnce(new Response('PDF'))
      .mockResolvedValueOnce(new Response('', { status: 401 }))
    const store = storeWith()
    await store.dispatch(actionCreators.downloadBill(account, { external_id: 'a&b' }))
    // The ampersand of a&b must be encoded as %26, or the server would read b as another
    // parameter.
    expect(fetching.mock.calls[0]?.[0]).toBe(
      'http://localhost/api/v1/bills/pdf?client_number=123&external_id=a%26b',
    )
    // What comes as binary is turned into base64 before it is saved, so PDF is stored as UERG.
    expect([...mockDevice.files.values()]).toEqual(['UERG'])

    await store.dispatch(actionCreators.downloadBill(account, { external_id: 'other', period: '1' }))
    expect(messageOf(store)).toBe('Se produjo un error durante la descarga')
    ebill.useBase64Download = true
    fetching.mockRestore()
  })
})

it('goes on with a payment once its coupon is saved, also without an app that shows it', async () => {
  network.answerJob('POST', COUPON, { body: { base64: 'UERG' } })
  // The payment depends on the callback, so a missing viewer must not hold it back or leave an
  // error.
  mockDevice.hasViewer = false
  const successCallback = jest.fn()
  const store = storeWith()
  await store.dispatch(
    actionCreators.getPaymentCoupon({ client_number: '123', amount: 500 }, { successCallback }),
  )
  expect(successCallback).toHaveBeenCalledTimes(1)
  expect(store.getState().bill).toMatchObject({ paymentCouponError: null, paymentCouponLoading: false })
})

describe('questions about a bill', () => {
  // Both trailing values are optional: first the bills that go with the question, empty by
  // default, then the names of those it can't do without.
  const ask = (type: string, ...rest: [object?, 'previous_bill_base64'[]?]) =>
    actionCreators.getSmartBillAIAnswer(type, rest[0] ?? {}, rest[1])
  const questionPath = (type: string) => `/api/v1/smart_bill_questions/${type}`

  // The three questions run side by side, so a slot written under the wrong type would show up in
  // another's result.
  it('keeps the answers apart, and asks nothing without the bills that it needs', async () => {
    network.answerJob('POST', questionPath('a'), { body: { message: 'Uno\nDos' } })
    network.answerJob('POST', questionPath('b'), failure)
    const store = storeWith()
    await Promise.all([
      store.dispatch(ask('a')),
      store.dispatch(ask('b')),
      store.dispatch(ask('c', { previous_bill_base64: '' }, ['previous_bill_base64'])),
    ])
    // Answers, errors and loading flags are kept by question type. A line break gains a zero-width
    // space after it, and the error of c is a record with an errorType, while that of b is the
    // backend's text.
    expect(store.getState().bill).toMatchObject({
      smartBillAIAnswer: { a: 'Uno\n\u200BDos' },
      smartBillAIAnswerError: { a: null, b: 'No pudimos', c: { errorType: 'notEnoughBills' } },
      smartBillAIAnswerLoading: { a: false, b: false, c: false },
    })
    // The check for the needed bills comes before the request, so c fails without reaching the
    // network.
    expect(network.requests).not.toContain(`POST ${questionPath('c')}`)
  })

  it('drops an answer about the bill that was looked at before', async () => {
    const slow = held()
    network.answerJob('POST', questionPath('a'), slow.answerer)
    const store = storeWith()
    const asked = store.dispatch(ask('a'))
    // The reset falls between the question and its answer, which is the moment when a late answer
    // could bring back old text.
    store.dispatch(actionCreators.resetSmartBillAIAnswers())
    slow.give({ body: { message: 'Tarde' } })
    await asked
    // After the reset the error is null and loading is false, no longer records by type, and the
    // late answer must not rebuild them.
    expect(store.getState().bill).toMatchObject({
      smartBillAIAnswer: {},
      smartBillAIAnswerError: null,
      smartBillAIAnswerLoading: false,
    })
  })
})

// Breaks arrive as br tags in any case, as \r\n or as \n. Ordinary text gets a zero-width space
// after the break, two list items get an empty line between them, and text after a list gets three
// breaks, so that it isn't taken into the last item. An hr tag becomes --- after an empty line,
// and a missing text gives an empty one.
it.each([
  { text: undefined, formatted: '' },
  { text: 'uno<BR />dos\r\ntres', formatted: 'uno\n\u200Bdos\n\u200Btres' },
  { text: '- uno\n- dos', formatted: '- uno\n\n- dos' },
  { text: '- uno\n\n- dos', formatted: '- uno\n\u200B\n\n- dos' },
  { text: '- uno\nfin', formatted: '- uno\n\n\n\u200Bfin' },
  { text: 'uno\n- dos< hr />', formatted: 'uno\n\u200B- dos\n\n---' },
])('prepares $text for the screen', ({ text, formatted }) => {
  expect(markdownFormat(text)).toBe(formatted)
})
