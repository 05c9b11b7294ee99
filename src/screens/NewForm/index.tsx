/*
 * Turns a route into a form type and hands it to `FormChoice`. The four new-form routes share one
 * screen and take the account step from the configuration, while the workflow route has that step
 * in all cases.
 */
import { UtilityConfiguration } from '@app/config'
import type { ScreenProps } from '@app/navigation/params'
import type { FormType } from '@app/services/formTypes'

import { FormChoice } from './FormChoice'

/**
 * Merges this route into the shared params interface, which is what types `route.params.formType`
 * below.
 */
declare module '@app/navigation/params' {
  interface RouteParams {
    ProceduresAndClaimsWorkflow: { formType: 'procedure' | 'claim' }
  }
}

type NewFormRoute = 'NewClaim' | 'NewProcedure' | 'NewComplaint' | 'NewInquiry'

const TYPES: Readonly<Record<NewFormRoute, FormType>> = {
  NewClaim: 'claim',
  NewProcedure: 'procedure',
  NewComplaint: 'complaint',
  NewInquiry: 'inquiry',
}

/** The way to what can be filed of one kind. */
export function NewForm({ route }: ScreenProps<NewFormRoute>) {
  // A type in the params wins over the route's own. The version below still goes by the route, so
  // the params change the list but not the account step.
  const type = route.params?.type ?? TYPES[route.name]
  const { version } = UtilityConfiguration.customerSupport[TYPES[route.name]].newForm
  return <FormChoice hasAccountStep={version === 'V2'} type={type} />
}

/** The same, from the procedures that the customer files most. */
export const ProceduresAndClaimsWorkflow = ({ route }: ScreenProps<'ProceduresAndClaimsWorkflow'>) => (
  <FormChoice hasAccountStep type={route.params.formType} />
)
