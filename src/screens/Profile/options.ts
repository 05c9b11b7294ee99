/** Where the profile leads; the tenant configuration chooses and orders the entries. */
import type { ActionButtonStyle, ActionIcon } from '@app/components/ActionButton'
import type { ActionButtonItem } from '@app/components/ActionButtonGroup'
import { AssetRegistry } from '@app/components/AssetRegistry'
import { eventfulNavigations } from '@app/components/quickActions/destinations'
import { AppColors } from '@app/components/theme/colors'
import { UtilityConfiguration } from '@app/config'
import { t } from '@app/i18n'
import type { AnyNavigation } from '@app/navigation/params'
import { type RouteName, ROUTES } from '@app/navigation/routes'

import { getAdministrationAccountButtonProps } from './administration'

/**
 * Shared with the sign-out button in index.tsx, so that it lines up with the entries.
 */
export const COMMON_ICON_SIZE = 24
export const COMMON_RADIUS = 8

/**
 * Each call returns a new object. The sign-out button spreads it and replaces mainContainer, while
 * the entries keep the square container and add rounded corners on top.
 */
export const commonStyles = (): ActionButtonStyle => ({
  mainContainer: { borderRadius: 0 },
  label: { color: AppColors.dark05, textAlign: 'left' },
  secondaryContainer: { width: '75%' },
})

type Id = number | string | null | undefined

/**
 * Everything that depends on the session or on a hook comes in through here, since the functions
 * below are plain ones and cannot read the store.
 */
type Context = {
  navigation: AnyNavigation
  billManagementAllowed: boolean
  flowId?: Id
  flowUserId?: Id
  userId?: Id
  openSite: (address: string) => void
}

/**
 * An entry before it is known whether and where it appears. ACTIONS_BUTTONS consumes include and
 * order and strips both, so they never reach the button component.
 */
type Candidate = Omit<ActionButtonItem, 'testIdModifier'> & {
  testIdModifier: string
  include: boolean
  order?: number
}

/**
 * Read at module load, as is the inquiry route below. Only what hangs on the context or the
 * translations is worked out per call.
 */
const { chatbotConversationsHistory, customerSupport, digitalVouchers, orders, profile } =
  UtilityConfiguration

const SOCIAL_RATE = 'social_rate'

/** By the kind of inquiries that the tenant takes. */
const inquiryRoutes: Record<string, { route: RouteName; type: string }> = {
  inquiry_manager: { route: ROUTES.Inquiries, type: SOCIAL_RATE },
  simple_inquiry: { route: ROUTES.NewInquiry, type: 'inquiry' },
  informative_inquiry: { route: ROUTES.InformativeView, type: SOCIAL_RATE },
}
/**
 * A type without a row in the table behaves like inquiry_manager. For example, simple_inquiry
 * opens NewInquiry with type 'inquiry', while an unlisted value opens Inquiries with the social
 * rate type.
 */
const inquiry = inquiryRoutes[customerSupport.inquiry.type] ?? {
  route: ROUTES.Inquiries,
  type: SOCIAL_RATE,
}

/**
 * Builds the full list on each call, hidden entries included. Labels are translated here and not
 * at module level, so they follow the language in force at the time of the call.
 */
