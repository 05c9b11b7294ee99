/** The backend names icons freely, also such as the app doesn't hold: those get one by where they lead. */
import type { ShortcutDestination } from '@app/store/shortcuts/destinations'
import { ENERGY_ICONS } from '@kit/QVIcon'
import { OUTLINE_ICONS } from '@kit/QVIcon/registry'

/**
 * Used for an unknown icon whose destination is missing from the table below.
 */
const DEFAULT_ICON = 'IconCircleArrowRight'

/**
 * Partial, so a new destination may go without an icon. The values are checked against the outline
 * set, so a name the app doesn't hold fails to compile.
 */
const DESTINATION_ICONS: Partial<Record<ShortcutDestination, keyof typeof OUTLINE_ICONS>> = {
  account_config: 'IconSettings',
  account_executive: 'IconHeadset',
  account_groups: 'IconUsersGroup',
  advanced_deposit: 'IconCash',
  associate_account: 'IconPlus',
  bill_details: 'IconReceipt',
  bills_and_payments_history: 'IconHistory',
  change_ownership: 'IconUserCheck',
  claims: 'IconTool',
  consumption_comparation: 'IconChartLine',
  consumption_history: 'IconChartBar',
  consumption_projection: 'IconTrendingUp',
  consumption_section: 'IconBolt',
  consumption_simulator: 'IconCalculator',
  custom_new_nis_form: 'IconPlug',
  dashboard: 'IconHome',
  delegate_account: 'IconUserPlus',
  delegation_list: 'IconUsers',
  digital_bill: 'IconMail',
  drop_account: 'IconUserX',
  new_claim: 'IconAlertTriangle',
  new_complaint: 'IconMessageCircle',
  new_form: 'IconForms',
  new_inquiry: 'IconMessageCircle',
  new_procedure: 'IconFileText',
  notifications: 'IconBell',
  offices: 'IconBuilding',
  payment_plans: 'IconCoins',
  procedures: 'IconFiles',
  shifts: 'IconCalendar',
  technical_status: 'IconTool',
  user_data: 'IconUser',
}

/**
 * Looks at the start of the name alone: 'IconAnything' passes whether or not such an icon exists,
 * and a missing name doesn't.
 */
export const isIconName = (name = ''): boolean => /^(Energy)?Icon/.test(name)

const isKnown = (name: string) => Object.hasOwn(OUTLINE_ICONS, name) || Object.hasOwn(ENERGY_ICONS, name)

/** What isn't an icon's name, such as the address of a picture, stays as it is. */
export function getKnownIcon(name?: string, destination = ''): string | undefined {
  // A missing name stays missing instead of getting the default. 'IconBell' is known and is kept,
  // wherever the action leads.
  if (!name || !isIconName(name) || isKnown(name)) return name
  // Looks at own keys only: 'toString' would otherwise find the function that objects inherit, and
  // return it as an icon.
  return Object.hasOwn(DESTINATION_ICONS, destination)
    ? DESTINATION_ICONS[destination as ShortcutDestination]
    : DEFAULT_ICON
}
