/** What the history tells of a bill: every row that a tenant can switch on, and the rows of the detail dialog. */
import { writeDate } from '@app/components/calendarDates'
import { asLabel, formatMoney } from '@app/components/formatting'
import { StatusBadgeItem } from '@app/components/StatusBadgeItem'
import { UtilityConfiguration } from '@app/config'
import { t } from '@app/i18n'
import type { Bill } from '@app/services/billTypes'
import { formatPeriod } from '@common/collections'
import { capitalize } from '@common/text'
import type { LabelColorTheme } from '@kit/QVLabel'

import { arrangeRows, type DisplayRow } from './displayRows'

export type BillItem = DisplayRow

/**
 * The two colours belong together: the badge is drawn only when both are given.
 */
type Options = { bill: Bill; billStatusBackground?: string; statusColor?: LabelColorTheme }

/**
 * `as const` keeps the literal types, which the label's props ask for; a plain object would widen
 * both to `string`. It takes effect only on rows that also set `isAmount`.
 */
const LARGE_AMOUNT = { variant: 'subtitle1', weight: 'medium' } as const

/**
 * A missing or unreadable date becomes an empty text, by which the rows below know that they have
 * nothing to show.
 */
const date = (value?: string) => writeDate(value) ?? ''
/**
 * A missing amount and a zero both go to the formatter as the text '0.00'. Whether the row shows
 * at all is decided apart from this, in its `visible`.
 */
const money = (value?: number) => asLabel(formatMoney(value || '0.00'))
/**
 * All or nothing: one empty part hides the whole row. A document type 'FACTURA' without a number
 * is joined to 'FACTURA - ', but that text is never shown, since `visible` is false.
 */
const joined = (...values: (string | undefined)[]) => ({
  value: values.join(' - '),
  visible: values.every(Boolean),
})
/**
 * Visibility hangs on the written date and not on the raw value, so a text such as 'pronto', which
 * is no date, hides its row instead of leaving a title with nothing beside it.
 */
const dated = (value?: string) => ({ value: date(value), visible: Boolean(date(value)) })
/**
 * Zero counts as nothing here: a settlement number of 0 gives the value '0' but stays hidden.
 */
const written = (value?: string | number) => ({ value: String(value ?? ''), visible: Boolean(value) })

