/*
 * Lists the accounts whose histories may be opened and, on a press, asks the store to make that
 * account the current one before moving on. Having no accounts at all and having none that may be
 * viewed lead to two different messages. The next screen gets no id through the route, so the
 * store is the only link between the choice made here and what is shown there.
 */
import { useNavigation } from '@react-navigation/native'
import { useMemo } from 'react'
import { FlatList, StyleSheet } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'

import { NoAccounts } from '@app/components/accounts/NoAccounts'
import { Card } from '@app/components/Card'
import { NoResults } from '@app/components/NoResults'
import { QVErrorBoundary } from '@app/components/QVErrorBoundary'
import { AppColors } from '@app/components/theme/colors'
import { t } from '@app/i18n'
import type { AnyNavigation } from '@app/navigation/params'
import { ROUTES } from '@app/navigation/routes'
import { actionCreators as accountActions } from '@app/store/account/actions'
import { useAppDispatch, useAppSelector } from '@app/store/hooks'
import { Icon } from '@kit'

const DEFAULT_ICON_SIZE = 24

/** Asks for the account whose bills and payments are to be seen. */
export function BillsAndPayments() {
  const dispatch = useAppDispatch()
  const navigation: AnyNavigation = useNavigation()
  const { bottom } = useSafeAreaInsets()
  const accounts = useAppSelector((state) => state.account.accounts)
  // An account drops out only if both permissions are explicitly false. With the bill history
  // refused and the payments permission unset, it stays in the list.
  const listed = useMemo(
    () =>
      accounts.filter(
        ({ can_view_bill_history, can_manage_payments }) =>
          can_view_bill_history !== false || can_manage_payments !== false,
      ),
    [accounts],
  )

  // Navigates without waiting for the change of account to finish. Bills and PaymentsHistory cover
  // that gap: they hold back their requests and draw skeletons while isChanging is true.
  const open = (accountId: number) => {
    void dispatch(accountActions.changeCurrentAccount(accountId))
    navigation.navigate(ROUTES.BillsAndPaymentsList)
  }

  return (
    <QVErrorBoundary>
      {accounts.length === 0 ? (
        <NoAccounts />
      ) : listed.length === 0 ? (
        <NoResults message={t('App:billsAndPaymentsRestriction')} />
      ) : (
        <FlatList
          contentContainerStyle={[styles.content, { paddingBottom: 16 + bottom }]}
          data={listed}
          keyExtractor={({ id }) => String(id)}
          renderItem={({ item }) => (
            <Card
              shortTitle
              rightContent={
                <Icon color={AppColors.gray} name="keyboard-arrow-right" size={DEFAULT_ICON_SIZE} />
              }
              subtitle={`${t('AccountsList:account')} ${item.client_number}`}
              title={item.address}
              titleComment={item.city || t('App:unespecified')}
              onPress={() => open(item.id)}
            />
          )}
        />
      )}
    </QVErrorBoundary>
  )
}

const styles = StyleSheet.create({ content: { paddingHorizontal: 16, paddingTop: 12 } })
