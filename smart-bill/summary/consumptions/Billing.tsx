/*
 * Shows how the consumption of a period is split over its bills, one row for each settlement, with
 * a tag that tells whether it is billed. The current period's settlements feed two separate paths:
 * getBillingsToShow makes the rows, and getBillMonths finds the months named in the closing note.
 * The period span affects the rows alone. Nothing is drawn for a period without a current
 * settlement.
 */
import { StyleSheet, View } from 'react-native'

import { capitalize } from '@common/text'
import { QVIcon, QVLabel, Surface, useTheme } from '@kit'

import { getCurrentPeriod } from '../../record'
import type { Consumption, Settlement } from '../../types'
import { writeDay } from '../../writing'
import { useBillCard } from '../context'

export const MONTHLY_SPAN = 'monthly'

type UnitAlignment = 'left' | 'right'

type Settlements = { current?: Settlement; remaining?: Settlement[] }
/**
 * isBilled is always settled here, though a settlement may lack it, so the drawing code needs no
 * fallback of its own.
 */
type Row = Settlement & { isCurrent: boolean; isBilled: boolean }

/** This bill's settlement, then the others of its period, unless the tenant shows only the month. */
export function getBillingsToShow({ current, remaining = [] }: Settlements = {}, periodSpan: string): Row[] {
  // The other settlements are not shown without a current one, because their billed state is
  // judged against its number.
  if (!current) return []
  const others = periodSpan === MONTHLY_SPAN ? [] : remaining
  // With a current number 2 and others 1 and 3, the rows come as 2, 1, 3: 2 and 1 count as billed
  // and 3 doesn't. A flag in the record overrides this, false included, as ?? gives way only to
  // null and undefined.
  return [
    { ...current, isCurrent: true, isBilled: current.isBilled ?? true },
    // One that comes before this bill's was charged by the bill before.
    ...others.map((other) => ({
      ...other,
      isCurrent: false,
      isBilled: other.isBilled ?? other.number < current.number,
    })),
  ]
}

const getMonthName = (date?: string) => writeDay(date, 'MMMM')

/** The months of the two bills, in their order; a bill that isn't issued yet has none. */
export function getBillMonths({ current, remaining = [] }: Settlements = {}): string[] {
  // The current settlement may be lacking and is filtered out before the numbers are compared. A
  // current 2 with a remaining 1 gives the month of 1 first, whatever the order of the rows.
  return [current, ...remaining]
    .filter((settlement) => settlement !== undefined)
    .toSorted((one, other) => one.number - other.number)
    .flatMap(({ issued_on }) => getMonthName(issued_on) ?? [])
    .map((month) => capitalize(month))
}

type ValueProps = { consumption?: Partial<Consumption>; unitAlignment: UnitAlignment }

/** A currency stands before its amount, any other unit after the value. */
function Value({ consumption: { unit, value } = {}, unitAlignment }: ValueProps) {
  // Where the formatter gives back nothing, 0 is written, so the row keeps its figure.
  const written = String(useBillCard().formatters.numberFormatter(value) ?? 0)
  return unitAlignment === 'left' ? (
    <QVLabel variant="title3" weight="medium">
      {`${unit ?? ''}${written}`}
    </QVLabel>
  ) : (
    <View style={styles.value}>
      <QVLabel variant="title3" weight="medium">
        {written}
      </QVLabel>
      <QVLabel variant="subtitle1" weight="medium">
        {unit}
      </QVLabel>
    </View>
  )
}

type Props = { periodSpan: string; unitAlignment?: UnitAlignment }

/** How the period's consumption is divided into bills. */
export function Billing({ periodSpan, unitAlignment = 'right' }: Props) {
  const { bill, texts } = useBillCard()
  const { clarification, dateRange, periodDetail, tagLabel, title } = texts.consumptions.billing
  const { Palette } = useTheme()
  const { settlements } = getCurrentPeriod(bill)
  // These hold the current settlement first, while the months below go by number, so the two lists
  // can't be matched by index.
  const rows = getBillingsToShow(settlements, periodSpan)
  // Read from the settlements and not from the rows, so the note can appear even when the monthly
  // span hides the other bill. It needs two months: if one bill has no issue date, secondMonth is
  // undefined and the note is left out.
  const [firstMonth, secondMonth] = getBillMonths(settlements)
  // The range is written only when both ends could be, and when the texts offer a dateRange.
  const [start, end] = [settlements?.start_date, settlements?.end_date].map((date) => writeDay(date))
  if (rows.length === 0) return null
  return (
    <Surface style={styles.card}>
      <View style={styles.padded}>
        <QVLabel colorTheme="gray" variant="small">
          {title}
        </QVLabel>
        {dateRange && start && end ? (
          <QVLabel colorTheme="gray" variant="small">
            {dateRange({ start, end })}
          </QVLabel>
        ) : null}
      </View>
      {rows.map(({ colorTheme, consumptions, icon, isBilled, isCurrent, issued_on, number }, index) => {
        // The billed state goes first: the settlement's own colour, and likewise its icon, count
        // only while it isn't billed. The row's background follows isCurrent instead, so a billed
        // row of another bill has a green tag on a plain ground.
        const tagTheme = isBilled ? 'success' : (colorTheme ?? 'gray')
        return (
          <View
            key={index}
            style={[
              styles.row,
              { borderColor: Palette.light['04'] },
              isCurrent && { backgroundColor: Palette.success['01'] },
            ]}
          >
            <View style={styles.line}>
              <Value consumption={consumptions?.[0]} unitAlignment={unitAlignment} />
              <View
                style={[
                  styles.tag,
                  { backgroundColor: isBilled ? Palette.success['02'] : Palette.light['04'] },
                ]}
              >
                <QVIcon
                  colorTheme={tagTheme}
                  name={isBilled ? 'IconCheck' : (icon ?? 'IconCalendarEvent')}
                  size={14}
                />
                <QVLabel colorTheme={tagTheme} variant="xsmall" weight="medium">
                  {tagLabel(isBilled)}
                </QVLabel>
              </View>
            </View>
            <QVLabel colorTheme="gray" variant="small">
              {periodDetail({ monthName: getMonthName(issued_on), number })}
            </QVLabel>
          </View>
        )
      })}
      {secondMonth ? (
        <QVLabel withMarkdown colorTheme="gray" style={styles.padded} variant="small">
          {clarification({ firstMonth, secondMonth })}
        </QVLabel>
      ) : null}
    </Surface>
  )
}

/**
 * The rows carry their own padding, so that the tinted background and the top border reach the
 * edges of the card, whose hidden overflow cuts them to its rounded corners.
 */
const styles = StyleSheet.create({
  card: { borderRadius: 12, overflow: 'hidden' },
  padded: { padding: 16 },
  row: { gap: 4, padding: 16, borderTopWidth: 1 },
  line: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 12 },
  value: { flexDirection: 'row', alignItems: 'baseline', gap: 4 },
  tag: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    paddingHorizontal: 8,
    paddingVertical: 4,
    borderRadius: 20,
  },
})