function candidates({
  navigation,
  billManagementAllowed,
  flowId,
  flowUserId,
  openSite,
  userId,
}: Context): Candidate[] {
  // Returns the handler without navigating, which is what lets it be called while the list is
  // being built. Parameters are typed as a bare object, so the compiler does not match them to the
  // route: check the pair by hand when adding an entry.
  const goTo = (route: RouteName, params?: object) => () => navigation.navigate<string>(route, params)
  // A configured address wins over the screen inside the app. Null and an empty string both fall
  // back to the route.
  const goOut = (address: string | null, route: RouteName) =>
    address ? () => openSite(address) : goTo(route)
  // Typed as partial because a set of assets may lack an icon. This is what makes the fallbacks by
  // icon name further down meaningful to the compiler.
  const icons: Partial<Record<string, ActionIcon>> = AssetRegistry.Profile.actions

  const { informativeView: pages } = profile
  // For the informative pages, whose label, switch and place all come from the configuration. They
  // share one route and are told apart by the type parameter, and the label doubles as the title
  // of the screen.
  const page = (type: keyof typeof pages, testIdModifier: string, leftIcon: string): Candidate => ({
    testIdModifier,
    label: pages[type].label,
    leftIcon,
    onPress: goTo(ROUTES.InformativeView, { type, title: pages[type].label }),
    include: pages[type].enabled,
    order: pages[type].order,
  })

  /** An entry whose switch and place stand in the section of the profile named like it. */
  const entry = (
    key: Exclude<keyof typeof profile, 'informativeView' | 'quickActions'>,
    label: string,
    leftIcon: ActionIcon | undefined,
    onPress: () => void,
    { testIdModifier = key as string, include = true } = {},
  ): Candidate => ({
    testIdModifier,
    label,
    leftIcon,
    onPress,
    include: include && profile[key].enabled,
    order: profile[key].order,
  })

  // With one administration option switched on, this already carries that option's label, icon and
  // handler, so the entry leads straight to it. With several it leads to the list. With none the
  // label is missing, which is why the entry below falls back to an empty one.
  const administration = getAdministrationAccountButtonProps(navigation)
  // Unlike the other entries, this one does something before it navigates.
  const addAccount = () => {
    // The optional call is skipped when there is no such function, and the navigation below
    // happens either way.
    eventfulNavigations(flowId, flowUserId, userId).associate_account?.()
    navigation.navigate(ROUTES.AccountAssociationWorkflow)
  }
  // The chat is opened from a native screen here, so there is no web view to hand over.
  const failureReport = { webviewRef: null, title: t('UserProfile:issueReport') }

  // The order written here is only the starting one, as ACTIONS_BUTTONS sorts by the configured
  // places. Some entries need a second switch besides their own: ordersHistory shows only if both
  // its profile section and orders are enabled. The two entries for procedures share a label but
  // have separate switches and routes. For the links of interest, the label and handler written
  // after the spread replace those of page, while its switch, place and test id remain.
  return [
    entry('personalInfo', t('UserProfile:personalInfo'), icons.UserIcon, goTo(ROUTES.ContactData)),
    entry('helpSection', t('UserProfile:helpSection'), 'IconHelp', goTo(ROUTES.HelpSection)),
    entry(
      'chatbotConversationsHistory',
      t('UserProfile:chatbotConversationHistory'),
      'IconMessages',
      goTo(ROUTES.ChatbotConversationsHistory),
      { testIdModifier: 'chatbotConversationHistory', include: chatbotConversationsHistory.enabled },
    ),
    entry(
      'newAccount',
      t('UserProfile:addAccount'),
      AssetRegistry.Profile.quickActions.NewAccount,
      addAccount,
      { testIdModifier: 'addAccount' },
    ),
    entry(
      'myFavoriteProcedures',
      t('UserProfile:myProcedures'),
      icons.FilesIcon,
      goTo(ROUTES.FavoriteProcedures),
    ),
    entry('myProcedures', t('UserProfile:myProcedures'), icons.FilesIcon, goTo(ROUTES.ProceduresTab)),
    entry('adminAccount', administration.label ?? '', administration.leftIcon, administration.onPress, {
      include: billManagementAllowed,
    }),
    entry(
      'commercialOffices',
      t('UserProfile:commercialOffices'),
      icons.OfficeIcon ?? 'IconPhone',
      goTo(ROUTES.CommercialOffices),
    ),
    entry(
      'energyAdvisor',
      t('UserProfile:energyAdvisor'),
      icons.EnergyIcon,
      goOut(profile.energyAdvisor.externalLink, ROUTES.EnergyAdvisor),
    ),
    entry(
      'paymentPlaces',
      t('UserProfile:paymentPlaces'),
      icons.PaymentMethods ?? 'IconBuildings',
      goTo(ROUTES.PaymentPlaces),
    ),
    entry(
      'newComplaint',
      t('UserProfile:newComplaint'),
      icons.Danger,
      goTo(ROUTES.NewComplaint, { type: 'complaint' }),
    ),
    entry(
      'complaints',
      t('UserProfile:complaints'),
      icons.Danger,
      goTo(customerSupport.complaint.isInformativeComplaint ? ROUTES.InformativeView : ROUTES.Complaints, {
        type: 'complaints',
        title: t('App:Complaints'),
      }),
    ),
    entry(
      'inquiries',
      t('UserProfile:inquiries'),
      icons.QuestionMark ?? 'IconInfoCircle',
      goTo(inquiry.route, { type: inquiry.type, title: t('App:Inquiries') }),
    ),
    entry(
      'notificationConfig',
      t('UserProfile:notificationConfig'),
      icons.BellRingingIcon,
      goTo(ROUTES.ManageNotifications),
    ),
    entry('contact', t('UserProfile:contact'), icons.PhoneCallIcon, goTo(ROUTES.Contact)),
    entry('aboutUs', t('UserProfile:aboutUs'), 'IconInfoCircle', goTo(ROUTES.AboutUs)),
    entry(
      'addressManagement',
      t('UserProfile:addressManagement'),
      'IconDirections',
      goTo(ROUTES.AddressList),
      { include: orders.enabled },
    ),
    entry('ordersHistory', t('App:OrdersHistory'), 'IconTruckDelivery', goTo(ROUTES.OrdersHistory), {
      include: orders.enabled,
    }),
    entry(
      'FAQ',
      t('UserProfile:frequentlyAskedQuestions'),
      'IconHelp',
      goTo(ROUTES.FrequentlyAskedQuestions),
      { testIdModifier: 'frequentlyAskedQuestions' },
    ),
    {
      ...page('links_de_interes', 'interestLinks', 'IconHelp'),
      label: t('InformativeView:linksTitle'),
      onPress: goTo(ROUTES.InformativeView, {
        type: 'links_de_interes',
        title: t('InformativeView:linksTitle'),
      }),
    },
    entry('claims', t('UserProfile:claims'), icons.TechnicalServiceIcon, goTo(ROUTES.TechnicalService)),
    page('emergency', 'emergencyOrDanger', 'IconUrgent'),
    page('canales_de_atencion', 'contactChannels', 'IconHeadset'),
    entry(
      'issueReport',
      t('UserProfile:issueReport'),
      'IconAlertTriangle',
      goTo(ROUTES.CustomerSupportAgentChat, failureReport),
      { testIdModifier: 'customerSupportAgentChat' },
    ),
    entry(
      'turns',
      t('UserProfile:turns'),
      'IconCalendarTime',
      goOut(profile.turns.externalLink, ROUTES.MyTurns),
    ),
    entry('digitalVouchers', t('UserProfile:digitalVouchers'), 'IconTicket', goTo(ROUTES.DigitalVouchers), {
      include: digitalVouchers.enabled,
    }),
  ]
}

