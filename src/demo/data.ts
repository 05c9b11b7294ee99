import { accountAlerts, lastBill, smartAccount } from './account'
import { accountConsumptionInfo } from './consumptionInfo'
import { periodConsumptionHistory, yearlyConsumptionHistory } from './histories'
import { accountStatistics } from './statistics'

/** Each record has the form of the backend's answer for which it stands. */
export const SmartCustomerData = {
  accountAlerts,
  accountConsumptionInfo,
  accountStatistics,
  lastBill,
  periodConsumptionHistory,
  smartAccount,
  yearlyConsumptionHistory,
}

export type DemoData = typeof SmartCustomerData
