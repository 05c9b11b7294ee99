import { numberFormatter } from '@app/i18n/numbers'

/** "$31.868,11"; a credit is "-$4.614,11". */
export const writeAmount = (amount = 0, currency = '$'): string =>
  `${amount < 0 ? '-' : ''}${currency}${numberFormatter(Math.abs(amount)).format('0,0.00')}`
