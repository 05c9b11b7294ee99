import { UtilityConfiguration } from '@app/config'
import type { AppParamList } from '@app/navigation/params'

type Period = {
  year?: number
  /** Its number within the year, or "YYYYMM". */
  period?: number | string
  bill_external_id?: string
}

/** Leads from a period of consumption to its bill. One that hasn't been billed has none. */
export function getBillRoute(record: Period = {}): AppParamList['BillDetails'] {
  const { bill_external_id: externalId, year = '', period = '' } = record
  if (!externalId) return undefined
  const code = `${typeof period === 'number' ? year : ''}${String(period).padStart(2, '0')}`
  return UtilityConfiguration.billDetails.version === 'V1'
    ? { externalId, period: code }
    : { period: { ...record, year: code.slice(0, 4), period: Number(code.slice(4)) } }
}
