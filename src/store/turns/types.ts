import type { UserTurn } from '@app/services/turnsService'

import { createActions } from '../slices'

export const actions = createActions(
  '@@TURNS',
  ['GET_USER_TURNS', 'CREATE_USER_TURN', 'MODIFY_TURN', 'CANCEL_TURN'],
  ['SET_MODIFY_TURN_ID', 'SHOW_TURN_CONFIRMATION_MODAL', 'HIDE_TURN_CONFIRMATION_MODAL'],
)

export type TurnsState = {
  /** As of the last answer; a failed request leaves them. */
  userTurns: UserTurn[]
  getUserTurnsLoading?: boolean
  getTurnsError: string | null
  status?: string
  createUserTurnLoading?: boolean
  createUserTurnError?: { error: string } | null
  workingDaySlotId?: number
  /** By its value, the procedure of the appointment that was just booked or moved. */
  createdTurnProcedureId?: string | null
  cancelTurnLoading?: boolean
  cancelTurnId?: number
  cancelTurnError?: string | null
  modifyTurnLoading?: boolean
  /** While it is set, confirming moves this appointment instead of booking another one. */
  modifyTurnId: number | null
  confirmationModalVisible: boolean
  /** The telephone or e-mail of the appointment isn't the profile's. */
  shouldSuggestUserDataUpdate: boolean
  successMessage: string
}
