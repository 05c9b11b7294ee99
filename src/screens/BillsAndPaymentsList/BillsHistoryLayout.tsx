import { Bill } from '@app/components/bills/Bill'
import type { DownloadOptions } from '@app/components/bills/billDownload'
import { HistoryList } from '@app/components/bills/HistoryList'
import { firstPage, usePages } from '@app/components/bills/usePages'
import { QVErrorBoundary } from '@app/components/QVErrorBoundary'
import { t } from '@app/i18n'
import { TEST_IDS } from '@app/navigation/testIds'
import type { Bill as BillRecord } from '@app/services/billTypes'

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
  const pages = usePages(bills, firstPage)

  return (
    <QVErrorBoundary>
      <HistoryList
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
