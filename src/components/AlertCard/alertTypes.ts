/** What the customer can do about an alert, by its kind of action. */
import { openExternalLink } from '@app/components/externalLink'
import { getDestinationAction } from '@app/components/quickActions'
import type { DestinationRequest } from '@app/components/quickActions/types'
import { t } from '@app/i18n'
import type { AnyNavigation } from '@app/navigation/params'
import { findRoute, ROUTES } from '@app/navigation/routes'
import type { AccountAlert } from '@app/services/accountTypes'
import {
  analyticsEvents,
  eventMultitracking,
  generateDataForOrvelEvent,
  MIXPANEL,
  mixpanelDynamicData,
  ORVEL,
} from '@app/services/analytics'

export const ALERT_TYPES = {
  CLAIM: 'claim',
  NAVIGATION: 'navigation',
  PROCEDURE: 'procedure',
  REDIRECT: 'redirect',
} as const

const PAYMENTS = 'payments'

/**
 * The alert's own data with null and undefined taken out; alertsTypes puts an empty record in
 * their place.
 */
type Meta = NonNullable<AccountAlert['meta']>
type Request = Pick<
  DestinationRequest,
  'currentAccount' | 'dispatch' | 'flowId' | 'flowUserId' | 'navigation' | 'userId'
> & { actionType?: string; meta?: Meta | null }

/**
 * Both fields are missing for an unknown kind of action, and a navigation alert may have an action
 * without a label.
 */
export type AlertAction = { action?: () => void; buttonLabel?: string }

const goToForm = (navigation: AnyNavigation, formCode: string, kind: 'Claim' | 'Procedure') =>
  navigation.navigate(ROUTES.UserForm, { formCode, formType: `Forms::${kind}` })

/**
 * A form code wins over a destination, and a destination over the general claim screen: form_code
 * 'f1' with destination 'MyTurns' opens UserForm with formType 'Forms::Claim'.
 */
function claim(navigation: AnyNavigation, { destination, form_code }: Meta): void {
  if (form_code) {
    goToForm(navigation, form_code, 'Claim')
    return
  }
  if (!destination) {
    navigation.navigate(ROUTES.NewClaim, { type: 'claim' })
    return
  }
  // A destination that matches no route, such as 'Nowhere', leaves the press without effect; it
  // does not fall back to a new claim.
  const route = findRoute(destination)
  if (route) navigation.navigate<string>(route)
}

function procedure(navigation: AnyNavigation, { form_code }: Meta): void {
  if (form_code) goToForm(navigation, form_code, 'Procedure')
  else navigation.navigate(ROUTES.NewProcedure, { type: 'procedure' })
}

function followDestination(meta: Meta, { flowId, flowUserId, userId, ...request }: Request): void {
  // Case is ignored for payments alone, and the lower-case constant is what gets passed on:
  // 'Payments' becomes 'payments', while other destinations keep their spelling.
  const isPayment = meta.destination?.toLowerCase() === PAYMENTS
  if (isPayment) {
    eventMultitracking(analyticsEvents.INTENCION_DE_GENERAR_PAGO, {
      [ORVEL]: generateDataForOrvelEvent(flowId, userId, flowUserId),
      [MIXPANEL]: mixpanelDynamicData(),
    })
  }
  // The whole meta travels as parameters, so destination 'claims' opens TechnicalService with the
  // button text among its params too.
  getDestinationAction({
    currentAccount: request.currentAccount,
    dispatch: request.dispatch,
    navigation: request.navigation,
    destination: isPayment ? PAYMENTS : meta.destination,
    destination_params: meta,
  })
}

/** Empty for an alert that only informs. */
export function alertsTypes(request: Request): AlertAction {
  const { actionType, navigation } = request
  const meta = request.meta ?? {}
  switch (actionType) {
    case ALERT_TYPES.CLAIM:
      // An empty button text also falls back to the translated label, because of || instead of ??.
      return {
        action: () => claim(navigation, meta),
        buttonLabel: meta.button_text || t('AccountAlerts:claimsForm'),
      }
    case ALERT_TYPES.PROCEDURE:
      // The label is fixed here: a button_text of 'Ver' is not used for procedures.
      return { action: () => procedure(navigation, meta), buttonLabel: t('AccountAlerts:proceduresForm') }
    case ALERT_TYPES.REDIRECT:
      return {
        action: () => void openExternalLink(meta.link),
        buttonLabel: meta.button_text || t('AccountAlerts:goToExternalUrl'),
      }
    case ALERT_TYPES.NAVIGATION:
      return { action: () => followDestination(meta, request), buttonLabel: meta.button_text }
    default:
      return {}
  }
}
