/** Where the distributor attends: offices and places to pay by zone, and when an office gives appointments. */
import { api } from './api'
import type { AsyncJobTicket } from './polling'
import type { WorkingDaySlot } from './turnsService'

export type ZoneCategory = 'commercial' | 'payment'

export const COMMERCIAL = 'commercial'
export const PAYMENT = 'payment'

/** A commercial office or a place to pay. */
export type Office = {
  id: string
  name?: string
  category?: string
  city?: string
  address?: string
  /** Opening hours and notes, as Markdown. */
  information?: string
  phone?: string
  /** Address of a bitmap or an SVG drawing. */
  image?: string
  image_description?: string
  latitude?: number | null
  longitude?: number | null
  /** A page about it. */
  link?: string
  order?: number
  zone_id?: string
}

export type Zone = { id: string; name: string; order?: number; offices?: Office[] }

/** An office that gives appointments. */
export type OfficeWithTurns = {
  id: number
  name: string
  city?: string
  address?: string
  phone?: string
  information?: string
  link?: string
  latitude?: number
  longitude?: number
  order?: number
  utility_id?: number
  attention_types?: string[]
  /** The procedures, by value, for which it gives none. */
  hidden_forms?: string[]
}

export type WorkingDay = {
  id: number
  /** Of the month. */
  day: number
  /** "YYYY-MM-DD" */
  date: string
  day_type?: string
  available?: boolean
  /** There are free appointments left. */
  available_turns?: boolean
  /** Only when the day was asked for by itself. */
  working_day_slots?: WorkingDaySlot[]
}

export const officesService = {
  getZones: (category: ZoneCategory) => api.get<Zone[]>('/api/v1/zones', { category }),
  getAvailableDays: (officeId: number, month: number, year: number) =>
    api.get<WorkingDay[]>(`api/v1/offices/${officeId}/working_days`, { month, year }),
  getAvailableTimeSlots: (officeId: number, workingDayId: number) =>
    api.get<WorkingDay>(`api/v1/offices/${officeId}/working_days/${workingDayId}`),
  getOfficesWithTurns: (clientNumber?: string) =>
    api.get<AsyncJobTicket>('api/v1/turns/offices', { client_number: clientNumber }),
}
