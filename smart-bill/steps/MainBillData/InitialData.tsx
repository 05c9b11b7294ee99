/*
 * Draws the card that identifies the bill: a logo with the debt status, then the type and number
 * beside the day of issue, and the period under a separator. The day of issue comes from the
 * current settlement of the bill's current period, while the type, number and debt status are read
 * from the bill itself. Period gets temporalyDisabled handed on, as nothing else here depends on
 * it.
 */
import { Image, StyleSheet, View } from 'react-native'

import { QVStatus, SeparatorBar } from '@kit'

import { DebtStatusBadge } from '../../components/badges'
import { Card } from '../../components/Card'
import { Label } from '../../components/Label'
import { Period } from '../../components/Period'
import { type StepProps, useSmartBill } from '../../context'
import { getCurrentPeriod } from '../../record'
import { writeDay } from '../../writing'

/** Which bill this is. */
export function InitialData({ bill, temporalyDisabled }: StepProps) {
  const { assets, config } = useSmartBill()
  const { texts } = config
  // A bill without settlements, or without a current one, gives undefined here. The caption under
  // the date is drawn all the same.
  const issuedOn = getCurrentPeriod(bill).settlements?.current?.issued_on
  return (
    <Card>
      <View style={styles.row}>
        <Image resizeMode="contain" source={assets.UtilityLogo} style={styles.logo} />
        <DebtStatusBadge statusLabel={bill.debt_status_label} warning={bill.warning} />
      </View>
      <View style={styles.row}>
        <View style={styles.number}>
          <View style={styles.type}>
            {bill.bill_type ? (
              <QVStatus withoutIcon labelProps={TYPE_LABEL} style={TYPE_BOX} variant="light" shade="04">
                {bill.bill_type}
              </QVStatus>
            ) : null}
            <Label weight="medium">{bill.bill_number}</Label>
          </View>
          <Label colorTheme="gray" variant="small">
            {texts.billTypeAndNumber}
          </Label>
        </View>
        <View>
          <Label style={styles.right} weight="medium">
            {writeDay(issuedOn)}
          </Label>
          <Label colorTheme="gray" style={styles.right} variant="small">
            {texts.issuedOnDate}
          </Label>
        </View>
      </View>
      <SeparatorBar />
      <Period bill={bill} temporalyDisabled={temporalyDisabled} />
    </Card>
  )
}

/**
 * Read when the component renders, so standing below it does no harm. The const assertion keeps
 * the values as literals; widened to string, they would no longer fit props that accept a fixed
 * set of names.
 */
const TYPE_LABEL = { colorTheme: 'dark', variant: 'xsmall', weight: 'bold' } as const
const TYPE_BOX = { container: { paddingHorizontal: 6, paddingVertical: 2 } }

/**
 * Both rows push their two halves to the edges and wrap when these don't fit side by side.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    flexWrap: 'wrap',
    gap: 12,
  },
  logo: { width: 105, height: 32 },
  number: { flexShrink: 1 },
  type: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  right: { textAlign: 'right' },
})
