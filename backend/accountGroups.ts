/** The groups in which a user puts accounts together. */
import { accountsOf, type BackendAccount, balanceOf, sum } from './accounts'
import { ApiError, definePart, type Routes } from './core'
import { SAMPLE_USER } from './users'

/**
 * `client_numbers` is what ties a group to accounts: members are found by client number, not by
 * account id, and one account may be in several groups.
 */
type Group = { group_id: number; group_name: string; client_numbers: string[] }

const groupsPart = definePart('accountGroups', () => ({
  /** By user id. */
  groups: new Map<number, Group[]>([
    [SAMPLE_USER, [{ group_id: 1, group_name: 'Trabajo', client_numbers: ['10-1001002', '10-1001005'] }]],
  ]),
}))

export function accountGroups({ on, state }: Routes) {
  const { groups: held } = state.get(groupsPart)
  const groupsOf = (userId: number) => held.get(userId) ?? []
  const totalOf = (list: readonly BackendAccount[]) => sum(list.map(({ id }) => balanceOf(state, id)))
  // Each change to the groups goes through here, because the names are also copied onto the
  // accounts as `groups_names`. All of the user's accounts are worked out afresh, so a renamed or
  // deleted group leaves no old name behind; an account in no group gets an empty list.
  const nameGroups = (userId: number, groups: Group[]) => {
    held.set(userId, groups)
    for (const account of accountsOf(state, userId)) {
      account.groups_names = groups
        .filter(({ client_numbers }) => client_numbers.includes(account.client_number))
        .map(({ group_name }) => group_name)
    }
  }

  on('GET', '/api/v2/accounts/groups', { job: true }, ({ userId }) => {
    const list = accountsOf(state, userId)
    // The overall figures count each account once, while an account in two groups adds to the
    // totals of both, so the group totals need not add up to the overall one.
    return {
      total_accounts: list.length,
      total_balance: totalOf(list),
      groups: groupsOf(userId).map((group) => {
        // Filters the user's own account list, so a client number that is no longer associated
        // adds nothing to the members or the totals.
        const members = list.filter(({ client_number }) => group.client_numbers.includes(client_number))
        return {
          ...group,
          account_ids: members.map(({ id }) => id),
          total_accounts: members.length,
          total_balance: totalOf(members),
        }
      }),
    }
  })

  on(
    'POST',
    '/api/v2/accounts/groups',
    { job: true, body: { group_name: 'text', client_numbers: 'list' } },
    ({ userId, body }) => {
      const group = {
        group_id: state.nextId(),
        group_name: body.group_name,
        client_numbers: body.client_numbers.map(String),
      }
      nameGroups(userId, [...groupsOf(userId), group])
      return { message: 'Creamos el grupo.' }
    },
  )

  on(
    'PUT',
    '/api/v2/accounts/groups',
    { job: true, body: { group_id: 'int', group_name: 'text', client_numbers: 'list' } },
    ({ userId, body }) => {
      const { group_id, group_name } = body
      // Checked first because the `map` below would pass over an unknown id without a word and
      // still report success.
      if (!groupsOf(userId).some((group) => group.group_id === group_id))
        throw new ApiError(404, 'not_found', 'No encontramos ese grupo.')
      const changed = { group_id, group_name, client_numbers: body.client_numbers.map(String) }
      nameGroups(
        userId,
        groupsOf(userId).map((group) => (group.group_id === group_id ? changed : group)),
      )
      return { message: 'Guardamos los cambios del grupo.' }
    },
  )

  on('DELETE', '/api/v2/accounts/groups', { job: true, query: { group_id: 'int' } }, ({ userId, query }) => {
    nameGroups(
      userId,
      groupsOf(userId).filter(({ group_id }) => group_id !== query.group_id),
    )
    return { message: 'Eliminamos el grupo.' }
  })
}
