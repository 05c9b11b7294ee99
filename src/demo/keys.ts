/** What there is of the demo account, and its id, which no account of the backend has. */
export const SmartCustomer = {
  ACCOUNT_ALERTS: 'accountAlerts',
  ACCOUNT_CONSUMPTION_INFO: 'accountConsumptionInfo',
  ACCOUNT_STATISTICS: 'accountStatistics',
  LAST_BILL: 'lastBill',
  PERIOD_CONSUMPTION_HISTORY: 'periodConsumptionHistory',
  SMART_ACCOUNT: 'smartAccount',
  SMART_ACCOUNT_ID: 29593,
  SMART_CUSTOMER: 'SmartCustomer',
  YEARLY_CONSUMPTION_HISTORY: 'yearlyConsumptionHistory',
} as const
