import { UtilityConfiguration } from '@app/config'
import { navigationRef } from '@app/navigation/navigationRef'
import { ROUTES, type RouteName } from '@app/navigation/routes'
import { store } from '@app/store'
import { actionCreators as paymentActions } from '@app/store/payment/actions'

/** Web paths that texts and the chat page link to, and what the app opens for them instead of a page. */
export const WEB_ROUTES_MAPPER: Record<string, RouteName | (() => void)> = {
  '/pagos': () => void store.dispatch(paymentActions.initPaymentFlow()),
  '/tramites': ROUTES.ProceduresTab,
  '/reclamos': UtilityConfiguration.customerSupport.claim.technicalStatus.enabled
    ? ROUTES.TechnicalStatus
    : ROUTES.TechnicalService,
}

export const WEB_HANDLED_URLS = Object.keys(WEB_ROUTES_MAPPER)

/** What a press on one of these paths does; nothing for any other address. */
export const getLinkHandler = (path: string): (() => void) | null => {
  // Paths come from texts and pages, so inherited names such as "constructor" must not match.
  if (!Object.hasOwn(WEB_ROUTES_MAPPER, path)) return null
  const target = WEB_ROUTES_MAPPER[path]
  return typeof target === 'function' ? target : () => navigationRef.navigate(target)
}
