/*
 * Lays out the contents of the drawer for one billing period as a scrolling list of cards. The
 * chosen type splits it in two: the carbon footprint gets rows made from calculated figures, all
 * others get the dates, the measured segments and what the type adds to them. Both branches end in
 * DrawerContentItem, which can also be used on its own for a single title and value.
 */
import type { ReactNode } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'

import type { ChartBar } from '@app/components/charts/billedPeriods'
import { AppColors } from '@app/components/theme/colors'
import { t, translate } from '@app/i18n'
import { numberFormatter } from '@app/i18n/numbers'
import { METRIC_UNITS, METRICS } from '@app/services/consumptionTypes'
import { QVIcon, QVLabel } from '@kit'
import { Surface } from '@kit/Surface'

import {
  type CarbonFootprintCoefficients,
  type CarbonFootprintFigures,
  getCarbonFootprintValues,
} from './carbonFootprint'

type ItemProps = {
  /** A text, or a whole row of its own. */
  title: ReactNode
  value?: string
  unit?: string
  /** The unit stands first, as in "$ 1.200". */
  isAmount?: boolean
  subtitle?: string
}

export function DrawerContentItem({ title, value, unit = '', isAmount = false, subtitle }: ItemProps) {
  // An amount puts the unit first: "$" and "1.200" give "$ 1.200". Else the unit follows, and the
  // trim removes the blank that an empty unit leaves. A missing or empty value stays as it is, so
  // a unit never stands alone.
  const text = isAmount ? `${unit} ${value}` : value && `${value} ${unit}`.trim()
  return (
    <Surface elevation={2} style={styles.item}>
      {typeof title === 'string' ? (
        <QVLabel variant="subtitle2" weight="bold">
          {title}
        </QVLabel>
      ) : (
        title
      )}
      <QVLabel variant="title3" weight="bold">
        {text}
      </QVLabel>
      <QVLabel colorTheme="gray">{subtitle}</QVLabel>
    </Surface>
  )
}

/**
 * Keyed by the name of a figure without its 'Annual' ending. A figure that isn't listed here is
 * shown as a plain heading with its text.
 */
const EQUIVALENCES: Partial<Record<string, { icon: string; text: string }>> = {
  treeCompensation: { icon: 'IconTree', text: 'ConsumptionHistory:treeCompensationTitle' },
  kmTraveled: { icon: 'IconCar', text: 'ConsumptionHistory:kmTraveledTitle' },
}

/** How one figure of the carbon footprint is told. */
export function getMappedValue(key: keyof CarbonFootprintFigures, text: string, periodTitle: string) {
  // Cuts off the ending that marks a yearly figure: 'kmTraveledAnnual' gives 'kmTraveled', and a
  // key without it stays whole. So one entry of EQUIVALENCES serves the period and the year.
  const [base = key] = key.split('Annual')
  const equivalence = EQUIVALENCES[base]
  // An equivalence puts the figure inside a translated sentence beside its icon. For the others,
  // key === base means that nothing was cut off, so the figure belongs to the period and takes its
  // title; else it gets the annual heading.
  const title = equivalence ? (
    <View style={styles.equivalence}>
      <QVIcon iconStyles={{ color: AppColors.dark05 }} name={equivalence.icon} size={40} />
      <QVLabel style={styles.sentence}>{translate(equivalence.text, { value: text })}</QVLabel>
    </View>
  ) : (
    <View>
      <QVLabel>{key === base ? periodTitle : t('ConsumptionHistory:annualFootprint')}</QVLabel>
      <QVLabel variant="title2">{text}</QVLabel>
    </View>
  )
  return { key, title, subtitle: '' }
}

const write = (value?: number) => numberFormatter(value).format('0,0.[00]')

type Props = {
  period: ChartBar
  /** The chosen option's id. */
  type: string
  initialDate?: string
  finalDate?: string
  /** What the period's bill was made of. */
  concepts?: { type: string; value: number }[]
  hiredPower: { value?: number }
  periodTitle: string
  /** Of the newest twelve periods, in kWh. */
  carbonFootprintAnnualValue: number
  carbonFootprintCoefficients?: CarbonFootprintCoefficients
}

function CarbonFootprint({
  period,
  periodTitle,
  carbonFootprintAnnualValue,
  carbonFootprintCoefficients,
}: Props) {
  // Only the first element of the result is used. An empty result leaves figures undefined, which
  // the next check turns into a single card saying that there is no data.
  const [figures] = getCarbonFootprintValues(
    period,
    carbonFootprintCoefficients,
    carbonFootprintAnnualValue,
    METRIC_UNITS[METRICS.CARBON_FOOTPRINT] ?? '',
  )
  if (!figures) return <DrawerContentItem title={t('Base:noData')} />
  // Object.entries widens the keys to string, hence the cast. The cards follow the order of the
  // properties in figures.
  const rows = Object.entries(figures) as [keyof CarbonFootprintFigures, string][]
  return rows.map(([key, text]) => {
    const { title, subtitle } = getMappedValue(key, text, periodTitle)
    return <DrawerContentItem key={key} subtitle={subtitle} title={title} />
  })
}

/**
 * The segments take their unit from the chosen type, but whether it goes in front is decided by
 * each segment's own type. The concepts of the bill are added for amounts only, and the hired
 * power for the power type only.
 */
function PeriodDetail({ period, type, initialDate, finalDate, concepts = [], hiredPower }: Props) {
  const unit = METRIC_UNITS[type]
  return (
    <>
      <DrawerContentItem title={t('ChartDetails:periodInitialDate')} value={initialDate} />
      <DrawerContentItem title={t('ChartDetails:periodFinalDate')} value={finalDate} />
      {period.values.map((segment) => (
        <DrawerContentItem
          key={segment.type}
          isAmount={segment.type === METRICS.AMOUNT}
          title={translate(`Graphics:detail_${segment.type}`)}
          unit={unit}
          value={write(segment.value)}
        />
      ))}
      {type === METRICS.AMOUNT &&
        concepts.map((concept) => (
          <DrawerContentItem
            key={concept.type}
            isAmount={concept.type === METRICS.AMOUNT}
            title={concept.type}
            unit="$"
            value={write(concept.value)}
          />
        ))}
      {type === METRICS.POWER && (
        <DrawerContentItem
          title={t('Graphics:detail_hired_power')}
          unit={unit}
          value={write(hiredPower.value)}
        />
      )}
    </>
  )
}

/** What a billing period of the history says about itself. */
export const DrawerContent = (props: Props) => (
  <ScrollView contentContainerStyle={styles.list}>
    {props.type === METRICS.CARBON_FOOTPRINT ? <CarbonFootprint {...props} /> : <PeriodDetail {...props} />}
  </ScrollView>
)

const styles = StyleSheet.create({
  list: { gap: 12, paddingVertical: 16 },
  item: { gap: 4, padding: 16, borderRadius: 5 },
  equivalence: { flexDirection: 'row', alignItems: 'center', padding: 8, gap: 16 },
  sentence: { flex: 1 },
})
