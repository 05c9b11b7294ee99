/*
 * Explains the two-month meter reading above the cards of the consumption tab: a heading with its
 * description, then one card per entry in the texts. The dates of the initial and the final
 * reading are worked out from the bill once per render and handed to each card's description
 * function, so the wording decides which of them are shown.
 */
import { StyleSheet, View } from 'react-native'

import { QVActionCard, QVLabel } from '@kit'

import { getReadingPeriod, READING_MOMENTS } from '../../record'
import type { SmartBill } from '../../types'
import { daysBetween, writeDay } from '../../writing'
import { useSummary } from '../context'

const getReadingDates = (bill: SmartBill) => {
  // A date that can't be written becomes an empty string, so that "undefined" never ends up inside
  // a sentence; totalDays has no such fallback and passes on what daysBetween returns. The start
  // goes without a year because the end carries it.
  const [start, end] = [READING_MOMENTS.INITIAL, READING_MOMENTS.FINAL].map(
    (moment) => getReadingPeriod(bill, moment).date,
  )
  return {
    formattedStartDate: writeDay(start, 'D [de] MMMM') ?? '',
    formattedEndDate: writeDay(end, 'D [de] MMMM [de] YYYY') ?? '',
    totalDays: daysBetween(start, end),
  }
}

/** That the meter is read every two months, and that each reading is paid in two bills. */
export function BimestralConsumption() {
  const { assets, bill, texts } = useSummary()
  const { cards, description, title } = texts.consumptions.bimestral
  const dates = getReadingDates(bill)
  return (
    <View style={styles.block}>
      <View style={styles.header}>
        <QVLabel accessibilityRole="header" variant="title3" weight="medium">
          {title}
        </QVLabel>
        <QVLabel colorTheme="gray">{description}</QVLabel>
      </View>
      {cards.map((card) => (
        <QVActionCard
          key={card.title}
          adornment={{
            type: 'icon',
            position: 'left',
            alignment: 'center',
            props: { name: card.icon, colorTheme: 'accent', shade: '04', size: 56 },
          }}
          BackgroundImage={assets.BackgroundVector}
          description={card.description(dates)}
          descriptionProps={{ variant: 'small', withMarkdown: true }}
          title={card.title}
          titleProps={{ variant: 'title3', weight: 'medium' }}
        />
      ))}
    </View>
  )
}

const styles = StyleSheet.create({
  block: { gap: 16 },
  header: { gap: 4 },
})
