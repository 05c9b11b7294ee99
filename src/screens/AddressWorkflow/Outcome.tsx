/*
 * Shows whether saving a new address succeeded, and offers what to do next. The store's address
 * error picks between the two looks: a failure leads back through `onRetry`, a success can lead on
 * to a new order. That second way depends on an order validation, which is started on focus and
 * whose result is read from the order state.
 */
import { useFocusEffect } from '@react-navigation/native'
import { useCallback } from 'react'
import { StyleSheet, View } from 'react-native'

import { LoadingRender } from '@app/components/LoadableWrapper'
import { startNewOrder } from '@app/components/orders/newOrder'
import { t } from '@app/i18n'
import { navigationRef } from '@app/navigation/navigationRef'
import { ROUTES } from '@app/navigation/routes'
import { useAppDispatch, useAppSelector } from '@app/store/hooks'
import { actionCreators as orderActions } from '@app/store/order/actions'
import { QVStatusMessage } from '@kit'

/** What became of a new address. */
export function Outcome({ onLeave, onRetry }: { onLeave: () => void; onRetry: () => void }) {
  const dispatch = useAppDispatch()
  const { currentAddress, currentAddressError } = useAppSelector((state) => state.address)
  const { validateOrder, validateOrderLoading } = useAppSelector((state) => state.order)

  // Runs whenever the screen gains focus, so the offer of a new order is checked again after a
  // return to it. The memoised callback keeps it from running on each render.
  useFocusEffect(
    useCallback(() => {
      void dispatch(orderActions.validateOrder())
    }, [dispatch]),
  )

  const goToNewOrder = () =>
    dispatch(
      startNewOrder({
        // Hands the order the address that was just saved, as it stood when this was rendered.
        callback: () => dispatch(orderActions.setCurrentAddress(currentAddress)),
        customBackNavigation: () => navigationRef.navigate(ROUTES.Home, { screen: ROUTES.Orders }),
      }),
    )

  if (validateOrderLoading) return <LoadingRender />

  // A failed address keeps its retry action whatever the order validation says; on success the
  // primary action is undefined unless `validateOrder` is truthy.
  const look = currentAddressError
    ? {
        colorTheme: 'error',
        icon: 'IconX',
        title: t('AddressWorkflow:outcomeTitleError'),
        description: t('AddressWorkflow:outcomeDescriptionError'),
        primaryActionText: t('AddressWorkflow:outcomeActionError'),
        primaryAction: onRetry,
      }
    : {
        colorTheme: 'success',
        icon: 'IconCheck',
        title: t('AddressWorkflow:outcomeTitleSuccess'),
        description: t('AddressWorkflow:outcomeDescriptionSuccess'),
        primaryActionText: t('AddressWorkflow:outcomeActionSuccess'),
        primaryAction: validateOrder ? goToNewOrder : undefined,
      }
  return (
    <View style={styles.page}>
      <QVStatusMessage
        {...look}
        secondaryAction={onLeave}
        secondaryActionText={t('AddressWorkflow:outcomeButton')}
        showBanner={false}
      />
    </View>
  )
}

const styles = StyleSheet.create({ page: { flexGrow: 1, justifyContent: 'center', padding: 24 } })
