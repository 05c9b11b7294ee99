/** The rows of a payment's summary. */
import dayjs from 'dayjs'

import { DATE_FORMATS } from '@app/components/dates'
import { t } from '@app/i18n'
import type { RechargeToken } from '@app/services/payments/types'

import { nameCardMethod } from '../cardMethods'
import type { CardToPay } from './form'

/**
 * The id serves as the React key in SummaryTable, so it must be unique within one summary.
 */
export type SummaryRow = { id: string; name: string; value?: string | number; isConceptAmount?: boolean }

type Summary = {
  clientNumber?: string
  amount?: number
  card?: CardToPay
  paymentSelection?: string
  token?: string | null
  tokens?: readonly RechargeToken[] | null
  isRecharge?: boolean
  isPaid?: boolean
}

/**
 * Spaces go first, then the last four characters are kept: "4507 1234 5678 9012" gives "XXXX XXXX
 * XXXX 9012". A stored card's "9012" gives the same.
 */
const maskNumber = (digits: string) => `XXXX XXXX XXXX ${digits.replaceAll(/\s/g, '').slice(-4)}`

/** A receipt that speaks of an amount to pay would leave a doubt whether it is paid. */
const nameAmount = (isRecharge: boolean, isPaid: boolean) => {
  // A recharge keeps this label before and after payment, because it is tested ahead of isPaid.
  if (isRecharge) return t('RechargeWorkflow:totalAmount')
  return isPaid ? t('PaymentWorkflow:amount') : t('PaymentWorkflow:totalAmount')
}

/** Rows without a value are left out. */
export function getSummaryRows({
  amount,
  card,
  clientNumber,
  isPaid = false,
  isRecharge = false,
  paymentSelection,
  token,
  tokens,
}: Summary): SummaryRow[] {
  const method = card?.payment_method
  // A typed number comes first, and the stored card's last digits are used only when there is
  // none.
  const digits = card?.credit_card?.number ?? card?.rememberedCard?.last_four_digits
  // Several codes get a row each, under their own label if they have one. A null or empty list
  // falls back to the single token, whose null becomes undefined because a row's value can't be
  // null.
  const codes: SummaryRow[] = tokens?.length
    ? tokens.map(({ key, label, value }) => ({
        id: key,
        name: label ?? t('PaymentWorkflow:tokenCode'),
        value,
      }))
    : [{ id: 'token', name: t('PaymentWorkflow:tokenCode'), value: token ?? undefined }]

  // The date is that of the moment the rows are built, and only a receipt has it. An amount that
  // is missing, 0 or not a number becomes undefined.
  const rows: SummaryRow[] = [
    { id: 'client', name: t('PaymentWorkflow:accountNumber'), value: clientNumber },
    ...codes,
    { id: 'method', name: t('PaymentWorkflow:paymentMethod'), value: paymentSelection },
    { id: 'type', name: t('PaymentWorkflow:cardType'), value: method && nameCardMethod(method) },
    { id: 'number', name: t('PaymentWorkflow:cardNumber'), value: digits && maskNumber(digits) },
    {
      id: 'date',
      name: t('PaymentWorkflow:date'),
      value: isPaid ? dayjs().format(DATE_FORMATS.DAY_MONTH_YEAR) : undefined,
    },
    {
      id: 'amount',
      name: nameAmount(isRecharge, isPaid),
      value: Number(amount) || undefined,
      isConceptAmount: true,
    },
  ]
  // Drops undefined, empty strings and 0 alike, so the rows above can be listed without
  // conditions.
  return rows.filter(({ value }) => Boolean(value))
}
