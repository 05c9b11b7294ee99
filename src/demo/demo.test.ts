/*
 * Checks who gets the demo records, first by calling `getMockedData` directly and then through the
 * actions of a real store with a fake network, and last that the figures in the records agree with
 * each other. The tenant's switch is turned on before each test, and replaced properties are put
 * back after it. The records themselves are shared by the whole file: the test of the target swaps
 * one of them for good, so a later test must not rely on the first period being untouched.
 */
import { UtilityConfiguration } from '@app/config'
import * as environment from '@app/config/environment'
import type { ConsumptionMetric } from '@app/services/consumptionTypes'
import { createAppStore } from '@app/store'
import { actionCreators as accountActions } from '@app/store/account/actions'
import { initialState as accountState } from '@app/store/account/reducer'
import { actionCreators as billActions } from '@app/store/bill/actions'
import { actionCreators as consumptionActions } from '@app/store/consumption/actions'
import { network } from '@platform/testing/network'

import { getMockedData, SmartCustomer } from '.'
import { SmartCustomerData } from './data'

const { SMART_ACCOUNT, SMART_ACCOUNT_ID } = SmartCustomer
/**
 * Its id differs from the demo one, which is what keeps it on the way to the backend.
 */
const real = { id: 1, client_number: '10-1', holder_name: 'Lucía', rate: 'T1' }

// `IS_PROD` isn't set here, so the tests count on its being false by default.
beforeEach(() => {
  network.reset()
  jest.replaceProperty(UtilityConfiguration, 'mockSmartCustomer', true)
})
// Puts back `IS_PROD` and the tenant's switch even when a test fails halfway.
afterEach(() => jest.restoreAllMocks())

it('gives the demo records to the demo account alone, and to nobody in production', () => {
  expect(getMockedData(SMART_ACCOUNT_ID, true, SMART_ACCOUNT)).toEqual({
    data: SmartCustomerData.smartAccount,
  })
  expect(getMockedData(real.id, false, SMART_ACCOUNT)).toBeNull()
  // Before an account is chosen there is no id, and that must not count as the demo account.
  expect(getMockedData(undefined, false, SMART_ACCOUNT)).toBeNull()

  // The switch is still on at this point, so the null can come from production alone.
  jest.replaceProperty(environment, 'IS_PROD', true)
  expect(getMockedData(SMART_ACCOUNT_ID, false, SMART_ACCOUNT)).toBeNull()
  // Back to false before the switch goes off; otherwise the last null would prove nothing about
  // the switch.
  jest.replaceProperty(environment, 'IS_PROD', false)
  jest.replaceProperty(UtilityConfiguration, 'mockSmartCustomer', false)
  expect(getMockedData(SMART_ACCOUNT_ID, false, SMART_ACCOUNT)).toBeNull()
})

it('puts the demo account before the real ones, which keep their own bills', async () => {
  const store = createAppStore()
  // The answer has to be there before the action asks for it.
  network.answerJob('GET', '/api/v1/accounts/async', { body: [real] })
  await store.dispatch(accountActions.getAccounts())
  expect(store.getState().account.accounts.map(({ id }) => id)).toEqual([SMART_ACCOUNT_ID, real.id])
  expect(store.getState().account.currentAccount?.id).toBe(SMART_ACCOUNT_ID)

  // No answer is set for a bill yet, so this one has to come from the demo records. `toBe` asks
  // for the same object and not just an equal one.
  await store.dispatch(billActions.getLastBill(SmartCustomerData.smartAccount.client_number))
  expect(store.getState().bill.lastBill).toBe(SmartCustomerData.lastBill)

  network.answerJob('GET', '/api/v1/accounts/bills/last', { body: { external_id: 'real' } })
  await store.dispatch(billActions.getLastBill(real.client_number))
  expect(store.getState().bill.lastBill).toEqual({ external_id: 'real' })
})

it('keeps the target of the demo account without asking the backend', async () => {
  // Starts with the demo account already chosen, so that no accounts need loading; `as never` lets
  // the partial state past the type check.
  const store = createAppStore({
    account: { ...accountState, currentAccount: SmartCustomerData.smartAccount } as never,
  })
  // The update must come before the periods are fetched: it puts a new record in place, and the
  // store sees it once it asks again.
  await store.dispatch(consumptionActions.updateConsumptionTarget(SMART_ACCOUNT_ID, 250_000))
  await store.dispatch(consumptionActions.getLastPeriods(SMART_ACCOUNT_ID))
  expect(store.getState().consumption.lastPeriods?.[0]?.current_consumption).toEqual([
    {
      metric: 'target_consumption',
      values: [{ type: 'total', unit: 'kWh', magnitude: 'energia activa', value: 250_000 }],
    },
  ])
})

/**
 * Gives undefined when the metric or the type is missing. The callers' `Number` makes NaN of that,
 * which `toBeCloseTo` refuses, so a gap can't pass for a zero.
 */
const valueOf = (metrics: ConsumptionMetric[] | undefined, metric: string, type: string) =>
  metrics?.find((one) => one.metric === metric)?.values?.find((one) => one.type === type)?.value

it('tells the same of a period, of its days and of their hours', () => {
  const { accountConsumptionInfo, periodConsumptionHistory, yearlyConsumptionHistory } = SmartCustomerData
  // Skips the running period, which has neither days nor measured values.
  const [, smart] = accountConsumptionInfo.periods
  const total = (records: { current_consumption?: ConsumptionMetric[] }[] = []) =>
    records.reduce((sum, one) => sum + Number(valueOf(one.current_consumption, 'energy', 'total')), 0)

  // The 161 calendar days less 5 missing ones give 156; 115 weekdays less 8 holidays give 107.
  expect(smart?.days?.map(({ workday }) => workday).filter(Boolean)).toHaveLength(107)
  expect(smart?.days).toHaveLength(156)
  expect(total(smart?.days)).toBeCloseTo(Number(valueOf(smart?.current_consumption, 'energy', 'total')))
  expect(valueOf(smart?.current_consumption, 'power', 'daily_argmax')).toBe('2023-03-14')
  for (const day of periodConsumptionHistory.days ?? []) {
    expect(day.hours).toHaveLength(24)
    expect(total(day.hours)).toBeCloseTo(Number(valueOf(day.current_consumption, 'energy', 'total')))
  }
  // From 2022-12-13 to 2023-01-10 there are 19 + 10 = 29 days. Of these 20 have a temperature, and
  // 558 / 20 = 27.9; counting the nulls as zeros would give about 19.2.
  const [year] = yearlyConsumptionHistory.periods ?? []
  expect(year?.days).toHaveLength(29)
  expect(valueOf(year?.current_consumption, 'temperature', 'daily_avg')).toBeCloseTo(27.9)
})
