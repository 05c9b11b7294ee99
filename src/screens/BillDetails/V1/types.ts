import type { BillDetailsRecord } from '@app/services/billTypes'

import type { BillGraphData, BillTableData } from './mapping'

export const FLAT_DETAIL = 'flat_detail'
export const CHART_DETAIL = 'chart_detail'

export const detailTypes = [
  { id: FLAT_DETAIL, icon: 'IconReceipt', label: 'Ver como lista' },
  { id: CHART_DETAIL, icon: 'IconChartDonut2', label: 'Ver como gráfico' },
] as const

export type DetailTypeId = (typeof detailTypes)[number]['id']

/** What every section of the screen gets; a tenant's configuration of the section is laid over it. */
export type SectionProps = {
  billDetails: Partial<BillDetailsRecord>
  billDataTable: BillTableData
  billDataGraph: BillGraphData
  error: unknown
  /** Loads the bill once more. */
  onRefresh?: () => void
  canGoToBillsAndPayments: boolean
  canDownloadBills?: boolean | null
  options: typeof detailTypes
  selected: DetailTypeId
  onPress: (id: DetailTypeId) => void
  handleDownloadBill: () => void
  handleInitPaymentFlow: () => void
  handleGoToBillsAndPayments: () => void
  handleGoToRechargeWorkflow: () => void
  handleGoToSmartBill: () => void
}
