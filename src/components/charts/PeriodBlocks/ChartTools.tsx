/*
 * Shows up to two buttons and the dialog that each of them opens. A single state names the open
 * dialog, so the two cannot be open together. The settings themselves belong to the caller: they
 * come in as a value, and an accepted choice goes back through the callback.
 */
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'

import { t } from '@app/i18n'
import type { Granularity } from '@app/services/consumptionTypes'

import { Action } from '../GranularityToggle'
import { getModalSettingsOptions } from '../smartHistory'
import { InfoModal, type LegendEntry, SettingsModal } from './modals'

type Props = {
  granularity: Granularity
  /** What can be shown besides the bars. */
  options?: { label: string; value: string }[]
  /**
   * Without entries the info button is left out.
   */
  legend: LegendEntry[]
  /** What the chart shows besides its bars. */
  settings: string[]
  /**
   * Gets the whole new list, not the single change.
   */
  onChangeSettings: (settings: string[]) => void
}

/** The buttons below a chart: what it shows besides its bars, and what its colours stand for. */
export function ChartTools({
  granularity,
  options = getModalSettingsOptions(granularity),
  legend,
  settings,
  onChangeSettings,
}: Props) {
  // Undefined means that neither dialog is open.
  const [openModal, setOpenModal] = useState<'info' | 'settings'>()
  const close = () => setOpenModal(undefined)

  return (
    <View style={styles.row}>
      {options.length > 0 ? (
        <Action
          accessibilityLabel={t('Graphics:settingsModalTitle')}
          Icon="IconAdjustmentsHorizontal"
          onPress={() => setOpenModal('settings')}
        />
      ) : null}
      {legend.length > 0 ? (
        <Action
          accessibilityLabel={t('Graphics:infoModalTitle')}
          Icon="IconInfoCircle"
          onPress={() => setOpenModal('info')}
        />
      ) : null}
      <InfoModal open={openModal === 'info'} options={legend} onClose={close} />
      <SettingsModal
        open={openModal === 'settings'}
        options={options}
        value={settings}
        onAccept={(chosen) => {
          // SettingsModal does not close itself on accepting, so the choice is handed over and the
          // dialog closed here.
          onChangeSettings(chosen)
          close()
        }}
        onClose={close}
      />
    </View>
  )
}

const styles = StyleSheet.create({ row: { flexDirection: 'row' } })
