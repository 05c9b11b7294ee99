/** The summary of a plan that is made. */
import { StyleSheet, View } from 'react-native'

import { writeDate } from '@app/components/calendarDates'
import { UtilityConfiguration } from '@app/config'
import { t } from '@app/i18n'
import { navigationRef } from '@app/navigation/navigationRef'
import { ROUTES } from '@app/navigation/routes'
import type { PaymentPlan } from '@app/services/paymentPlansService'
import { useAppDispatch, useAppSelector } from '@app/store/hooks'
import { getErrorMessage } from '@app/store/messages'
import { actionCreators as planActions, savePlanDocument, showDocument } from '@app/store/paymentPlan/actions'
import { generatePlanDocumentName } from '@app/store/paymentPlan/names'
import { actionCreators as snackbar } from '@app/store/snackbar/actions'
import type { AppThunk } from '@app/store/types'
import { QVButton } from '@kit'

import { DetailTable, type DetailTableRow } from './PlanDetail/DetailTable'
import { formatRate, money } from './PlanDetail/rows'
import type { PlanStepProps } from './types'

/**
 * With an amount the text names both the count and the amount of each installment. An amount that
 * is missing or 0 leaves just the count, so a plan of 6 without an amount reads "6".
 */
const getInstallments = ({ installment_amount: amount, installments = 0 }: Partial<PaymentPlan>) =>
  amount
    ? t('PaymentPlan:installmentsAmountFormat', { count: installments, amount: money(amount) })
    : String(installments)

/**
 * Spread into the download row of the table, so the names of these fields have to match those that
 * such a row takes.
 */
type Download = { action: () => void; loading: boolean }

/**
 * Builds the full list of rows in a fixed order whatever the configuration says, and leaves it to
 * show to tell which of them are wanted. It only reads its arguments and the configuration, and
 * the plan may be partial, so each value has to cope with a missing field.
 */
export function formatData(
  plan: Partial<PaymentPlan>,
  clientNumber: string,
  document: Download,
): DetailTableRow[] {
  const { confirmedPlanTable: shown } = UtilityConfiguration.paymentPlan
  // Two rows carry the label for the operation, one with the payment reference and one with the
  // plan's id. Each has its own setting, so a tenant can show either. The id is turned into text
  // only when it is there, as String would otherwise write out the word undefined.
  const { details, payment_plan_id: planId, total_amount: total } = plan
  // The row for the rate needs both its setting and a rate. The test is for null and undefined
  // rather than for truthiness, so a rate of 0 still gets its row.
  const rate = details?.annual_nominal_rate
  return [
    { label: t('PaymentPlan:finalDetailTitle'), show: true },
    { label: t('PaymentPlan:accountNumber'), value: clientNumber, show: shown.accountNumber.enabled },
    {
      label: t('PaymentPlan:operationId'),
      value: plan.payment_reference,
      show: shown.paymentReference.enabled,
    },
    {
      label: t('PaymentPlan:operationId'),
      value: planId === undefined ? undefined : String(planId),
      show: shown.operationID.enabled,
    },
    {
      label: t('PaymentPlan:time'),
      value: writeDate(plan.created_at, shown.createdAt.format) ?? '-',
      show: shown.createdAt.enabled,
    },
    { label: t('PaymentPlan:totalDebt'), value: money(total), show: shown.totalDebt.enabled },
    {
      label: t('PaymentPlan:initialPayment'),
      value: money(plan.initial_payment_amount),
      show: shown.initialPayment.enabled,
    },
    {
      label: t('PaymentPlan:debtToFinance'),
      value: money(plan.initial_amount),
      show: shown.debtTofinance.enabled,
    },
    {
      label: t('PaymentPlan:installmentsAmount'),
      value: getInstallments(plan),
      show: shown.showInstallmentsDetails.enabled,
    },
    {
      label: t('PaymentPlan:TNA'),
      value: formatRate(rate),
      show: shown.tna.enabled && rate !== null && rate !== undefined,
    },
    { label: t('PaymentPlan:totalAmount'), value: money(total), show: shown.totalAmount.enabled },
    {
      label: t('PaymentPlan:download'),
      show: shown.download.enabled,
      type: 'button',
      Icon: 'IconDownload',
      ...document,
    },
  ]
}

/** The plan's document comes with a fresh copy of the plan; some answers have none. */
const downloadPlan =
  (planId: PaymentPlan['payment_plan_id'], clientNumber: string): AppThunk<Promise<void>> =>
  (dispatch) => {
    // Saves first and shows afterwards, since showing needs the path that saving gives back. An
    // error ends in a message with the coupon failure as its fallback text. With neither an error
    // nor a path, nothing opens and nothing is said.
    const save = async ({ base64 }: PaymentPlan & { base64?: string }) => {
      const { data: path, error } = await savePlanDocument(base64, generatePlanDocumentName(planId))
      if (error) dispatch(snackbar.displayError(getErrorMessage(error, t('PaymentPlan:getCouponFailure'))))
      else if (path) await dispatch(showDocument(path))
    }
    // The callback starts the saving without handing its promise on, so whoever waits for this
    // thunk can't tell from it when the document is saved or shown.
    return dispatch(planActions.getPaymentPlan(planId, clientNumber, (plan) => void save(plan)))
  }

/**
 * Shows the plan that the store holds as the current one, which may still lack fields. The client
 * number comes from the step's props and serves both the table and the request for the document.
 */
export function PaymentPlanFinalDetail({ clientNumber }: PlanStepProps) {
  const dispatch = useAppDispatch()
  const plan = useAppSelector((state) => state.paymentPlan.currentPaymentPlan)
  const loading = useAppSelector((state) => state.paymentPlan.currentPaymentPlanLoading)
  const { showDetailTableSuccess, useAccountSelector } = UtilityConfiguration.paymentPlan
  // The current plan may have no id, and then a press does nothing instead of asking for a plan
  // that can't be named.
  const action = () => {
    if (plan.payment_plan_id !== undefined) void dispatch(downloadPlan(plan.payment_plan_id, clientNumber))
  }

  // The table depends on the tenant's setting, but the button that leads back is drawn either way,
  // so the customer can leave this step without it.
  return (
    <View style={styles.step}>
      {showDetailTableSuccess ? (
        <DetailTable
          data={formatData(plan, clientNumber, { action, loading })}
          downloadUrl={plan.payment_coupon}
          headerLabelProps={{ colorTheme: 'accent', variant: 'subtitle1', weight: 'semibold' }}
        />
      ) : null}
      <QVButton
        size="large"
        variant="text"
        onPress={() => navigationRef.navigate(ROUTES.PaymentPlan, { useAccountSelector })}
      >
        {t('PaymentPlan:back')}
      </QVButton>
    </View>
  )
}

const styles = StyleSheet.create({ step: { gap: 24 } })
