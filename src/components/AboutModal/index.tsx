/*
 * Shows a modal with the app's version and two buttons that open the privacy policy and the legal
 * warning in a browser. It keeps no state: the parent decides on its visibility, and opening a
 * page does not close it.
 */
import { Image, StyleSheet, View } from 'react-native'
import { QVButton, QVLabel, QVModal } from '@kit'

import { t } from '@app/i18n'
import { APP_VERSION, LEGAL_WARNING_URL, openBrowser, PRIVACY_POLICY_URL } from '@app/services/appInformation'

/**
 * The callback serves both the button and the modal's own request to close. It has to make the
 * parent turn visible off, as nothing here does.
 */
type Props = { visible: boolean; onCloseSuccessModal: () => void }

/** The app's version, and the distributor's legal pages. */
export function AboutModal({ visible, onCloseSuccessModal }: Props) {
  // Returns a handler instead of opening at once, so it can be called while rendering.
  const open = (url: string) => () => {
    // A failed opening is dropped: the modal stays as it is, and no rejection is left unhandled.
    openBrowser(url).catch(() => undefined)
  }
  return (
    <QVModal
      visible={visible}
      onRequestClose={onCloseSuccessModal}
      backgroundImg={require('@app/assets/Drawer/DrawerMenu/kalvex_background_img.png')}
      backgroundStyles={styles.background}
      acceptButton={{ text: t('AboutModal:back'), onPress: onCloseSuccessModal }}
      hideSeparatorBar
    >
      <View style={styles.body}>
        <Image
          resizeMode="contain"
          source={require('@app/assets/Drawer/AboutModal/kalvexdigital.png')}
          style={styles.logo}
        />
        <QVLabel colorTheme="light" shade="01">
          {t('AboutModal:version', { appVersion: APP_VERSION })}
        </QVLabel>
        <QVButton variant="text" colorTheme="negative" onPress={open(PRIVACY_POLICY_URL)}>
          {t('AboutModal:privacyPolicy')}
        </QVButton>
        <QVButton variant="text" colorTheme="negative" onPress={open(LEGAL_WARNING_URL)}>
          {t('AboutModal:legalWarning')}
        </QVButton>
      </View>
    </QVModal>
  )
}

const styles = StyleSheet.create({
  background: { position: 'absolute', top: 0, left: 0, width: '100%', height: '100%', borderRadius: 15 },
  body: { alignItems: 'center', gap: 12 },
  logo: { height: 35, width: '80%' },
})
