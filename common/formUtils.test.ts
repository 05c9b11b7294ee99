/*
 * Checks the form helpers by what they return and which calls they make. The first group replays
 * redux-form actions through the real reducer with `deleteValue` plugged in and compares the
 * values left at the end. The upload group puts mocks in the place of `global.fetch` and of the
 * address request; a shared counter numbers the addresses, so the results show which file went
 * where. The last test covers the helpers that find their value by field type.
 */
import {
  change,
  initialize,
  reducer as formReducer,
  registerField,
  reset,
  unregisterField,
  type FormAction,
  type FormStateMap,
} from 'redux-form'

import { deleteValue, evaluateCaptcha, retrieveCreditCardValues, uploadFiles } from './formUtils'

describe('the values of a form on screen', () => {
  const forms = formReducer.plugin({ F: (state, action) => deleteValue(state, action) })
  // Begins with an empty map. An absent `values` reads as `{}`, so a row needn't tell the two
  // apart.
  const after = (...actions: FormAction[]) =>
    actions.reduce<FormStateMap>((state, action) => forms(state, action), {}).F?.values ?? {}

  const start = initialize('F', { id1: 'a', id2: 'b' })
  const show = (name: string) => registerField('F', name, 'Field')

  /** As a form does that outlives its screen. */
  const leave = (name: string): FormAction => ({
    type: '@@redux-form/UNREGISTER_FIELD',
    meta: { form: 'F' },
    payload: { name, destroyOnUnmount: false },
  })

  // Title, actions in order, expected values. In 'the order does not matter' the first `show`
  // finds no initial value, `start` empties the values but holds `id1: 'a'` as initial, and the
  // second `show` copies it.
  it.each([
    ['an initial value waits for its field', [start], {}],
    ['a field brings it', [start, show('id1')], { id1: 'a' }],
    ['the order does not matter', [show('id1'), start, show('id1')], { id1: 'a' }],
    ['a typed value stays', [start, show('id1'), change('F', 'id1', 'x'), show('id1')], { id1: 'x' }],
    ['a field takes it along', [start, show('id1'), show('id2'), unregisterField('F', 'id1')], { id2: 'b' }],
    [
      'a reset keeps fields on screen',
      [start, show('id1'), change('F', 'id1', 'x'), reset('F')],
      { id1: 'a' },
    ],
    [
      'a reset brings nothing back for a field that left',
      [start, show('id1'), show('id2'), leave('id1'), reset('F')],
      { id2: 'b' },
    ],
    ['numbers are answers', [start, change('F', 'id3', 0), change('F', 'id4', 2)], { id3: 0, id4: 2 }],
    ['false is one too', [change('F', 'id3', false)], { id3: false }],
    ['a cleared list leaves nothing', [change('F', 'id3', [1]), change('F', 'id3', [])], {}],
    ['a cleared record leaves nothing', [change('F', 'id3', { a: 1 }), change('F', 'id3', {})], {}],
    ['a date is kept', [change('F', 'id3', new Date(0))], { id3: new Date(0) }],
  ])('%s', (_, actions, values) => expect(after(...actions)).toEqual(values))
})

describe('uploading the files of a form', () => {
  const png = new Blob(['x'], { type: 'image/png' })
  const fields = [{ id: 1 }, { id: 2, configuration: { child_keys: { url: 'u', type: 't' } } }]
  // Each call takes the next status from the front; when none is left it gets 200, so `answers()`
  // accepts all uploads.
  const answers = (...statuses: number[]) => {
    const send = jest.fn(async (_url: string, _options?: RequestInit) => ({
      ok: (statuses.shift() ?? 200) < 400,
    }))
    global.fetch = send as unknown as typeof fetch
    return send
  }
  let count = 0
  const request = jest.fn(async () => ({ ok: true, data: { url: `put${++count}`, get_url: `get${count}` } }))
  const original = global.fetch

  beforeEach(() => {
    count = 0
    request.mockClear()
  })
  afterEach(() => {
    global.fetch = original
  })

  it('puts addresses in the place of files', async () => {
    const send = answers()
    // `id9` has no entry in `fields` and gets the bare address; `id2` names its entries, and
    // `image/png` is cut after the slash to `png`. The numbers are predictable because list
    // entries ask in order and one value is finished before the next begins.
    const values = {
      id1: { files: [png, { file: png }, 'https://stored'] },
      id2: { file: png },
      id9: { file: png },
      id3: 'x',
    }
    expect(await uploadFiles(values, fields, request)).toEqual({
      id1: ['get1', 'get2', 'https://stored'],
      id2: { u: 'get3', t: 'png' },
      id9: 'get4',
      id3: 'x',
    })
    expect(send.mock.calls[0]).toEqual([
      'put1',
      expect.objectContaining({ method: 'PUT', body: png, headers: { 'Content-Type': 'image/png' } }),
    ])
  })

  it('gives nothing when a file is refused, and asks for nothing without files', async () => {
    // Both files go up together; the 403 for one makes the whole result undefined, without a call
    // to `onError`.
    answers(200, 403)
    const onError = jest.fn()
    expect(await uploadFiles({ id1: { files: [png, png] } }, fields, request, onError)).toBeUndefined()
    expect(onError).not.toHaveBeenCalled()

    // Forgets the two address requests made above, which would fail the last check.
    request.mockClear()
    expect(await uploadFiles({ id1: { files: [] }, id3: 1 }, fields, request)).toEqual({ id1: [], id3: 1 })
    expect(request).not.toHaveBeenCalled()
  })

  it('says why nothing was stored', async () => {
    answers()
    const onError = jest.fn()
    const refuse = async () => ({ ok: false, error: 'why' })
    expect(await uploadFiles({ id1: { file: png } }, fields, refuse, onError)).toBeUndefined()
    expect(onError).toHaveBeenCalledWith('why')

    // The content is already a Blob, so the upload itself is what fails here. `onError` still
    // holds the call with 'why', hence the check of the last call.
    global.fetch = jest.fn().mockRejectedValue(new TypeError('Failed to fetch'))
    await uploadFiles({ id1: { file: png } }, fields, request, onError)
    expect(onError).toHaveBeenLastCalledWith(expect.objectContaining({ name: 'NETWORK_ERROR' }))
  })
})

it('judges a captcha by its answer, and spreads a card over the values', async () => {
  const fields = [
    { id: 1, type: 'Fields::Captcha' },
    { id: 2, type: 'Fields::AnimatedCreditCard' },
  ]
  // Without a captcha value the verifier isn't asked, so its refusal has no effect.
  expect(await evaluateCaptcha({ id3: 1 }, fields, async () => ({ ok: false }))).toBe(true)
  expect(await evaluateCaptcha({ id1: 1 }, fields, async () => ({ ok: false }))).toBe(false)
  expect(await evaluateCaptcha({ id1: 1 }, fields, async () => ({ ok: true, data: { success: true } }))).toBe(
    true,
  )
  expect(retrieveCreditCardValues({ id2: { number: 1 }, id3: 2 }, fields)).toEqual({ number: 1, id3: 2 })
})
