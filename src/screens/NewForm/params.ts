import type { UserFormParams } from '@app/screens/UserForm/params'
import type { FormSummary } from '@app/services/formTypes'
import { isWorkflowForm, toShortType } from '@app/store/forms/formTypes'

/** What the form's own screen needs to open it. */
export const toParams = ({ code, id, name, type, user_form }: FormSummary): UserFormParams => ({
  formId: id,
  formCode: isWorkflowForm(code, toShortType(type) ?? 'procedure') ? code : undefined,
  formType: type,
  title: name,
  userForm: user_form,
})
