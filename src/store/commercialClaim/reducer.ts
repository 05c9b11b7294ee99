/*
 * Holds the claim in progress and the periods that can be claimed. Checking and creating a claim
 * write their flags, messages and results into newClaimFlow itself through withFlow, so they
 * vanish together with the flow when it is emptied. Beginning a flow uses the common handlers, and
 * so do the outcomes of loading the periods.
 */
import { primaryActionHandlers, requestState, type SliceAction, sliceReducer } from '../slices'
import { actions, type CommercialClaimState, type NewClaimFlow } from './types'

/**
 * A claim counts as valid until a check fails. The client number, the comments and the loading
 * flags are absent here and read as undefined.
 */
const emptyFlow: NewClaimFlow = {
  accountId: null,
  avoidCleanup: false,
  claimedLines: [],
  claimInfo: {},
  claimType: null,
  externalId: null,
  inputValues: {},
  invalidClaimMsg: null,
  invalidCreationMsg: null,
  period: null,
  validClaim: true,
}

export const initialState: CommercialClaimState = requestState({
  newClaimFlow: emptyFlow,
  claimablePeriods: [],
})

type State = CommercialClaimState
type Message = SliceAction<string>

/**
 * A shallow merge: fields left out of the changes stay, but a field present with undefined
 * overwrites the old value.
 */
const withFlow = (state: State, changes: NewClaimFlow): State => ({
  ...state,
  newClaimFlow: { ...state.newClaimFlow, ...changes },
})

export const reducer = sliceReducer<State>(
  initialState,
  primaryActionHandlers<State>({
    primaryActions: [actions.GET_CLAIMABLE_PERIODS, actions.INIT_NEW_CLAIM_FLOW],
    override: {
      // The list is emptied at the start and the client number noted, so that one client's periods
      // don't show while another's are loading.
      [actions.GET_CLAIMABLE_PERIODS]: (state, { payload }: SliceAction<string>) => ({
        ...state,
        claimablePeriods: [],
        claimablePeriodsLoading: true,
        claimablePeriodsOf: payload,
      }),
      // The flag protects the flow for one clean: the first lowers it and keeps the rest, the
      // second empties the flow. The clean at the start of initNewClaimFlow counts as one too.
      [actions.CLEAN_NEW_CLAIM_FLOW]: (state) =>
        state.newClaimFlow.avoidCleanup
          ? withFlow(state, { avoidCleanup: false })
          : { ...state, newClaimFlow: emptyFlow },
      // Replaces the flow as a whole, where UPDATE_CLAIM_FLOW merges into it; fields missing from
      // the payload are gone afterwards.
      [actions.COMMERCIAL_CLAIM_FLOW_CONTEXT_RESTORE]: (state, { payload }: SliceAction<NewClaimFlow>) => ({
        ...state,
        newClaimFlow: payload ?? emptyFlow,
      }),
      [actions.UPDATE_CLAIM_FLOW]: (state, { payload }: SliceAction<NewClaimFlow>) =>
        withFlow(state, payload ?? {}),

      [actions.VALIDATE_CLAIM]: (state) => withFlow(state, { validateClaimLoading: true }),
      // The answer's fields go straight into the flow. The flag comes after them, so the loading
      // ends whatever the answer holds.
      [actions.VALIDATE_CLAIM_SUCCESS]: (state, { payload }: SliceAction<NewClaimFlow>) =>
        withFlow(state, { ...payload, validateClaimLoading: false }),
      [actions.VALIDATE_CLAIM_FAILURE]: (state, { payload }: Message) =>
        withFlow(state, { invalidClaimMsg: payload, validateClaimLoading: false, validClaim: false }),

      [actions.CREATE_CLAIM]: (state) => withFlow(state, { createClaimLoading: true }),
      [actions.CREATE_CLAIM_SUCCESS]: (state, { payload }: SliceAction<NewClaimFlow['claimInfo']>) =>
        withFlow(state, { claimInfo: payload, createClaimLoading: false }),
      // validClaim stays as the check left it, and so does everything the customer filled in.
      [actions.CREATE_CLAIM_FAILURE]: (state, { payload }: Message) =>
        withFlow(state, { createClaimLoading: false, invalidCreationMsg: payload }),
    },
  }),
)
