import { type BaseFieldProps, Field } from 'redux-form'

import { AccountsListField, type AccountsListFieldProps } from '@app/components/accounts/AccountsListField'
import { asksRelationship } from '@app/components/accounts/association/details'
import { ACCOUNTS_FIELD } from '@app/components/accounts/association/methods'
import { t } from '@app/i18n'
import { useAppSelector } from '@app/store/hooks'
import { selectedAccountsValidation } from '@common/formFormatters'
import { required } from '@common/validators'

/** Where the tenant doesn't ask for a relationship, nobody can fill one in. */
const rules = [asksRelationship ? selectedAccountsValidation() : required(t('Forms:selectAnAccount'))]

const NOTHING_FOUND: AccountsListFieldProps['options'] = []

/** Which of the found accounts to associate, and what they are to the customer. */
export function AccountSelection() {
  const options = useAppSelector((state) => state.account.tempAccountDetails) ?? NOTHING_FOUND
  return (
    <Field<BaseFieldProps<AccountsListFieldProps>>
      component={AccountsListField}
      name={ACCOUNTS_FIELD}
      props={{ options }}
      validate={rules}
    />
  )
}
