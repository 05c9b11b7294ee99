/** What a customer can administer about accounts, for the profile and for the screen that lists it all. */
import type { ActionButtonItem } from '@app/components/ActionButtonGroup'
import { AssetRegistry } from '@app/components/AssetRegistry'
import { AppColors } from '@app/components/theme/colors'
import { UtilityConfiguration } from '@app/config'
import { t } from '@app/i18n'
import type { AnyNavigation } from '@app/navigation/params'
import { ROUTES } from '@app/navigation/routes'

/**
 * Only the outer corners of the list take this radius, since the buttons themselves are drawn with
 * radius 0.
 */
export const COMMON_RADIUS = 15
export const COMMON_ICON_SIZE = 24

/**
 * The switches are read once, when the module loads, so the count below stays fixed while the app
 * runs.
 */
const { delegationActivated, eBillManagementActivated, groupAccountsActivated } =
  UtilityConfiguration.accountsAdministration

/** How many buttons there are. */
export const length = [delegationActivated, eBillManagementActivated, groupAccountsActivated].filter(
  ({ enabled }) => enabled,
).length

/**
 * Expects an index among the enabled buttons. With three of them, 0 gets the top corners, 1 gets
 * nothing, as spreading false adds no property, and 2 the bottom ones. A lone button is first and
 * last at once and gets all four.
 */
const corners = (index: number) => ({
  ...(index === 0 && { borderTopLeftRadius: COMMON_RADIUS, borderTopRightRadius: COMMON_RADIUS }),
  ...(index === length - 1 && {
    borderBottomLeftRadius: COMMON_RADIUS,
    borderBottomRightRadius: COMMON_RADIUS,
  }),
})

/**
 * Filtering comes before mapping so that the index runs over the shown buttons alone and agrees
 * with the length that corners compares it to. A new entry here therefore needs its switch in that
 * count too.
 */
export const ACTIONS_BUTTONS = (navigation: AnyNavigation): ActionButtonItem[] =>
  [
    {
      testIdModifier: 'delegateAccounts',
      label: t('AdmAccount:delegateAccounts'),
      leftIcon: 'IconUserPlus',
      onPress: () => navigation.navigate(ROUTES.UserDelegationWorkflow),
      enabled: delegationActivated.enabled,
    },
    {
      testIdModifier: 'smartBillAdm',
      label: t('AdmAccount:smartBillAdm'),
      leftIcon: AssetRegistry.Profile.actions.SmartBill,
      onPress: () => navigation.navigate(ROUTES.DigitalInvoiceManagement),
      enabled: eBillManagementActivated.enabled,
    },
    {
      testIdModifier: 'accountsGroup',
      label: t('AdmAccount:accountsGroup'),
      leftIcon: 'IconCategoryPlus',
      onPress: () => navigation.navigate(ROUTES.AccountsGroup),
      enabled: groupAccountsActivated.enabled,
    },
  ]
    .filter(({ enabled }) => enabled)
    .map(({ enabled: _enabled, ...button }, index) => ({
      ...button,
      leftIconSize: COMMON_ICON_SIZE,
      style: { label: { color: AppColors.dark05 }, mainContainer: [{ borderRadius: 0 }, corners(index)] },
    }))

/** The profile's entry: the only thing there is to administer, or the list of them. */
export function getAdministrationAccountButtonProps(navigation: AnyNavigation) {
  const buttons = ACTIONS_BUTTONS(navigation)
  // Undefined when no switch is on, hence the optional reads in the last return.
  const [only] = buttons
  if (buttons.length > 1) {
    return {
      label: t('UserProfile:adminAccount'),
      leftIcon: AssetRegistry.Profile.actions.Adjustments ?? 'IconAdjustmentsHorizontal',
      onPress: () => navigation.navigate(ROUTES.AccountsAdministration),
    }
  }
  // A single entry is opened directly, without the list between. With none, label and icon are
  // undefined and the press does nothing, so the caller always gets a function.
  return { label: only?.label, leftIcon: only?.leftIcon, onPress: only?.onPress ?? (() => {}) }
}
