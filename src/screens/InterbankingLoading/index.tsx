import { StyleSheet, View } from 'react-native'

import { QVAsset } from '@app/components/QVAsset'
import { AppColors } from '@app/components/theme/colors'
import { t } from '@app/i18n'
import { Loading, QVLabel } from '@kit'

const SPINNER_SIZE = 98

/** Stands behind the bank's site while it opens; the way back leads to where the customer came from. */
export const InterbankingLoading = () => (
  <View style={styles.screen}>
    <Loading color={AppColors.actionAccent04} size={SPINNER_SIZE} />
    <QVAsset name="asset-PaymentWorkflow-InterbankingLogo" width={200} height={60} />
    <QVLabel colorTheme="gray" style={styles.text}>
      {t('Interbanking:redirection')}
    </QVLabel>
  </View>
)

const styles = StyleSheet.create({
  screen: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 24, padding: 24 },
  text: { textAlign: 'center' },
})
