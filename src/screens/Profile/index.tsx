/*
 * Draws the customer's own screen as one scrolling column: shortcuts, a request to validate the
 * phone, the assistant's search, the list of entries and the sign-out button. Tenant switches are
 * read once at module level and decide which blocks exist, while the store supplies the user and
 * the flow ids. The entries come from ACTIONS_BUTTONS in options.ts, which gets everything it
 * needs through one context object and calls no hooks itself. Presses either navigate or dispatch
 * to the store.
 */
import { useNavigation } from '@react-navigation/native'
import { ScrollView, StyleSheet } from 'react-native'

import { ActionButton } from '@app/components/ActionButton'
import { ActionButtonGroup } from '@app/components/ActionButtonGroup'
import { PemoSearch, VirtualAgent } from '@app/components/assistant'
import { AssetRegistry } from '@app/components/AssetRegistry'
import { QuickActions } from '@app/components/quickActions/QuickActions'
import { useConditions, useTopbarColorsForGradient } from '@app/components/hooks'
import { PemoStep } from '@app/components/walkthrough'
import { UtilityConfiguration } from '@app/config'
import type { AnyNavigation } from '@app/navigation/params'
import { ROUTES } from '@app/navigation/routes'
import { TEST_IDS } from '@app/navigation/testIds'
import { t } from '@app/i18n'
import { actionCreators as auth } from '@app/store/auth/actions'
import { useQuickActions } from '@app/screens/Dashboard/useQuickActions'
import { useAppDispatch, useAppSelector } from '@app/store/hooks'
import { openSite } from '@app/components/externalLink'
import { SHORTCUTS_SCOPES } from '@app/store/shortcuts/destinations'
import { QVRoundView } from '@kit'

import { ACTIONS_BUTTONS, COMMON_ICON_SIZE, COMMON_RADIUS, commonStyles } from './options'
import { PhoneValidationBanner } from './PhoneValidationBanner'

const { accountsAdministration, contactData, pemoChatbot, profile, virtualAgent } = UtilityConfiguration
/**
 * Both switches must be on: the chatbot as a whole, and its search on this screen.
 */
const hasAssistantSearch = pemoChatbot.enabled && pemoChatbot.parameters.searchProfile.enabled
const { eBillManagementActivated } = accountsAdministration
/**
 * Built outside the component so that the hook receives the same array on each render. It is empty
 * when the tenant has electronic bills switched off.
 */
const BILL_MANAGEMENT = eBillManagementActivated.enabled ? [eBillManagementActivated] : []

/**
 * A component of its own because useQuickActions is a hook: Profile may leave this element out,
 * but it could not call the hook conditionally.
 */
function UserQuickActions() {
  const scope = SHORTCUTS_SCOPES.USER
  return (
    <QuickActions
      oneLine
      actions={useQuickActions(scope)}
      dataTestId={TEST_IDS.Profile.quickActionsRow.skeletonLoader.container}
      scope={scope}
    />
  )
}

/** What belongs to the customer rather than to an account, and the way out. */
export function Profile() {
  const navigation: AnyNavigation = useNavigation()
  const dispatch = useAppDispatch()
  const { currentUser, flowId, flowUserId } = useAppSelector((state) => state.auth)
  // Reduced to a yes or no here. In options.ts it is required, besides the entry's own switch, for
  // the adminAccount entry to appear.
  const billManagementAllowed = useConditions(BILL_MANAGEMENT).length > 0
  const { endColor, solidColor, startColor } = useTopbarColorsForGradient()

  // Only the first phone counts. No user, no list, an empty list or a missing flag all count as
  // not verified.
  const isPhoneVerified = currentUser?.phones?.[0]?.verified === true
  // Used twice below: it shows the banner and picks the position of the assistant's card.
  const asksForPhone = contactData.phone.validationWarning.enabled && !isPhoneVerified

  return (
    <QVRoundView
      endColor={endColor}
      startColor={startColor}
      styles={{ outerContainer: { backgroundColor: solidColor } }}
    >
      <ScrollView bounces={false} contentContainerStyle={styles.content} showsVerticalScrollIndicator={false}>
        {profile.quickActions.enabled ? <UserQuickActions /> : null}
        {asksForPhone ? (
          <PhoneValidationBanner
            onAdd={() => navigation.navigate(ROUTES.ContactData, { modal: 'editPhone' })}
            onSuccess={() => navigation.navigate(ROUTES.ContactData, { modal: 'validatePhone' })}
          />
        ) : null}
        <PemoStep
          step={2}
          leadsTo={ROUTES.Dashboard}
          containerStyle={asksForPhone ? styles.low : styles.high}
        >
          {hasAssistantSearch ? <PemoSearch navigateGoBack={ROUTES.Profile} /> : null}
        </PemoStep>
        <ActionButtonGroup
          leftIconFill
          actions={ACTIONS_BUTTONS({
            navigation,
            billManagementAllowed,
            flowId,
            flowUserId,
            // Wraps the store action in a plain function, so that the entries can open an address
            // without knowing about dispatch. The result is dropped because the context expects
            // nothing back.
            openSite: (address) => void dispatch(openSite(address)),
            userId: currentUser?.id,
          })}
          dataTestId={TEST_IDS.Profile.option}
          style={styles.group}
        />
        <ActionButton
          leftIconFill
          dataTestId={TEST_IDS.Profile.logOut}
          elevation={1}
          label={t('UserProfile:logOut')}
          LeftIcon={AssetRegistry.Profile.LogOutIcon}
          leftIconSize={COMMON_ICON_SIZE}
          style={{ ...commonStyles(), mainContainer: styles.group }}
          onPress={() => void dispatch(auth.signOut())}
        />
        {virtualAgent.enabled ? <VirtualAgent /> : null}
      </ScrollView>
    </QVRoundView>
  )
}

/**
 * The group's radius is the one that options.ts gives to the outer corners of the first and last
 * entries. Changing one without the other would let the buttons' corners stick out of the
 * container or fall short of it.
 */
const styles = StyleSheet.create({
  // The card keeps clear of the banner that asks for the phone.
  low: { bottom: '5%' },
  high: { bottom: '20%' },
  content: { gap: 24, paddingHorizontal: 16, paddingTop: 8, paddingBottom: 32 },
  group: { borderRadius: COMMON_RADIUS },
})
