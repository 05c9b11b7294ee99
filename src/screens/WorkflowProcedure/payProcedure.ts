/** Paying what a procedure costs: asked for once more before any money moves, and told to the workflow after it has. */
import type { CardToPay } from '@app/components/payments/steps/form'
import { t } from '@app/i18n'
import type { Account } from '@app/services/accountTypes'
import { customProceduresService, type SupplyDebt } from '@app/services/customProceduresService'
import { Polling } from '@app/services/polling'
import { type WorkflowResponse, workflowsService } from '@app/services/workflowsService'
import { customProceduresActionCreators } from '@app/store/customProcedures/actions'
import { getErrorMessage } from '@app/store/messages'
import { actionCreators as paymentActions } from '@app/store/payment/actions'
import { actionCreators as snackbar } from '@app/store/snackbar/actions'
import type { AppThunk, RootState } from '@app/store/types'
import { type PaymentEnd, workflowsActionCreators } from '@app/store/workflows/actions'

import { getPaymentDataByProcedure, type ProcedureDebt, toClientNumber } from './procedureDebt'

/** The account that the workflow was opened for; who pays must not depend on which one is current by now. */
export const selectPayer = ({ account, workflows }: RootState): Account | undefined =>
  [account.currentAccount, ...account.accounts].find(
    (candidate) => candidate != null && candidate.id === workflows.accountId,
  ) ?? undefined

const isSame = (one: ProcedureDebt, other: ProcedureDebt) =>
  one.totalAmount === other.totalAmount && JSON.stringify(one.bills) === JSON.stringify(other.bills)

type Shown = { workflow: WorkflowResponse; debt: SupplyDebt | null; due: ProcedureDebt; gateway: string }

/**
 * Reads the step and the debt again right before paying: it may have been paid meanwhile, from another phone or by a
 * payment whose answer got lost. What has changed is shown instead of paid.
 */
export const isStillDue =
  ({ debt, due, gateway, workflow }: Shown): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const supply = toClientNumber(workflow.context?.nis)
    const [step, owed] = await Promise.all([
      Polling.handle<WorkflowResponse>(workflowsService.getWorkflowResponse(workflow.id)),
      Polling.handle<SupplyDebt>(customProceduresService.getTotalDebts(supply, gateway)),
    ])
    const failure = step.error ?? (debt ? owed.error : undefined)
    if (!step.data || failure) {
      dispatch(snackbar.displayError(getErrorMessage(failure)))
      return false
    }
    // The customer has left, and must not pay out of sight.
    if (getState().workflows.workflow !== workflow) return false
    const { context = {}, current_step, workflow_code: code } = step.data
    const isSameStep = current_step.form.code === workflow.current_step.form.code
    if (isSameStep && isSame(due, getPaymentDataByProcedure(context, owed.data ?? null, code))) return true
    dispatch(snackbar.displayInfo(t('App:isStillPayableError')))
    dispatch(workflowsActionCreators.showWorkflow(step.data))
    await dispatch(customProceduresActionCreators.getAccountTotalDebt(supply, gateway))
    return false
  }

type CardPayment = {
  workflow: WorkflowResponse
  due: ProcedureDebt
  payer: Account
  card: CardToPay
  /** Called as soon as the charge has ended; without an end nobody knows whether it was made. */
  onEnd: (end?: PaymentEnd) => void
}

export const payByCard =
  ({ card, due, onEnd, payer, workflow }: CardPayment): AppThunk<Promise<void>> =>
  (dispatch, getState) =>
    dispatch(
      paymentActions.processPaymentDecidir(
        {
          ...card,
          accountId: payer.id,
          amount: due.totalAmount,
          clientNumber: payer.client_number,
          debts: due.bills.length > 0 ? due.bills : undefined,
          email: getState().auth.currentUser?.email,
          requestNumber: workflow.context?.request_number,
        },
        {
          currentAccount: payer,
          shouldValidateDebts: false,
          onFailure: ({ message }, isUnconfirmed) =>
            onEnd(isUnconfirmed ? undefined : { payment_success: false, payment_message: message ?? '' }),
          onSuccess: (state) => onEnd({ payment_success: true, payment_message: state?.message ?? '' }),
        },
      ),
    )
