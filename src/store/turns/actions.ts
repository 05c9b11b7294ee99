import { StackActions } from '@react-navigation/native'

import { t } from '@app/i18n'
import type { NavigationReference } from '@app/navigation/navigationRef'
import { ROUTES } from '@app/navigation/routes'
import type { ApiResponse } from '@app/services/api'
import { type TurnContact, type TurnProcedure, turnsService } from '@app/services/turnsService'
import { onlyNumbers } from '@common/normalizers'

import { getErrorMessage } from '../messages'
import { beginRequest } from '../newest'
import { actionCreators as snackbar } from '../snackbar/actions'
import type { AppThunk, RootState } from '../types'
import { actions } from './types'

export { actions } from './types'

/** The appointments that are still to come. */
export const PENDING = 'pending'

const getUserTurns =
  (status: string): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const isNewest = beginRequest('turns/userTurns')
    dispatch({ type: actions.GET_USER_TURNS, payload: status })
    const answer = await turnsService.getUserTurns(status)
    if (!isNewest()) return

    if (answer.ok) {
      dispatch({ type: actions.GET_USER_TURNS_SUCCESS, payload: { turns: answer.data } })
      return
    }
    const error = t('Turns:getUserTurnsFailure')
    dispatch({ type: actions.GET_USER_TURNS_FAILURE, payload: { error } })
    dispatch(snackbar.displayError(error))
  }

/**
 * Whether the office would reach the customer under data that their profile doesn't have. Telephones are compared
 * by their digits: the profile's has no dash after the area code, the form's has one once it was touched.
 */
export function suggestUserDataUpdate(
  { currentUser: user }: Pick<RootState['auth'], 'currentUser'>,
  phone = '',
  email = '',
): boolean {
  const hasPhone = (user?.phones ?? []).some(({ number }) => onlyNumbers(number) === onlyNumbers(phone))
  return !hasPhone || (user?.email ?? '') !== email
}

/** The outcome is told over the customer's appointments. A second press must not close these too. */
const leaveBooking = (navigation: NavigationReference) => {
  if (navigation.getCurrentRoute()?.name === ROUTES.NewTurn) navigation.dispatch(StackActions.pop())
}

const confirm = (
  state: RootState,
  { phoneNumber, email }: TurnContact,
  [message, messageWithUpdate]: [string, string],
) => {
  const shouldSuggestUserDataUpdate = suggestUserDataUpdate(state.auth, phoneNumber, email)
  const successMessage = shouldSuggestUserDataUpdate ? messageWithUpdate : message
  return {
    type: actions.SHOW_TURN_CONFIRMATION_MODAL,
    payload: { shouldSuggestUserDataUpdate, successMessage },
  }
}

/** Tells why a change was refused; either way the list is read anew. */
const endChange =
  (answer: ApiResponse<unknown>, failure: string): AppThunk<Promise<void>> =>
  async (dispatch) => {
    if (!answer.ok) {
      const error = getErrorMessage(answer)
      dispatch(snackbar.displayError(error))
      dispatch({ type: failure, payload: { error } })
    }
    await dispatch(getUserTurns(PENDING))
  }

const createUserTurn =
  (
    slotId: number,
    procedure: TurnProcedure,
    contact: TurnContact,
    attentionType: string | null,
  ): AppThunk<Promise<void>> =>
  async (dispatch, getState, navigation) => {
    dispatch({ type: actions.CREATE_USER_TURN, payload: slotId })
    leaveBooking(navigation)
    const answer = await turnsService.createUserTurn(
      slotId,
      procedure.label,
      {
        phone: contact.phoneNumber,
        email: contact.email,
        client_number: contact.clientNumber,
        document_type: contact.documentType,
        document_number: contact.documentNumber,
      },
      attentionType,
    )

    if (answer.ok) {
      dispatch(confirm(getState(), contact, [t('Turns:newTurnSuccess'), t('Turns:newTurnSuccessUpdateData')]))
      dispatch({ type: actions.CREATE_USER_TURN_SUCCESS, payload: procedure.value })
    }
    await dispatch(endChange(answer, actions.CREATE_USER_TURN_FAILURE))
  }

/** Moves the appointment that was chosen for it. Whose it is stays as it was, so no document goes along. */
const modifyTurn =
  (
    slotId: number,
    procedure: TurnProcedure,
    contact: TurnContact,
    attentionType: string | null,
  ): AppThunk<Promise<void>> =>
  async (dispatch, getState, navigation) => {
    const { modifyTurnId: turnId } = getState().turns
    if (turnId === null) return
    dispatch({ type: actions.MODIFY_TURN, payload: slotId })
    leaveBooking(navigation)
    const answer = await turnsService.modifyTurn(
      turnId,
      slotId,
      procedure.label,
      { phone: contact.phoneNumber, email: contact.email, client_number: contact.clientNumber },
      attentionType,
    )

    if (answer.ok) {
      dispatch(
        confirm(getState(), contact, [t('Turns:modifyTurnSuccess'), t('Turns:modifyTurnSuccessUpdateData')]),
      )
      dispatch({ type: actions.MODIFY_TURN_SUCCESS, payload: procedure.value })
    }
    await dispatch(endChange(answer, actions.MODIFY_TURN_FAILURE))
  }

const cancelTurn =
  (turnId: number): AppThunk<Promise<void>> =>
  async (dispatch) => {
    dispatch({ type: actions.CANCEL_TURN, payload: turnId })
    const answer = await turnsService.cancelTurn(turnId)

    if (answer.ok) {
      dispatch(snackbar.display(t('Turns:cancellationTurnSuccess')))
      dispatch({ type: actions.CANCEL_TURN_SUCCESS })
    }
    await dispatch(endChange(answer, actions.CANCEL_TURN_FAILURE))
  }

const hideConfirmationModal = (): AppThunk => (dispatch, getState, navigation) => {
  dispatch({ type: actions.HIDE_TURN_CONFIRMATION_MODAL })
  const { shouldSuggestUserDataUpdate, successMessage } = getState().turns
  if (shouldSuggestUserDataUpdate) navigation.navigate(ROUTES.ContactData)
  dispatch(snackbar.displayInfo(successMessage))
}

export const turnsActionCreators = {
  getUserTurns,
  createUserTurn,
  modifyTurn,
  cancelTurn,
  setModifyTurnId: (turnId: number | null) => ({ type: actions.SET_MODIFY_TURN_ID, payload: turnId }),
  hideConfirmationModal,
}
