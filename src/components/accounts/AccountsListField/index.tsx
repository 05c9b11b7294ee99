/*
 * Shows accounts as a form field with search, pages and details to edit. The form value holds the
 * ticked accounts, while a local working copy holds all the options with what was typed for them,
 * ticked or not. Search narrows the working copy, a page is cut from the result, and presses and
 * edits go back through the selection helpers to input.onChange. Both places hold account objects
 * of their own, so an edit has to reach the working copy and, for a ticked account, the form value
 * too.
 */
import { useEffect, useMemo, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import type { WrappedFieldProps } from 'redux-form'

import { NoResults } from '@app/components/NoResults'
import { Paginator } from '@app/components/Paginator'
import { clampPage, COMMON_PAGES_SIZE, getPage } from '@app/components/Paginator/pages'
import { UtilityConfiguration } from '@app/config'
import { t } from '@app/i18n'
import { TEST_IDS } from '@app/navigation/testIds'
import { actionCreators as accountActions } from '@app/store/account/actions'
import { useAppDispatch } from '@app/store/hooks'
import { QVButton, QVLabel, QVSearchField } from '@kit'

import { asksRelationship, type ListedAccount } from '../association/details'
import { filterAccountsBySearchString } from '../search'
import { AccountItem } from './AccountItem'
import { EditAllModal } from './EditAllModal'
import {
  type AccountDetailsValues,
  addInfoToSelectedAccounts,
  areAllChosen,
  editSelectedAccounts,
  handleSelectAccount,
  isChosen,
} from './selection'

const testIds = TEST_IDS.AccountAssociationWorkflow.accountSelection
/**
 * The first page size on offer, or 5 when the list of sizes is empty.
 */
const FIRST_PAGE_SIZE = COMMON_PAGES_SIZE[0]?.value ?? 5

export type AccountsListFieldProps = {
  options: readonly ListedAccount[]
  /** The digital bill's lists: what an account says can be read there, not changed. */
  isEBillItem?: boolean
  /** Lets also a single account be ticked. */
  oneAccount?: boolean
  /** The customer's own name for an account can be changed too. */
  withAlias?: boolean
}

/** A field whose value is the accounts that the customer ticks, with their relationships and aliases. */
export function AccountsListField({
  input,
  meta,
  options,
  isEBillItem = false,
  oneAccount = false,
  withAlias = true,
}: Pick<WrappedFieldProps, 'input' | 'meta'> & AccountsListFieldProps) {
  // redux-form gives an untouched field '' as its value, so anything but an array counts as
  // nothing chosen.
  const chosen: readonly ListedAccount[] = Array.isArray(input.value) ? input.value : []
  const select = (accounts: readonly ListedAccount[]) => input.onChange(accounts)

  // The initializer runs on mount only, taking over details that the form already holds. Later
  // changes of the form value don't rebuild this copy, which is why the edit handlers update both.
  const [working, setWorking] = useState(() => addInfoToSelectedAccounts(chosen, options))
  const [searchText, setSearchText] = useState('')
  const [pageSize, setPageSize] = useState(FIRST_PAGE_SIZE)
  const [pageIndex, setPageIndex] = useState(0)
  const [editsAll, setEditsAll] = useState(false)
  const dispatch = useAppDispatch()

  // Whoever reads the found accounts gets them with what was typed so far.
  useEffect(() => {
    dispatch(accountActions.accountsToBeAdded(working))
  }, [dispatch, working])

  const filtered = useMemo(() => filterAccountsBySearchString(working, searchText), [working, searchText])
  // Clamped while rendering and not just in goTo, because typing a search can shrink the filtered
  // list while the stored index stays where it was.
  const page = clampPage(pageIndex, filtered.length, pageSize)
  const goTo = (index: number) => setPageIndex(clampPage(index, filtered.length, pageSize))

  // Counts the options and not the search results, so the search field stays in place when a
  // search finds one account or none.
  const several = options.length > 1
  // False for the digital bill's lists and wherever no relationship is asked for; withCheckBox
  // then turns true even for a single account, which could not be chosen otherwise.
  const editsRelationship = !isEBillItem && asksRelationship
  // Looks at the whole search result, not just the page in sight: with 12 matches and 5 of them
  // ticked it is false, and the button then selects all 12.
  const allChosen = areAllChosen(chosen, filtered)
  // With a relationship to fill in, a single account is chosen by doing so.
  const withCheckBox = several || oneAccount || !editsRelationship

  const edit = ({ relationship, alias }: AccountDetailsValues, clientNumber: string) => {
    const changed = working.map((account) =>
      account.client_number === clientNumber ? { ...account, relationship, alias } : account,
    )
    const account = changed.find((one) => one.client_number === clientNumber)
    // Without check boxes the edit is itself the choice, so the changed list becomes the form
    // value. With them, editSelectedAccounts touches the value only if the account is already
    // ticked; an unticked one keeps its details in the working copy until a press adds it.
    if (!withCheckBox) select(changed)
    else if (account) editSelectedAccounts(chosen, clientNumber, select, account, { relationship, alias })
    setWorking(changed)
  }

  // Covers the whole working copy, including accounts that a search hides or that lie on other
  // pages.
  const editAll = ({ relationship, alias }: AccountDetailsValues) => {
    const changed = working.map((account) => ({ ...account, relationship, alias }))
    // isChosen compares client numbers, so the changed copies still match the entries chosen
    // before. With three accounts and one ticked, one goes to the form and all three to the
    // working copy.
    select(changed.filter((account) => isChosen(chosen, account)))
    setWorking(changed)
    setEditsAll(false)
  }

  // Where giving a relationship is the way to choose, the message asks for that in place of the
  // field's own error. With no options there is nothing to fill in, so the field's error stands.
  const choosesByRelationship = !withCheckBox && options.length > 0
  const error = choosesByRelationship ? t('Forms:asignRelationshipToAccount') : meta.error

  return (
    <View style={styles.field}>
      <QVLabel variant="subtitle1" weight="semibold">
        {t('ManageEbillingWorkflow:accountsListTitle')}
      </QVLabel>
      {several ? (
        <>
          <View style={styles.header}>
            <QVLabel colorTheme="gray">{t('AccountsListField:chosen', { count: chosen.length })}</QVLabel>
            <View style={styles.buttons}>
              {isEBillItem && !UtilityConfiguration.manageEBilling.canSelectMultipleAccounts ? null : (
                <QVButton
                  Icon="IconCheckbox"
                  aria-checked={allChosen}
                  colorTheme="primary"
                  dataTestId={testIds.selectAllAccounts.button}
                  onPress={() => select(allChosen ? [] : filtered)}
                  size="small"
                  variant={allChosen ? 'filled' : 'semitransparent'}
                >
                  {t('AccountAssociation:selectAll')}
                </QVButton>
              )}
              {isEBillItem ? null : (
                <QVButton
                  Icon="IconPencil"
                  colorTheme="primary"
                  dataTestId={testIds.editAllAccounts.button}
                  onPress={() => setEditsAll(true)}
                  size="small"
                  variant="semitransparent"
                >
                  {t('AccountAssociation:editAllAccounts')}
                </QVButton>
              )}
            </View>
          </View>
          <QVSearchField
            dataTestId={testIds.searchField}
            onChange={setSearchText}
            placeholder={t('AccountAssociation:searchAccount')}
            value={searchText}
            variant="gray"
          />
        </>
      ) : null}
      {meta.submitFailed && meta.invalid ? (
        <QVLabel accessibilityRole="alert" colorTheme="error">
          {error}
        </QVLabel>
      ) : null}
      {filtered.length === 0 ? (
        <NoResults message={t('AccountSelectionList:noSelectedAccounts')} style={styles.empty} />
      ) : null}
      {getPage(filtered, page, pageSize).map((account) => (
        <AccountItem
          key={String(account.client_number)}
          account={account}
          isEBillItem={isEBillItem}
          onPress={() => select(handleSelectAccount(account, chosen))}
          onSubmit={edit}
          selected={isChosen(chosen, account)}
          withAlias={withAlias}
          withCheckBox={withCheckBox}
        />
      ))}
      {several ? (
        <Paginator
          itemsToShow={pageSize}
          onChangePageSize={setPageSize}
          onGoToNextPage={() => goTo(page + 1)}
          onGoToPrevPage={() => goTo(page - 1)}
          pageLenght={options.length}
          selectedPage={page}
        />
      ) : null}
      {editsAll ? (
        <EditAllModal onClose={() => setEditsAll(false)} onSave={editAll} withAlias={withAlias} />
      ) : null}
    </View>
  )
}

const styles = StyleSheet.create({
  field: { gap: 16 },
  empty: { backgroundColor: 'transparent' },
  header: { gap: 8 },
  buttons: { flexDirection: 'row', gap: 8 },
})
