/*
 * Draws a scrolling row with a button to the filter screen and up to two filters that work with
 * one press. The store's accountFilters is the only state behind it: its keys give the count on
 * the first button, and a quick filter looks pressed when its key holds JOINED. A press dispatches
 * an action, and the row changes once the store does.
 */
import { useNavigation } from '@react-navigation/native'
import { ScrollView, StyleSheet } from 'react-native'

import { UtilityConfiguration } from '@app/config'
import { SUBSCRIBED_FROM_UTILITY as JOINED } from '@app/config/statuses'
import { t } from '@app/i18n'
import type { AppNavigation } from '@app/navigation/params'
import { ROUTES } from '@app/navigation/routes'
import { TEST_IDS } from '@app/navigation/testIds'
import { actionCreators as accountActions } from '@app/store/account/actions'
import { useAppDispatch, useAppSelector } from '@app/store/hooks'
import { QVButton } from '@kit'

/**
 * Each key is also the name of the filter in the store. An option needs both the general switch
 * and its own, so with enabled off the list is empty whatever the other two say.
 */
const createQuickFilterOptions = () => {
  const { automaticDebit, digitalBill, enabled } =
    UtilityConfiguration.dashboard.parameters.accountList.quickFilter
  return [
    {
      key: 'adherence_to_automatic_debit',
      title: t('AutomaticDebitFilter:quickFilter'),
      icon: 'IconCreditCard',
      isOffered: automaticDebit.enabled,
    },
    {
      key: 'adherence_to_digital_bill',
      title: t('DigitalBillAdherenceFilter:quickFilter'),
      icon: 'IconReceipt',
      isOffered: digitalBill.enabled,
    },
  ].filter(({ isOffered }) => enabled && isOffered)
}

/** The way to the accounts' filter, and those of its choices that take one press. */
export function FiltersBar() {
  const filters = useAppSelector((state) => state.account.accountFilters)
  const dispatch = useAppDispatch()
  const navigation = useNavigation<AppNavigation>()
  // Counts all keys in the store's filters, not just the quick ones; at 0 the button shows its
  // icon.
  const count = Object.keys(filters).length

  return (
    <ScrollView contentContainerStyle={styles.row} horizontal showsHorizontalScrollIndicator={false}>
      <QVButton
        colorTheme="primary"
        count={count}
        dataTestId={TEST_IDS.AccountSelectionList.filter.button}
        Icon={count === 0 ? 'IconAdjustmentsHorizontal' : undefined}
        onPress={() => navigation.navigate(ROUTES.AccountsFilter)}
        size="small"
        style={pill}
        variant="outlined"
      >
        Filtrar
      </QVButton>
      {createQuickFilterOptions().map(({ key, title, icon }) => {
        // A key that holds some other value counts as inactive, so a press overwrites it with
        // JOINED; only a press on an active one deletes the key.
        const isActive = filters[key] === JOINED
        return (
          <QVButton
            key={key}
            aria-pressed={isActive}
            colorTheme="primary"
            Icon={isActive ? 'IconCheck' : icon}
            onPress={() =>
              dispatch(
                isActive
                  ? accountActions.deleteQuickFilter(key)
                  : accountActions.setQuickFilter({ [key]: JOINED }),
              )
            }
            size="small"
            style={pill}
            variant={isActive ? 'filled' : 'outlined'}
          >
            {title}
          </QVButton>
        )
      })}
    </ScrollView>
  )
}

const pill = { root: { borderRadius: 50 } }

const styles = StyleSheet.create({ row: { gap: 8 } })
