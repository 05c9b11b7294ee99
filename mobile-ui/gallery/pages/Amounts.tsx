/*
 * Writes a list of awkward amounts with the app's money, number and percentage formatters, so that
 * their results can be compared. Each value gets a Row, which runs the formatters and prints what
 * they return beneath the raw value.
 */
import { View } from 'react-native'

import {
  asLabel,
  formatMoney,
  formatMoneyNoZeros,
  formatNumber,
  formatPercentage,
  type NumberInput,
  NumberWithSuperIndex,
} from '@app/components/formatting'
import { QVLabel, SeparatorBar } from '@kit'

import { Sample } from '../Sample'

/**
 * Covers signs, rounding, very large numbers, numeric text, missing values, words and Infinity.
 */
const VALUES: NumberInput[] = [
  1234.5,
  0,
  -0.5,
  -98765.4,
  0.05,
  999999.999,
  1234567890.12,
  1e15,
  '1234.5',
  '',
  null,
  undefined,
  'sin dato',
  Infinity,
]

/**
 * Stands in for an empty result, in grey, so that a formatter that writes nothing still shows as a
 * line.
 */
const nothing = '(nada)'

function Row({ value }: { value: NumberInput }) {
  // The keys are the captions on screen, and the lines follow the order in which they are written
  // here.
  const written = {
    Dinero: formatMoney(value, true, true),
    'Dinero, sin cero ni crédito': formatMoney(value),
    'Dinero, entero': asLabel(formatMoneyNoZeros(value)),
    Número: asLabel(formatNumber(value)),
    Porcentaje: asLabel(formatPercentage(value)),
  }
  // An empty text would leave the heading blank, so it is described in words; String already
  // spells out null and undefined.
  return (
    <View style={{ gap: 4 }}>
      <View style={{ flexDirection: 'row', justifyContent: 'space-between' }}>
        <QVLabel style={{ flexShrink: 1 }} weight="medium">
          {value === '' ? 'texto vacío' : String(value)}
        </QVLabel>
        <NumberWithSuperIndex variant="title3" weight="medium">
          {value}
        </NumberWithSuperIndex>
      </View>
      {Object.entries(written).map(([name, text]) => (
        <View key={name} style={{ flexDirection: 'row', justifyContent: 'space-between' }}>
          <QVLabel colorTheme="gray" variant="small">
            {name}
          </QVLabel>
          <QVLabel colorTheme={text ? 'dark' : 'gray'} variant="small">
            {text || nothing}
          </QVLabel>
        </View>
      ))}
      <SeparatorBar />
    </View>
  )
}

/** How amounts and quantities are written, also when there is hardly anything to write. */
export const AmountsPage = () => (
  <Sample title="The value, and what screens make of it">
    {VALUES.map((value) => (
      <Row key={String(value) || 'empty'} value={value} />
    ))}
  </Sample>
)
