import { t } from '@app/i18n'
import { goToDashboardWithCleanStack } from '@app/navigation/cleanStack'
import {
  type ClaimablePeriod,
  CLAIMS,
  commercialClaimService,
  type NewClaim,
} from '@app/services/commercialClaimService'
import { Polling } from '@app/services/polling'

import { getErrorMessage } from '../messages'
import { abandonRequest, beginRequest } from '../newest'
import { actionCreators as snackbar } from '../snackbar/actions'
import type { ActionOptions, AppThunk } from '../types'
import { actions, type NewClaimFlow } from './types'

export { actions } from './types'

const VALIDATION = 'commercialClaim/validateClaim'

/** Without a period to claim there is nothing to do here, so the customer is told on the way home. */
const getClaimablePeriods =
  (clientNumber: string): AppThunk<Promise<void>> =>
  async (dispatch, _getState, navigation) => {
    const target = 'claimablePeriods'
    const isNewest = beginRequest('commercialClaim/claimablePeriods')
    dispatch({ type: actions.GET_CLAIMABLE_PERIODS, target, payload: clientNumber })
    const { data, error } = await Polling.handle<ClaimablePeriod[] | null>(
      commercialClaimService.getClaimablePeriods(clientNumber),
    )
    if (!isNewest()) return

    if (error) {
      const payload = getErrorMessage(error, t('DefaultMessages:getClaimablePeriodsFailure'))
      dispatch(snackbar.displayError(payload))
      goToDashboardWithCleanStack(navigation)
      dispatch({ type: actions.GET_CLAIMABLE_PERIODS_FAILURE, target, payload })
      return
    }
    if (!data?.length) {
      goToDashboardWithCleanStack(navigation)
      dispatch(snackbar.displayError(t('CommercialClaim:noClaimablePeriods')))
    }
    dispatch({ type: actions.GET_CLAIMABLE_PERIODS_SUCCESS, target, payload: data ?? [] })
  }

const cleanNewClaimFlow = () => {
  abandonRequest(VALIDATION)
  return { type: actions.CLEAN_NEW_CLAIM_FLOW }
}

/** Begins a claim of the current account about one bill. */
const initNewClaimFlow =
  (period: string | undefined, externalId: string): AppThunk =>
  (dispatch, getState) => {
    const target = 'newClaimFlow'
    dispatch(cleanNewClaimFlow())
    dispatch({ type: actions.INIT_NEW_CLAIM_FLOW, target })
    const { client_number: clientNumber, id: accountId } = getState().account.currentAccount ?? {}
    const payload = { period, externalId, accountId, clientNumber }
    if (period && externalId && accountId && clientNumber) {
      dispatch({ type: actions.INIT_NEW_CLAIM_FLOW_SUCCESS, target, payload })
      return
    }
    dispatch({ type: actions.INIT_NEW_CLAIM_FLOW_FAILURE, target, payload })
    dispatch(snackbar.displayError(t('DefaultMessages:initNewClaimFlowFailure')))
  }

/** Whether the bill can be claimed for this reason. The screen tells a refusal. */
const validateClaim = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const target = 'validateClaim'
  const isNewest = beginRequest(VALIDATION)
  dispatch({ type: actions.VALIDATE_CLAIM, target })
  const { claimType, clientNumber, externalId } = getState().commercialClaim.newClaimFlow
  const answer = await Polling.handle<Partial<NewClaimFlow>>(
    commercialClaimService.validateClaim(clientNumber, externalId, claimType),
  )
  if (!isNewest()) return

  if (answer.error) {
    const error = getErrorMessage(answer.error, t('CommercialClaim:validateClaimFailure'))
    dispatch({ type: actions.VALIDATE_CLAIM_FAILURE, target, error })
    return
  }
  dispatch({ type: actions.VALIDATE_CLAIM_SUCCESS, target, payload: answer.data })
}

export const formatConsumptionInputValues = (
  values: Readonly<Record<string, unknown>> = {},
): { key: string; value: unknown }[] => Object.entries(values).map(([key, value]) => ({ key, value }))

/** A claim that fails stays on its screen as it was filled in: a lost connection costs one more press. */
const createClaim =
  ({ successCallback }: ActionOptions = {}): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const target = 'createClaim'
    const flow = getState().commercialClaim.newClaimFlow
    // A second press must not file it twice.
    if (flow.createClaimLoading) return
    dispatch({ type: actions.CREATE_CLAIM, target })
    const claim: NewClaim = {
      client_number: flow.clientNumber,
      bill_external_id: flow.externalId,
      comments: flow.comments,
      ...(flow.claimType === CLAIMS.BILLING
        ? { claimed_lines: flow.claimedLines }
        : { input_values: formatConsumptionInputValues(flow.inputValues) }),
    }
    const answer = await Polling.handle<NewClaimFlow['claimInfo']>(
      commercialClaimService.createClaim(claim, flow.claimType),
    )

    if (answer.error) {
      const error = getErrorMessage(answer.error, t('CommercialClaim:createClaimFailure'))
      dispatch({ type: actions.CREATE_CLAIM_FAILURE, target, error })
      dispatch(snackbar.displayError(error))
      return
    }
    dispatch({ type: actions.CREATE_CLAIM_SUCCESS, target, payload: answer.data })
    successCallback?.()
  }

export const commercialClaimActionCreators = {
  getClaimablePeriods,
  initNewClaimFlow,
  updateNewClaimFlow: (payload: NewClaimFlow) => ({ type: actions.UPDATE_CLAIM_FLOW, payload }),
  cleanNewClaimFlow,
  validateClaim,
  createClaim,
}
