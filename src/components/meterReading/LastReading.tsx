/*
 * Splits the last reading into digits and draws each in a box of its own, with the decimals in
 * gray after a comma if the configuration shows them. A reading of 980 on a register of four
 * digits stands as 0980 or 0980,0. To a screen reader the register is one element, read as a
 * number with its unit.
 */
import { StyleSheet, View } from 'react-native'

import { TextTooltip } from '@app/components/TextTooltip'
import { AppTheme } from '@app/components/theme'
import { UtilityConfiguration } from '@app/config'
import { t } from '@app/i18n'
import type { RecordToRead } from '@app/services/consumptionTypes'
import { QVIcon, QVLabel } from '@kit'

import { getDigits } from './reading'

const showsDecimals = UtilityConfiguration.consumptionProjection.decimalsInLastReading.enabled

/**
 * A theme without lastReadingInput gives undefined here, which leaves the box without a
 * background.
 */
const Digit = ({ digit, isDecimal = false }: { digit: string; isDecimal?: boolean }) => (
  <View
    style={[
      styles.digit,
      { backgroundColor: AppTheme.lastReadingInput?.meterReading.reading.digit.backgroundColor },
    ]}
  >
    <QVLabel colorTheme={isDecimal ? 'gray' : 'accent'} variant="subtitle1" weight="semibold">
      {digit}
    </QVLabel>
  </View>
)

/** The last reading that the distributor has, drawn like the register of the meter. */
export function LastReading({ record }: { record?: RecordToRead }) {
  const digits = getDigits(record)
  // A record without a last reading has no digits, but a reading of 0 does and is drawn.
  if (!digits) return null
  // An empty list drops the comma too, which depends on its length.
  const decimals = showsDecimals ? digits.decimals : []
  // Serves as the tooltip's text and as its label for screen readers.
  const help = t('ConsumptionProjection:lastStateOfMeter')

  return (
    <View style={[styles.box, { backgroundColor: AppTheme.lastReadingInput?.meterReading.backgroundColor }]}>
      <View style={styles.title}>
        <QVLabel colorTheme="light" shade="01" weight="semibold">
          {t('ConsumptionProjection:lastReading')}
        </QVLabel>
        <TextTooltip accessibilityLabel={help} text={help} position="bottom">
          <QVIcon colorTheme="light" name="IconHelpCircle" shade="01" size={24} />
        </TextTooltip>
      </View>
      <View
        accessible
        accessibilityLabel={`${record?.last_reading} ${t('ConsumptionProjection:kwh')}`}
        style={styles.register}
      >
        {digits.whole.map((digit, index) => (
          <Digit key={index} digit={digit} />
        ))}
        {decimals.length > 0 ? (
          <QVLabel colorTheme="light" shade="01" variant="subtitle1">
            ,
          </QVLabel>
        ) : null}
        {decimals.map((digit, index) => (
          <Digit key={index} isDecimal digit={digit} />
        ))}
      </View>
    </View>
  )
}

/**
 * A long register wraps onto another row, and minWidth keeps a narrow 1 from shrinking its box.
 */
const styles = StyleSheet.create({
  box: { alignItems: 'center', gap: 8, padding: 16, borderRadius: 8 },
  title: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  register: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'flex-end', gap: 4 },
  digit: { minWidth: 28, alignItems: 'center', paddingVertical: 4, borderRadius: 4 },
})
