/*
 * Asks once for a relationship and an alias that the parent then writes to the whole list. What is
 * typed stays in local state and leaves through onSave, which runs only when the relationship
 * passes its rule. Closing after a save is left to the parent, which hides the modal in its own
 * handler.
 */
import { useState } from 'react'
import { View } from 'react-native'

import { isRequired } from '@app/components/auth/rules'
import { t } from '@app/i18n'
import { QVModal } from '@kit'

import { asksRelationship } from '../association/details'
import { AccountFields } from './AccountFields'
import type { AccountDetailsValues } from './selection'

type Props = { onClose: () => void; onSave: (values: AccountDetailsValues) => void; withAlias: boolean }

/** One relationship and alias for all accounts of the list. */
export function EditAllModal({ onClose, onSave, withAlias }: Props) {
  const [values, setValues] = useState<AccountDetailsValues>({})
  const [wasSent, setWasSent] = useState(false)
  // Worked out on each render, so it exists before the first press. wasSent holds back its display
  // until then, while save reads it directly.
  const error = asksRelationship ? isRequired[0]?.(values.relationship) : undefined

  const save = () => {
    setWasSent(true)
    if (!error) onSave(values)
  }

  return (
    <QVModal
      acceptButton={{ text: t('AccountAssociation:save'), onPress: save }}
      cancelButton={{ text: t('AccountAssociation:cancel'), onPress: onClose }}
      onRequestClose={onClose}
      title={t('AccountAssociation:editAllAccounts')}
      visible
    >
      <View style={{ paddingBottom: 16 }}>
        <AccountFields
          onChange={setValues}
          relationshipError={wasSent ? error : undefined}
          values={values}
          withAlias={withAlias}
        />
      </View>
    </QVModal>
  )
}
