/*
 * Draws two figures of one period as horizontal bars, the measured one above its reference, with
 * the part beyond the reference in the error colour. Both are read from the record first, and the
 * section stays away if either is missing. The width of the section is only known after its first
 * layout, so onLayout stores it and the bars follow in the next render. getDimensions turns
 * figures and width into the bar widths, which Row only paints.
 */
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'

import { openExternalLink } from '@app/components/externalLink'
import { AppColors } from '@app/components/theme/colors'
import { UtilityConfiguration } from '@app/config'
import { t } from '@app/i18n'
import { numberFormatter } from '@app/i18n/numbers'
import type { ConceptRecord } from '@app/services/consumptionTypes'
import { QVLabel } from '@kit'

import { getDimensions } from './bars'
import { TouchableCard } from './TouchableCard'
import { readConcept } from './values'

const { concept, contrastConcept } = UtilityConfiguration.consumption.parameters.contrast

/**
 * Widths are in layout units, already limited by getDimensions. An excess of 0 or none at all
 * leaves a single bar with four round corners.
 */
type RowProps = {
  label: string | null
  text: string
  width: number
  excess?: number
  color: string
  colorTheme: 'gray' | 'dark'
}

/**
 * With an excess, the main bar gives up its right corners and the second one has only right
 * corners, so the two read as one bar in two colours.
 */
const Row = ({ label, text, width, excess = 0, color, colorTheme }: RowProps) => (
  <View style={styles.row}>
    <View style={[styles.bar, excess > 0 && styles.continued, { width, backgroundColor: color }]}>
      <QVLabel colorTheme={colorTheme} numberOfLines={1}>
        {label}
      </QVLabel>
    </View>
    {excess > 0 ? (
      <View style={[styles.excess, { width: excess, backgroundColor: AppColors.semanticError03 }]} />
    ) : null}
    <QVLabel colorTheme="gray" numberOfLines={1} style={styles.value}>
      {text}
    </QVLabel>
  </View>
)

/** A value of the last period against the one that it should stay under, such as the hired power. */
export function ContrastSection({ lastPeriod }: { lastPeriod: ConceptRecord }) {
  // Zero means not measured yet; the rows wait for a positive width, while the texts that take
  // part in the measuring show at once.
  const [width, setWidth] = useState(0)
  const { value } = readConcept(lastPeriod, concept)
  const { value: reference } = readConcept(lastPeriod, contrastConcept)
  // Only undefined ends it here: a figure of 0 is still drawn, with the smallest width that
  // getDimensions gives.
  if (value === undefined || reference === undefined) return null

  // A concept without a unit would leave a blank at the end, which trim takes off.
  const write = (figure: number, unit: string | null) =>
    `${numberFormatter(figure).format('0,0.[00]')} ${unit ?? ''}`.trim()
  // The figure beside the bars needs its own room, so that is taken off the area but not off the
  // row. In a row of 400 the area is 310; a value of 12 against 10 then gives a bar of 200, an
  // excess of 40 and a reference of 200.
  const bars = getDimensions(reference, width - VALUE_WIDTH, value, width)
  const link = t('Consumption:contrastSectionCardLink')

  return (
    <View style={styles.section} onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}>
      <QVLabel variant="title3" weight="medium">
        {t('Consumption:contrastSectionTitle')}
      </QVLabel>
      <QVLabel>{t('Consumption:contrastSectionDescription')}</QVLabel>
      {link ? (
        <TouchableCard
          description={t('Consumption:contrastSectionCardLabel')}
          title={t('Consumption:contrastSectionCardTitle')}
          onPress={() => void openExternalLink(link)}
        />
      ) : null}
      {width > 0 ? (
        <>
          <Row
            color={AppColors.light04}
            colorTheme="gray"
            excess={bars.excessWidth}
            label={concept.label}
            text={write(value, concept.unit_of_measure)}
            width={bars.mainWidth}
          />
          <Row
            color={AppColors.identitySolidTone1}
            colorTheme="dark"
            label={contrastConcept.label}
            text={write(reference, contrastConcept.unit_of_measure)}
            width={bars.contrastWidth}
          />
        </>
      ) : null}
    </View>
  )
}

/**
 * Used twice, for the column of the figures and for the room that the bars leave free; if the two
 * differed, a long bar would push its figure out of the row or stop too early.
 */
const VALUE_WIDTH = 90

const styles = StyleSheet.create({
  section: { gap: 12 },
  row: { flexDirection: 'row', alignItems: 'center', height: 38 },
  bar: { height: 38, justifyContent: 'center', paddingHorizontal: 8, borderRadius: 4 },
  continued: { borderTopRightRadius: 0, borderBottomRightRadius: 0 },
  excess: { height: 38, borderTopRightRadius: 4, borderBottomRightRadius: 4 },
  value: { width: VALUE_WIDTH, paddingLeft: 8 },
})
