/** Finds out the type of the card that is being typed, by its first digits. */
import { useEffect, useRef } from 'react'
import { change, formValueSelector } from 'redux-form'

import { UtilityConfiguration } from '@app/config'
import { CREDIT_CARD, PAYMENT_METHOD } from '@app/services/payments/constants'
import type { CardData } from '@app/services/payments/types'
import { useAppDispatch, useAppSelector } from '@app/store/hooks'
import { actionCreators as paymentActions } from '@app/store/payment/actions'
import type { RootState } from '@app/store/types'
import { onlyNumbers } from '@common/normalizers'

const isOn = UtilityConfiguration.paymentWorkflow.parameters.automaticCardRecognition.enabled

const BIN_LENGTH = 11
/** Edits that follow each other faster than this are looked up together. */
const QUIET_TIME = 2000

/** The first digits of the card that a form holds, once there are enough to tell what card it is. */
export function binSelector(state: RootState, form: string): string | undefined {
  const card: CardData | undefined = formValueSelector(form)(state, CREDIT_CARD)
  const digits = onlyNumbers(card?.number ?? '')
  return digits.length >= BIN_LENGTH ? digits.slice(0, BIN_LENGTH) : undefined
}

/** The first card is looked up at once, and the last one of a burst of edits when it has ended. */
function useLookup() {
  const dispatch = useAppDispatch()
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined)
  const lastCall = useRef(-Infinity)

  useEffect(
    () => () => {
      clearTimeout(timer.current)
      dispatch(paymentActions.clearCardInfo())
    },
    [dispatch],
  )
  return (bin: string) => {
    const lookUp = () => void dispatch(paymentActions.getCardInfo(bin))
    clearTimeout(timer.current)
    if (Date.now() - lastCall.current > QUIET_TIME) lookUp()
    else timer.current = setTimeout(lookUp, QUIET_TIME)
    lastCall.current = Date.now()
  }
}

/** Fills in the card's type. Answers whether the customer has to choose it, and the type that was found. */
export function useCardDetection(form: string, offered: readonly { value: string }[]) {
  const dispatch = useAppDispatch()
  const lookUp = useLookup()
  const bin = useAppSelector((state) => binSelector(state, form))
  const found = useAppSelector((state) => state.payment.cardInfo)
  const hasFailed = useAppSelector((state) => Boolean(state.payment.cardInfoError))
  const isOffered = offered.some(({ value }) => value === found?.payment_method)
  /** The type stands in the form because of a lookup, which a new number makes void. */
  const isFilledIn = useRef(false)
  const mustChoose = !isOn || hasFailed || (found !== null && !isOffered)

  useEffect(() => {
    // What was found, or is being looked up, is about another card.
    if (!mustChoose) dispatch(paymentActions.clearCardInfo())
    if (!bin || mustChoose) return
    if (isFilledIn.current) dispatch(change(form, PAYMENT_METHOD, ''))
    isFilledIn.current = false
    lookUp(bin)
    // Only another card is a reason to ask again.
    // oxlint-disable-next-line react/exhaustive-deps
  }, [bin])

  useEffect(() => {
    if (!isOffered) return
    dispatch(change(form, PAYMENT_METHOD, found?.payment_method))
    isFilledIn.current = true
    // The answer counts for the cards that were offered when it came.
    // oxlint-disable-next-line react/exhaustive-deps
  }, [found])

  return { detected: found?.payment_method, mustChoose }
}
