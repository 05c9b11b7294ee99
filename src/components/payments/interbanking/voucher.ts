/** What an interbanking voucher says, and whose tax id pays it. */
import { formatMoney } from '@app/components/formatting'
import { DATE_FORMATS } from '@app/components/dates'
import { t } from '@app/i18n'
import type { Debt } from '@app/services/accountTypes'
import type { PaymentVoucher, VoucherItem } from '@app/services/payments/types'
import { formatPeriod } from '@common/collections'
import { onlyNumbers } from '@common/normalizers'
import { cuitFormat, cuitValidate, lengthEquals, required } from '@common/validators'

export const PAYER_CUIT_FIELD = 'payerCuit'
const CUIT_LENGTH = 11

/** The payer is a company or a person whose tax id begins with 2. */
export const payerCuitRules = {
  // Pasted with dashes, all its digits stay.
  filter: onlyNumbers,
  maxLength: CUIT_LENGTH,
  validate: [
    required(t('Forms:mandatory')),
    lengthEquals(CUIT_LENGTH, t('Forms:wrongDigitsLength', { digitsLength: CUIT_LENGTH })),
    cuitValidate('2', t('Forms:cuitValidate')),
    cuitFormat(t('Forms:CUIT')),
  ],
}

const date = (moment?: string) => formatPeriod(moment, DATE_FORMATS.DAY_MONTH_YEAR)

export const getVoucherRows = (voucher: PaymentVoucher) => [
  { id: 'created', name: t('Interbanking:createdAt'), value: date(voucher.created_at) },
  { id: 'cuit', name: t('Interbanking:payerCuit').toUpperCase(), value: voucher.payer_cuit },
  { id: 'receipt', name: t('Interbanking:receiptNumber'), value: voucher.receipt_number },
  { id: 'updated', name: t('Interbanking:lastStatusUpdate'), value: date(voucher.last_status_update) },
  { id: 'expires', name: t('Interbanking:firstExpiringDate'), value: date(voucher.first_expiring_date) },
  {
    id: 'balance',
    name: t('Interbanking:balanceFirstExpiring'),
    value: String(formatMoney(voucher.balance_first_expiring) || ''),
  },
]

/** The debts of a voucher, each with the signature that the backend gave it. */
export const toVoucherItems = (debts: readonly Debt[] = []): VoucherItem[] =>
  debts.map(({ external_id, signature, timestamp }) => ({
    id: external_id,
    ...(signature && { signature }),
    ...(timestamp && { timestamp }),
  }))
