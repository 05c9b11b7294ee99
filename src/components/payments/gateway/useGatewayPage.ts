/** Starting a payment at a gateway that has a page of its own. */
import { useNavigation } from '@react-navigation/native'
import { type RefObject, useEffect, useRef, useState } from 'react'

import { t } from '@app/i18n'
import { goToDashboardWithCleanStack } from '@app/navigation/cleanStack'
import type { AppNavigation } from '@app/navigation/params'
import { logException } from '@app/services/logger'
import { addUp } from '@app/services/payments/payload'
import type { IdentifierRequest, PaymentIdentifier } from '@app/services/payments/types'
import { useAppDispatch, useAppSelector } from '@app/store/hooks'
import { getErrorMessage } from '@app/store/messages'
import { actionCreators as paymentActions } from '@app/store/payment/actions'
import { getRefusal } from '@app/store/payment/checks'
import { actionCreators as snackbar } from '@app/store/snackbar/actions'
import type { AppThunk } from '@app/store/types'

import { useIsOpen } from '../steps/guards'

export type GatewayPage = {
  /** What the backend is asked for; without it nothing is started. */
  request?: IdentifierRequest
  /** The items are debts or a balance of the account, which is asked for once more before paying. */
  debtPayment?: boolean
  onUnavailable?: () => void
  writePage: (identifier: PaymentIdentifier) => string | undefined | Promise<string | undefined>
}

type Start = GatewayPage & { request: IdentifierRequest; accountId?: number; isOpen: RefObject<boolean> }

/** The items as what the account owes is asked for. */
const toPayment = ({ accountId, request: { items = [] } }: Start) => ({
  account_id: accountId,
  bills: [...items],
  concept: items[0]?.concept,
  total_amount: addUp(items.map(({ amount }) => amount)),
})

/** The page, or nothing when the payment can't begin: the customer has been told why. */
const startPayment =
  (start: Start): AppThunk<Promise<string | undefined>> =>
  async (dispatch) => {
    const { debtPayment, isOpen, request, writePage } = start
    // What another payment left behind, or how it ended, must not pass for this one's.
    dispatch(paymentActions.cleanPaymentIdentifier())
    dispatch(snackbar.hide())
    const refusal =
      debtPayment && (await dispatch(getRefusal(toPayment(start), 'PaymentWorkflow:invalidDebts')))
    if (!isOpen.current) return undefined
    if (refusal) {
      dispatch(snackbar.displayError(getErrorMessage(refusal.error)))
      return undefined
    }

    const answer: { identifier?: PaymentIdentifier } = {}
    const keep = (identifier: PaymentIdentifier) => {
      answer.identifier = identifier
    }
    await dispatch(paymentActions.newPaymentIdentifier(request, { successCallback: keep }))
    if (!answer.identifier || !isOpen.current) return undefined
    try {
      const page = await writePage(answer.identifier)
      if (page) return page
      logException('A payment began without an identifier')
    } catch (failure) {
      logException(failure instanceof Error ? failure : String(failure))
    }
    dispatch(snackbar.displayError(t('App:paymentGenericError')))
    return undefined
  }

/**
 * The page that hands a payment over, absent until the payment has begun; one that can't begin leads to the
 * dashboard, or where its flow wants. It is written once, from what the screen was opened with: a text that changes
 * while the customer pays would be loaded anew and post the form a second time.
 */
export function useGatewayPage(page: GatewayPage): string | undefined {
  const navigation = useNavigation<AppNavigation>()
  const dispatch = useAppDispatch()
  const accountId = useAppSelector((state) => state.account.currentAccount?.id)
  const [opened] = useState({ ...page, accountId })
  const [html, setHtml] = useState<string>()
  const hasStarted = useRef(false)
  const isOpen = useIsOpen()

  useEffect(() => {
    const { request } = opened
    if (hasStarted.current || !request) return
    hasStarted.current = true
    const start = async () => {
      const written = await dispatch(startPayment({ ...opened, isOpen, request }))
      if (!isOpen.current) return
      if (written) setHtml(written)
      else if (opened.onUnavailable) opened.onUnavailable()
      else goToDashboardWithCleanStack(navigation)
    }
    void start()
  }, [dispatch, isOpen, navigation, opened])

  return html
}
