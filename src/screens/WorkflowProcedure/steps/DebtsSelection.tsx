/*
 * Lets the customer tick debts from the workflow's context and sends the ticked ones as the step's
 * answer. The form's `debts` value holds the choice: the list edits it through a redux-form Field,
 * a selector reads it back for the total on top, and submitting passes the form's values to
 * `answer`. The form starts from what getFirstDebts picks.
 */
import { useMemo } from 'react'
import { StyleSheet, View } from 'react-native'
import { Field, formValueSelector } from 'redux-form'

import { StepForm } from '@app/components/forms/StepForm'
import { TotalToPay } from '@app/components/payments/steps/TotalToPay'
import { UtilityConfiguration } from '@app/config'
import { DebtsSelectionList } from '@app/components/debts/DebtsSelectionList'
import type { Debt } from '@app/services/accountTypes'
import type { WorkflowContext } from '@app/services/workflowsService'
import { useAppSelector } from '@app/store/hooks'
import type { RootState } from '@app/store/types'
import { required } from '@common/validators'

import { totalToPay } from '../debts'
import type { StepFormProps } from '../types'

const DEBTS = 'debts'
const isChosen = [required('Debes seleccionar al menos una deuda')]
/**
 * One shared array keeps its identity across renders, so a context without debts doesn't make the
 * memo of the initial values run anew each time.
 */
const NO_DEBTS: Debt[] = []

/** What is ticked is what gets paid: a debt that must be paid counts from the start, one that can't be never does. */
export const getFirstDebts = (debts: NonNullable<WorkflowContext['debts']>): Debt[] =>
  debts.filter(
    ({ payable, required: isRequired, selected }) =>
      payable !== false && (selected || isRequired || debts.length === 1),
  )

/** Which debts the workflow is about to pay. */
export function DebtsSelection({ answer, context, form }: StepFormProps) {
  const debts = context.debts ?? NO_DEBTS
  const chosen = useAppSelector(
    (state: RootState) => formValueSelector(form)(state, DEBTS) as Debt[] | undefined,
  )
  // With A selected, B required and C selected but with payable false, the form starts with A and
  // B. A lone debt starts ticked unless its payable is false.
  const initialValues = useMemo(() => ({ [DEBTS]: getFirstDebts(debts) }), [debts])
  return (
    <StepForm form={form} initialValues={initialValues} onSubmit={(values: object) => answer(values)}>
      <View style={styles.step}>
        <TotalToPay total={totalToPay(chosen)} />
        <Field
          component={DebtsSelectionList}
          debts={debts}
          name={DEBTS}
          validate={isChosen}
          validateConsecutiveDebts={UtilityConfiguration.paymentWorkflow.parameters.validateConsecutiveDebts}
        />
      </View>
    </StepForm>
  )
}

const styles = StyleSheet.create({ step: { gap: 16, paddingBottom: 24 } })
