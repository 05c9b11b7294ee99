/** Which quick actions stand in the main row, and which behind its last button. */
import { AssetRegistry } from '@app/components/AssetRegistry'
import { UtilityConfiguration } from '@app/config'
import { t } from '@app/i18n'
import { ROUTES } from '@app/navigation/routes'
import { TEST_IDS } from '@app/navigation/testIds'
import {
  analyticsEvents,
  eventMultitracking,
  generateDataForOrvelEvent,
  MIXPANEL,
  mixpanelDynamicData,
  ORVEL,
} from '@app/services/analytics'
import { actionCreators as paymentActions } from '@app/store/payment/actions'
import { SHORTCUTS_PER_ROW, SHORTCUTS_SCOPES } from '@app/store/shortcuts/destinations'

import type { QuickActionItem } from '../types'

const testId = (name: string) => `${TEST_IDS.shortcut.actionButton}${name}`

/**
 * The two results are drawn in different ways: a string names an asset, a function returns the
 * name of a kit icon. For Settings that is asset-Dashboard-quickActions-Settings if it is
 * registered, else a function that gives IconSettings.
 */
const pictureOr = (name: string, icon: string): QuickActionItem['Icon'] =>
  AssetRegistry.Dashboard.quickActions[name] ? `asset-Dashboard-quickActions-${name}` : () => icon

function paymentAction(): QuickActionItem {
  const { badge, icon } = UtilityConfiguration.shortcuts.parameters.staticPaymentShortcut.parameters
  return {
    destination: ROUTES.Payment,
    // Wrapped in a function so that it is drawn as a kit icon; a bare string would be taken for an
    // asset.
    Icon: () => icon,
    label: t('Actions:payment'),
    badge: { id: badge.id, name: badge.name, badge_type: badge.badgeType, enabled: badge.enabled },
    testID: testId('payment'),
    // The dispatcher and the ids come with the call, since this is no component and can't use
    // hooks.
    onPress: ({ dispatch, flowId, flowUserId, userId }) => {
      eventMultitracking(analyticsEvents.INTENCION_DE_GENERAR_PAGO, {
        [ORVEL]: generateDataForOrvelEvent(flowId, userId, flowUserId),
        [MIXPANEL]: mixpanelDynamicData(),
      })
      void dispatch(paymentActions.initPaymentFlow())
    },
  }
}

const settingsAction = (): QuickActionItem => ({
  destination: ROUTES.AccountConfiguration,
  Icon: pictureOr('Settings', 'IconSettings'),
  label: t('Actions:accountSettings'),
  testID: testId('settings'),
  onPress: ({ navigation }) => navigation.navigate(ROUTES.AccountConfiguration),
})

/**
 * Like the other two built here it has no id, so it is kept out of the comparisons by id below.
 */
const seeMoreAction = (openDrawer: () => void): QuickActionItem => ({
  Icon: pictureOr('More', 'IconCirclePlus'),
  label: t('Actions:seeMore'),
  opener: true,
  testID: testId('seeMore'),
  onPress: openDrawer,
})

type Input = {
  openDrawer: () => void
  scope?: string
  lines: 1 | 2
  actions: readonly QuickActionItem[]
  /** Null where the tenant has no favourites. */
  favorites: readonly QuickActionItem[] | null
}

/**
 * All but mainActions goes on to the drawer as props.
 */
export type ActionsToShow = {
  mainActions: readonly QuickActionItem[]
  drawerActions: readonly QuickActionItem[]
  favorites: readonly QuickActionItem[]
  maxFavShortcuts: number
}

/**
 * Splits the actions by counting places. Were a row 4 wide, two lines in the account scope with
 * payment and settings would leave room for 6. If something is left out, the last button takes one
 * of them, and 5 remain for favourites.
 */
export function getActionsToShow({ openDrawer, scope, lines, actions, favorites }: Input): ActionsToShow {
  const { enabled, parameters } = UtilityConfiguration.shortcuts
  const isAccount = scope === SHORTCUTS_SCOPES.ACCOUNT
  const fixed = isAccount
    ? [...(parameters.staticPaymentShortcut.enabled ? [paymentAction()] : []), settingsAction()]
    : []
  const room = lines * SHORTCUTS_PER_ROW - fixed.length
  const seeMore = seeMoreAction(openDrawer)

  // One row is used here whatever lines says, and without the fixed actions. In a row of 4, four
  // actions all fit; of five, three stand beside the button and two go to the drawer.
  if (!enabled) {
    const fits = actions.length <= SHORTCUTS_PER_ROW
    // Whatever stands in the drawer must be within reach, also where two lines would have had room for it.
    const mainActions = fits ? actions : [...actions.slice(0, SHORTCUTS_PER_ROW - 1), seeMore]
    return {
      mainActions,
      drawerActions: fits ? [] : actions.slice(SHORTCUTS_PER_ROW - 1),
      favorites: [],
      maxFavShortcuts: 0,
    }
  }

  // Null and an empty list are treated alike: the row is then filled from the actions, but
  // favorites stays empty.
  const chosen = favorites?.length ? favorites : []
  const candidates = chosen.length > 0 ? chosen : actions
  // Compared by id, because favourites and actions come as separate lists.
  const isLeftOut = ({ id }: QuickActionItem) => !candidates.slice(0, room).some((one) => one.id === id)
  // Favourites belong to the user: the account may have none of them, or many others beside them.
  const hasMore = candidates.length > room || actions.some(isLeftOut)
  // The button that opens the drawer costs one place, so this is also the limit while editing.
  const maxFavShortcuts = room - (hasMore ? 1 : 0)
  const shown = candidates.slice(0, maxFavShortcuts)
  // The drawer leaves out only chosen favourites. Without favourites it therefore lists every
  // action, also those already in the main row.
  return {
    mainActions: [...fixed, ...shown, ...(hasMore ? [seeMore] : [])],
    drawerActions: actions.filter(({ id }) => !chosen.some((favorite) => favorite.id === id)),
    favorites: chosen,
    maxFavShortcuts,
  }
}
