/*
 * Draws payments as cards in the shared history list and, where the tenant has it switched on,
 * offers them as a spreadsheet. PAYMENT_INFO turns a payment into titled rows for both the cards
 * and the export, so a change made there shows in both.
 */
import { CardItem } from '@app/components/CardItem'
import { RowOfCard } from '@app/components/bills/displayRows'
import { HistoryList } from '@app/components/bills/HistoryList'
import { PAYMENT_INFO } from '@app/components/bills/paymentInfo'
import { ExportButton } from '@app/components/bills/spreadsheet'
import { sameRecords, usePages } from '@app/components/bills/usePages'
import { QVErrorBoundary } from '@app/components/QVErrorBoundary'
import { UtilityConfiguration } from '@app/config'
import { t } from '@app/i18n'
import { TEST_IDS } from '@app/navigation/testIds'
import type { PaymentHistoryItem } from '@app/services/payments/types'

type Props = { paymentsList: PaymentHistoryItem[]; loading: boolean; onRefresh: () => void }

const { xlsDownload } = UtilityConfiguration.billsAndPayments.parameters
/**
 * Made once outside the component, so the cards get the same style object on every render.
 */
const CARD = { card: { paddingVertical: 4 } }

/** The payments of an account, page by page. */
export function PaymentsHistoryLayout({ paymentsList, loading, onRefresh }: Props) {
  const pages = usePages(paymentsList, sameRecords)

  // A payment without a code is keyed by its position, so that key passes to another payment if
  // the list shifts. Rows within a card are keyed by title, which therefore has to be unique in
  // one payment. With four rows, the one at place 3 is marked as last.
  return (
    <QVErrorBoundary>
      <HistoryList
        action={
          xlsDownload.enabled ? (
            <ExportButton
              dataTestId={TEST_IDS.paymentsHistory.downloadExcel}
              getRowLists={() => pages.items.map(PAYMENT_INFO)}
              title={t('PaymentsHistory:paymentList')}
            />
          ) : null
        }
        keyOf={({ payment_code }, index) => payment_code ?? String(index)}
        loading={loading}
        pages={pages}
        renderItem={(payment, index) => (
          <CardItem cardStyles={CARD} withoutBorderColor testID={`paymentItem.${index}`}>
            {PAYMENT_INFO(payment).map((row, place, rows) => (
              <RowOfCard key={row.title} {...row} isLast={place === rows.length - 1} />
            ))}
          </CardItem>
        )}
        title={t('PaymentsHistory:paymentList')}
        titleTestId={TEST_IDS.paymentsHistory.title}
        onRefresh={onRefresh}
      />
    </QVErrorBoundary>
  )
}
