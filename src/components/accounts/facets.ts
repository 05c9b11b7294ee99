/**
 * The accounts' filter as a form: which fields it has, and what each of them offers. A field offers only what still
 * leads to accounts, whatever was chosen in the others.
 */
import { UtilityConfiguration } from '@app/config'
import { SUBSCRIBED_FROM_UTILITY, UNSUBSCRIBED } from '@app/config/statuses'
import { t } from '@app/i18n'
import type { Account, AccountFilters } from '@app/store/account/types'
import { isEmpty } from '@common/collections'

import { valueOf } from './filters'

/** What the customer has chosen so far, by the accounts' field. */
export type Selection = Partial<AccountFilters>
export type FieldOptionSets = Record<string, Set<string>>

export type FilterField = {
  key: string
  title: string
  kind: 'radio' | 'select' | 'checklist'
  options: { id: string; label: string; value: string }[]
}

const { customFilters } = UtilityConfiguration.dashboard.parameters.accountList

const FILTERABLE_KEYS: readonly string[] = customFilters.enabled
  ? customFilters.parameters.filters
  : [
      'smart_meter',
      'adherence_to_automatic_debit',
      'rate',
      'status_label',
      'adherence_to_digital_bill',
      'city',
      'district',
      'groups_names',
    ]

/** In the order in which they are drawn. */
const FIELDS: readonly Omit<FilterField, 'options'>[] = [
  { key: 'district', title: t('AccountsFilter:districts'), kind: 'select' },
  { key: 'city', title: t('AccountsFilter:localities'), kind: 'select' },
  { key: 'groups_names', title: t('AccountsFilter:grouping'), kind: 'radio' },
  { key: 'smart_meter', title: t('AccountsFilter:smartConsumption'), kind: 'radio' },
  {
    key: 'adherence_to_digital_bill',
    title: t('DigitalBillAdherenceFilter:digitalBillAdherence'),
    kind: 'radio',
  },
  { key: 'adherence_to_automatic_debit', title: t('AutomaticDebitFilter:automaticDebit'), kind: 'radio' },
  { key: 'rate', title: t('AccountsFilter:rate'), kind: 'checklist' },
  { key: 'status_label', title: t('AccountsFilter:status'), kind: 'checklist' },
  { key: 'is_prepaid', title: t('AccountsFilter:prepaid'), kind: 'radio' },
]

/** What the backend's words read. */
const NAMES = new Map([
  [SUBSCRIBED_FROM_UTILITY, t('AutomaticDebitFilter:subscribed')],
  [UNSUBSCRIBED, t('AutomaticDebitFilter:unsubscribed')],
  ['true', t('AccountsFilter:yes')],
  ['false', t('AccountsFilter:no')],
])

const matches = (held: unknown, wanted: Selection[string]): boolean => {
  if (isEmpty(wanted)) return true
  const values = Array.isArray(held) ? held : [typeof wanted === 'string' ? String(held) : held]
  return typeof wanted === 'string' ? values.includes(wanted) : wanted.some((one) => values.includes(one))
}

/** The accounts that meet every choice, or every one but a field's own. */
const select = (accounts: readonly Account[], selection: Selection, except?: string) => {
  const wanted = Object.entries(selection).filter(([key]) => key !== except)
  return accounts.filter((account) => wanted.every(([key, value]) => matches(valueOf(account, key), value)))
}

/** Accounts that lack a value add nothing to choose. */
const valuesOf = (accounts: readonly Account[], key: string): Set<string> =>
  new Set(
    accounts
      .flatMap((account) => valueOf(account, key))
      .filter((value) => !isEmpty(value))
      .map(String),
  )

export function generateFieldOptions(accounts: readonly Account[], selection: Selection): FieldOptionSets {
  const left = select(accounts, selection)
  return Object.fromEntries(
    FILTERABLE_KEYS.map((key) => [
      key,
      // A field that holds a choice also offers what would widen it.
      valuesOf(isEmpty(selection[key]) ? left : select(accounts, selection, key), key),
    ]),
  )
}

/** Tells `change` of every choice that no longer leads to accounts, with what is left of it. */
export function clearUnwantedFilters(
  options: FieldOptionSets,
  selection: Selection,
  change: (key: string, value: string[] | null) => void,
): void {
  for (const [key, value] of Object.entries(selection)) {
    const offered = options[key]
    if (isEmpty(value) || !offered) continue
    if (typeof value === 'string') {
      if (!offered.has(value)) change(key, null)
      continue
    }
    const remaining = value.filter((one) => offered.has(one))
    if (remaining.length < value.length) change(key, remaining)
  }
}

/** "Nº 2" comes before "Nº 10". */
const inOrder = new Intl.Collator('es', { numeric: true }).compare

/** The fields worth drawing: a single value is no choice, unless it has been made. */
export const completeFields = (options: FieldOptionSets, selection: Selection): FilterField[] =>
  FIELDS.flatMap((field) => {
    const offered = options[field.key]
    if (!offered || (offered.size <= 1 && isEmpty(selection[field.key]))) return []
    const values = [...offered].toSorted(inOrder)
    return {
      ...field,
      options: values.map((value) => ({ id: value, value, label: NAMES.get(value) ?? value })),
    }
  })
