/*
 * Lists the accounts of one group, or all of them when the route brings no group. The members are
 * picked from the accounts in the store by client number. The group's menu options come from
 * useGroupActions and are handed to the header through the route's own parameters, while the
 * dialog they open is rendered here. Pressing an account dispatches the change of account and then
 * goes to the dashboard.
 */
import { useLayoutEffect } from 'react'
import { FlatList, StyleSheet, View } from 'react-native'

import type { DotsMenuOption } from '@app/components/DotsMenu'
import { NoResults } from '@app/components/NoResults'
import { StatusBadgeItem } from '@app/components/StatusBadgeItem'
import { AppColors } from '@app/components/theme/colors'
import { statusPropsMapper } from '@app/config/statuses'
import { t } from '@app/i18n'
import { goToDashboardWithCleanStack } from '@app/navigation/cleanStack'
import type { ScreenProps } from '@app/navigation/params'
import { useGroupActions } from '@app/screens/AccountsGroup/useGroupActions'
import type { Account, AccountGroup } from '@app/services/accountTypes'
import { actionCreators as accountActions } from '@app/store/account/actions'
import { useAppDispatch, useAppSelector } from '@app/store/hooks'
import { QVIcon, QVLabel, Surface, Touchable } from '@kit'

declare module '@app/navigation/params' {
  interface RouteParams {
    AccountListGroup: {
      title: string
      /** Without one the list holds every account. */
      group?: AccountGroup
      /** The header's menu, which the screen itself puts there. */
      options?: DotsMenuOption[]
      /**
       * Set together with options, and true when there are none, as for the list of all accounts.
       */
      disableActions?: boolean
    }
  }
}

const keyOf = ({ id }: Account) => String(id)

/** The accounts of a group, each a way to its dashboard. */
export function AccountsList({ navigation, route }: ScreenProps<'AccountListGroup'>) {
  const { group } = route.params
  const accounts = useAppSelector((state) => state.account.accounts)
  const dispatch = useAppDispatch()
  // The second argument is handed on with the deletion, so that the screen can be left once its
  // group is gone.
  const { dialog, options } = useGroupActions(group, navigation.goBack)
  // Keeps the order of the store. With client numbers 10 and 30 in the group and accounts 10, 20
  // and 30, the first and third remain. The comparison is strict, so both sides must have the same
  // type, and a number without an account in the store is passed over.
  const members = group
    ? accounts.filter(({ client_number: number }) => group.client_numbers.includes(number))
    : accounts

  // Setting parameters renders this screen again, so options must keep its identity or this would
  // loop; useGroupActions memoizes it by group and navigation. As a layout effect it runs before
  // the screen is painted.
  useLayoutEffect(() => {
    navigation.setParams({ options, disableActions: options.length === 0 })
  }, [navigation, options])

  // The dashboard is opened without waiting for the change of account to finish.
  const open = ({ id }: Account) => {
    void dispatch(accountActions.changeAccountAndView(id, true))
    goToDashboardWithCleanStack(navigation)
  }

  return (
    <>
      <FlatList
        contentContainerStyle={styles.list}
        data={members}
        keyExtractor={keyOf}
        ListEmptyComponent={
          <NoResults message={t('AccountSelectionList:noSelectedAccounts')} style={styles.empty} />
        }
        renderItem={({ item }) => <AccountCard account={item} onPress={() => open(item)} />}
        showsVerticalScrollIndicator={false}
        style={{ backgroundColor: AppColors.light01 }}
      />
      {dialog}
    </>
  )
}

function AccountCard({ account, onPress }: { account: Account; onPress: () => void }) {
  // An empty relationship falls back to the translated text as a missing one does, and the badge
  // shows the label, else the status, else nothing.
  const { address, city, client_number: number, relationship, status, status_label: label } = account
  const { backgroundColor, colorTheme, shade } = statusPropsMapper(status)
  return (
    <Surface elevation={2} style={styles.card}>
      <Touchable onPress={onPress} style={styles.row}>
        <View style={styles.texts}>
          <QVLabel weight="semibold">{address}</QVLabel>
          <QVLabel colorTheme="gray">{city}</QVLabel>
          <QVLabel colorTheme="gray">{`N° ${number} - ${relationship || t('App:unespecified')}`}</QVLabel>
          <StatusBadgeItem
            backgroundColor={AppColors[backgroundColor]}
            colorTheme={colorTheme}
            labelProps={shade && { shade }}
            styles={{ root: styles.status }}
            value={label || status || ''}
          />
        </View>
        <QVIcon colorTheme="neutral" name="IconChevronRight" size={24} />
      </Touchable>
    </Surface>
  )
}

/**
 * The growing list content fills the screen's height, which gives the empty message, with its flex
 * of 1, room to fill.
 */
const styles = StyleSheet.create({
  empty: { flex: 1, backgroundColor: 'transparent' },
  list: { flexGrow: 1, gap: 16, paddingHorizontal: 16, paddingVertical: 32 },
  card: { borderRadius: 12 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, padding: 16, borderRadius: 12 },
  texts: { flex: 1, gap: 4 },
  status: { marginTop: 12 },
})