/**
 * Kept apart so that a lone entry can take both and be rounded on all four corners.
 */
const TOP = { borderTopLeftRadius: COMMON_RADIUS, borderTopRightRadius: COMMON_RADIUS }
const BOTTOM = { borderBottomLeftRadius: COMMON_RADIUS, borderBottomRightRadius: COMMON_RADIUS }

/**
 * Turns the candidates into finished buttons: drop the hidden ones, order the rest, then style
 * them by position. The steps must stay in this order, because the rounded corners depend on who
 * ends up first and last.
 */
export function ACTIONS_BUTTONS(context: Context): ActionButtonItem[] {
  // Configured places 3, 1 and 2 come out as 1, 2 and 3. Entries with equal places keep the order
  // of the list, since the sort is stable.
  const shown = candidates(context)
    .filter(({ include }) => include)
    .sort((one, other) =>
      one.order === undefined || other.order === undefined ? 0 : one.order - other.order,
    )
  // One style object serves all the entries, so it must not be modified inside the map.
  const style = commonStyles()
  // In a React Native style array later items win and false is ignored. The corners therefore
  // override the radius of 0 at the ends, and the entries in between stay square.
  return shown.map(({ include: _include, order: _order, ...option }, index) => ({
    ...option,
    leftIconSize: COMMON_ICON_SIZE,
    style: {
      ...style,
      mainContainer: [style.mainContainer, index === 0 && TOP, index === shown.length - 1 && BOTTOM],
    },
  }))
}
