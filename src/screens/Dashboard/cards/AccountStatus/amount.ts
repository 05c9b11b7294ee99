/** Which amounts the tenant shows, and what the later look of the card says in place of the others. */
import { asLabel, formatNumber } from '@app/components/formatting'
import { UtilityConfiguration } from '@app/config'
import { t } from '@app/i18n'

/** Stands where an amount can't be shown. */
export const INVALID_AMOUNT = '-'

type Shown = {
  balance: number | null
  balanceError?: string | false | null
  message?: string
  isPrepaid: boolean
  minimumAmount?: number
  maximumAmount?: number
}

export function isAmountWithheld({
  balance,
  balanceError,
}: Pick<Shown, 'balance' | 'balanceError'>): boolean {
  const { show_negative_balance, show_zero_balance } = UtilityConfiguration.base.parameters.general
  if (balanceError || balance === null) return true
  return balance === 0 ? !show_zero_balance : balance < 0 && !show_negative_balance
}

/** How much can be charged at once; nothing while the backend hasn't said. */
export const getRechargeLimits = (minimum?: number, maximum?: number): string =>
  minimum === undefined || maximum === undefined
    ? ''
    : t('AccountOptions:rechargeAmountThreshold', {
        minAmount: asLabel(formatNumber(minimum)),
        maxAmount: asLabel(formatNumber(maximum)),
      }).trim()

/** Why the account has nothing to pay now. */
export function getSettledText({ balance, message }: Pick<Shown, 'balance' | 'message'>): string {
  if (balance === null) return message || t('AccountDetails:noAccountInfo')
  return balance > 0 ? (message ?? '') : t('AccountDetails:upToDate')
}

export function getDescription(shown: Shown): string {
  const { balanceError, message, minimumAmount, maximumAmount } = shown
  if (shown.isPrepaid) {
    return getRechargeLimits(minimumAmount, maximumAmount)
  }
  if (!isAmountWithheld(shown)) {
    return message?.trim() || (shown.balance === 0 ? t('AccountDetails:upToDate') : '')
  }
  return (balanceError || message || t('AccountDetails:noAccountInfo')).trim()
}
