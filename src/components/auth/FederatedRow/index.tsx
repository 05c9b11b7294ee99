/*
 * Draws a row of round buttons, one for each provider that is supported on this device and isn't
 * the remembered user's own. A press reports to analytics and starts that provider's sign-in
 * through the store. The current route decides whether the press counts as a login or a
 * registration, and the ids from useFlowIds go along with the events.
 */
import { StyleSheet, View } from 'react-native'

import { Surface, Touchable } from '@kit'

import { AppColors } from '@app/components/theme/colors'
import { navigationRef } from '@app/navigation/navigationRef'
import { ROUTES } from '@app/navigation/routes'
import {
  analyticsEvents,
  authEvents,
  eventMultitracking,
  generateDataForOrvelEvent,
  LOGIN,
  mergeObjects,
  PREFERENCIA_DE,
} from '@app/services/analytics'
import type { RememberedUser } from '@app/services/authTypes'
import { useAppDispatch } from '@app/store/hooks'

import { ProviderLogo } from '../ProviderLogo'
import { type Provider, providers } from '../providers'
import { useFlowIds } from '../useFlowIds'

/**
 * Width and height of the button; half of it, 26, is the radius that makes a circle.
 */
const SIZE = 52

/** The providers with which a customer can go on, without the one that has a card of its own on the screen. */
export function FederatedRow({ user }: { user?: RememberedUser | null }) {
  const { flowId, flowUserId, userId } = useFlowIds()
  const dispatch = useAppDispatch()
  // Without a user, or with one whose provider is empty, nothing is filtered out by code, since
  // each listed provider has one. With 'google_oauth2' the Google button goes.
  const offered = providers.filter(({ code, isSupported }) => isSupported() && code !== user?.provider)

  const press = ({ label, signIn }: Provider) => {
    // Read now: while the sign-in runs there may be no route.
    const isLogin = navigationRef.getCurrentRoute()?.name === ROUTES.Login
    if (isLogin) {
      const name = `${PREFERENCIA_DE} ${LOGIN}`
      eventMultitracking(analyticsEvents.INTENCION_DE_AUTH, {
        mixpanel: { name, Provider: label },
        orvel: mergeObjects(
          { data: { provider: label.toLowerCase() }, event_type: name },
          generateDataForOrvelEvent(flowId, userId, flowUserId),
        ),
      })
    }
    // Not awaited: the event below reports the press, whatever comes of the sign-in.
    if (signIn) void dispatch(signIn())
    const event = isLogin ? analyticsEvents.LOGIN : analyticsEvents.REGISTRACION
    // The ids go in another order here than into generateDataForOrvelEvent above.
    authEvents(label, event, {}, flowId, flowUserId, userId)
  }

  if (offered.length === 0) return null
  return (
    <View style={styles.row}>
      {offered.map((provider) => (
        <Surface elevation={1} key={provider.name} style={styles.circle}>
          <Touchable
            accessibilityLabel={provider.label}
            onPress={() => press(provider)}
            style={styles.button}
            testID={`federated.${provider.name}`}
          >
            <ProviderLogo provider={provider} size={26} />
          </Touchable>
        </Surface>
      ))}
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'space-evenly', paddingVertical: 8 },
  circle: { borderRadius: SIZE / 2, backgroundColor: AppColors.white },
  button: {
    width: SIZE,
    height: SIZE,
    borderRadius: SIZE / 2,
    alignItems: 'center',
    justifyContent: 'center',
  },
})
