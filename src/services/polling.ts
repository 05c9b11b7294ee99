import { ERROR_CODES, type ErrorValue, existsErrorCode, getResponseError } from '@common/errors'

import {
  type ApiClient,
  type ApiFailure,
  type ApiResponse,
  create,
  DEFAULT_POLLING_TIMEOUT,
  type Headers,
  type Monitor,
} from './api'

/** The first answer of an endpoint that starts a job: where its result will be. */
export type AsyncJobTicket = {
  url?: string
  job_id?: string | number
  response?: string | number
  /** The access token for the job's polls. */
  token?: string
}

export type PollingResult<Data> =
  | { data: Data; error?: undefined; status?: undefined; originalUrl?: undefined }
  | { data?: undefined; error: ErrorValue; status?: number; originalUrl?: string }

export type PollingOptions = { retries?: number; interval?: number }

type FailureNotice = { name: string; originalUrl?: string; timeout: number }
type FailureCallback = (answer: ApiResponse, notice: FailureNotice) => void

class PollingTimeoutError extends Error {
  override name = ERROR_CODES.POLLING_TIMEOUT
  constructor(url: string) {
    super(`Polling timed out on url: ${url}`)
  }
}

/** What ended a job without its result. `answer` is there when the backend said so itself. */
type Ended<Data> = { data: Data } | { failure: unknown; answer?: ApiFailure; isFinal?: boolean }

const wait = (milliseconds: number) => new Promise<void>((resolve) => setTimeout(resolve, milliseconds))

/**
 * Turns a job into one result: the backend answers with a ticket at once, and with the result at the job's own
 * address when it is ready.
 *
 *   const answer = await Polling.handle<Bill>(billService.getLastBill(clientNumber))
 *   if (answer.error) …
 */
class AsyncJobHandler {
  baseUrl = ''
  failureCallback?: FailureCallback
  // Every poll goes to a whole address, so the client's own one is never used.
  readonly apiInstance: ApiClient = create({ baseURL: 'http://localhost', timeout: 30000 })

  /** Called once at start; the monitors are those of the main client, so an expired session shows here too. */
  init(baseUrl: string, monitors: readonly Monitor[], failureCallback?: FailureCallback): void {
    this.baseUrl = baseUrl
    this.failureCallback = failureCallback
    for (const monitor of monitors) this.apiInstance.addMonitor(monitor)
  }

  private readonly begun = new WeakMap<object, Promise<PollingResult<unknown>>>()

  /** Follows a job before anybody waits for it; `handle` then gives its result for the same request. */
  begin<Data>(pending: Promise<ApiResponse<AsyncJobTicket>>, timeout?: number): Promise<PollingResult<Data>> {
    const result = this.handle<Data>(pending, timeout)
    this.begun.set(pending, result)
    return result
  }

  /** Never throws. `timeout` limits the wait for the job, from its ticket on. */
  async handle<Data>(
    pending: ApiResponse<AsyncJobTicket> | Promise<ApiResponse<AsyncJobTicket>>,
    timeout = DEFAULT_POLLING_TIMEOUT,
    { retries = 0, interval = 1000 }: PollingOptions = {},
  ): Promise<PollingResult<Data>> {
    const begun = this.begun.get(pending)
    if (begun) return begun as Promise<PollingResult<Data>>

    let first: ApiResponse<AsyncJobTicket>
    try {
      first = await pending
    } catch (error) {
      return { error: getResponseError(error) }
    }
    if (!first.ok) return { error: getResponseError(first), status: first.status ?? undefined }

    const ended = await this.poll<Data>(first, timeout, interval)
    if ('data' in ended) return { data: ended.data }
    if (retries > 0 && !ended.isFinal)
      return this.handle<Data>(this.repeat(first), timeout, { retries: retries - 1, interval })
    return {
      error: getResponseError(ended.failure),
      status: ended.answer?.status ?? undefined,
      originalUrl: first.config?.url,
    }
  }

  private async poll<Data>(
    first: ApiResponse<AsyncJobTicket>,
    timeout: number,
    interval: number,
  ): Promise<Ended<Data>> {
    try {
      const ticket = first.ok ? first.data : undefined
      const url = ticket && this.jobAddress(ticket)
      if (!url) return { failure: new Error('The answer names no job'), isFinal: true }

      const keepsNulls = first.config?.keepsNulls
      const { Authorization: _, ...headers } = requestHeaders(first)
      if (ticket.token) headers.Authorization = ticket.token
      const notice = { name: ERROR_CODES.POLLING_TIMEOUT, originalUrl: first.config?.url, timeout }
      const deadline = Date.now() + timeout

      for (;;) {
        const answer = await this.apiInstance.get<Data>(url, {}, { baseURL: '', headers, keepsNulls })
        if (answer.status === 202) {
          if (Date.now() >= deadline) {
            this.failureCallback?.(answer, notice)
            return { failure: new PollingTimeoutError(url) }
          }
          await wait(interval)
        } else if (answer.ok) {
          return { data: answer.data }
        } else {
          if (existsErrorCode(ERROR_CODES.GATEWAY_TIMEOUT, answer.data))
            this.failureCallback?.(answer, notice)
          return { failure: answer, answer }
        }
      }
    } catch (failure) {
      return { failure }
    }
  }

  private jobAddress({ url, job_id: jobId, response }: AsyncJobTicket): string | undefined {
    if (url) return url
    const id = jobId === undefined || jobId === null || jobId === '' ? response : jobId
    return id === undefined || id === null || id === '' ? undefined : `${this.baseUrl}${id}`
  }

  private repeat(first: ApiResponse<AsyncJobTicket>): Promise<ApiResponse<AsyncJobTicket>> {
    const { url = '', baseURL = '', keepsNulls, timeout } = first.config ?? {}
    return create({ baseURL, headers: requestHeaders(first), timeout }).get<AsyncJobTicket>(
      url,
      {},
      { keepsNulls },
    )
  }
}

const requestHeaders = (response: ApiResponse): Headers =>
  Object.fromEntries(
    Object.entries(response.config?.headers ?? {}).flatMap(([name, value]) =>
      value === undefined || value === null || value === false ? [] : [[name, String(value)]],
    ),
  )

export const Polling = new AsyncJobHandler()
