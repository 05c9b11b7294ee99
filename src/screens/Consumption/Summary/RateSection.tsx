/*
 * Shows which rate the consumption of a period falls into, as a staircase of neighbouring rates
 * with the current one in colour. The table of rates lives in the store and is requested on mount
 * if it isn't there. Until it arrives placeAmongRates finds no place, so title and link card stand
 * alone; the store update then renders the warning and the steps. The warning tells how much is
 * left until the next rate, or that there is none above.
 */
import { useEffect } from 'react'
import { StyleSheet, View } from 'react-native'

import { openExternalLink } from '@app/components/externalLink'
import { AppColors } from '@app/components/theme/colors'
import { UtilityConfiguration } from '@app/config'
import { t } from '@app/i18n'
import { numberFormatter } from '@app/i18n/numbers'
import type { ConceptRecord } from '@app/services/consumptionTypes'
import type { ConsumptionRate } from '@app/services/smartConsumptionService'
import { useAppDispatch, useAppSelector } from '@app/store/hooks'
import { actionCreators as smartConsumptionActions } from '@app/store/smartConsumption/actions'
import { QVLabel } from '@kit'

import { placeAmongRates } from './rates'
import { TouchableCard } from './TouchableCard'
import { readConcept } from './values'

const { concept } = UtilityConfiguration.consumption.parameters.rate

/** Each step of the staircase is narrower than the one below it. */
const STEP = 16

/**
 * Takes strings too, as the upper end of a range may be one by its type. At most two decimals are
 * written.
 */
const write = (value: number | string) => numberFormatter(value).format('0,0.[00]')

function writeRange({ range: [min, max] }: ConsumptionRate, unit: string): string {
  // The open end of the last rate is the string 'Infinity', not the number, so it gets a text with
  // a minimum only.
  return max === 'Infinity'
    ? t('Consumption:rateSectionRangeMax', { min: write(min), unit })
    : t('Consumption:rateSectionRange', { min: write(min), max: write(max), unit })
}

/** The rate that the last consumption falls into, and how far the next one is. */
export function RateSection({ lastPeriod }: { lastPeriod: ConceptRecord }) {
  const dispatch = useAppDispatch()
  const account = useAppSelector((state) => state.account.currentAccount)
  const table = useAppSelector((state) => state.smartConsumption.consumptionLevels)
  // An empty table counts as missing as well, so a new visit asks for it again.
  const isMissing = !table?.length

  useEffect(() => {
    if (isMissing) void dispatch(smartConsumptionActions.getConsumptionLevels())
    // Once for each visit: a failure has been told.
    // eslint-disable-next-line react-hooks/exhaustive-deps
  }, [])

  // Can be undefined, for which placeAmongRates gives no place; wherever a place exists, there is
  // a consumption to subtract in the warning.
  const { value } = readConcept(lastPeriod, concept)
  const unit = concept.unit_of_measure ?? ''
  // The distance in the warning runs to the start of the next range: with 400 used and a next rate
  // from 451 on, it says 51.
  const place = placeAmongRates(table ?? [], account, value)
  const link = t('Consumption:rateSectionCardLink')

  return (
    <View style={styles.section}>
      <QVLabel variant="title3" weight="medium">
        {t('Consumption:rateSectionTitle')}
      </QVLabel>
      {place ? (
        <QVLabel>
          {place.next
            ? t('Consumption:rateSectionWarning', {
                rate: place.next.name,
                value: write(place.next.range[0] - (value ?? 0)),
                unit,
              })
            : t('Consumption:rateSectionWarningMax', { rate: place.current.name })}
        </QVLabel>
      ) : null}
      {link ? (
        <TouchableCard
          description={t('Consumption:rateSectionCardLabel')}
          title={t('Consumption:rateSectionCardTitle')}
          onPress={() => void openExternalLink(link)}
        />
      ) : null}
      {place?.shown.map((rate, index, { length }) => {
        // Comparing by identity works because placeAmongRates takes the current rate and the shown
        // ones from the same array. A copy of either would leave no step in colour.
        const isCurrent = rate === place.current
        // The last step is the full width and each one above loses 16 points: three of them take
        // 68%, 84% and 100%. As the shown rates run upwards, the dearest is at the bottom.
        return (
          <View key={rate.name} style={styles.row}>
            <View style={styles.steps}>
              <View
                style={[
                  styles.step,
                  {
                    width: `${100 - STEP * (length - 1 - index)}%`,
                    backgroundColor: isCurrent ? AppColors.actionAccent04 : AppColors.light04,
                  },
                ]}
              >
                <QVLabel
                  colorTheme={isCurrent ? 'light' : 'gray'}
                  shade={isCurrent ? '01' : '04'}
                  weight="medium"
                >
                  {t('Consumption:rateSectionLabel', { rate: rate.name })}
                </QVLabel>
              </View>
            </View>
            <QVLabel style={styles.range} variant="small">
              {writeRange(rate, unit)}
            </QVLabel>
          </View>
        )
      })}
    </View>
  )
}

/**
 * The fixed width of the range column gives all steps the same room, without which their
 * percentages wouldn't compare from row to row.
 */
const styles = StyleSheet.create({
  section: { gap: 12 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  steps: { flex: 1 },
  step: { padding: 10, borderRadius: 4 },
  range: { width: 120 },
})
