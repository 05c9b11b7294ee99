/*
 * Shows the rate of a bill, a bar for its consumption, the charges and up to two links. The
 * period's monthly consumption and the category named by the bill decide the stage, and nearly
 * everything else follows from it. Small demands get a bar divided into stages, and other rates
 * get a bar against a limit, so the two never appear together. The arithmetic is left to the rate
 * helpers, while this code picks what to draw and which text goes with it.
 */
import { useId } from 'react'
import { StyleSheet, View } from 'react-native'
import Svg, { Defs, LinearGradient, Rect, Stop } from 'react-native-svg'

import { withCapital } from '@common/text'
import { QVButton, QVDataElement, QVLabel, SeparatorBar, Surface, useTheme } from '@kit'

import { openPage } from '../../components/links'
import { getCurrentPeriod, getMonthlyConsumption, isBimonthly } from '../../record'
import { DASH } from '../../writing'
import { useBillCard } from '../context'
import { useDebounced } from '../useDebounced'
import { LimitBar } from './LimitBar'
import { findStage, getCurrentRate, getFilledShare, getLimit, isSmallDemand, type Stage } from './rate'

/** From cheap to dear. */
const GRADIENT = ['#30E3A2', '#EFC73C', '#EC574D']
const BAR_HEIGHT = 9

type StageBarProps = { stages: readonly Stage[]; stage?: Stage; consumption?: number }

/**
 * The gradient is painted over the full width and a plain cover then hides the part not reached,
 * so a colour keeps its place whatever the consumption. Names key the segments and labels, so they
 * must differ between stages.
 */
function StageBar({ stages, stage, consumption }: StageBarProps) {
  const { Palette } = useTheme()
  // An SVG fill finds its gradient by id, so two bars with the same id could pick up each other's.
  const gradient = useId()
  // With stages 0 to 150, 150 to 400 and 400 onwards, a consumption of 275 is halfway through the
  // second: (1 + 0.5) / 3 = 0.5, so the cover starts at 50%.
  const filled = getFilledShare(stages, stage, consumption)
  return (
    <View>
      <View style={styles.bar}>
        <Svg height={BAR_HEIGHT} width="100%">
          <Defs>
            <LinearGradient id={gradient} x1="0" x2="1">
              {GRADIENT.map((color, index) => (
                <Stop key={color} offset={index / (GRADIENT.length - 1)} stopColor={color} />
              ))}
            </LinearGradient>
          </Defs>
          <Rect fill={`url(#${gradient})`} height={BAR_HEIGHT} width="100%" />
        </Svg>
        <View style={[styles.rest, { left: `${filled * 100}%`, backgroundColor: Palette.light['04'] }]} />
        <View style={styles.separators}>
          {stages.map(({ name }, index) => (
            <View
              key={name}
              style={[styles.segment, index > 0 && [styles.separator, { borderColor: Palette.light['01'] }]]}
            />
          ))}
        </View>
      </View>
      <View style={styles.names}>
        {stages.map(({ name }) => (
          <QVLabel key={name} colorTheme="gray" style={styles.name} variant="xsmall">
            {name}
          </QVLabel>
        ))}
      </View>
    </View>
  )
}

/**
 * Either link may be lacking, and its button is then left out. BillingTab passes no seeBillLink.
 */
type Props = { stages: readonly Stage[]; ratesTableLink?: string; seeBillLink?: string }

