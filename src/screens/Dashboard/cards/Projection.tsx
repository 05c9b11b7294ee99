/*
 * Draws a card with one row, a picture beside a label, that navigates to the consumption
 * projection when pressed. It reads nothing from the store and passes no parameters with the
 * navigation.
 */
import { useNavigation } from '@react-navigation/native'
import { StyleSheet, View } from 'react-native'

import { QVAsset } from '@app/components/QVAsset'
import { t } from '@app/i18n'
import type { AppNavigation } from '@app/navigation/params'
import { ROUTES } from '@app/navigation/routes'
import { QVLabel, Surface } from '@kit'

import { LinkRow } from './LinkRow'

const PICTURE_SIZE = 40

/** Leads to what the customer is going to consume. */
export function Projection() {
  const navigation = useNavigation<AppNavigation>()
  return (
    <Surface style={styles.card}>
      <LinkRow onPress={() => navigation.navigate(ROUTES.ConsumptionProjection)}>
        <View style={styles.row}>
          <QVAsset height={PICTURE_SIZE} name="asset-Dashboard-default-projectedcons" width={PICTURE_SIZE} />
          <QVLabel style={styles.label} variant="subtitle1" weight="semibold">
            {t('ConsumptionProjection:consumptionProjection')}
          </QVLabel>
        </View>
      </LinkRow>
    </Surface>
  )
}

/**
 * The label's flex of 1 gives it the width that the 40-point picture and the 16-point gap leave,
 * so a long translation wraps instead of running out of the row.
 */
const styles = StyleSheet.create({
  card: { borderRadius: 8 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 16 },
  label: { flex: 1 },
})
