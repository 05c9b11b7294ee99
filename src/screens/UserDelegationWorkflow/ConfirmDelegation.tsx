/*
 * Sums up a delegation: the person's name and the accounts involved. A single account is shown by
 * its address, while any other number is shown as a count with a button that opens the full list.
 * The component keeps nothing but whether that list is open.
 */
import { useState } from 'react'
import { StyleSheet } from 'react-native'

import { SummaryRow } from '@app/components/accounts/SummaryRow'
import { SummaryCard } from '@app/components/SummaryCard'
import { t } from '@app/i18n'
import { SelectedAccountsList } from '@app/components/accounts/SelectedAccountsList'
import type { Account } from '@app/services/accountTypes'
import { QVButton, SeparatorBar } from '@kit'

/**
 * Passing onLeave is what makes the button for leaving appear; without it the summary has no way
 * out of its own.
 */
type Props = { accounts: readonly Account[]; name: string; onLeave?: () => void }

/** Who gets which accounts. */
export function ConfirmDelegation({ accounts, name, onLeave }: Props) {
  const [showsAll, setShowsAll] = useState(false)
  // Serves the button that opens the list as well as the list's own closing, so it flips the
  // latest state instead of setting a fixed one.
  const toggle = () => setShowsAll((shown) => !shown)
  // Undefined for an empty list, and shown only when there is exactly one account. No accounts at
  // all show as the count "0".
  const [only] = accounts

  return (
    <>
      <SummaryCard title={t('UserDelegation:summary')}>
        <SummaryRow label={t('UserDelegation:personToBeDelegated')} value={name} />
        <SeparatorBar />
        {accounts.length === 1 ? (
          <SummaryRow label={t('UserDelegation:accountToBeDelegated')} value={only?.address ?? ''} />
        ) : (
          <SummaryRow label={t('UserDelegation:accountsToBeDelegated')} value={String(accounts.length)}>
            <QVButton
              accessibilityLabel={t('UserDelegation:accountsToBeDelegated')}
              colorTheme="primary"
              Icon="IconSearch"
              onPress={toggle}
              variant="text"
            />
          </SummaryRow>
        )}
      </SummaryCard>
      {onLeave ? (
        <QVButton onPress={onLeave} style={{ root: styles.leave }} variant="text">
          {t('PaymentWorkflow:back')}
        </QVButton>
      ) : null}
      <SelectedAccountsList
        modalVisible={showsAll}
        selectedAccounts={accounts}
        title={t('UserDelegation:accountsToBeDelegated')}
        toggleModal={toggle}
      />
    </>
  )
}

const styles = StyleSheet.create({ leave: { alignSelf: 'center', marginTop: 24 } })
