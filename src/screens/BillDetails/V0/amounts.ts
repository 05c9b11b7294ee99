import { numberFormatter } from '@app/i18n/numbers'

/** Whole pesos, as the sums of a bill's parts are told: "$31.868"; a credit is "-$4.614". */
export const writeAmount = (amount = 0, currency = '$'): string =>
  `${amount < 0 ? '-' : ''}${currency}${numberFormatter(Math.abs(amount)).format('0,0')}`
