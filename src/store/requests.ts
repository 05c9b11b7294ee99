/**
 * The one way in which a slice asks the backend: `load` reads, `submit` does something. An action says what it asks
 * for; how a request begins, ends, fails and calls back is written here.
 *
 *   const getLastBill = (clientNumber: string) =>
 *     load<Bill>({
 *       type: actions.GET_LAST_BILL,
 *       target: 'lastBill',
 *       job: () => billsService.getLastBill(clientNumber),
 *     })
 */
import { t, type TextKey } from '@app/i18n'
import type { BoundNavigation } from '@app/navigation/navigationRef'
import type { ApiResponse } from '@app/services/api'
import { logException } from '@app/services/logger'
import { type AsyncJobTicket, Polling } from '@app/services/polling'
import { BROKEN_ANSWER, type ErrorValue } from '@common/errors'

import { getAlert, getErrorMessage, getSuccessMessage, isConnectionLost, isUnconfirmed } from './messages'
import { abandonRequest, beginRequest } from './newest'
import type { SliceAction } from './slices'
import { actionCreators as snackbar } from './snackbar/actions'
import type { AppDispatch, AppThunk, RootState } from './types'

/** Both a direct answer and a finished job fit. */
export type Answer<Data> = { data?: Data; error?: undefined } | { data?: unknown; error: ErrorValue }

type Context = { dispatch: AppDispatch; navigation: BoundNavigation }
export type FailureContext = Context & { error: ErrorValue }

type Request<Data> = {
  /** The primary action; its outcome has the same name with `_SUCCESS` or `_FAILURE`. */
  type: string
  target?: string
  /** Tells requests of one target apart whose answers don't replace each other. */
  part?: string | number
  payload?: unknown
  /** What the reducer gets, where it isn't the answer, or the message of a failure. */
  toPayload?: (data: Data) => unknown
  toFailure?: (error: ErrorValue) => unknown
  /** Said where the backend gives no reason. */
  fallback?: TextKey
  /** Wherever the customer is by then: for analytics, and for what other slices hold. */
  onAnswer?: (answer: Answer<Data>) => void
  /** Only for customers who are still where they asked and want it, as all that moves them or opens something. */
  onDone?: (data: Data, context: Context) => void
  onFailure?: (context: FailureContext) => void
}

/** For actions whose caller wants to hear of the outcome. */
export type Callbacks<Data> = Pick<Request<Data>, 'onAnswer' | 'onDone' | 'onFailure'>

/** An endpoint that starts a job, whose result is waited for. */
type Job = {
  job: (state: RootState) => Promise<ApiResponse<AsyncJobTicket>>
  timeout?: number
}

type Load<Data> = Request<Data> &
  (Job | { ask: (state: RootState) => Promise<Answer<Data>> }) & {
    /** The screen shows a failure in its own place. */
    isQuiet?: boolean
    /** A refresh: an answer counts until a later one has come, however many have been asked for since. */
    repeats?: boolean
    /** What the answer is about, such as the current account: one that comes after it has changed is dropped. */
    about?: (state: RootState) => unknown
  }

type Submission<Data> = Request<Data> &
  (Job | { send: (state: RootState) => Promise<Answer<Data>> }) & {
    /**
     * Finds what an attempt has done although its answer got lost, at once and before another one is made. Or why there
     * is none: it may be done twice (`repeatable`), or only the customer can tell (`unknown`).
     */
    findDone: ((state: RootState) => Promise<Answer<Data>>) | 'repeatable' | 'unknown'
    /** Said after a success where the backend says nothing. */
    done?: TextKey
    /** The screen or its dialog tells the outcome in its own words. */
    isQuiet?: boolean
    /** Loaded anew after a success, wherever the customer is by then. */
    reload?: () => AppThunk<Promise<void>>
  }

const waitFor = <Data>({ job, timeout }: Job, state: RootState) => Polling.handle<Data>(job(state), timeout)

/** What a request writes: only the newest one of "@@BILL/bills" counts. */
const keyOf = ({ part = '', target, type }: Pick<Request<never>, 'part' | 'target' | 'type'>) =>
  `${target ? type.replace(/:.*/, `/${target}`) : type}${part}`

/** What runs of a request no longer counts: its screen has closed, or its subject has changed. */
export const abandon = (request: Pick<Request<never>, 'part' | 'target' | 'type'>): void =>
  abandonRequest(keyOf(request))

const messageOf = (error: ErrorValue, fallback?: TextKey): string =>
  getErrorMessage(error, fallback && !isConnectionLost(error) ? t(fallback) : undefined)

const outcomeOf = <Data>(request: Request<Data>, { data, error }: Answer<Data>): SliceAction => {
  const { fallback, target, toFailure, toPayload, type } = request
  return error
    ? { type: `${type}_FAILURE`, target, payload: toFailure ? toFailure(error) : messageOf(error, fallback) }
    : { type: `${type}_SUCCESS`, target, payload: toPayload ? toPayload(data as Data) : data }
}

const toBroken = (request: { type: string }, failure: unknown) => {
  logException(failure, { request: request.type })
  return { error: { errors: [], problem: BROKEN_ANSWER } }
}

