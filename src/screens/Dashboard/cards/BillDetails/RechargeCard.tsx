/*
 * Offers two recharge cards for prepaid meters and the hook that opens the recharge history.
 * RechargeCardV0 shows the permitted amounts and starts the recharge workflow, while
 * RechargeCardV1 is just a way into the history. Both read the store and the configuration
 * themselves and take no props. The hook is exported because the history is also opened from a
 * button outside these cards.
 */
import { useNavigation } from '@react-navigation/native'
import { StyleSheet, View } from 'react-native'

import { canPayRecharges } from '@app/components/payments/cardMethods'
import { SimpleCard } from '@app/components/SimpleCard'
import { TextTooltip } from '@app/components/TextTooltip'
import { AppColors } from '@app/components/theme/colors'
import { UtilityConfiguration } from '@app/config'
import { t } from '@app/i18n'
import type { AppNavigation } from '@app/navigation/params'
import { ROUTES } from '@app/navigation/routes'
import { analyticsEvents, eventMultitracking } from '@app/services/analytics'
import { messageSelector } from '@app/store/account/balance'
import { useAppDispatch, useAppSelector } from '@app/store/hooks'
import { actionCreators as paymentActions } from '@app/store/payment/actions'
import { Icon, QVActionCard, QVButton, QVLabel } from '@kit'

import { getRechargeLimits } from '../AccountStatus/amount'

const TOOLTIP_ICON_SIZE = 25

/** Opens the recharges made so far, loaded anew for the current account. */
export function useRechargesHistory() {
  const dispatch = useAppDispatch()
  const navigation = useNavigation<AppNavigation>()
  const accountId = useAppSelector((state) => state.account.currentAccount?.id)

  // Calling the hook does nothing yet; the work happens when the returned function is called, so
  // it can be passed directly as a press handler.
  return () => {
    // Dispatched before navigating, so the clearing has been started by the time the list opens.
    // It is not awaited, and navigation goes ahead whatever comes of it. Without a current account
    // the id is passed on as undefined.
    void dispatch(paymentActions.deleteCurrentRecharges(accountId))
    navigation.navigate(ROUTES.RechargesHistoryList)
  }
}

/** How much can be charged on a prepaid meter, and the way to do it. */
export function RechargeCardV0() {
  const navigation = useNavigation<AppNavigation>()
  const { prepaid_recharge_minimum: minAmount, prepaid_recharge_maximum: maxAmount } = useAppSelector(
    (state) => state.utility.configuration,
  )
  const message = useAppSelector(messageSelector)
  const balanceError = useAppSelector((state) => state.account.balanceError)
  // Boolean turns a missing account or a missing flag into false, so payment counts as blocked
  // only when the flag is really set.
  const isPaymentBlocked = useAppSelector((state) => Boolean(state.account.currentAccount?.payment_blocked))
  // This switch just greys the button out; whether the button is there at all is decided by
  // canPayRecharges below. With enabled true and a blocked account the button is visible but
  // cannot be pressed.
  const { enabled } = UtilityConfiguration.recharge.parameters.rechargeButton
  const { showAccountStatusTooltip } = UtilityConfiguration.dashboard.parameters
  // The message wins over the balance error, and an empty message falls through to it. With
  // neither, no tooltip icon is drawn even if the configuration allows one.
  const hint = message || balanceError

  // The intention is tracked on the press itself, before the workflow opens, so it counts
  // customers who give up later too.
  const recharge = () => {
    eventMultitracking(analyticsEvents.INTENCION_DE_RECARGAR)
    navigation.navigate(ROUTES.RechargeWorkflow)
  }

  return (
    <SimpleCard>
      <View style={styles.column}>
        <View style={styles.row}>
          <QVLabel colorTheme="gray" variant="subtitle1" weight="semibold">
            {t('BillsDetails:rechargeTitle')}
          </QVLabel>
          {showAccountStatusTooltip.enabled && hint ? (
            <TextTooltip text={hint}>
              <Icon color={AppColors.primary} name="info-outline" size={TOOLTIP_ICON_SIZE} />
            </TextTooltip>
          ) : null}
        </View>
        <QVLabel colorTheme="gray">{getRechargeLimits(minAmount, maxAmount)}</QVLabel>
        {canPayRecharges() ? (
          <QVButton
            colorTheme="primary"
            disabled={!enabled || isPaymentBlocked}
            size="large"
            onPress={recharge}
          >
            {t('BillsDetails:recharge')}
          </QVButton>
        ) : null}
      </View>
    </SimpleCard>
  )
}

/** Leads to the recharges made so far. */
export function RechargeCardV1() {
  const openHistory = useRechargesHistory()
  // While the last bill loads, both ways in are closed: the header arrow is disabled and the card
  // gets no mainAction.
  const loading = useAppSelector((state) => state.bill.lastBillLoading)

  return (
    <QVActionCard
      description={t('RechargeHistory:cardDescription')}
      descriptionProps={{ colorTheme: 'gray', variant: 'body' }}
      headerActions={[
        {
          id: 'open',
          disabled: loading,
          Icon: 'IconChevronRight',
          isPrimary: true,
          style: { backgroundColor: AppColors.actionNegative04, borderRadius: 100 },
        },
      ]}
      mainAction={loading ? undefined : openHistory}
      size="medium"
      title={t('App:RechargesHistory')}
      titleProps={{ colorTheme: 'dark', variant: 'title3', weight: 'medium' }}
    />
  )
}

const styles = StyleSheet.create({
  column: { flex: 1, gap: 16 },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
})
