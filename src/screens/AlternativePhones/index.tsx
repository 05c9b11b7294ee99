/*
 * Lists the customer's phones from the second on, or says that there are none.
 */
import { ScrollView, StyleSheet } from 'react-native'

import { NoResults } from '@app/components/NoResults'
import { AppColors } from '@app/components/theme/colors'
import { t } from '@app/i18n'
import { useAppSelector } from '@app/store/hooks'
import { QVLabel, Surface } from '@kit'

/**
 * Stands in for a missing user or missing phones, because destructuring undefined as a list would
 * throw.
 */
const NO_PHONES: readonly { id?: number; number?: string }[] = []

/** The customer's telephones besides the one that counts. */
export function AlternativePhones() {
  // The first phone is skipped by position alone, so the order in the store matters. With one
  // phone the rest is empty, and the notice appears.
  const [, ...phones] = useAppSelector((state) => state.auth.currentUser?.phones) ?? NO_PHONES
  if (phones.length === 0) return <NoResults message={t('WithoutData:noData')} />
  return (
    <ScrollView
      contentContainerStyle={styles.list}
      style={{ backgroundColor: AppColors.background.appBackgroundColor }}
    >
      {phones.map(({ id, number }) => (
        <Surface key={id ?? number} style={styles.phone}>
          <QVLabel>{number}</QVLabel>
        </Surface>
      ))}
    </ScrollView>
  )
}

const styles = StyleSheet.create({
  list: { gap: 8, padding: 16 },
  phone: { padding: 16, borderRadius: 8 },
})
