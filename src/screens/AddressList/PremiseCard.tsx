/*
 * Shows one address with buttons to delete and edit it. Editing is left to the parent, while
 * deletion is handled here: the button opens a dialog, and accepting it dispatches the action.
 * Whether the dialog is open is local to the card, but the loading flag comes from the store.
 */
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'

import { getHomeDetails } from '@app/components/addresses/details'
import { AppColors } from '@app/components/theme/colors'
import { t } from '@app/i18n'
import type { Premise } from '@app/services/addressService'
import { actionCreators as addressActions } from '@app/store/address/actions'
import { useAppDispatch, useAppSelector } from '@app/store/hooks'
import { QVButton, QVLabel, QVModal, Surface } from '@kit'

/**
 * The parent decides canDelete, since a card doesn't know how many addresses there are.
 */
type Props = { premise: Premise; canDelete: boolean; onEdit: () => void }

/** An address, and what can be done with it. */
export function PremiseCard({ canDelete, onEdit, premise }: Props) {
  const dispatch = useAppDispatch()
  // One flag for all cards. It shows in the card whose dialog is open, because the other dialogs
  // aren't visible.
  const isDeleting = useAppSelector((state) => state.address.deleteAddressLoading)
  const [isAsking, setAsking] = useState(false)
  const { complete_address: parts } = premise
  const close = () => setAsking(false)

  // Closes after the action has settled, so the dialog stays in view with its loading state while
  // the deletion runs.
  const remove = async () => {
    await dispatch(addressActions.deleteAddress(premise.premise_external_id))
    close()
  }

  // The button texts are the same on all cards, so the accessibility labels add the address to
  // tell them apart.
  return (
    <Surface elevation={2} style={styles.card}>
      <View style={styles.texts}>
        {parts.alias ? (
          <QVLabel colorTheme="gray" variant="small" weight="semibold">
            {parts.alias}
          </QVLabel>
        ) : null}
        <QVLabel weight="medium">{premise.address}</QVLabel>
        <QVLabel colorTheme="gray" variant="small">
          {getHomeDetails(parts)}
        </QVLabel>
      </View>
      <View style={[styles.actions, { borderColor: AppColors.light04 }]}>
        <QVButton
          accessibilityLabel={`${t('AddressList:delete')} ${premise.address}`}
          colorTheme="error"
          disabled={!canDelete}
          Icon="IconTrash"
          style={{ root: styles.action }}
          variant="text"
          onPress={() => setAsking(true)}
        >
          {t('AddressList:delete')}
        </QVButton>
        <View style={[styles.line, { backgroundColor: AppColors.light04 }]} />
        <QVButton
          accessibilityLabel={`${t('AddressList:edit')} ${premise.address}`}
          Icon="IconPencil"
          style={{ root: styles.action }}
          variant="text"
          onPress={onEdit}
        >
          {t('AddressList:edit')}
        </QVButton>
      </View>
      <QVModal
        hideCloseButton
        acceptButton={{
          text: t('AddressList:confirmDelete'),
          colorTheme: 'error',
          // The handler returns nothing; void marks that the promise is deliberately not awaited.
          onPress: () => void remove(),
        }}
        cancelButton={{ text: t('App:cancel'), onPress: close }}
        loading={isDeleting}
        subtitle={t('AddressList:deleteAddressModal')}
        title={t('AddressList:deleteAddress')}
        visible={isAsking}
        onRequestClose={close}
      />
    </Surface>
  )
}

const styles = StyleSheet.create({
  card: { borderRadius: 12 },
  texts: { gap: 4, padding: 16 },
  actions: { flexDirection: 'row', borderTopWidth: 1 },
  action: { flex: 1 },
  line: { width: 1, marginVertical: 8 },
})
