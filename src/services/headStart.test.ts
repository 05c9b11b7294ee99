/*
 * Checks that requests sent ahead at the start are used once and then made anew, and that none are
 * sent without a session. Importing askAhead also replaces `api.get`, which is how the services
 * called here come upon the early answers.
 */
import { secureStorage } from '@platform/secureStorage'
import { network } from '@platform/testing/network'

import { AccountsService } from './accountService'
import { authService } from './authService'
import { askAhead } from './headStart'
import { Polling } from './polling'

const flowIds = { flowId: 'f', flowUserId: 'u' }
const account = { id: 7, client_number: '7-1' }

beforeEach(async () => {
  network.reset()
  await authService.setAccessToken('token', flowIds)
  network.answer('GET', '/api/v1/news', { body: [] })
  network.answerJob('GET', '/api/v1/users/async', { body: { id: 1 } })
  network.answerJob('GET', '/api/v1/accounts/async', { body: [account] })
  network.answerJob('GET', '/api/v1/accounts/7/async', { body: account })
  network.answerJob('GET', '/api/v1/accounts/bills/last', { body: {} })
})

/**
 * Compares the whole line, so the list of accounts and the single account are counted apart.
 */
const timesAsked = (path: string) => network.requests.filter((request) => request === `GET ${path}`).length

it('asks once for what the first screen needs, and anew whenever it is asked for again', async () => {
  await secureStorage.setItem('@Account:currentAccountId', '7')
  await askAhead(flowIds)
  expect(timesAsked('/api/v1/accounts/bills/last')).toBe(1)
  // The first round takes the early answer, so the count stays at 1; that uses it up, and the
  // second round sends a new request.
  for (const times of [1, 2]) {
    expect(await Polling.handle(AccountsService.getAccount(7))).toEqual({ data: account })
    expect(timesAsked('/api/v1/accounts/7/async')).toBe(times)
  }
  // The early list is still waiting, yet this forced call goes past it and makes a second request.
  await AccountsService.getAccounts(true)
  expect(timesAsked('/api/v1/accounts/async')).toBe(2)
})

it('asks for nothing without a session', async () => {
  await authService.removeAccessToken()
  await askAhead(flowIds)
  expect(network.requests).toEqual([])
})
