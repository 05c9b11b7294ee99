/*
 * Draws one projected bill as a titled card with its dates, energy and, if wanted, its amount. It
 * holds no state: the parent says which card is selected and passes a press handler where there is
 * a choice, which turns the card into a radio button. The selection drives the colours of the
 * title chip, the frame and the text on it. The date row is exported as well, so that a whole
 * period can be shown in the same way.
 */
import { StyleSheet, View } from 'react-native'

import { asLabel, formatMoney, formatNumberNoDecimals } from '@app/components/formatting'
import { AppTheme } from '@app/components/theme'
import { t } from '@app/i18n'
import type { PeriodConsumption } from '@app/services/consumptionTypes'
import { QVIcon, QVLabel, Surface, Touchable } from '@kit'

import {
  getAmountOfDays,
  getFormattedMonth,
  getProjectedEnergyAmount,
  getProjectedMoneyAmount,
  writeRange,
} from '@app/components/charts/projectedAmounts'

type RangeProps = Pick<PeriodConsumption, 'start_date' | 'end_date'>

/**
 * Takes just the two dates, so a whole settlement or period can be spread into it. The number of
 * days is worked out from the same dates that are written.
 */
export const DateRange = ({ start_date, end_date }: RangeProps) => (
  <View style={styles.range}>
    <QVIcon colorTheme="neutral" name="IconCalendarEvent" size={20} />
    <QVLabel>{writeRange(start_date, end_date)}</QVLabel>
    <QVLabel weight="semibold">
      {`${getAmountOfDays(start_date, end_date)} ${t('ConsumptionProjection:days')}`}
    </QVLabel>
  </View>
)

type Props = {
  /**
   * The bill to draw; dates, energy and money are all derived from it.
   */
  settlement: PeriodConsumption
  /** Counted from 1, and how many there are. */
  number: number
  /**
   * Above 1, it brings in the bill's number and its share of the period's energy.
   */
  count: number
  /** Of the whole period, in kWh. */
  periodEnergy?: number
  /**
   * Governs the money and also the "number of total" heading, which is left out without it even
   * when there are several bills.
   */
  showsAmount: boolean
  /**
   * Owned by the parent; a press only calls the handler and changes nothing here.
   */
  selected: boolean
  /** None where there is nothing to choose from. */
  onPress?: () => void
}

const UNIT = t('ConsumptionProjection:kwh')

/** What one of the next bills will come to. A single one needs no number, nor its share of the period. */
export function SettlementCard({
  settlement,
  number,
  count,
  periodEnergy,
  showsAmount,
  selected,
  onPress,
}: Props) {
  // The theme may lack this section. The colours are then undefined and the chip, frame and band
  // fall back to having none set.
  const colors = AppTheme.consumptionProjection?.billingProjectionDetail
  const chip = selected
    ? colors?.itemTitleProps.selectedBackgroundColor
    : colors?.itemTitleProps.unselectedBackgroundColor
  // Used twice, as the card's border and as the background of its lower band, so that the two read
  // as one shape.
  const frame = selected
    ? colors?.projectionDetail.selectedBackgroundColor
    : colors?.projectionDetail.unselectedBackgroundColor
  // The text has to contrast with the frame behind it: light when selected, dark otherwise. The
  // const assertions keep the literal types, which lets the object be spread into a label's props.
  const onFrame = selected
    ? ({ colorTheme: 'light', shade: '01' } as const)
    : ({ colorTheme: 'dark' } as const)

  // Serves as a text and as a condition: when it is empty, the line with the share is left out.
  // With two bills of 150 and 170 kWh, the first card sets 150 against a total of 320.
  const energy = asLabel(formatNumberNoDecimals(getProjectedEnergyAmount(settlement)))
  const month = getFormattedMonth(settlement.start_date)
  // Shown on the chip and read out as the label of the pressable card, since the chip lies outside
  // it.
  const title = t('ConsumptionProjection:monthlyBillingProjection', { month })

  return (
    <View>
      <View style={[styles.chip, { backgroundColor: chip }]}>
        <QVLabel colorTheme={selected ? 'accent' : 'dark'} weight="medium">
          {title}
        </QVLabel>
      </View>
      <Surface elevation={1} style={[styles.card, { borderColor: frame }]}>
        <Touchable
          accessibilityLabel={title}
          accessibilityRole={onPress ? 'radio' : undefined}
          accessibilityState={{ selected }}
          disabled={!onPress}
          onPress={onPress}
        >
          <View style={styles.band}>
            {showsAmount && count > 1 ? (
              <View>
                <QVLabel colorTheme="gray">{t('ConsumptionProjection:billing')}</QVLabel>
                <QVLabel variant="subtitle2" weight="semibold">
                  {t('ConsumptionProjection:liquidation', { number, total: count })}
                </QVLabel>
              </View>
            ) : null}
            <QVLabel colorTheme="gray">{t('ConsumptionProjection:projectedConsumptionPeriod')}</QVLabel>
            <DateRange {...settlement} />
          </View>
          <View style={[styles.band, { backgroundColor: frame }]}>
            <View style={styles.amount}>
              <QVLabel {...onFrame} variant="subtitle1" weight="semibold">
                {t('ConsumptionProjection:projected')}
              </QVLabel>
              {showsAmount ? (
                <QVLabel {...onFrame} variant="title2" weight="semibold">
                  {formatMoney(getProjectedMoneyAmount(settlement)) || null}
                </QVLabel>
              ) : null}
            </View>
            {energy && count > 1 ? (
              <QVLabel {...onFrame} style={styles.energy}>
                {t('ConsumptionProjection:powerProjection', {
                  projection: energy,
                  total: asLabel(formatNumberNoDecimals(periodEnergy)),
                  unit: UNIT,
                })}
              </QVLabel>
            ) : null}
          </View>
        </Touchable>
      </Surface>
    </View>
  )
}

/**
 * The chip is rounded only at the top and sits directly on the card, like a tab. The card hides
 * its overflow so that the coloured band doesn't stick out of the rounded corners.
 */
const styles = StyleSheet.create({
  chip: {
    alignSelf: 'flex-start',
    marginLeft: 8,
    paddingHorizontal: 12,
    paddingVertical: 6,
    borderTopLeftRadius: 8,
    borderTopRightRadius: 8,
  },
  card: { borderWidth: 2, borderRadius: 8, overflow: 'hidden' },
  band: { gap: 8, padding: 16 },
  amount: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', justifyContent: 'space-between' },
  energy: { textAlign: 'right' },
  range: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 8 },
})
