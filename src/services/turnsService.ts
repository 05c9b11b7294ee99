/** Appointments at the commercial offices: their records, and one function per endpoint. */
import { api } from './api'

/** One time of an office's working day. */
export type WorkingDaySlot = {
  id: number
  working_day_id: number
  available: boolean
  total_turns?: number
  /** Both are shown as they come. */
  begins_at: string
  ends_at: string
}

export type UserTurn = {
  id: number
  user_id?: number
  status?: string
  procedure_name: string
  office_name?: string | null
  office_city?: string
  office_address?: string
  /** "YYYY-MM-DD" */
  date: string
  attention_type?: string | null
  working_day_slot: WorkingDaySlot
}

/** Something for which appointments are given. */
export type TurnProcedure = {
  label: string
  value: string
  /** It can also be done in the app. */
  form_ov?: boolean
}

/** What the customer leaves for the office to find them by. */
export type TurnContact = {
  phoneNumber?: string
  email?: string
  clientNumber?: string
  documentType?: string
  documentNumber?: string
}

type TurnRequest = {
  phone?: string
  client_number?: string
  email?: string
  document_type?: string
  document_number?: string
}

const TURNS = 'api/v1/users/turns'

const toBody = (
  workingDaySlotId: number,
  procedureName: string,
  { phone, client_number, email, document_type, document_number }: TurnRequest,
  attentionType: string | null,
) => ({
  working_day_slot_id: workingDaySlotId,
  procedure_name: procedureName,
  phone,
  client_number,
  email,
  document_type,
  document_number,
  attention_type: attentionType,
})

export const turnsService = {
  // The backend knows the list only with a slash at its end.
  getUserTurns: (status: string) => api.get<UserTurn[]>(`${TURNS}/`, { status }),
  createUserTurn: (...turn: Parameters<typeof toBody>) => api.post<object>(TURNS, toBody(...turn)),
  modifyTurn: (turnId: number, ...turn: Parameters<typeof toBody>) =>
    api.put<object>(`${TURNS}/${turnId}`, toBody(...turn)),
  cancelTurn: (turnId: number) => api.put<object>(`${TURNS}/${turnId}/cancelation`),
}
