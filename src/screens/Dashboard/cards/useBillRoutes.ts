/*
 * Gives cards two functions that report an analytics event and then navigate, one to a single bill
 * and one to the list of bills and payments. Both take the session's tracking ids from the same
 * hook, so the events carry the same flow and user.
 */
import { useNavigation } from '@react-navigation/native'

import { useTrackedSession } from '@app/components/hooks/useTrackedSession'
import { UtilityConfiguration } from '@app/config'
import type { AppNavigation } from '@app/navigation/params'
import { ROUTES } from '@app/navigation/routes'
import {
  analyticsEvents,
  eventMultitracking,
  generateDataForOrvelEvent,
  mergeObjects,
  MIXPANEL,
  mixpanelDynamicData,
  ORVEL,
} from '@app/services/analytics'
import type { Bill } from '@app/services/billTypes'
import { useAppSelector } from '@app/store/hooks'

/** The first generation of the bill details takes the whole bill; later ones ask for it by its id. */
export const isLegacyBillDetails = (): boolean => (UtilityConfiguration.billDetails.version || 'V0') === 'V0'

/** The ways that lead from the dashboard's cards to the bills. */
export function useBillRoutes() {
  const navigation = useNavigation<AppNavigation>()
  const { flowId, flowUserId, userId } = useTrackedSession()
  const client_number = useAppSelector((state) => state.account.currentAccount?.client_number)

  // The period can be given apart from the bill, but it only travels with the later generations;
  // the first one gets the bill alone.
  const goToBillDetails = (bill: Bill, period = bill.period) => {
    eventMultitracking(analyticsEvents.VER_FACTURA_ACTUAL, {
      [MIXPANEL]: { ...mixpanelDynamicData(), client_number },
      [ORVEL]: mergeObjects(generateDataForOrvelEvent(flowId, userId, flowUserId), {
        data: { client_number },
      }),
    })
    // An unset or empty version counts as 'V0' and sends { bill }. Any other version sends the
    // external id and the period, so the target screen must accept both shapes.
    navigation.navigate(
      ROUTES.BillDetails,
      isLegacyBillDetails() ? { bill } : { externalId: bill.external_id, period },
    )
  }

  const goToBillsAndPayments = () => {
    eventMultitracking(analyticsEvents.VER_HISTORIAL_DE_FACTURAS, {
      [ORVEL]: generateDataForOrvelEvent(flowId, userId, flowUserId),
    })
    navigation.navigate(ROUTES.BillsAndPaymentsList)
  }

  return { goToBillDetails, goToBillsAndPayments }
}
