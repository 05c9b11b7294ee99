/** What a debt's card and its details tell. */
import type { ReactNode } from 'react'

import { NumberWithSuperIndex } from '@app/components/formatting'
import { StatusBadgeItem } from '@app/components/StatusBadgeItem'
import { AppColors } from '@app/components/theme/colors'
import { writeDate } from '@app/components/calendarDates'
import { UtilityConfiguration } from '@app/config'
import { statusPropsMapper } from '@app/config/statuses'
import { t, translate } from '@app/i18n'
import type { Debt } from '@app/services/accountTypes'
import { formatPeriod } from '@common/collections'
import { capitalize } from '@common/text'
import { QVLabel, QVTooltip, useTheme } from '@kit'

export type DebtRow = {
  /**
   * Unique within a list, as it serves as the React key. For getDebtRows it is also the name under
   * which the row's settings are found.
   */
  key: string
  title: string
  /**
   * Strings and numbers are styled by the list; other nodes bring their own look.
   */
  value: ReactNode
  /** What customers look for first: until when, how much, and how it stands. */
  isMain?: boolean
}

/**
 * Written in place of a date or settlement number that the debt lacks, so the row stays visible.
 */
const MISSING = '-'

/**
 * Number turns both null and an empty string into 0, so without the first checks a missing balance
 * would pass for a settled one. 0 and '120.5' are amounts, while undefined and 'abc' are not.
 */
const isAmount = (value: unknown): value is number | string =>
  value !== null && value !== undefined && value !== '' && Number.isFinite(Number(value))

type AmountProps = { value: number | string; tooltipText?: string | null; large?: boolean }

/** An amount; a text about it opens with a touch. */
export function AmountLabel({ value, tooltipText, large = false }: AmountProps) {
  // Read before the early return below, so the hook runs whether or not there is a text.
  const theme = useTheme()
  const amount = (
    <NumberWithSuperIndex
      variant={large ? 'title3' : 'subtitle1'}
      weight={large ? 'bold' : 'semibold'}
      enabled={large}
      showNegativeBalance
    >
      {Number(value)}
    </NumberWithSuperIndex>
  )
  if (!tooltipText) return amount
  return (
    <QVTooltip
      position="top"
      styles={theme.QVTooltip}
      content={
        <QVLabel colorTheme="light" weight="semibold">
          {tooltipText}
        </QVLabel>
      }
    >
      {amount}
    </QVTooltip>
  )
}

const Status = ({ status }: { status?: string }) => {
  // The mapper names the background by its key in AppColors, which is looked up below.
  const { backgroundColor, colorTheme, shade } = statusPropsMapper(status)
  return (
    <StatusBadgeItem
      value={capitalize(status)}
      backgroundColor={AppColors[backgroundColor]}
      colorTheme={colorTheme}
      labelProps={{ shade }}
    />
  )
}

/**
 * A row appears only with enabled set to true. One without an order counts as 0 and so comes
 * before those with positive orders.
 */
type RowSettings = {
  enabled?: boolean
  order?: number
  negativeBalance?: { enabled?: boolean }
  noPayableTooltipMessage?: { enabled?: boolean }
}

/**
 * customAttributes is left out; what remains is looked up by row key.
 */
const { customAttributes: _, ...rowSettings } =
  UtilityConfiguration.paymentWorkflow.parameters.debtPaymentInfo

