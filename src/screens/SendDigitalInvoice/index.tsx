/** The digital bills that were sent for the current account, to be sent once more. */
import { useNavigation } from '@react-navigation/native'
import { useLayoutEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'

import { writeDate } from '@app/components/calendarDates'
import { HistoryList } from '@app/components/bills/HistoryList'
import { HistorySkeletons } from '@app/components/bills/HistorySkeletons'
import { RowOfCard } from '@app/components/bills/displayRows'
import { firstPage, usePages } from '@app/components/bills/usePages'
import { CardItem } from '@app/components/CardItem'
import { NoResults } from '@app/components/NoResults'
import { t } from '@app/i18n'
import { goToDashboardWithCleanStack } from '@app/navigation/cleanStack'
import type { AppNavigation, ScreenProps } from '@app/navigation/params'
import { ROUTES } from '@app/navigation/routes'
import type { SentDigitalBill } from '@app/services/billTypes'
import { actionCreators as ebillActions } from '@app/store/ebill/actions'
import { useAppDispatch, useAppSelector } from '@app/store/hooks'
import { formatPeriod } from '@common/collections'
import { QVButton } from '@kit'

import { ForwardDialog } from './ForwardDialog'

/**
 * The cards get their padding through this one object, which is made once and shared by all of
 * them.
 */
const CARD = { card: { paddingVertical: 4 } }
/**
 * Stands in while the store has no list of bills. Being one shared array, it keeps the same
 * identity from one render to the next, and its readonly type keeps callers from adding to it.
 */
const NO_BILLS: readonly SentDigitalBill[] = []

/**
 * The order of these rows matters, because the card reads the period by its position as the second
 * row. The titles also serve as React keys, so two rows must not share one. A date that cannot be
 * written becomes an empty value instead of removing the row.
 */
const formatedEbillItem = ({ period, sent_at }: SentDigitalBill) => [
  {
    title: t('SendDigitalInvoice:sendAt'),
    value: writeDate(sent_at) ?? '',
    visible: true,
  },
  { title: t('SendDigitalInvoice:period'), value: formatPeriod(period, 'MM/YYYY'), visible: true },
]

type BillProps = { bill: SentDigitalBill; onForward: (emails: string[]) => void }

/**
 * Each card keeps its own addresses and its own open dialog, so typing for one bill leaves the
 * others alone. Closing the dialog only flips the flag, and the typed addresses are there when it
 * opens again. On forwarding, addresses are trimmed and blank ones dropped: [' a@b ', ''] goes on
 * as ['a@b'].
 */
function Bill({ bill, onForward }: BillProps) {
  const navigation = useNavigation<AppNavigation>()
  // One empty string gives the dialog a first field to fill in; an empty array would give it none.
  const [emails, setEmails] = useState([''])
  const [isOpen, setIsOpen] = useState(false)
  const rows = formatedEbillItem(bill)
  // Index 1 is the period row built above. A row put in front of it would change both
  // accessibility labels and the period that the dialog receives.
  const period = rows[1].value

  return (
    <CardItem cardStyles={CARD} withoutBorderColor>
      {rows.map((row) => (
        <RowOfCard key={row.title} {...row} />
      ))}
      <View style={styles.actions}>
        <View style={styles.action}>
          <QVButton
            accessibilityLabel={`${t('SendDigitalInvoice:resendButton')} ${period}`}
            Icon="IconRepeat"
            variant="text"
            onPress={() => setIsOpen(true)}
          >
            {t('SendDigitalInvoice:resendButton')}
          </QVButton>
        </View>
        <View style={styles.action}>
          <QVButton
            accessibilityLabel={`${t('SendDigitalInvoice:detail')} ${period}`}
            colorTheme="primary"
            Icon="IconSearch"
            variant="text"
            onPress={() => navigation.navigate(ROUTES.EbillDigitalSendDetail, { invoice: bill })}
          >
            {t('SendDigitalInvoice:detail')}
          </QVButton>
        </View>
      </View>
      <ForwardDialog
        visible={isOpen}
        period={period}
        emails={emails}
        onChange={setEmails}
        onClose={() => setIsOpen(false)}
        onForward={() => onForward(emails.map((email) => email.trim()).filter(Boolean))}
      />
    </CardItem>
  )
}

type ListProps = { bills: readonly SentDigitalBill[]; onForward: (id: string, emails: string[]) => void }

/**
 * Paging sits in its own component because the screen returns early while it loads or has no
 * bills, and a hook cannot be called after such a return. Here the card's addresses are also
 * joined with the external_id of its bill, which the card itself does not pass on.
 */
function SentEbills({ bills, onForward }: ListProps) {
  const pages = usePages(bills, firstPage)
  return (
    <HistoryList
      keyOf={({ external_id }) => external_id}
      pages={pages}
      renderItem={(bill) => <Bill bill={bill} onForward={(emails) => onForward(bill.external_id, emails)} />}
      title={t('SendDigitalInvoice:title')}
      titleTestId="sendDigitalInvoice.title"
    />
  )
}

export function SendDigitalInvoice({ navigation }: ScreenProps<'SendDigitalInvoice'>) {
  const dispatch = useAppDispatch()
  const clientNumber = useAppSelector((state) => state.account.currentAccount?.client_number)
  const bills = useAppSelector((state) => state.ebill.currentAccountEBills) ?? NO_BILLS
  const error = useAppSelector((state) => state.ebill.currentAccountEBillsError)
  // The two flags are compared in different ways on purpose. A list flag that is still undefined
  // counts as loading, so the skeletons show before the first request rather than the message
  // about no bills. An undefined forwarding flag counts as idle, or the screen would never get
  // past the skeletons.
  const loading = useAppSelector(
    ({ ebill }) => ebill.currentAccountEBillsLoading !== false || ebill.forwardBillsLoading === true,
  )

  // Before the first drawing, which would show another account's bills.
  useLayoutEffect(() => {
    // Runs again when the current account changes, so the list follows the account. Without a
    // client number there is nothing to ask for, and the customer is taken to the dashboard.
    if (clientNumber) void dispatch(ebillActions.getSentDigitalBills(clientNumber))
    else goToDashboardWithCleanStack(navigation)
  }, [clientNumber, dispatch, navigation])

  // This check has to come before the one for an empty list, which would otherwise report no bills
  // during a request. It also narrows clientNumber to a string for the calls below. While the
  // skeletons stand here the cards are unmounted, so a forwarding in progress also resets their
  // dialogs and typed addresses.
  if (!clientNumber || loading) return <HistorySkeletons withSubtitle withRightMiddleContent />
  // The error is shown only in place of an empty list. An error that is missing or blank falls
  // back to the text about no bills, and refreshing repeats the request of the first load.
  if (bills.length === 0) {
    return (
      <NoResults
        message={error || t('SendDigitalInvoice:noBills')}
        onRefresh={() => void dispatch(ebillActions.getSentDigitalBills(clientNumber))}
      />
    )
  }
  return (
    <SentEbills
      bills={bills}
      onForward={(id, emails) => void dispatch(ebillActions.forwardDigitalBill(clientNumber, id, emails))}
    />
  )
}

const styles = StyleSheet.create({
  actions: { flexDirection: 'row' },
  action: { flex: 1, alignItems: 'center' },
})
