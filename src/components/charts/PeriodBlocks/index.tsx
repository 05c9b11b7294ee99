/** What stands below a smart meter's chart: the figure of the chosen period or day, and the way to its details. */
import dayjs from 'dayjs'
import { StyleSheet, View } from 'react-native'

import { AppColors } from '@app/components/theme/colors'
import {
  COMPLETE_DATE,
  type ConsumptionMetric,
  DAY_MONTH_DATE,
  METRIC_UNITS,
  METRICS,
} from '@app/services/consumptionTypes'
import { QVIcon, QVLabel } from '@kit'
import { Surface } from '@kit/Surface'

import { getPeriodData } from '../functions'
import { writeQuantity } from '../smartHistory'
import { DetailLink } from './DetailLink'

export { DetailLink } from './DetailLink'

/**
 * Shared by the cards here, which gather both props in a rest object and pass them to Link
 * untouched.
 */
type LinkProps = { onGoToDetail?: () => void; withoutGoToDetail?: boolean }

/**
 * Only withoutGoToDetail removes the link; a missing handler still leaves it visible.
 */
const Link = ({ onGoToDetail, withoutGoToDetail = false }: LinkProps) =>
  withoutGoToDetail ? null : <DetailLink onPress={onGoToDetail} />

type TotalProps = LinkProps & { title: string; amount: number; unit: string }

/**
 * The title and the amount come ready from the caller; the amount is only written out with its
 * unit here.
 */
export const DayChartDetail = ({ title, amount, unit, ...link }: TotalProps) => (
  <Surface elevation={2} style={styles.card}>
    <View style={styles.total}>
      <QVLabel colorTheme="gray" variant="subtitle2">
        {title}
      </QVLabel>
      <QVLabel colorTheme="neutral" shade="04" variant="title3" weight="semibold">
        {writeQuantity(amount, unit)}
      </QVLabel>
    </View>
    <Link {...link} />
  </Surface>
)

type CarbonProps = { currentPeriod: string; currentConsumption: number; onGoToDetail: () => void }

/**
 * Passes no withoutGoToDetail, so the link is part of this card in every case. A metric without a
 * unit is written with an empty one.
 */
export const CoFootprintPeriodDetail = ({ currentPeriod, currentConsumption, onGoToDetail }: CarbonProps) => (
  <DayChartDetail
    amount={currentConsumption}
    title={currentPeriod}
    unit={METRIC_UNITS[METRICS.CARBON_FOOTPRINT] ?? ''}
    onGoToDetail={onGoToDetail}
  />
)

/** The smaller figure as a percentage of the larger one. */
export const getPercentage = (one: number, other: number): number => {
  // Sorting the two first keeps the quotient at 1 or below, whichever comes first: 4 and 5 give
  // 80, and so do 5 and 4. A negative smaller figure counts as 0, and a larger one of 0 or less
  // gives 0 instead of a division by zero.
  const [smaller, larger] = one > other ? [other, one] : [one, other]
  return larger > 0 ? (Math.max(0, smaller) / larger) * 100 : 0
}

/**
 * Colours the track behind the fill when the hired power is exceeded, so the uncovered rest of the
 * bar is the excess.
 */
const EXCESS_COLOR = '#FF9B00'

type PowerProps = LinkProps & { currentConsumption?: ConsumptionMetric[] }

/** The period's highest power beside the hired one. */
export function PowerPeriodChartDetail({ currentConsumption, ...link }: PowerProps) {
  // A missing figure becomes 0, which below means that no hired power is known: the bar and its
  // caption are left out.
  const hired = getPeriodData(currentConsumption, METRICS.POWER, 'purchased_power') ?? 0
  const highest = getPeriodData(currentConsumption, METRICS.POWER, 'daily_max') ?? 0
  // Here the value is read as a date, the day of the highest power, and not as an amount. It stays
  // undefined when the metric, its values or this type is missing.
  const day = currentConsumption
    ?.find(({ metric }) => metric === METRICS.POWER)
    ?.values?.find(({ type }) => type === 'daily_argmax')?.value
  // Without a day the result is an empty string, because dayjs would otherwise write out an
  // invalid date.
  const writeDay = (pattern: string) => (day ? dayjs(String(day)).format(pattern) : '')
  // The first condition matters: with an unknown hired power of 0, every positive maximum would
  // count as exceeded. With 4 hired and a maximum of 5, the fill takes 80% in the hired colour and
  // the remaining 20% shows the excess. With 5 hired and a maximum of 4 the fill is again 80%, but
  // the rest has the neutral colour.
  const isExceeded = hired > 0 && highest > hired
  // Worked out in either case, but it means something only when isExceeded holds, and it is shown
  // only there.
  const excess = writeQuantity(highest - hired, 'kW')
  // Filtering out the empty day also drops the separator, leaving just the first text.
  const title = ['Máxima potencia', writeDay(DAY_MONTH_DATE)].filter(Boolean).join(' | ')

  return (
    <Surface elevation={2} style={styles.card}>
      <View style={styles.power}>
        <View style={styles.ends}>
          <QVLabel colorTheme={isExceeded ? 'warning' : 'neutral'} shade="04" weight="semibold">
            {title}
          </QVLabel>
          <QVLabel
            colorTheme={isExceeded ? 'warning' : 'neutral'}
            shade="04"
            variant="subtitle1"
            weight="semibold"
          >
            {writeQuantity(highest, 'kW')}
          </QVLabel>
        </View>
        {hired > 0 ? (
          <>
            <View style={[styles.track, { backgroundColor: isExceeded ? EXCESS_COLOR : AppColors.light04 }]}>
              <View
                style={[
                  styles.fill,
                  { width: `${getPercentage(hired, highest)}%`, backgroundColor: AppColors.tertiary },
                ]}
              />
            </View>
            <QVLabel colorTheme="gray" style={styles.hired} variant="small">
              {`Contratada ${writeQuantity(hired, 'kW')}`}
            </QVLabel>
          </>
        ) : null}
      </View>
      {isExceeded ? (
        <View style={[styles.warning, { backgroundColor: AppColors.semanticWarning01 }]}>
          <QVIcon colorTheme="warning" name="IconAlertTriangle" size={32} />
          <View style={styles.sentence}>
            <QVLabel weight="semibold">{`Potencia excedida: ${excess}`}</QVLabel>
            <QVLabel colorTheme="gray" variant="small">
              {`Registró exceso de potencia el ${writeDay(COMPLETE_DATE)}, por ${excess}`}
            </QVLabel>
          </View>
        </View>
      ) : null}
      <Link {...link} />
    </Surface>
  )
}

/**
 * The card clips its content so that the warning's background follows the rounded corners; the
 * track does the same for its square fill.
 */
const styles = StyleSheet.create({
  card: { borderRadius: 10, overflow: 'hidden' },
  total: { alignItems: 'center', gap: 4, padding: 16 },
  power: { gap: 10, padding: 16 },
  ends: { flexDirection: 'row', justifyContent: 'space-between', alignItems: 'baseline', gap: 8 },
  track: { height: 12, borderRadius: 6, overflow: 'hidden' },
  fill: { height: '100%' },
  hired: { textAlign: 'right' },
  warning: { flexDirection: 'row', alignItems: 'center', gap: 12, padding: 16 },
  sentence: { flex: 1, gap: 2 },
})
