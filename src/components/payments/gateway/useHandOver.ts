import { useEffect, useRef } from 'react'

import { useIsOpen } from '@app/components/payments/steps/guards'
import { t } from '@app/i18n'
import type { PaymentIdentifier } from '@app/services/payments/types'
import { useAppDispatch, useAppSelector } from '@app/store/hooks'
import type { actionCreators as paymentActions } from '@app/store/payment/actions'
import { actionCreators as snackbar } from '@app/store/snackbar/actions'
import type { AppThunk } from '@app/store/types'

import { useAccountRefresh } from './useAccountRefresh'

export type HandOver = typeof paymentActions.processPaymentPagadito
type Payment = Omit<Parameters<HandOver>[0], 'email'>

export type Ending = { onSuccess?: (identifier: PaymentIdentifier) => void; onFailure?: () => void }

/** How it ended is known only where the gateway has led back to the app, which has told it then. */
export const tellOpenEnd = (): AppThunk => (dispatch, getState) => {
  if (!getState().snackbar.visible) dispatch(snackbar.displayInfo(t('Payment:infoRedirection')))
}

/** Hands a payment over to somebody else's page or app, once, when the step opens; without one nothing happens. */
export function useHandOver(
  payment: Payment | undefined,
  handOver: HandOver,
  { onFailure, onSuccess }: Ending,
): void {
  const dispatch = useAppDispatch()
  const email = useAppSelector((state) => state.auth.currentUser?.email)
  const isOpen = useIsOpen()
  const hasStarted = useRef(false)
  useAccountRefresh()

  useEffect(() => {
    if (!payment || hasStarted.current) return
    hasStarted.current = true
    dispatch(snackbar.hide())
    void dispatch(
      handOver(
        { ...payment, email },
        { failureCallback: onFailure, isOpen: () => isOpen.current, successCallback: onSuccess },
      ),
    )
  }, [dispatch, email, handOver, isOpen, onFailure, onSuccess, payment])
}
