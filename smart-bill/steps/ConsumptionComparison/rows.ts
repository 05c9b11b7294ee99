/** The rows of the table that compares the bill's period with the same one a year before. */
import type { SmartBillContextValue } from '../../context'
import {
  ENERGY_TYPES,
  getCurrentPeriod,
  getDailyConsumption,
  getLastYearPeriod,
  getTotalConsumption,
  POWER_TYPES,
} from '../../record'
import type { BillPeriod, SmartBill } from '../../types'
import { DASH, formatInterval, writeDay } from '../../writing'

/**
 * Both values are ready for display; a missing one has already become DASH or a text by the time
 * it gets here.
 */
export type ComparisonRow = { title: string; current: string; lastYear: string }

/** The titles are written for a narrower column; the sign of a note stays with its word. */
const toOneLine = (title: string) => title.replace('\n', ' ').replace(' *', '\u00A0*')

type Quantity = { value?: number | null; unit?: string }

/**
 * The order of the rows is the order on screen, and the row with the period names has to stay
 * first because ComparisonTable styles it as the heading.
 */
export function getComparisonRows(
  bill: SmartBill,
  { formatters, texts }: Pick<SmartBillContextValue['config'], 'formatters' | 'texts'>,
  temporalyDisabled = false,
): ComparisonRow[] {
  const current = getCurrentPeriod(bill)
  const lastYear = getLastYearPeriod(bill)
  const isOnlySettlement = current.settlements?.total_settlements === 1

  // With temporalyDisabled the end date names the period, as in 04/2024. When that date can't be
  // written, or without the flag, number 2 and year 2024 give "2/2024", and texts.noData stands in
  // when either is missing.
  const name = ({ number, settlements, year }: Partial<BillPeriod>) =>
    (temporalyDisabled && writeDay(settlements?.end_date, 'MM/YYYY')) ||
    (number && year ? `${number}/${year}` : texts.noData)
  // Testing the type instead of the truth lets a consumption of 0 be written as a number, while
  // null and undefined become DASH. The trim removes the space left over when there is no unit.
  const write = ({ value, unit }: Quantity) =>
    typeof value === 'number' ? `${formatters.numberFormatter(value)} ${unit ?? ''}`.trim() : DASH
  // One reader serves both periods, so the two columns can't end up showing different quantities.
  const row = (title: string, read: (period: Partial<BillPeriod>) => string | undefined): ComparisonRow => ({
    title: toOneLine(title),
    current: read(current) ?? DASH,
    lastYear: read(lastYear) ?? DASH,
  })

  const rows = [
    row(texts.periodYear, name),
    row(texts.periodDates, formatInterval),
    row(texts.settlementDays, ({ settlements }) =>
      write({ value: settlements?.total_settlements_days, unit: texts.daysUnity }),
    ),
    row(isOnlySettlement ? texts.energyConsumption : texts.totalConsumption, (period) =>
      write(getTotalConsumption(period, ENERGY_TYPES.ACTIVE)),
    ),
  ]
  const getPower = (period: Partial<BillPeriod>) => getTotalConsumption(period, POWER_TYPES.REGISTERED)
  // The power row needs a single settlement and a value other than 0 in at least one of the
  // periods; the other column may then still show DASH.
  if (isOnlySettlement && (getPower(current).value || getPower(lastYear).value)) {
    rows.push(row(texts.powerConsumption, (period) => write(getPower(period))))
  }
  // Pushed after the optional power row, so that daily consumption follows it whenever it is
  // there.
  rows.push(row(texts.dailyConsumption, (period) => write(getDailyConsumption(period, ENERGY_TYPES.ACTIVE))))

  const { current_period_avg_temperature: now, previous_period_avg_temperature: before } = bill
  if (now && before) {
    const writeTemperature = (value: number) =>
      write({ value: Math.round(value), unit: texts.temperatureUnity })
    // Built without row because the temperatures are fields of the bill, not of the periods that
    // row reads. They are rounded to whole degrees: 21.6 is written as 22.
    rows.push({
      title: toOneLine(texts.averageTemperature),
      current: writeTemperature(now),
      lastYear: writeTemperature(before),
    })
  }
  return rows
}
