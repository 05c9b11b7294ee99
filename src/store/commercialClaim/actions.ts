/*
 * Takes a customer through a claim about a bill: finding the periods, beginning the flow, checking
 * it and sending it. The steps pass their data through newClaimFlow in the store, so validateClaim
 * and createClaim take no claim as an argument and need a flow that was begun and filled in
 * before. Cleaning the flow also gives up a check that is still running.
 */
import { t } from '@app/i18n'
import { goToDashboardWithCleanStack } from '@app/navigation/cleanStack'
import {
  type ClaimablePeriod,
  CLAIMS,
  commercialClaimService,
  type NewClaim,
} from '@app/services/commercialClaimService'

import { abandon, asList, type Callbacks, load, submit } from '../requests'
import { actionCreators as snackbar } from '../snackbar/actions'
import type { AppThunk } from '../types'
import { actions, type NewClaimFlow } from './types'

export { actions } from './types'

type ClaimInfo = NewClaimFlow['claimInfo']

/**
 * Shared by validateClaim and cleanNewClaimFlow, so that what is abandoned is the same request
 * that was started.
 */
const VALIDATION = { type: actions.VALIDATE_CLAIM, target: 'validateClaim' }

/** Without a period to claim there is nothing to do here, so the customer is told on the way home. */
const getClaimablePeriods = (clientNumber: string) =>
  load<ClaimablePeriod[] | null>({
    type: actions.GET_CLAIMABLE_PERIODS,
    target: 'claimablePeriods',
    payload: clientNumber,
    job: () => commercialClaimService.getClaimablePeriods(clientNumber),
    toPayload: asList,
    fallback: 'DefaultMessages:getClaimablePeriodsFailure',
    // An empty list and a missing one both lead home; a single period is enough to stay.
    onDone: (periods, { dispatch, navigation }) => {
      if (periods?.length) return
      goToDashboardWithCleanStack(navigation)
      dispatch(snackbar.displayError(t('CommercialClaim:noClaimablePeriods')))
    },
    onFailure: ({ navigation }) => goToDashboardWithCleanStack(navigation),
  })

/**
 * The reducer may keep the flow once, when avoidCleanup is set, but the running check is given up
 * in either case: its answer would be written into whatever flow is held by then.
 */
const cleanNewClaimFlow = () => {
  abandon(VALIDATION)
  return { type: actions.CLEAN_NEW_CLAIM_FLOW }
}

/** Begins a claim of the current account about one bill. */
const initNewClaimFlow =
  (period: string | undefined, externalId: string): AppThunk =>
  (dispatch, getState) => {
    const target = 'newClaimFlow'
    // Cleaning first keeps lines, readings or messages of an earlier claim out of the new one,
    // unless that flow had asked to be kept.
    dispatch(cleanNewClaimFlow())
    dispatch({ type: actions.INIT_NEW_CLAIM_FLOW, target })
    // Without a current account both values are undefined, and the check below fails.
    const { client_number: clientNumber, id: accountId } = getState().account.currentAccount ?? {}
    const payload = { period, externalId, accountId, clientNumber }
    // All four are needed before the flow counts as begun. An empty text or an account id of 0 is
    // treated as missing.
    if (period && externalId && accountId && clientNumber) {
      dispatch({ type: actions.INIT_NEW_CLAIM_FLOW_SUCCESS, target, payload })
      return
    }
    dispatch({ type: actions.INIT_NEW_CLAIM_FLOW_FAILURE, target, payload })
    dispatch(snackbar.displayError(t('DefaultMessages:initNewClaimFlowFailure')))
  }

/** Whether the bill can be claimed for this reason. The screen tells a refusal. */
const validateClaim = () =>
  load<NewClaimFlow>({
    ...VALIDATION,
    // The flow is read from the state passed in, so what the last updateNewClaimFlow wrote is what
    // gets checked.
    job: ({ commercialClaim: { newClaimFlow: flow } }) =>
      commercialClaimService.validateClaim(flow.clientNumber, flow.externalId, flow.claimType),
    fallback: 'CommercialClaim:validateClaimFailure',
    isQuiet: true,
  })

/**
 * { day: 120, night: 80 } becomes [{ key: 'day', value: 120 }, { key: 'night', value: 80 }].
 * Undefined gives an empty list, but null would throw, as the default covers undefined alone.
 */
export const formatConsumptionInputValues = (
  values: Readonly<Record<string, unknown>> = {},
): { key: string; value: unknown }[] => Object.entries(values).map(([key, value]) => ({ key, value }))

/**
 * A billing claim sends its disputed lines and any other type sends its readings, never both. A
 * flow that holds both after a change of type therefore sends only what fits the current one.
 */
const toClaim = (flow: NewClaimFlow): NewClaim => ({
  client_number: flow.clientNumber,
  bill_external_id: flow.externalId,
  comments: flow.comments,
  ...(flow.claimType === CLAIMS.BILLING
    ? { claimed_lines: flow.claimedLines }
    : { input_values: formatConsumptionInputValues(flow.inputValues) }),
})

/** A claim that fails stays on its screen as it was filled in. The backend lists none, so a lost answer stays open. */
const createClaim = (onDone: Callbacks<ClaimInfo>['onDone']) =>
  submit<ClaimInfo>({
    type: actions.CREATE_CLAIM,
    target: 'createClaim',
    job: ({ commercialClaim: { newClaimFlow: flow } }) =>
      commercialClaimService.createClaim(toClaim(flow), flow.claimType),
    findDone: 'unknown',
    fallback: 'CommercialClaim:createClaimFailure',
    onDone,
  })

export const commercialClaimActionCreators = {
  getClaimablePeriods,
  initNewClaimFlow,
  // The fields given are laid over the flow and the others stay. Lists and readings are replaced
  // whole, so pass all of claimedLines, not just the new line.
  updateNewClaimFlow: (payload: NewClaimFlow) => ({ type: actions.UPDATE_CLAIM_FLOW, payload }),
  cleanNewClaimFlow,
  validateClaim,
  createClaim,
}
