/*
 * Offers the remembered account as a card to press. A provider with its own sign-in action is
 * started straight from the card; otherwise the parent is asked to reveal the form, and the
 * password field then appears below. The parent owns showForm and the stored user, so this
 * component keeps no state.
 */
import { StyleSheet, View } from 'react-native'

import { QVLabel, Surface, Touchable } from '@kit'

import { KnownPasswordField } from '@app/components/auth/fields'
import { ProviderLogo } from '@app/components/auth/ProviderLogo'
import { findProvider } from '@app/components/auth/providers'
import { TextLink } from '@app/components/auth/TextLink'
import { t } from '@app/i18n'
import type { RememberedUser } from '@app/services/authTypes'
import { useAppDispatch } from '@app/store/hooks'

type Props = {
  user: RememberedUser
  /** The customer goes on with this e-mail: only the password is missing. */
  showForm: boolean
  /**
   * Called when the card is pressed and the provider has no signIn of its own; the parent answers
   * by setting showForm.
   */
  showLoginForm: () => void
  /**
   * Reached through the link for another e-mail, which is there only while the provider has no
   * code and the form is still hidden.
   */
  deleteStoredUser: () => void
}

/** Goes on as the last customer of this device, or as somebody else. */
export function RememberedUserCard({ user, showForm, showLoginForm, deleteStoredUser }: Props) {
  const dispatch = useAppDispatch()
  const provider = findProvider(user.provider)

  const goOn = () => {
    // The presence of signIn decides, not the provider's code.
    if (provider.signIn) void dispatch(provider.signIn())
    else showLoginForm()
  }

  return (
    <View style={styles.column}>
      <Surface elevation={1} style={styles.card}>
        <Touchable onPress={goOn} style={styles.row} testID="Login.storedUser">
          <ProviderLogo provider={provider} size={28} />
          <View style={styles.texts}>
            <QVLabel variant="subtitle1" weight="medium">
              {t('Login:loginWith', { socialMedia: provider.accountName })}
            </QVLabel>
            <QVLabel colorTheme="gray" numberOfLines={1} variant="small">
              {user.email}
            </QVLabel>
          </View>
        </Touchable>
      </Surface>
      {!provider.code && !showForm ? (
        <TextLink dataTestId="Login.anotherEmail" onPress={deleteStoredUser}>
          {t('Auth:continueWithAnotherEmail')}
        </TextLink>
      ) : null}
      {showForm ? <KnownPasswordField /> : null}
    </View>
  )
}

const styles = StyleSheet.create({
  column: { gap: 16 },
  card: { borderRadius: 12 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 16, padding: 16, borderRadius: 12 },
  texts: { flex: 1, gap: 2 },
})
