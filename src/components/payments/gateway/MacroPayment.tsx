/** Pays through Banco Macro's own page. */
import { useNavigation } from '@react-navigation/native'

import { t } from '@app/i18n'
import type { AppNavigation } from '@app/navigation/params'
import { CREDIT_CARD, PAYMENT_MACRO } from '@app/services/payments/constants'
import { useAppDispatch, useAppSelector } from '@app/store/hooks'

import { GatewayFrame } from './GatewayFrame'
import { generateMacroFormData } from './macroForm'
import type { PaymentGatewayProps } from './types'
import { useAccountRefresh } from './useAccountRefresh'
import { useGatewayPage } from './useGatewayPage'
import { createRequestWatch } from './watch'

/** Lets the bank's pages load, and ends the payment at its result. */
const handleRequest = createRequestWatch('Macro')

/**
 * The backend's identifier comes first, then the bank's form is written from it and shown in the
 * frame. What isn't named here, origin included, stays in ending and goes on to the request watch.
 */
export function MacroPayment({
  amount = 0,
  debtPayment,
  debts,
  onUnavailable,
  ...ending
}: PaymentGatewayProps) {
  const navigation = useNavigation<AppNavigation>()
  const dispatch = useAppDispatch()
  const user = useAppSelector((state) => state.auth.currentUser)
  // Without debts the request is undefined and nothing starts. The hook keeps what it gets at the
  // first render, so debts that arrive later don't start a payment either.
  const page = useGatewayPage({
    debtPayment,
    onUnavailable,
    request: debts && {
      gateway: PAYMENT_MACRO,
      paymentMethod: CREDIT_CARD,
      items: debts,
      email: user?.email,
      documentNumber: user?.document_number,
      documentType: user?.document_type,
    },
    // An answer without an id gives no page, which startPayment logs and reports to the customer.
    // An amount of 7.5 is passed as "7.50", which the form then writes as "750".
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
