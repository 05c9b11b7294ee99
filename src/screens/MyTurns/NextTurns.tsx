import { StyleSheet, View } from 'react-native'

import { AppColors } from '@app/components/theme/colors'
import { ErrorScreen } from '@app/components/turns/ErrorScreen'
import { t } from '@app/i18n'
import type { UserTurn } from '@app/services/turnsService'
import { QVIcon, QVLabel, QVLoading } from '@kit'

import { type TurnActions, TurnCard } from './TurnCard'

const NoTurns = () => (
  <View style={styles.empty}>
    <View style={[styles.circle, { backgroundColor: AppColors.actionNeutral01 }]}>
      <QVIcon colorTheme="neutral" name="IconCalendarClock" size={64} />
    </View>
    <QVLabel variant="title3" weight="medium">
      {t('Turns:withoutTurns')}
    </QVLabel>
  </View>
)

const TurnList = ({ turns, ...actions }: TurnActions & { turns: readonly UserTurn[] }) =>
  turns.length === 0 ? (
    <NoTurns />
  ) : (
    <View style={styles.list}>
      {turns.map((turn) => (
        <TurnCard key={turn.id} {...actions} turn={turn} />
      ))}
    </View>
  )

type Props = TurnActions & {
  turns: readonly UserTurn[]
  error?: string | null
  loading: boolean
  reloadForm: () => void
}

/** The appointments that are still to come. */
export const NextTurns = ({ error, loading, reloadForm, ...list }: Props) => (
  <View style={styles.section}>
    <QVLabel accessibilityRole="header" variant="subtitle1" weight="medium">
      {t('Turns:nextTurns')}
    </QVLabel>
    <QVLoading loading={loading} style={styles.loading}>
      {error ? <ErrorScreen errorMessage={error} reloadForm={reloadForm} /> : <TurnList {...list} />}
    </QVLoading>
  </View>
)

const styles = StyleSheet.create({
  section: { gap: 16 },
  loading: { height: 200 },
  list: { gap: 16 },
  empty: { alignItems: 'center', gap: 24, paddingVertical: 24 },
  circle: { alignItems: 'center', justifyContent: 'center', width: 120, height: 120, borderRadius: 60 },
})
