/** The recharges of the current account. Who opens the screen has them loaded. */
import { useNavigation } from '@react-navigation/native'
import { StyleSheet, View } from 'react-native'

import { AccountCollapsibleHeader } from '@app/components/AccountCollapsibleHeader'
import { HistoryList } from '@app/components/bills/HistoryList'
import { HistorySkeletons } from '@app/components/bills/HistorySkeletons'
import { RowOfCard } from '@app/components/bills/displayRows'
import { sameRecords, usePages } from '@app/components/bills/usePages'
import { CardItem } from '@app/components/CardItem'
import { NoResults } from '@app/components/NoResults'
import { getCollapsibleData } from '@app/components/recharges/accountRows'
import { rechargeData } from '@app/components/recharges/rows'
import { AppColors } from '@app/components/theme/colors'
import { UtilityConfiguration } from '@app/config'
import { t } from '@app/i18n'
import type { AppNavigation } from '@app/navigation/params'
import { ROUTES } from '@app/navigation/routes'
import type { Recharge } from '@app/services/payments/types'
import { useAppDispatch, useAppSelector } from '@app/store/hooks'
import { actionCreators as paymentActions } from '@app/store/payment/actions'
import { QVButton } from '@kit'

/**
 * Taken from the configuration once, when the module loads, so a change of it while the app runs
 * would not replace this object.
 */
const { actions } = UtilityConfiguration.recharge.parameters

/**
 * Kept outside the component so that every card gets the same object on every render.
 */
const CARD = { card: { paddingVertical: 4 } }

/**
 * Draws the buttons under a recharge, or nothing. actions.enabled rules over both; below it, the
 * detail button needs its own switch, and the ticket button needs its switch and a ticket. With
 * details off, tickets on and a recharge without a ticket, withTicket is false and null is
 * returned, which avoids an empty strip with a border.
 */
function Actions({ recharge }: { recharge: Recharge }) {
  const navigation = useNavigation<AppNavigation>()
  const { ticket } = recharge
  const withTicket = actions.ticket.enabled && Boolean(ticket)
  if (!actions.enabled || (!actions.details.enabled && !withTicket)) return null

  // The separator needs both buttons. When there is one, its flex of 1 lets it take the whole row.
  return (
    <View style={[styles.actions, { borderTopColor: AppColors.light04 }]}>
      {actions.details.enabled && (
        <View style={styles.action}>
          <QVButton
            Icon="IconZoom"

            variant="text"
            onPress={() => navigation.navigate(ROUTES.RechargeDetail, { rechargeItem: recharge })}
          >
            {t('RechargeHistory:seeDetail')}
          </QVButton>
        </View>
      )}
      {actions.details.enabled && withTicket && (
        <View style={[styles.separator, { backgroundColor: AppColors.light04 }]} />
      )}
      {withTicket && (
        <View style={styles.action}>
          <QVButton
            Icon="IconFileDescription"

            variant="text"
            onPress={() => navigation.navigate(ROUTES.RechargeTicket, { ticket })}
          >
            {t('RechargeHistory:seeTicket')}
          </QVButton>
        </View>
      )}
    </View>
  )
}

/**
 * A component of its own, so that skeletons, message and list replace one another while the header
 * of the screen stays.
 */
function RechargesHistoryListLayout() {
  const dispatch = useAppDispatch()
  const { recharges, rechargesError, rechargesLoading } = useAppSelector((state) => state.payment)
  // Called before the early returns because hooks can't be skipped, so it also has to take an
  // empty list.
  const pages = usePages(recharges, sameRecords)

  if (rechargesLoading) return <HistorySkeletons withRightMiddleContent withSubtitle />
  // A refresh is offered only after an error. An account that simply has no recharges gets the
  // default message and no way to retry.
  if (recharges.length === 0) {
    return (
      <NoResults
        colorTheme="error"
        CustomIcon="IconExclamationCircle"
        message={rechargesError || t('RechargeHistory:noRechargeHistory')}
        onRefresh={rechargesError ? () => void dispatch(paymentActions.deleteCurrentRecharges()) : undefined}
      />
    )
  }
  // The last row is found by its place: with 4 rows, place 3 equals 4 - 1 and isLast is true. The
  // titles are the keys of the rows, so they must differ within a recharge. The buttons come after
  // the rows, inside the same card.
  return (
    <HistoryList
      keyOf={({ transaction_code }, index) => transaction_code ?? String(index)}
      pages={pages}
      renderItem={(recharge, index) => (
        <CardItem cardStyles={CARD} withoutBorderColor testID={`rechargeItem.${index}`}>
          {rechargeData(recharge).map((row, place, rows) => (
            <RowOfCard key={row.title} {...row} isLast={place === rows.length - 1} />
          ))}
          <Actions recharge={recharge} />
        </CardItem>
      )}
      title={t('RechargeHistory:rechargeList')}
      titleTestId="rechargesHistory.title"
    />
  )
}

/**
 * The header needs an account and is left out until there is one. The list doesn't wait for it,
 * since it reads the payment state by itself.
 */
export function RechargesHistoryList() {
  const account = useAppSelector((state) => state.account.currentAccount)
  return (
    <View style={[styles.screen, { backgroundColor: AppColors.background.appBackgroundColor }]}>
      {account ? (
        <AccountCollapsibleHeader accountData={account} getCollapsedData={getCollapsibleData} />
      ) : null}
      <RechargesHistoryListLayout />
    </View>
  )
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  actions: { flexDirection: 'row', alignItems: 'center', borderTopWidth: 1 },
  action: { flex: 1, alignItems: 'center' },
  separator: { width: 1, height: 24 },
})
