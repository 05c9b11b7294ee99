import { StyleSheet, View } from 'react-native'

import { t } from '@app/i18n'
import { QVButton, QVLabel } from '@kit'

type Props = {
  name: string
  /** Back to the categories, where there are several. */
  onChange?: () => void
}

/** Over what can be filed: the category that it belongs to. */
export const ChosenCategory = ({ name, onChange }: Props) => (
  <View style={styles.row}>
    <QVLabel colorTheme="gray" style={styles.name}>
      {`${t('CustomerSupport:categoriesTitle')}: ${name}`}
    </QVLabel>
    {onChange ? (
      <QVButton variant="text" onPress={onChange}>
        {t('ContactData:change')}
      </QVButton>
    ) : null}
  </View>
)

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: 44 },
  name: { flex: 1 },
})
