import type { ReactNode } from 'react'
import { View } from 'react-native'
import { type InjectedFormProps, reduxForm } from 'redux-form'

type Values = Record<string, unknown>

type Props = { children: ReactNode }

/** The form of one step. What was filled in stays while the customer goes back and forth. */
export const StepForm = reduxForm<Values, Props>({ destroyOnUnmount: false })(function StepFields({
  children,
}: Props & InjectedFormProps<Values, Props>) {
  return <View style={{ flex: 1 }}>{children}</View>
})
