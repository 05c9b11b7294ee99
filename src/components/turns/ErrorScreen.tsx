/*
 * Shows a fixed title, an explanation and a button that hands the retry back to the caller through
 * reloadForm.
 */
import { StyleSheet, View } from 'react-native'

import { t } from '@app/i18n'
import { QVButton, QVLabel } from '@kit'

/**
 * A null, missing or empty errorMessage gives way to the translated hint to reload.
 */
type Props = { errorMessage?: string | null; reloadForm: () => void }

/** What an appointment screen, or a part of one, shows when it could not be loaded. */
export const ErrorScreen = ({ errorMessage, reloadForm }: Props) => (
  <View style={styles.container}>
    <QVLabel colorTheme="gray" style={styles.text} variant="title2" weight="bold">
      {t('Turns:errorTitle')}
    </QVLabel>
    <QVLabel colorTheme="neutral" style={styles.text}>
      {errorMessage || t('Turns:reloadDescription')}
    </QVLabel>
    <QVButton colorTheme="primary" Icon="IconReload" size="large" onPress={reloadForm}>
      {t('Turns:reloadButton')}
    </QVButton>
  </View>
)

/**
 * The container has no flex, so it is as high as its content and also fits inside a part of a
 * screen.
 */
const styles = StyleSheet.create({
  container: { alignItems: 'center', justifyContent: 'center', gap: 16, padding: 24 },
  text: { textAlign: 'center' },
})
