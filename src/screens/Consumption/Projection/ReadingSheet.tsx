/*
 * Shows the last reading of the meter and a form for the new one. The meter's data is read from
 * the store, and the parent screen is the one that requests it and decides when the sheet is
 * visible.
 */
import { StyleSheet, View } from 'react-native'

import { LastReading, ReadingForm } from '@app/components/meterReading'
import { t } from '@app/i18n'
import type { RecordToRead } from '@app/services/consumptionTypes'
import { useAppSelector } from '@app/store/hooks'
import { QVBottomSheet, QVLabel, QVLoading } from '@kit'

type Props = {
  visible: boolean
  onClose: () => void
  /**
   * Gets the record along with the new number, because the parent needs the previous reading and
   * its date from it. The form's text is parsed in base 10, so "00420" arrives as 420.
   */
  onRead: (record: RecordToRead, reading: number) => void
}

/** Asks for what the meter shows now. */
export function ReadingSheet({ visible, onClose, onRead }: Props) {
  const { meterInfo, meterInfoLoading } = useAppSelector((state) => state.consumption)
  // Just the first record is asked for. Without one the form is left out.
  const record = meterInfo.meter?.records_to_read?.[0]
  return (
    <QVBottomSheet
      adjustableHeight
      scrolleable
      title={t('ProjectionHistory:title')}
      visible={visible}
      onClose={onClose}
    >
      <QVLoading loading={meterInfoLoading}>
        <View style={styles.content}>
          <QVLabel colorTheme="gray">{t('ProjectionHistory:subtitle')}</QVLabel>
          <LastReading record={record} />
          {record ? (
            <ReadingForm
              record={record}
              onSubmit={({ meterReading = '' }) => onRead(record, Number.parseInt(meterReading, 10))}
            />
          ) : null}
        </View>
      </QVLoading>
    </QVBottomSheet>
  )
}

const styles = StyleSheet.create({ content: { gap: 16, paddingBottom: 16 } })
