/** Pays through Banco Macro's own page. */
import { useNavigation } from '@react-navigation/native'

import { GatewayFrame } from '@app/components/payments/gateway/GatewayFrame'
import { generateMacroFormData } from '@app/components/payments/gateway/macroForm'
import type { PaymentGatewayProps } from '@app/components/payments/gateway/types'
import { useAccountRefresh } from '@app/components/payments/gateway/useAccountRefresh'
import { useGatewayPage } from '@app/components/payments/gateway/useGatewayPage'
import { t } from '@app/i18n'
import type { AppNavigation } from '@app/navigation/params'
import { CREDIT_CARD, PAYMENT_MACRO } from '@app/services/payments/constants'
import { useAppDispatch, useAppSelector } from '@app/store/hooks'

import { handleRequest } from './handleRequest'

/**
 * useGatewayPage prepares the page from the request and writePage, and GatewayFrame shows it. Each
 * address the frame asks about goes to handleRequest together with the amount, the navigation and
 * the remaining props, and what the dispatch returns is the answer to whether it should open.
 */
export function MacroPayment({ amount = 0, debtPayment, debts, ...ending }: PaymentGatewayProps) {
  const navigation = useNavigation<AppNavigation>()
  const dispatch = useAppDispatch()
  const user = useAppSelector((state) => state.auth.currentUser)
  // Without debts the request is undefined and no order is described.
  const page = useGatewayPage({
    debtPayment,
    request: debts && {
      gateway: PAYMENT_MACRO,
      paymentMethod: CREDIT_CARD,
      items: debts,
      email: user?.email,
      documentNumber: user?.document_number,
      documentType: user?.document_type,
    },
    // Without an external payment id there is no form to write, and the falsy id is returned in
    // its place. The amount is sent as text with two decimals: 1500.5 becomes "1500.50", and a
    // missing amount "0.00".
    writePage: ({ external_payment_id: id }) =>
      id && generateMacroFormData(id, amount.toFixed(2), debts ?? [], user?.external_id),
  })
  useAccountRefresh()

  return (
    <GatewayFrame
      html={page}
      advice={t('AdvanceDeposit:macroPaymentAdvice')}
      shouldOpen={(url) => dispatch(handleRequest({ url }, { amount, navigation, ...ending }))}
      dataTestId="macroPayment.page"
    />
  )
}
