/*
 * Shows the drawing and the name of the plug that belongs to the chosen socket. Either is left out
 * when it isn't known, while the instruction to connect stays.
 */
import { createElement } from 'react'
import { StyleSheet, View } from 'react-native'

import { getIcon } from '@app/components/charging/connectors'
import { AppColors } from '@app/components/theme/colors'
import { t } from '@app/i18n'
import type { ChargerSocket } from '@app/services/locationsService'
import { QVLabel } from '@kit'

const SIZE = 160

/** At the charger the right plug is found by its look sooner than by its name. */
export function ConnectionStep({ socket }: { socket: ChargerSocket | null }) {
  // The first connector stands for the socket. Without a socket, or with an empty list, it is
  // undefined and no name is shown.
  const [connector] = socket?.connectors ?? []
  // Held in a lower-case variable, which JSX would take for the name of a built-in element; hence
  // `createElement`.
  const drawing = getIcon(connector?.code)
  return (
    <View style={styles.step}>
      {drawing
        ? createElement(drawing, { color: AppColors.actionAccent05, height: SIZE, width: SIZE })
        : null}
      <QVLabel style={styles.text} variant="title3" weight="medium">
        {t('ChargingLocations:ChargeWorkflow:connectionStepTitle')}
      </QVLabel>
      {connector ? <QVLabel colorTheme="gray">{connector.type}</QVLabel> : null}
    </View>
  )
}

const styles = StyleSheet.create({ step: { alignItems: 'center', gap: 16 }, text: { textAlign: 'center' } })
