/*
 * Builds the list of quick actions from the store, the configuration and the current route. A
 * configuration flag picks one of two builders, and both get the same set of inputs, including the
 * navigation and dispatch that the actions need when pressed. The result is memoized, so the cards
 * get the same list until one of the inputs changes.
 */
import { useNavigation, useRoute } from '@react-navigation/native'
import { useMemo } from 'react'

import { getDrawerActions, getQuickActions } from '@app/components/quickActions'
import { UtilityConfiguration } from '@app/config'
import { UNSUBSCRIBED } from '@app/config/statuses'
import type { AnyNavigation } from '@app/navigation/params'
import { useAppDispatch, useAppSelector } from '@app/store/hooks'
import { SHORTCUTS_SCOPES } from '@app/store/shortcuts/destinations'

/** The forms that quick actions open, by the codes under which the backend keeps them. */
const FORM_CODES = {
  scheduledCut: 'corte_futuro',
  powerOutageInquiry: 'consulta_cortes_programados',
  outageInquiryByDate: 'consulta_corte_programado',
  socialRateInquiry: 'consulta_tarifa_social',
  reenrollment: 'reempadronamiento_usuarios',
}

/** What can be done with the current account, or by the user: the backend's shortcuts, or the tenant's own list. */
export function useQuickActions(currentScope: string = SHORTCUTS_SCOPES.ACCOUNT) {
  const dispatch = useAppDispatch()
  const navigation = useNavigation<AnyNavigation>()
  // The route's name, so the hook has to be called from within a screen of a navigator.
  const { name: pathname } = useRoute()
  const currentAccount = useAppSelector((state) => state.account.currentAccount)
  const currentUser = useAppSelector((state) => state.auth.currentUser)
  const shortcuts = useAppSelector((state) => state.shortcuts.shortcuts)
  // Only an account marked as unsubscribed gets the form for joining. Any other status, and also
  // having no current account, gives the form for changing an existing debit.
  const automaticDebit = useAppSelector(({ account, utility }) =>
    account.currentAccount?.adherence_to_automatic_debit === UNSUBSCRIBED
      ? utility.configuration.automatic_debit_adherence_form_code
      : utility.configuration.automatic_debit_modification_form_code,
  )
  // Both candidates are imported functions with a stable identity, so choosing again at each
  // render doesn't undo the memo below.
  const getActions = UtilityConfiguration.shortcuts.enabled ? getQuickActions : getDrawerActions

  // What the builder reads from this hook must be in the dependencies, or the actions would go on
  // using an old account or route. FORM_CODES is left out because it is a constant of the module.
  return useMemo(
    () =>
      getActions({
        navigation,
        currentAccount,
        currentUser,
        dispatch,
        formCode: { ...FORM_CODES, automaticDebit },
        shortcuts,
        currentScope,
        pathname,
      }),
    [
      automaticDebit,
      currentAccount,
      currentScope,
      currentUser,
      dispatch,
      getActions,
      navigation,
      pathname,
      shortcuts,
    ],
  )
}
