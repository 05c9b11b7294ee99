/*
 * Compares the bill's consumption with that of a year before, first as a table and then as a
 * percentage with a sentence. ConsumptionComparison gets the percentage from getSavingsPercentage
 * and words it in describe, while ComparisonTable works out its rows from the bill on its own. The
 * step ends with a way to the consumption simulator, either the ConsumptionAdvice card or a
 * banner.
 */
import { StyleSheet, View } from 'react-native'

import { QVButton, QVLabel, useTheme } from '@kit'

import { Cards } from '../../components/Card'
import { Banner, ExternalLink, openPage } from '../../components/links'
import { PercentageComparison } from '../../components/PercentageComparison'
import { type StepProps, useSmartBill } from '../../context'
import { getCurrentPeriod, getSavingsPercentage } from '../../record'
import { ComparisonTable } from './ComparisonTable'

/** Leads customers who want to consume less to the simulator. */
function ConsumptionAdvice() {
  const { assets, config } = useSmartBill()
  const { externalLinks, texts } = config
  const { Palette } = useTheme()
  return (
    <View style={[styles.advice, { backgroundColor: Palette.accent['01'] }]}>
      <View style={styles.title}>
        <assets.IdeaIcon height={28} width={28} />
        <QVLabel colorTheme="accent" variant="subtitle1" weight="semibold">
          {texts.consumptionAdviceQuestion}
        </QVLabel>
      </View>
      <QVLabel>{texts.consumptionAdvice}</QVLabel>
      <QVButton colorTheme="primary" onPress={() => openPage(externalLinks.consumptionSimulatorLink)}>
        {texts.goToConsumptionSimulator}
      </QVButton>
    </View>
  )
}

/** The bill's period beside the same one a year before. */
export function ConsumptionComparison({ bill, temporalyDisabled = false }: StepProps) {
  const { assets, config } = useSmartBill()
  const { externalLinks, formatters, texts, validators } = config
  const period = getCurrentPeriod(bill)
  // Positive when less was consumed than a year before, as describe shows by pairing it with
  // texts.down. Undefined leaves the percentage out, while 0 is still shown with its own text.
  const savings = getSavingsPercentage(period)
  // False as well when the settlements are missing, in which case the sentence speaks of the
  // bimester.
  const isOnlySettlement = period.settlements?.total_settlements === 1

  // The word carries the direction, so the number is written without its sign: -12 gives texts.up,
  // texts.yourConsumption, the formatted 12 with a percent sign, and the closing words about last
  // year. Zero returns early because neither up nor down would fit it.
  const describe = (percentage: number) =>
    percentage === 0
      ? texts.withoutVariation
      : [
          percentage > 0 ? texts.down : texts.up,
          texts.yourConsumption,
          `${formatters.numberFormatter(Math.abs(percentage))}%`,
          isOnlySettlement ? texts.lastYearComparison : texts.lastYearBimesterComparison,
        ].join(' ')

  // The weather credit appears under the same condition on the two temperatures with which
  // getComparisonRows adds the temperature row. Change both together, or the credit and the row
  // will part.
  return (
    <Cards>
      <ComparisonTable bill={bill} temporalyDisabled={temporalyDisabled} />
      {bill.current_period_avg_temperature && bill.previous_period_avg_temperature ? (
        <View style={styles.credit}>
          <QVLabel colorTheme="gray" variant="small">
            {texts.weatherInfo}
          </QVLabel>
          <ExternalLink url={externalLinks.weatherstackLink}>{texts.weatherstack}</ExternalLink>
        </View>
      ) : null}
      {savings === undefined || temporalyDisabled ? null : (
        <PercentageComparison savings={savings} sentence={describe(savings)} />
      )}
      {isOnlySettlement && !validators.showBanner ? (
        <ConsumptionAdvice />
      ) : (
        <Banner
          image={assets.ConsumptionSimulatorBanner}
          label={texts.goToConsumptionSimulator}
          url={externalLinks.consumptionSimulatorBannerLink}
        />
      )}
    </Cards>
  )
}

/**
 * The negative margin of the credit draws it closer to the table above, whose temperature row it
 * belongs to.
 */
const styles = StyleSheet.create({
  credit: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', marginTop: -8 },
  advice: { gap: 12, padding: 16, borderRadius: 12 },
  title: { flexDirection: 'row', alignItems: 'center', gap: 12 },
})
