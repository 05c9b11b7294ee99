/*
 * Lists one billed period as a column of cards: its first and last day, then a card for each
 * concept of the graph that has a value. The selectors from the configuration decide both what is
 * read from the period and how the card looks.
 */
import dayjs from 'dayjs'
import { StyleSheet, View } from 'react-native'

import type { ConceptSelector, ConsumptionGraphConfig } from '@app/config/types'
import { t } from '@app/i18n'
import type { BilledPeriod } from '@app/services/accountTypes'
import { QVIcon, QVLabel, Surface } from '@kit'

import { writeValue } from './graphs'

const FORMAT_DAY = 'DD/MM/YY'

type ItemProps = { icon?: string; label?: string | null; value: string; text?: string }

/**
 * With a text, the value is put in its place there: 'Used {{value}}' and '12 kWh' give 'Used 12
 * kWh'. Without one, the value stands alone in large type. Icon and label are left out when empty.
 */
function Item({ icon, label, value, text }: ItemProps) {
  return (
    <Surface style={styles.item}>
      {icon ? <QVIcon colorTheme="accent" name={icon} size={32} /> : null}
      <View style={styles.texts}>
        {label ? <QVLabel colorTheme="gray">{label}</QVLabel> : null}
        {text ? (
          <QVLabel>{text.replace('{{value}}', value)}</QVLabel>
        ) : (
          <QVLabel variant="title3" weight="medium">
            {value}
          </QVLabel>
        )}
      </View>
    </Surface>
  )
}

type Props = { period: BilledPeriod; graph: ConsumptionGraphConfig }

/** What a billed period says of the graph's concepts. */
export function PeriodDetails({ period, graph: { bars, lines = [], detail = [] } }: Props) {
  const dates = [
    { label: t('ChartDetails:periodInitialDate'), day: period.period_started_on },
    { label: t('ChartDetails:periodFinalDate'), day: period.period_ended_on },
  ]
  // The bars are configured in groups, so they are flattened by one level first. The cards keep
  // this order: bars, lines, then what is configured for the details alone.
  const selectors: ConceptSelector[] = [...bars.flat(), ...lines, ...detail]
  return (
    <View style={styles.list}>
      {dates.map(({ label, day }) =>
        day ? <Item key={label} label={label} value={dayjs(day).format(FORMAT_DAY)} /> : null,
      )}
      {selectors.map((selector) => {
        const value = writeValue(period, selector)
        // A concept without a value gets no card at all, rather than an empty one. The key below
        // joins label and unit, so that the same label may occur with two units.
        if (value === undefined) return null
        const { icon, label, text, unit_of_measure } = selector
        return (
          <Item key={`${label} ${unit_of_measure}`} icon={icon} label={label} text={text} value={value} />
        )
      })}
    </View>
  )
}

const styles = StyleSheet.create({
  list: { gap: 12, padding: 4, paddingBottom: 16 },
  item: { flexDirection: 'row', alignItems: 'center', gap: 16, padding: 16, borderRadius: 8 },
  texts: { flex: 1, gap: 4 },
})
