/*
 * Turns trouble with the permission or the position into snackbar errors. askForLocation
 * dispatches its own and resolves to whether the permission was given, while tellPositionProblem
 * only builds the action, which the caller must dispatch.
 */
import { t } from '@app/i18n'
import { actionCreators as snackbar } from '@app/store/snackbar/actions'
import type { AppThunk } from '@app/store/types'
import { type PositionProblem, requestLocationPermission } from '@platform/location'

/** Asks for the device's position, and tells when it was refused. */
export const askForLocation = (): AppThunk<Promise<boolean>> => async (dispatch) => {
  try {
    const isGranted = await requestLocationPermission({
      title: 'Precisamos usar los servicios de GPS',
      message: 'Necesitamos permisos para poder determinar tu ubicacion',
      accept: 'OK',
      refuse: 'Cancelar',
    })
    if (!isGranted) dispatch(snackbar.displayError(t('QvMapView:locationPermissionError')))
    return isGranted
  } catch {
    // A request that throws counts as not granted, so callers need no error handling of their own.
    dispatch(snackbar.displayError(t('QvMapView:commonError')))
    return false
  }
}

const PROBLEMS = {
  refused: 'QvMapView:locationPermissionError',
  unavailable: 'QvMapView:locationUnavailable',
  timeout: 'QvMapView:locationTimeout',
} as const

export const tellPositionProblem = (problem: PositionProblem) => snackbar.displayError(t(PROBLEMS[problem]))
