/*
 * Loads one voucher by the id in the route and chooses between the view for using it and the view
 * for its details. The voucher comes from the store; the reading dispatched here reports only
 * success or failure to local state. Until a first answer arrives a loading view is shown, even if
 * the store already holds the voucher. The available view can hold its place through
 * forceAvailableDetail after the status has moved on.
 */
import { useCallback, useEffect, useEffectEvent, useState } from 'react'

import { LoadingRender } from '@app/components/LoadableWrapper'
import { NoResults } from '@app/components/NoResults'
import { AppColors } from '@app/components/theme/colors'
import { selectVoucher } from '@app/components/vouchers/records'
import { UtilityConfiguration } from '@app/config'
import { t } from '@app/i18n'
import type { ScreenProps } from '@app/navigation/params'
import { DIGITAL_VOUCHER_CODE } from '@app/services/payments/constants'
import { actionCreators as addressActions } from '@app/store/address/actions'
import { useAppDispatch, useAppSelector } from '@app/store/hooks'
import { actionCreators as orderActions } from '@app/store/order/actions'
import { voucherActions } from '@app/store/order/vouchers'

import { AvailableVoucherDetail } from './AvailableVoucherDetail'
import { VoucherDetail } from './VoucherDetail'

/**
 * Merges this screen's parameters into the shared interface, from which ScreenProps takes the type
 * of route.params.
 */
declare module '@app/navigation/params' {
  interface RouteParams {
    DigitalVoucherDetail: { id: string }
  }
}

const { availableStatuses } = UtilityConfiguration.digitalVouchers.parameters

/** One voucher: ready to be used, or what became of it. */
export function DigitalVoucherDetail({ route }: ScreenProps<'DigitalVoucherDetail'>) {
  const { id } = route.params
  const dispatch = useAppDispatch()
  const voucher = useAppSelector((state) => selectVoucher(state, id))
  const hasAddresses = useAppSelector((state) => state.address.addresses.length > 0)
  const premiseId = useAppSelector((state) => state.address.currentAddress.premise_external_id)
  const mayOrder = useAppSelector((state) => state.order.validateOrder)
  // Turns false with the first reading that succeeds; a failed one leaves it true.
  const [isFirstRead, setIsFirstRead] = useState(true)
  const [hasFailed, setHasFailed] = useState(false)
  const [forceAvailableDetail, setForceAvailableDetail] = useState(false)

  const read = useCallback(() => {
    void dispatch(
      voucherActions.getStoredPaymentMethod(
        { gateway: DIGITAL_VOUCHER_CODE, id },
        {
          onAnswer: ({ error }) => {
            setHasFailed(Boolean(error))
            if (!error) setIsFirstRead(false)
          },
        },
      ),
    )
  }, [dispatch, id])

  // Whoever comes from the profile has not seen the orders, which load what a voucher can be ordered to.
  const prepare = useEffectEvent(() => {
    // Runs once on mount with the values of that moment, and asks only for what the store lacks.
    if (!mayOrder) void dispatch(orderActions.validateOrder())
    if (!hasAddresses) void dispatch(addressActions.getAddresses())
  })
  useEffect(() => prepare(), [])
  // The driver's code waits for nothing; whether the voucher serves an address is known once there is one.
  useEffect(() => read(), [premiseId, read])

  // An error page appears only if there is nothing to show. When a reading fails but the store has
  // the voucher, the stored one is displayed.
  if (hasFailed && !voucher)
    return (
      <NoResults
        message={t('DigitalVouchers:vouchersErrorTitle')}
        style={{ flex: 1, backgroundColor: AppColors.light01 }}
        onRefresh={() => {
          // Clearing the failure first brings back the loading view while the new reading runs.
          setHasFailed(false)
          read()
        }}
      />
    )
  if (!voucher || (isFirstRead && !hasFailed)) return <LoadingRender />

  return availableStatuses.includes(voucher.status ?? '') || forceAvailableDetail ? (
    <AvailableVoucherDetail setForceAvailableDetail={setForceAvailableDetail} voucher={voucher} />
  ) : (
    <VoucherDetail voucher={voucher} />
  )
}
