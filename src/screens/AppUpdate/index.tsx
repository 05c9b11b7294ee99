/*
 * Fills the screen with the notice of a new version and a button to the platform's store.
 * `shouldForceUpdate` picks the wording and decides whether there is a second button to carry on
 * without updating. Store links come from the backend's configuration first and the app's own
 * second, so the button has an address even before the backend has answered.
 */
import { Platform, StyleSheet } from 'react-native'
import { QVButton } from '@kit'

import { NoResults } from '@app/components/NoResults'
import { QVErrorBoundary } from '@app/components/QVErrorBoundary'
import { UtilityConfiguration } from '@app/config'
import { t } from '@app/i18n'
import { useAppDispatch, useAppSelector } from '@app/store/hooks'
import { actionCreators as snackbarActions } from '@app/store/snackbar/actions'
import { actionCreators as utilityActions } from '@app/store/utility/actions'
import { openAddress } from '@platform/links'

/** Tells that a newer version exists. Without the update, only a recommended one lets the customer go on. */
export function AppUpdateScene({ shouldForceUpdate }: { shouldForceUpdate: boolean }) {
  const dispatch = useAppDispatch()
  const serverLinks = useAppSelector((state) => state.utility.configuration.store_links)
  const { Icon, withLogo } = UtilityConfiguration.appUpdate.parameters

  const handleOnUpdateApp = async () => {
    // Whatever isn't iOS gets the Android link.
    const platform = Platform.OS === 'ios' ? 'ios' : 'android'
    const ownLinks = UtilityConfiguration.base.parameters.general.store_links
    try {
      // With `||` an empty link from the backend also gives way to the app's own, which `??` would
      // let through. The await matters too: without it a rejected opening would slip past the
      // catch, and the customer would see no error.
      await openAddress(serverLinks?.[platform] || ownLinks[platform])
    } catch {
      dispatch(snackbarActions.displayError(t('AppUpdateScene:openLinkError')))
    }
  }

  // Only dispatches the dismissal; it neither navigates nor waits for the result.
  const handleOnContinue = () => {
    // Where the choice can't be stored it holds for this run, and the next one asks again.
    dispatch(utilityActions.dismissAppUpdate()).catch(() => undefined)
  }

  return (
    <QVErrorBoundary outOfBoundary>
      <NoResults
        withHeader={withLogo}
        trademarkImage={require('@app/assets/Maintenance/logo.png')}
        CustomIcon={Icon ?? 'IconDeviceMobile'}
        colorTheme="accent"
        messageProps={{ variant: 'title3', weight: 'semibold' }}
        message={t(
          shouldForceUpdate ? 'AppUpdateScene:requiredAppUpdate' : 'AppUpdateScene:recommendedAppUpdate',
        )}
        subtitle={t(
          shouldForceUpdate
            ? 'AppUpdateScene:requiredAppUpdateSubtitle'
            : 'AppUpdateScene:recommendedAppUpdateSubtitle',
        )}
        subtitleProps={{ colorTheme: 'gray', withMarkdown: true }}
      >
        <QVButton size="large" colorTheme="primary" onPress={handleOnUpdateApp} style={styles}>
          {t('WithoutData:update')}
        </QVButton>
        {shouldForceUpdate ? null : (
          <QVButton size="large" variant="text" onPress={handleOnContinue}>
            {t('AppUpdateScene:continue')}
          </QVButton>
        )}
      </NoResults>
    </QVErrorBoundary>
  )
}

/**
 * Passed whole as the button's `style`, so `root` is a key that the button looks up and not a name
 * free to change here.
 */
const styles = StyleSheet.create({ root: { alignSelf: 'stretch' } })
