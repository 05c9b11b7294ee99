import type { UserFormParams } from '@app/screens/UserForm/params'
import type { FormSummary } from '@app/services/formTypes'

/** What the form's own screen needs to open it. */
export const toParams = ({ id, name, type, user_form }: FormSummary): UserFormParams => ({
  formId: id,
  formType: type,
  title: name,
  userForm: user_form,
})
