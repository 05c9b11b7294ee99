/*
 * Shows the chosen appointment for a last look before it is confirmed. `getRows` turns the choices
 * into rows, each tagged with the part it came from. Pressing a row passes that part to `moveTo`,
 * and the button calls `confirmTurn`. Nothing is stored or sent here; both are the parent's work.
 */
import dayjs from 'dayjs'
import { StyleSheet, View } from 'react-native'

import { SummaryRow } from '@app/components/SummaryRow'
import { t } from '@app/i18n'
import type { OfficeWithTurns, WorkingDay } from '@app/services/officesService'
import type { TurnProcedure, WorkingDaySlot } from '@app/services/turnsService'
import { withCapital } from '@common/text'
import { QVButton, QVLabel, SeparatorBar, Surface } from '@kit'

/**
 * The steps that `moveTo` can name. `confirmation` gets no row below, being the step that this
 * card shows.
 */
export type Part = 'procedure' | 'office' | 'attentionType' | 'calendar' | 'timeSlots' | 'confirmation'

/**
 * Only the kind of attention may be missing; the other choices must be made before the card can be
 * drawn.
 */
type Turn = {
  procedure: TurnProcedure
  office: OfficeWithTurns
  attentionType?: string
  day: WorkingDay
  slot: WorkingDaySlot
}

/**
 * `part` is both the row's key and its way back, so a part may have one row at most. Empty lines
 * are dropped when the row is drawn.
 */
type Row = { part: Part; label: string; lines: (string | undefined)[] }

/**
 * City and address are filtered before joining, so an office with only a city shows no stray dash.
 * Without a kind of attention its row is left out altogether. In the date format `[de]` is in
 * brackets because dayjs would otherwise read the `d` as a weekday number.
 */
const getRows = ({ attentionType, day, office, procedure, slot }: Turn): Row[] => [
  { part: 'procedure', label: t('Turns:procedure'), lines: [procedure.label] },
  {
    part: 'office',
    label: t('Base:office'),
    lines: [office.name, [office.city, office.address].filter(Boolean).join(' - ')],
  },
  ...(attentionType
    ? [
        {
          part: 'attentionType' as const,
          label: t('Turns:attentionType'),
          lines: [withCapital(attentionType)],
        },
      ]
    : []),
  {
    part: 'calendar',
    label: t('Turns:date'),
    lines: [withCapital(dayjs(day.date).format('dddd D [de] MMMM'))],
  },
  { part: 'timeSlots', label: t('Turns:time'), lines: [`${slot.begins_at} - ${slot.ends_at}`] },
]

type Props = Turn & {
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
    <Surface elevation={1} style={styles.card}>
      {getRows({ attentionType, day, office, procedure, slot }).map(({ label, lines, part }) => (
        <SummaryRow key={part} icon="IconPencil" label={label} onPress={() => moveTo(part)}>
          {lines.filter(Boolean).map((line) => (
            <QVLabel key={line}>{line}</QVLabel>
          ))}
        </SummaryRow>
      ))}
    </Surface>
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
  card: { paddingHorizontal: 16, borderRadius: 12 },
  confirm: { alignSelf: 'flex-end', marginTop: 8 },
})
