/*
 * Narrows the loaded accounts by the filter in force and opens the screen that changes it. With
 * the shared filter, the selection comes from the account state and the screen gets no parameters.
 * Otherwise it is derived from the filter state and handed to the screen; what the customer
 * chooses comes back through `onApplyFilters` into the store, from which a new selection, list and
 * count follow.
 */
import { useNavigation } from '@react-navigation/native'
import { useEffect, useMemo } from 'react'

import { externalApplyFilters } from '@app/components/accounts/filters'
import { UtilityConfiguration } from '@app/config'
import type { AppNavigation } from '@app/navigation/params'
import { ROUTES } from '@app/navigation/routes'
import type { Account, AccountFilters } from '@app/store/account/types'
import { actionCreators as filterActions } from '@app/store/filter/actions'
import type { FilterSet } from '@app/store/filter/types'
import { useAppDispatch, useAppSelector } from '@app/store/hooks'
import type { AppThunk } from '@app/store/types'
import { isEmpty } from '@common/collections'

const { useNewTypeOfFilter: isShared } = UtilityConfiguration.favoriteProceduresAndClaims

/**
 * Empty values are left out, because the number of keys is what the hook returns as `count`: a
 * rate alone gives 1, no filter gives 0.
 */
const toSelection = ({ automaticDebitFilter, locationsFilter, rateFilter }: FilterSet): AccountFilters =>
  Object.fromEntries(
    Object.entries({
      adherence_to_automatic_debit: automaticDebitFilter ?? '',
      city: locationsFilter ?? [],
      rate: rateFilter ?? [],
    }).filter(([, wanted]) => !isEmpty(wanted)),
  )

/**
 * The way back from `toSelection`. A field missing from the choice becomes '' or [], so that a
 * filter the customer removed is cleared in the store too.
 */
const applySelection =
  ({ adherence_to_automatic_debit: automaticDebit = '', city = [], rate = [] }: AccountFilters): AppThunk =>
  (dispatch) => {
    dispatch(filterActions.applyAutomaticDebitFilter(String(automaticDebit)))
    // Takes one value or a list: 'A' becomes ['A'], and ['A', 'B'] stays as it is.
    dispatch(filterActions.applyLocationFilter([city].flat()))
    dispatch(filterActions.applyRateFilter([rate].flat()))
    dispatch(filterActions.applyFilters())
  }

/**
 * The accounts that a choice offers, and the way to what narrows them: by tenant the filter that all lists of accounts
 * share, or one of its own, which ends with the choice.
 */
export function useAccountFilter(): { accounts: Account[]; count: number; openFilter: () => void } {
  const navigation = useNavigation<AppNavigation>()
  const dispatch = useAppDispatch()
  const { accountFilters, accounts } = useAppSelector((state) => state.account)
  const own = useAppSelector((state) => state.filter.filters)
  // `toSelection` builds a new object on each call; without the memo the accounts would be
  // filtered again on every render.
  const selection = useMemo(() => (isShared ? accountFilters : toSelection(own)), [accountFilters, own])

  // Runs on unmount. A shared filter has to outlive the screen, so only the hook's own is cleaned.
  useEffect(() => () => void (isShared || dispatch(filterActions.cleanFilters(true))), [dispatch])

  const openFilter = () =>
    navigation.navigate(
      ROUTES.AccountsFilter,
      isShared
        ? undefined
        : {
            fields: ['adherence_to_automatic_debit', 'city', 'rate'],
            selection,
            onApplyFilters: (chosen) => dispatch(applySelection(chosen)),
          },
    )
  return {
    accounts: useMemo(() => externalApplyFilters(selection, accounts), [accounts, selection]),
    count: Object.keys(selection).length,
    openFilter,
  }
}
