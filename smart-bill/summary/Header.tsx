/** What tells which bill this is, between the tabs and their content. */
import { useState } from 'react'
import { Image, StyleSheet, View } from 'react-native'

import { QVActionCard, QVBottomSheet, QVLabel, QVStatus, Surface } from '@kit'

import { DebtStatusBadge } from '../components/badges'
import { Label } from '../components/Label'
import { getCurrentPeriod } from '../record'
import { writeDay } from '../writing'
import { useSummary } from './context'

/**
 * The date shown is the issue date of the current settlement, within the period that
 * getCurrentPeriod picks, so it depends on that choice and not on a field of the bill itself. The
 * type is left out when the bill has none, while the captions under number and date stay in place.
 */
export function BillHeader() {
  const { assets, bill, texts } = useSummary()
  // A bill without a client yields an empty object here, so the notice at the foot, which needs a
  // title, is left out instead of failing.
  const { delinquency } = bill.client ?? {}
  return (
    <Surface style={styles.card}>
      <View style={styles.row}>
        <Image resizeMode="contain" source={assets.UtilityLogo} style={styles.logo} />
        <DebtStatusBadge statusLabel={bill.debt_status_label} warning={bill.warning} />
      </View>
      <View style={styles.row}>
        <View>
          <View style={styles.type}>
            {bill.bill_type ? (
              <QVStatus
                withoutIcon
                labelProps={{ colorTheme: 'dark', variant: 'small' }}
                variant="light"
                shade="04"
              >
                {bill.bill_type}
              </QVStatus>
            ) : null}
            <Label variant="small">{bill.bill_number}</Label>
          </View>
          <QVLabel colorTheme="gray" variant="small">
            {texts.header.billType}
          </QVLabel>
        </View>
        <View style={styles.end}>
          <Label variant="small">{writeDay(getCurrentPeriod(bill).settlements?.current?.issued_on)}</Label>
          <QVLabel colorTheme="gray" variant="small">
            {texts.header.issueDate}
          </QVLabel>
        </View>
      </View>
      {delinquency?.title ? (
        <QVStatus labelProps={{ variant: 'small' }} variant="error">
          {delinquency.title}
        </QVStatus>
      ) : null}
    </Surface>
  )
}

/**
 * Tells the bill by its account instead of its number and date. Everything but the captions comes
 * from the client, and the captions are drawn even where their value is lacking.
 */
export function AlternativeHeader() {
  const { bill, formatters, texts } = useSummary()
  // The number reaches its formatter only when there is one. City and district are joined after
  // empty ones are dropped: A and B give "A - B", while A alone gives "A" with no dash left over.
  const { account_address, city, client_number, district } = bill.client ?? {}
  return (
    <Surface style={styles.card}>
      <View>
        <Label variant="small" weight="bold">
          {client_number && formatters.clientNumberFormatter(client_number)}
        </Label>
        <QVLabel colorTheme="gray" variant="small">
          {texts.header.accountNumber}
        </QVLabel>
      </View>
      <View>
        <Label variant="small" weight="bold">
          {account_address}
        </Label>
        <QVLabel variant="small">{[city, district].filter(Boolean).join(' - ')}</QVLabel>
        <QVLabel colorTheme="gray" variant="small">
          {texts.header.supplyAddress}
        </QVLabel>
      </View>
    </Surface>
  )
}

/** A note that came with the bill. */
export function Attachment() {
  const { bill, texts } = useSummary()
  // The card's action sets it and the sheet's onClose clears it; the sheet stays mounted meanwhile
  // and follows its visible prop.
  const [isOpen, setIsOpen] = useState(false)
  // Stands below the hooks, since React needs them called in the same order on every render, with
  // or without an attachment.
  if (!bill.attachment) return null
  return (
    <>
      <QVActionCard
        adornment={{
          type: 'icon',
          position: 'left',
          alignment: 'center',
          props: { name: 'IconPaperclip', colorTheme: 'gray' },
        }}
        classNames={CENTERED}
        headerActions={[{ id: 'open', isPrimary: true, Icon: 'IconChevronRight', colorTheme: 'accent' }]}
        mainAction={() => setIsOpen(true)}
        title={texts.header.attachment}
        titleProps={{ variant: 'subtitle1', weight: 'medium' }}
      />
      <QVBottomSheet
        adjustableHeight
        description={bill.attachment.subtitle}
        title={bill.attachment.title}
        titleProps={{ variant: 'title3', weight: 'medium', colorTheme: 'accent' }}
        visible={isOpen}
        onClose={() => setIsOpen(false)}
      />
    </>
  )
}

/** The title alone stands in the middle of its icons. */
const CENTERED = { headerTitles: { justifyContent: 'center' } } as const

/**
 * Wrapping lets the second block of a row drop below the first on a narrow screen.
 */
const styles = StyleSheet.create({
  card: { gap: 12, padding: 16, borderRadius: 12 },
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 12,
  },
  logo: { width: 105, height: 32 },
  type: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  end: { alignItems: 'flex-end' },
})
