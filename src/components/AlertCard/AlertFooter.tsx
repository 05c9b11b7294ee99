import { useNavigation } from '@react-navigation/native'
import { StyleSheet, View } from 'react-native'

import { t } from '@app/i18n'
import type { AnyNavigation } from '@app/navigation/params'
import { ROUTES } from '@app/navigation/routes'
import { QVButton, QVLabel } from '@kit'

type Props = {
  /** How many alerts the account has. */
  alerts: number
}

/** Tells that there are more alerts than the one shown, and leads to all of them. */
export function AlertFooter({ alerts }: Props) {
  const navigation = useNavigation<AnyNavigation>()
  return (
    <View style={styles.footer}>
      <QVLabel colorTheme="light" variant="small" style={styles.text}>
        {t('AccountAlerts:pendingAlerts', { alerts })}
      </QVLabel>
      <QVButton
        variant="text"
        colorTheme="negative"
        onPress={() => navigation.navigate(ROUTES.Notifications, { initialRoute: t('App:Alerts') })}
      >
        {t('AccountAlerts:viewAlerts')}
      </QVButton>
    </View>
  )
}

const styles = StyleSheet.create({
  footer: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  text: { flexShrink: 1 },
})