/** The rows of a bill's card. Without colours, as for a spreadsheet, the state is a word like the others. */
export function formatBillItems({ bill, billStatusBackground, statusColor }: Options): BillItem[] {
  // Read on each call and not once for the module, so a change of the settings shows in the next
  // rows that are made.
  const { billFormat } = UtilityConfiguration.billsAndPayments.parameters
  // Serves as the row's value and as the text of the badge. The badge needs the tenant's
  // `hasComponent` and both colours; if one is lacking, `Component` stays undefined and the card
  // falls back to the plain value.
  const status = capitalize(bill.status)
  const badge =
    billFormat.documentStatus?.hasComponent && billStatusBackground && statusColor ? (
      <StatusBadgeItem
        backgroundColor={billStatusBackground}
        colorTheme={statusColor}
        labelProps={{ variant: 'subtitle2' }}
        value={status}
      />
    ) : undefined
  // Unlike the amount, a balance of 0 is worth a row; a negative or missing one is not.
  const hasBalance = typeof bill.balance === 'number' && bill.balance >= 0

  // The tenant's settings are spread first in each row, so they bring `enabled` and `order` while
  // the title, value and visibility set here win over them. A row without settings has no
  // `enabled` and drops out. The sequence below matters only between rows of equal or no order.
  // Some values come up twice, as the period does joined and as single dates, so that a tenant can
  // switch on either form. The payment amount is the one row that ignores its data: switched on,
  // it shows even when the amount is missing.
  return arrangeRows<BillItem>([
    { ...billFormat.issuedDate, title: t('BillsHistory:issuedDate'), ...dated(bill.issued_on) },
    {
      ...billFormat.periodDiference,
      title: t('BillsHistory:periodStartAndEnd'),
      ...joined(date(bill.period_started_on), date(bill.period_ended_on)),
      isColumn: true,
    },
    { ...billFormat.expiration, title: t('BillsHistory:expiration'), ...dated(bill.first_expiration_on) },
    {
      ...billFormat.amount,
      title: t('BillsHistory:amount'),
      value: money(bill.amount),
      visible: Boolean(bill.amount),
      isAmount: true,
      amountProps: LARGE_AMOUNT,
    },
    {
      ...billFormat.balance,
      title: t('BillsHistory:balance'),
      value: money(bill.balance),
      visible: hasBalance,
      isAmount: true,
      amountProps: LARGE_AMOUNT,
    },
    {
      ...billFormat.onlyPeriod,
      title: t('BillsHistory:billPeriod'),
      value: formatPeriod(bill.period, billFormat.onlyPeriod?.format),
      visible: Boolean(bill.period),
    },
    {
      ...billFormat.settlementNumber,
      title: t('BillsHistory:settlement'),
      ...written(bill.settlement_number),
    },
    {
      ...billFormat.ticketTypeAndNumber,
      title: t('BillsHistory:ticketTypeAndNumber'),
      ...joined(bill.document_type, bill.document_number),
      isColumn: true,
    },
    { ...billFormat.readOn, title: t('BillsHistory:readOn'), ...dated(bill.read_on), isColumn: true },
    {
      ...billFormat.documentStatus,
      title: t('BillsHistory:documentStatus'),
      value: status,
      visible: Boolean(status),
      Component: badge,
    },
    {
      ...billFormat.consumption,
      title: t('BillsHistory:consumption'),
      value: `${bill.consumption} ${bill.consumption_unit}`,
      visible: typeof bill.consumption === 'number' && Boolean(bill.consumption_unit),
    },
    { ...billFormat.readType, title: t('BillsHistory:readType'), ...written(bill.read_type) },
    { ...billFormat.paymentOn, title: t('BillsHistory:paymentOn'), ...dated(bill.payment_on) },
    {
      ...billFormat.importSecondExpirationDate,
      title: t('BillsHistory:importSecondExpirationDate'),
      value: money(bill.surcharge_amount),
      visible: Boolean(bill.surcharge_amount),
      isAmount: true,
      amountProps: { variant: 'subtitle1' },
    },
    {
      ...billFormat.dateSecondExpirationDate,
      title: t('BillsHistory:dateSecondExpirationDate'),
      ...dated(bill.second_expiration_on),
    },
    { ...billFormat.documentType, title: t('BillsHistory:documentType'), ...written(bill.document_type) },
    {
      ...billFormat.billPeriodStart,
      title: t('BillsHistory:billPeriodStart'),
      ...dated(bill.period_started_on),
    },
    { ...billFormat.billPeriodEnd, title: t('BillsHistory:billPeriodEnd'), ...dated(bill.period_ended_on) },
    {
      ...billFormat.paymentAmount,
      title: t('BillsHistory:paymentAmount'),
      value: money(bill.payment_amount),
      visible: true,
    },
    {
      ...billFormat.paymentLocation,
      title: t('BillsHistory:paymentLocation'),
      ...written(bill.payment_location),
    },
    { ...billFormat.externalId, title: t('BillsHistory:externalId'), ...written(bill.external_id) },
  ])
}

/** The rows of the detail dialog, whose order is fixed. */
export function formatBillItemModal(bill: Bill): { title: string; value: string }[] {
  // These switches are apart from those of the card: a row can be on in one and off in the other.
  const shows = UtilityConfiguration.billsAndPayments.parameters.billHistoryDetail
  // `visible` holds whatever the `&&` yields, a text, a number or undefined, and only its
  // truthiness counts; an amount of 0 is therefore hidden. The invoice number and document type
  // follow their switch alone, so a missing type leaves its title with an empty value. The period
  // is written without the tenant's format: '202606' reads '06/2026' here, though the card may say
  // '06-2026'.
  const rows = [
    {
      title: t('BillsHistory:invoiceNumber'),
      value: bill.external_id,
      visible: shows.showExternalId,
    },
    {
      title: t('BillsHistory:documentType'),
      value: bill.document_type ?? '',
      visible: shows.showDocumentType,
    },
    {
      title: t('BillsHistory:expiration'),
      value: date(bill.first_expiration_on),
      visible: bill.first_expiration_on && shows.showFirstExpirationOn,
    },
    {
      title: t('BillsHistory:billPeriod'),
      value: formatPeriod(bill.period),
      visible: bill.period && shows.showPeriod,
    },
    {
      title: t('BillsHistory:settlement'),
      value: String(bill.settlement_number),
      visible: bill.settlement_number && shows.showSettlementNumber,
    },
    {
      title: t('BillsHistory:amount'),
      value: money(bill.amount),
      visible: bill.amount && shows.showAmount,
    },
    {
      title: t('BillsHistory:paymentOn'),
      value: date(bill.payment_on),
      visible: bill.payment_on && shows.showPaymentOn,
    },
    {
      title: t('BillsHistory:documentStatus'),
      value: capitalize(bill.status),
      visible: bill.status && shows.showStatus,
    },
  ]
  // Drops `visible`, so that callers get plain titles and values in the sequence above.
  return rows.filter(({ visible }) => visible).map(({ title, value }) => ({ title, value }))
}
