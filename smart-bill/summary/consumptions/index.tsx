/*
 * Builds the consumption tab from the bill and the tenant's configuration. The explanation of the
 * two-month reading depends on the bill alone and comes first, outside the configurable part.
 * Below the tab's heading, the layout decides which cards appear and in what order.
 */
import { StyleSheet, View } from 'react-native'

import { QVLabel } from '@kit'

import { getCurrentPeriod, isBimonthly } from '../../record'
import { useSummary } from '../context'
import type { LayoutEntry } from '../layout'
import { Billing } from './Billing'
import { BimestralConsumption } from './BimestralConsumption'
import { CurrentConsumption } from './CurrentConsumption'
import type { ProgressBarConcept } from './limits'
import { ProgressBarCard } from './ProgressBarCard'

type Props = {
  layout: readonly LayoutEntry[]
  periodSpan: string
  progressBarConcept: readonly ProgressBarConcept[]
}

/** How the consumption was measured, and how it is billed. */
export function Consumptions({ layout, periodSpan, progressBarConcept }: Props) {
  const { bill, texts } = useSummary()
  // The keys have to match the names used in the layout. The values are functions, so a card's
  // element is made only once its entry turns out to be enabled.
  const cards = new Map([
    ['Billing', () => <Billing periodSpan={periodSpan} />],
    ['CurrentConsumption', () => <CurrentConsumption />],
    ['ProgressBarCard', () => <ProgressBarCard concepts={progressBarConcept} />],
  ])
  return (
    <View style={styles.tab}>
      {isBimonthly(getCurrentPeriod(bill)) ? <BimestralConsumption /> : null}
      <View style={styles.header}>
        <QVLabel accessibilityRole="header" variant="title3" weight="medium">
          {texts.consumptions.title}
        </QVLabel>
        <QVLabel colorTheme="gray">{texts.consumptions.description}</QVLabel>
      </View>
      {layout.map(({ enabled, name }) => {
        // A disabled entry and a name without a card both end as undefined and draw nothing, so an
        // unknown name in the configuration does no harm to the other cards.
        const Card = enabled ? cards.get(name) : undefined
        return Card ? <View key={name}>{Card()}</View> : null
      })}
    </View>
  )
}

const styles = StyleSheet.create({ tab: { gap: 24 }, header: { gap: 4 } })
