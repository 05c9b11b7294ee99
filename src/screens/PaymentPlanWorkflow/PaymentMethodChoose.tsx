/** How the down payment is paid. */
import { useMemo } from 'react'
import { StyleSheet, View } from 'react-native'

import { MethodSelectionCards } from '@app/components/accounts/MethodSelectionCards'
import { ChoiceError, isChosen } from '@app/components/forms/choice'
import { FormField } from '@app/components/forms/FormField'
import { TotalToPay } from '@app/components/payments/steps/TotalToPay'
import { PAYMENT_METHOD } from '@app/services/payments/constants'
import { useAppSelector } from '@app/store/hooks'
import { QVLoading } from '@kit'

import { PlanForm, useFirstValues } from './form'
import { paymentMethodOptions } from './methods'
import { NEW_PAYMENT_PLAN, PAYMENT_PLAN_WORKFLOW_STEPS, type PlanStepProps } from './types'

/**
 * Offers the payment methods as cards inside the plan's form, so the choice is kept under
 * PAYMENT_METHOD and reaches onSubmit with the form's values.
 */
export function PaymentMethodChoose({ amount, loading, onSubmit }: PlanStepProps) {
  const saved = useAppSelector((state) => state.paymentPlan.newPaymentPlanData?.payment_method)
  // Built once per mount, so the list keeps its identity. A new list on each draw would make the
  // first values new as well, and the form would begin again each time.
  const options = useMemo(() => paymentMethodOptions(), [])
  // A method saved earlier is taken over only while it is still among the options. Otherwise find
  // gives undefined and the field starts without a choice.
  const first = useMemo(
    () => ({ [PAYMENT_METHOD]: options.find(({ name }) => name === saved)?.name }),
    [options, saved],
  )
  // The saved method depends on the store, so a change there also initializes the form anew.
  useFirstValues(first)

  return (
    <PlanForm onSubmit={onSubmit}>
      <QVLoading loading={loading} style={styles.loading}>
        <View style={styles.step}>
          <TotalToPay total={amount} />
          <FormField
            name={PAYMENT_METHOD}
            validate={isChosen}
            draw={({ error, ...input }) => (
              <View style={styles.step}>
                <MethodSelectionCards
                  currentStep={PAYMENT_PLAN_WORKFLOW_STEPS.payment_method}
                  dataTestId="paymentPlan.method."
                  formName={NEW_PAYMENT_PLAN}
                  input={input}
                  options={options}
                />
                <ChoiceError>{error}</ChoiceError>
              </View>
            )}
          />
        </View>
      </QVLoading>
    </PlanForm>
  )
}

const styles = StyleSheet.create({ loading: { minHeight: 240 }, step: { gap: 16 } })
