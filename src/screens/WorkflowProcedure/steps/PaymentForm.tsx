/** What a procedure costs, paid with the gateway that the tenant has for procedures. */
import { useNavigation } from '@react-navigation/native'
import { useCallback, useEffect, useRef, useState } from 'react'
import { StyleSheet } from 'react-native'

import { NoResults } from '@app/components/NoResults'
import { asLabel, formatMoney } from '@app/components/formatting'
import { CreditCardPayment } from '@app/components/payments/CreditCardPayment'
import { MacroPayment } from '@app/components/payments/gateway/MacroPayment'
import { useAccountRefresh } from '@app/components/payments/gateway/useAccountRefresh'
import { StepForm } from '@app/components/forms/StepForm'
import { type CardFormValues, getCardToPay } from '@app/components/payments/steps/form'
import { useIsOpen } from '@app/components/payments/steps/guards'
import { SummaryTable } from '@app/components/payments/steps/SummaryTable'
import { UtilityConfiguration } from '@app/config'
import { t } from '@app/i18n'
import { goToDashboardWithCleanStack } from '@app/navigation/cleanStack'
import type { AppNavigation } from '@app/navigation/params'
import type { Account } from '@app/services/accountTypes'
import { PAYMENT_DECIDIR, PAYMENT_MACRO, PAYMENT_ORIGIN_PROCEDURES } from '@app/services/payments/constants'
import type { WorkflowResponse } from '@app/services/workflowsService'
import { customProceduresActionCreators } from '@app/store/customProcedures/actions'
import { useAppDispatch, useAppSelector } from '@app/store/hooks'
import { actionCreators as snackbar } from '@app/store/snackbar/actions'
import { type PaymentEnd, workflowsActionCreators } from '@app/store/workflows/actions'
import { paidResponses } from '@app/store/workflows/paidResponses'
import { QVLoading, QVStatusMessage } from '@kit'

import { isStillDue, payByCard, selectPayer } from '../payProcedure'
import { getPaymentDataByProcedure, type ProcedureDebt, toClientNumber } from '../procedureDebt'
import type { StepFormProps } from '../types'
import { Unavailable } from './Unavailable'

/**
 * Read once when the module loads, so the choice between card form, gateway page and Unavailable
 * doesn't change while the app runs.
 */
const gateway = UtilityConfiguration.payment.parameters.paymentGateways[PAYMENT_ORIGIN_PROCEDURES] ?? ''

/**
 * A debt that is ready to be charged: ProcedurePayment draws Due only after it has ruled out a
 * missing payer and a total that is missing, zero or negative.
 */
type DueProps = Pick<StepFormProps, 'form' | 'setFrame'> & {
  due: ProcedureDebt & { totalAmount: number }
  payer: Account
  workflow: WorkflowResponse
  /**
   * With an outcome, the end is reported to the workflow. Without one there is nothing to report,
   * and the app leaves for the dashboard if the step is still open.
   */
  onEnd: (end?: PaymentEnd) => void
}

