/** The first list of recharges: cards that open, and the ticket in a dialog. */
import { useState } from 'react'
import { FlatList, RefreshControl, ScrollView, StyleSheet, View } from 'react-native'

import { HistorySkeletons } from '@app/components/bills/HistorySkeletons'
import { Card } from '@app/components/Card'
import { NoResults } from '@app/components/NoResults'
import { getRechargeLines, writeMoment } from '@app/components/recharges/rows'
import { AppColors } from '@app/components/theme/colors'
import { t } from '@app/i18n'
import { TEST_IDS } from '@app/navigation/testIds'
import { IN_PROGRESS, PAYMENT_APPROVED_STATUS } from '@app/services/payments/constants'
import type { Recharge } from '@app/services/payments/types'
import { useAppDispatch, useAppSelector } from '@app/store/hooks'
import { actionCreators as paymentActions } from '@app/store/payment/actions'
import { Icon, QVButton, QVIcon, QVLabel, QVModal, Touchable, useTogglableState } from '@kit'
import { Collapsible } from '@kit/Collapsible'

const ICON_SIZE = 24

/**
 * The status is put in lower case before the lookup, so PAYMENT_APPROVED_STATUS has to hold
 * lower-case entries. String() keeps a missing status from throwing. IN_PROGRESS is compared
 * exactly, case included, and whatever matches neither, an unknown status too, gets the red icon.
 */
function getStatusIcon({ status }: Recharge) {
  if (PAYMENT_APPROVED_STATUS.includes(String(status).toLowerCase())) {
    return { name: 'check-circle', color: AppColors.green }
  }
  if (status === IN_PROGRESS) return { name: 'info', color: AppColors.darkBlue }
  return { name: 'cancel', color: AppColors.red }
}

function PaymentStatus({ recharge }: { recharge: Recharge }) {
  // The raw status stands in when the label is empty or missing; with neither, the icon is drawn
  // alone.
  const label = recharge.status_label || recharge.status
  return (
    <>
      {label ? (
        <QVLabel variant="small" dataTestId={TEST_IDS.paymentsHistory.paymentStatus}>
          {label}
        </QVLabel>
      ) : null}
      <Icon size={ICON_SIZE} {...getStatusIcon(recharge)} />
    </>
  )
}

type RechargeProps = { recharge: Recharge; onSeeTicket: () => void }

/**
 * The title is the key of a line, so two lines of one recharge must not share it. Each pair is a
 * single accessible element, which lets a screen reader read title and value together. Without a
 * ticket the button stays in place but is disabled, so onSeeTicket can't run with nothing to show.
 */
const RechargeData = ({ recharge, onSeeTicket }: RechargeProps) => (
  <View style={styles.lines}>
    {getRechargeLines(recharge).map(({ title, value }) => (
      <View key={title} accessible>
        <QVLabel variant="small" colorTheme="gray">
          {title}
        </QVLabel>
        <QVLabel variant="small">{value}</QVLabel>
      </View>
    ))}
    <View style={styles.button}>
      <QVButton colorTheme="primary" size="large" disabled={!recharge.ticket} onPress={onSeeTicket}>
        {t('RechargeHistory:seeTicket')}
      </QVButton>
    </View>
  </View>
)

/** Only the heading opens and closes the card: the ticket's button has to be reachable by itself. */
function RechargeCard({ recharge, onSeeTicket }: RechargeProps) {
  // A card starts closed and keeps its own state, so opening one leaves the others alone. A card
  // that is unmounted, as when the skeletons replace the list, comes back closed.
  const [collapsed, toggle] = useTogglableState(true)
  return (
    <Card>
      <Touchable
        accessibilityRole="button"
        aria-expanded={!collapsed}
        style={styles.heading}
        onPress={toggle}
      >
        <QVLabel variant="subtitle1" style={styles.moment}>
          {writeMoment(recharge)}
        </QVLabel>
        <PaymentStatus recharge={recharge} />
        <QVIcon colorTheme="gray" name={collapsed ? 'IconChevronDown' : 'IconChevronUp'} size={ICON_SIZE} />
      </Touchable>
      <Collapsible collapsed={collapsed}>
        <RechargeData recharge={recharge} onSeeTicket={onSeeTicket} />
      </Collapsible>
    </Card>
  )
}

export function RechargesHistory() {
  const dispatch = useAppDispatch()
  const { recharges, rechargesError, rechargesLoading } = useAppSelector((state) => state.payment)
  // Holds the text of the ticket, not its recharge. The dialog is visible while this is not
  // undefined, so closing means setting it back to undefined.
  const [ticket, setTicket] = useState<string>()
  // Nothing is dispatched on mount: this action runs when the list is pulled down or when the
  // empty view asks for a refresh.
  const refresh = () => void dispatch(paymentActions.deleteCurrentRecharges())
  const close = () => setTicket(undefined)

  // Loading is checked before the empty list, or a first load would read as having no recharges.
  // These early returns have to stay below the hooks, which must run in the same order on every
  // render.
  if (rechargesLoading) return <HistorySkeletons withCollapsible withRightContent />
  if (recharges.length === 0) {
    return (
      <NoResults message={rechargesError || t('RechargeHistory:messageNoRecharges')} onRefresh={refresh} />
    )
  }
  // Rows are keyed by transaction code; the index steps in when the code is null or undefined.
  return (
    <View style={[styles.screen, { backgroundColor: AppColors.background.appBackgroundColor }]}>
      <FlatList
        contentContainerStyle={styles.list}
        data={recharges}
        keyExtractor={({ transaction_code }, index) => transaction_code ?? String(index)}
        refreshControl={<RefreshControl refreshing={rechargesLoading} onRefresh={refresh} />}
        renderItem={({ item }) => <RechargeCard recharge={item} onSeeTicket={() => setTicket(item.ticket)} />}
      />
      <QVModal
        visible={ticket !== undefined}
        cancelButton={{ text: t('PaymentsHistory:back'), onPress: close }}
        onRequestClose={close}
      >
        <ScrollView bounces={false}>
          <QVLabel selectable>{ticket}</QVLabel>
        </ScrollView>
      </QVModal>
    </View>
  )
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  list: { padding: 16 },
  heading: { flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: 32 },
  moment: { flex: 1 },
  lines: { gap: 12, paddingTop: 8 },
  button: { alignItems: 'flex-end' },
})
