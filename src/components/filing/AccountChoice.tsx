import { useState } from 'react'
import { StyleSheet, View } from 'react-native'

import { filterAccountsBySearchString } from '@app/components/accounts/search'
import { t } from '@app/i18n'
import { TEST_IDS } from '@app/navigation/testIds'
import { AccountItem } from '@app/components/accounts/AccountItem'
import type { Account } from '@app/services/accountTypes'
import { useAppSelector } from '@app/store/hooks'
import { QVSearchField, Surface } from '@kit'

type Props = { selected?: Account; onSelect: (account: Account) => void }

/** The account for which something is filed. */
export function AccountChoice({ selected, onSelect }: Props) {
  const accounts = useAppSelector((state) => state.account.accounts)
  const [search, setSearch] = useState('')
  return (
    <View style={styles.list}>
      <QVSearchField
        dataTestId={TEST_IDS.CustomerSupport.createForm.addressAccountSelection.searchField}
        placeholder={t('AccountSelectionList:search')}
        value={search}
        variant="gray"
        onChange={setSearch}
      />
      <Surface elevation={1} style={styles.accounts}>
        {filterAccountsBySearchString(accounts, search).map((account) => (
          <AccountItem
            key={account.id}
            account={account}
            active={account.id === selected?.id}
            onPress={onSelect}
          />
        ))}
      </Surface>
    </View>
  )
}

const styles = StyleSheet.create({
  list: { gap: 16 },
  accounts: { borderRadius: 8, overflow: 'hidden' },
})
