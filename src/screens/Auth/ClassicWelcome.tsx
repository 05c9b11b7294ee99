/*
 * Draws the welcome picture above a panel with the buttons to register and to log in. Registering
 * navigates straight on, whereas logging in first looks at whether data of an earlier session is
 * left. Apart from that, a configured notice about the new experience opens shortly after the
 * screen appears, through the store's status modal and not as part of this layout.
 */
import { useEffect } from 'react'
import { Image, StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'

import { QVButton, QVLabel } from '@kit'
import { QVRoundView } from '@kit/QVRoundView'

import { PrivacyText } from '@app/components/auth/PrivacyText'
import { AssetRegistry } from '@app/components/AssetRegistry'
import { QVErrorBoundary } from '@app/components/QVErrorBoundary'
import { AppColors } from '@app/components/theme/colors'
import { UtilityConfiguration } from '@app/config'
import { t } from '@app/i18n'
import type { ScreenProps } from '@app/navigation/params'
import { ROUTES } from '@app/navigation/routes'
import { actionCreators as statusModal } from '@app/store/alert/actions'
import { actionCreators as auth } from '@app/store/auth/actions'
import { useAppDispatch, useAppSelector } from '@app/store/hooks'

/**
 * In milliseconds, counted from when the screen has mounted.
 */
const NEW_EXPERIENCE_DELAY = 500

/** The first thing that a customer sees: who this is, and the two ways in. */
export function ClassicWelcome({ navigation }: ScreenProps<'Auth'>) {
  const hadStoredData = useAppSelector((state) => state.auth.hadStoredData)
  const dispatch = useAppDispatch()
  // The panel keeps at least 24 below its content: an inset of 34 gives 34, none at all gives 24.
  const { bottom } = useSafeAreaInsets()

  useEffect(() => {
    // The explicit undefined tells React that there is nothing to clean up.
    if (!UtilityConfiguration.auth.withNewExperienceModal) return undefined
    const timer = setTimeout(
      () =>
        dispatch(
          statusModal.show({
            title: t('Auth:newExpModalTitle'),
            message: t('Auth:newExpModalText'),
            statusType: 'info',
          }),
        ),
      NEW_EXPERIENCE_DELAY,
    )
    // A customer who leaves within the delay would otherwise get the notice on top of another
    // screen.
    return () => clearTimeout(timer)
  }, [dispatch])

  // While `hadStoredData` holds, a press signs out and stays here; it doesn't navigate as well,
  // since the sign-out isn't awaited and the sign-in would open over a session still being
  // removed.
  const logIn = () => {
    // What is left of the last session goes first; the next press opens the sign-in.
    if (hadStoredData) void dispatch(auth.signOut())
    else navigation.navigate(ROUTES.Login)
  }

  return (
    <QVErrorBoundary>
      <View style={styles.screen}>
        <View style={styles.picture}>
          <Image
            resizeMode="cover"
            source={AssetRegistry.Auth['welcome-background']}
            style={styles.background}
          />
          <Image resizeMode="contain" source={AssetRegistry.Auth['welcome-image']} style={styles.image} />
        </View>
        <QVRoundView
          styles={{
            outerContainer: styles.panelOuter,
            innerContainer: [styles.panel, { paddingBottom: Math.max(bottom, 24) }],
          }}
        >
          <QVLabel accessibilityRole="header" shade="04" variant="title2" weight="medium">
            {t('Auth:welcomeText')}
          </QVLabel>
          <View style={styles.buttons}>
            <QVButton colorTheme="primary" onPress={() => navigation.navigate(ROUTES.Signup)} size="large">
              {t('Auth:registerButtonText')}
            </QVButton>
            <QVButton colorTheme="primary" onPress={logIn} size="large" variant="semitransparent">
              {t('Auth:logInButtonText')}
            </QVButton>
          </View>
          <PrivacyText />
        </QVRoundView>
      </View>
    </QVErrorBoundary>
  )
}

/**
 * The picture has `flex: 1` and the panel none, so the panel takes the height of its content and
 * the picture gets what is left. Longer texts shrink the picture, not the buttons. The
 * background's `bottom: -32` runs behind the panel, which works because `panelOuter` is
 * transparent; a colour there would fill the rounded corners.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: AppColors.actionAccent05 },
  picture: { flex: 1, alignItems: 'center' },
  // A little further than the upper part, so that it shows around the panel's corners.
  background: { position: 'absolute', top: 0, bottom: -32, width: '100%', height: 'auto' },
  // In the clear sky above the town.
  image: { width: '46%', height: '30%', marginTop: '16%' },
  panelOuter: { flex: 0, flexBasis: 'auto', backgroundColor: 'transparent' },
  panel: { height: 'auto', gap: 24, paddingHorizontal: 16, paddingTop: 32 },
  buttons: { gap: 12 },
})
