/*
 * Draws a card with an icon, a message and a button to try again. It keeps no state and loads
 * nothing: the caller words the message and decides what onRetry does.
 */
import { StyleSheet } from 'react-native'

import { t } from '@app/i18n'
import { QVButton, QVIcon, QVLabel, Surface } from '@kit'

/** Says that something isn't known, where silence would read as "all is well". */
export const FailedCard = ({ message, onRetry }: { message: string; onRetry: () => void }) => (
  <Surface style={styles.card}>
    <QVIcon colorTheme="gray" name="IconCloudOff" size={32} />
    <QVLabel colorTheme="gray" style={styles.message}>
      {message}
    </QVLabel>
    <QVButton variant="text" onPress={onRetry}>
      {t('WithoutData:update')}
    </QVButton>
  </Surface>
)

const styles = StyleSheet.create({
  card: { alignItems: 'center', gap: 8, borderRadius: 12, padding: 16 },
  message: { textAlign: 'center' },
})
