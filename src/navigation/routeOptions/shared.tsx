/** Entries that this distributor's table and the platform's default table have in common. */
import type { ReactElement } from 'react'

import { DotsMenu } from '@app/components/DotsMenu'
import { UtilityConfiguration } from '@app/config'
import { t, translate } from '@app/i18n'
import { AlternativeHeader } from '@app/navigation/headers/AlternativeHeader'
import { DownloadButton } from '@app/navigation/headers/DownloadButton'
import { ManageEBillDotMenu } from '@app/navigation/headers/ManageEBillDotMenu'
import { billIdOf } from '@app/navigation/headers/SBDownloadButton'
import {
  eventMultitracking,
  generateDataForOrvelEvent,
  mergeObjects,
  MIXPANEL,
  ORVEL,
} from '@app/services/analytics'
import { formatPeriod } from '@common/collections'
import { capitalize } from '@common/text'
import { QVButton } from '@kit'

import { type AnyRoute, paramsOf } from '../params'
import { ROUTES } from '../routes'
import {
  entriesFor,
  lightTopbarStyle,
  routeTitle,
  simpleHeaderOptions,
  textParam,
  titled,
  titledByParam,
} from './blocks'
import type { RouteOptionsEntry, RouteOptionsTable, ScreenNavOptions } from './types'

/**
 * Builds header and tab options for routes, as plain objects where nothing depends on the open
 * route and as functions where the title, a button or the arrow needs the route's parameters or
 * navigation. sharedEntries gathers the common ones in a new table on each call, while
 * billDetailsEntry and defaultAuthEntry are separate builders for tables to place themselves.
 * Route parameters are read with type checks and fallbacks, because a screen can be opened without
 * them. Configuration is read when a builder or an entry runs, not when the module loads.
 */
const LEGACY_VERSION = 'V0'

/**
 * Gets the route so that a button can judge the bill by its parameters; null draws nothing on the
 * right of the header.
 */
type BillButton = (route: AnyRoute) => ReactElement | null

/** The bill's own period, or that of a consumption period that leads to it. */
function periodOf(route: AnyRoute): string | undefined {
  // The parameter comes in two shapes: the period itself, or an object that holds it under a
  // period key of its own.
  const { period } = paramsOf(route)
  // Unwraps one level only. The truthiness test comes before the `in` check because typeof null is
  // also 'object', and `in` throws on null. For example, { period: { period: 202401 } } gives
  // 202401 here, and { period: '202401' } passes through as it is.
  const held = typeof period === 'object' && period && 'period' in period ? period.period : period
  // Numbers become text, so 202401 ends as '202401'. Whatever else is left, such as null or an
  // object without a period key, gives undefined, and the title is then formatted without a
  // period.
  return typeof held === 'string' || typeof held === 'number' ? String(held) : undefined
}

/**
 * Bill details: the first generation has a title of its own, the second is named after the bill's period. Tenants
 * choose the button of each.
 */
export const billDetailsEntry =
  ({ first, second }: { first?: BillButton; second?: BillButton } = {}): RouteOptionsEntry =>
  ({ route }) => {
    // Only the exact value 'V1' selects the second generation; any other version falls to the
    // first.
    const isSecond = UtilityConfiguration.billDetails.version === 'V1'
    // A tenant that passes no button for the active generation gets undefined here, and
    // headerRight then stays undefined instead of becoming a function that draws nothing.
    const button = isSecond ? second : first
    return {
      ...simpleHeaderOptions,
      title: isSecond
        ? t('App:BillDetails', { period: formatPeriod(periodOf(route)) })
        : (textParam(route, 'title') ?? 'Detalle de importe'),
      headerRight: button && (() => button(route)),
    }
  }

/**
 * An externalId parameter counts first. Only when textParam yields null or undefined is the bill's
 * id looked for inside the period parameter, so routes that carry the bill in either form are
 * recognised.
 */
export const downloadButton: BillButton = (route) => (
  <DownloadButton hasBill={Boolean(textParam(route, 'externalId') ?? billIdOf(paramsOf(route).period))} />
)

/**
 * Derives the unified flow's header from the step that is open inside it: the nested screen's name
 * arrives in the route's screen parameter. The caller passes goBack in, so this function needs no
 * navigation object.
 */
const signInFlowOptions = (route: AnyRoute, goBack: () => void): ScreenNavOptions => {
  const { screen, step, userId } = paramsOf(route)
  // Sign-up is set apart twice below: its header is hidden except on the summary, and leaving it
  // with the arrow is reported to analytics.
  const isSignUp = screen === ROUTES.AuthSignUp
  // Both conditions are needed: the distributor has the summary switched on, and the flow stands
  // on that step. So a sign-up on SignUpSummary with withSummary on shows the header, an earlier
  // sign-up step hides it, and a screen other than sign-up shows it whatever the step.
  const showsSummary = UtilityConfiguration.auth.signUp.withSummary && step === ROUTES.SignUpSummary
  return {
    ...simpleHeaderOptions,
    ...lightTopbarStyle(),
    title: typeof screen === 'string' ? routeTitle(screen) : '',
    headerShown: !isSignUp || showsSummary,
    // This handler takes the place of the arrow's default, so it has to go back itself once the
    // reporting has been started.
    arrowAction: () => {
      if (isSignUp) {
        // The ids that tie the event to this run of the flow come from route parameters. A userId
        // that is not a number is passed on as undefined rather than converted.
        const flowIds = generateDataForOrvelEvent(
          textParam(route, 'flowId'),
          typeof userId === 'number' ? userId : undefined,
          textParam(route, 'flowUserId'),
        )
        // The promise is deliberately left unawaited with void, so the user goes back without
        // waiting for the event to be sent. The two services get different payloads: one the step
        // under data together with the flow ids, the other the step alone.
        void eventMultitracking('Flujo de registración cancelado', {
          [ORVEL]: mergeObjects({ data: { step } }, flowIds),
          [MIXPANEL]: { step },
        })
      }
      // Runs for each screen of the flow, outside the sign-up condition; inside it, the arrow
      // would do nothing on the other screens.
      goBack()
    },
  }
}

