/*
 * Runs the appointment actions, and two of the offices' actions, through a real store against a
 * scripted network. Each test sets the answers for a method and path, dispatches, and then checks
 * the requests sent or the resulting state. The list of appointments is answered by default, since
 * booking and moving both read it again at the end.
 */
import { type Answer, network } from '@platform/testing/network'

import { createAppStore } from '..'
import { initialState as authState } from '../auth/reducer'
import { actionCreators as officesActions } from '../offices/actions'
import { suggestUserDataUpdate, turnsActionCreators } from './actions'

const TURNS = '/api/v1/users/turns'
const currentUser = { id: 1, email: 'ana@example.com', phones: [{ id: 1, number: '1145678901' }] }
const procedure = { label: 'Cambio de titularidad', value: 'change', form_ov: true }
/**
 * With the dash removed this is the profile's 1145678901, and the e-mail matches as well, so a
 * booking with it gets the plain success message rather than the one about updating data.
 */
const contact = {
  phoneNumber: '11-45678901',
  email: 'ana@example.com',
  documentType: 'dni',
  documentNumber: '28456123',
}
/**
 * Slot 3 is what ties this appointment to a booking: findTurn compares working_day_slot.id with
 * the slot asked for.
 */
const turn = { id: 7, procedure_name: 'Cambio', date: '2027-01-04', working_day_slot: { id: 3 } }

const storeWithUser = () => createAppStore({ auth: { ...authState, currentUser } })

// Starting afresh matters for the tests that pick requests by their index in network.sent.
beforeEach(() => {
  network.reset()
  network.answer('GET', TURNS, { body: [turn] })
})

// The dash in the second row makes no difference, as only digits are compared. The last row
// differs by letter case alone, which is enough because e-mails are compared exactly.
it.each([
  { phone: '1145678901', email: 'ana@example.com', suggests: false },
  { phone: '11-45678901', email: 'ana@example.com', suggests: false },
  { phone: '11-45678902', email: 'ana@example.com', suggests: true },
  { phone: '1145678901', email: 'ANA@example.com', suggests: true },
])('suggests an update of the profile for $phone and $email: $suggests', ({ email, phone, suggests }) => {
  expect(suggestUserDataUpdate({ currentUser }, phone, email)).toBe(suggests)
})

it('books with all of the contact data, and moves without the document', async () => {
  const store = storeWithUser()
  network.answer('POST', TURNS, { body: {} })
  network.answer('PUT', `${TURNS}/7`, { body: {} })

  await store.dispatch(turnsActionCreators.createUserTurn(3, procedure, contact, null))
  const common = {
    working_day_slot_id: 3,
    procedure_name: 'Cambio de titularidad',
    phone: '11-45678901',
    email: 'ana@example.com',
    attention_type: null,
  }
  expect(network.sent[0]?.body).toEqual({ ...common, document_type: 'dni', document_number: '28456123' })
  expect(store.getState().turns).toMatchObject({
    confirmationModalVisible: true,
    createdTurnProcedureId: 'change',
    successMessage: 'Su turno fue generado con éxito',
    userTurns: [turn],
  })

  store.dispatch(turnsActionCreators.setModifyTurnId(7))
  await store.dispatch(turnsActionCreators.modifyTurn(3, procedure, contact, null))
  // Index 2, because the booking sent two requests: the POST at 0 and the new reading of the list
  // at 1.
  expect(network.sent[2]).toMatchObject({ method: 'PUT', path: `${TURNS}/7` })
  expect(network.sent[2]?.body).toEqual(common)
  expect(store.getState().turns).toMatchObject({ createdTurnProcedureId: 'change', modifyTurnId: null })
})

it('keeps the list when it cannot be read again, and tells why a booking failed', async () => {
  const store = storeWithUser()
  await store.dispatch(turnsActionCreators.getUserTurns('pending'))
  // The list already holds slot 3, yet the booking counts as failed: a refusal by the backend
  // isn't overruled by what stands in the list.
  network.answer('POST', TURNS, { status: 422, body: { errors: [{ message: 'Ese horario no está' }] } })
  await store.dispatch(turnsActionCreators.createUserTurn(3, procedure, contact, null))
  expect(store.getState().snackbar.message).toBe('Ese horario no está')
  expect(store.getState().turns.confirmationModalVisible).toBe(false)

  // The earlier reading filled userTurns, so this failure shows that the old list survives beside
  // the new error.
  network.answer('GET', TURNS, 'offline')
  await store.dispatch(turnsActionCreators.getUserTurns('pending'))
  expect(store.getState().turns).toMatchObject({ userTurns: [turn], getUserTurnsLoading: false })
  expect(store.getState().turns.getTurnsError).toContain('Hubo un error al recuperar los turnos')
})

it('takes an appointment that stands in the list for booked, although its answer got lost', async () => {
  const store = storeWithUser()
  // The POST gets no answer, but the GET still works. findTurn(3) finds appointment 7 there, so
  // the booking ends as a success.
  network.answer('POST', TURNS, 'offline')
  await store.dispatch(turnsActionCreators.createUserTurn(3, procedure, contact, null))
  expect(store.getState().turns).toMatchObject({ confirmationModalVisible: true, userTurns: [turn] })

  // No appointment in the list has slot 4, so the outcome stays open and the customer is told to
  // look in the list.
  await store.dispatch(turnsActionCreators.createUserTurn(4, procedure, contact, null))
  expect(store.getState().snackbar.message).toContain('fijate si ya figura en la lista')
})

it('shows only the days of the office that was asked for last', async () => {
  const store = createAppStore()
  const march = { month: 3, year: 2027 }
  const onDone = jest.fn()
  let give: (answer: Answer) => void = () => {}
  // Holds back the answer for office 1 until give is called, so that office 2 can be answered
  // first.
  network.answer('GET', '/api/v1/offices/1/working_days', () => new Promise((resolve) => (give = resolve)))
  network.answer('GET', '/api/v1/offices/2/working_days', { body: [{ id: 2 }] })
  // Not awaited here: the promise can't settle before give has run, and the test would hang.
  const late = store.dispatch(officesActions.getAvailableDays(1, march, onDone))
  await store.dispatch(officesActions.getAvailableDays(2, march))
  give({ body: [{ id: 1 }] })
  // Waiting for the late request makes sure that its answer has been handled before the checks,
  // which could otherwise pass too early.
  await late
  expect(onDone).not.toHaveBeenCalled()
  expect(store.getState().offices).toMatchObject({ availableDays: [{ id: 2 }], availableDaysLoading: false })

  network.answer('GET', '/api/v1/offices/2/working_days/2', { body: {} })
  await store.dispatch(officesActions.getAvailableTimeSlots(2, 2))
  expect(store.getState().offices.availableTimeSlotsError).toBe(
    'Hubo un problema al obtener los turnos disponibles',
  )
})
