/*
 * Checks the plain functions behind the booking page: how one choice clears others, which step
 * opens next, how months are laid out and which contact details are locked. The fixtures are
 * shared, and each case spreads them into a variant instead of changing them. The contact checks
 * also read the tenant's configuration through the contact module, so their results depend on its
 * settings.
 */
import type { WorkingDay } from '@app/services/officesService'

import { type Booking, chooseOffice, chooseProcedure, getSteps } from './booking'
import { addMonths, getWeeks, isAvailableDay, proposeDay } from './Calendar/days'
import { getKnownContact, isLocked } from './contact'

const known = ['Presencial', 'Videollamada']
const procedure = { label: 'Cambio', value: 'change' }
const day: WorkingDay = { id: 1, day: 4, date: '2027-01-04', available: true, available_turns: true }
const slot = { id: 5, working_day_id: 1, available: true, begins_at: '09:30', ends_at: '10:00' }
const office = (id: number, ...attention_types: string[]) => ({ id, name: `Oficina ${id}`, attention_types })

describe('what is chosen', () => {
  const whole: Booking = {
    procedure,
    office: office(1, 'Presencial'),
    attentionType: 'Presencial',
    day,
    slot,
  }

  it('stays when it is chosen again, and drops what was chosen after it otherwise', () => {
    // Only the value is compared, so a copied procedure gives back the very same booking object.
    // The page relies on that identity to see that nothing changed.
    expect(chooseProcedure(whole, { ...procedure })).toBe(whole)
    expect(chooseProcedure(whole, { label: 'Otro', value: 'other' })).toEqual({
      procedure: { label: 'Otro', value: 'other' },
    })
    // This office is a new object without attention types, yet the equal id is enough to keep the
    // booking.
    expect(chooseOffice(whole, office(1), known)).toBe(whole)
    // "Por carta" isn't among the known words, so one type is left and is chosen without asking.
    // The day and slot belonged to office 1 and are dropped.
    const next = chooseOffice(whole, office(2, 'Videollamada', 'Por carta'), known)
    expect(next).toEqual({
      procedure,
      office: office(2, 'Videollamada', 'Por carta'),
      attentionType: 'Videollamada',
    })
  })

  it.each([
    { types: [], calendar: true, because: 'there is nothing to choose' },
    { types: ['Por carta'], calendar: true, because: 'the tenant knows no such type' },
    { types: ['Presencial'], calendar: true, because: 'the only type is chosen already' },
    { types: known, calendar: false, because: 'a type has to be chosen first' },
  ])('leads from the office to the calendar: $calendar, because $because', ({ calendar, types }) => {
    expect(getSteps(chooseOffice({ procedure }, office(3, ...types), known), known).calendar).toBe(calendar)
  })
})

describe('the calendar', () => {
  it('offers free days from tomorrow on', () => {
    const dates = ['2027-01-03', '2027-01-04', '2027-01-05']
    // With the 4th as today, the 3rd is past and the 5th is free; the 4th counts only when the
    // third argument is true.
    expect(dates.map((date) => isAvailableDay({ ...day, date }, '2027-01-04'))).toEqual([false, false, true])
    expect(dates.map((date) => isAvailableDay({ ...day, date }, '2027-01-04', true))).toEqual([
      false,
      true,
      true,
    ])
    expect(isAvailableDay({ ...day, available_turns: false }, '2027-01-01')).toBe(false)
  })

  it('lays out months from Sunday on, across the end of the year', () => {
    expect(addMonths({ year: 2026, month: 12 }, 1)).toEqual({ year: 2027, month: 1 })
    expect(addMonths({ year: 2027, month: 1 }, -1)).toEqual({ year: 2026, month: 12 })
    // January 2027 begins on a Friday, so five blanks come before the 1st. 5 + 31 = 36 cells need
    // six rows, and the 31st opens the last one.
    const weeks = getWeeks({ year: 2027, month: 1 })
    expect(weeks).toHaveLength(6)
    expect(weeks[0]).toEqual([undefined, undefined, undefined, undefined, undefined, 1, 2])
    expect(weeks[5]?.[0]).toBe(31)
  })

  it("proposes today's number, or the last day of a shorter month, when it is free", () => {
    const last = { ...day, day: 28, date: '2027-02-28' }
    // Today is the 31st, which February lacks, so the 28th is proposed.
    expect(proposeDay([day, last], { year: 2027, month: 2 }, '2027-01-31')).toBe(last)
    expect(proposeDay([{ ...last, available_turns: false }], { year: 2027, month: 2 }, '2027-01-31')).toBe(
      undefined,
    )
  })
})

it('reaches the customer by the number they gave for it, and locks what the distributor knows', () => {
  const user = {
    id: 1,
    email: 'ana@example.com',
    document_type: 'dni',
    document_number: '28456123',
    phones: [{ id: 1, number: '1145678901' }],
  }
  const phones = [{ number: '' }, { number: '1150000000' }]
  expect(getKnownContact(user).phoneNumber).toBe('1145678901')
  // Additional phones come before the profile's, and the empty first number is skipped.
  expect(getKnownContact({ ...user, additional_information: { phones } }).phoneNumber).toBe('1150000000')
  expect(getKnownContact(null).phoneNumber).toBe('')

  const contact = getKnownContact(user, '10-1001001')
  expect(isLocked('documentNumber', contact)).toBe(true)
  // A lock asks only whether a value is there, so the incomplete "28" stays locked too.
  expect(isLocked('documentNumber', { ...contact, documentNumber: '28' })).toBe(true)
  expect(isLocked('clientNumber', contact)).toBe(true)
  expect(isLocked('clientNumber', { ...contact, clientNumber: undefined })).toBe(false)
  // The email is known as well, so only its editable setting can make this false.
  expect(isLocked('email', contact)).toBe(false)
})
