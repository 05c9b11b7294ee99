/** What the customer has chosen so far. Each choice drops the later ones, which were made for the earlier value. */
import type { OfficeWithTurns, WorkingDay } from '@app/services/officesService'
import type { TurnProcedure, WorkingDaySlot } from '@app/services/turnsService'

export type Booking = {
  procedure?: TurnProcedure
  office?: OfficeWithTurns
  attentionType?: string
  day?: WorkingDay
  /** The calendar proposed the day; the customer has still to look at it. */
  isDayProposed?: boolean
  slot?: WorkingDaySlot
}

/** The words that the tenant knows, in the office's order. */
export const getAttentionTypes = (
  office: OfficeWithTurns | undefined,
  known: readonly string[],
): readonly string[] => (office?.attention_types ?? []).filter((type) => known.includes(type))

export const chooseProcedure = (booking: Booking, procedure?: TurnProcedure): Booking =>
  procedure?.value === booking.procedure?.value ? booking : { procedure }

export function chooseOffice(booking: Booking, office: OfficeWithTurns, known: readonly string[]): Booking {
  if (office.id === booking.office?.id) return booking
  const types = getAttentionTypes(office, known)
  return {
    procedure: booking.procedure,
    office,
    attentionType: types.length === 1 ? types[0] : undefined,
  }
}

export const chooseDay = (
  { procedure, office, attentionType }: Booking,
  day?: WorkingDay,
  isDayProposed = false,
): Booking => ({ procedure, office, attentionType, day, isDayProposed })

/** What can be asked next. */
export function getSteps({ attentionType, day, office, slot }: Booking, known: readonly string[]) {
  const calendar = Boolean(office && (attentionType || getAttentionTypes(office, known).length === 0))
  const timeSlots = calendar && Boolean(day)
  return { calendar, timeSlots, confirmation: timeSlots && Boolean(slot) }
}
