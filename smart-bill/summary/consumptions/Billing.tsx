import { StyleSheet, View } from 'react-native'

import { capitalize } from '@common/text'
import { QVIcon, QVLabel, Surface, useTheme } from '@kit'

import { getCurrentPeriod } from '../../record'
import type { Settlement } from '../../types'
import { writeDay } from '../../writing'
import { useBillCard } from '../context'

export const MONTHLY_SPAN = 'monthly'

type Row = Settlement & { isCurrent: boolean; isBilled: boolean }

/** This bill's settlement, then the others of its period, unless the tenant shows only the month. */
export function getBillingsToShow(
  { current, remaining = [] }: { current?: Settlement; remaining?: Settlement[] } = {},
  periodSpan: string,
): Row[] {
  if (!current) return []
  const others = periodSpan === MONTHLY_SPAN ? [] : remaining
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

/** How the period's consumption is divided into bills. */
export function Billing({ periodSpan }: { periodSpan: string }) {
  const { bill, formatters, texts } = useBillCard()
  const { clarification, periodDetail, tagLabel, title } = texts.consumptions.billing
  const { Palette } = useTheme()
  const { settlements } = getCurrentPeriod(bill)
  const rows = getBillingsToShow(settlements, periodSpan)
  const months = [settlements?.current, ...(settlements?.remaining ?? [])]
    .filter((settlement) => settlement !== undefined)
    .toSorted((one, other) => one.number - other.number)
    .map(({ issued_on }) => capitalize(getMonthName(issued_on)))
  if (rows.length === 0) return null
  return (
    <Surface style={styles.card}>
      <QVLabel colorTheme="gray" style={styles.padded} variant="small">
        {title}
      </QVLabel>
      {rows.map(({ colorTheme, consumptions, icon, isBilled, isCurrent, issued_on, number }) => {
        const [consumption] = consumptions ?? []
        const tagTheme = isBilled ? 'success' : (colorTheme ?? 'gray')
        return (
          <View
            key={number}
            style={[
              styles.row,
              { borderColor: Palette.light['04'] },
              isCurrent && { backgroundColor: Palette.success['01'] },
            ]}
          >
            <View style={styles.line}>
              <View style={styles.value}>
                <QVLabel variant="title3" weight="medium">
                  {String(formatters.numberFormatter(consumption?.value) ?? 0)}
                </QVLabel>
                <QVLabel variant="subtitle1" weight="medium">
                  {consumption?.unit}
                </QVLabel>
              </View>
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
      {months.length > 1 ? (
        <QVLabel withMarkdown colorTheme="gray" style={styles.padded} variant="small">
          {clarification({ firstMonth: months[0], secondMonth: months[1] })}
        </QVLabel>
      ) : null}
    </Surface>
  )
}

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
