/*
 * Reads, makes, changes and removes the delegations of accounts to other people. Reading goes
 * through `load`; the three changes go through `submit` and share one target. Each change also
 * tells `submit` how to find out whether it has taken effect and what to load again afterwards.
 * Making and removing answer the first question by reading the delegations and looking for the
 * person, while an update is marked as repeatable.
 */
import { UtilityConfiguration } from '@app/config'
import {
  type AccountDelegation,
  type DelegationChange,
  type DelegationRemoval,
  type DelegationRequest,
  delegationService,
} from '@app/services/delegationService'

import { findDoneIn } from '../account/lookups'
import { load, submit } from '../requests'
import type { AppThunk } from '../types'
import { actions } from './types'

export { actions } from './types'

const target = 'delegate'

/** Who else can act on an account; their screen tells a failure itself. */
const getDelegations = (accountId: number) =>
  load<AccountDelegation[]>({
    type: actions.GET_DELEGATIONS,
    target: 'delegations',
    payload: accountId,
    job: () => delegationService.getDelegations(accountId),
    isQuiet: true,
  })

/**
 * Document numbers come as strings or numbers, so `hasDelegation` compares them as strings:
 * 25111987 matches '25111987'. Without a relationship the number alone decides.
 */
type Person = { document_number: string | number; relationship?: string }

/** Whether somebody is what they should be to an account by now. */
const hasDelegation = (
  people: readonly AccountDelegation[],
  { document_number: number, relationship }: Person,
) =>
  people.some(
    (one) =>
      String(one.document_number) === String(number) && (!relationship || one.relationship === relationship),
  )

/** Delegates accounts to a person. A workflow tells the outcome itself; else this does, and goes back. */
const createDelegation =
  (
    delegation: DelegationRequest,
    accountIdToRefresh?: number,
    onDone?: () => void,
  ): AppThunk<Promise<void>> =>
  (dispatch, getState) => {
    // The configuration in the store is spread last, so its limit wins over the built-in one.
    const { maximum_accounts_association: maximum } = {
      ...UtilityConfiguration.base.parameters.general,
      ...getState().utility.configuration,
    }
    const { accounts, document_number } = delegation
    const [first] = accounts
    return dispatch(
      submit({
        type: actions.DELEGATE_ACCOUNTS,
        target,
        // The second argument asks for asynchronous handling once the accounts exceed the limit.
        // With a limit of 25, 25 accounts still go out with `async` false and 26 with true.
        job: () => delegationService.createDelegation(delegation, accounts.length > maximum),
        // The first account is looked up on behalf of the whole request. With an empty list there
        // is nothing to look up, and the result is an empty object.
        findDone: async () =>
          first
            ? findDoneIn<AccountDelegation[]>(delegationService.getDelegations(first.account_id), (people) =>
                hasDelegation(people, { document_number, relationship: first.relationship }),
              )
            : {},
        done: onDone ? undefined : 'FallbackDelegation:delegation',
        reload: accountIdToRefresh === undefined ? undefined : () => getDelegations(accountIdToRefresh),
        onDone: (_, { navigation }) => (onDone ? onDone() : navigation.goBack()),
      }),
    )
  }

const updateDelegation = (change: DelegationChange) =>
  submit({
    type: actions.UPDATE_DELEGATION,
    target,
    job: () => delegationService.updateDelegation(change),
    findDone: 'repeatable',
    done: 'FallbackCommonSuccess:default',
    reload: () => getDelegations(change.account_id),
    onDone: (_, { navigation }) => navigation.goBack(),
  })

const deleteDelegation = (removal: DelegationRemoval) =>
  submit({
    type: actions.DELETE_DELEGATION,
    target,
    job: () => delegationService.deleteDelegation(removal),
    // Done means that none of the removed users is left. No relationship is passed, so a user who
    // is still there under any relationship counts as not removed. An empty `users` list would
    // count as done, since `every` holds for it.
    findDone: () =>
      findDoneIn<AccountDelegation[]>(delegationService.getDelegations(removal.account_id), (people) =>
        removal.users.every(({ document_number }) => !hasDelegation(people, { document_number })),
      ),
    done: 'FallbackCommonSuccess:default',
    reload: () => getDelegations(removal.account_id),
  })

export const actionCreators = { createDelegation, getDelegations, updateDelegation, deleteDelegation }
