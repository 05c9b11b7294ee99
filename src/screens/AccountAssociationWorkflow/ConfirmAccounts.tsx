/*
 * Sums up the association in one card, before it is sent and again as its outcome. The accounts
 * are read from the association form's values and not from props. One account is shown with its
 * details; any other number of them as the number searched by and a count, whose button opens the
 * full list.
 */
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'

import { accountRows, type ListedAccount } from '@app/components/accounts/association/details'
import {
  ACCOUNTS_FIELD,
  getAccountMethod,
  INPUT_NUMBER_FIELD,
  selectAssociationValues,
} from '@app/components/accounts/association/methods'
import { SummaryRow } from '@app/components/accounts/SummaryRow'
import { SummaryCard } from '@app/components/SummaryCard'
import { t } from '@app/i18n'
import { TEST_IDS } from '@app/navigation/testIds'
import { useAppSelector } from '@app/store/hooks'
import { QVButton, QVLabel, QVLoading, SeparatorBar, Touchable } from '@kit'

import { SelectedAccountsList } from '@app/components/accounts/SelectedAccountsList'

/**
 * Taken out once, as the summary and the way back both need their ids from here.
 */
const { confirmAccounts } = TEST_IDS.AccountAssociationWorkflow

/** What the number is by which several accounts were found. */
const NUMBER_LABELS: Readonly<Record<string, string | undefined>> = {
  account: t('AccountAssociation:accountNumber'),
  document: t('AccountAssociation:documentNumber'),
  dni: t('AccountAssociation:dniNumber'),
  identity_card: t('AccountAssociation:identityCardNumber'),
  passport: t('AccountAssociation:passportNumber'),
  ruc: t('AccountAssociation:rucNumber'),
  meter: t('AccountAssociation:meterNumber'),
  bill: t('AccountAssociation:bill'),
}

/**
 * A shared constant, so that the fallback is the same array at each render and not a new one.
 */
const NOTHING: readonly ListedAccount[] = []

/**
 * `navigateBack` is used only together with `finalStep`; before the last step no way back is drawn
 * here.
 */
type Props = { finalStep?: boolean; navigateBack: () => void }

/** What is about to be associated; after that, what was. */
export function ConfirmAccounts({ finalStep = false, navigateBack }: Props) {
  const values = useAppSelector(selectAssociationValues)
  const method = useAppSelector(getAccountMethod) ?? ''
  const loading = useAppSelector((state) => state.account.loadingAddAccount)
  const [showsAll, setShowsAll] = useState(false)

  // The selection may still be missing from the form, so anything but an array counts as no
  // accounts.
  const chosen = values[ACCOUNTS_FIELD]
  const accounts: readonly ListedAccount[] = Array.isArray(chosen) ? chosen : NOTHING
  // Only a count of exactly one gives the detailed view. Three accounts lead to the other branch
  // with a count of 3, and an empty selection leads there too, with 0.
  const single = accounts.length === 1 ? accounts[0] : undefined
  // Serves the search button and the list's own `toggleModal` alike: each call flips the state,
  // starting from the latest value, so opening and closing need no functions of their own.
  const toggleList = () => setShowsAll((shown) => !shown)

  // The list is rendered in both cases and gets the same accounts as the card, but the button that
  // opens it exists only where there isn't exactly one account.
  return (
    <QVLoading loading={loading} style={styles.loading}>
      <SummaryCard testID={confirmAccounts.summary} title={t('AccountAssociation:summary')}>
        {single ? (
          <>
            <SummaryRow label={t('AccountAssociation:accountNumber')} value={single.client_number} />
            {accountRows(single, true).map(({ id, title, description }) => (
              <View key={id}>
                <SeparatorBar />
                <View style={styles.row}>
                  <QVLabel colorTheme="gray" weight="semibold">
                    {title}
                  </QVLabel>
                  <QVLabel weight="semibold">{description}</QVLabel>
                </View>
              </View>
            ))}
          </>
        ) : (
          <>
            <SummaryRow
              label={NUMBER_LABELS[method] ?? t('AccountAssociation:accountNumber')}
              value={String(values[INPUT_NUMBER_FIELD] ?? '')}
            />
            <SeparatorBar />
            <SummaryRow label={t('AccountAssociation:associatedAccounts')} value={String(accounts.length)}>
              <QVButton
                Icon="IconSearch"
                accessibilityLabel={t('AccountAssociation:accountDetails')}
                colorTheme="primary"
                onPress={toggleList}
                variant="text"
              />
            </SummaryRow>
          </>
        )}
      </SummaryCard>
      {finalStep ? (
        <Touchable onPress={navigateBack} style={styles.back} testID={confirmAccounts.backToDashboard}>
          <QVLabel colorTheme="neutral" shade="04" weight="semibold">
            {t('PaymentWorkflow:back')}
          </QVLabel>
        </Touchable>
      ) : null}
      <SelectedAccountsList modalVisible={showsAll} selectedAccounts={accounts} toggleModal={toggleList} />
    </QVLoading>
  )
}

const styles = StyleSheet.create({
  loading: { minHeight: 360 },
  row: { paddingHorizontal: 16, paddingVertical: 12, gap: 2 },
  back: {
    alignSelf: 'center',
    marginTop: 24,
    minHeight: 48,
    justifyContent: 'center',
    paddingHorizontal: 16,
  },
})
