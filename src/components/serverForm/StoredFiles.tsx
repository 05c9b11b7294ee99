import { StyleSheet, View } from 'react-native'

import { openUrl } from '@app/components/links/safety'
import { t } from '@app/i18n'
import { QVButton } from '@kit'

/** A sent file is its address, or a record that holds it under a name of the field's choosing. */
export function getAddresses(value: unknown): string[] {
  if (typeof value === 'string') return /^https?:\/\//.test(value) ? [value] : []
  if (Array.isArray(value)) return value.flatMap(getAddresses)
  // What was picked and not sent yet has no address.
  if (typeof value !== 'object' || value === null || 'file' in value || 'files' in value) return []
  return [...new Set(Object.values(value).flatMap(getAddresses))]
}

type Props = {
  /** Each as it was sent. */
  files: readonly unknown[]
  onRemove?: (file: unknown) => void
}

/** The files that were sent before, to look at them again or to take them back. */
export const StoredFiles = ({ files, onRemove }: Props) => (
  <View style={styles.files}>
    {files.map((file, index) => {
      const [address] = getAddresses(file)
      const name = `${t('FilePicker:file')} ${index + 1}`
      return (
        <View key={address} style={styles.file}>
          <QVButton Icon="IconPaperclip" variant="text" onPress={() => openUrl(address)}>
            {name}
          </QVButton>
          {onRemove ? (
            <QVButton
              accessibilityLabel={t('FilePicker:remove', { file: name })}
              colorTheme="primary"
              Icon="IconTrash"
              variant="text"
              onPress={() => onRemove(file)}
            />
          ) : null}
        </View>
      )
    })}
  </View>
)

const styles = StyleSheet.create({
  files: { gap: 4 },
  file: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
})
