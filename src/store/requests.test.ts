/*
 * Checks what `load` and `submit` do when answers come late, get lost, are refused or can't be
 * read. Requests run through a real store, while the tests decide what the backend answers and
 * whether the customer is still on the same screen. Results are read from the snackbar state and
 * from recorded callbacks.
 */
import type { ErrorValue } from '@common/errors'

import { createAppStore } from '.'
import { type Answer, forgetSubmissions, load, submit } from './requests'
import { actionCreators as snackbar } from './snackbar/actions'

const mockIsAt = jest.fn(() => true)
jest.mock('@app/navigation/navigationRef', () => ({
  ...jest.requireActual('@app/navigation/navigationRef'),
  // Wrapped in a function because `jest.mock` is hoisted above the `const`: `mockIsAt` is looked
  // up when called, not when the mock is set up.
  isAt: () => mockIsAt(),
}))

type Named = { name: string }
const lost: ErrorValue = { errors: [], problem: 'NETWORK_ERROR' }
const refused: ErrorValue = { errors: [{ message: 'Ya existe' }], problem: 'CLIENT_ERROR' }

/** An answer that comes when the test says so. */
const later = <Data>() => {
  // Does nothing until `ask` has put the promise's `resolve` here, so a test must ask before it
  // answers.
  let answer: (value: Answer<Data>) => void = () => {}
  const ask = () => new Promise<Answer<Data>>((resolve) => (answer = resolve))
  return { ask, answer: (value: Answer<Data>) => answer(value) }
}

const type = '@@TURNS:GET_TURNS'
const said = (store: ReturnType<typeof createAppStore>) => {
  const { message, visible } = store.getState().snackbar
  return visible ? message : undefined
}

beforeEach(() => {
  // These keys live in the module and outlast a store; one left over could block or change the
  // next test's submission.
  forgetSubmissions()
  mockIsAt.mockReturnValue(true)
})

describe('load', () => {
  // B, asked for last, answers first in both cases, so A is never kept. With `repeats` A's caller
  // is still told, after B's.
  it.each([
    { repeats: false, heard: ['B'], because: 'the first was replaced' },
    { repeats: true, heard: ['B', 'A'], because: 'both waited for the same' },
  ])('keeps the newest answer of a target, and tells $heard when $because', async ({ heard, repeats }) => {
    const store = createAppStore()
    const kept: unknown[] = []
    const told: string[] = []
    const [first, second] = [later<Named>(), later<Named>()]
    const ask = ({ ask: request }: typeof first) =>
      store.dispatch(
        load<Named>({
          type,
          target: 'turns',
          ask: request,
          repeats,
          toPayload: (data) => kept.push(data.name),
          onDone: ({ name }) => told.push(name),
        }),
      )
    // Both requests have begun before either is answered, as a thunk runs up to its first `await`
    // at once.
    const running = [ask(first), ask(second)]
    second.answer({ data: { name: 'B' } })
    first.answer({ data: { name: 'A' } })
    await Promise.all(running)
    expect([kept, told]).toEqual([['B'], heard])
  })

  it('neither tells nor moves customers who have gone on', async () => {
    const store = createAppStore()
    const onFailure = jest.fn()
    const request = load({ type, target: 'turns', ask: async () => ({ error: lost }), onFailure })
    mockIsAt.mockReturnValue(false)
    await store.dispatch(request)
    expect([said(store), onFailure.mock.calls]).toEqual([undefined, []])
    mockIsAt.mockReturnValue(true)
    await store.dispatch(request)
    expect(said(store)).toBe('Hubo un error de red. Por favor verificá tu conexión a Internet.')
    expect(onFailure).toHaveBeenCalledTimes(1)
  })

  it('takes what can’t be read as agreed for a broken answer', async () => {
    const onFailure = jest.fn()
    // Carries no error, so it passes for an answer until `toPayload` reads `name` of `null` and
    // throws; `load` turns that into a failure.
    const ask = async () => ({ data: null as unknown as Named })
    await createAppStore().dispatch(load<Named>({ type, ask, toPayload: ({ name }) => name, onFailure }))
    expect(onFailure).toHaveBeenCalledTimes(1)
  })

  it('never covers the message of a success', async () => {
    const store = createAppStore()
    store.dispatch(snackbar.display('Listo'))
    await store.dispatch(load({ type, ask: async () => ({ error: refused }) }))
    expect(said(store)).toBe('Listo')
  })
})

describe('submit', () => {
  const creating = (
    send: () => Promise<Answer<Named>>,
    findDone: Parameters<typeof submit<Named>>[0]['findDone'],
    onDone?: (data: Named) => void,
  ) => submit<Named>({ type: '@@ACCOUNT:CREATE', target: 'group', send, findDone, onDone })

  it('sends once however often it is pressed', async () => {
    const store = createAppStore()
    const { answer, ask } = later<Named>()
    const send = jest.fn(ask)
    const first = store.dispatch(creating(send, 'repeatable'))
    // Ends at once because the key is still running. Had it sent too, this `await` would hang,
    // since the answer is given after it.
    await store.dispatch(creating(send, 'repeatable'))
    answer({ data: { name: 'Casa' } })
    await first
    expect(send).toHaveBeenCalledTimes(1)
  })

  // The first send gets no answer, so `findDone` decides. Data found counts as the success: one
  // send. Nothing found leaves a failure, and the second press looks again, then sends: two. An
  // error from the look ends the second press before it sends: still one, and `onDone` isn't
  // called.
  it.each([
    { because: 'it was done after all', found: { data: { name: 'Casa' } }, presses: 1, sent: 1, done: 1 },
    { because: 'it was not done', found: { data: undefined }, presses: 2, sent: 2, done: 1 },
    { because: 'nobody can tell', found: { error: lost }, presses: 2, sent: 1, done: 0 },
  ])('after a lost answer sends $sent times when $because', async ({ done, found, presses, sent }) => {
    const store = createAppStore()
    const onDone = jest.fn()
    const send = jest
      .fn<Promise<Answer<Named>>, []>()
      .mockResolvedValueOnce({ error: lost })
      .mockResolvedValue({ data: { name: 'Casa' } })
    for (let press = 0; press < presses; press += 1) {
      await store.dispatch(creating(send, async () => found, onDone))
    }
    expect([send.mock.calls.length, onDone.mock.calls.length]).toEqual([sent, done])
  })

  it('hears the next press, whatever went wrong with the one before', async () => {
    const store = createAppStore()
    const onDone = jest.fn()
    // The first send rejects instead of answering; the key is released all the same, so the second
    // press gets through.
    const send = jest
      .fn<Promise<Answer<Named>>, []>()
      .mockRejectedValueOnce(new Error('Unreadable'))
      .mockResolvedValue({ data: { name: 'Casa' } })
    await store.dispatch(creating(send, 'repeatable', onDone))
    await store.dispatch(creating(send, 'repeatable', onDone))
    expect(onDone).toHaveBeenCalledTimes(1)
  })

  it('asks customers to look for themselves where nobody else can, but not after a refusal', async () => {
    const store = createAppStore()
    await store.dispatch(creating(async () => ({ error: refused }), 'unknown'))
    expect(said(store)).toBe('Ya existe')
    // Unlike a refusal, a lost answer leaves open whether it was done, and `unknown` offers no way
    // to look.
    await store.dispatch(creating(async () => ({ error: lost }), 'unknown'))
    expect(said(store)).toMatch(/^No pudimos confirmar el envío/)
  })
})
