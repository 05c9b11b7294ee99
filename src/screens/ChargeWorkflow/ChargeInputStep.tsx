/*
 * Shows the field for the energy in kWh, with the socket's rate and the estimated time below it.
 * The parent holds the text and derives `energyWh` from it; an edit goes up through `onChange` if
 * it passes the check, and comes back as props.
 */
import { StyleSheet, View } from 'react-native'

import { getRate, getTime } from '@app/components/charging/rates'
import { AppColors } from '@app/components/theme/colors'
import { t } from '@app/i18n'
import type { ChargerSocket } from '@app/services/locationsService'
import { QVIcon, QVLabel, QVTextInput } from '@kit'

import { normalizeEnergy } from './energy'

type Props = {
  socket: ChargerSocket
  /** In kWh, as it was typed: rewritten from the number, "1," would lose its mark and become 15 with the next 5. */
  text: string
  /**
   * Derived from `text` by the parent: "12,5" arrives as 12500.
   */
  energyWh: number
  onChange: (text: string) => void
}

/** How much to charge, and how long that takes. */
export function ChargeInputStep({ socket, text, energyWh, onChange }: Props) {
  // An empty estimate hides the whole line, clock included.
  const time = getTime(socket.power, energyWh)
  return (
    <View style={[styles.panel, { backgroundColor: AppColors.light03 }]}>
      <QVTextInput
        accessibilityLabel={t('ChargingLocations:ChargeWorkflow:chargeInputStepTitle')}
        style={{ input: styles.digits }}
        suffix="kWh"
        type="numeric"
        value={text}
        version="V1"
        onChange={(next) => {
          // A cleared field may come as nothing and is turned into an empty text, which counts as
          // 0 and is accepted; that is why the result is compared with `undefined` and not tested
          // for truth. With a `max_energy` of 22000, "22" goes up, while "22.001" is dropped and
          // the former text remains the value.
          const typed = String(next ?? '').trim()
          if (normalizeEnergy(typed, socket.max_energy) !== undefined) onChange(typed)
        }}
      />
      <QVLabel colorTheme="gray" variant="small">
        {getRate(socket.rates)}
      </QVLabel>
      {time ? (
        <View style={styles.time}>
          <QVIcon colorTheme="gray" name="IconClock" size={16} />
          <QVLabel withMarkdown colorTheme="gray" variant="small">
            {t('ChargingLocations:ChargeWorkflow:chargeInputStepEstimation', { time })}
          </QVLabel>
        </View>
      ) : null}
    </View>
  )
}

const styles = StyleSheet.create({
  panel: { gap: 24, padding: 24, borderRadius: 8 },
  digits: { fontSize: 30 },
  time: { flexDirection: 'row', alignItems: 'center', gap: 8 },
})
