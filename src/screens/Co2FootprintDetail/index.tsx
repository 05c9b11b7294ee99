/*
 * Lists the footprint cards of one period and, if known, those of the year. The figures arrive as
 * route parameters and are turned into cards by `getFootprintCards`, once for each consumption.
 * `Card` then draws each as a large figure or as a sentence with an icon. If no card results, a
 * message takes the place of the list.
 */
import { ScrollView, StyleSheet } from 'react-native'

import { NoResultsWrapper } from '@app/components/NoResultsWrapper'
import { AppColors } from '@app/components/theme/colors'
import { t } from '@app/i18n'
import type { ScreenProps } from '@app/navigation/params'
import { QVIcon, QVLabel } from '@kit'
import { Surface } from '@kit/Surface'

import {
  annualTitle,
  type CarbonFootprintCoefficients,
  type FootprintCard,
  getFootprintCards,
} from './figures'

export type Co2FootprintDetailParams = {
  /** In kWh, as is the annual one. */
  currentConsumption: number
  /**
   * Left out or 0, no annual cards are made.
   */
  annualConsumption?: number
  /** Of the carbon figures. */
  unit: string
  /**
   * Each factor may be missing on its own, which removes just the card that needs it.
   */
  carbonFootprint?: Partial<CarbonFootprintCoefficients>
  periodLabel: string
  title?: string
}

/**
 * Registers the route's parameters with the app's navigation types, so `ScreenProps` can find them
 * by name.
 */
declare module '@app/navigation/params' {
  interface RouteParams {
    Co2FootprintDetail: Co2FootprintDetailParams
  }
}

/**
 * The presence of `icon` tells the two kinds of card apart, and TypeScript narrows the union by
 * the same test.
 */
const Card = (card: FootprintCard) => (
  <Surface elevation={2} style={'icon' in card ? styles.row : styles.figure}>
    {'icon' in card ? (
      <>
        <QVIcon iconStyles={{ color: AppColors.dark05 }} name={card.icon} size={40} />
        <QVLabel style={styles.sentence}>{card.sentence}</QVLabel>
      </>
    ) : (
      <>
        <QVLabel weight="bold">{card.title}</QVLabel>
        <QVLabel variant="title1">{card.figure}</QVLabel>
      </>
    )}
  </Surface>
)

/** What a consumption means for the climate, in things of every day. */
export function Co2FootprintDetail({ route: { params } }: ScreenProps<'Co2FootprintDetail'>) {
  const { annualConsumption, carbonFootprint, currentConsumption, periodLabel, unit } = params
  // The period's cards come before the year's. Their keys begin with the title, so `periodLabel`
  // has to differ from the annual title for the keys to stay unique.
  const cards = [
    ...getFootprintCards(currentConsumption, carbonFootprint, unit, periodLabel),
    ...(annualConsumption ? getFootprintCards(annualConsumption, carbonFootprint, unit, annualTitle()) : []),
  ]
  return (
    <NoResultsWrapper error={cards.length === 0} message={t('ConsumptionHistory:noResults')}>
      <ScrollView contentContainerStyle={styles.list}>
        {cards.map((card) => (
          <Card {...card} key={card.key} />
        ))}
      </ScrollView>
    </NoResultsWrapper>
  )
}

const styles = StyleSheet.create({
  list: { gap: 16, padding: 16, paddingBottom: 32 },
  figure: { alignItems: 'center', gap: 4, padding: 24, borderRadius: 5 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 16, padding: 24, borderRadius: 5 },
  sentence: { flex: 1 },
})
