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

/** The files that were sent before, to look at them again. */
export const StoredFiles = ({ addresses }: { addresses: readonly string[] }) => (
  <View style={styles.files}>
    {addresses.map((address, index) => (
      <QVButton key={address} Icon="IconPaperclip" variant="text" onPress={() => openUrl(address)}>
        {`${t('FilePicker:file')} ${index + 1}`}
      </QVButton>
    ))}
  </View>
)

const styles = StyleSheet.create({ files: { alignItems: 'flex-start', gap: 4 } })
