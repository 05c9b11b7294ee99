/** Where customers of products that are delivered begin: what is on its way, and the way to a new order. */
import { useFocusEffect, useIsFocused } from '@react-navigation/native'
import { useCallback, useEffect, useEffectEvent } from 'react'
import { StyleSheet, View } from 'react-native'

import { startNewOrder } from '@app/components/orders/newOrder'
import { AppColors } from '@app/components/theme/colors'
import { UtilityConfiguration } from '@app/config'
import { ACCOUNT_BALANCE_CONSULTATION } from '@app/config/constants'
import { t } from '@app/i18n'
import { TEST_IDS } from '@app/navigation/testIds'
import { actionCreators as addressActions } from '@app/store/address/actions'
import { useAppDispatch, useAppSelector } from '@app/store/hooks'
import { actionCreators as orderActions } from '@app/store/order/actions'
import { actionCreators as surveyActions } from '@app/store/survey/actions'
import { SURVEY_DELAY_DASHBOARD } from '@app/store/survey/types'
import { QVButton, QVSkeletonLoader } from '@kit'

import { OrdersList } from './OrdersList'
import { useButtonState } from './useButtonState'

const { withDashboardAddressSelector } = UtilityConfiguration.orders.parameters

/**
 * Used for the skeleton and for the room left under the list. With the button shown, the list
 * keeps 48 + 2 * 16 = 80 free at its end, otherwise 16.
 */
const BUTTON_HEIGHT = 48
const MARGIN = 16

const ACTION_BUTTON_CARD_SKELETON_PROPS = {
  alignment: 'center',
  dataTestId: TEST_IDS.Dashboard.ordersList.skeletonLoader.actionButtonCard,
  items: [[[{ height: BUTTON_HEIGHT }]]],
  spacing: 0,
}

/**
 * Loads the addresses on mount and the orders on each focus, and lays the button for a new order
 * over the list. The list gets the combined loading state, so list and button leave their
 * skeletons together.
 */
export function Orders() {
  const dispatch = useAppDispatch()
  const { addresses, addressesLoading, currentAddress } = useAppSelector((state) => state.address)
  const { ordersLoading, validateOrder, validateOrderLoading } = useAppSelector((state) => state.order)
  const { handleClick, isDisabled } = useButtonState()
  const isFocused = useIsFocused()
  // With the selector on, the current address counts only once it has a `premise_external_id`;
  // with it off, no address needs to be chosen.
  const hasAddress = !withDashboardAddressSelector || currentAddress.premise_external_id !== undefined
  const isLoading = ordersLoading || addressesLoading || validateOrderLoading

  // The survey is timed from the moment the addresses are done, not from the mount, and waits
  // twice the usual dashboard delay.
  useEffect(() => {
    let timer: ReturnType<typeof setTimeout> | undefined
    const surveyData = { name: ACCOUNT_BALANCE_CONSULTATION }
    const onDone = () => {
      timer = setTimeout(
        () => void dispatch(surveyActions.showSurvey({ surveyData })),
        2 * SURVEY_DELAY_DASHBOARD,
      )
    }
    void dispatch(addressActions.getAddresses({ onDone }))
    // The screen closes with the session, after which nobody is there to be asked.
    return () => clearTimeout(timer)
  }, [dispatch])

  // Runs again each time the screen regains focus, so an order placed or cancelled elsewhere shows
  // up. `useCallback` is needed: a new function on each render would start the requests again and
  // again.
  useFocusEffect(
    useCallback(() => {
      void dispatch(orderActions.getOrders())
      void dispatch(orderActions.validateOrder())
    }, [dispatch]),
  )
  // Without a current address nothing can be ordered; the list may have failed, or been left empty.
  const findAddress = useEffectEvent(() => {
    // Skipped while addresses are already being loaded, which spares a second request beside the
    // running one.
    if (!hasAddress && !addressesLoading) void dispatch(addressActions.getAddresses())
  })
  // Depends on the focus alone. If it also followed the addresses or their loading state, a list
  // that stays empty would be requested without end.
  useEffect(() => {
    if (isFocused) findAddress()
  }, [isFocused])

  // Handed to `startNewOrder`, so that the order can take over the address chosen on this screen;
  // without the selector there is none to take over.
  const callback = () => {
    if (withDashboardAddressSelector) dispatch(orderActions.setCurrentAddress(currentAddress))
  }
  // All three must hold: some address exists, the needed one is chosen, and the validation in the
  // store allows an order. If not, the button is left out, not merely disabled.
  const canOrder = addresses.length > 0 && hasAddress && validateOrder

  return (
    <View style={[styles.screen, { backgroundColor: AppColors.background.appBackgroundColor }]}>
      <OrdersList isLoading={isLoading} room={canOrder ? BUTTON_HEIGHT + 2 * MARGIN : MARGIN} />
      {isLoading ? (
        <View style={styles.floating}>
          <QVSkeletonLoader {...ACTION_BUTTON_CARD_SKELETON_PROPS} />
        </View>
      ) : null}
      {canOrder && !isLoading ? (
        <View style={styles.floating}>
          <QVButton
            colorTheme="primary"
            disabled={isDisabled}
            Icon="IconPlus"
            size="large"
            onPress={() => void handleClick(() => dispatch(startNewOrder({ callback })))}
          >
            {t('Orders:newOrder')}
          </QVButton>
        </View>
      ) : null}
    </View>
  )
}

/**
 * `floating` is taken out of the layout and covers the end of the list, which is why the list is
 * told how much room to leave.
 */
const styles = StyleSheet.create({
  screen: { flex: 1 },
  floating: { position: 'absolute', right: MARGIN, bottom: MARGIN, left: MARGIN },
})
