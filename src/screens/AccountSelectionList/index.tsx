/*
 * Shows the accounts that pass both the stored filters and the typed search, and makes the tapped
 * one current. Accounts, filters and the current id come from the account slice, while the search
 * text is local and is gone when the screen closes. Choosing an account dispatches the change and
 * goes back at once. The list is virtualised, and the key function and the choice callback keep
 * their identity between renders.
 */
import { useCallback, useMemo, useState } from 'react'
import { FlatList, StyleSheet, View } from 'react-native'

import { externalApplyFilters } from '@app/components/accounts/filters'
import { FiltersBar } from '@app/components/accounts/FiltersBar'
import { filterAccountsBySearchString } from '@app/components/accounts/search'
import { NoResults } from '@app/components/NoResults'
import { QVErrorBoundary } from '@app/components/QVErrorBoundary'
import { AppColors } from '@app/components/theme/colors'
import { UtilityConfiguration } from '@app/config'
import { t } from '@app/i18n'
import type { ScreenProps } from '@app/navigation/params'
import { TEST_IDS } from '@app/navigation/testIds'
import { actionCreators as accountActions } from '@app/store/account/actions'
import type { Account } from '@app/store/account/types'
import { useAppDispatch, useAppSelector } from '@app/store/hooks'
import { QVSearchField, SeparatorBar, Surface } from '@kit'

import { AccountItem } from '@app/components/accounts/AccountItem'

/**
 * Governs the bar alone: filters already in the store narrow the list even where the bar is not
 * shown.
 */
const { includeFilterBar } = UtilityConfiguration.dashboard.parameters.accountList

/**
 * Rows are keyed by client number, though the active one is found by `id`. Two accounts with the
 * same number would clash as list keys.
 */
const keyOf = (account: Account) => String(account.client_number)

/** Where the customer chooses the account on which the app works. */
export function AccountSelectionList({ navigation }: ScreenProps<'AccountSelectionList'>) {
  const accounts = useAppSelector((state) => state.account.accounts)
  const currentId = useAppSelector((state) => state.account.currentAccount?.id)
  const filters = useAppSelector((state) => state.account.accountFilters)
  const dispatch = useAppDispatch()
  const [searchText, setSearchText] = useState('')

  // Filters go first and the search looks through what they leave, so an account has to pass both.
  // The result is memoised, and other store changes do not repeat the work.
  const visible = useMemo(
    () => filterAccountsBySearchString(externalApplyFilters(filters, accounts), searchText),
    [accounts, filters, searchText],
  )

  // The screen below shows how the change goes on.
  const choose = useCallback(
    ({ id }: Account) => {
      // Not awaited: the screen closes while the change is still running, so neither its progress
      // nor its failure can be shown here.
      void dispatch(accountActions.changeAccountAndView(id, true))
      navigation.goBack()
    },
    [dispatch, navigation],
  )

  // With taps persisted as 'handled', a tap on an account while the keyboard is open chooses it
  // straight away; by default the first tap would just close the keyboard. The empty message
  // covers both a search without matches and a customer without accounts.
  return (
    <QVErrorBoundary>
      <View style={[styles.screen, { backgroundColor: AppColors.white }]}>
        <Surface elevation={2} style={styles.search}>
          <QVSearchField
            dataTestId={TEST_IDS.AccountSelectionList.searchField}
            onChange={setSearchText}
            placeholder={t('AccountSelectionList:search')}
            value={searchText}
            variant="gray"
          />
          {includeFilterBar ? <FiltersBar /> : null}
        </Surface>
        <FlatList
          ItemSeparatorComponent={SeparatorBar}
          ListEmptyComponent={<NoResults message={t('AccountSelectionList:noSelectedAccounts')} />}
          contentContainerStyle={styles.list}
          data={visible}
          initialNumToRender={12}
          keyboardShouldPersistTaps="handled"
          keyExtractor={keyOf}
          renderItem={({ item }) => (
            <AccountItem account={item} active={item.id === currentId} onPress={choose} />
          )}
          windowSize={7}
        />
      </View>
    </QVErrorBoundary>
  )
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  search: { gap: 16, paddingHorizontal: 16, paddingVertical: 12 },
  list: { flexGrow: 1 },
})
