/*
 * Asks in a modal for a number of the customer's own and hands it over when it is accepted. It
 * doesn't close itself: the parent holds `visible` and has to change it in both callbacks.
 */
import { useState } from 'react'
import { StyleSheet } from 'react-native'

import { t } from '@app/i18n'
import { onlyNumbers } from '@common/normalizers'
import { QVLabel, QVModal, QVTextInput } from '@kit'

/** No household comes near it, and more digits would be no number any more. */
const MAX_LENGTH = 9

type Props = { unit: string; visible: boolean; onAccept: (value: number) => void; onClose: () => void }

/** Asks for a target of the customer's own. */
export function CustomTarget({ unit, visible, onAccept, onClose }: Props) {
  // Held here and not in the modal, so the number is still there when the modal is opened again.
  const [text, setText] = useState('')
  // An empty text becomes 0, which the check on the save button turns down, as it would NaN.
  const value = Number(text)
  return (
    <QVModal
      acceptButton={{ text: t('Base:save'), disabled: !(value > 0), onPress: () => onAccept(value) }}
      cancelButton={{ text: t('Base:cancel'), onPress: onClose }}
      title={t('ConsumptionTarget:customizableTargetTitle')}
      visible={visible}
      onRequestClose={onClose}
    >
      <QVLabel colorTheme="gray" style={styles.subtitle}>
        {t('ConsumptionTarget:customizableTargetSubtitle')}
      </QVLabel>
      <QVTextInput
        accessibilityLabel={t('ConsumptionTarget:customizableTargetSubtitle')}
        filter={onlyNumbers}
        maxLength={MAX_LENGTH}
        suffix={unit}
        type="numeric"
        value={text}
        version="V1"
        onChange={(typed) => setText(String(typed))}
      />
    </QVModal>
  )
}

const styles = StyleSheet.create({ subtitle: { textAlign: 'center' } })
