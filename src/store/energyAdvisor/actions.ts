import { energyAdvisorService } from '@app/services/energyAdvisorService'

import { type AskingScreen, leaveScreen } from '../askingScreen'
import { getErrorMessage } from '../messages'
import { beginRequest } from '../newest'
import { actionCreators as snackbar } from '../snackbar/actions'
import type { AppThunk } from '../types'
import { actions } from './types'

export { actions } from './types'

type Load = {
  name: 'GET_ENERGY_PLACES' | 'GET_ENERGY_TIPS'
  target: 'energyPlaces' | 'energyTips'
  request: () => ReturnType<
    typeof energyAdvisorService.getEnergyPlaces | typeof energyAdvisorService.getEnergyTips
  >
}

/** There is nothing to see without them: a failure leads back, with a message. */
const load =
  ({ name, target, request }: Load, screen?: AskingScreen): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const isNewest = beginRequest(`energyAdvisor/${target}`)
    dispatch({ type: actions[name], target })
    const answer = await request()
    if (!isNewest()) return

    if (answer.ok) {
      dispatch({ type: actions[`${name}_SUCCESS`], target, payload: answer.data ?? [] })
      return
    }
    dispatch({ type: actions[`${name}_FAILURE`], target })
    dispatch(snackbar.displayError(getErrorMessage(answer)))
    leaveScreen(screen)
  }

const getEnergyPlaces = (screen?: AskingScreen) =>
  load(
    { name: 'GET_ENERGY_PLACES', target: 'energyPlaces', request: energyAdvisorService.getEnergyPlaces },
    screen,
  )

const getEnergyTips = (placeId: number, screen?: AskingScreen) =>
  load(
    {
      name: 'GET_ENERGY_TIPS',
      target: 'energyTips',
      request: () => energyAdvisorService.getEnergyTips(placeId),
    },
    screen,
  )

export const actionCreators = { getEnergyPlaces, getEnergyTips }
