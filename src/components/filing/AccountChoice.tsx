/*
 * Lists the accounts to choose from, with a search field and a filter button if the store holds
 * more than one. The accounts pass through three stages: the filter lets some through, the search
 * text narrows them, and the pager cuts out what is shown. The choice belongs to the parent, so it
 * outlasts searching and paging even while its row is out of sight.
 */
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'

import { filterAccountsBySearchString } from '@app/components/accounts/search'
import { usePager } from '@app/components/Paginator/usePager'
import { t } from '@app/i18n'
import { TEST_IDS } from '@app/navigation/testIds'
import type { Account } from '@app/services/accountTypes'
import { useAppSelector } from '@app/store/hooks'
import { QVButton, QVLabel, QVSearchField, Surface } from '@kit'

import { AccountCard } from './AccountCard'
import { useAccountFilter } from './useAccountFilter'

/**
 * The marked row is found by id, so another copy of the same account is still recognised.
 */
type Props = { selected?: Account; onSelect: (account: Account) => void }

/** The account for which something is filed. */
export function AccountChoice({ selected, onSelect }: Props) {
  // Counts the accounts in the store and not the filtered ones: a filter that leaves a single
  // account would otherwise take away the button that changes it.
  const isSearchable = useAppSelector((state) => state.account.accounts.length > 1)
  const { accounts, count, openFilter } = useAccountFilter()
  const [search, setSearch] = useState('')
  // Worked out on each render instead of being kept in state, so it can't lag behind the filter or
  // the text.
  const found = filterAccountsBySearchString(accounts, search)
  // Paging comes after the search, so that a search also reaches accounts on other pages.
  const { pager, restart, shown } = usePager(found)

  return (
    <View style={styles.list}>
      {isSearchable ? (
        <View style={styles.search}>
          <View style={styles.field}>
            <QVSearchField
              dataTestId={TEST_IDS.CustomerSupport.createForm.addressAccountSelection.searchField}
              placeholder={t('AccountSelectionList:search')}
              value={search}
              variant="gray"
              onChange={(text) => {
                setSearch(text)
                // A new text can shorten the list: whoever types on the third page and is left
                // with one page of results must not stay on the third.
                restart()
              }}
            />
          </View>
          <QVButton
            accessibilityLabel={t('AccountsFilter:filterAccounts')}
            count={count || undefined}
            Icon={count ? undefined : 'IconFilter'}
            variant="outlined"
            onPress={openFilter}
          />
        </View>
      ) : null}
      <Surface elevation={1} style={styles.accounts}>
        <View accessibilityRole="radiogroup">
          {shown.map((account) => (
            <AccountCard
              key={account.id}
              account={account}
              active={account.id === selected?.id}
              onPress={onSelect}
            />
          ))}
        </View>
      </Surface>
      {found.length === 0 ? (
        <QVLabel colorTheme="gray" style={styles.none}>
          {t('AccountSelectionList:noSelectedAccounts')}
        </QVLabel>
      ) : null}
      {pager}
    </View>
  )
}

/**
 * Hiding the overflow cuts the coloured background of a marked first or last row to the rounded
 * corners.
 */
const styles = StyleSheet.create({
  list: { gap: 16 },
  search: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  field: { flex: 1 },
  accounts: { borderRadius: 12, overflow: 'hidden' },
  none: { textAlign: 'center' },
})
