/** How this tenant writes the values of an explained bill. */
import { numberFormatter } from '@app/i18n/numbers'

/** What is 0, empty or missing stays as it is: the explanation has its own sign for it. */
const writeWith =
  (pattern: string, factor = 1) =>
  <Value extends number | string | null | undefined>(value: Value): Value | string =>
    value ? numberFormatter(factor === 1 ? value : Number(value) * factor).format(pattern) : value

const CLIENT_NUMBER = /^(\d)(\d{3})(\d{3})(\d{3})$/

export const formatters = {
  numberFormatter: writeWith('0,0.[00]'),
  /** Takes a fraction of 1. */
  percentageFormatter: writeWith('0,0.[0]', 100),
  /** In groups where it is a plain number of ten digits; other numbers bring their own signs. */
  clientNumberFormatter: (clientNumber: string) => clientNumber.replace(CLIENT_NUMBER, '$1 $2 $3 $4'),
  rateFormatter: (rate: string, category: string) => `${rate.split('-')[0]}-${category}`,
}
