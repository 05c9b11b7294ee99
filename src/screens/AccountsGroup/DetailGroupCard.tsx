/*
 * Shows a group's name and its number of accounts on a coloured card; it keeps no state and takes
 * both from its props.
 */
import { StyleSheet, View } from 'react-native'

import { AppColors } from '@app/components/theme/colors'
import { t } from '@app/i18n'
import { QVLabel } from '@kit'

type Props = { groupName: string; totalAccounts: number }

/** A group in short, before it is saved or deleted. */
export const DetailGroupCard = ({ groupName, totalAccounts }: Props) => (
  <View style={[styles.card, { backgroundColor: AppColors.actionNeutral04 }]}>
    <QVLabel colorTheme="light" numberOfLines={2} style={styles.text} variant="subtitle1" weight="medium">
      {groupName}
    </QVLabel>
    <QVLabel colorTheme="light" style={styles.text}>
      {t('Groups:selectedAccounts')}
    </QVLabel>
    <QVLabel colorTheme="light" style={styles.text} variant="title1" weight="medium">
      {String(totalAccounts)}
    </QVLabel>
  </View>
)

/**
 * A minimum height and not a fixed one, so the card can grow when a long name takes its two lines.
 */
const styles = StyleSheet.create({
  card: {
    alignItems: 'center',
    justifyContent: 'center',
    gap: 12,
    minHeight: 160,
    padding: 16,
    borderRadius: 8,
  },
  text: { textAlign: 'center' },
})
