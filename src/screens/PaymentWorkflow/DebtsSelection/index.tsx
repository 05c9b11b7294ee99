/** What the account owes, and what of it the customer pays now. */
import { useMemo } from 'react'
import { StyleSheet, View } from 'react-native'
import { Field } from 'redux-form'

import { calculateSelectedBalance, getInitialDebts } from '@app/components/debts/selection'
import { asLabel, formatMoneyNoZeros } from '@app/components/formatting'
import { StepForm } from '@app/components/forms/StepForm'
import { AppColors } from '@app/components/theme/colors'
import { TotalToPay } from '@app/components/payments/steps/TotalToPay'
import { UtilityConfiguration } from '@app/config'
import { t } from '@app/i18n'
import type { Debt } from '@app/services/accountTypes'
import { useAppSelector } from '@app/store/hooks'
import { required } from '@common/validators'
import { QVLabel, QVLoading, QVModal } from '@kit'

import { DEBTS, PAYMENT_FLOW_FORM, selectFormValue } from '../form'
import { getMaxPaymentAmount } from '../limits'
import { methodSettings } from '../PaymentSelection/methods'
import type { StepProps } from '../types'
import { DebtsSelectionList } from '@app/components/debts/DebtsSelectionList'
import { NoDebts } from '@app/components/debts/NoDebts'
import { useDebts } from './useDebts'

/**
 * Read once when the module loads, and shared by the notes, the first selection and the screen.
 */
const parameters = UtilityConfiguration.paymentWorkflow.parameters

/**
 * Exported because the informative list of debts shows its message in the same box. The text may
 * hold markdown.
 */
export const Note = ({ children }: { children: string }) => (
  <View style={[styles.note, { backgroundColor: AppColors.semanticWarning01 }]}>
    <QVLabel colorTheme="warning" withMarkdown>
      {children}
    </QVLabel>
  </View>
)

/** What the distributor has to say about the amount and the debts. */
function Notes({ total }: { total: number }) {
  const { max_credit_payment_amount, max_payment_amount } = useAppSelector(
    (state) => state.utility.configuration,
  )
  const message = useAppSelector((state) => state.account.accountDebtsMessage)
  const { customDebtMessage, showDebtSelectionLegend } = parameters
  // Only methods with an enabled limit take part; returning an empty array from flatMap drops the
  // others, those without settings included.
  const limited = getMaxPaymentAmount(
    total,
    Object.values(methodSettings()).flatMap((method) => (method?.maxLimitAmount?.enabled ? method : [])),
  )
  // The configured maximum goes first. With 0 or nothing there, the limit found among the methods
  // is used, and with neither the maximum stays falsy and its note is left out.
  const maximum = max_payment_amount || limited?.maxLimitAmount?.maxLimit
  // Each entry is a text or something falsy, since a switch that is off or a missing value ends
  // the && chain early.
  const texts = [
    showDebtSelectionLegend.maxCreditPaymentAmount &&
      t('debtSelection:legend', {
        maxCreditPaymentAmount: asLabel(formatMoneyNoZeros(max_credit_payment_amount)),
      }),
    showDebtSelectionLegend.maxPaymentAmount &&
      maximum &&
      t('debtSelection:maxAmount', {
        amount: asLabel(formatMoneyNoZeros(maximum)),
        utility: limited?.name ?? '',
      }),
    customDebtMessage.enabled && message,
  ]
  // The text itself serves as the key, so the texts have to differ from one another.
  return texts.flatMap((text) => (text ? <Note key={text}>{text}</Note> : []))
}

/**
 * Only an explicit false rules a debt out; one without the field counts as payable.
 */
const isPayable = ({ payable }: Debt) => payable !== false

/** Where a list starts: a single debt is chosen by itself. */
const getFirstSelection = (debts: readonly Debt[], held: readonly Debt[] | undefined): Debt[] =>
  debts.length === 1
    ? debts.filter(isPayable)
    : getInitialDebts(debts, held, parameters.debtSelection.selectedOnInit.enabled)

/**
 * The ticked debts live in the form, not in this component: useDebts writes the first selection,
 * the list changes it, and the total is worked out from it on each render.
 */
export function DebtsSelection({ navigateBack, navigation, onSubmit, paymentFlowData }: StepProps) {
  // The debts held in the flow data are offered to the first selection, for a customer who comes
  // back to this step. They matter only with several debts: a single payable one is chosen anyway,
  // and a single one that isn't payable gives an empty selection.
  const { debts, loading } = useDebts(navigation, (loaded) =>
    getFirstSelection(loaded, paymentFlowData.debts),
  )
  // Undefined until useDebts has initialized the form.
  const selection = useAppSelector((state) => selectFormValue(state, DEBTS) as Debt[] | undefined)
  const downloading = useAppSelector((state) => state.bill.billPaymentVoucherLoading)
  const total = calculateSelectedBalance(selection)

  const hasPayable = debts.some(isPayable)
  // Kept by useMemo because redux-form registers a field again when its validate prop is a new
  // function. It changes only with hasPayable, which picks the message: with debts of which none
  // is payable, the customer reads that the balance can't be paid instead of being asked to select
  // one.
  const hasChosen = useMemo(
    () => required(hasPayable ? t('debtSelection:selectDebt') : t('PaymentWorkflow:balanceIsNotPayable')),
    [hasPayable],
  )

  // Has to come before the check for an empty list, or an account whose debts are still on their
  // way would be shown as owing nothing.
  if (loading) return <QVLoading loading style={styles.loading} />

  if (debts.length === 0) return <NoDebts onLeave={navigateBack} />

  return (
    <StepForm form={PAYMENT_FLOW_FORM} onSubmit={onSubmit}>
      <View style={styles.step}>
        {parameters.debtSelection.multipleSelection.enabled && <TotalToPay total={total} />}
        <Notes total={total} />
        <Field
          name={DEBTS}
          component={DebtsSelectionList}
          debts={debts}
          validate={hasChosen}
          validateConsecutiveDebts={parameters.validateConsecutiveDebts}
        />
      </View>
      <QVModal visible={downloading} loading loadingText={t('debtSelection:downloadingBillPaymentVoucher')} />
    </StepForm>
  )
}

const styles = StyleSheet.create({
  step: { gap: 16, paddingBottom: 24 },
  loading: { flex: 1, minHeight: 240, justifyContent: 'center' },
  note: { padding: 12, borderRadius: 8 },
})
