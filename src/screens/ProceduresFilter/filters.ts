import { isEmpty } from '@common/collections'

export type ProcedureFilters = {
  /** Addresses of the customer's accounts. */
  selectedAccounts?: string[] | null
  /** Kinds of procedures, as the backend groups them. */
  groupExternalKeys?: string[] | null
  /** Leaves out what belongs to an account. */
  scopes?: boolean | null
}

type Option = { label: string; value: string }
type ListKey = 'selectedAccounts' | 'groupExternalKeys'

/** The lists that have something to choose. */
export const getChoices = (
  options: Record<ListKey, readonly Option[]>,
): { key: ListKey; options: readonly Option[] }[] =>
  (['selectedAccounts', 'groupExternalKeys'] as const)
    .map((key) => ({ key, options: options[key] }))
    .filter((choice) => choice.options.length > 0)

export const withoutValue = (values: readonly string[] | null | undefined, value: string): string[] =>
  (values ?? []).filter((held) => held !== value)

/** A list that was emptied again, or a switch that is off again, asks for no more than one never touched. */
const bare = (filters: ProcedureFilters) =>
  Object.entries(filters)
    .filter(([, value]) => value !== false && !isEmpty(value))
    .sort(([one], [other]) => one.localeCompare(other))

export const isSameFilter = (one: ProcedureFilters, other: ProcedureFilters): boolean =>
  JSON.stringify(bare(one)) === JSON.stringify(bare(other))
