/*
 * Explains the bill's rate in up to three cards: where the consumption falls among the rate's
 * categories, what the rate charges, and a piece of advice. The stages, texts and links come from
 * the config, while the category, the purchased rate and the charges come from the bill's client.
 * The category shown is the one the bill states; it isn't worked out from the consumption, which
 * just places the pointer on the graph.
 */
import { StyleSheet, View } from 'react-native'

import { stringCompare } from '@common/collections'
import { QVLabel, QVStatus, SeparatorBar, useTheme } from '@kit'

import { Card, Cards } from '../../components/Card'
import { Label } from '../../components/Label'
import { ExternalLink } from '../../components/links'
import { Magnitude } from '../../components/Magnitude'
import { NumberWithSuperIndex } from '../../components/NumberWithSuperIndex'
import { type StepProps, useSmartBill } from '../../context'
import { ENERGY_TYPES, getCurrentConsumption, getCurrentPeriod } from '../../record'
import type { SmartBill } from '../../types'
import { DASH, stringOrDash } from '../../writing'
import { getSubRateStages } from './geometry'
import { RateStagesGraph } from './RateStagesGraph'

/**
 * Compared with the concept of the bill's charges, so these are data to match and not texts to
 * translate.
 */
export const CHARGE_TYPES = { FIXED: 'cargo fijo', VARIABLE: 'cargo variable' } as const

/**
 * Takes the first charge whose concept matches. A missing client, rate or list, or no match, gives
 * undefined, and the charge's row is still drawn.
 */
const getCharge = ({ client }: SmartBill, type: string) =>
  client?.rate?.charges?.find(({ concept }) => stringCompare(concept, type))?.amount

/**
 * Calls a hook inside its template, so it has to be rendered as a component and not called as a
 * plain function.
 */
const CategoryLabel = ({ category }: { category?: string }) => (
  <QVStatus withoutIcon labelProps={{ variant: 'small', weight: 'semibold' }} style={PILL}>
    {`${useSmartBill().config.texts.category} ${stringOrDash(category)}`}
  </QVStatus>
)

/** Where the bill's consumption stands among those that the rate tells apart. */
function CategoryByConsumption({ bill }: StepProps) {
  const { rateStages = [], texts } = useSmartBill().config
  // The current consumption, where ConsumptionData writes the period's total.
  const { unit, value } = getCurrentConsumption(getCurrentPeriod(bill), ENERGY_TYPES.ACTIVE)
  // The graph needs a value and at least one stage, while the rows below it are drawn even without
  // a value. Rounding comes before placing: 150.4 becomes 150 and stays in a category that ends at
  // 150, and -3.2 becomes 0. The rows run through the categories of all stages as one list, so
  // just the very first shows its upper end. Ranges of 0 to 150 and 150 to 400 read as up to 150
  // and more than 150.
  return (
    <Card title={texts.categoryByConsumptionTitle}>
      <View style={styles.center}>
        <QVLabel colorTheme="gray" variant="small">
          {texts.categoryDefinition}
        </QVLabel>
        <CategoryLabel category={bill.client?.rate?.category} />
      </View>
      {value === undefined || rateStages.length === 0 ? null : (
        <RateStagesGraph rateStages={rateStages} unit={unit} value={Math.max(Math.round(value), 0)} />
      )}
      {getSubRateStages(rateStages).map(({ category, color, name, range: [from, to] }, index) => (
        <View key={category} style={styles.row}>
          <View style={styles.stage}>
            <QVLabel style={[styles.name, color ? { color } : undefined]} variant="small" weight="bold">
              {name}
            </QVLabel>
            <QVLabel variant="small">
              {index === 0 ? texts.consumptionUpTo : texts.consumptionMoreThan}
            </QVLabel>
          </View>
          <Magnitude colorTheme="dark" unit={unit} value={index === 0 ? to : from} variant="body" />
        </View>
      ))}
    </Card>
  )
}

function BillRate({ bill }: StepProps) {
  const { externalLinks, formatters, texts, validators } = useSmartBill().config
  // The fallback object lets a bill without a client or rate through, with all three undefined.
  const { category, description, purchased } = bill.client?.rate ?? {}
  // The titles are also the keys of the rows, so they must differ from each other.
  const charges = [
    { title: texts.fixedCharge, amount: getCharge(bill, CHARGE_TYPES.FIXED) },
    { title: texts.variableCharge, amount: getCharge(bill, CHARGE_TYPES.VARIABLE) },
  ]
  // The rate's name is formatted from the purchased rate and the category together, so if either
  // is missing or empty a dash takes its place.
  return (
    <Card title={texts.billRateTitle}>
      <View style={styles.center}>
        <QVLabel colorTheme="gray" variant="small">
          {texts.purchasedRateTitle}
        </QVLabel>
        <Label colorTheme="accent" variant="title1" weight="semibold">
          {purchased}
        </Label>
        {validators.showRateDescription(bill) ? <QVLabel colorTheme="accent">{description}</QVLabel> : null}
        <CategoryLabel category={category} />
        <ExternalLink url={externalLinks.purchasedRateErrorLink}>{texts.purchasedRateError}</ExternalLink>
      </View>
      <SeparatorBar />
      <QVLabel weight="semibold">
        {`${texts.billRatePrices} ${purchased && category ? formatters.rateFormatter(purchased, category) : DASH}`}
      </QVLabel>
      {charges.map(({ amount, title }) => (
        <View key={title} style={styles.row}>
          <QVLabel colorTheme="gray" variant="small">
            {title}
          </QVLabel>
          <NumberWithSuperIndex weight="semibold">{amount}</NumberWithSuperIndex>
        </View>
      ))}
      <View style={styles.center}>
        <ExternalLink url={externalLinks.ratesTableLink}>{texts.seeRatesTable}</ExternalLink>
      </View>
    </Card>
  )
}

function Advice() {
  const { assets, config } = useSmartBill()
  const { rateAdviceText, rateAdviceTitle } = config.texts
  const { Palette } = useTheme()
  // A title without a text, or the reverse, would make half a card, so both are required. The
  // hooks are called above, before this return.
  if (!rateAdviceText || !rateAdviceTitle) return null
  return (
    <View style={[styles.advice, { backgroundColor: Palette.accent['01'] }]}>
      <View style={styles.adviceTitle}>
        <assets.IdeaIcon height={28} width={28} />
        <QVLabel colorTheme="accent" variant="subtitle1" weight="semibold">
          {rateAdviceTitle}
        </QVLabel>
      </View>
      <QVLabel>{rateAdviceText}</QVLabel>
    </View>
  )
}

/** Which rate and category this bill was charged with, and why. */
export const RatesDefinition = ({ bill }: StepProps) => (
  <Cards>
    <CategoryByConsumption bill={bill} />
    <BillRate bill={bill} />
    <Advice />
  </Cards>
)

/**
 * Set once at module level, so every CategoryLabel gets the same object on each render.
 */
const PILL = { container: { borderRadius: 20 } }

/**
 * The minimum width lines up the phrases that follow names shorter than it.
 */
const styles = StyleSheet.create({
  center: { alignItems: 'center', gap: 8 },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 12 },
  stage: { flexDirection: 'row', flexShrink: 1 },
  name: { minWidth: 32 },
  advice: { gap: 12, padding: 16, borderRadius: 12 },
  adviceTitle: { flexDirection: 'row', alignItems: 'center', gap: 12 },
})
