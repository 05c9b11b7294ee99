/*
 * Rebuilds the list of steps from the choices in the store and moves through it. Going forward
 * checks a fresh reading of the list, and going back follows the recorded visits. The step number
 * lives in the store, while label and history are local state and start anew with the component.
 */
import { useCallback, useMemo, useState } from 'react'
import { shallowEqual } from 'react-redux'

import { isStoredCard, REMEMBERED_CARD } from '@app/components/payments/steps/form'
import { useIsOpen } from '@app/components/payments/steps/guards'
import { t } from '@app/i18n'
import { useAppDispatch, useAppSelector } from '@app/store/hooks'
import { actionCreators as paymentActions } from '@app/store/payment/actions'
import { actionCreators as snackbar } from '@app/store/snackbar/actions'
import type { AppThunk, RootState } from '@app/store/types'

import { PAYMENT_SELECTION_FIELD, selectFormValue } from './form'
import { getSteps } from './steps'
import type { PaymentStep, StepMove } from './types'

/**
 * The label can lag behind the step: skipping step 3 leads to step 4 with the label still at 3.
 */
type Visited = { step: number; label: number }

const selectMethod = (state: RootState): string | undefined =>
  selectFormValue(state, PAYMENT_SELECTION_FIELD) || undefined

const selectHasStoredCard = (state: RootState) => isStoredCard(selectFormValue(state, REMEMBERED_CARD))

const selectHasVoucher = ({ payment }: RootState) =>
  (payment.interbankingVoucher?.electronic_payment_vouchers?.length ?? 0) > 0

const selectChoices = (state: RootState) => ({
  hasStoredCard: selectHasStoredCard(state),
  hasVoucher: selectHasVoucher(state),
  methodSelected: selectMethod(state),
})

/** The steps as they are at this moment: a choice made a moment ago may just have changed them. */
const readSteps = (): AppThunk<PaymentStep[]> => (_dispatch, getState) => getSteps(selectChoices(getState()))

/** Walks the steps of a payment. The flow's data hold the current one, the screen the way back. */
export function useSteps() {
  const dispatch = useAppDispatch()
  const currentStep = useAppSelector((state) => state.payment.paymentFlowData.currentStep ?? 1)
  // selectChoices builds a new object on each run; shallowEqual keeps the former one while its
  // values are equal, so the memo of steps holds.
  const choices = useAppSelector(selectChoices, shallowEqual)
  const [label, setLabel] = useState(currentStep)
  const [history, setHistory] = useState<Visited[]>([])
  const isOpen = useIsOpen()

  const goToNextStep = useCallback(
    ({ updateTitleStepNumber = true, saveStepInHistory = true }: StepMove = {}) => {
      if (!isOpen.current) return
      // Steps count from 1, so currentStep as an index is already the next one: at step 2, index 2
      // is the third.
      if (!dispatch(readSteps())[currentStep]) {
        dispatch(snackbar.displayError(t('PaymentWorkflow:noPaymentMethodsAvailable')))
        return
      }
      if (updateTitleStepNumber) setLabel(label + 1)
      if (saveStepInHistory) {
        // Leaving a step again replaces its earlier entry, so going back meets it once.
        setHistory((visited) => [
          ...visited.filter(({ step }) => step !== currentStep),
          { step: currentStep, label },
        ])
      }
      dispatch(paymentActions.paymentFlowStepChange(currentStep + 1))
    },
    [currentStep, dispatch, isOpen, label],
  )

  // Returns to the recorded step, not to currentStep - 1: after skipping 3, the way back from 4
  // leads to 2.
  const goToPrevStep = useCallback(() => {
    const last = history.at(-1)
    if (!last || !isOpen.current) return
    setHistory(history.slice(0, -1))
    setLabel(last.label)
    dispatch(paymentActions.paymentFlowStepChange(last.step))
  }, [dispatch, history, isOpen])

  // Resets local state alone; currentStep in the store stays as it is.
  const forgetWay = useCallback(() => {
    setLabel(1)
    setHistory([])
  }, [])

  const steps = useMemo(() => getSteps(choices), [choices])
  return { currentStep, forgetWay, goToNextStep, goToPrevStep, isOpen, label, steps }
}