/** Charges at most once: what has been sent can only be followed by what came of it. */
function Due({ due, form, onEnd, payer, setFrame, workflow }: DueProps) {
  const dispatch = useAppDispatch()
  const debt = useAppSelector((state) => state.customProcedures.accountTotalDebt)
  // A ref changes at once, whereas state waits for the next render, so a second press in between
  // already finds the lock taken. The two states below only decide what is drawn.
  const isBusy = useRef(false)
  const isOpen = useIsOpen()
  const [isChecking, setIsChecking] = useState(false)
  const [isAtGateway, setIsAtGateway] = useState(false)
  const { bills, totalAmount: amount } = due

  // The frame follows the phase: at the gateway the step fills the page and has no button, during
  // the check the button is hidden, and otherwise it names the amount to pay.
  useEffect(() => {
    if (isAtGateway) setFrame({ hidesNext: true, isWhole: true })
    else
      setFrame({
        hidesNext: isChecking,
        nextLabel: `${t('AdvanceDeposit:pay')} ${asLabel(formatMoney(amount))}`,
      })
  }, [amount, isAtGateway, isChecking, setFrame])

  // Undoes all that `pay` has set, so the form can be submitted again. Call it only when no charge
  // can be under way, since the lock is what prevents a second one.
  const unlock = () => {
    isBusy.current = false
    setIsChecking(false)
    setIsAtGateway(false)
  }
  // A success and a missing outcome both leave the lock on, so a further submit returns from `pay`
  // without effect.
  const end = (outcome?: PaymentEnd) => {
    // Only a refusal leaves something to pay.
    if (outcome?.payment_success === false) unlock()
    onEnd(outcome)
  }

  const pay = async (values: object) => {
    // Only with PAYMENT_DECIDIR are the form's values read as a card. With the other gateway
    // `card` stays undefined, and that is what sends the payment to the gateway's page below.
    const card = gateway === PAYMENT_DECIDIR ? getCardToPay(values as CardFormValues) : undefined
    // The missing card is caught before the lock is taken, so the form stays ready for another
    // try.
    if (isBusy.current || (gateway === PAYMENT_DECIDIR && !card)) return
    isBusy.current = true
    dispatch(snackbar.hide())
    setIsChecking(true)
    // Records whether payByCard called onEnd. Without it, the unlock at the end would also reopen
    // the form after a success or an unclear outcome.
    let hasEnded = false
    // The step may be closed while the debt is being checked, so isOpen is read after the await.
    // If either condition fails, nothing is charged and the lock is released at the end.
    if ((await dispatch(isStillDue({ debt, due, gateway, workflow }))) && isOpen.current) {
      if (!card) {
        // Returns with the lock still on: it lasts while MacroPayment is shown, and only a failure
        // reported by its callback releases it, through `end`.
        setIsAtGateway(true)
        return
      }
      const handleEnd = (outcome?: PaymentEnd) => {
        hasEnded = true
        end(outcome)
      }
      await dispatch(payByCard({ card, due, onEnd: handleEnd, payer, workflow }))
    }
    // The gateway may have refused the card before anything was charged.
    if (!hasEnded) unlock()
  }

  if (isAtGateway) {
    // The gateway's items carry the bill's external_id as their id: { external_id: 'A7', amount:
    // 10 } becomes { amount: 10, id: 'A7' }. Without bills, a single item with the full amount and
    // the payer's client number is sent.
    const items = bills.map(({ external_id: id, ...bill }) => ({ ...bill, id }))
    return (
      <MacroPayment
        amount={amount}
        debts={items.length > 0 ? items : [{ amount, client_number: payer.client_number }]}
        goToNextStep={() =>
          end({ payment_success: true, payment_message: t('PaymentWorkflow:paymentSuccessMessage') })
        }
        onFailure={() =>
          end({ payment_success: false, payment_message: t('PaymentWorkflow:paymentErrorMessage') })
        }
      />
    )
  }
  if (gateway === PAYMENT_DECIDIR) {
    const asksType = UtilityConfiguration.paymentWorkflow.parameters.useSelectCardTypeStep
    return (
      <CreditCardPayment
        amount={amount}
        cardTypeSelection={asksType ? false : undefined}
        form={form}
        originFlow={PAYMENT_ORIGIN_PROCEDURES}
        onSubmit={pay}
      />
    )
  }
  return (
    <StepForm form={form} onSubmit={pay}>
      <QVLoading loading={isChecking} style={styles.loading}>
        <SummaryTable
          rows={[
            { id: 'supply', name: t('PaymentWorkflow:accountNumber'), value: workflow.context?.nis },
            { id: 'amount', name: t('PaymentWorkflow:totalAmount'), value: amount, isConceptAmount: true },
          ]}
        />
      </QVLoading>
    </StepForm>
  )
}

/** The money has been taken; only the workflow doesn't know of it yet. */
const Paid = ({ onRetry }: { onRetry: () => void }) => (
  <QVStatusMessage
    colorTheme="success"
    description={t('PaymentWorkflow:paidButNotReported')}
    icon="IconCheck"
    primaryAction={onRetry}
    primaryActionText={t('Base:retry')}
    showBanner={false}
  />
)

type ProcedureProps = Pick<StepFormProps, 'form' | 'setFrame'> & { workflow: WorkflowResponse }

