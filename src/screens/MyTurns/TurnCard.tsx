import { StyleSheet, View } from 'react-native'

import { describeTime } from '@app/components/turns/describeTime'
import { UtilityConfiguration } from '@app/config'
import { t } from '@app/i18n'
import type { UserTurn } from '@app/services/turnsService'
import { capitalize, withCapital } from '@common/text'
import { QVButton, QVLabel, Surface } from '@kit'

export type TurnActions = {
  onPressRemoveTurn: (turnId: number) => void
  onPressModifyTurn: (turnId: number) => void
}

const { editableTurns } = UtilityConfiguration.turns

/** When, where and what for. */
export function TurnCard({ turn, onPressModifyTurn, onPressRemoveTurn }: TurnActions & { turn: UserTurn }) {
  const { attention_type, id, office_address, office_city, office_name, procedure_name } = turn
  const office = office_name || `${t('Turns:headquarter').toUpperCase()} ${office_city ?? ''}`.trim()

  return (
    <Surface elevation={2} style={styles.card}>
      <View style={styles.header}>
        <QVLabel style={styles.title} variant="subtitle1" weight="semibold">
          {procedure_name}
        </QVLabel>
        <View style={styles.actions}>
          {editableTurns ? (
            <QVButton
              accessibilityLabel={t('Turns:modifyTurn')}
              colorTheme="secondary"
              Icon="IconPencil"
              style={{ root: styles.action }}
              variant="semitransparent"
              onPress={() => onPressModifyTurn(id)}
            />
          ) : null}
          <QVButton
            accessibilityLabel={t('Turns:cancellationTurnModalTitle')}
            colorTheme="error"
            Icon="IconTrash"
            style={{ root: styles.action }}
            variant="semitransparent"
            onPress={() => onPressRemoveTurn(id)}
          />
        </View>
      </View>
      <QVLabel weight="medium">{withCapital(describeTime(turn))}</QVLabel>
      <QVLabel colorTheme="gray" weight="semibold">
        {capitalize(attention_type)}
      </QVLabel>
      <View style={styles.row}>
        <QVLabel colorTheme="gray" weight="semibold">
          {office}
        </QVLabel>
        <QVLabel colorTheme="gray">{office_address}</QVLabel>
      </View>
    </Surface>
  )
}

const styles = StyleSheet.create({
  card: { gap: 8, padding: 16, borderRadius: 12 },
  header: { flexDirection: 'row', alignItems: 'flex-start', justifyContent: 'space-between', gap: 12 },
  title: { flexShrink: 1, maxWidth: '60%', paddingTop: 4 },
  actions: { flexDirection: 'row', gap: 12 },
  action: { width: 45, height: 45 },
  row: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 8 },
})
