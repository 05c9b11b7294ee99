/*
 * Records that an order was begun, then opens the order workflow. The thunk reads the address from
 * the store when it is dispatched, and hands its parameters to the route unchanged. The result of
 * the tracking isn't awaited, so the navigation doesn't depend on its answer.
 */
import { ROUTES } from '@app/navigation/routes'
import { navigationRef } from '@app/navigation/navigationRef'
import { analyticsEvents, mixpanelDynamicData } from '@app/services/analytics'
import {
  ADMINISTRATIVE_AREA_LEVEL_1,
  ADMINISTRATIVE_AREA_LEVEL_2,
  ADMINISTRATIVE_AREA_LEVEL_3,
} from '@app/services/analytics/vocabulary'
import { describeAddress } from '@app/store/address/actions'
import { getPremiseExternalIdForAddress } from '@app/store/address/selectors'
import type { AppThunk } from '@app/store/types'
import { trackUserEvent } from '@app/store/userEvents'

/**
 * Both are functions, so these parameters live in memory only and can't be written into a link.
 */
type OrderWorkflowParams = {
  /** Called once, with the new draft. */
  callback?: () => void
  /** Leaves in place of the way back. */
  customBackNavigation?: () => void
}

declare module '@app/navigation/params' {
  interface RouteParams {
    /**
     * Undefined is allowed, so the workflow can be opened without parameters too.
     */
    OrderWorkflow: OrderWorkflowParams | undefined
  }
}

/** Begins an order, usually for the current address. */
export const startNewOrder =
  (params: OrderWorkflowParams): AppThunk =>
  (dispatch, getState) => {
    const state = getState()
    const { currentAddress } = state.address
    const data = describeAddress(state, currentAddress)
    // The dynamic data is spread last, so it wins over an area level of the same name.
    dispatch(
      trackUserEvent(analyticsEvents.INICIO_FLUJO_PEDIDO, {
        data: {
          ...data,
          premise_external_id: getPremiseExternalIdForAddress(state, currentAddress.address),
        },
        properties: {
          [ADMINISTRATIVE_AREA_LEVEL_1]: data.administrative_area_level_1,
          [ADMINISTRATIVE_AREA_LEVEL_2]: data.administrative_area_level_2,
          [ADMINISTRATIVE_AREA_LEVEL_3]: data.administrative_area_level_3,
          ...mixpanelDynamicData(),
        },
      }),
    )
    navigationRef.navigate(ROUTES.OrderWorkflow, params)
  }
