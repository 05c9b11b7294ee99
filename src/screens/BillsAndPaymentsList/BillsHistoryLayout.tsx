/*
 * Draws bills through the shared history list, with the paging kept by usePages and an export
 * button for tenants that have it switched on. Presses on a bill are not handled here: the
 * callbacks go from the caller straight to the rows.
 */
import { Bill } from '@app/components/bills/Bill'
import type { DownloadOptions } from '@app/components/bills/billDownload'
import { formatBillItems } from '@app/components/bills/billItems'
import { HistoryList } from '@app/components/bills/HistoryList'
import { ExportButton } from '@app/components/bills/spreadsheet'
import { firstPage, usePages } from '@app/components/bills/usePages'
import { QVErrorBoundary } from '@app/components/QVErrorBoundary'
import { UtilityConfiguration } from '@app/config'
import { t } from '@app/i18n'
import { TEST_IDS } from '@app/navigation/testIds'
import type { Bill as BillRecord } from '@app/services/billTypes'

const { xlsDownload } = UtilityConfiguration.billsAndPayments.parameters

/**
 * The callbacks other than onRefresh are collected by the rest pattern in the component and spread
 * onto each Bill, so their names have to match that component's props.
 */
type Props = {
  bills: BillRecord[]
  loading: boolean
  onRefresh: () => void
  onDownloadBill: (bill: BillRecord, options?: DownloadOptions) => void
  onOpenBill: (bill: BillRecord) => void
  onSmartBillDetail: (bill: BillRecord) => void
}

/** The bills of an account, page by page. */
export function BillsHistoryLayout({ bills, loading, onRefresh, ...presses }: Props) {
  // The list and the export share this value. The export maps pages.items when getRowLists is
  // called, not when the button is drawn.
  const pages = usePages(bills, firstPage)

  return (
    <QVErrorBoundary>
      <HistoryList
        action={
          xlsDownload.enabled ? (
            <ExportButton
              dataTestId={TEST_IDS.billsHistory.downloadExcel}
              getRowLists={() => pages.items.map((bill) => formatBillItems({ bill }))}
              title={t('BillsHistory:billList')}
            />
          ) : null
        }
        keyOf={({ external_id }) => external_id}
        loading={loading}
        pages={pages}
        renderItem={(bill, index) => <Bill bill={bill} index={index} {...presses} />}
        title={t('BillsHistory:billList')}
        titleTestId={TEST_IDS.billsHistory.title}
        onRefresh={onRefresh}
      />
    </QVErrorBoundary>
  )
}
