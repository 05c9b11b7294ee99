/*
 * Holds the customer's appointments and the progress of reading, booking, moving and cancelling
 * them. The start of a request raises its loading flag, and both its success and its failure lower
 * it. The thunks read some of this state back: modifyTurn takes modifyTurnId before it sends, and
 * hideConfirmationModal takes the message and the suggestion that SHOW_TURN_CONFIRMATION_MODAL
 * stored.
 */
import type { UserTurn } from '@app/services/turnsService'

import { type SliceAction, sliceReducer } from '../slices'
import { actions, type TurnsState } from './types'

export const initialState: TurnsState = {
  userTurns: [],
  getTurnsError: null,
  modifyTurnId: null,
  confirmationModalVisible: false,
  shouldSuggestUserDataUpdate: false,
  successMessage: '',
}

type Failure = SliceAction<{ error: string }>
type Confirmation = Pick<TurnsState, 'shouldSuggestUserDataUpdate' | 'successMessage'>

export const reducer = sliceReducer<TurnsState>(initialState, {
  [actions.GET_USER_TURNS]: (state, { payload }: SliceAction<string>) => ({
    ...state,
    getUserTurnsLoading: true,
    status: payload,
  }),
  [actions.GET_USER_TURNS_SUCCESS]: (state, { payload }: SliceAction<{ turns: UserTurn[] }>) => ({
    ...state,
    getUserTurnsLoading: false,
    getTurnsError: null,
    userTurns: payload?.turns ?? [],
  }),
  [actions.GET_USER_TURNS_FAILURE]: (state, { payload }: Failure) => ({
    ...state,
    getUserTurnsLoading: false,
    getTurnsError: payload?.error ?? null,
  }),

  // The payload is the slot id here but the procedure's value on success. Clearing
  // createdTurnProcedureId keeps the previous booking's procedure from showing while this one is
  // under way.
  [actions.CREATE_USER_TURN]: (state, { payload }: SliceAction<number>) => ({
    ...state,
    createUserTurnLoading: true,
    createdTurnProcedureId: null,
    workingDaySlotId: payload,
  }),
  [actions.CREATE_USER_TURN_SUCCESS]: (state, { payload }: SliceAction<string>) => ({
    ...state,
    createUserTurnLoading: false,
    createUserTurnError: null,
    createdTurnProcedureId: payload,
  }),
  // Keeps the whole payload, so readers find the text under createUserTurnError.error;
  // cancelTurnError holds the text itself.
  [actions.CREATE_USER_TURN_FAILURE]: (state, { payload }: Failure) => ({
    ...state,
    createUserTurnLoading: false,
    createUserTurnError: payload,
  }),

  [actions.MODIFY_TURN]: (state, { payload }: SliceAction<number>) => ({
    ...state,
    modifyTurnLoading: true,
    createdTurnProcedureId: null,
    workingDaySlotId: payload,
  }),
  [actions.MODIFY_TURN_SUCCESS]: (state, { payload }: SliceAction<string>) => ({
    ...state,
    modifyTurnLoading: false,
    modifyTurnId: null,
    createdTurnProcedureId: payload,
  }),
  // A failed move drops the chosen appointment too. SET_MODIFY_TURN_ID has to come again before a
  // retry, because modifyTurn returns without sending while the id is null.
  [actions.MODIFY_TURN_FAILURE]: (state) => ({ ...state, modifyTurnLoading: false, modifyTurnId: null }),

  [actions.CANCEL_TURN]: (state, { payload }: SliceAction<number>) => ({
    ...state,
    cancelTurnLoading: true,
    cancelTurnId: payload,
  }),
  [actions.CANCEL_TURN_SUCCESS]: (state) => ({ ...state, cancelTurnLoading: false, cancelTurnError: null }),
  [actions.CANCEL_TURN_FAILURE]: (state, { payload }: Failure) => ({
    ...state,
    cancelTurnLoading: false,
    cancelTurnError: payload?.error,
  }),

  [actions.SET_MODIFY_TURN_ID]: (state, { payload }: SliceAction<number | null>) => ({
    ...state,
    modifyTurnId: payload ?? null,
  }),
  [actions.SHOW_TURN_CONFIRMATION_MODAL]: (state, { payload }: SliceAction<Confirmation>) => ({
    ...state,
    ...payload,
    confirmationModalVisible: true,
  }),
  // Only the visibility changes: hideConfirmationModal reads successMessage and
  // shouldSuggestUserDataUpdate after dispatching this, so clearing them here would lose both.
  [actions.HIDE_TURN_CONFIRMATION_MODAL]: (state) => ({ ...state, confirmationModalVisible: false }),
})
