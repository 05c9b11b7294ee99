/*
 * Loads what the customer needs to find an office and book a turn there. Each loader hands `load`
 * an action type and the field of the state that its answer is for. A booking goes from the days
 * of an office and month to the times of one of those days, and cleanFields drops both again.
 */
import {
  officesService,
  type OfficeWithTurns,
  type WorkingDay,
  type Zone,
  type ZoneCategory,
} from '@app/services/officesService'
import { objectIsEmpty } from '@common/collections'

import { abandon, asList, load } from '../requests'
import { actions } from './types'

export { actions } from './types'

/**
 * Both categories share the action type GET_ZONES, so the target alone keeps their answers apart:
 * 'payment' fills paymentPlaces.
 */
const ZONE_TARGETS = { commercial: 'commercialOffices', payment: 'paymentPlaces' } as const

const getZones = (category: ZoneCategory) =>
  load<Zone[] | null>({
    type: actions.GET_ZONES,
    target: ZONE_TARGETS[category],
    ask: () => officesService.getZones(category),
    toPayload: asList,
    onFailure: ({ navigation }) => navigation.goBack(),
  })

const getOfficesWithTurns = (clientNumber?: string) =>
  load<OfficeWithTurns[] | null>({
    type: actions.GET_OFFICES_WITH_TURNS,
    target: 'officesWithTurns',
    isQuiet: true,
    job: () => officesService.getOfficesWithTurns(clientNumber || undefined),
    toPayload: asList,
    fallback: 'Turns:getCommercialOfficesFailure',
  })

/**
 * Kept as constants because cleanFields must abandon exactly the requests that the loaders below
 * start.
 */
const days = { type: actions.GET_AVAILABLE_DAYS, target: 'availableDays' }
const timeSlots = { type: actions.GET_AVAILABLE_TIME_SLOTS, target: 'availableTimeSlots' }

const getAvailableDays = (
  officeId: number,
  { month, year }: { month: number; year: number },
  onDone?: (days: readonly WorkingDay[]) => void,
) =>
  load<WorkingDay[] | null>({
    ...days,
    isQuiet: true,
    ask: () => officesService.getAvailableDays(officeId, month, year),
    toPayload: asList,
    fallback: 'Turns:getAvailableDaysFailure',
    // The service may answer null, so the caller gets an empty list then.
    onDone: (found) => onDone?.(found ?? []),
  })

const getAvailableTimeSlots = (officeId: number, workingDayId: number) =>
  load<WorkingDay>({
    ...timeSlots,
    isQuiet: true,
    ask: async () => {
      const answer = await officesService.getAvailableTimeSlots(officeId, workingDayId)
      // A successful answer without content is turned into an error with no entries, so that an
      // empty object doesn't pass for a day with times.
      return answer.ok && objectIsEmpty(answer.data) ? { error: { errors: [] } } : answer
    },
    fallback: 'Turns:getAvailableTimeSlotsFailure',
  })

/** Forgets the days and times of a booking, also those that are still on their way. */
const cleanFields = () => {
  // This happens when the creator is called, before its action is dispatched.
  abandon(days)
  abandon(timeSlots)
  return { type: actions.CLEAN_FIELDS }
}

export const actionCreators = {
  getZones,
  getOfficesWithTurns,
  getAvailableDays,
  getAvailableTimeSlots,
  cleanFields,
}
