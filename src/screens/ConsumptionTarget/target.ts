/** A target in kWh, and the share of the expected consumption that it saves. */
import { numberFormatter } from '@app/i18n/numbers'

/** In whole numbers: 0.9 × 300 must not come to 269. */
export const percentageToKwh = (total: number, percentage: number): number =>
  Math.floor((total * (100 - percentage)) / 100)

export const kwhToPercentage = (total: number, kwh: number): number =>
  Math.floor(((total - kwh) * 100) / total)

export const formattedValue = (value: number): string => numberFormatter(value).format('0,0')
