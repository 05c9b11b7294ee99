/*
 * Reads the device support and the stored choice once on mount, and builds the row from them. A
 * later change of the switch asks for the support again before it is saved, and the saving code
 * gets the state setters so that it can correct the row itself.
 */
import { useEffect, useState } from 'react'

import { UtilityConfiguration } from '@app/config'
import { t } from '@app/i18n'
import { isBiometrySupported } from '@app/services/biometrics'
import { userConfigStorage } from '@app/services/storage'
import { saveBiometryData } from '@app/store/auth/biometry'
import { useAppDispatch, useAppSelector } from '@app/store/hooks'
import { actionCreators as snackbar } from '@app/store/snackbar/actions'

import { type ContactDataRow, getBiometricOption } from './rows'

/** The row that turns signing in by biometry on and off; nothing where the device or the tenant has none. */
export function useBiometricSwitch(): ContactDataRow | undefined {
  const dispatch = useAppDispatch()
  const loading = useAppSelector((state) => Boolean(state.auth.biometricAuthLoading))
  const [isOffered, setIsOffered] = useState(false)
  const [isOn, setIsOn] = useState(false)
  const [isDisabled, setIsDisabled] = useState(false)

  useEffect(() => {
    // Cleared on unmount, so an answer that comes late sets no state.
    let isOpen = true
    const read = async () => {
      const [isSupported, isStored] = await Promise.all([
        isBiometrySupported(),
        userConfigStorage.getBiometricAuth(),
      ])
      if (!isOpen) return
      setIsOffered(isSupported && UtilityConfiguration.auth.signIn.biometric.enabled)
      setIsOn(isStored === 'true')
      setIsDisabled(!isSupported)
    }
    void read()
    return () => {
      isOpen = false
    }
  }, [])

  // The first reading can't make both true, because it disables the switch only where it offers
  // none. They meet after a later change has disabled it, and then the error is displayed.
  const isLimitReached = isDisabled && isOffered
  useEffect(() => {
    if (isLimitReached) dispatch(snackbar.displayError(t('Auth:biometricAuthLimitExceeded')))
  }, [dispatch, isLimitReached])

  const change = async (switchValue: boolean) => {
    // Moves the switch at once, before the check is awaited; a failed check turns it back.
    setIsOn(switchValue)
    if (!(await isBiometrySupported())) {
      setIsOn(!switchValue)
      setIsDisabled(true)
      return
    }
    await saveBiometryData({
      dispatch,
      setBiometricAuthEnabled: setIsOn,
      setBiometricAuthInputDisabled: setIsDisabled,
      switchValue,
    })
  }

  // A stored 'true' keeps the row even where isOffered is false.
  if (!isOffered && !isOn) return undefined
  return getBiometricOption({
    value: isOn,
    onChange: (value) => void change(value),
    disabled: isDisabled,
    loading,
  })
}