/** The rate of the bill, how far its consumption reaches, and what is charged for it. */
export function RateCard({ stages, ratesTableLink, seeBillLink }: Props) {
  const { bill, formatters, handlers, texts } = useBillCard()
  // The texts that need a value or belong to a link are taken out by name; labels keeps the rest.
  const { limitRateValueLabel, seeBill, seeRatesTable, startRateValueLabel, ...labels } = texts.billing.rate
  const track = useDebounced(handlers.trackRedirectionToExternalLink)
  const { Palette } = useTheme()
  // The charges are later sorted into a copy, so the bill's own array keeps its order. The sort is
  // stable: A with lines, B without and C with lines come out as B, A, C.
  const { category, charges = [], purchased } = bill.client?.rate ?? {}
  const period = getCurrentPeriod(bill)
  // May be undefined. The stage bar then counts it as 0, and so does the limit bar.
  const value = getMonthlyConsumption(period)
  // A category that matches a stage's name wins over the consumption. Otherwise the first stage
  // whose end reaches the consumption is taken, so the stages must come in ascending order.
  const stage = findStage(stages, value, category)
  // A rate with no purchased name doesn't count as a small demand, so it takes the path of the
  // limit.
  const hasStages = isSmallDemand(purchased) && stages.length > 0
  // For larger demands the end of the stage serves as the limit. Without a stage, or with an open
  // one, there is no limit and no bar.
  const limit = isSmallDemand(purchased) ? undefined : getLimit(stage)
  // Drops a link that lacks its address or its label, and leaves both as plain strings for the
  // buttons.
  const links = [
    { address: ratesTableLink, label: seeRatesTable },
    { address: seeBillLink, label: seeBill },
  ].flatMap(({ address, label }) => (address && label ? [{ address, label }] : []))

  // An open stage is told by its start and a closed one by its end: 400 to "Infinity" gives the
  // start label with 400, and 150 to 400 the limit label with 400.
  const describeStage = () => {
    if (!hasStages || !stage) return labels.yourRate
    const [from, to] = stage.range
    return to === 'Infinity'
      ? startRateValueLabel({ startRateValue: from })
      : limitRateValueLabel({ limitRateValue: to })
  }
  // The page opens at each press, while the report of it goes through the debounce.
  const open = (link: string) => {
    track(link)
    openPage(link)
  }

  return (
    <Surface style={styles.card}>
      <View style={styles.padded}>
        <View>
          <QVLabel accessibilityRole="header" variant="title3" weight="medium">
            {labels.title}
          </QVLabel>
          <QVLabel colorTheme="gray" variant="small">
            {labels.helpText}
          </QVLabel>
        </View>
        {hasStages ? <StageBar consumption={value} stage={stage} stages={stages} /> : null}
        {limit === undefined ? null : <LimitBar consumption={value ?? 0} limit={limit} />}
        <View style={styles.figures}>
          <View>
            <QVLabel variant="title3" weight="medium">
              {getCurrentRate(purchased, stage?.name ?? category) || DASH}
            </QVLabel>
            <QVLabel colorTheme="gray" variant="small">
              {describeStage()}
            </QVLabel>
          </View>
          <View style={styles.end}>
            <QVLabel variant="title3" weight="medium">
              {`${formatters.numberFormatter(value) ?? 0} ${labels.unit}`}
            </QVLabel>
            <QVLabel colorTheme="gray" variant="small">
              {(isBimonthly(period) && labels.yourMonthlyConsumption) || labels.yourConsumption}
            </QVLabel>
          </View>
        </View>
      </View>
      {/* Those with parts of their own come last. */}
      {charges
        .toSorted((one, other) => Number(Boolean(one.lines?.length)) - Number(Boolean(other.lines?.length)))
        .map(({ amount, concept, lines = [] }, position) => (
          <QVDataElement
            key={position}
            Data={formatters.formatAmount(amount) || DASH}
            dataProps={{ weight: 'medium' }}
            style={[styles.charge, { borderColor: Palette.light['04'] }]}
            title={withCapital(concept)}
            titleProps={{ colorTheme: 'dark' }}
          >
            {lines.length > 0
              ? lines.map((line, index) => (
                  <QVDataElement
                    key={`${line.title}-${index}`}
                    Data={formatters.formatAmount(line.amount) || DASH}
                    paddingVertical="small"
                    title={line.title ?? DASH}
                  />
                ))
              : undefined}
          </QVDataElement>
        ))}
      {links.map(({ address, label }) => (
        <View key={label}>
          <SeparatorBar />
          <QVButton
            accessibilityRole="link"
            Icon="IconChevronRight"
            iconPlacement="right"
            size="large"
            variant="text"
            onPress={() => open(address)}
          >
            {label}
          </QVButton>
        </View>
      ))}
    </Surface>
  )
}

/**
 * The card has no padding of its own, so that the lines between charges and links run from edge to
 * edge; padded brings it back for the upper part.
 */
const styles = StyleSheet.create({
  card: { borderRadius: 12, overflow: 'hidden' },
  padded: { gap: 16, padding: 16 },
  bar: { height: BAR_HEIGHT, borderRadius: BAR_HEIGHT, overflow: 'hidden' },
  rest: { position: 'absolute', top: 0, bottom: 0, right: 0 },
  separators: { ...StyleSheet.absoluteFill, flexDirection: 'row' },
  segment: { flex: 1 },
  separator: { borderLeftWidth: 2 },
  names: { flexDirection: 'row', marginTop: 4 },
  name: { flex: 1, textAlign: 'center' },
  figures: { flexDirection: 'row', justifyContent: 'space-between', gap: 16 },
  end: { alignItems: 'flex-end' },
  charge: { paddingHorizontal: 16, borderTopWidth: 1 },
})
