/*
 * Turns billed periods into the input of ConceptChart: one position for each period with its bars,
 * lines for the configured linear concepts, and a legend to match. Everything hangs on the index,
 * as records, before, current, positions and line points follow the order of the periods that come
 * in. The caller passes them from the oldest to the newest, which is why the last one is
 * highlighted.
 */
import { StyleSheet, View } from 'react-native'

import { ConceptChart } from '@app/components/charts/ConceptChart'
import { Legend, LineSwatch } from '@app/components/charts/ConceptChart/Legend'
import { BarSwatch, YEAR_FILLS, yearGradients } from '@app/components/charts/ConceptChart/yearFills'
import { toConceptRecord } from '@app/components/charts/periodConcepts'
import { AppColors } from '@app/components/theme/colors'
import { UtilityConfiguration } from '@app/config'
import type { ConceptSelector } from '@app/config/types'
import { t } from '@app/i18n'
import type { BilledPeriod } from '@app/services/accountTypes'

import { readConcept } from './values'

const { linearData } = UtilityConfiguration.consumption.parameters.graph

/** "202405" as "05/24". */
const writePeriod = (period = '') => `${period.slice(4, 6)}/${period.slice(2, 4)}`

type Props = { concept: ConceptSelector; periods: readonly BilledPeriod[] }

/** The latest periods from the oldest on, each beside the same one of the year before. */
export function Graph({ concept, periods }: Props) {
  const records = periods.map(toConceptRecord)
  // The year before comes from the same record: the before flag in the selector asks readConcept
  // for it, so no second period has to be looked up.
  const before = records.map((record) => readConcept(record, { ...concept, before: true }))
  const current = records.map((record) => readConcept(record, concept))
  // One figure other than 0 is enough. Without any, the bars of last year, their part of the
  // description and their legend entry all go together.
  const hasBefore = before.some(({ value }) => value)
  const lineColor = AppColors.actionNeutral03

  // Each inner array of stacks is one bar with a single segment, last year's to the left of the
  // current one. The description puts the same figures into words, such as "05/24: " and the text
  // of the period; filter drops the false that stands in for a missing last year.
  const positions = periods.map(({ period }, index) => ({
    key: period,
    label: writePeriod(period),
    highlighted: index === periods.length - 1,
    description: [
      `${writePeriod(period)}: ${current[index]?.text}`,
      hasBefore && `${t('Consumption:lastYear')}: ${before[index]?.text}`,
    ]
      .filter(Boolean)
      .join(', '),
    stacks: [
      ...(hasBefore ? [[{ fill: YEAR_FILLS.last, value: before[index]?.value }]] : []),
      [{ fill: YEAR_FILLS.current, value: current[index]?.value }],
    ],
  }))
  // Here x is the index of the record and so points at the entry of positions with that index. All
  // lines share one colour, as do their swatches in the legend.
  const lines = linearData.map((selector) => ({
    key: selector.label ?? '',
    color: lineColor,
    unit: selector.unit_of_measure,
    points: records.map((record, x) => ({ x, value: readConcept(record, selector).value })),
  }))

  // Keeps the order of the bars, last year before the current one, and then names the lines.
  const legend = [
    ...(hasBefore
      ? [{ label: t('Consumption:lastYear'), swatch: <BarSwatch fill={YEAR_FILLS.last} /> }]
      : []),
    { label: t('Consumption:currentYear'), swatch: <BarSwatch fill={YEAR_FILLS.current} /> },
    ...linearData.map(({ label }) => ({ label, swatch: <LineSwatch color={lineColor} /> })),
  ]

  return (
    <View style={styles.graph}>
      <ConceptChart
        fills={yearGradients}
        lines={lines}
        positions={positions}
        unit={concept.unit_of_measure}
      />
      <Legend entries={legend} />
    </View>
  )
}

const styles = StyleSheet.create({
  graph: { gap: 12 },
})
