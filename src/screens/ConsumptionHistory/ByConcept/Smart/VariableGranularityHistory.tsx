/*
 * Draws a tab's history at one level, with a chart, a legend, a banner for exceeded levels and
 * detail cards. The parent owns the selection: presses and selectors only call onSelect, and the
 * new selection comes back as a prop. On each render, resolve turns it into what the history can
 * really show, and slots, levels, lines and cards are all derived from that result rather than
 * from the selection. Local state holds just the form of the chart, the optional lines that are
 * switched on and whether the banner was closed.
 */
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'

import { generateGradients } from '@app/components/charts/BarChart'
import { ConceptChart } from '@app/components/charts/ConceptChart'
import { Action, GranularityToggle } from '@app/components/charts/GranularityToggle'
import { ChartTools } from '@app/components/charts/PeriodBlocks/ChartTools'
import { writeDay } from '@app/components/charts/smartHistory'
import type { ChartLevelDefinition, HistoryTabConfig } from '@app/config/types'
import { t } from '@app/i18n'
import { HISTORY_GRAPHIC_GRANULARITY, type SmartHistoryPeriod } from '@app/services/consumptionTypes'
import { formatPeriod } from '@common/collections'
import { QVBanner, QVButton, QVLoading } from '@kit'

import { getLegend, getLevels, getLines, getOfferedLines, getSlots, type HistorySlot } from './chart'
import { DetailCards } from './DetailCards'
import { RadialGraph } from './RadialGraph'
import { resolve, type Selection, yearOf } from './selection'

const { DAY, PERIOD, YEAR } = HISTORY_GRAPHIC_GRANULARITY
const LAST_YEAR = 'prevYear'
const BAR_WIDTH = 24
const HEIGHT = 280

const writePeriod = (period?: string) => (period ? formatPeriod(period, '[Período] MM/YY') : '')

function OverLimit({ banner }: Pick<ChartLevelDefinition, 'banner'>) {
  // Closing lasts as long as the component stays mounted, also when the level or the banner
  // changes in the meantime.
  const [isClosed, setIsClosed] = useState(false)
  if (!banner || isClosed) return null
  return (
    <View style={styles.banner}>
      <QVBanner
        colorTheme="warning"
        description={banner.label}
        icon={{ name: banner.icon, colorTheme: banner.theme }}
        style={{ banner: styles.bannerText }}
        title={banner.title}
      />
      <QVButton
        accessibilityLabel="Cerrar"
        colorTheme="neutral"
        Icon="IconX"
        variant="text"
        onPress={() => setIsClosed(true)}
      />
    </View>
  )
}

type Props = {
  tab: HistoryTabConfig
  /** From the oldest to the newest. */
  periods: readonly SmartHistoryPeriod[]
  selection: Selection
  onSelect: (selection: Selection) => void
  loading: boolean
  /** The newest load did, so days without hours may have some. */
  hasFailed: boolean
  /** Begins with the slots around a circle. */
  radial?: boolean
}

