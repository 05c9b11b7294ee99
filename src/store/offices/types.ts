import type { OfficeWithTurns, WorkingDay, Zone } from '@app/services/officesService'

import { createActions, type RequestState } from '../slices'

export const actions = createActions(
  '@@OFFICES',
  ['GET_ZONES', 'GET_AVAILABLE_DAYS', 'GET_AVAILABLE_TIME_SLOTS', 'GET_OFFICES_WITH_TURNS'],
  ['CLEAN_FIELDS'],
)

export type OfficesState = RequestState<{
  /** Of the office and month last asked for. */
  availableDays: WorkingDay[]
  /** One day with its times; empty until one was asked for. */
  availableTimeSlots: Partial<WorkingDay>
  commercialOffices: Zone[]
  paymentPlaces: Zone[]
  officesWithTurns: OfficeWithTurns[]
}>
