/*
 * Lets the customer pick a form of one type and opens it. A picker calls `ask` to load the
 * categories through the store and gets them back through callbacks; a picked form then goes to
 * `open`. Ordinary forms lead to the user form's screen with the account in the params, while
 * custom ones first make that account the current one.
 */
import { StackActions, useNavigation } from '@react-navigation/native'

import { ByAccount, type Question } from '@app/components/filing/ByAccount'
import { ByCategory } from '@app/components/filing/ByCategory'
import type { AppNavigation } from '@app/navigation/params'
import { ROUTES } from '@app/navigation/routes'
import type { Account } from '@app/services/accountTypes'
import type { FormSummary, FormType } from '@app/services/formTypes'
import { actionCreators as accountActions } from '@app/store/account/actions'
import { actionCreators } from '@app/store/forms/actions'
import { goToCustomProcedure } from '@app/store/forms/customProcedures'
import { FORM_SCOPES } from '@app/store/forms/formTypes'
import { useAppDispatch, useAppSelector } from '@app/store/hooks'

import { toParams } from './params'

type Props = {
  type: FormType
  /** The customer chooses the account first; otherwise it is the current one. */
  hasAccountStep: boolean
}

/** The way to one of the forms of a type. */
export function FormChoice({ hasAccountStep, type }: Props) {
  const navigation = useNavigation<AppNavigation>()
  const dispatch = useAppDispatch()
  const currentId = useAppSelector((state) => state.account.currentAccount?.id)

  // `replaces` is for a form opened without a pick: this screen then leaves the stack, so going
  // back doesn't land here and open the form again.
  const open = async (form: FormSummary, account?: Account, replaces = false) => {
    if (!form.custom) {
      const params = { ...toParams(form), accountId: account?.id }
      if (replaces) navigation.dispatch(StackActions.replace(ROUTES.UserForm, params))
      else navigation.navigate(ROUTES.UserForm, params)
      return
    }
    // The app's own screens work on the current account.
    if (account && account.id !== currentId) await dispatch(accountActions.changeCurrentAccount(account.id))
    // Changing the account takes time, and the customer may have left meanwhile. This has to be
    // asked before `goBack`, which itself takes the focus away.
    if (!navigation.isFocused()) return
    if (replaces) navigation.goBack()
    dispatch(goToCustomProcedure(form.code))
  }

  const ask = ({ account, onFailure, onFound }: Question<FormSummary>) => {
    const openForm = (only: FormSummary) => void open(only, account, true)
    // With the account step but no account yet, only user-scoped forms are asked for and no
    // `openForm` is given.
    const scope = !hasAccountStep
      ? { accountId: currentId, openForm }
      : account
        ? { accountId: account.id, openForm, scopes: [FORM_SCOPES.ACCOUNT] }
        : { scopes: [FORM_SCOPES.USER] }
    void dispatch(
      actionCreators.getCategories({
        ...scope,
        type,
        onFound: (categories) =>
          onFound(categories.map(({ forms: items = [], ...category }) => ({ ...category, items }))),
        onFailure,
      }),
    )
    // The picker gets this back as its clean-up for the categories held in the store.
    return () => void dispatch(actionCreators.cleanCategoriesForm())
  }

  const Choice = hasAccountStep ? ByAccount : ByCategory
  // The key makes a new type start with a fresh picker, without the choices made for the former
  // one.
  return <Choice key={type} ask={ask} open={open} type={type} />
}
