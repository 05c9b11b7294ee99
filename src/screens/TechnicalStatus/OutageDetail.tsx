/*
 * Lays out the details of one outage: the time of the last update, the expected return of the
 * supply with a reload button, a tracker of repair stages, and any further facts. It holds no
 * state; what it shows is derived from the outage on each render, and reloading is left to the
 * caller's onReload. A missing outage is allowed, and the parts that depend on it then fall back
 * to default text, an empty tracker or nothing.
 */
import { StyleSheet, View } from 'react-native'

import { writeDate } from '@app/components/calendarDates'
import { AppColors } from '@app/components/theme/colors'
import { t } from '@app/i18n'
import type { Outage } from '@app/services/accountTypes'
import { QVButton, QVLabel, QVTracker } from '@kit'

import { tellMoment } from './outage'

type Props = { outage?: Outage; onReload: () => void }

/** When the supply comes back, and the stages that the repair goes through. */
export function OutageDetail({ outage, onReload }: Props) {
  // The empty object lets the destructuring work without an outage. The list of facts then
  // defaults to empty, which leaves out its whole section, heading included.
  const { additional_information = [], last_update_at, status_detail } = outage ?? {}
  const stages = status_detail?.status_historic ?? []
  // Only the hour and minutes are shown. A falsy result drops the label, so no heading appears
  // without an hour.
  const updatedAt = writeDate(last_update_at, 'HH:mm')

  // The tracker's current step is the position of the stage whose status equals the current one:
  // with stages A, B, C and status B it is 1. It is -1 when none matches, as with an empty
  // history.
  return (
    <View style={styles.content}>
      {updatedAt ? (
        <QVLabel colorTheme="gray" variant="small">
          {t('TechnicalStatus:lastUpdate', { hour: updatedAt })}
        </QVLabel>
      ) : null}
      <View style={[styles.completion, { backgroundColor: AppColors.light02 }]}>
        <View style={styles.texts}>
          <QVLabel colorTheme="gray" variant="xsmall" weight="medium">
            {t('TechnicalStatus:estimatedNormalization')}
          </QVLabel>
          <QVLabel weight="medium">
            {tellMoment(outage?.completion_at) || t('TechnicalStatus:panelDefaultCompletion')}
          </QVLabel>
        </View>
        <QVButton
          accessibilityLabel={t('WithoutData:update')}
          colorTheme="neutral"
          Icon="IconReload"
          variant="text"
          onPress={onReload}
        />
      </View>
      <QVTracker
        currentStep={stages.findIndex(({ status }) => status === status_detail?.status)}
        mode="flat"
        style={{ container: { padding: 0 } }}
        steps={stages.map(({ status_description }, id) => ({ id, title: status_description ?? '' }))}
        title={t('TechnicalStatus:outageTrackerTitle')}
      />
      {additional_information.length > 0 ? (
        <View style={styles.facts}>
          <QVLabel colorTheme="gray" variant="xsmall" weight="medium">
            {t('TechnicalStatus:information')}
          </QVLabel>
          {additional_information.map(({ key, label, value }) => (
            <View key={key} style={styles.fact}>
              <QVLabel colorTheme="gray">{label}</QVLabel>
              <QVLabel style={styles.value}>{value}</QVLabel>
            </View>
          ))}
        </View>
      ) : null}
    </View>
  )
}

const styles = StyleSheet.create({
  content: { gap: 16, paddingBottom: 24 },
  completion: { flexDirection: 'row', alignItems: 'center', padding: 16, borderRadius: 8 },
  texts: { flex: 1, gap: 4 },
  facts: { gap: 8 },
  fact: { flexDirection: 'row', justifyContent: 'space-between', gap: 16 },
  value: { flexShrink: 1, textAlign: 'right' },
})
