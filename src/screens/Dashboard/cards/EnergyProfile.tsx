/*
 * Draws a card with one row that opens the consumption simulator. The account's permission is read
 * from the store and decides what a press does: it navigates, or it sets the local flag that shows
 * the restriction modal. The row looks the same either way, so a user without access learns of it
 * on pressing.
 */
import { useNavigation } from '@react-navigation/native'
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'

import { RestrictionModal } from '@app/components/RestrictionModal'
import { t } from '@app/i18n'
import type { AppNavigation } from '@app/navigation/params'
import { ROUTES } from '@app/navigation/routes'
import { analyticsEvents, eventMultitracking, GOOGLE_ANALYTICS } from '@app/services/analytics'
import { useAppSelector } from '@app/store/hooks'
import { handleLabel } from '@common/collections'
import { QVLabel, SeparatorBar, Surface } from '@kit'

import { LinkRow } from './LinkRow'

const SIMULATOR_ACCESS = 'Acceso inicial simulador'

/** Leads to the tools about the customer's energy: the consumption simulator. */
export function EnergyProfile() {
  const navigation = useNavigation<AppNavigation>()
  // Access needs an explicit true: with no current account, or without the field, the simulator
  // stays closed.
  const canViewSimulator = useAppSelector(
    (state) => state.account.currentAccount?.can_view_simulator === true,
  )
  const [isRestricted, setIsRestricted] = useState(false)

  const openSimulator = () => {
    // Sent before the permission is checked, so that refused attempts are tracked too; the label
    // is built from the permission as well as the name.
    eventMultitracking(analyticsEvents.CONSUMPTION_SIMULATOR, {
      [GOOGLE_ANALYTICS]: { label: handleLabel(SIMULATOR_ACCESS, canViewSimulator) },
    })
    if (canViewSimulator) navigation.navigate(ROUTES.ConsumptionSimulator)
    else setIsRestricted(true)
  }

  return (
    <Surface style={styles.card}>
      <QVLabel style={styles.title} variant="subtitle1" weight="semibold">
        {t('EnergyProfile:dashboardTitle')}
      </QVLabel>
      <SeparatorBar />
      <LinkRow onPress={openSimulator}>
        <View style={styles.texts}>
          <QVLabel variant="subtitle1" weight="semibold">
            {t('EnergyProfile:simulatorTitle')}
          </QVLabel>
          <QVLabel weight="light">{t('EnergyProfile:simulatorSubtitle')}</QVLabel>
        </View>
      </LinkRow>
      <RestrictionModal visible={isRestricted} onRequestClose={() => setIsRestricted(false)} />
    </Surface>
  )
}

/**
 * The card has no padding of its own, so the title brings it and the separator can span the full
 * width.
 */
const styles = StyleSheet.create({
  card: { borderRadius: 8 },
  title: { padding: 16 },
  texts: { gap: 4 },
})
