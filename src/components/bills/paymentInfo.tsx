/** What the history tells of a payment. */
import { writeDate } from '@app/components/calendarDates'
import { asLabel, formatMoney } from '@app/components/formatting'
import { UtilityConfiguration } from '@app/config'
import { statusPropsMapper } from '@app/config/statuses'
import { t, translate } from '@app/i18n'
import type { PaymentHistoryItem } from '@app/services/payments/types'
import { QVStatus } from '@kit'

import { arrangeRows, type DisplayRow } from './displayRows'

/**
 * An empty text for a missing or unreadable date hides its row.
 */
const date = (value?: string) => writeDate(value) ?? ''

/** A method is named by the text of its word, or by the word itself. */
const methodName = (method?: string) => (method ? translate(`PaymentsHistory:${method}`, method) : '')

/**
 * Zero is an amount and keeps its row, and so does a number that comes as text, such as '12.5'.
 * Null and the empty text are ruled out by name because `Number` turns both into 0.
 */
const isFiniteAmount = (amount: unknown) =>
  amount !== null && amount !== undefined && amount !== '' && Number.isFinite(Number(amount))

/**
 * The look comes from the backend's status and the wording from the label; without a status the
 * label has to find the look as well.
 */
function Status({ status, label }: { status?: string; label: string }) {
  const { variant, shade } = statusPropsMapper(status || label)
  return (
    <QVStatus
      withoutIcon
      labelProps={{ variant: 'subtitle2', weight: 'medium' }}
      shade={shade}
      variant={variant}
    >
      {label}
    </QVStatus>
  )
}

/** The rows of a payment's card. */
export function PAYMENT_INFO(payment: PaymentHistoryItem): DisplayRow[] {
  const shows = UtilityConfiguration.billsAndPayments.parameters.payments
  // An empty label gives way to the status too, since `||` passes over empty texts.
  const status = payment.status_label || payment.status
  const paidOn = date(payment.datetime)
  const paymentDate = date(payment.payment_datetime)

  // The status row is enabled for every tenant and has no order, so it comes after all rows that
  // have one. Its `value` is kept beside the component because an export reads only titles and
  // values.
  return arrangeRows<DisplayRow>([
    { ...shows.dateTime, title: t('PaymentsHistory:datetime'), value: paidOn, visible: Boolean(paidOn) },
    {
      ...shows.paymentDateTime,
      title: t('PaymentsHistory:paymentDate'),
      value: paymentDate,
      visible: Boolean(paymentDate),
    },
    {
      ...shows.paymentCode,
      title: t('PaymentsHistory:paymentCode'),
      value: payment.payment_code ?? '',
      visible: Boolean(payment.payment_code),
    },
    {
      ...shows.paymentMethod,
      title: t('PaymentsHistory:paymentMethod'),
      value: methodName(payment.payment_method),
      visible: Boolean(payment.payment_method),
      isColumn: true,
    },
    {
      ...shows.amount,
      title: t('PaymentsHistory:paymentAmount'),
      value: asLabel(formatMoney(payment.amount)),
      visible: isFiniteAmount(payment.amount),
      isAmount: true,
      amountProps: { variant: 'subtitle1', weight: 'medium' },
    },
    {
      enabled: true,
      title: t('PaymentsHistory:paymentStatus'),
      value: status,
      visible: Boolean(status),
      Component: <Status label={status} status={payment.status} />,
    },
  ])
}
