/*
 * Adds the parameters of the FormsResponses screen, a status and a form type, to the navigation
 * types.
 */
import type { ListedType } from '@app/store/forms/types'

export type ListParams = { formStatus: string; formType: ListedType }

declare module '@app/navigation/params' {
  interface RouteParams {
    FormsResponses: ListParams
  }
}
