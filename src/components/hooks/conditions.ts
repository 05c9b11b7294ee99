/** Which configured entries apply to an account and a user. */
import type { Condition, ConditionList } from '@app/config/types'

type Lists = { accountConditions?: ConditionList | null; userConditions?: ConditionList | null }

/** What the rule reads of a configured entry. `conditions` is laid over the entry before the test. */
export type ConditionalItem = Lists & { conditions?: object | null }

type Tested = object | null | undefined

const matches = (condition: Condition, record: Tested) =>
  Object.entries(condition).every(
    ([field, value]) =>
      !!record && Object.entries(record).some(([key, held]) => key === field && held === value),
  )

const passes = (list: ConditionList | null | undefined, record: Tested) =>
  !list?.length || list.some((condition) => matches(condition, record))

/** The entries that apply, in their order, each as a copy that carries what its `conditions` set. */
export function applyConditions<Item extends ConditionalItem>(
  items: readonly Item[],
  account: Tested,
  user: Tested,
): Item[] {
  return items
    .map((item): Item => ({ ...item, ...item.conditions }))
    .filter((item) => passes(item.accountConditions, account) && passes(item.userConditions, user))
}
