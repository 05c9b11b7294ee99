import { useState } from 'react'
import { StyleSheet, View } from 'react-native'

import { filterAccountsBySearchString } from '@app/components/accounts/search'
import { clampPage, COMMON_PAGES_SIZE, getLastPage, getPage } from '@app/components/Paginator/pages'
import { Paginator } from '@app/components/Paginator'
import { t } from '@app/i18n'
import { TEST_IDS } from '@app/navigation/testIds'
import type { Account } from '@app/services/accountTypes'
import { useAppSelector } from '@app/store/hooks'
import { QVButton, QVLabel, QVSearchField, Surface } from '@kit'

import { AccountCard } from './AccountCard'
import { useAccountFilter } from './useAccountFilter'

type Props = { selected?: Account; onSelect: (account: Account) => void }

const [{ value: PAGE_SIZE }] = COMMON_PAGES_SIZE

/** The account for which something is filed. */
export function AccountChoice({ selected, onSelect }: Props) {
  const isSearchable = useAppSelector((state) => state.account.accounts.length > 1)
  const { accounts, count, openFilter } = useAccountFilter()
  const [search, setSearch] = useState('')
  const [page, setPage] = useState(0)
  const [pageSize, setPageSize] = useState(PAGE_SIZE)
  const found = filterAccountsBySearchString(accounts, search)
  // What was found changes with the filter, too.
  const shownPage = clampPage(page, found.length, pageSize)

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
                setPage(0)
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
          {getPage(found, shownPage, pageSize).map((account) => (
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
      {found.length > PAGE_SIZE ? (
        <Paginator
          disabledNextPage={shownPage === getLastPage(found.length, pageSize)}
          disabledPrevPage={shownPage === 0}
          itemsToShow={pageSize}
          pageLenght={found.length}
          selectedPage={shownPage}
          onChangePageSize={setPageSize}
          onGoToNextPage={() => setPage(shownPage + 1)}
          onGoToPrevPage={() => setPage(shownPage - 1)}
        />
      ) : null}
    </View>
  )
}

const styles = StyleSheet.create({
  list: { gap: 16 },
  search: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  field: { flex: 1 },
  accounts: { borderRadius: 12, overflow: 'hidden' },
  none: { textAlign: 'center' },
})
