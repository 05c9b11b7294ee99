import type { ReactNode } from 'react'
import { reduxForm } from 'redux-form'

/** Holds a step's fields; the workflow's own button submits it. What was filled in outlives the step. */
export const StepForm = reduxForm<Record<string, unknown>, { children: ReactNode }>({
  destroyOnUnmount: false,
})(({ children }) => children)
