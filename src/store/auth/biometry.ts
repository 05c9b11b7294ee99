/*
 * Keeps the switch on the screen and the stored setting in step, once the device has answered. A
 * confirmed customer gets the wanted value; a refusal, a failure or a reached limit sets its
 * opposite.
 */
import { t } from '@app/i18n'
import { getCredentialsWithBiometry, storeBiometryMarker } from '@app/services/biometrics'
import { userConfigStorage } from '@app/services/storage'

import { actionCreators as snackbar } from '../snackbar/actions'
import type { AppDispatch } from '../types'
import { sessionActions } from './session'

type BiometrySwitch = {
  dispatch: AppDispatch
  setBiometricAuthEnabled?: (enabled: boolean) => void
  setBiometricAuthInputDisabled?: (disabled: boolean) => void
  showSnackbarError?: boolean
  switchValue: boolean
}

/** Turns biometric sign-in on or off. Both take the customer's biometry; without it the switch stays. */
export async function saveBiometryData({
  dispatch,
  setBiometricAuthEnabled,
  setBiometricAuthInputDisabled,
  showSnackbarError = false,
  switchValue,
}: BiometrySwitch): Promise<void> {
  const setStatus = async (enabled: boolean) => {
    setBiometricAuthEnabled?.(enabled)
    await userConfigStorage.setBiometricAuth(enabled)
  }

  try {
    await storeBiometryMarker()
    const answer = await getCredentialsWithBiometry()
    // Lands in the catch below, so a refusal is undone and reported like a failure.
    if (!answer) throw new Error('The device did not confirm the customer')
    if ('limitExceededError' in answer) {
      setBiometricAuthInputDisabled?.(true)
      // With switchValue true, the switch shows false and false is stored; no snackbar appears.
      await setStatus(!switchValue)
      return
    }
    dispatch(sessionActions.biometricAuthLoading(true))
    await setStatus(switchValue)
    await userConfigStorage.setBiometricDialog(false)
  } catch {
    // Storage may be what failed before; a second failure is swallowed so the message can still
    // appear.
    await setStatus(!switchValue).catch(() => undefined)
    if (showSnackbarError) dispatch(snackbar.displayError(t('Auth:biometricAuthGenericError')))
  }
}
