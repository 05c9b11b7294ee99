/** What a submission has done although its answer got lost, as the backend's own lists tell it. */
import { ACCOUNTS_LIST_TIMEOUT, AccountsService } from '@app/services/accountService'
import type { ApiResponse } from '@app/services/api'
import { type AsyncJobTicket, Polling } from '@app/services/polling'

import type { Answer } from '../requests'
import type { Account, AccountGroup, AccountGroupsSummary } from './types'

type Job = Promise<ApiResponse<AsyncJobTicket>>

/** An empty record stands for done; nothing for not done, as far as the list knows. */
export async function findDoneIn<List>(
  list: Job,
  isDone: (list: List) => boolean,
  timeout?: number,
): Promise<Answer<object>> {
  const { data, error } = await Polling.handle<List>(list, timeout)
  if (error) return { error }
  return isDone(data) ? { data: {} } : {}
}

export const findInAccounts = (isIt: (account: Account) => boolean) =>
  findDoneIn<Account[]>(
    AccountsService.getAccounts(true),
    (accounts) => accounts.some(isIt),
    ACCOUNTS_LIST_TIMEOUT,
  )

export const findMissingAccount = (accountId: number) =>
  findDoneIn<Account[]>(
    AccountsService.getAccounts(true),
    (accounts) => accounts.every(({ id }) => id !== accountId),
    ACCOUNTS_LIST_TIMEOUT,
  )

export const findGroups = (isDone: (groups: readonly AccountGroup[]) => boolean) =>
  findDoneIn<AccountGroupsSummary>(AccountsService.getAccountsGroups(), ({ groups }) => isDone(groups))
