/*
 * Builds the card of a period that has a projection, either still running or yet to come.
 * PeriodChartDetail decides whether there is a card at all and how it is framed, and
 * EnergyProgress fills it. A future period shows only its projected amount, while a running one
 * sets the consumption so far beside the projection, above a progress bar. The configured version
 * and the span of the period decide where the unit, the title and the date range come from.
 */
import { StyleSheet, View } from 'react-native'

import { AppColors } from '@app/components/theme/colors'
import { UtilityConfiguration } from '@app/config'
import { t } from '@app/i18n'
import { numberFormatter } from '@app/i18n/numbers'
import { BIMESTRAL_SPAN, DAY_MONTH_DATE, type PeriodConsumption } from '@app/services/consumptionTypes'
import { QVLabel } from '@kit'
import { Surface } from '@kit/Surface'
import dayjs from 'dayjs'

import { PeriodAmount } from '../ChartDetails'
import { DetailLink } from '../PeriodBlocks/DetailLink'
import { ConsumptionProgress } from './ConsumptionProgress'

type Props = {
  /** So far, against what is projected for the whole period. */
  accumulatedValue: number
  /**
   * Has to be above zero for the card to appear.
   */
  projectedValue: number
  /** What the customer means to use at most. */
  consumptionTarget?: number
  currentPeriod: PeriodConsumption
  /** The metric whose unit is shown. */
  type: string
  /**
   * Also makes the unit come from the projected figures, outside version V2.
   */
  isFuturePeriod?: boolean
  isPastPeriod?: boolean
  /**
   * Changes the title and captions, replaces the shadow with a border and leaves out the target's
   * pointer.
   */
  isBimesterProjection?: boolean
  bimesterNumber?: number
  bimesterYear?: number
  periodSpan?: string
  periodTitle?: string
  /**
   * Read for the unit only in version V2.
   */
  concepts?: { unit_of_measure?: string }
  onGoToDetail?: () => void
  withoutGoToDetail?: boolean
}

/**
 * A function rather than a constant, so the configuration is read at each use and not when the
 * module loads.
 */
const isSecondVersion = () => UtilityConfiguration.smartConsumption.parameters.version === 'V2'
/**
 * Without a day it gives an empty text; dayjs would take undefined as today.
 */
const writeDay = (day?: string) => (day ? dayjs(day).format(DAY_MONTH_DATE) : '')

/** Every figure of a metric has its unit; which one comes depends on how far the period has come. */
function getUnit({ currentPeriod, isFuturePeriod, type, concepts }: Props): string {
  // Version V2 does not look into the period for its unit, so missing concepts leave the figures
  // without one.
  if (isSecondVersion()) return concepts?.unit_of_measure ?? ''
  const metrics = isFuturePeriod ? currentPeriod.projected_consumption : currentPeriod.current_consumption
  const values = metrics?.find(({ metric }) => metric === type)?.values
  // The first value of either kind decides, in list order. If that one lacks a unit, later ones
  // are not tried.
  return values?.find(({ type: kind }) => kind === 'daily_avg' || kind === 'total')?.unit ?? ''
}

function getTitle(props: Props): string {
  const { bimesterNumber, bimesterYear, currentPeriod, isBimesterProjection, periodSpan, periodTitle } = props
  if (isBimesterProjection) {
    // Version V2 counts as bimestral whatever periodSpan says.
    const isBimester = isSecondVersion() || periodSpan === BIMESTRAL_SPAN
    // Any other span is numbered by the month in which it starts, with two digits: a period
    // starting in March gives 03.
    const number = isBimester ? bimesterNumber : dayjs(currentPeriod.start_date).format('MM')
    return t('ConsumptionProjection:bimesterNOfY', { number, year: bimesterYear })
  }
  // A given title is used only outside version V2, and an empty one also falls back to the
  // translated text.
  return (!isSecondVersion() && periodTitle) || t('ConsumptionProjection:periodProjection')
}

type FigureProps = { caption: string; text: string; isProjected?: boolean }

