/*
 * Offers the context's payment types as one radio field, described in the same data form that
 * ServerFields draws. The choice is stored in the form under payment_type, and on submit the
 * field's description goes to `answer` along with the values. Without types the step shows
 * Unavailable instead of a form.
 */
import { useMemo } from 'react'
import { StyleSheet, View } from 'react-native'

import { StepForm } from '@app/components/forms/StepForm'
import { TotalToPay } from '@app/components/payments/steps/TotalToPay'
import { ServerFields } from '@app/components/serverForm/ServerFields'
import type { FormField } from '@app/services/formTypes'
import type { PaymentTypeOption } from '@app/services/workflowsService'

import type { StepFormProps } from '../types'
import { Unavailable } from './Unavailable'

const PAYMENT_TYPE_KEY = 'payment_type'
const NO_TYPES: PaymentTypeOption[] = []

/**
 * An option is named by its configured description, else by its value: { value: 'cash' } becomes {
 * value: 'cash', name: 'cash' }. The configuration itself is left out of the option.
 */
const formFields = (types: readonly PaymentTypeOption[]): FormField[] => [
  {
    id: PAYMENT_TYPE_KEY,
    key: PAYMENT_TYPE_KEY,
    type: 'Fields::Radio',
    required: true,
    configuration: { ignoreTitle: true, variant: 'card' },
    field_options: types.map(({ configuration, ...type }) => ({
      ...type,
      name: configuration?.description ?? type.value,
    })),
  },
]

/** How the customer wants to pay, of the ways that the backend offers. */
export function PaymentType({ answer, context, form, setFrame }: StepFormProps) {
  const { balance = 0, payment_types: types = NO_TYPES } = context
  // Stands before the early return because React needs the same hooks to run on each render.
  const fields = useMemo(() => formFields(types), [types])
  if (types.length === 0) return <Unavailable setFrame={setFrame} />
  return (
    <StepForm form={form} onSubmit={(values: object) => answer(values, fields)}>
      <View style={styles.step}>
        <TotalToPay total={balance} />
        <ServerFields fields={fields} />
      </View>
    </StepForm>
  )
}

const styles = StyleSheet.create({ step: { gap: 24 } })
