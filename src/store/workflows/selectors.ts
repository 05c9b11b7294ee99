import { UtilityConfiguration } from '@app/config'
import type { FormResponse } from '@app/services/formTypes'

import type { ListedType } from '../forms/types'
import type { RootState } from '../types'

/** Whether the tenant lists what was begun as a workflow; only procedures are. */
export const isWorkflowEnabled = (type: ListedType): boolean => {
  const { list, workflows } = UtilityConfiguration.customerSupport[type]
  return type === 'procedure' && (list?.workflows?.enabled ?? workflows.enabled)
}

const NONE: FormResponse[] = []

let known: { items: unknown; listed: FormResponse[] } = { items: undefined, listed: NONE }

/** What was begun as a workflow, as the lists show what was filed with a form. */
export function selectWorkflowResponses({ workflows }: RootState, type: ListedType): FormResponse[] {
  if (!isWorkflowEnabled(type)) return NONE
  const { workflowResponses: items } = workflows
  if (known.items !== items) {
    const listed = items.map((item) => ({
      ...item,
      form_id: item.id,
      form_name: item.workflow_name,
      form_type: type,
    }))
    known = { items, listed }
  }
  return known.listed
}
