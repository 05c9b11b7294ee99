/*
 * Loads the parts of one debt and lets the customer choose which of them to pay. The answer goes
 * from the store through toDebts into a list, and that list both fills the selection and sets the
 * form's starting choice. The chosen parts live in the shared redux form, from which the total
 * above the list is worked out and which the workflow reads when it pays.
 */
import { useCallback, useEffect, useMemo, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { Field, initialize } from 'redux-form'

import { isChosen } from '@app/components/forms/choice'
import { StepForm } from '@app/components/forms/StepForm'
import { NoResults } from '@app/components/NoResults'
import { TotalToPay } from '@app/components/payments/steps/TotalToPay'
import { DebtsSelectionList } from '@app/components/debts/DebtsSelectionList'
import { type DebtRow, getDebtRows } from '@app/components/debts/rows'
import type { Debt } from '@app/services/accountTypes'
import { owedTotal } from '@app/services/payments/payload'
import { actionCreators as accountActions } from '@app/store/account/actions'
import { useAppDispatch, useAppSelector } from '@app/store/hooks'
import { QVLoading } from '@kit'

import {
  DEBT_SUBCONCEPTS_PAYMENT_FORM,
  getInitialDebts,
  selectValue,
  type Subconcept,
  SUBCONCEPTS,
  toDebts,
} from './form'

/** Of the rows of a debt, those that its parts have. */
const getRows = (subconcept: Debt): DebtRow[] =>
  getDebtRows(subconcept).filter(
    ({ key, value }) => value !== '-' && (key !== 'status' || subconcept.status !== undefined),
  )

/** The parts of a debt as they are now; each loading starts the choice anew. */
function useSubconcepts(accountId: number, { client_number, external_id }: Debt) {
  const dispatch = useAppDispatch()
  const isLoading = useAppSelector((state) => state.account.loadingGetDebtSubconcepts)
  const held = useAppSelector((state) => state.account.currentDebt.subconcepts)
  // What the store holds before may be another debt's.
  const [hasAsked, setHasAsked] = useState(false)
  // The store's own flag isn't enough: on the first render the request hasn't been sent, so the
  // flag may still be off while the store holds older parts.
  const loading = isLoading || !hasAsked
  // toDebts builds a new array on each call. Without the memo the effect below would run after
  // each render and put the customer's choice back to the start.
  const subconcepts = useMemo(() => toDebts(held ?? [], client_number), [client_number, held])

  const load = useCallback(
    () =>
      void dispatch(accountActions.getDebtSubconcepts(accountId, external_id)).then(() => setHasAsked(true)),
    [accountId, dispatch, external_id],
  )
  useEffect(load, [load])
  // Waits for the answer, so that the choice never starts from parts held earlier. initialize
  // replaces the form's values as a whole: a single payable part "a" gives a form that holds just
  // [a].
  useEffect(() => {
    if (loading) return
    dispatch(initialize(DEBT_SUBCONCEPTS_PAYMENT_FORM, { [SUBCONCEPTS]: getInitialDebts(subconcepts) }))
  }, [dispatch, loading, subconcepts])

  return { load, loading, subconcepts }
}

type Props = { accountId: number; debt: Debt; onSubmit: () => void }

/** Which parts of the debt are paid. */
export function SubconceptsSelection({ accountId, debt, onSubmit }: Props) {
  const { load, loading, subconcepts } = useSubconcepts(accountId, debt)
  // Undefined until the form has been initialized, which the total treats as no parts chosen.
  const chosen = useAppSelector((state) => selectValue(state, SUBCONCEPTS) as Subconcept[] | undefined)

  // Loading is checked first, because the list may be empty just for want of an answer. Once
  // loaded, an empty list offers to load again.
  if (loading) return <QVLoading loading style={styles.loading} />
  if (subconcepts.length === 0) return <NoResults style={styles.empty} onRefresh={load} />

  return (
    <StepForm form={DEBT_SUBCONCEPTS_PAYMENT_FORM} onSubmit={onSubmit}>
      <View style={styles.step}>
        <TotalToPay total={owedTotal(chosen ?? [])} />
        <Field
          name={SUBCONCEPTS}
          component={DebtsSelectionList}
          debts={subconcepts}
          rowsOf={getRows}
          titleOf={({ external_id, name }: Debt) => name ?? external_id}
          validate={isChosen}
          validateConsecutiveDebts={false}
          withPaginator={false}
        />
      </View>
    </StepForm>
  )
}

const styles = StyleSheet.create({
  step: { gap: 16, paddingBottom: 24 },
  loading: { flex: 1, minHeight: 240, justifyContent: 'center' },
  empty: { backgroundColor: 'transparent' },
})
