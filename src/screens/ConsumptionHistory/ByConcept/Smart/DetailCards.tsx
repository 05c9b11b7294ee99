/*
 * Draws the cards that the configuration lists for the granularity on show: the first one in
 * place, and all of them on a sheet behind a button. For each card the chosen filter is looked up,
 * the figures are computed from the periods with it, and the card's type picks one of three
 * layouts: progress bar, breakdown of an amount, or plain value. The choices are held by card id
 * above the cards, so both copies of a card change together. A card that opens another screen
 * closes the sheet first.
 */
import { useNavigation } from '@react-navigation/native'
import dayjs from 'dayjs'
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'

import { BalanceAmount, DetailTable, PeriodAmount, QVPieChart } from '@app/components/charts/ChartDetails'
import { getBillRoute } from '@app/components/charts/billOfPeriod'
import { formatConcept } from '@app/components/charts/consumptionRecords'
import { QVSELECT_DEFAULT_PROPS } from '@app/components/selectProps'
import { AppColors } from '@app/components/theme/colors'
import { UtilityConfiguration } from '@app/config'
import type { HistoryDetailOption, HistoryTabConfig } from '@app/config/types'
import { t } from '@app/i18n'
import type { AppNavigation } from '@app/navigation/params'
import { ROUTES } from '@app/navigation/routes'
import { DAY_MONTH_DATE, type SmartHistoryPeriod } from '@app/services/consumptionTypes'
import { QVBottomSheet, QVButton, QVIcon, QVLabel, QVSelect, QVTooltip, Surface, WINDOW_WIDTH } from '@kit'

import { readValue } from './chart'
import { asSelector, type Figures, getFigures, getPercentage } from './details'
import type { Shown } from './selection'

const { disclaimerText } = UtilityConfiguration.consumptionHistory.parameters

/**
 * All three layouts take the same props, so that draw can hand one object to whichever it picks.
 * The period may be missing, and each layout has to cope with that.
 */
type CardProps = {
  option: HistoryDetailOption
  figures: Figures
  period?: SmartHistoryPeriod
  /** Another screen is about to open. */
  onLeave: () => void
}

/** The highest value against a limit, or the sum against a goal. */
function ProgressCard({ option, figures, period }: CardProps) {
  const { concept, contrast, isLimit, label } = option
  const value = isLimit ? figures.max : figures.sum
  const reference = readValue(period, contrast ?? {})
  // Only a limit can be exceeded, and only by going above it: 12 against a limit of 10 is
  // exceeded, 10 against 10 is not. Going past a goal leaves the colours as they are, and so does
  // a missing reference, which is written as a dash.
  const isExceeded = Boolean(isLimit) && reference !== undefined && value > reference
  const end = period?.end_date ? dayjs(period.end_date).format(DAY_MONTH_DATE) : ''
  // One share sets both the width of the bar and, rounded, the value announced to screen readers,
  // so the two agree.
  const share = getPercentage(value, reference, isLimit)
  return (
    <View style={styles.card}>
      <View style={styles.figures}>
        <View style={styles.half}>
          <QVLabel variant="title3" weight="medium">
            {formatConcept(value, concept)}
          </QVLabel>
          <QVLabel variant="small">{(label ?? '').replace(/\{\{ ?subtitle ?\}\}/, figures.subtitle)}</QVLabel>
        </View>
        <View style={[styles.half, styles.right]}>
          <QVLabel colorTheme="gray" variant="title3" weight="medium">
            {reference === undefined ? '-' : formatConcept(reference, contrast)}
          </QVLabel>
          <QVLabel colorTheme="gray" style={styles.rightText} variant="small">
            {(contrast?.label ?? '').replace(/\{\{ ?endDate ?\}\}/, end)}
          </QVLabel>
        </View>
      </View>
      <View
        accessibilityLabel={t('App:progress')}
        accessibilityRole="progressbar"
        aria-valuemax={100}
        aria-valuemin={0}
        aria-valuenow={Math.round(share)}
        style={[
          styles.track,
          { backgroundColor: isExceeded ? AppColors.chartSolidVariant7 : AppColors.light03 },
        ]}
      >
        <View
          style={[
            styles.progress,
            {
              width: `${share}%`,
              backgroundColor: isExceeded ? AppColors.dark01 : AppColors.chartGradient1end,
            },
          ]}
        />
      </View>
    </View>
  )
}

