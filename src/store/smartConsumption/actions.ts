import { smartConsumptionService } from '@app/services/smartConsumptionService'

import { type AskingScreen, leaveScreen } from '../askingScreen'
import { getErrorMessage } from '../messages'
import { beginRequest } from '../newest'
import { actionCreators as snackbar } from '../snackbar/actions'
import type { AppThunk } from '../types'
import { actions } from './types'

export { actions } from './types'

/** A screen that is of no use without them passes itself, to be left when they can't be loaded. */
const getAppliancesCategories =
  (screen?: AskingScreen): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const target = 'categories'
    const isNewest = beginRequest(`smartConsumption/${target}`)
    dispatch({ type: actions.GET_APPLIANCES_CATEGORIES, target })
    const answer = await smartConsumptionService.getCategories()
    if (!isNewest()) return

    if (answer.ok) {
      const payload = answer.data?.consumption_categories
      dispatch({ type: actions.GET_APPLIANCES_CATEGORIES_SUCCESS, target, payload })
      return
    }
    leaveScreen(screen)
    const message = getErrorMessage(answer)
    dispatch(snackbar.displayError(message))
    dispatch({ type: actions.GET_APPLIANCES_CATEGORIES_FAILURE, target, payload: message })
  }

type LevelsOptions = { goBackOnError?: boolean; showSnackbarError?: boolean }

/** The rates of every subsidy level. Screens that only add something with them keep a failure to themselves. */
const getConsumptionLevels =
  (
    screen?: AskingScreen,
    { goBackOnError = true, showSnackbarError = true }: LevelsOptions = {},
  ): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const target = 'consumptionLevels'
    const isNewest = beginRequest(`smartConsumption/${target}`)
    dispatch({ type: actions.GET_CONSUMPTION_LEVELS, target })
    const answer = await smartConsumptionService.getConsumptionLevels()
    if (!isNewest()) return

    if (answer.ok) {
      const payload = answer.data?.consumption_levels
      dispatch({ type: actions.GET_CONSUMPTION_LEVELS_SUCCESS, target, payload })
      return
    }
    if (goBackOnError) leaveScreen(screen)
    const message = getErrorMessage(answer)
    if (showSnackbarError) dispatch(snackbar.displayError(message))
    dispatch({ type: actions.GET_CONSUMPTION_LEVELS_FAILURE, target, payload: message })
  }

export const actionCreators = { getAppliancesCategories, getConsumptionLevels }