/** The rows that the distributor shows of a debt, in its order. */
export function getDebtRows(
  debt: Debt,
  settings: Partial<Record<string, RowSettings>> = rowSettings,
): DebtRow[] {
  const { amount, balance, payable } = debt
  // Only an explicit false counts as refused: a debt that doesn't say whether it is payable keeps
  // its own balance text.
  const explainsRefusal = payable === false && settings.balance?.noPayableTooltipMessage?.enabled
  // The order here settles ties. A row's shown flag reflects the debt's own data and counts as
  // true when left out; the settings are applied at the end. The amount is a main row only while
  // no balance can stand for it: with the balance row enabled and 40 left, the balance leads and
  // the amount folds away, but with a null balance the amount is main.
  const rows: (DebtRow & { shown?: boolean })[] = [
    { key: 'documentType', title: t('debtSelection:documentType'), value: debt.document_type },
    {
      key: 'period',
      title: t('debtSelection:period'),
      value: formatPeriod(debt.period),
      shown: Boolean(debt.period),
    },
    {
      key: 'settlementNumber',
      title: t('debtSelection:settlement'),
      value: debt.settlement_number || MISSING,
    },
    {
      key: 'initialPeriodDate',
      title: t('debtSelection:initialPeriodDate'),
      value: writeDate(debt.period_started_on) ?? MISSING,
    },
    {
      key: 'finalPeriodDate',
      title: t('debtSelection:finalPeriodDate'),
      value: writeDate(debt.period_ended_on) ?? MISSING,
    },
    {
      key: 'firstExpiration',
      title: t('debtSelection:expirationDate'),
      value: writeDate(debt.first_expiration_on) ?? MISSING,
      isMain: true,
    },
    {
      key: 'amount',
      title: t('debtSelection:totalAmount'),
      value: <AmountLabel value={amount} />,
      shown: settings.amount?.negativeBalance?.enabled || Number(amount) !== 0,
      isMain: !settings.balance?.enabled || !isAmount(balance),
    },
    {
      key: 'balance',
      title: t('debtSelection:balanceDue'),
      value: isAmount(balance) && (
        <AmountLabel
          value={balance}
          tooltipText={explainsRefusal ? t('debtSelection:noPayableTooltipMessage') : debt.balance_details}
        />
      ),
      shown: isAmount(balance),
      isMain: true,
    },
    {
      key: 'status',
      title: t('debtSelection:status'),
      value: <Status status={debt.status} />,
      isMain: true,
    },
    { key: 'serviceType', title: translate('debtSelection:service', 'Servicio'), value: debt.name },
    { key: 'externalId', title: t('debtSelection:externalId'), value: debt.external_id },
  ]
  // The sort needs a number for each row, and undefined would make the comparison NaN.
  const orderOf = ({ key }: DebtRow) => settings[key]?.order ?? 0
  // Both must agree: the settings can't bring back a row that the data rules out, such as a
  // balance that isn't known. toSorted is stable, so rows with equal orders stay as listed above.
  return rows
    .filter(({ key, shown = true }) => shown && settings[key]?.enabled === true)
    .toSorted((a, b) => orderOf(a) - orderOf(b))
}

/**
 * A fixed set, untouched by the distributor's row settings. No row is marked as main, so string
 * values are drawn small, while the amount appears large and even when it is zero.
 */
export const getDetailInfo = (debt: Debt): DebtRow[] => [
  {
    key: 'expiration',
    title: t('debtSelection:expirationDate'),
    value: writeDate(debt.first_expiration_on) ?? MISSING,
  },
  { key: 'issued', title: t('debtSelection:stateDate'), value: writeDate(debt.issued_on) ?? MISSING },
  { key: 'voucher', title: t('debtSelection:voucher'), value: debt.external_id },
  { key: 'status', title: t('debtSelection:status'), value: capitalize(debt.status) },
  { key: 'amount', title: t('debtSelection:totalAmount'), value: <AmountLabel value={debt.amount} large /> },
]

/**
 * Undefined without a period, which leaves the fallback to the caller; the details drawer then has
 * an empty title.
 */
export const getPeriod = ({ period }: Debt): string | undefined =>
  period ? `${t('debtSelection:period')} ${formatPeriod(period)}` : undefined

/** The month that was billed; a debt of another kind is known by its reference. */
export const getDebtTitle = ({ external_id, period_started_on }: Debt): string =>
  capitalize(writeDate(period_started_on, 'MMMM YYYY')) || external_id
