import { StackActions } from '@react-navigation/native'

import { ByAccount, type Question } from '@app/components/filing/ByAccount'
import { ByCategory } from '@app/components/filing/ByCategory'
import { UtilityConfiguration } from '@app/config'
import type { ScreenProps } from '@app/navigation/params'
import { ROUTES } from '@app/navigation/routes'
import type { Account } from '@app/services/accountTypes'
import type { CaseConfigSummary, CaseType } from '@app/services/casesService'
import { actionCreators } from '@app/store/cases/actions'
import { isWorkflowForm } from '@app/store/forms/formTypes'
import { useAppDispatch, useAppSelector } from '@app/store/hooks'

const TYPES: Readonly<Record<'NewClaim' | 'NewProcedure', CaseType>> = {
  NewClaim: 'claim',
  NewProcedure: 'procedure',
}

/** The way to a new claim or procedure, where each is a case. */
export function NewCase({ navigation, route }: ScreenProps<'NewClaim' | 'NewProcedure'>) {
  const type = TYPES[route.name]
  const dispatch = useAppDispatch()
  const currentId = useAppSelector((state) => state.account.currentAccount?.id)

  const ask = ({ account, onFailure, onFound }: Question<CaseConfigSummary>) => {
    void dispatch(
      actionCreators.getCaseCategories({
        accountId: account?.id ?? currentId,
        type,
        onDone: (categories) =>
          onFound(categories.map(({ case_configs: items = [], ...category }) => ({ ...category, items }))),
        onFailure,
      }),
    )
    return () => void dispatch(actionCreators.cleanCaseCategories())
  }

  const openCase = ({ code = '', name }: CaseConfigSummary) =>
    navigation.navigate(ROUTES.UserCase, { caseCode: code, title: name, type })

  const openForm = (config: CaseConfigSummary, account?: Account, replaces = false) => {
    const { code, id, name, user_case_config: userForm } = config
    const params = {
      formId: id,
      formCode: !account || isWorkflowForm(code, type) ? code : undefined,
      formType: type,
      title: name,
      userForm,
      accountId: account?.id,
    }
    if (replaces) navigation.dispatch(StackActions.replace(ROUTES.UserForm, params))
    else navigation.navigate(ROUTES.UserForm, params)
  }

  return UtilityConfiguration.cases.parameters[type].newForm.version === 'V2' ? (
    <ByAccount ask={ask} open={openForm} type={type} />
  ) : (
    <ByCategory ask={ask} open={openCase} type={type} />
  )
}
