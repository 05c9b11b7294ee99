import { useState } from 'react'
import { StyleSheet, View } from 'react-native'

import { accountRows, type ListedAccount } from '@app/components/accounts/association/details'
import {
  ACCOUNTS_FIELD,
  getAccountMethod,
  INPUT_NUMBER_FIELD,
  selectAssociationValues,
} from '@app/components/accounts/association/methods'
import { AppColors } from '@app/components/theme/colors'
import { t } from '@app/i18n'
import { TEST_IDS } from '@app/navigation/testIds'
import { useAppSelector } from '@app/store/hooks'
import { QVButton, QVLabel, QVLoading, SeparatorBar, Surface, Touchable } from '@kit'

import { SelectedAccountsList } from './SelectedAccountsList'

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

const NOTHING: readonly ListedAccount[] = []

type Props = { finalStep?: boolean; navigateBack: () => void }

/** What is about to be associated; after that, what was. */
export function ConfirmAccounts({ finalStep = false, navigateBack }: Props) {
  const values = useAppSelector(selectAssociationValues)
  const method = useAppSelector(getAccountMethod) ?? ''
  const loading = useAppSelector((state) => state.account.loadingAddAccount)
  const [showsAll, setShowsAll] = useState(false)

  const chosen = values[ACCOUNTS_FIELD]
  const accounts: readonly ListedAccount[] = Array.isArray(chosen) ? chosen : NOTHING
  const single = accounts.length === 1 ? accounts[0] : undefined
  const toggleList = () => setShowsAll((shown) => !shown)

  return (
    <QVLoading loading={loading} style={styles.loading}>
      <Surface
        elevation={3}
        style={[styles.card, { backgroundColor: AppColors.white }]}
        testID={confirmAccounts.summary}
      >
        <View style={[styles.header, { backgroundColor: AppColors.actionNeutral04 }]}>
          <QVLabel colorTheme="light" variant="subtitle1" weight="semibold">
            {t('AccountAssociation:summary')}
          </QVLabel>
        </View>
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
            <View style={[styles.row, styles.line]}>
              <QVLabel colorTheme="gray" weight="semibold">
                {t('AccountAssociation:associatedAccounts')}
              </QVLabel>
              <View style={styles.count}>
                <QVLabel weight="semibold">{String(accounts.length)}</QVLabel>
                <QVButton
                  Icon="IconSearch"
                  accessibilityLabel={t('AccountAssociation:accountDetails')}
                  colorTheme="primary"
                  onPress={toggleList}
                  variant="text"
                />
              </View>
            </View>
          </>
        )}
      </Surface>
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

const SummaryRow = ({ label, value }: { label: string; value: string }) => (
  <View style={[styles.row, styles.line]}>
    <QVLabel colorTheme="gray" weight="semibold">
      {label}
    </QVLabel>
    <QVLabel weight="semibold">{value}</QVLabel>
  </View>
)

const styles = StyleSheet.create({
  loading: { minHeight: 360 },
  card: { borderRadius: 12, overflow: 'hidden' },
  header: { paddingHorizontal: 16, paddingVertical: 12 },
  row: { paddingHorizontal: 16, paddingVertical: 12, gap: 2 },
  line: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 12 },
  count: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  back: {
    alignSelf: 'center',
    marginTop: 24,
    minHeight: 48,
    justifyContent: 'center',
    paddingHorizontal: 16,
  },
})