/** What the amount of the period is made of. */
function AmountCard({ option: { concepts = [], goToDetail }, period, onLeave }: CardProps) {
  const { navigate } = useNavigation<AppNavigation>()
  // Without a route to the bill the table below gets no handler, because bill && goToBill is then
  // undefined.
  const bill = goToDetail ? getBillRoute(period) : undefined
  // The sheet is closed before navigating. Its open state lives in DetailCards and would otherwise
  // still be true when the customer comes back to this screen.
  const goToBill = () => {
    onLeave()
    navigate(ROUTES.BillDetails, bill)
  }
  // The order in the configuration matters: the first concept is the whole amount, the rest are
  // its parts. The parts are not added up here; the total is read from the period on its own.
  const [whole, ...parts] = concepts
  const total = readValue(period, whole ?? {})
  // The same concept as the total, read as a projection. It gets its own amount beside the total,
  // and only where the card does not lead to a bill.
  const projected = readValue(period, { ...whole, projected: true })
  // A part without a value is dropped, but the colour goes by its place in the configuration. If
  // the first part is missing, the second still gets chartSolidVariant2, so a concept keeps its
  // colour from period to period.
  const data = parts.flatMap((selector, index) => {
    const value = readValue(period, selector)
    return value === undefined
      ? []
      : [{ label: selector.label ?? '', value, color: AppColors[`chartSolidVariant${index + 1}`] }]
  })
  const Total = () => <BalanceAmount amount={total} title={t('BillDetails:amount')} />
  // A slice cannot have a negative size, so the pie takes the positive parts only. With parts of
  // 50, 0 and -10 the pie shows 50, the table lists 50 and 0, and -10 goes among the discounts.
  return (
    <View style={styles.amounts}>
      <QVPieChart
        data={data.filter(({ value }) => value > 0)}
        InnerComponent={Total}
        sizes={{ dataInnerRadius: 80, dataOuterRadius: 105, decorativeInnerRadius: 70 }}
        svgSize={WINDOW_WIDTH / 1.5}
      />
      <DetailTable
        data={data.filter(({ value }) => value >= 0)}
        discounts={data.filter(({ value }) => value < 0)}
        total={total}
        onGoToDetail={bill && goToBill}
      />
      {goToDetail ? null : (
        <View style={styles.totals}>
          <PeriodAmount amount={total} firstDay={period?.start_date} lastDay={period?.end_date} />
          {projected === undefined ? null : <PeriodAmount projected amount={projected} />}
        </View>
      )}
    </View>
  )
}

/** The text of each kind of card; the others tell the value of what is on show. */
function writeCard(option: HistoryDetailOption, { title, value, subtitle, ...figures }: Figures) {
  const { type } = option
  const selector = asSelector(option)
  // The highest value takes its title from the configuration and its subtitle from the figures.
  if (type === 'max') return { title: option.title, value: formatConcept(figures.max, selector), subtitle }
  // For a mean or a sum the spread keeps the configured title and subtitle; the type itself names
  // the figure to read.
  if (type === 'mean' || type === 'sum') return { ...option, value: formatConcept(figures[type], selector) }
  // Here the title comes from the figures and the subtitle from the configuration. A configured
  // value wins over the computed one.
  return { title, value: option.value ?? value, subtitle: option.subtitle }
}

/**
 * Without a unit to show, the text would end in a space, which trim removes. The tooltip's text is
 * also its accessibility label, since the icon says nothing by itself.
 */
function ValueCard({ option, figures }: CardProps) {
  const { title, value, subtitle } = writeCard(option, figures)
  return (
    <View style={styles.card}>
      <View style={styles.title}>
        {option.icon ? <QVIcon colorTheme="accent" name={option.icon} /> : null}
        <QVLabel style={styles.titleText} weight="medium">
          {title}
        </QVLabel>
        {option.tooltipText ? (
          <QVTooltip
            accessibilityLabel={option.tooltipText}
            content={<QVLabel>{option.tooltipText}</QVLabel>}
          >
            <QVIcon colorTheme="gray" name="IconInfoCircle" size={20} />
          </QVTooltip>
        ) : null}
      </View>
      <QVLabel variant="title3" weight="medium">
        {`${value} ${option.showUnit ?? ''}`.trim()}
      </QVLabel>
      {subtitle ? (
        <QVLabel withMarkdown colorTheme="gray" variant="small">
          {subtitle}
        </QVLabel>
      ) : null}
    </View>
  )
}

