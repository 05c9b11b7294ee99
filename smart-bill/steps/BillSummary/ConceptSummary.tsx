/*
 * Shows what each concept adds to the bill, as a list with bars or as a pie with a legend. Every
 * concept first gets a colour and its share of the total; the rows and the pie then draw from the
 * same shares, so colours agree between the views. When shares would make no sense, the
 * percentages, the bars, the pie and the switch all go, and a plain list of amounts remains.
 */
import { StyleSheet, View } from 'react-native'
import Svg, { G, Path } from 'react-native-svg'

import { arc, pie } from 'd3-shape'

import { QVIcon, QVLabel, type KitTheme, Touchable, useTheme, useTogglableState } from '@kit'

import { Card } from '../../components/Card'
import { NumberWithSuperIndex } from '../../components/NumberWithSuperIndex'
import { type StepProps, useSmartBill } from '../../context'
import type { ExplainedConcept } from '../../types'

/**
 * The drawing is 2 × 70 + 20 = 160 on each side with its centre at 80, which leaves a margin of 10
 * around the circle.
 */
const RADIUS = 70

/**
 * `ratio` is a fraction of 1, kept to three decimals.
 */
type Share = ExplainedConcept & { color: string; isPrimary: boolean; ratio: number }

/** By their place on the bill, from the strongest to the faintest. */
const getColors = ({ Palette }: KitTheme): string[] => [
  Palette.accent['04'],
  Palette.neutral['03'],
  Palette.information['03'],
  Palette.warning['03'],
  Palette.gray['02'],
]

/**
 * Colours go by position before anything is filtered out, so hiding a concept of 0 doesn't shift
 * those of the others. They start again after the fifth. A concept of 250 in a total of 1200 gets
 * 0.208, shown as 20.8%; a missing or zero total gives 0 instead of a division by zero.
 */
function getShares({ detail }: StepProps['bill'], colors: readonly string[]): Share[] {
  const { concepts = [], total_amount: total } = detail ?? {}
  return concepts.map((concept, index) => ({
    ...concept,
    color: colors[index % colors.length] ?? '',
    isPrimary: index === 0,
    ratio: total ? Math.round((concept.total / total) * 1000) / 1000 : 0,
  }))
}

/** The whole circle, the largest concept first. */
function PieChart({ shares }: { shares: readonly Share[] }) {
  const drawArc = arc<{ startAngle: number; endAngle: number }>().innerRadius(0).outerRadius(RADIUS)
  // Angles come from the amounts and not from the rounded ratios, so the slices always close the
  // circle. d3 sorts by descending value unless told otherwise; the spread makes the mutable array
  // its types ask for.
  const slices = pie<Share>().value(({ total }) => total)([...shares])
  return (
    <Svg height={2 * RADIUS + 20} style={styles.pie} width={2 * RADIUS + 20}>
      <G x={RADIUS + 10} y={RADIUS + 10}>
        {slices.map(({ data, ...slice }) => (
          <Path key={data.title} d={drawArc(slice) ?? ''} fill={data.color} />
        ))}
      </G>
    </Svg>
  )
}

/**
 * Both icons belong to a single button, and its label names the view that a press leads to, not
 * the one on screen.
 */
function ViewSwitch({ isList, onPress }: { isList: boolean; onPress: () => void }) {
  const { texts } = useSmartBill().config
  const { Palette } = useTheme()
  const views = [
    { icon: 'IconList', isSelected: isList },
    { icon: 'IconChartPie', isSelected: !isList },
  ]
  return (
    <Touchable
      accessibilityLabel={isList ? texts.showAsChart : texts.showAsList}
      hitSlop={8}
      style={[styles.switch, { backgroundColor: Palette.light['03'] }]}
      onPress={onPress}
    >
      {views.map(({ icon, isSelected }) => (
        <View key={icon} style={[styles.slot, isSelected && { backgroundColor: Palette.accent['04'] }]}>
          <QVIcon colorTheme={isSelected ? 'light' : 'gray'} name={icon} size={20} />
        </View>
      ))}
    </Touchable>
  )
}

/** What was charged, each concept as a share of the bill. */
export function ConceptSummary({ bill }: StepProps) {
  const { formatters, showZeroConcepts, texts } = useSmartBill().config
  const theme = useTheme()
  // Opens as a list; the choice is kept here because both the switch and the rows depend on it.
  const [isList, toggle] = useTogglableState(true)
  const shares = getShares(bill, getColors(theme))
  // Without a total there are no shares; those of one that a credit has lowered would add up to more than the whole.
  const hasShares = (bill.detail?.total_amount ?? 0) > 0 && shares.every(({ total }) => total >= 0)
  // Checks `hasShares` again, so a chosen pie gives way to the list if the bill changes to one
  // without shares.
  const isPie = !isList && hasShares
  // Concepts of 0 appear only in the list, and only if the tenant wants them, since they have no
  // slice to refer to. A bar's width is a part of the concept's column, not of the whole card.
  return (
    <Card
      action={hasShares ? <ViewSwitch isList={isList} onPress={toggle} /> : undefined}
      title={texts.billedConceptsTitle}
    >
      {isPie ? <PieChart shares={shares} /> : null}
      {shares
        .filter(({ total }) => total || (showZeroConcepts && !isPie))
        .map(({ color, isPrimary, ratio, title, total }, index) => (
          <View key={`${title}-${index}`} style={styles.row}>
            <View style={styles.concept}>
              <View style={styles.title}>
                {isPie ? <View style={[styles.reference, { backgroundColor: color }]} /> : null}
                <QVLabel style={styles.text} weight={isPrimary ? 'semibold' : undefined}>
                  {title}
                </QVLabel>
              </View>
              {hasShares ? (
                <QVLabel
                  colorTheme="gray"
                  variant="small"
                >{`${formatters.percentageFormatter(ratio)}%`}</QVLabel>
              ) : null}
              {hasShares && !isPie ? (
                <View style={[styles.bar, { backgroundColor: color, width: `${ratio * 100}%` }]} />
              ) : null}
            </View>
            <NumberWithSuperIndex colorTheme="accent" variant="subtitle1" weight="semibold">
              {total}
            </NumberWithSuperIndex>
          </View>
        ))}
    </Card>
  )
}

/**
 * A slot is 20 + 2 × 8 = 36 wide, so a radius of 18 makes it a circle; the switch adds its padding
 * of 2 to reach 20.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'space-between', gap: 16 },
  concept: { flex: 1, gap: 4 },
  title: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  text: { flexShrink: 1 },
  reference: { width: 10, height: 10, borderRadius: 5 },
  bar: { height: 8, borderRadius: 4 },
  pie: { alignSelf: 'center' },
  switch: { flexDirection: 'row', padding: 2, borderRadius: 20 },
  slot: { padding: 8, borderRadius: 18 },
})
