/*
 * Loads the summary of the customer's account groups and lists it as cards, led by one for all
 * accounts. The summary, its loading flag and its error live in the store; the screen asks for
 * them on mount and again when the customer retries. A card gets its menu and deletion dialog from
 * useGroupActions, and its lower row opens the list of accounts. The group travels along as a
 * route parameter, and its absence is what stands for all accounts, both here and on that screen.
 */
import { useNavigation } from '@react-navigation/native'
import { useEffect, useMemo } from 'react'
import { FlatList, StyleSheet, View } from 'react-native'

import { NumberWithSuperIndex } from '@app/components/formatting'
import { LoadingRender } from '@app/components/LoadableWrapper'
import { MenuOption } from '@app/components/MenuOption'
import { NoResults } from '@app/components/NoResults'
import { AppColors } from '@app/components/theme/colors'
import { t } from '@app/i18n'
import type { AppNavigation } from '@app/navigation/params'
import { ROUTES } from '@app/navigation/routes'
import type { AccountGroup, AccountGroupsSummary } from '@app/services/accountTypes'
import { actionCreators as accountActions } from '@app/store/account/actions'
import { useAppDispatch, useAppSelector } from '@app/store/hooks'
import { QVIcon, QVLabel, QVMenu, SeparatorBar, Surface, Touchable } from '@kit'

import { useGroupActions } from './useGroupActions'

/** What a card shows; the first one stands for all accounts together and is no group. */
type ListedGroup = Pick<AccountGroupsSummary, 'total_accounts' | 'total_balance'> & {
  name: string
  group?: AccountGroup
}

/**
 * The first entry takes its totals from the summary itself and doesn't add up the groups. A
 * summary with two groups gives three entries, and one without groups still gives one, so the
 * result is never empty.
 */
const listGroups = (summary: AccountGroupsSummary): ListedGroup[] => [
  {
    name: t('Groups:allAccounts'),
    total_accounts: summary.total_accounts,
    total_balance: summary.total_balance,
  },
  ...summary.groups.map((group) => ({
    name: group.group_name,
    total_accounts: group.total_accounts,
    total_balance: group.total_balance,
    group,
  })),
]

// Two groups may have the same name.
const keyOf = ({ group }: ListedGroup) => String(group?.group_id ?? '')

/** The customer's groups of accounts, with what each of them owes. */
export function AccountsGroup() {
  const summary = useAppSelector((state) => state.account.groups)
  const isLoading = useAppSelector((state) => state.account.groupsLoading)
  const error = useAppSelector((state) => state.account.groupsError)
  const dispatch = useAppDispatch()
  // The store may hold an array in place of a summary. That has no totals to read, so it counts as
  // nothing loaded and gives an empty list.
  const groups = useMemo(() => (Array.isArray(summary) ? [] : listGroups(summary)), [summary])
  const load = () => void dispatch(accountActions.getAccountsGroups())

  useEffect(() => {
    void dispatch(accountActions.getAccountsGroups())
  }, [dispatch])

  // The error has to be looked at first: after a failed first load the list is still empty, and
  // the next line would show the loader for good, with no way to retry.
  if (error) return <NoResults message={error} onRefresh={load} style={styles.failure} />
  // Since listGroups returns at least one entry, an empty list here means that no summary is
  // there, and not that the customer has no groups.
  if (isLoading || groups.length === 0) return <LoadingRender />

  // With a single card there is nothing to scroll to, so the list doesn't bounce.
  return (
    <FlatList
      bounces={groups.length > 1}
      contentContainerStyle={styles.list}
      data={groups}
      keyExtractor={keyOf}
      renderItem={({ item }) => <GroupCard {...item} />}
      showsVerticalScrollIndicator={false}
      style={{ backgroundColor: AppColors.background.appBackgroundColor }}
    />
  )
}

/**
 * The fields of a ListedGroup arrive spread as props, with the two totals renamed.
 */
function GroupCard({ group, name, total_accounts: accounts, total_balance: balance }: ListedGroup) {
  const navigation = useNavigation<AppNavigation>()
  // Hooks can't be called conditionally, so this runs for the card of all accounts too and gives
  // it no options and a null dialog. No onDeleted is passed, because this screen stays when a
  // group goes.
  const { options, dialog } = useGroupActions(group)

  // The menu is drawn for real groups alone. Each card renders its own dialog, whose open state
  // lives in that card's hook.
  return (
    <Surface elevation={2} style={styles.card}>
      <View style={styles.header}>
        <QVLabel numberOfLines={1} style={styles.name} variant="title3" weight="medium">
          {name}
        </QVLabel>
        {group ? (
          <QVMenu
            accessibilityLabel={`Opciones de ${name}`}
            horizontalOffset={-180}
            ItemSeparatorComponent={SeparatorBar}
            MenuOptionComponent={MenuOption}
            options={options}
            verticalOffset={10}
          >
            <QVIcon colorTheme="dark" name="IconDots" size={30} />
          </QVMenu>
        ) : null}
      </View>
      <View style={styles.totals}>
        <View style={styles.total}>
          <QVLabel colorTheme="gray">{t('Groups:associatedAccounts')}</QVLabel>
          <QVLabel variant="title1" weight="medium">
            {String(accounts)}
          </QVLabel>
        </View>
        <View style={styles.total}>
          <QVLabel colorTheme="gray">{t('Groups:pendingAmount')}</QVLabel>
          <NumberWithSuperIndex decimalProps={{ variant: 'subtitle1' }} variant="title1" weight="medium">
            {balance}
          </NumberWithSuperIndex>
        </View>
      </View>
      <SeparatorBar />
      <Touchable
        accessibilityLabel={`${t('Groups:seeAccounts')}: ${name}`}
        onPress={() => navigation.navigate(ROUTES.AccountListGroup, { title: name, group })}
        style={styles.way}
      >
        <QVLabel weight="medium">{t('Groups:seeAccounts')}</QVLabel>
        <QVIcon name="IconChevronRight" size={20} />
      </Touchable>
      {dialog}
    </Surface>
  )
}

const styles = StyleSheet.create({
  failure: { flex: 1 },
  list: { gap: 16, padding: 16, paddingBottom: 32 },
  card: { borderRadius: 12 },
  header: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingHorizontal: 16, paddingTop: 16 },
  name: { flex: 1 },
  totals: { flexDirection: 'row', flexWrap: 'wrap', gap: 16, padding: 16 },
  total: { flexGrow: 1, gap: 8 },
  way: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: 52,
    paddingHorizontal: 16,
    borderBottomLeftRadius: 12,
    borderBottomRightRadius: 12,
  },
})
