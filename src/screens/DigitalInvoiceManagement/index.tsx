/*
 * Lists the accounts that can have the digital bill and sends the customer to the right screen for
 * the one that is pressed. The accounts come from the store and pass through permission, tenant,
 * filter and search steps before they reach the list. The search text is local, while the filters
 * live in the store and are chosen on another screen. A pressed account goes to the management
 * screen or to the workflow for joining, depending on its status.
 */
import { useMemo, useState } from 'react'
import { FlatList, StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'

import { externalApplyFilters } from '@app/components/accounts/filters'
import { filterAccountsBySearchString } from '@app/components/accounts/search'
import { LoadingRender } from '@app/components/LoadableWrapper'
import { NoResults } from '@app/components/NoResults'
import { QVErrorBoundary } from '@app/components/QVErrorBoundary'
import { AppColors } from '@app/components/theme/colors'
import { UtilityConfiguration } from '@app/config'
import { UNSUBSCRIBED } from '@app/config/statuses'
import { t } from '@app/i18n'
import { SimpleAccountItem } from '@app/navigation/headers/SimpleAccountItem'
import type { ScreenProps } from '@app/navigation/params'
import { ROUTES } from '@app/navigation/routes'
import { TEST_IDS } from '@app/navigation/testIds'
import type { Account } from '@app/services/accountTypes'
import { ACCOUNT_ID, analyticsEvents, eventMultitracking, MIXPANEL, URL } from '@app/services/analytics'
import { accountFilter } from '@app/store/account/accounts'
import { useAppSelector } from '@app/store/hooks'
import { QVButton, QVSearchField, Surface } from '@kit'

const testIds = TEST_IDS.DigitalInvoiceManagement
/**
 * React tells the rows apart by this key, so client numbers have to be unique within the list.
 */
const keyOf = (account: Account) => String(account.client_number)

/**
 * The reason is read from the current account, not from the search. Without one the message says
 * there are no accounts. A permission of exactly false gives the message about permissions; true
 * or undefined gives the general one, which is also what a search without matches shows in that
 * case.
 */
const emptyMessage = (current?: Account | null) => {
  if (!current) return t('ManageEbilling:withoutAccounts')
  return current.can_manage_digital_bill === false
    ? t('ManageEbilling:withoutPermissions')
    : t('WithoutData:noData')
}

/** All accounts that can have the digital bill, each with the way to join it or to change where it goes. */
export function DigitalInvoiceManagement({ navigation, route }: ScreenProps<'DigitalInvoiceManagement'>) {
  const accounts = useAppSelector((state) => state.account.accounts)
  const currentAccount = useAppSelector((state) => state.account.currentAccount)
  const filters = useAppSelector((state) => state.account.accountFilters)
  // Either request hides the list, so it isn't drawn from accounts that are still being loaded.
  const loading = useAppSelector(
    (state) => state.account.loadingGetAccounts || state.account.loadingAccountDetails,
  )
  const { bottom } = useSafeAreaInsets()
  const [searchText, setSearchText] = useState('')

  const { digitalInvoiceManagement } = UtilityConfiguration
  // The steps only run again when the accounts, the configuration, the filters or the search text
  // change, not at each render.
  const visible = useMemo(() => {
    // Only an explicit false excludes an account, so one whose permission is undefined stays in.
    // Prepaid accounts are left out whatever their permission.
    const manageable = accounts.filter(
      ({ can_manage_digital_bill, is_prepaid }) => can_manage_digital_bill !== false && !is_prepaid,
    )
    const offered = accountFilter(manageable, digitalInvoiceManagement)
    // The search works on what the filters leave, so an account that is filtered out can't be
    // found by typing its number.
    return filterAccountsBySearchString(externalApplyFilters(filters, offered), searchText)
  }, [accounts, digitalInvoiceManagement, filters, searchText])

  // Only the unsubscribed status leads to the workflow for joining. Any other value, a missing one
  // included, opens the management screen.
  const open = (account: Account) => {
    if (account.adherence_to_digital_bill !== UNSUBSCRIBED) {
      // This screen gets just the id, while the workflow below gets the whole account. The return
      // keeps the event for the intention to join from being sent for accounts that aren't
      // unsubscribed.
      navigation.navigate(ROUTES.ManageEBilling, { accountId: account.id })
      return
    }
    // Not awaited, so the navigation that follows doesn't wait for the analytics.
    void eventMultitracking(analyticsEvents.INTENCION_DE_ADHERIR_FACTURA_DIGITAL, {
      [MIXPANEL]: { [ACCOUNT_ID]: currentAccount?.id, [URL]: route.name },
    })
    navigation.navigate(ROUTES.ManageEbillingWorkflow, { account })
  }

  // Stands after the hooks, which must run in each render. The search text is state of this
  // component and not of the field, so it is still there when the list comes back.
  if (loading) return <LoadingRender />

  // Taps are 'handled', so pressing an account while the keyboard is open opens it at once instead
  // of only closing the keyboard. The bottom inset is added to the list's content, which lets the
  // last row scroll clear of the system's bar. A window of 7 keeps about three screen heights of
  // rows mounted on either side of the visible one.
  return (
    <QVErrorBoundary>
      <View style={[styles.screen, { backgroundColor: AppColors.background.appBackgroundColor }]}>
        <Surface elevation={2} style={styles.search}>
          <View style={styles.searchField}>
            <QVSearchField
              dataTestId={testIds.searchField}
              onChange={setSearchText}
              placeholder={t('AccountSelectionList:search')}
              value={searchText}
              variant="gray"
            />
          </View>
          {digitalInvoiceManagement.aviableFilters ? (
            <QVButton
              accessibilityLabel={t('App:AccountsFilter')}
              colorTheme="primary"
              dataTestId={testIds.filter.button}
              Icon="IconFilter"
              onPress={() => navigation.navigate(ROUTES.AccountsFilter)}
              variant="text"
            />
          ) : null}
        </Surface>
        <FlatList
          contentContainerStyle={[styles.list, { paddingBottom: bottom }]}
          data={visible}
          initialNumToRender={8}
          keyboardShouldPersistTaps="handled"
          keyExtractor={keyOf}
          ListEmptyComponent={<NoResults message={emptyMessage(currentAccount)} />}
          renderItem={({ item }) => (
            <SimpleAccountItem
              account={item}
              dataTestId={testIds.accountItem.card}
              includesArrow
              includesBadge
              onPress={() => open(item)}
            />
          )}
          windowSize={7}
        />
      </View>
    </QVErrorBoundary>
  )
}

/**
 * The search field takes the width that the optional filter button leaves, or the whole row
 * without it. The list's content grows to the full height, which gives the message for an empty
 * list the room of the whole area.
 */
const styles = StyleSheet.create({
  screen: { flex: 1 },
  search: { flexDirection: 'row', alignItems: 'center', gap: 8, paddingHorizontal: 16, paddingVertical: 12 },
  searchField: { flex: 1 },
  list: { flexGrow: 1, paddingTop: 16 },
})
