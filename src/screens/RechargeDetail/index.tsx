/*
 * Shows a recharge received through the navigation parameters as a column of titles and values,
 * leaving the choice and wording of the rows to formatData.
 */
import { ScrollView, StyleSheet, View } from 'react-native'

import { formatData } from '@app/components/recharges/rows'
import type { ScreenProps } from '@app/navigation/params'
import type { Recharge } from '@app/services/payments/types'
import { QVLabel } from '@kit'

/**
 * Merges this route into the app's shared parameter map, which is what gives the screen its typed
 * props.
 */
declare module '@app/navigation/params' {
  interface RouteParams {
    RechargeDetail: { rechargeItem: Recharge }
  }
}

/** One recharge, with the codes that its meter takes. */
export function RechargeDetail({ route }: ScreenProps<'RechargeDetail'>) {
  // Title and value are grouped as one accessible element, so a screen reader announces them
  // together, while the value can still be selected and copied.
  return (
    <ScrollView contentContainerStyle={styles.rows}>
      {formatData(route.params.rechargeItem).map(({ id, title, value }) => (
        <View key={id} accessible>
          <QVLabel colorTheme="gray" weight="medium">
            {title}
          </QVLabel>
          <QVLabel selectable>{value}</QVLabel>
        </View>
      ))}
    </ScrollView>
  )
}

const styles = StyleSheet.create({ rows: { gap: 16, paddingBottom: 24, paddingHorizontal: 24 } })
