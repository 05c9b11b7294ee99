import { useNavigation } from '@react-navigation/native'
import { useEffect, useRef, useState } from 'react'

import { NoResults } from '@app/components/NoResults'
import { GatewayLoading } from '@app/components/payments/gateway/GatewayLoading'
import { useAccountRefresh } from '@app/components/payments/gateway/useAccountRefresh'
import { useIsOpen } from '@app/components/payments/steps/guards'
import { CLAIM } from '@app/config/constants'
import { t } from '@app/i18n'
import { goToDashboardWithCleanStack } from '@app/navigation/cleanStack'
import type { AppNavigation } from '@app/navigation/params'
import { useAppDispatch, useAppSelector } from '@app/store/hooks'
import { actionCreators as paymentActions } from '@app/store/payment/actions'
import { actionCreators as snackbar } from '@app/store/snackbar/actions'
import type { AppThunk } from '@app/store/types'

import { getReceiptItems } from '../receipts'
import type { StepFormProps } from '../types'

/** How it ended is known only where the gateway has led back to the app, which has told it then. */
const tellOpenEnd = (): AppThunk => (dispatch, getState) => {
  if (!getState().snackbar.visible) dispatch(snackbar.displayInfo(t('Payment:infoRedirection')))
}

/** Hands the workflow's receipts to Mercado Pago's checkout, and leaves the workflow. */
export function MercadoPago({ context, setFrame, workflow }: StepFormProps) {
  const navigation = useNavigation<AppNavigation>()
  const dispatch = useAppDispatch()
  const email = useAppSelector((state) => state.auth.currentUser?.email)
  const accountId = useAppSelector((state) => state.workflows.accountId)
  const { balance: amount } = context
  const [debts] = useState(() => getReceiptItems(context))
  const isPayable = debts.length > 0 && accountId !== undefined
  const isOpen = useIsOpen()
  const hasStarted = useRef(false)
  useAccountRefresh()

  useEffect(() => {
    setFrame({ hidesNext: true })
    if (!isPayable || hasStarted.current) return
    hasStarted.current = true
    dispatch(snackbar.hide())
    void dispatch(
      paymentActions.processPaymentMercadoPago(
        { accountId, amount, debts, email },
        {
          failureCallback: () => navigation.canGoBack() && navigation.goBack(),
          isOpen: () => isOpen.current,
          origin: ('origin' in workflow && workflow.origin) || CLAIM,
          shouldValidateDebts: false,
          successCallback: () => {
            dispatch(tellOpenEnd())
            goToDashboardWithCleanStack(navigation, { params: { forceNotShowAccountList: true } })
          },
        },
      ),
    )
  }, [accountId, amount, debts, dispatch, email, isOpen, isPayable, navigation, setFrame, workflow])

  return isPayable ? (
    <GatewayLoading advice={t('PaymentWorkflow:mercadopagoPaymentAdvice')} />
  ) : (
    <NoResults message={t('PaymentWorkflow:withoutDebts')} />
  )
}
