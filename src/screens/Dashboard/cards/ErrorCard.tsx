/*
 * Draws a centred icon, a message and a retry button in place of content that failed to load. It
 * keeps no state: the caller passes the error and the loading flag and does the reloading in
 * onRetry.
 */
import { StyleSheet, View } from 'react-native'

import { t } from '@app/i18n'
import { QVButton, QVIcon, QVLabel, QVLoading, Surface } from '@kit'

/**
 * An empty error text is accepted and gives way to the general message.
 */
type Props = { error: string; loading: boolean; Icon?: string; onRetry: () => void }

/** Stands in the place of what couldn't be loaded, and tries again. */
export function ErrorCard({ error, loading, Icon = 'IconReceiptOff', onRetry }: Props) {
  return (
    <Surface style={styles.card}>
      <QVLoading loading={loading}>
        <View style={styles.column}>
          <QVIcon colorTheme="gray" name={Icon} size={60} />
          <QVLabel colorTheme="gray" style={styles.message} variant="small">
            {error || t('BillsDetails:loadErrorMessage')}
          </QVLabel>
          <QVButton variant="text" onPress={onRetry}>
            {t('BillsDetails:retry')}
          </QVButton>
        </View>
      </QVLoading>
    </Surface>
  )
}

/**
 * The minimum height keeps the card from shrinking to its few lines.
 */
const styles = StyleSheet.create({
  card: { borderRadius: 8, minHeight: 180, justifyContent: 'center', padding: 16 },
  column: { alignItems: 'center', gap: 12 },
  message: { textAlign: 'center' },
})
