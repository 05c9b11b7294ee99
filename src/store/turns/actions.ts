import { StackActions } from '@react-navigation/native'

import { t } from '@app/i18n'
import type { NavigationReference } from '@app/navigation/navigationRef'
import { ROUTES } from '@app/navigation/routes'
import { type TurnContact, type TurnProcedure, turnsService, type UserTurn } from '@app/services/turnsService'
import type { ErrorValue } from '@common/errors'
import { onlyNumbers } from '@common/normalizers'

import { getErrorMessage, isUnconfirmed } from '../messages'
import { type Answer, load, submit } from '../requests'
import { actionCreators as snackbar } from '../snackbar/actions'
import type { AppThunk, RootState } from '../types'
import { actions } from './types'

export { actions } from './types'

/** The appointments that are still to come. */
export const PENDING = 'pending'

const getUserTurns = (status: string) =>
  load<UserTurn[] | null>({
    type: actions.GET_USER_TURNS,
    payload: status,
    isQuiet: true,
    ask: () => turnsService.getUserTurns(status),
    toPayload: (turns) => ({ turns: turns ?? [] }),
    toFailure: () => ({ error: t('Turns:getUserTurnsFailure') }),
  })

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

/** What was asked for may stand in the list although nobody has said so. */
const explain = (error: ErrorValue) =>
  isUnconfirmed(error) ? t('CustomerSupport:unconfirmed') : getErrorMessage(error)

/** The appointment at a time that the customer has asked for. */
async function findTurn(slotId: number): Promise<Answer<UserTurn>> {
  const { data, error } = await turnsService.getUserTurns(PENDING)
  return error ? { error } : { data: data?.find((turn) => turn.working_day_slot?.id === slotId) }
}

type Change = {
  type: string
  slotId: number
  procedure: TurnProcedure
  contact: TurnContact
  send: () => Promise<Answer<object>>
  /** Told afterwards, the second one where the profile lacks the contact data. */
  texts: [string, string]
}

/** Takes a time for an appointment, once, and then reads the list anew, whatever became of it. */
const takeTime =
  ({ contact, procedure, send, slotId, texts, type }: Change): AppThunk<Promise<void>> =>
  async (dispatch, getState, navigation) => {
    leaveBooking(navigation)
    await dispatch(
      submit<object>({
        type,
        part: slotId,
        payload: slotId,
        isQuiet: true,
        findDone: () => findTurn(slotId),
        send,
        toPayload: () => procedure.value,
        toFailure: (error) => ({ error: explain(error) }),
        onAnswer: ({ error }) =>
          dispatch(error ? snackbar.displayError(explain(error)) : confirm(getState(), contact, texts)),
      }),
    )
    await dispatch(getUserTurns(PENDING))
  }

type Booking = [slotId: number, procedure: TurnProcedure, contact: TurnContact, attentionType: string | null]

const describeContact = ({ clientNumber, email, phoneNumber }: TurnContact) => ({
  phone: phoneNumber,
  email,
  client_number: clientNumber || undefined,
})

const createUserTurn = (...[slotId, procedure, contact, attentionType]: Booking) =>
  takeTime({
    type: actions.CREATE_USER_TURN,
    slotId,
    procedure,
    contact,
    texts: [t('Turns:newTurnSuccess'), t('Turns:newTurnSuccessUpdateData')],
    send: () => {
      const { documentNumber: document_number, documentType: document_type } = contact
      const holder = { ...describeContact(contact), document_type, document_number }
      return turnsService.createUserTurn(slotId, procedure.label, holder, attentionType)
    },
  })

/** Moves the appointment that was chosen for it. Whose it is stays as it was, so no document goes along. */
const modifyTurn =
  (...[slotId, procedure, contact, attentionType]: Booking): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { modifyTurnId: turnId } = getState().turns
    if (turnId === null) return
    const change = takeTime({
      type: actions.MODIFY_TURN,
      slotId,
      procedure,
      contact,
      texts: [t('Turns:modifyTurnSuccess'), t('Turns:modifyTurnSuccessUpdateData')],
      send: () =>
        turnsService.modifyTurn(turnId, slotId, procedure.label, describeContact(contact), attentionType),
    })
    await dispatch(change)
  }

const cancelTurn =
  (turnId: number): AppThunk<Promise<void>> =>
  async (dispatch) => {
    await dispatch(
      submit<object>({
        type: actions.CANCEL_TURN,
        part: turnId,
        payload: turnId,
        findDone: 'unknown',
        send: () => turnsService.cancelTurn(turnId),
        toFailure: (error) => ({ error: explain(error) }),
        done: 'Turns:cancellationTurnSuccess',
      }),
    )
    await dispatch(getUserTurns(PENDING))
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
