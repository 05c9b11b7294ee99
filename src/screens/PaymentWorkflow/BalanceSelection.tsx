/** Which of the account's balances the customer pays. */
import { useEffect, useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { Field, initialize, type WrappedFieldProps } from 'redux-form'

import { ChoiceError, isChosen } from '@app/components/forms/choice'
import { StepForm } from '@app/components/forms/StepForm'
import { NoResults } from '@app/components/NoResults'
import { AutomaticDebitBadge } from '@app/components/payments/balances/AutomaticDebitBadge'
import { BalanceOptions } from '@app/components/payments/balances/BalanceOptions'
import { balancesSelector, getInitialBalance } from '@app/components/payments/balances/options'
import { PromotionBanner } from '@app/components/payments/PromotionBanner'
import { UNSUBSCRIBED } from '@app/config/statuses'
import { t } from '@app/i18n'
import type { BalanceEntry } from '@app/services/accountTypes'
import { actionCreators as accountActions } from '@app/store/account/actions'
import { useAppDispatch, useAppSelector } from '@app/store/hooks'
import { QVButton, QVLoading } from '@kit'

import { BALANCE_TO_PAY, PAYMENT_FLOW_FORM } from './form'
import type { StepProps } from './types'

/**
 * One shared empty list. A new one at each render would have a new identity, and the effect that
 * fills the form compares lists by identity.
 */
const NO_BALANCES: readonly BalanceEntry[] = []

/**
 * Defined outside the screen, since a component created during render would make Field remount its
 * input each time. The error waits for a failed submit, so an untouched form shows none.
 */
const Options = ({ input, meta, options }: WrappedFieldProps & { options: readonly BalanceEntry[] }) => (
  <View style={styles.options}>
    <BalanceOptions input={input} options={options} />
    <ChoiceError>{meta.submitFailed && meta.error}</ChoiceError>
  </View>
)

/** Loads the balances anew at every visit: what was shown before may be paid by now. */
function useBalances() {
  const dispatch = useAppDispatch()
  const accountId = useAppSelector((state) => state.account.currentAccount?.id)
  const balances = useAppSelector(balancesSelector) ?? NO_BALANCES
  // Holds the account's id and not a flag. When the account changes from 1 to 2, the ids differ in
  // that same render, so the old account's balances are not shown while the new ones load.
  const [loadedId, setLoadedId] = useState<number>()

  const load = () => {
    // Without an account there is nothing to request, and the hook goes on reporting that it is
    // loading.
    if (accountId === undefined) return
    // A retry for the same account leaves the stored id as it is, so the screen stays in place and
    // the loader does not return.
    void dispatch(accountActions.getCurrentBalance(accountId)).then(() => setLoadedId(accountId))
  }
  // oxlint-disable-next-line react/exhaustive-deps
  useEffect(load, [accountId])

  return { balances, load, loading: accountId === undefined || loadedId !== accountId }
}

export function BalanceSelection({ navigateBack, onSubmit, paymentFlowData }: StepProps) {
  const dispatch = useAppDispatch()
  const { balances, load, loading } = useBalances()
  const error = useAppSelector((state) => state.account.balanceError)
  const adherence = useAppSelector((state) => state.account.currentAccount?.adherence_to_automatic_debit)
  const hasPromotion = useAppSelector(
    (state) => state.utility.configuration.promotions?.enabled_payment_promo === true,
  )
  // The list that the form was last filled from. It is a ref, because changing it must not cause a
  // render.
  const started = useRef<readonly BalanceEntry[]>(undefined)
  const heldConcept = paymentFlowData.concept

  // The choice takes the amount that is owed now, and a way to pay chosen for another amount may not take it.
  useEffect(() => {
    // Waits for the fresh balances, then fills the form once per list. Without the comparison, a
    // change of the held concept alone would run this again and overwrite what the customer has
    // picked since.
    if (loading || started.current === balances) return
    started.current = balances
    // Initializing replaces all values of the shared payment form, not just the balance. The
    // concept held from before is passed along to find the starting choice among the new balances.
    dispatch(initialize(PAYMENT_FLOW_FORM, { [BALANCE_TO_PAY]: getInitialBalance(balances, heldConcept) }))
  }, [balances, dispatch, heldConcept, loading])

  // Must stay below the hooks, which have to run in the same order at every render.
  if (loading) return <QVLoading loading style={styles.loading} />
  // An empty list has two meanings. With an error it shows the message and offers a retry; without
  // one it means that nothing is owed, with a check mark and no retry.
  if (balances.length === 0) {
    return (
      <NoResults
        CustomIcon={error ? undefined : 'IconCheck'}
        colorTheme={error ? undefined : 'success'}
        message={error || t('PaymentWorkflow:withoutDebts')}
        style={{ backgroundColor: 'transparent' }}
        onRefresh={error ? load : undefined}
      >
        <QVButton size="large" variant="text" onPress={navigateBack}>
          {t('PaymentWorkflow:back')}
        </QVButton>
      </NoResults>
    )
  }

  // `isChosen` is passed as a stable reference, as redux-form registers a field again when its
  // validators change. With the promotion on, the banner shows just for an adherence equal to
  // UNSUBSCRIBED; an unknown adherence hides it too.
  return (
    <StepForm form={PAYMENT_FLOW_FORM} onSubmit={onSubmit}>
      <View style={styles.step}>
        <AutomaticDebitBadge value={adherence} />
        <Field name={BALANCE_TO_PAY} component={Options} options={balances} validate={isChosen} />
        <PromotionBanner place="amountBanner" hidden={hasPromotion && adherence !== UNSUBSCRIBED} />
      </View>
    </StepForm>
  )
}

/**
 * The components above read these styles when they render, after the module has loaded, so the
 * constant can stand at the end.
 */
const styles = StyleSheet.create({
  step: { gap: 16, paddingBottom: 24 },
  options: { gap: 8 },
  loading: { flex: 1, minHeight: 240, justifyContent: 'center' },
})
