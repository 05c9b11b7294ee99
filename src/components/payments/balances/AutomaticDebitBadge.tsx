/*
 * Shows a small sign when a status is present and differs from UNSUBSCRIBED, and renders nothing
 * otherwise, an empty string included.
 */
import { StyleSheet, View } from 'react-native'

import { AppColors } from '@app/components/theme/colors'
import { UNSUBSCRIBED } from '@app/config/statuses'
import { t } from '@app/i18n'
import { QVIcon, QVLabel } from '@kit'

const ICON_SIZE = 23

/** Who pays by automatic debit should know it before paying once more. */
export const AutomaticDebitBadge = ({ value }: { value?: string }) =>
  value && value !== UNSUBSCRIBED ? (
    <View style={[styles.badge, { backgroundColor: AppColors.secondary }]}>
      <QVIcon colorTheme="light" name="IconRefresh" shade="01" size={ICON_SIZE} />
      <QVLabel colorTheme="light" style={styles.text}>
        {t('PaymentWorkflow:adheredToAutomaticDebit')}
      </QVLabel>
    </View>
  ) : null

/**
 * The text may shrink, so a long translation wraps inside the badge instead of pushing past its
 * padding.
 */
const styles = StyleSheet.create({
  badge: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    borderRadius: 15,
    paddingHorizontal: 12,
    paddingVertical: 4,
  },
  text: { flexShrink: 1 },
})
