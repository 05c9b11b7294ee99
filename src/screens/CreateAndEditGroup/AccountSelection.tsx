/*
 * Lets the customer pick accounts from a searchable, filtered and paged list. The accounts and
 * filters come from the store, while the search text, page and page size are local state. Filters
 * and search make one list, the page is cut from it, and each account becomes a card whose rows
 * come from getAccountDetails. The selection itself belongs to the caller.
 */
import { useNavigation } from '@react-navigation/native'
import { useEffect, useMemo, useState } from 'react'
import { StyleSheet, View } from 'react-native'

import { externalApplyFilters } from '@app/components/accounts/filters'
import { filterAccountsBySearchString } from '@app/components/accounts/search'
import { CardItem } from '@app/components/CardItem'
import { NoResults } from '@app/components/NoResults'
import { Paginator } from '@app/components/Paginator'
import { clampPage, COMMON_PAGES_SIZE, getLastPage, getPage } from '@app/components/Paginator/pages'
import { StatusBadgeItem } from '@app/components/StatusBadgeItem'
import { AppColors } from '@app/components/theme/colors'
import { statusPropsMapper } from '@app/config/statuses'
import { t } from '@app/i18n'
import type { AppNavigation } from '@app/navigation/params'
import { ROUTES } from '@app/navigation/routes'
import type { Account } from '@app/services/accountTypes'
import { actionCreators as accountActions } from '@app/store/account/actions'
import { useAppDispatch, useAppSelector } from '@app/store/hooks'
import { QVButton, QVLabel, QVSearchField, SeparatorBar } from '@kit'

import { type AccountDetail, getAccountDetails } from './accountDetails'

/**
 * The fallback of 5 applies only if the list of sizes is empty.
 */
const FIRST_PAGE_SIZE = COMMON_PAGES_SIZE[0]?.value ?? 5

/**
 * A press reports the client number whether or not the account is selected already, so adding and
 * removing are up to the caller.
 */
type Props = { selectedAccounts: readonly string[]; onSelectAccount: (clientNumber: string) => void }

/** Which accounts the group holds. */
export function AccountSelection({ selectedAccounts, onSelectAccount }: Props) {
  const accounts = useAppSelector((state) => state.account.accounts)
  const filters = useAppSelector((state) => state.account.accountFilters)
  const dispatch = useAppDispatch()
  const navigation = useNavigation<AppNavigation>()
  const [searchText, setSearchText] = useState('')
  const [size, setSize] = useState(FIRST_PAGE_SIZE)

  // The memo does more than save work: the page is tied to the identity of this array. Computed
  // anew at each rendering, it would never equal the remembered one, and the list would stay on
  // its first page.
  const listed = useMemo(
    () => filterAccountsBySearchString(externalApplyFilters(filters, accounts), searchText),
    [accounts, filters, searchText],
  )
  // A page counts only in the list in which it was turned to.
  const [turned, setTurned] = useState({ listed, page: 0 })
  // After a change of search, filters or accounts the remembered list is another one, so the page
  // falls back to 0 in the same rendering, with no effect to reset it.
  const page = turned.listed === listed ? turned.page : 0
  // Stores the current list along with the page; without it the new page would be ignored.
  const goTo = (next: number) => setTurned({ listed, page: clampPage(next, listed.length, size) })

  // What narrowed another list would hide accounts here without a word.
  useEffect(() => {
    // Runs on mount and not when filters change, so those chosen afterwards are kept.
    dispatch(accountActions.cleanAccountFilters())
  }, [dispatch])

  // Counts the keys of the filters. At 0 the button shows the filter icon and invites to filter;
  // otherwise it shows the count.
  const filterCount = Object.keys(filters).length

  // The number of selected accounts is taken from the whole selection, so it includes accounts
  // that the search or a filter hides.
  return (
    <View style={styles.column}>
      <QVLabel weight="medium">{`${selectedAccounts.length} Seleccionados`}</QVLabel>
      <QVSearchField
        onChange={setSearchText}
        placeholder={t('AccountSelectionList:search')}
        value={searchText}
        variant="light"
      />
      <QVButton
        colorTheme="primary"
        count={filterCount}
        Icon={filterCount === 0 ? 'IconFilter' : undefined}
        onPress={() => navigation.navigate(ROUTES.AccountsFilter)}
        size="large"
        variant="semitransparent"
      >
        {t(filterCount === 0 ? 'AccountsFilter:filterAccounts' : 'AccountsFilter:currentSelecction')}
      </QVButton>
      {listed.length === 0 ? (
        <NoResults message={t('AccountSelectionList:noSelectedAccounts')} style={styles.empty} />
      ) : null}
      {getPage(listed, page, size).map((account) => (
        <AccountItem
          key={account.client_number}
          account={account}
          onPress={() => onSelectAccount(account.client_number)}
          selected={selectedAccounts.includes(account.client_number)}
        />
      ))}
      <Paginator
        disabledNextPage={page >= getLastPage(listed.length, size)}
        disabledPrevPage={page === 0}
        itemsToShow={size}
        onChangePageSize={(next) => {
          setSize(next)
          // A page number means another place once the size changes. Twelve accounts at five each
          // have pages 0 to 2, but at ten each only 0 and 1, so the list starts again from the
          // first.
          setTurned({ listed, page: 0 })
        }}
        onGoToNextPage={() => goTo(page + 1)}
        onGoToPrevPage={() => goTo(page - 1)}
        pageLenght={listed.length}
        selectedPage={page}
      />
    </View>
  )
}

type ItemProps = { account: Account; selected: boolean; onPress: () => void }

function AccountItem({ account, selected, onPress }: ItemProps) {
  // The first detail in the tenant's order becomes the header of the card, and the others follow
  // below, each after a separator. With no detail enabled the card has no header.
  const [first, ...others] = getAccountDetails(account)
  return (
    <CardItem
      header={first ? <Detail {...first} account={account} /> : undefined}
      onPress={onPress}
      selected={selected}
      showCheckBox
    >
      {others.map((detail) => (
        <View key={detail.name}>
          <SeparatorBar />
          <Detail {...detail} account={account} />
        </View>
      ))}
    </CardItem>
  )
}

/**
 * Draws a title with its value, side by side unless wrap is set, which leaves them stacked. The
 * status is the one detail shown as a badge, coloured by the account's status code and not by its
 * label. An empty value is drawn as a space, so its label is not left without text.
 */
function Detail({ account, name, title, value, wrap }: AccountDetail & { account: Account }) {
  const { backgroundColor, colorTheme, shade } = statusPropsMapper(account.status)
  return (
    <View style={[styles.row, !wrap && styles.line]}>
      <QVLabel colorTheme="gray" weight="medium">
        {title}
      </QVLabel>
      {name === 'status' ? (
        <StatusBadgeItem
          backgroundColor={AppColors[backgroundColor]}
          colorTheme={colorTheme}
          labelProps={shade && { shade }}
          value={value}
        />
      ) : (
        <QVLabel>{value || ' '}</QVLabel>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  column: { gap: 16 },
  empty: { backgroundColor: 'transparent' },
  row: { flex: 1, gap: 8, paddingVertical: 12 },
  line: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
})