/** The sign-in's own header: the classic screens draw none, the unified flow names its current step. */
export const defaultAuthEntry = (): RouteOptionsEntry =>
  UtilityConfiguration.auth.version === LEGACY_VERSION
    ? { headerShown: false }
    : ({ route, navigation }) => signInFlowOptions(route, () => navigation.goBack())

/**
 * A function rather than a constant, so that the labels and titles made with t are looked up when
 * a table is built. Tables that spread this result can replace an entry by naming the same route
 * later; the replacement is whole, field by field merging does not happen.
 */
export const sharedEntries = (): RouteOptionsTable => ({
  ...entriesFor(['AmountGraphic', 'EnergyGraphic', 'PhiTangentGraphic', 'PowerGraphic'], (name) => ({
    tabBarLabel: routeTitle(name),
  })),
  ...entriesFor(['Co2FootprintDetail', 'PeriodConsumptionDetail'], () =>
    titledByParam('Indicadores período'),
  ),

  Accounts: { tabBarLabel: t('App:Accounts') },
  AccountListGroup: ({ route }) => {
    // Route parameters are not typed per screen here, which is why options is checked with
    // Array.isArray further down; anything but an array gives the menu an empty list.
    const { disableActions, options } = paramsOf(route)
    // A truthy disableActions removes the menu altogether, while a missing one keeps it. Without a
    // title parameter the header shows an empty title.
    return {
      ...simpleHeaderOptions,
      title: textParam(route, 'title') ?? '',
      headerRight: disableActions
        ? undefined
        : () => <DotsMenu options={Array.isArray(options) ? options : []} />,
    }
  },
  // Written as a function because the button needs the navigation of the screen in place; titled
  // adds the button to the route's usual options.
  AccountsGroup: ({ navigation }) =>
    titled('AccountsGroup', {
      // headerRight is called without arguments, so the button reaches navigation through the
      // closure of the entry.
      headerRight: () => (
        <QVButton
          Icon="IconPlus"
          variant="text"
          colorTheme="negative"
          accessibilityLabel={t('App:AccountsGroup')}
          onPress={() => navigation.navigate(ROUTES.CreateAndEditGroup)}
        />
      ),
    }),
  Bills: { tabBarLabel: t('App:Bills'), headerShown: false },
  ClaimDetails: titledByParam(routeTitle('ClaimDetails')),
  // One screen serves both creating and changing a target. Any truthy edition parameter picks the
  // editing title; a missing one picks the title for setting a target.
  ConsumptionTarget: ({ route }) => ({
    ...simpleHeaderOptions,
    title: paramsOf(route).edition ? t('App:editConsumptionTarget') : t('App:setConsumptionTarget'),
  }),
  CreateAndEditGroup: { title: routeTitle('AccountsGroup'), headerShown: false },
  // Falls back to the title of ManageDelegations, not to one of its own, when the caller passes no
  // title.
  Delegation: ({ route }) => ({ title: textParam(route, 'title') ?? routeTitle('ManageDelegations') }),
  DigitalInvoiceManagement: ({ navigation }) =>
    titled('DigitalInvoiceManagement', {
      // The menu receives the entry's navigation, since headerRight itself is given no properties.
      headerRight: () => <ManageEBillDotMenu navigation={navigation} />,
    }),
  // The title depends on two parameters, so one entry covers each combination of form status and
  // form type.
  FormsResponses: ({ route }) => {
    const status = textParam(route, 'formStatus') ?? ''
    const type = textParam(route, 'formType') ?? ''
    // The translation key is put together at run time: a formStatus of 'open' starts it as
    // App:openFormsResponses, then come the capitalized type and a fixed 's'. A search for the
    // full key will not find this use, and a new status or type needs its own translation under
    // the resulting key.
    return {
      ...simpleHeaderOptions,
      title: translate(`App:${status}FormsResponses${capitalize(type)}s`),
    }
  },
  Graphics: { title: routeTitle('Graphics') },
  NewClaim: titled('NewClaim', { freezeOnBlur: true }),
  Payments: { tabBarLabel: t('App:Payments'), headerShown: false },
  ...entriesFor(['RechargeDetail', 'RechargeTicket'], (name) => ({
    // Replaces the whole stack header. Navigation comes from the header's own properties at
    // drawing time, so the entry can stay a plain object that needs only the route's name.
    header: ({ navigation }) => (
      <AlternativeHeader title={routeTitle(name)} back={() => navigation.goBack()} />
    ),
  })),
})
