/*
 * Shows a modal in which the customer edits a short list of e-mail addresses and sends a bill to
 * them. The list belongs to the caller: each edit hands a whole new array to onChange, and the
 * dialog shows it once it comes back as a prop. Sending and closing are callbacks too, and the
 * addresses aren't checked here.
 */
import { StyleSheet, View } from 'react-native'

import { t } from '@app/i18n'
import { QVButton, QVModal, QVTextInput } from '@kit'

/**
 * Limits only the adding: at 2 entries the button appends an empty one, at 3 it is gone. A longer
 * list from the caller is still drawn in full.
 */
const MOST_EMAILS = 3

type Props = {
  visible: boolean
  period: string
  /**
   * Never changed in place, as with, toSpliced and the spread all return copies. Removing index 1
   * from three entries leaves the first and third; the first has no delete button, so deleting
   * can't empty the list.
   */
  emails: readonly string[]
  onChange: (emails: string[]) => void
  /**
   * Serves both the cancel button and the modal's own request to close.
   */
  onClose: () => void
  onForward: () => void
}

/** To whom a bill is sent once more. */
export function ForwardDialog({ visible, period, emails, onChange, onClose, onForward }: Props) {
  return (
    <QVModal
      visible={visible}
      title={t('SendDigitalInvoice:titleModal')}
      subtitle={t('SendDigitalInvoice:subtitleModal', { date: period })}
      acceptButton={{ text: t('SendDigitalInvoice:resendButton'), onPress: onForward }}
      cancelButton={{ text: t('SendDigitalInvoice:cancelButton'), onPress: onClose }}
      onRequestClose={onClose}
    >
      <View style={styles.emails}>
        {emails.map((email, index) => (
          // The entries have nothing but their place.
          // oxlint-disable-next-line react/no-array-index-key
          <View key={index} style={styles.entry}>
            <View style={styles.input}>
              <QVTextInput
                version="V1"
                type="email"
                accessibilityLabel={`Email ${index + 1}`}
                alwaysShowPlaceholder
                placeholder="Email"
                value={email}
                onChange={(typed) => onChange(emails.with(index, String(typed)))}
              />
            </View>
            {index > 0 && (
              <QVButton
                Icon="IconX"
                accessibilityLabel={`${t('Base:delete')} email ${index + 1}`}
                variant="text"
                onPress={() => onChange(emails.toSpliced(index, 1))}
              />
            )}
          </View>
        ))}
        {emails.length < MOST_EMAILS && (
          <QVButton colorTheme="error" variant="text" onPress={() => onChange([...emails, ''])}>
            {t('SendDigitalInvoice:addEmail')}
          </QVButton>
        )}
      </View>
    </QVModal>
  )
}

const styles = StyleSheet.create({
  emails: { gap: 12 },
  entry: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  input: { flex: 1 },
})
