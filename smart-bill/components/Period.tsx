/*
 * Names the billed period in one of four layouts, tried in a fixed order where the first match
 * wins. The tenant's validators are asked first, so `temporalyDisabled` counts only when neither
 * of them accepts the bill. The last layout is the fullest: it adds which settlement this bill
 * charges and a help text.
 */
import { StyleSheet, View } from 'react-native'

import { type QVLabelProps } from '@kit'

import { type StepProps, useSmartBill } from '../context'
import { getCurrentPeriod, isBimonthly } from '../record'
import { formatInterval, stringOrDash, writeDay } from '../writing'
import { Help } from './Help'
import { Label } from './Label'

type Props = StepProps & {
  variant?: QVLabelProps['variant']
  /** Says what kind of period it is, also where only its last month is named. */
  isNamed?: boolean
}

/** What a bimonthly period is called; others have only their number. */
export function usePeriodWord() {
  const { bimester, periodLabel } = useSmartBill().config.texts
  // Returns a function instead of a word, so that the hook can run at the top of a component and
  // the period be chosen later, past early returns.
  return (period: Parameters<typeof isBimonthly>[0]) => (isBimonthly(period) ? bimester : periodLabel)
}

/** The billed period, and which part of it this bill charges. */
export function Period({ bill, isNamed = false, temporalyDisabled = false, variant = 'subtitle1' }: Props) {
  const { texts, validators } = useSmartBill().config
  const periodWord = usePeriodWord()
  // Is an empty object when no period is marked as current, hence the optional reads below.
  const period = getCurrentPeriod(bill)
  const { settlements } = period
  const number = stringOrDash(period.number)
  const year = stringOrDash(period.year)
  const title = { colorTheme: 'accent', variant, weight: 'semibold' } as const

  if (validators.showPeriodWithMonth(bill)) {
    return <Label {...title}>{`${texts.billedPeriod} ${number}/${year}`}</Label>
  }
  if (validators.showSimplePeriod(bill)) {
    return (
      <View style={styles.row}>
        <Label {...title}>{`${year} - ${texts.periodLabel} ${number}`}</Label>
        <Label colorTheme="gray" variant="small">
          {formatInterval(period)}
        </Label>
      </View>
    )
  }
  if (temporalyDisabled) {
    // Names the period by the month its settlements end in: an end date of 28 February 2024 reads
    // 02/2024.
    const month = stringOrDash(writeDay(settlements?.end_date, 'MM/YYYY'))
    return <Label {...title}>{isNamed ? `${periodWord(period)} ${month}` : month}</Label>
  }
  // For the first two-month period of 2024, charged in its second of two settlements, the title
  // joins 2024, the bimester word and 1, and the line below counts 2 of 2.
  return (
    <View style={styles.row}>
      <View>
        <Label {...title}>{`${year} - ${periodWord(period)} ${number}`}</Label>
        <Label colorTheme="gray" variant="small">
          {[
            texts.settlement,
            stringOrDash(settlements?.current?.number),
            texts.ofPreposition,
            stringOrDash(settlements?.total_settlements),
          ].join(' ')}
        </Label>
      </View>
      <Help>{texts.periodTooltip}</Help>
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 12 },
})
