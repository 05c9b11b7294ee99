/** What happens when a quick action, an alert or a help card leads somewhere. */
import { CommonActions } from '@react-navigation/native'

import { UtilityConfiguration } from '@app/config'
import { t } from '@app/i18n'
import { isHomeTab } from '@app/navigation/homeTabs'
import { ROUTES } from '@app/navigation/routes'
import {
  analyticsEvents,
  eventMultitracking,
  generateDataForOrvelEvent,
  ORVEL,
} from '@app/services/analytics'
import { actionCreators as statusModal } from '@app/store/alert/actions'
import { trackSmartBillSection } from '@app/store/bill/smartBill'
import { actionCreators as paymentActions } from '@app/store/payment/actions'
import { getRoute } from '@app/store/shortcuts/destinations'

import type { DestinationRequest } from './types'

type Id = DestinationRequest['userId']
type Handler = (request: DestinationRequest) => void

/** Tells that the current account lacks a permission. */
export const restrictionMessage = () =>
  statusModal.show({
    title: t('RestrictionModal:informationTitle'),
    message: t('RestrictionModal:informationDescription'),
    statusType: 'info',
  })

/** The destinations whose opening is reported. */
export const eventfulNavigations = (
  flowId: Id,
  flowUserId: Id,
  userId: Id,
): Record<string, (() => void) | undefined> => ({
  associate_account: () =>
    eventMultitracking(analyticsEvents.INTENCION_DE_ASOCIAR_CUENTA, {
      [ORVEL]: generateDataForOrvelEvent(flowId, userId, flowUserId),
    }),
})

const openSmartBill: Handler = ({ accountInContext, currentAccount, dispatch, navigation }) => {
  if ((currentAccount ?? accountInContext)?.can_view_smart_bill === false) {
    dispatch(restrictionMessage())
    return
  }
  dispatch(trackSmartBillSection())
  navigation.navigate(ROUTES.SmartBill)
}

const goToPaymentPlans: Handler = ({ callback, navigation }) => {
  callback?.()
  const { useAccountSelector } = UtilityConfiguration.paymentPlan
  navigation.navigate(ROUTES.PaymentPlan, { useAccountSelector })
}

/** Destinations that do something else than open their screen. */
const handlers = new Map<string | undefined, Handler>([
  ['smart_bill_glossary', openSmartBill],
  ['payment_plans', goToPaymentPlans],
  ['payments', ({ dispatch }) => void dispatch(paymentActions.initPaymentFlow())],
  [
    'consumption_section',
    // The consumption screen changes its tab when its own parameters change.
    ({ destination_params, navigation }) =>
      navigation.dispatch(CommonActions.setParams(destination_params ?? {})),
  ],
])

const defaultAction: Handler = (request) => {
  const { callback, destination, destination_params: params, navigation } = request
  const route = getRoute(destination)
  if (!destination || !route) return
  callback?.()
  eventfulNavigations(request.flowId, request.flowUserId, request.userId)[destination]?.()
  // The tabs are known to the home screen only.
  if (isHomeTab(route)) navigation.navigate(ROUTES.Home, { screen: route, params })
  else navigation.navigate<string>(route, params)
}

export const getDestinationAction: Handler = (request) =>
  (handlers.get(request.destination) ?? defaultAction)(request)