type Props = { tab: HistoryTabConfig; shown: Shown; periods: readonly SmartHistoryPeriod[] }

/** What the tenant tells of the year, period or day on show: the first card here, all of them on a sheet. */
export function DetailCards({ tab, shown, periods }: Props) {
  const [isOpen, setIsOpen] = useState(false)
  // By card, so that its copy on the sheet has the same choice.
  const [choices, setChoices] = useState<Record<string, string | undefined>>({})
  const options = tab.detail?.[shown.granularity] ?? []
  const [first] = options
  // Nothing configured for this granularity means no cards. The return stands after both useState
  // calls, since hooks may not be skipped from one render to the next.
  if (!first) return null
  const close = () => setIsOpen(false)

  // Serves the card in place and its copy on the sheet. The id is both the React key and the key
  // of the choice, so it has to be unique among the options.
  const draw = (option: HistoryDetailOption) => {
    const { id, selectable = [], type } = option
    // A stored choice that this card no longer offers gives way to the first one. A card with
    // nothing to select has no choice, so its figures get no filter and the select is left out.
    const choice = selectable.find(({ value }) => value === choices[id]) ?? selectable[0]
    const card = {
      option,
      period: shown.period,
      figures: getFigures(option, shown, periods, choice?.filter),
      onLeave: close,
    }
    return (
      <Surface key={id} style={styles.surface}>
        {type === 'maxProgressBar' ? <ProgressCard {...card} /> : null}
        {type === 'amountChart' ? <AmountCard {...card} /> : null}
        {type === 'maxProgressBar' || type === 'amountChart' ? null : <ValueCard {...card} />}
        {choice ? (
          <View style={styles.select}>
            <QVSelect
              {...QVSELECT_DEFAULT_PROPS}
              clearable={false}
              options={selectable.map(({ label, name = label, value }) => ({
                id: value,
                label: name,
                value,
              }))}
              value={choice.value}
              onChange={(value) => setChoices({ ...choices, [id]: value ?? undefined })}
            />
          </View>
        ) : null}
      </Surface>
    )
  }

  // The first card is drawn again on the sheet, so the button appears only when there is at least
  // one more to see.
  return (
    <View style={styles.list}>
      {draw(first)}
      {disclaimerText ? (
        <View style={styles.title}>
          <QVIcon colorTheme="gray" name="IconInfoCircle" size={16} />
          <QVLabel colorTheme="gray" style={styles.titleText} variant="small">
            {disclaimerText}
          </QVLabel>
        </View>
      ) : null}
      {options.length > 1 ? (
        <QVButton Icon="IconSearch" size="large" variant="text" onPress={() => setIsOpen(true)}>
          {t('ConsumptionHistory:seeDetails')}
        </QVButton>
      ) : null}
      <QVBottomSheet scrolleable title={t('ConsumptionHistory:seeDetails')} visible={isOpen} onClose={close}>
        <View style={styles.sheet}>{options.map(draw)}</View>
      </QVBottomSheet>
    </View>
  )
}

/**
 * Each half takes at most 50% of the row, so a long label wraps instead of pushing the other
 * figure out. The track clips the bar to its rounded ends.
 */
const styles = StyleSheet.create({
  list: { gap: 12 },
  sheet: { gap: 12, padding: 4, paddingBottom: 16 },
  surface: { borderRadius: 10 },
  card: { gap: 8, padding: 16 },
  amounts: { paddingTop: 16 },
  totals: { flexDirection: 'row', gap: 8, padding: 16 },
  title: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  titleText: { flex: 1 },
  figures: { flexDirection: 'row', alignItems: 'baseline', justifyContent: 'space-between' },
  half: { maxWidth: '50%' },
  right: { alignItems: 'flex-end' },
  rightText: { textAlign: 'right' },
  track: { height: 20, borderRadius: 10, overflow: 'hidden' },
  progress: { height: '100%', borderRadius: 10 },
  select: { paddingHorizontal: 16, paddingBottom: 16 },
})
