/** What the app tells of a recharge: on its card, in its details and in the first list. */
import { writeDate } from '@app/components/calendarDates'
import { DATE_FORMATS } from '@app/components/dates'
import { asLabel, formatMoney } from '@app/components/formatting'
import { UtilityConfiguration } from '@app/config'
import { APPROVED_PAYMENT } from '@app/config/statuses'
import { t, type TextKey } from '@app/i18n'
import { BadgeWithCheckIcon } from '@app/navigation/TopBar/BadgeWithCheckIcon'
import { getRechargeCode } from './codes'
import type { Recharge } from '@app/services/payments/types'

import type { DisplayRow } from '../bills/displayRows'

/**
 * The two switches cover different views: rechargeColumn lets the code onto the card,
 * actions.details.energyAmount lets the energy into the details.
 */
const { actions, rechargeColumn } = UtilityConfiguration.recharge.parameters

/**
 * Gives an empty text when no date can be written, which the card then shows as a dash and the
 * details leave blank.
 */
export const writeMoment = ({ datetime }: Recharge) =>
  writeDate(datetime, DATE_FORMATS.DAY_MONTH_YEAR_HOUR_MINUTE) ?? ''

/**
 * Only the recharge's status is lowercased, so the constant itself must be in lower case to match.
 * A missing status counts as not approved.
 */
const isApproved = ({ status }: Recharge) => status?.toLowerCase() === APPROVED_PAYMENT

const Status = ({ recharge }: { recharge: Recharge }) => {
  const approved = isApproved(recharge)
  return (
    <BadgeWithCheckIcon
      active={approved}
      Icon={approved ? 'IconCircleCheck' : undefined}
      iconColor="success"
      label={recharge.status}
    />
  )
}

/** The rows of a recharge's card. */
export function rechargeData(recharge: Recharge): DisplayRow[] {
  // The listed token marked as the recharge code wins over the plain token; the card leaves out
  // the codes that only update the meter.
  const code = getRechargeCode(recharge.token, recharge.tokens)?.value
  // Empty values, zero included, turn into a dash. The extras are spread last, so a row can
  // override its visibility or replace its plain text with a component.
  const row = (title: TextKey, value: unknown, more: Partial<DisplayRow> = {}): DisplayRow => ({
    title: t(title),
    value: String(value || '-'),
    visible: true,
    ...more,
  })
  // Code, energy and origin vanish when empty, while the other rows stay and show a dash. An
  // energy of 0 therefore hides its row.
  return [
    row('RechargeHistory:rechargeDate', writeMoment(recharge)),
    row('RechargeHistory:rechargeMethod', recharge.payment_method),
    row('RechargeHistory:rechargeToken', code, { visible: Boolean(code) && rechargeColumn.enabled }),
    row('RechargeHistory:rechargeEnergy', recharge.energy_amount, {
      visible: Boolean(recharge.energy_amount),
    }),
    row('RechargeHistory:rechargeOrigin', recharge.origin, { visible: Boolean(recharge.origin) }),
    row('RechargeHistory:rechargeAmount', formatMoney(recharge.amount), {
      isAmount: true,
      amountProps: { variant: 'subtitle1', weight: 'medium' },
    }),
    row('RechargeHistory:rechargeStatus', recharge.status, {
      Component: recharge.status ? <Status recharge={recharge} /> : undefined,
    }),
  ].filter(({ visible }) => visible)
}

type Detail = { id: string; title?: string; value: string }

/** All that is known of a recharge, with the codes to type on the meter in their order. */
export function formatData(recharge: Recharge): Detail[] {
  const { amount, energy_amount, payment_method, token, tokens, transaction_code } = recharge
  // Unlike the card's rows, this replaces only null and undefined: an energy of 0 reads "0" here.
  const detail = (id: string, title: TextKey, value?: string | number): Detail => ({
    id,
    title: t(title),
    value: String(value ?? ''),
  })
  // Listed tokens take the place of the single token, each under its own key and label. With no
  // list or an empty one, the single token's entry always appears, blank if there is none.
  return [
    detail('1', 'RechargeHistory:rechargeDate', writeMoment(recharge)),
    detail('2', 'RechargeHistory:rechargeMethod', payment_method),
    detail('3', 'RechargeHistory:rechargeAmount', asLabel(formatMoney(amount))),
    detail('4', 'RechargeHistory:rechargeCode', transaction_code),
    ...(actions.details.energyAmount.enabled
      ? [detail('5', 'RechargeHistory:rechargeEnergy', energy_amount)]
      : []),
    ...(tokens && tokens.length > 0
      ? tokens.map(({ key, label, value }) => ({ id: key, title: label, value }))
      : [detail('6', 'PaymentWorkflow:tokenCode', token)]),
  ]
}

/**
 * The order here is the order on screen.
 */
const RECHARGE_DATA_LIST: readonly [TextKey, keyof Recharge][] = [
  ['RechargeHistory:rechargeCode', 'transaction_code'],
  ['RechargeHistory:rechargeMeter', 'meter_number'],
  ['RechargeHistory:rechargeMethod', 'payment_method'],
  ['RechargeHistory:rechargeAmount', 'amount'],
  ['RechargeHistory:rechargeOrigin', 'origin'],
  ['RechargeHistory:rechargeEnergy', 'energy_amount'],
  ['RechargeHistory:rechargeAddress', 'address'],
  ['RechargeHistory:rechargeToken', 'token'],
  ['RechargeHistory:rechargeStatus', 'status'],
]

/** What the first list tells of a recharge, without what is empty. */
export const getRechargeLines = (recharge: Recharge) =>
  RECHARGE_DATA_LIST.flatMap(([title, key]) => {
    // The amount is the one field that needs formatting; the others are written as they come.
    const value = key === 'amount' ? formatMoney(recharge.amount) : recharge[key]
    // An empty array makes flatMap drop the line, so a field that is null, empty or 0 leaves no
    // gap.
    return value ? [{ title: t(title), value: String(value) }] : []
  })