/**
 * The projected figure is right-aligned and grey, which sets it apart from the measured one on the
 * left.
 */
const Figure = ({ caption, text, isProjected = false }: FigureProps) => (
  <View style={isProjected && styles.right}>
    <QVLabel colorTheme="gray" variant="small">
      {caption}
    </QVLabel>
    <QVLabel colorTheme={isProjected ? 'gray' : 'neutral'} variant="subtitle1" weight="semibold">
      {text}
    </QVLabel>
  </View>
)

function EnergyProgress(props: Props) {
  const { accumulatedValue, consumptionTarget, currentPeriod, isBimesterProjection, projectedValue } = props
  // The start also stands in for the caption's day when the period has no days, or an empty list
  // of them.
  const { start_date, end_date } = currentPeriod
  const unit = getUnit(props)
  // Other spans show their title without the dates below it.
  const showsRange = isSecondVersion() || props.periodSpan === BIMESTRAL_SPAN
  // The pattern sets the precision: consumption so far may carry up to two decimals, while the
  // projection is written whole. Trimming removes the space left behind by an empty unit.
  const write = (value: number, pattern: string) => `${numberFormatter(value).format(pattern)} ${unit}`.trim()

  return (
    <View style={styles.body}>
      <View>
        <QVLabel variant={isBimesterProjection ? 'subtitle1' : 'body'} weight="bold">
          {getTitle(props)}
        </QVLabel>
        {showsRange ? (
          <QVLabel colorTheme="gray" variant="small">
            {`${writeDay(start_date)} - ${writeDay(end_date)}`}
          </QVLabel>
        ) : null}
      </View>
      {props.isFuturePeriod ? (
        <View style={styles.row}>
          <PeriodAmount
            energy
            projected
            amount={projectedValue}
            firstDay={start_date}
            lastDay={end_date}
            unit={unit}
          />
        </View>
      ) : (
        <>
          <View style={styles.row}>
            <Figure
              caption={
                isBimesterProjection
                  ? t('ConsumptionProjection:currentConsumption')
                  : t('ConsumptionProjection:periodStart', {
                      initDay: writeDay(currentPeriod.days?.at(-1)?.day ?? start_date),
                    })
              }
              text={write(accumulatedValue, '0,0.[00]')}
            />
            <Figure
              isProjected
              caption={t(
                isBimesterProjection
                  ? 'ConsumptionProjection:bimesterProjection'
                  : 'ConsumptionProjection:periodTotal',
              )}
              text={write(projectedValue, '0,0')}
            />
          </View>
          <ConsumptionProgress
            accumulatedValue={accumulatedValue}
            consumptionTargetUnit={unit}
            consumptionTargetValue={consumptionTarget}
            isBimesterProjection={isBimesterProjection}
            projectedValue={projectedValue}
          />
        </>
      )}
    </View>
  )
}

/** What a running period has come to, and where it is going. */
export function PeriodChartDetail(props: Props) {
  const { isBimesterProjection = false, isPastPeriod = false, projectedValue } = props
  // Written as a negation so that undefined and NaN are turned away along with zero and negative
  // numbers. The progress bar therefore gets a positive projection to divide by.
  if (isPastPeriod || !(projectedValue > 0)) return null
  return (
    <Surface
      elevation={isBimesterProjection ? 0 : 2}
      style={[styles.card, isBimesterProjection && [styles.flat, { borderColor: AppColors.lightGray }]]}
    >
      <EnergyProgress {...props} />
      {props.withoutGoToDetail ? null : <DetailLink onPress={props.onGoToDetail} />}
    </Surface>
  )
}

/**
 * The border's width is fixed here, but its colour is added at render together with the flat
 * style, so the two belong together.
 */
const styles = StyleSheet.create({
  card: { borderRadius: 10 },
  flat: { borderWidth: 2 },
  body: { gap: 12, padding: 16 },
  row: { flexDirection: 'row', justifyContent: 'space-between' },
  right: { alignItems: 'flex-end' },
})
