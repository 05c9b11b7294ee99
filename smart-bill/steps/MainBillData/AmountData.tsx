/*
 * Shows the amount to be paid with its expiration dates. AmountData picks the first and second
 * expirations from the bill and hands their dates to Expiration, which writes one line for each.
 * The amount comes from the first expiration only.
 */
import { StyleSheet, View } from 'react-native'

import { QVLabel } from '@kit'

import { Card } from '../../components/Card'
import { NumberWithSuperIndex } from '../../components/NumberWithSuperIndex'
import { type StepProps, useSmartBill } from '../../context'
import { DASH, writeDay } from '../../writing'

const Expiration = ({ title, date }: { title: string; date?: string }) => (
  <View style={styles.row}>
    <QVLabel colorTheme="gray" variant="small">
      {title}
    </QVLabel>
    <QVLabel variant="small" weight="medium">
      {writeDay(date) ?? DASH}
    </QVLabel>
  </View>
)

/** How much is to be paid, and until when. */
export function AmountData({ bill: { expirations } }: StepProps) {
  const { texts } = useSmartBill().config
  // Looked up by number and not by position, so a list that holds number 2 before number 1 still
  // gives the right pair. A missing entry is undefined: the first then shows DASH as its date, and
  // the second line is left out.
  const [first, second] = [1, 2].map((wanted) => expirations?.find(({ number }) => number === wanted))
  return (
    <Card>
      <View style={styles.row}>
        <QVLabel weight="semibold">{texts.amountTitle}</QVLabel>
        <NumberWithSuperIndex
          colorTheme="accent"
          decimalProps={{ variant: 'body' }}
          variant="number1"
          weight="bold"
        >
          {first?.amount}
        </NumberWithSuperIndex>
      </View>
      <View>
        <Expiration date={first?.date} title={texts.firstExpirationDate} />
        {texts.secondExpirationDate && second ? (
          <Expiration date={second.date} title={texts.secondExpirationDate} />
        ) : null}
      </View>
    </Card>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 12 },
})
