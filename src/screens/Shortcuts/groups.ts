/** What the shortcuts sheet offers: the backend's shortcuts, or this build's own groups where those are off. */
import { getDestinationAction } from '@app/components/quickActions'
import { addCategory, getQuickActions, type QuickActionSection } from '@app/components/quickActions/shortcuts'
import type { QuickActionContext, QuickActionItem } from '@app/components/quickActions/types'
import { UtilityConfiguration } from '@app/config'
import { homeTabsConfig } from '@app/navigation/homeTabs'
import { type RouteName, ROUTES } from '@app/navigation/routes'
import { SHORTCUTS_SCOPES, type ShortcutDestination } from '@app/store/shortcuts/destinations'

/**
 * Binds a route, and its params if there are any, into a press handler. The navigation object is
 * taken from the argument at the time of the press, so the table below can be built when the
 * module loads, before there is any navigation.
 */
const opening =
  (route: RouteName, params?: object): QuickActionItem['onPress'] =>
  ({ navigation }) =>
    navigation.navigate<string>(route, params)

/**
 * A button names either a destination, which the default handler resolves, or an onPress of its
 * own, which replaces that handler.
 */
type Button = { icon: string; destination?: ShortcutDestination; onPress?: QuickActionItem['onPress'] }

/** Where the buttons of the build's own groups lead. */
const ownButtons: Record<string, Button | undefined> = {
  addAccount: { icon: 'IconSquarePlus', destination: 'associate_account' },
  newNis: { icon: 'IconBolt', onPress: opening(ROUTES.NewSupplyForm) },
  procedure: { icon: 'IconFileText', destination: 'new_procedure' },
  complaint: { icon: 'IconAlertTriangle', destination: 'new_complaint' },
  outages: { icon: 'IconMapPin', onPress: opening(ROUTES.CutMap) },
  technicalService: { icon: 'IconTool', destination: 'claims' },
  turns: { icon: 'IconCalendar', destination: 'shifts' },
  agent: { icon: 'IconHeadset', onPress: opening(ROUTES.CustomerSupportAgentChat) },
  offices: { icon: 'IconBuilding', destination: 'offices' },
  phones: { icon: 'IconPhone', onPress: opening(ROUTES.Contact) },
}

/**
 * The spread comes last so that an entry can override the default onPress. For 'offices' the
 * result keeps getDestinationAction and gains the destination 'offices'; for 'outages' the handler
 * becomes the one that opens CutMap. An asset without an entry spreads undefined, which adds
 * nothing, so its button has just the label and the default handler.
 */
const ownGroups = (): QuickActionSection[] =>
  homeTabsConfig.shortcuts.map(({ title, buttons }) => ({
    title,
    buttons: buttons.map(({ label, asset }) => ({
      label,
      onPress: getDestinationAction,
      ...ownButtons[asset],
    })),
  }))

/**
 * The account, the user and the shortcuts matter only when the backend's shortcuts are enabled.
 * Otherwise they are ignored and the groups come from the home tabs' configuration alone. Both
 * branches return the same shape, so the sheet draws them without knowing which one it got.
 */
export const getButtons = (
  currentAccount: QuickActionContext['currentAccount'],
  currentUser: QuickActionContext['currentUser'],
  shortcuts: QuickActionContext['shortcuts'],
): QuickActionSection[] =>
  UtilityConfiguration.shortcuts.enabled
    ? addCategory(
        getQuickActions({
          currentAccount,
          currentScope: SHORTCUTS_SCOPES.BOTTOM_SHEET,
          currentUser,
          shortcuts,
        }),
      )
    : ownGroups()
