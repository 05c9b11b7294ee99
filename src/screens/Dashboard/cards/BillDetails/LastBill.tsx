/*
 * Draws the dashboard card for the last bill: an alert, the amount with its status, and the dates,
 * or a placeholder when there is no bill. Bill and loading flag arrive as props, and nothing is
 * fetched here. LastBill first reduces the prop to a bill or null, and that one value decides the
 * body, the header arrow and whether the card reacts to a press. BillSummary then lays out the
 * bill, sending its dates through DateLine and formatDate. UtilityConfiguration decides which
 * dates may appear and where a press leads.
 */
import { StyleSheet, View } from 'react-native'

import { writeDate } from '@app/components/calendarDates'
import { formatMoney } from '@app/components/formatting'
import { StatusBadgeItem } from '@app/components/StatusBadgeItem'
import { AppColors } from '@app/components/theme/colors'
import { UtilityConfiguration } from '@app/config'
import { statusPropsMapper } from '@app/config/statuses'
import { t } from '@app/i18n'
import { TEST_IDS } from '@app/navigation/testIds'
import type { Bill } from '@app/services/billTypes'
import { formatPeriod, isEmpty } from '@common/collections'
import { capitalize } from '@common/text'
import { QVActionCard, type QVActionCardProps, QVIcon, QVLabel } from '@kit'

import { useBillRoutes } from '../useBillRoutes'

/**
 * The brackets mark "de" as literal text; without them its letters could be read as format tokens.
 */
const DATE_FORMAT = 'DD [de] MMMM'
/**
 * Used for the period handed to the bill detail route, so that March 2024 is passed as 03/2024.
 */
const PERIOD_FORMAT = 'MM/YYYY'
const { lastBill: testIds } = TEST_IDS.Dashboard

const SKELETON_PROPS: QVActionCardProps['loadingProps'] = {
  alignment: 'center',
  dataTestId: testIds.skeletonLoader.container,
  spacing: 0,
  styles: { skeletonContainer: { padding: 16 } },
  items: [
    [[{ height: 14, width: '100%' }], [{ height: 32, width: 32, marginLeft: 16 }]],
    [
      [
        { height: 19, width: '100%', marginTop: 20 },
        { height: 12, width: '100%', marginTop: 8 },
      ],
      [{ height: 20, width: '100%', marginTop: 20 }],
    ],
  ],
}

/**
 * The entry carries no handler of its own; the press is given to the card separately as
 * mainAction.
 */
const HEADER_ACTIONS: QVActionCardProps['headerActions'] = [
  { id: 'open', colorTheme: 'neutral', Icon: 'IconChevronRight', isPrimary: true },
]

/** A day without the year: the last bill is never older than a few months. */
export const formatDate = (date?: string | null) => writeDate(date, DATE_FORMAT)

/**
 * The date is written first, and without a result the whole line is dropped, so a label never
 * stands there without its date.
 */
function DateLine({ label, date, dataTestId }: { label: string; date?: string; dataTestId: string }) {
  const written = formatDate(date)
  return written ? (
    <QVLabel colorTheme="gray" dataTestId={dataTestId} variant="small">
      {`${label} ${written}`}
    </QVLabel>
  ) : null
}

function NoBill() {
  return (
    <View style={styles.empty}>
      <QVIcon area colorTheme="light" name="IconReceiptOff" shade="05" size={28} />
      <QVLabel colorTheme="gray">{t('Base:noData')}</QVLabel>
    </View>
  )
}

/**
 * Alert and badge depend on the bill's own data. A date line needs two things: its switch in the
 * configuration, and a date on the bill that can be written.
 */
function BillSummary({ bill }: { bill: Bill }) {
  const { firstExpirationOn, issueDate } = UtilityConfiguration.lastBill.parameters
  // This runs before the status is checked below, so the mapper must return an object for a bill
  // without a status too; the destructuring would throw on undefined.
  const { backgroundColor, colorTheme } = statusPropsMapper(bill.status)

  return (
    <View style={styles.column}>
      {bill.alert_message ? (
        <View style={[styles.alert, { backgroundColor: AppColors.semanticError01 }]}>
          <QVIcon colorTheme="error" name="IconHistory" shade="05" />
          <QVLabel style={styles.alertText} variant="small">
            {bill.alert_message}
          </QVLabel>
        </View>
      ) : null}
      <View style={styles.row}>
        <QVLabel
          dataTestId={testIds.amount}
          numberOfLines={1}
          style={styles.amount}
          variant="title3"
          weight="medium"
        >
          {formatMoney(bill.amount) || ''}
        </QVLabel>
        {bill.status ? (
          <StatusBadgeItem
            backgroundColor={AppColors[backgroundColor]}
            colorTheme={colorTheme}
            styles={{ root: styles.badge }}
            testID={testIds.statusBadge}
            value={capitalize(bill.status)}
          />
        ) : null}
      </View>
      {firstExpirationOn.enabled ? (
        <DateLine
          dataTestId={testIds.expirationDate}
          date={bill.first_expiration_on}
          label={t('BillsHistory:expiration')}
        />
      ) : null}
      {issueDate.enabled ? (
        <DateLine
          dataTestId={testIds.issueDate}
          date={bill.issued_on}
          label={t('BillsHistory:billsListIssueDate')}
        />
      ) : null}
    </View>
  )
}

type Props = { lastBill: Bill | null; loading: boolean }

/** How much the last bill was, until when it is to be paid, and whether it is. */
export function LastBill({ lastBill, loading }: Props) {
  const { goToBillDetails, goToBillsAndPayments } = useBillRoutes()
  const { canViewLastBillDetail } = UtilityConfiguration.lastBill.parameters
  // Whatever isEmpty counts as empty becomes null here, so the code below needs just one test for
  // "no bill".
  const bill = isEmpty(lastBill) ? null : lastBill

  // Passed to the card only when there is a bill. The second branch is therefore taken when the
  // configuration does not let the customer see the bill's detail, and the press then leads to the
  // general list.
  const open = () => {
    if (bill && canViewLastBillDetail) goToBillDetails(bill, formatPeriod(bill.period, PERIOD_FORMAT))
    else goToBillsAndPayments()
  }

  return (
    <QVActionCard
      classNames={{ headerTitles: styles.title }}
      dataTestId={testIds.container}
      headerActions={bill ? HEADER_ACTIONS : undefined}
      loading={loading}
      loadingProps={SKELETON_PROPS}
      mainAction={bill ? open : undefined}
      title={t('BillsDetails:lastBill')}
      titleProps={{ variant: 'body', weight: 'medium' }}
    >
      {bill ? <BillSummary bill={bill} /> : <NoBill />}
    </QVActionCard>
  )
}

/**
 * In the row, the amount may shrink and is kept to one line, while the badge takes at most half
 * the width, so a long amount and a long status can share the row.
 */
const styles = StyleSheet.create({
  title: { justifyContent: 'center' },
  column: { gap: 8 },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 8 },
  amount: { flexShrink: 1 },
  badge: { alignSelf: 'center', maxWidth: '50%' },
  alert: { flexDirection: 'row', alignItems: 'center', gap: 8, padding: 8, borderRadius: 8 },
  alertText: { flex: 1 },
  empty: { alignItems: 'center', gap: 8 },
})
