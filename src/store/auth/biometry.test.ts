/*
 * Runs saveBiometryData against a new store while a mocked device entry decides how the customer's
 * biometry turns out. The helper gathers what the switch shows, whether it is locked, the snackbar
 * text and the stored setting, so each case can compare screen and storage. Storage is not mocked
 * here, so its value is read back through the service.
 */
import { BIOMETRY_DATA_MAPPER, wasBiometryLimitExceeded } from '@app/services/biometrics'
import { userConfigStorage } from '@app/services/storage'
import { protectedEntry } from '@platform/biometry'

import { createAppStore } from '..'
import { saveBiometryData } from './biometry'

jest.mock('@platform/biometry', () => ({
  protectedEntry: { write: jest.fn(async () => {}), read: jest.fn() },
}))
const read = jest.mocked(protectedEntry.read)
const entry = { username: 'kalvex', password: '1' }

/**
 * Only the last value given to the switch counts, while a single call is enough to report it as
 * locked.
 */
const turn = async (switchValue: boolean) => {
  const { dispatch, getState } = createAppStore()
  const setBiometricAuthEnabled = jest.fn()
  const setBiometricAuthInputDisabled = jest.fn()
  await saveBiometryData({
    dispatch,
    setBiometricAuthEnabled,
    setBiometricAuthInputDisabled,
    showSnackbarError: true,
    switchValue,
  })
  return {
    shown: setBiometricAuthEnabled.mock.lastCall?.[0],
    locked: setBiometricAuthInputDisabled.mock.calls.length > 0,
    message: getState().snackbar.message,
    stored: await userConfigStorage.getBiometricAuth(),
  }
}

// These three stay real, so code that waits on them can go on while the timers stand still.
beforeAll(() => jest.useFakeTimers({ doNotFake: ['nextTick', 'setImmediate', 'queueMicrotask'] }))

it.each([
  { wanted: true, answer: 'passes', ends: true },
  { wanted: false, answer: 'passes', ends: false },
  { wanted: true, answer: 'refuses', ends: false },
  { wanted: false, answer: 'refuses', ends: true },
])('is $ends after the customer wants $wanted and the device $answer', async ({ wanted, answer, ends }) => {
  // A null entry is a refusal, after which the switch takes the opposite of what was wanted:
  // wanting true ends at false.
  read.mockResolvedValueOnce(answer === 'passes' ? entry : null)
  const { shown, stored, message, locked } = await turn(wanted)
  expect({ shown, stored, locked }).toEqual({ shown: ends, stored: String(ends), locked: false })
  expect(Boolean(message)).toBe(answer === 'refuses')
})

it('locks the switch when the device takes no more attempts', async () => {
  // The mixed case has to be recognised as the limit too.
  read.mockRejectedValueOnce(new Error('Too MANY attempts. Try again later.'))
  expect(await turn(true)).toMatchObject({ shown: false, locked: true, message: undefined })
})

it('tells the attempt limit from a closed dialog', () => {
  expect(wasBiometryLimitExceeded('Demasiados intentos')).toBe(true)
  expect(wasBiometryLimitExceeded('User canceled')).toBe(false)
  expect(wasBiometryLimitExceeded()).toBe(false)
  expect(BIOMETRY_DATA_MAPPER.Iris.label).toBe('huella digital')
})
