/*
 * Draws the projections of the running period over a shared axis of days and opens a sheet with
 * the values of the day that is pressed. getAxis fixes the days, getLines places each point by its
 * index in that axis, and the same index comes back from the chart as the selection. Axis and
 * lines must therefore be made from the same history.
 */
import dayjs from 'dayjs'
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'

import { ConceptChart } from '@app/components/charts/ConceptChart'
import { Legend, LineSwatch } from '@app/components/charts/ConceptChart/Legend'
import { DATE_FORMATS } from '@app/components/dates'
import type { ProjectionSeries } from '@app/config/types'
import { t } from '@app/i18n'
import { numberFormatter } from '@app/i18n/numbers'
import type { ConsumptionProjectionRecord } from '@app/services/consumptionTypes'
import { QVBottomSheet, QVLabel, Surface } from '@kit'

import { getAxis, getLines } from './series'

const HEIGHT = 168

/**
 * The sheet's title asks for this only once a day is selected, because dayjs reads undefined as
 * the current moment.
 */
const writeDay = (day?: string) => dayjs(day).format(DATE_FORMATS.DAY_MONTH_YEAR)

/**
 * A line type other than "square" or "dotted" gets a solid line.
 */
const drawSwatch = ({ color, line_type }: ProjectionSeries) =>
  line_type === 'square' ? (
    <View style={[styles.square, { backgroundColor: color }]} />
  ) : (
    <LineSwatch color={color} isDashed={line_type === 'dotted'} />
  )

type Props = { history: readonly ConsumptionProjectionRecord[]; series: readonly ProjectionSeries[] }

/** What the readings of this period let expect, one after the other. */
export function ProjectionChart({ history, series }: Props) {
  // An index into the axis. Zero is the first day and a valid choice, so the checks compare with
  // undefined instead of testing for truth.
  const [selected, setSelected] = useState<number>()
  const axis = getAxis(history)
  const lines = getLines(history, axis, series)
  const period = history[0]?.periods?.[0]
  // Comes after useState, since hooks have to run in the same order on each render.
  if (lines.length === 0) return null

  // Gathers the values of all lines at one position. A line without a point there adds nothing,
  // and an undefined index matches no point, which leaves the closed sheet empty. Trimming removes
  // the space left behind when a line has no unit.
  const pointsAt = (index?: number) =>
    lines.flatMap(({ label, points, unit }) =>
      points
        .filter(({ x }) => x === index)
        .map(({ value }) => ({
          label,
          text: `${numberFormatter(value).format('0,0.[00]')} ${unit ?? ''}`.trim(),
        })),
    )
  // The axis label is the day of the month, so "2024-04-13" becomes "13". The description joins
  // the full date with the same values that the sheet shows.
  const positions = axis.map((day, index) => ({
    key: day,
    label: day.slice(-2),
    description: [writeDay(day), ...pointsAt(index).map(({ label, text }) => `${label}: ${text}`)].join(', '),
  }))

  return (
    <Surface style={styles.card}>
      <QVLabel variant="small">
        {t('ProjectionHistory:titleWithDates', {
          startDate: writeDay(period?.start_date),
          endDate: writeDay(period?.end_date),
        }).trim()}
      </QVLabel>
      <ConceptChart
        height={HEIGHT}
        lines={lines}
        positions={positions}
        unit={series[0]?.unit}
        onPress={setSelected}
      />
      <Legend
        entries={series
          .filter(({ line_type }) => line_type)
          .map((one) => ({ label: one.label, swatch: drawSwatch(one) }))}
      />
      <QVBottomSheet
        adjustableHeight
        scrolleable
        title={selected === undefined ? undefined : writeDay(axis[selected])}
        visible={selected !== undefined}
        onClose={() => setSelected(undefined)}
      >
        <View style={styles.points}>
          {pointsAt(selected).map(({ label, text }) => (
            <Surface key={label} style={styles.point}>
              <QVLabel colorTheme="gray">{label}</QVLabel>
              <QVLabel variant="title3" weight="medium">
                {text}
              </QVLabel>
            </Surface>
          ))}
        </View>
      </QVBottomSheet>
    </Surface>
  )
}

const styles = StyleSheet.create({
  card: { gap: 12, padding: 16, borderRadius: 8 },
  square: { width: 16, height: 16, borderRadius: 2 },
  points: { gap: 12, padding: 4, paddingBottom: 16 },
  point: { gap: 4, padding: 16, borderRadius: 8 },
})
