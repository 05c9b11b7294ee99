import { Platform, StatusBar } from 'react-native'

import { loadFonts } from '@app/components/theme/loadFonts'
import { getInitialConfigs, type UserTypeConfig } from '@app/components/theme/userTypes'
import { UtilityConfiguration } from '@app/config'
import { buildKeys } from '@app/config/buildKeys'
import {
  mixpanelGroupProfile,
  mixpanelInstance,
  mixpanelSuperProperties,
  UTILITY_ID_KEY,
} from '@app/services/analytics'
import { api, POLLING_API_ENDPOINT } from '@app/services/api'
import { Polling } from '@app/services/polling'
import { userConfigStorage } from '@app/services/storage'
import { capitalize } from '@common/text'
import { requestNotificationPermission } from '@platform/push'
import { hideSplash } from '@platform/splash'

import { apiSetup } from './api'
import { attempt } from './attempt'

/** However long the customer takes to answer the system's question. */
const NO_LIMIT = 2 ** 31 - 1

const startAnalytics = async () => {
  if (!mixpanelInstance) return
  await mixpanelInstance.start(mixpanelSuperProperties)
  mixpanelGroupProfile(UTILITY_ID_KEY, buildKeys.UTILITY_ID, capitalize(buildKeys.UTILITY_NAME))
}

type Steps = {
  applyBundle: (bundle: UserTypeConfig) => void
  setOnboardingFinished: (finished: boolean) => void
  setShowBiometricView: (show: boolean) => void
  initialize: () => void
}

/** Whether the customer asked for a fingerprint or the like before the app opens. */
const readBiometricAuth = async () => (await attempt(userConfigStorage.getBiometricAuth)) === 'true'

/** Everything between the app's launch and its first request, in order. Always ends with `initialize`. */
export const startUp = async ({
  applyBundle,
  initialize,
  setOnboardingFinished,
  setShowBiometricView,
}: Steps) => {
  void loadFonts()
  if (Platform.OS === 'android') await attempt(requestNotificationPermission, NO_LIMIT)
  StatusBar.setBarStyle(UtilityConfiguration.statusBar.barStyle)
  hideSplash()

  await attempt(userConfigStorage.migrateSensitiveData)
  apiSetup()
  const bundle = await attempt(getInitialConfigs)
  if (bundle) applyBundle(bundle)
  // After the set-up of the main client, so that the answers of jobs are watched alike.
  Polling.init(POLLING_API_ENDPOINT, api.monitors)

  await attempt(startAnalytics)
  setOnboardingFinished(Boolean(await attempt(userConfigStorage.getOnboardingFinished)))
  if (UtilityConfiguration.auth.signIn.biometric.enabled) {
    void readBiometricAuth().then(setShowBiometricView)
  }
  initialize()
}
