import { useNavigation } from '@react-navigation/native'
import { View } from 'react-native'

import { QVButton, QVIcon, QVLabel } from '@kit'

/** Stands for a screen that the app doesn't have yet, so that no way leads to an empty page. */
export function PendingScreen() {
  const navigation = useNavigation()

  return (
    <View style={{ flex: 1, alignItems: 'center', justifyContent: 'center', gap: 16, padding: 32 }}>
      <QVIcon name="IconTool" size={48} colorTheme="accent" />
      <QVLabel variant="subtitle1" weight="semibold" style={{ textAlign: 'center' }}>
        Estamos preparando esta sección
      </QVLabel>
      <QVLabel colorTheme="gray" style={{ textAlign: 'center' }}>
        Muy pronto vas a poder usarla desde la app.
      </QVLabel>
      {navigation.canGoBack() && <QVButton onPress={() => navigation.goBack()}>Volver</QVButton>}
    </View>
  )
}
