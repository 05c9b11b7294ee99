/*
 * Walks through a chain of checks before asking anything: the tenant's configuration, then the
 * device, then the stored flag. Only when all pass does the question appear, and the answer either
 * turns biometry on or stores that it should not be asked again.
 */
import { UtilityConfiguration } from '@app/config'
import { t } from '@app/i18n'
import { BIOMETRY_DATA_MAPPER, isBiometrySupported } from '@app/services/biometrics'
import { userConfigStorage } from '@app/services/storage'
import { saveBiometryData } from '@app/store/auth/biometry'
import type { AppDispatch } from '@app/store/types'
import { askToConfirm } from '@platform/alert'

/** Offers biometric sign-in once, to customers who have signed in by hand on a device that has it. */
export async function offerBiometry(dispatch: AppDispatch): Promise<void> {
  const { enabled, parameters } = UtilityConfiguration.auth.signIn.biometric
  if (!enabled || !parameters.informativeDialog.enabled) return

  const type = await isBiometrySupported(true)
  // The storage is read only if the device reports a type. The flag is compared as text, so a
  // missing value counts as no, just like the false stored after a refusal.
  if (!type || (await userConfigStorage.getBiometricDialog()) !== 'true') return

  const { label } = BIOMETRY_DATA_MAPPER[type] ?? BIOMETRY_DATA_MAPPER.DEFAULT
  const isAccepted = await askToConfirm({
    title: t('Auth:biometricDialogTitle', { biometryType: label }),
    message: t('Auth:biometricDialogDescription'),
    cancelText: t('Auth:biometricDialogCancelButton'),
    confirmText: t('Auth:biometricDialogAcceptButton'),
  })
  if (isAccepted) await saveBiometryData({ dispatch, showSnackbarError: true, switchValue: true })
  else await userConfigStorage.setBiometricDialog(false)
}
