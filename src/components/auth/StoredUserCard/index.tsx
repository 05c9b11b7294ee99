/*
 * Draws the remembered customer as a card that can be pressed. A press starts the provider's
 * sign-in where there is one; else it calls showLoginForm, and the parent answers by setting
 * showForm. The card then changes its colours and texts, and a password field appears below it.
 * The component keeps no state of its own.
 */
import { StyleSheet, View } from 'react-native'

import { QVIcon, QVLabel, Surface, Touchable } from '@kit'

import { AppColors } from '@app/components/theme/colors'
import { UtilityConfiguration } from '@app/config'
import { t } from '@app/i18n'
import {
  analyticsEvents,
  eventMultitracking,
  generateDataForOrvelEvent,
  LOGIN,
  mergeObjects,
  PREFERENCIA_DE,
} from '@app/services/analytics'
import type { RememberedUser } from '@app/services/authTypes'
import { useAppDispatch } from '@app/store/hooks'

import { KnownPasswordField } from '../fields'
import { ProviderLogo } from '../ProviderLogo'
import { findProvider, lastLoginText } from '../providers'
import { useFlowIds } from '../useFlowIds'

type Props = {
  user: RememberedUser
  /** The customer chose this user; what is still asked for is the password. */
  showForm?: boolean
  /** Pressed for a customer who signs in with e-mail. */
  showLoginForm: () => void
}

/** The last customer of this device, one touch away. */
export function StoredUser({ user, showForm = false, showLoginForm }: Props) {
  const { flowId, flowUserId, userId } = useFlowIds()
  const dispatch = useAppDispatch()
  // A user without a provider code gets the e-mail entry, which has a logo and label but no
  // signIn.
  const provider = findProvider(user.provider)

  const press = () => {
    // The intention is reported on the first choice only; with the password field open, another
    // press sends no second event.
    if (!showForm) {
      const name = `${PREFERENCIA_DE} ${LOGIN}`
      const lastSession = t('Auth:lastSession')
      // The two services get different values: Mixpanel the last-session text, with the e-mail
      // label before it if the user has an address; Orvel the provider code in lower case, such as
      // 'facebook', or the e-mail label if there is no code.
      eventMultitracking(analyticsEvents.INTENCION_DE_AUTH, {
        mixpanel: { name, Provider: user.email ? `${t('Auth:email')}:${lastSession}` : lastSession },
        orvel: mergeObjects(
          { data: { provider: (user.provider || t('Auth:email')).toLowerCase() }, event_type: name },
          generateDataForOrvelEvent(flowId, userId, flowUserId),
        ),
      })
    }
    if (provider.signIn) void dispatch(provider.signIn())
    else showLoginForm()
  }

  // The two lines swap roles: closed, the e-mail stands second under the reminder; open, it moves
  // up and the last way of signing in stands below it.
  return (
    <View style={styles.column}>
      <Surface
        elevation={0}
        style={[
          styles.card,
          { borderColor: AppColors.light04 },
          showForm && { backgroundColor: AppColors.actionAccent01, borderColor: AppColors.actionAccent04 },
        ]}
      >
        <Touchable onPress={press} style={styles.row} testID="AuthWelcome.storedUser.button">
          <ProviderLogo provider={provider} size={28} />
          <View style={styles.texts}>
            <QVLabel colorTheme="dark" numberOfLines={1} weight="medium">
              {showForm ? user.email : t('UnifiedAuth:rememberLastLogin')}
            </QVLabel>
            <QVLabel colorTheme="gray" numberOfLines={1} variant="small">
              {showForm ? lastLoginText(provider) : user.email}
            </QVLabel>
          </View>
          {showForm ? null : <QVIcon colorTheme="gray" name="IconChevronRight" size={24} />}
        </Touchable>
      </Surface>
      {showForm ? (
        <KnownPasswordField
          dataTestId="unifiedAuth.passwordField"
          withHints={UtilityConfiguration.passwordValidations.passwordValidationHints.enabled}
        />
      ) : null}
    </View>
  )
}

const styles = StyleSheet.create({
  column: { gap: 24 },
  card: { borderRadius: 8, borderWidth: 1 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 16, padding: 16, borderRadius: 8 },
  texts: { flex: 1, gap: 2 },
})
