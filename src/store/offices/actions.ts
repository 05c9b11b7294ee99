import { t } from '@app/i18n'
import {
  officesService,
  type OfficeWithTurns,
  type WorkingDay,
  type ZoneCategory,
} from '@app/services/officesService'
import { Polling } from '@app/services/polling'
import { objectIsEmpty } from '@common/collections'

import { type AskingScreen, leaveScreen } from '../askingScreen'
import { getErrorMessage } from '../messages'
import { abandonRequest, beginRequest } from '../newest'
import { actionCreators as snackbar } from '../snackbar/actions'
import type { AppThunk } from '../types'
import { actions } from './types'

export { actions } from './types'

const ZONE_TARGETS = { commercial: 'commercialOffices', payment: 'paymentPlaces' } as const

const getZones =
  (category: ZoneCategory, screen?: AskingScreen): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const target = ZONE_TARGETS[category]
    const isNewest = beginRequest(`offices/${target}`)
    dispatch({ type: actions.GET_ZONES, target })
    const answer = await officesService.getZones(category)
    if (!isNewest()) return

    if (answer.ok) {
      dispatch({ type: actions.GET_ZONES_SUCCESS, target, payload: answer.data ?? [] })
      return
    }
    const message = getErrorMessage(answer)
    dispatch(snackbar.displayError(message))
    dispatch({ type: actions.GET_ZONES_FAILURE, target, payload: message })
    leaveScreen(screen)
  }

const getOfficesWithTurns =
  (clientNumber: string): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const target = 'officesWithTurns'
    const isNewest = beginRequest(`offices/${target}`)
    dispatch({ type: actions.GET_OFFICES_WITH_TURNS, target })
    const answer = await Polling.handle<OfficeWithTurns[]>(officesService.getOfficesWithTurns(clientNumber))
    if (!isNewest()) return

    if (answer.error) {
      const payload = getErrorMessage(answer.error, t('Turns:getCommercialOfficesFailure'))
      dispatch({ type: actions.GET_OFFICES_WITH_TURNS_FAILURE, target, payload })
      return
    }
    dispatch({ type: actions.GET_OFFICES_WITH_TURNS_SUCCESS, target, payload: answer.data })
  }

/** Gives the days, unless the request failed or another office or month was asked for meanwhile. */
const getAvailableDays =
  (officeId: number, month: number, year: number): AppThunk<Promise<WorkingDay[] | undefined>> =>
  async (dispatch) => {
    const target = 'availableDays'
    const isNewest = beginRequest(`offices/${target}`)
    dispatch({ type: actions.GET_AVAILABLE_DAYS, target })
    const answer = await officesService.getAvailableDays(officeId, month, year)
    if (!isNewest()) return undefined

    if (answer.ok) {
      const days = answer.data ?? []
      dispatch({ type: actions.GET_AVAILABLE_DAYS_SUCCESS, target, payload: days })
      return days
    }
    const payload = getErrorMessage(answer, t('Turns:getAvailableDaysFailure'))
    dispatch({ type: actions.GET_AVAILABLE_DAYS_FAILURE, target, payload })
    return undefined
  }

const getAvailableTimeSlots =
  (officeId: number, workingDayId: number): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const target = 'availableTimeSlots'
    const isNewest = beginRequest(`offices/${target}`)
    dispatch({ type: actions.GET_AVAILABLE_TIME_SLOTS, target })
    const answer = await officesService.getAvailableTimeSlots(officeId, workingDayId)
    if (!isNewest()) return

    if (answer.ok && !objectIsEmpty(answer.data)) {
      dispatch({ type: actions.GET_AVAILABLE_TIME_SLOTS_SUCCESS, target, payload: answer.data })
      return
    }
    const payload = getErrorMessage(answer, t('Turns:getAvailableTimeSlotsFailure'))
    dispatch({ type: actions.GET_AVAILABLE_TIME_SLOTS_FAILURE, target, payload })
  }

/** Forgets the days and times of a booking, also those that are still on their way. */
const cleanFields = () => {
  abandonRequest('offices/availableDays')
  abandonRequest('offices/availableTimeSlots')
  return { type: actions.CLEAN_FIELDS }
}

export const actionCreators = {
  getZones,
  getOfficesWithTurns,
  getAvailableDays,
  getAvailableTimeSlots,
  cleanFields,
}
