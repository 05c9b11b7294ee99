import { type ReactNode, useEffect } from 'react'
import { formValueSelector, initialize, reduxForm } from 'redux-form'

import { useAppDispatch } from '@app/store/hooks'

import { NEW_PAYMENT_PLAN, type PlanFormValues } from './types'

type Props = { children: ReactNode }

/** Holds a step's fields; the workflow's own button submits it. */
export const PlanForm = reduxForm<PlanFormValues, Props>({ form: NEW_PAYMENT_PLAN, destroyOnUnmount: false })(
  ({ children }: Props) => children,
)

export const selectPlanValue = formValueSelector(NEW_PAYMENT_PLAN)

/** Each step begins the form anew, again whenever these values change; they must not be built while drawing. */
export function useFirstValues(values: PlanFormValues) {
  const dispatch = useAppDispatch()
  useEffect(() => {
    dispatch(initialize(NEW_PAYMENT_PLAN, values))
  }, [dispatch, values])
}