/** What can't be read as agreed is a broken answer, never an empty one. */
function settle<Data>(dispatch: AppDispatch, request: Request<Data>, answer: Answer<Data>): Answer<Data> {
  try {
    dispatch(outcomeOf(request, answer))
    return answer
  } catch (failure) {
    const broken = toBroken(request, failure)
    dispatch(outcomeOf(request, broken))
    return broken
  }
}

const asRecord = <Data>(data: Data): Data => {
  if (data === null || data === undefined) throw new Error('The answer holds nothing')
  return data
}

/** For `toPayload`: nothing is an empty list, and anything but a list a broken answer. */
export function asList<Item>(data: Item[] | null | undefined): Item[] {
  if (data && !Array.isArray(data)) throw new Error('The answer holds no list')
  return data ?? []
}

/** Reads something. Of each target only the newest answer is kept. */
export const load =
  <Data>(request: Load<Data>): AppThunk<Promise<void>> =>
  async (dispatch, getState, navigation) => {
    const { about, fallback, isQuiet, onAnswer, onDone, onFailure, payload, repeats, target, type } = request
    const isNewest = beginRequest(keyOf(request), repeats)
    const subject = about?.(getState())
    dispatch({ type, target, payload })
    const asked = 'job' in request ? waitFor<Data>(request, getState()) : request.ask(getState())
    const received: Answer<Data> = await asked.catch((failure) => toBroken(request, failure))

    const counts = isNewest()
    if (about?.(getState()) !== subject) {
      // Nobody waits for it any longer, and nothing of it is kept.
      if (counts) dispatch({ type: `${type}_FAILURE`, target, payload: null })
      return
    }
    // Whoever may find nothing says with `toPayload` what stands for it.
    const toPayload = request.toPayload ?? asRecord
    const answer = counts ? settle(dispatch, { ...request, toPayload }, received) : received
    onAnswer?.(answer)
    // Of what was replaced nobody wants to hear any more, but for refreshes: each of them has somebody who waits.
    if (!(counts || repeats) || !navigation.isHere()) return
    if (!answer.error) {
      onDone?.(answer.data as Data, { dispatch, navigation })
      return
    }
    // What is loaded anew after a success must not cover the message of it.
    const isHeard = counts && !isQuiet && !getState().snackbar.visible
    if (isHeard) dispatch(snackbar.displayError(messageOf(answer.error, fallback)))
    onFailure?.({ dispatch, navigation, error: answer.error })
  }

const running = new Set<string>()
const unheard = new Set<string>()

/** The next session knows nothing of what this one has sent. */
export function forgetSubmissions(): void {
  running.clear()
  unheard.clear()
}

/** Does something once, also when it is pressed twice or when an answer gets lost. Its outcome is told everywhere. */
export const submit =
  <Data>(request: Submission<Data>): AppThunk<Promise<void>> =>
  async (dispatch, getState, navigation) => {
    const { done, fallback, findDone, isQuiet, onAnswer, onDone, onFailure, payload, reload } = request
    const key = keyOf(request)
    if (running.has(key)) return
    running.add(key)
    const isWanted = beginRequest(key)
    dispatch({ type: request.type, target: request.target, payload })
    // Whatever fails on the way must not keep the next press from counting.
    const toFailed = (failure: unknown): Answer<Data> => toBroken(request, failure)
    const look = async () =>
      typeof findDone === 'function' ? findDone(getState()).catch(toFailed) : undefined
    const send = async () => {
      const asked = 'job' in request ? waitFor<Data>(request, getState()) : request.send(getState())
      const sent: Answer<Data> = await asked.catch(toFailed)
      if (!sent.error || !isUnconfirmed(sent.error)) return sent
      // Most of what was sent has been done, and whoever gives up after an error would be left with a wrong idea.
      const found = await look()
      return found?.data ? found : sent
    }
    const earlier = unheard.has(key) ? await look() : undefined
    const received = earlier?.error || earlier?.data ? earlier : await send()
    running.delete(key)

    // Whoever couldn't look still doesn't know.
    const isLost = (error: ErrorValue) => Boolean(earlier?.error) || isUnconfirmed(error)
    const tell = (error: ErrorValue) =>
      isLost(error) && findDone === 'unknown'
        ? getErrorMessage(error, t('CustomerSupport:unconfirmed'))
        : messageOf(error, fallback)
    const answer = isWanted() ? settle(dispatch, { toFailure: tell, ...request }, received) : received
    if (answer.error && isLost(answer.error)) unheard.add(key)
    else unheard.delete(key)
    onAnswer?.(answer)

    if (answer.error) {
      if (!isQuiet) dispatch(snackbar.displayError(tell(answer.error)))
      if (navigation.isHere()) onFailure?.({ dispatch, navigation, error: answer.error })
      return
    }
    const data = answer.data as Data
    if (done && !isQuiet) dispatch(snackbar.display(getSuccessMessage(data, t(done)), getAlert(data)))
    if (reload) void dispatch(reload())
    if (navigation.isHere()) onDone?.(data, { dispatch, navigation })
  }
