/**
 * The start asks one thing after the other, since each answer may end it: an unhealthy backend, a refused session, an
 * account that is gone. What it will ask for anyway is on its way already; its answer waits here for its turn.
 */
import { UtilityConfiguration } from '@app/config'
import { SmartCustomer } from '@app/demo/keys'

import { AccountsService, ACCOUNTS_LIST_TIMEOUT, getRememberedAccountId } from './accountService'
import type { Account } from './accountTypes'
import { api, type ApiResponse, type RequestOptions } from './api'
import { authService, type FlowIds } from './authService'
import { billsService } from './billService'
import { newsService } from './newsService'
import { type AsyncJobTicket, Polling } from './polling'

/** An answer that nobody has asked for by then is too old to be shown. */
const KEPT = 15000

type Sent = { answer: Promise<ApiResponse>; answeredAt?: number }

const sent = new Map<string, Sent>()

/** With its headers: who asks for an answer past all caches means one that is made now. */
const keyOf = (path: string, query: object = {}, options: RequestOptions = {}) =>
  JSON.stringify([path, query, options.headers])

const isFresh = ({ answeredAt = Date.now() }: Sent) => Date.now() - answeredAt < KEPT

const ask = api.get
let isAhead = false

api.get = <Data>(...[path, query, options]: Parameters<typeof ask>): Promise<ApiResponse<Data>> => {
  const key = keyOf(path, query, options)
  const early = sent.get(key)
  sent.delete(key)
  if (!isAhead && early && isFresh(early)) return early.answer as Promise<ApiResponse<Data>>

  const answer = ask<Data>(path, query, options)
  if (isAhead) {
    const entry: Sent = { answer }
    sent.set(key, entry)
    void answer.then(() => (entry.answeredAt = Date.now()))
  }
  return answer
}

/** Makes a request now; whoever makes the same one soon gets its answer. */
function sendAhead<Answer>(request: () => Promise<Answer>): Promise<Answer> {
  isAhead = true
  try {
    return request()
  } finally {
    isAhead = false
  }
}

const startJob = <Data>(request: () => Promise<ApiResponse<AsyncJobTicket>>, timeout?: number) =>
  Polling.begin<Data>(sendAhead(request), timeout)

/** Asks for what the first screen of a session shows. */
export async function askAhead(flowIds: FlowIds): Promise<void> {
  if (!(await authService.getAccessToken(flowIds))) return
  void startJob(authService.getUser)
  void sendAhead(newsService.getNews)
  if (!UtilityConfiguration.auth.getAccountsOnSignIn.enabled) return

  const accounts = startJob<Account[]>(() => AccountsService.getAccounts(), ACCOUNTS_LIST_TIMEOUT)
  const remembered = await getRememberedAccountId()
  const first = remembered === undefined ? (await accounts).data?.[0] : undefined
  const accountId = remembered ?? first?.id
  if (accountId === undefined || accountId === SmartCustomer.SMART_ACCOUNT_ID) return
  const account = startJob<Account>(() => AccountsService.getAccount(accountId))
  // The list tells it without waiting for the complete record.
  const clientNumber = first?.client_number ?? (await account).data?.client_number
  if (clientNumber) void startJob(() => billsService.getLastBill(clientNumber))
}
