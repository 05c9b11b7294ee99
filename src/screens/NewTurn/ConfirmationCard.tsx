import dayjs from 'dayjs'
import { StyleSheet, View } from 'react-native'

import { t } from '@app/i18n'
import type { OfficeWithTurns, WorkingDay } from '@app/services/officesService'
import type { TurnProcedure, WorkingDaySlot } from '@app/services/turnsService'
import { withCapital } from '@common/text'
import { QVButton, QVLabel, SeparatorBar, Surface, Touchable } from '@kit'

export type Part = 'procedure' | 'office' | 'attentionType' | 'calendar' | 'timeSlots' | 'confirmation'

type DetailProps = { firstLine?: string; secondLine?: string; onPress: () => void }

const DetailCard = ({ firstLine, onPress, secondLine }: DetailProps) => (
  <Surface elevation={1} style={styles.detail}>
    <Touchable style={styles.touchable} onPress={onPress}>
      <QVLabel colorTheme="gray" weight="medium">
        {firstLine}
      </QVLabel>
      <QVLabel colorTheme="gray">{secondLine}</QVLabel>
    </Touchable>
  </Surface>
)

type Props = {
  procedure: TurnProcedure
  office: OfficeWithTurns
  attentionType?: string
  day: WorkingDay
  slot: WorkingDaySlot
  moveTo: (part: Part) => void
  confirmTurn: () => void
}

/** All of the appointment once more; each line leads back to where it was chosen. */
export const ConfirmationCard = ({
  attentionType,
  confirmTurn,
  day,
  moveTo,
  office,
  procedure,
  slot,
}: Props) => (
  <View style={styles.section}>
    <QVLabel accessibilityRole="header" variant="subtitle1" weight="medium">
      {t('Turns:confirmTurn')}
    </QVLabel>
    <SeparatorBar />
    <View>
      <QVLabel weight="medium">{t('Turns:confirmationDetails')}</QVLabel>
      <QVLabel colorTheme="gray">{t('Turns:pressOptionToModify')}</QVLabel>
    </View>
    <DetailCard
      firstLine={t('Turns:procedure')}
      secondLine={procedure.label}
      onPress={() => moveTo('procedure')}
    />
    <DetailCard
      firstLine={`${t('Base:office')} ${office.name}`}
      secondLine={[office.city, office.address].filter(Boolean).join(' - ')}
      onPress={() => moveTo('office')}
    />
    <DetailCard
      firstLine={withCapital(dayjs(day.date).format('dddd DD MMMM'))}
      onPress={() => moveTo('calendar')}
    />
    {attentionType ? (
      <DetailCard firstLine={withCapital(attentionType)} onPress={() => moveTo('attentionType')} />
    ) : null}
    <DetailCard secondLine={`${slot.begins_at} - ${slot.ends_at}`} onPress={() => moveTo('timeSlots')} />
    <QVButton
      colorTheme="primary"
      Icon="IconCheck"
      size="large"
      style={{ root: styles.confirm }}
      onPress={confirmTurn}
    >
      {t('Turns:confirmTurnButton')}
    </QVButton>
  </View>
)

const styles = StyleSheet.create({
  section: { gap: 12 },
  detail: { borderRadius: 8 },
  touchable: { justifyContent: 'center', minHeight: 48, padding: 12, borderRadius: 8 },
  confirm: { alignSelf: 'flex-end', marginTop: 8 },
})
