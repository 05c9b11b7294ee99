/*
 * Lists the concepts that make up an amount, in one group for charges and one for discounts, each
 * sorted by value. Below them come the accumulated and projected amounts, if there is a
 * projection, and a link to the details. An empty list draws no group. The caller's `total` is the
 * base of the shares; it isn't summed from the entries here.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { QVIcon, QVLabel, Surface, Touchable } from '@kit'

import { formatMoney } from '@app/components/formatting'
import { AppColors } from '@app/components/theme/colors'
import { t } from '@app/i18n'
import { numberFormatter } from '@app/i18n/numbers'

import { type ConceptEntry, nameOfConcept } from '../concepts'
import type { FillDefinitions } from '../useOwnFills'
import { PeriodAmount } from './PeriodAmount'
import { Reference } from './Reference'

type Part =
  | 'container'
  | 'groupsContainer'
  | 'listContainer'
  | 'titleContainer'
  | 'conceptContainer'
  | 'nameContainer'
  | 'valueContainer'

/**
 * Applied after the table's own styles, so a caller's value wins over the default for that part.
 */
type TableStyles = Partial<Record<Part, StyleProp<ViewStyle>>>

type Props = {
  data?: readonly ConceptEntry[]
  /** What is in the customer's favour. */
  discounts?: readonly ConceptEntry[]
  /**
   * Serves both as the divisor of the shares and as the accumulated amount.
   */
  total?: number
  /**
   * Must be above 0 for either amount to be drawn, the accumulated one included.
   */
  projected?: number
  firstDay?: string
  lastDay?: string
  /**
   * Hides the accumulated amount and the link, leaving the projection by itself.
   */
  isFuturePeriod?: boolean
  onGoToDetail?: () => void
  generateGradients?: FillDefinitions
  styles?: TableStyles
  dataTestId?: string
}

/**
 * A total that is 0 or missing gives a dash instead of a division by it. Otherwise the ratio goes
 * to the percent format: 250 of 1000 is passed as 0.25.
 */
const shareOf = (value: number, total?: number) =>
  total ? numberFormatter(value / total).format('0.0%') : '- %'

type GroupProps = Pick<Props, 'total' | 'generateGradients'> & {
  entries: readonly ConceptEntry[]
  parts: TableStyles
}

/**
 * Sorts a copy, since `sort` works in place and the array belongs to the caller. Two concepts may
 * share a name, so the index completes the key. Discounts come smallest first: -50 stands before
 * -200.
 */
function Group({ entries, total, generateGradients, parts }: GroupProps) {
  // Gives just the colour; the border's width comes from `rule`, which the first row goes without.
  const line = { borderColor: AppColors.light04 }
  // The values choose the title, not the prop they came in: a single negative entry makes the
  // whole group one of discounts. Reference and share are decided row by row, and a value of 0
  // still gets both.
  const title = entries.every(({ value }) => value >= 0)
    ? t('ConsumptionHistory:conceptDistribution')
    : t('ConsumptionHistory:discountsTitle')

  return (
    <View style={parts.listContainer}>
      <View style={[styles.title, parts.titleContainer]}>
        <QVLabel variant="subtitle2" weight="semibold">
          {title}
        </QVLabel>
      </View>
      {[...entries]
        .sort((one, other) => other.value - one.value)
        .map((entry, index) => (
          <View
            key={`${nameOfConcept(entry)}-${index}`}
            style={[styles.concept, index > 0 && styles.rule, line, parts.conceptContainer]}
          >
            {entry.value >= 0 ? <Reference concept={entry} generateGradients={generateGradients} /> : null}
            <View style={[styles.name, parts.nameContainer]}>
              <QVLabel variant="subtitle2">{nameOfConcept(entry)}</QVLabel>
            </View>
            <View style={[styles.value, parts.valueContainer]}>
              <QVLabel variant="subtitle2" weight="semibold">
                {formatMoney(entry.value, true, true)}
              </QVLabel>
              {entry.value >= 0 ? (
                <QVLabel colorTheme="gray" variant="small">
                  {shareOf(entry.value, total)}
                </QVLabel>
              ) : null}
            </View>
          </View>
        ))}
    </View>
  )
}

/** The parts of an amount, the largest first, with their shares. */
export function DetailTable({
  data = [],
  discounts = [],
  total,
  projected = 0,
  firstDay,
  lastDay,
  isFuturePeriod = false,
  onGoToDetail,
  generateGradients,
  styles: parts = {},
  dataTestId,
}: Props) {
  // The `styles` prop is renamed to `parts` so that it doesn't hide the module's own `styles`,
  // which are used beside it.
  const group = { total, generateGradients, parts }
  return (
    <Surface style={[styles.container, parts.container]} testID={dataTestId}>
      <View style={parts.groupsContainer}>
        {data.length > 0 ? <Group {...group} entries={data} /> : null}
        {discounts.length > 0 ? <Group {...group} entries={discounts} /> : null}
      </View>
      {projected > 0 ? (
        <View style={styles.totals}>
          {isFuturePeriod ? null : <PeriodAmount amount={total} firstDay={firstDay} lastDay={lastDay} />}
          <PeriodAmount amount={projected} projected />
        </View>
      ) : null}
      {onGoToDetail && !isFuturePeriod ? (
        <Touchable
          accessibilityRole="button"
          onPress={onGoToDetail}
          style={[styles.link, styles.rule, { borderColor: AppColors.light04 }]}
        >
          <QVIcon name="IconFileText" size={20} />
          <QVLabel weight="semibold">{t('ConsumptionHistory:seeDetails')}</QVLabel>
        </Touchable>
      ) : null}
    </Surface>
  )
}

/**
 * `overflow` clips the rows to the rounded corners. The name takes all the width left over, which
 * keeps the amounts against the right edge.
 */
const styles = StyleSheet.create({
  container: { borderRadius: 10, overflow: 'hidden' },
  title: { paddingHorizontal: 16, paddingVertical: 12 },
  concept: { flexDirection: 'row', alignItems: 'center', paddingVertical: 12, marginHorizontal: 16 },
  rule: { borderTopWidth: StyleSheet.hairlineWidth },
  name: { flex: 1, paddingRight: 12 },
  value: { alignItems: 'flex-end' },
  totals: { flexDirection: 'row', gap: 8, padding: 16 },
  link: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    padding: 16,
  },
})
