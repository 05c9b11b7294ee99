import { useMemo } from 'react'

import { UtilityConfiguration } from '@app/config'
import { useAppSelector } from '@app/store/hooks'

import { applyConditions, type ConditionalItem } from './conditions'

const NO_ITEMS: never[] = []

// An absent account or user is an empty record; a null one is no record at all.
const recordOrEmpty = <T extends object>(record: T | null | undefined) => (record === undefined ? {} : record)

/** The configured entries that apply to the current account (or the given one) and the signed-in user. */
export function useConditions<Item extends ConditionalItem>(
  items: readonly Item[] = NO_ITEMS,
  accountOverride?: object | null,
): Item[] {
  const currentAccount = useAppSelector((state) => state.account.currentAccount)
  const user = useAppSelector((state) => state.auth.currentUser)
  const account = accountOverride ?? recordOrEmpty(currentAccount)

  return useMemo(() => applyConditions(items, account, recordOrEmpty(user)), [items, account, user])
}

const { enabled, parameters } = UtilityConfiguration.smartFeatures
const SMART_FEATURES: ConditionalItem[] = [parameters ?? {}]

/** Whether the current account gets the views of a smart meter. */
export function useSmartFeatures(): boolean {
  const applying = useConditions(SMART_FEATURES)
  return Boolean(enabled) && applying.length > 0
}