/** A year by its periods, a period by its days, and a day by its hours. */
export function VariableGranularityHistory({
  tab,
  periods,
  selection,
  onSelect,
  loading,
  hasFailed,
  radial = false,
}: Props) {
  // The prop only sets the first form; later changes to it don't move the chart.
  const [isRadial, setIsRadial] = useState(radial)
  // May be coarser than the selection, for instance when a day was asked for but has no hours. Use
  // these values for drawing, and the selection only to know what was asked.
  const shown = resolve(selection, tab, periods)
  const { granularity, year, period, day } = shown
  const isYear = granularity === YEAR

  const offered = getOfferedLines(tab, shown)
  // Limit lines can't be switched off, so they are left out of the settings but always pass into
  // the lines below.
  const optional = offered.filter(({ limit }) => !limit)
  const canCompare = Boolean(tab.lastYearConsumption) && isYear
  // Starts with the labels of the tab's lines and without LAST_YEAR, so the comparison is off
  // until the customer turns it on. The initialiser runs once; the settings are not rebuilt for
  // another tab while mounted.
  const [settings, setSettings] = useState(() => (tab.linear ?? []).map(({ label }) => String(label)))
  // The setting is kept while periods or days are on show, but counts only in the year view.
  const withLastYear = canCompare && settings.includes(LAST_YEAR)
  const lines = offered.filter(({ label, limit }) => limit || settings.includes(String(label)))

  const slots = getSlots(periods, { tab, shown, withLastYear })
  const levels = getLevels(tab, shown)
  // One slot beyond a level is enough. The text comes from the first level at this granularity
  // that has a banner.
  const warning = slots.some(({ isOver }) => isOver) ? levels.find(({ banner }) => banner) : undefined

  // Goes one level down from a bar. A period without days, or in a tab that doesn't offer periods,
  // is still selected but stays in the year view, where the cards can follow it. Days open only
  // where the tab offers them.
  const open = ({ record }: HistorySlot) => {
    if (isYear) {
      const hasDays = periods.some((one) => one.period === record.period && one.days?.length)
      onSelect({
        period: record.period,
        granularity: hasDays && tab.granularity.includes(PERIOD) ? PERIOD : YEAR,
      })
    } else if (granularity === PERIOD && record.day && tab.granularity.includes(DAY)) {
      onSelect({ period: period?.period, day: record.day, granularity: DAY })
    }
  }

  const days = period?.days ?? []
  const measuredDays = days.filter(({ hours }) => hours?.length)
  // Normally only days with hours can be chosen. After a failed load with no hours at all, every
  // recorded day is offered, since the missing hours may be due to the failure; otherwise the list
  // would be empty and leave no way to ask again.
  const daysToOpen = measuredDays.length === 0 && hasFailed ? days : measuredDays

  // Each level offers what can be opened from here: the years of the history without repeats, the
  // periods with days, and the days of the period on show. The final filter drops levels the tab
  // doesn't have.
  const levelsToChoose = [
    {
      granularity: YEAR,
      options: [...new Set(periods.map(yearOf))].map((value) => ({ id: value, value, label: value })),
      selectedValue: year,
      // Leaves out the period, so resolve takes the newest one of that year.
      onChange: (value: string) => onSelect({ year: value, granularity: YEAR }),
      Icon: 'IconCalendar',
      actionLabel: 'Ver el año',
      placeholder: 'Elegí un año',
    },
    {
      granularity: PERIOD,
      options: periods
        .filter(({ days }) => days?.length)
        .map((one) => ({ id: one.period, value: one.period, label: writePeriod(one.period) })),
      selectedValue: period?.period,
      onChange: (value: string) => onSelect({ period: value, granularity: PERIOD }),
      Icon: 'IconCalendarEvent',
      actionLabel: 'Ver un período por días',
      placeholder: 'Elegí un período',
    },
    {
      granularity: DAY,
      options: daysToOpen.map((one) => ({ id: one.day, value: one.day, label: writeDay(one.day) })),
      selectedValue: day?.day,
      // The period has to go along, because resolve looks for the day only within the period it
      // has chosen.
      onChange: (value: string) => onSelect({ period: period?.period, day: value, granularity: DAY }),
      Icon: 'IconClock',
      actionLabel: 'Ver un día por horas',
      placeholder: 'Elegí un día',
    },
  ].filter((level) => tab.granularity.includes(level.granularity))

  // A day was asked for, but resolve fell back because its hours aren't there yet. Once loading
  // ends, the coarser chart shows if they never came.
  const isWaitingForHours = loading && selection.granularity === DAY && granularity !== DAY

  // Changing the level passes on the period but no day, so resolve picks the first day with hours.
  // Bars of hours take no press, as there is no finer level.
  return (
    <View style={styles.history}>
      <OverLimit banner={warning?.banner} />
      <GranularityToggle
        selectedGranularity={granularity}
        selectorOptions={levelsToChoose}
        onChangeGranularity={(wanted) => onSelect({ period: period?.period, granularity: wanted })}
      />
      {tab.showChart === false ? null : (
        <QVLoading loading={isWaitingForHours} style={styles.loading}>
          {isRadial ? (
            <RadialGraph
              detail={tab.radialDetail}
              granularity={granularity}
              level={levels[0]?.value}
              slots={slots}
            />
          ) : (
            <ConceptChart
              barWidth={BAR_WIDTH}
              fills={generateGradients}
              height={HEIGHT}
              levels={levels.map(({ value }) => value)}
              lines={getLines(slots, lines, withLastYear)}
              positions={slots}
              startsAtFirst={granularity === DAY}
              unit={tab.unit_of_measure}
              onPress={
                granularity === DAY
                  ? undefined
                  : (index) => {
                      const slot = slots[index]
                      if (slot) open(slot)
                    }
              }
            />
          )}
          <View style={styles.tools}>
            <ChartTools
              granularity={granularity}
              legend={getLegend({ tab, shown, withLastYear, lines, isRadial })}
              options={
                isRadial
                  ? []
                  : [
                      ...(canCompare
                        ? [{ label: t('VariableGranularityHistory:prevYear'), value: LAST_YEAR }]
                        : []),
                      ...optional.map(({ label }) => ({ label: String(label), value: String(label) })),
                    ]
              }
              settings={settings}
              onChangeSettings={setSettings}
            />
            {radial ? (
              <Action
                accessibilityLabel={isRadial ? 'Ver como barras' : 'Ver como círculo'}
                Icon={isRadial ? 'IconChartBar' : 'IconChartDonut2'}
                onPress={() => setIsRadial(!isRadial)}
              />
            ) : null}
          </View>
        </QVLoading>
      )}
      <DetailCards periods={periods} shown={shown} tab={tab} />
    </View>
  )
}

/**
 * The chart area keeps at least the chart's height, so the cards below don't move up when its
 * content is lower.
 */
const styles = StyleSheet.create({
  history: { gap: 8 },
  loading: { minHeight: HEIGHT },
  tools: { flexDirection: 'row', justifyContent: 'space-between' },
  banner: { flexDirection: 'row', alignItems: 'center' },
  bannerText: { flex: 1 },
})