/**
 * Settles whether anything is left to pay before Due may charge. A payment already on record for
 * this workflow skips the loading of the debt and goes straight to being reported; otherwise the
 * debt is loaded and the total worked out from it. The returns below rely on their order: loading,
 * paid, failed to load, nothing owed, and only then the form.
 */
function ProcedurePayment({ form, setFrame, workflow }: ProcedureProps) {
  const navigation = useNavigation<AppNavigation>()
  const dispatch = useAppDispatch()
  const payer = useAppSelector(selectPayer)
  const { accountTotalDebt, accountTotalDebtLoading } = useAppSelector((state) => state.customProcedures)
  const isOpen = useIsOpen()
  const [isReady, setIsReady] = useState(false)
  // Nothing here clears it once it is set, so the form can't come back for this mount, and the
  // retry sends the same end again without charging.
  const [paid, setPaid] = useState<PaymentEnd>()
  const { context = {}, id, workflow_code: code } = workflow
  const supply = toClientNumber(context.nis)
  useAccountRefresh()

  const loadDebt = useCallback(
    () => dispatch(customProceduresActionCreators.getAccountTotalDebt(supply, gateway)),
    [dispatch, supply],
  )
  const report = useCallback(
    (end: PaymentEnd) => {
      // Kept apart from the report's own result, so that a report that fails still leaves the Paid
      // message on screen and not the form.
      if (end.payment_success) setPaid(end)
      void dispatch(workflowsActionCreators.reportPayment(id, end))
    },
    [dispatch, id],
  )

  // Runs again when the workflow's id or the supply changes, through the callbacks that depend on
  // them. The debt lives in the store, which outlives this component, so the cleanup has it
  // cleared.
  useEffect(() => {
    const begin = async () => {
      // A lookup that fails counts as no payment found. The test is against undefined, so a
      // recorded payment with an empty message still counts as paid.
      const told = await paidResponses.find(id).catch(() => undefined)
      if (told !== undefined) report({ payment_success: true, payment_message: told })
      else await loadDebt()
      setIsReady(true)
    }
    void begin()
    return () => void dispatch(customProceduresActionCreators.cleanAccountTotalDebt())
  }, [dispatch, id, loadDebt, report])

  const { bills, totalAmount } = getPaymentDataByProcedure(context, accountTotalDebt, code)
  const isDue = isReady && !paid && !accountTotalDebtLoading && Boolean(totalAmount) && payer !== undefined
  // React runs a child's effects before its parent's. Without the test, this one would follow
  // Due's on the first render of the form and hide the pay button.
  useEffect(() => {
    if (!isDue) setFrame({ hidesNext: true })
  }, [isDue, setFrame])

  const handleEnd = (end?: PaymentEnd) => {
    if (end) report(end)
    // The message tells to look before paying again; the card form must not invite to do so at once.
    else if (isOpen.current) goToDashboardWithCleanStack(navigation)
  }

  if (!isReady || accountTotalDebtLoading) return <QVLoading loading style={styles.loading} />
  if (paid) return <Paid onRetry={() => report(paid)} />
  // An undefined total means that the debt isn't known, so the customer can load it again; a total
  // of 0 is a known result and gets the message below, without a refresh.
  if (totalAmount === undefined || !payer) {
    return <NoResults message={t('FallbackCommonError:default')} onRefresh={() => void loadDebt()} />
  }
  if (totalAmount <= 0) return <NoResults message={t('PaymentWorkflow:withoutDebts')} />
  return (
    <Due
      due={{ bills, totalAmount }}
      form={form}
      payer={payer}
      setFrame={setFrame}
      workflow={workflow}
      onEnd={handleEnd}
    />
  )
}

/** A payment belongs to a procedure that was begun; gateways that end out of the app's sight can't pay it. */
export function PaymentForm({ form, setFrame, workflow }: StepFormProps) {
  // ProcedurePayment is mounted only past this test, so no debt is requested for a gateway that
  // can't be used here.
  const isPossible = gateway === PAYMENT_DECIDIR || gateway === PAYMENT_MACRO
  return isPossible && !('initial_step' in workflow) ? (
    <ProcedurePayment form={form} setFrame={setFrame} workflow={workflow} />
  ) : (
    <Unavailable setFrame={setFrame} />
  )
}

const styles = StyleSheet.create({ loading: { minHeight: 240 } })
