/**
 * A smart-meter account to show the app with, for builds outside production whose tenant turns it on. Its records
 * stand in for the backend's answers; whoever uses the app with an account of their own never sees them.
 */
import { UtilityConfiguration } from '@app/config'
import { IS_PROD } from '@app/config/environment'

import type { DemoData } from './data'
import { SmartCustomer } from './keys'

export { SmartCustomer } from './keys'

/** Loaded with the first record that somebody asks for. */
const loadData = () => (require('./data') as typeof import('./data')).SmartCustomerData

export const needsMockedData = (accountId?: number): boolean =>
  !IS_PROD && UtilityConfiguration.mockSmartCustomer && accountId === SmartCustomer.SMART_ACCOUNT_ID

/** The demo account's record under `key`, `wrap`ped like the answer of a job; null for every other account. */
export function getMockedData<Key extends keyof DemoData>(
  accountId: number | undefined,
  wrap: true,
  key: Key,
): { data: DemoData[Key]; error?: undefined } | null
export function getMockedData<Key extends keyof DemoData>(
  accountId: number | undefined,
  wrap: false,
  key: Key,
): DemoData[Key] | null
export function getMockedData<Key extends keyof DemoData>(
  accountId: number | undefined,
  wrap: boolean,
  key: Key,
) {
  if (!needsMockedData(accountId)) return null
  const data = loadData()[key]
  return wrap ? { data } : data
}

/** Keeps the target until the app is closed; false for every account but the demo one. */
export function updateMockedConsumptionTarget(accountId: number, value: number): boolean {
  if (!needsMockedData(accountId)) return false
  const demo = loadData()
  const [first, ...others] = demo.accountConsumptionInfo.periods
  const target = {
    metric: 'target_consumption',
    values: [{ type: 'total', unit: 'kWh', magnitude: 'energia activa', value }],
  }
  // A new record: the store may still hold the old one.
  demo.accountConsumptionInfo = {
    ...demo.accountConsumptionInfo,
    periods: [{ ...first, current_consumption: [target] }, ...others],
  }
  return true
}
