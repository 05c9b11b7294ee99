/*
 * Shows the chosen accounts in an overlay, as a scrolling list with a block of lines for each. It
 * keeps no state: the parent owns modalVisible, and dismissing the overlay, the cross and the
 * closing button all call the same toggleModal.
 */
import { FlatList, StyleSheet, View } from 'react-native'

import { accountRows, type ListedAccount } from '@app/components/accounts/association/details'
import { AppColors } from '@app/components/theme/colors'
import { t } from '@app/i18n'
import { Overlay, QVButton, QVLabel, SeparatorBar } from '@kit'

type Props = {
  title?: string
  selectedAccounts: readonly ListedAccount[]
  modalVisible: boolean
  toggleModal: () => void
}

/** Each of the chosen accounts, over the summary that only counts them. */
export function SelectedAccountsList({
  title = t('AccountAssociation:accountDetails'),
  selectedAccounts,
  modalVisible,
  toggleModal,
}: Props) {
  return (
    <Overlay dismissable global onDismiss={toggleModal} style={styles.overlay} visible={modalVisible}>
      <View style={[styles.card, { backgroundColor: AppColors.white }]}>
        <QVButton
          Icon="IconX"
          accessibilityLabel="Cerrar"
          onPress={toggleModal}
          size="small"
          style={closeStyle}
          variant="text"
        />
        <QVLabel variant="title3" weight="bold">
          {title}
        </QVLabel>
        <FlatList
          ItemSeparatorComponent={SeparatorBar}
          data={selectedAccounts}
          keyExtractor={({ client_number: clientNumber }) => String(clientNumber)}
          renderItem={({ item }) => <AccountLines account={item} />}
          style={styles.list}
        />
        <SeparatorBar />
        <QVButton colorTheme="primary" onPress={toggleModal}>
          {t('App:done')}
        </QVButton>
      </View>
    </Overlay>
  )
}

/**
 * The address row serves as the heading, which stays empty if accountRows gives none. The client
 * number is read from the account itself, and the remaining rows follow, except those whose
 * description is '-'.
 */
function AccountLines({ account }: { account: ListedAccount }) {
  const rows = accountRows(account, true)
  return (
    <View style={styles.account}>
      <QVLabel variant="subtitle2" weight="semibold">
        {rows.find(({ address }) => address)?.description}
      </QVLabel>
      <QVLabel colorTheme="gray">
        {t('AccountAssociation:clientNumberConfirmation', { clientNumber: account.client_number })}
      </QVLabel>
      {rows
        .filter(({ address, description }) => !address && description !== '-')
        .map(({ id, description }) => (
          <QVLabel key={id} colorTheme="gray">
            {description}
          </QVLabel>
        ))}
    </View>
  )
}

/**
 * The const assertion keeps 'flex-end' a literal type; widened to string it would not fit
 * alignSelf.
 */
const closeStyle = { root: { alignSelf: 'flex-end' } } as const

/**
 * A scroll view grows by default, so flexGrow 0 keeps the list at the height of its content and
 * the card small for few accounts. maxHeight limits the card, and a longer list scrolls inside it.
 */
const styles = StyleSheet.create({
  overlay: { justifyContent: 'center', padding: 24 },
  card: { maxHeight: '85%', borderRadius: 16, padding: 20, gap: 12 },
  list: { flexGrow: 0 },
  account: { paddingVertical: 12, gap: 2 },
})
