/*
 * Turns the workflow's context into receipt items and gives them, with the account and the
 * balance, to a payment action through useHandOver, while a loading view shows. A success leads to
 * the dashboard with a clean stack, a failure one screen back if there is one. Without items or an
 * account no payment is passed on, and a message takes the loading view's place.
 */
import { useNavigation } from '@react-navigation/native'
import { useEffect, useState } from 'react'

import { NoResults } from '@app/components/NoResults'
import { GatewayLoading } from '@app/components/payments/gateway/GatewayLoading'
import { type HandOver, tellOpenEnd, useHandOver } from '@app/components/payments/gateway/useHandOver'
import { CLAIM } from '@app/config/constants'
import { t } from '@app/i18n'
import { goToDashboardWithCleanStack } from '@app/navigation/cleanStack'
import type { AppNavigation } from '@app/navigation/params'
import { useAppDispatch, useAppSelector } from '@app/store/hooks'
import { actionCreators as paymentActions } from '@app/store/payment/actions'

import { getReceiptItems } from '../receipts'
import type { StepFormProps } from '../types'

/** Hands the workflow's receipts to Mercado Pago's checkout, and leaves the workflow. */
export function MercadoPago({ context, setFrame, workflow }: StepFormProps) {
  const navigation = useNavigation<AppNavigation>()
  const dispatch = useAppDispatch()
  const accountId = useAppSelector((state) => state.workflows.accountId)
  const { balance: amount } = context
  // The lazy initial state fixes the items at the first render, so a later change of the context
  // doesn't alter them.
  const [debts] = useState(() => getReceiptItems(context))
  const isPayable = debts.length > 0 && accountId !== undefined
  // Not each shape of the workflow record has an origin, hence the `in` test; an empty one falls
  // back to CLAIM as well.
  const origin = ('origin' in workflow && workflow.origin) || CLAIM

  useEffect(() => setFrame({ hidesNext: true }), [setFrame])
  const handOver: HandOver = (payment, options) =>
    paymentActions.processPaymentMercadoPago(payment, { ...options, origin, shouldValidateDebts: false })
  useHandOver(isPayable ? { accountId, amount, debts } : undefined, handOver, {
    onFailure: () => navigation.canGoBack() && navigation.goBack(),
    onSuccess: () => {
      dispatch(tellOpenEnd())
      goToDashboardWithCleanStack(navigation, { params: { forceNotShowAccountList: true } })
    },
  })

  return isPayable ? (
    <GatewayLoading advice={t('PaymentWorkflow:mercadopagoPaymentAdvice')} />
  ) : (
    <NoResults message={t('PaymentWorkflow:withoutDebts')} />
  )
}
