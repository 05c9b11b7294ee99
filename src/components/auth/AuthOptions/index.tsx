/*
 * Shows the sign-in providers as a row or column, with the rest in a drawer that opens from
 * "more". `offeredProviders` filters and sorts them, `optionsLayout` turns their number into how
 * many to show and in which shape, and each is drawn as a `FedButton`. Row and drawer share
 * `press`, which records the events, closes the drawer and dispatches the provider's own `signIn`.
 * Whether the drawer is open is the only state kept here.
 */
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'

import { QVDetailDrawer } from '@kit/QVDetailDrawer'

import { UtilityConfiguration } from '@app/config'
import { t } from '@app/i18n'
import { type RouteName, ROUTES } from '@app/navigation/routes'
import { ACTION_MAPPER, analyticsEvents, authEvents, eventMultitracking } from '@app/services/analytics'
import type { RememberedUser } from '@app/services/authTypes'
import { useAppDispatch } from '@app/store/hooks'
import { capitalize } from '@common/text'

import { type Provider, providers } from '../providers'
import { useFlowIds } from '../useFlowIds'
import { FedButton, type Option } from './FedButton'
import { optionsLayout } from './layout'

/** The providers on offer, in the configured order. */
export function offeredProviders(without?: RememberedUser | null): Provider[] {
  // A provider's configured section may carry an order, which beats the built-in one; because of
  // `||`, an order of 0 counts as not set, just like null or no section.
  const configured = UtilityConfiguration.auth.federatedProviders
  const sections = new Map<string, { order?: number | null }>(Object.entries(configured))
  const orderOf = ({ name, order }: Provider) => sections.get(name)?.order || order
  // `filter` makes a new array, so the sort doesn't disturb the shared `providers`.
  return providers
    .filter(({ code, isSupported }) => isSupported() && code !== without?.provider)
    .sort((one, other) => orderOf(one) - orderOf(other))
}

type Props = {
  /** The view that shows the options, for analytics. */
  screen: RouteName
  /** Their customer has a card of their own beside the options. */
  user?: RememberedUser | null
  /** Leads to e-mail and password where the view doesn't ask for them itself. */
  goToSignIn?: () => void
}

/** The ways to sign in or up beside e-mail and password. */
export function AuthOptions({ screen, user, goToSignIn }: Props) {
  const [isOpen, setIsOpen] = useState(false)
  const { flowId, flowUserId, userId } = useFlowIds()
  const dispatch = useAppDispatch()

  // Any view but the sign-up one counts as signing in.
  const isSignIn = screen !== ROUTES.AuthSignUp
  const isNew = UtilityConfiguration.auth.newExperience.enabled
  // At sign-up nobody is left out, even if a user is passed. The layout counts what remains: with
  // four providers and one of them the user's own, it works with three.
  const offered = offeredProviders(isSignIn ? user : null)
  const { visible, hasMore, variant } = optionsLayout(offered.length, isSignIn)

  // `name` goes into the events only: the row passes the provider's name and the drawer its label.
  // Which sign-in runs depends on the provider object.
  const press = ({ signIn }: Provider, name: string) => {
    // The wish and the attempt are counted apart, but for a new customer, who has only the wish.
    for (let count = isSignIn ? 2 : 1; count > 0; count -= 1)
      authEvents(name, ACTION_MAPPER[screen], {}, flowId, flowUserId, userId)
    eventMultitracking(analyticsEvents.CLICK_EN_FEDERADO, { mixpanel: { provider: name, screen } })
    // Closed before the sign-in starts, so the drawer doesn't stay over whatever the provider
    // brings up. From the row it is closed already and this changes nothing.
    setIsOpen(false)
    if (signIn) void dispatch(signIn())
  }

  const email: Option = { name: 'email', label: t('FedAuth:email'), logo: 'IconMail' }
  const more: Option = { name: 'more', label: t('FedAuth:more'), logo: 'IconPlus' }
  // Undefined unless all three conditions hold, and both places that draw the e-mail option test
  // just this value. It stands outside the count given to `optionsLayout`, so it comes on top of
  // the visible providers.
  const withEmail = goToSignIn && isSignIn && !isNew ? goToSignIn : undefined

  // The drawer below asks for the providers again without a user, so it lists all that are
  // supported, including those in the row and the one that the remembered user signs in with.
  return (
    <View style={variant === 'button' ? styles.column : styles.row}>
      {offered.slice(0, visible).map((provider) => (
        <FedButton
          isFlat={isNew}
          key={provider.name}
          onPress={() => press(provider, provider.name)}
          option={provider}
          variant={variant}
        />
      ))}
      {withEmail ? <FedButton onPress={withEmail} option={email} variant={variant} /> : null}
      {hasMore ? (
        <FedButton isFlat={isNew} onPress={() => setIsOpen(true)} option={more} variant={variant} />
      ) : null}
      <QVDetailDrawer
        ModalProps={{ animationIn: 'slideInUp', animationOut: 'slideOutDown', swipeDirection: 'down' }}
        onClose={() => setIsOpen(false)}
        styles={{ scrollContainer: styles.scroll }}
        title={isSignIn ? t('SignIn:signIn') : capitalize(t('SignUp:newFlowSignUpSummaryTagline'))}
        visible={isOpen}
        width="100%"
      >
        <View style={styles.sheet}>
          {offeredProviders().map((provider) => (
            <FedButton
              isFlat={isNew}
              key={provider.name}
              onPress={() => press(provider, provider.label)}
              option={provider}
              variant="button"
            />
          ))}
          {withEmail ? (
            <FedButton
              onPress={() => {
                // This option doesn't go through `press`, so it has to close the drawer itself
                // before leaving.
                setIsOpen(false)
                withEmail()
              }}
              option={email}
              variant="button"
            />
          ) : null}
        </View>
      </QVDetailDrawer>
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'space-around' },
  column: { gap: 12 },
  scroll: { marginLeft: 0 },
  sheet: { gap: 12, padding: 16, paddingBottom: 32 },
})
