import { StyleSheet, View } from 'react-native'

import { QVAsset } from '@app/components/QVAsset'
import { QVLabel } from '@kit'

const ICON_SIZE = 48

export type ConsumptionItemData = {
  id: number
  /** The name of a picture. */
  Icon: string
  /** Already written as it is to be read. */
  value: string
  label: string
  unit: string
}

/** One of the consumptions that are compared. */
export function ConsumptionItem({ item: { Icon, label, unit, value } }: { item: ConsumptionItemData }) {
  return (
    <View style={styles.row}>
      <QVAsset height={ICON_SIZE} name={Icon} width={ICON_SIZE} />
      <View style={styles.texts}>
        <QVLabel variant="title3" weight="bold">
          {value} <QVLabel variant="subtitle1">{unit}</QVLabel>
        </QVLabel>
        <QVLabel colorTheme="gray" variant="small">
          {label}
        </QVLabel>
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 16 },
  texts: { flex: 1 },
})
