/*
 * Keeps a restored session behind the device's biometric prompt and offers other ways on: the
 * password of the remembered user, or another account. On mount an effect finds out which biometry
 * there is and runs `unlock`, which the main button runs again on demand. A successful prompt
 * hides the view through `setShowBiometricView`. The other ways go through `leave`, which signs
 * out and hides the view when the sign-out succeeds.
 */
import { useCallback, useEffect, useRef, useState } from 'react'
import { StyleSheet } from 'react-native'

import { QVButton, QVLabel, QVLoading } from '@kit'

import { AssetRegistry } from '@app/components/AssetRegistry'
import { displayName } from '@app/components/auth/displayName'
import { StoredUser } from '@app/components/auth/StoredUserCard'
import { WelcomePanel } from '@app/components/auth/WelcomePanel'
import { LabelledSeparator } from '@app/components/LabelledSeparator'
import { AppColors } from '@app/components/theme/colors'
import { UtilityConfiguration } from '@app/config'
import { t } from '@app/i18n'
import { ROUTES } from '@app/navigation/routes'
import {
  BIOMETRY_DATA_MAPPER,
  getCredentialsWithBiometry,
  isBiometrySupported,
} from '@app/services/biometrics'
import { userConfigStorage } from '@app/services/storage'
import { actionCreators as auth } from '@app/store/auth/actions'
import { isClassicVersion } from '@app/store/auth/restart'
import { useAppDispatch, useAppSelector } from '@app/store/hooks'
import { actionCreators as snackbar } from '@app/store/snackbar/actions'
import type { BiometryType } from '@platform/biometry'

type Props = { setShowBiometricView: (visible: boolean) => void }

/** Stands between a restored session and the app until the device knows who holds it. */
export function Biometric({ setShowBiometricView }: Props) {
  const storedUser = useAppSelector((state) => state.auth.storedUser)
  const dispatch = useAppDispatch()

  // Undefined until the mount effect finds a supported biometry. Meanwhile the button is disabled
  // and takes its icon and label from the `DEFAULT` entry.
  const [type, setType] = useState<BiometryType>()
  // Nothing here sets it back to false, so the biometric button stays disabled until the view is
  // mounted anew; the other ways on remain open.
  const [limitReached, setLimitReached] = useState(false)
  const [prompting, setPrompting] = useState(false)
  const [leaving, setLeaving] = useState(false)

  const unlock = useCallback(async () => {
    const reachLimit = () => {
      setLimitReached(true)
      dispatch(snackbar.displayError(t('Auth:biometricAuthLimitExceeded')))
    }
    // Support is asked for again at each attempt, since it can change after mount. A missing
    // sensor ends here the same way as too many failed attempts.
    if (!(await isBiometrySupported())) {
      reachLimit()
      return
    }
    setPrompting(true)
    const answer = await getCredentialsWithBiometry()
    setPrompting(false)
    // An empty answer changes nothing: the button is enabled again and the customer may retry.
    if (!answer) return
    // The two kinds of answer are told apart by the presence of the key, whatever its value.
    if ('limitExceededError' in answer) {
      reachLimit()
      return
    }
    // The device has let the customer in; whether the offer is noted must not keep them out.
    await userConfigStorage.setBiometricDialog(false).catch(() => undefined)
    setShowBiometricView(false)
  }, [dispatch, setShowBiometricView])

  // `unlock` gets a new identity whenever the parent passes a new `setShowBiometricView`, which
  // runs the effect again. Without this mark each such run would open another prompt.
  const asked = useRef(false)
  useEffect(() => {
    if (asked.current) return
    asked.current = true
    // Where biometry isn't supported, `type` stays undefined and no message appears, unlike in
    // `unlock`.
    void isBiometrySupported(true).then((supported) => {
      if (!supported) return undefined
      setType(supported)
      return unlock()
    })
  }, [unlock])

  // Returns what the dispatch gives, so that a caller can wait for it. The biometric preference is
  // turned off in the success callback and not before, so a sign-out that fails leaves it as it
  // was.
  const leave = (origin: string) =>
    dispatch(
      auth.signOut(origin, true, {
        successCallback: () => {
          void userConfigStorage.setBiometricAuth(false)
          setShowBiometricView(false)
        },
      }),
    )

  const enterWithAnotherUser = async () => {
    setLeaving(true)
    // The remembered user is emptied before the sign-out starts, so the welcome screen has nobody
    // to offer.
    await dispatch(auth.setStoredUser({}))
    await leave(ROUTES.AuthWelcome)
  }

  // Unlike `enterWithAnotherUser`, this keeps the stored user. It also sets the dialog flag to
  // true, the reverse of what a successful `unlock` stores.
  const enterWithPassword = () => {
    setLeaving(true)
    void leave(ROUTES.Biometric)
    void userConfigStorage.setBiometricDialog(true)
  }

  const name = displayName(storedUser)
  const { icon, label } = BIOMETRY_DATA_MAPPER[type ?? 'DEFAULT']
  const isNewExperience = UtilityConfiguration.auth.newExperience.enabled

  return (
    <QVLoading
      Logo={AssetRegistry.Auth['utility-logo']}
      loading={leaving}
      style={[styles.loading, { backgroundColor: AppColors.actionAccent05 }]}
      useUtilityLoading={!isClassicVersion()}
    >
      <WelcomePanel>
        <QVLabel accessibilityRole="header" variant="title1" weight="medium">
          {name ? t('Auth:biometricViewWelcomeTitle', { userName: name }) : t('Auth:newFlowWelcomeText')}
        </QVLabel>
        {UtilityConfiguration.auth.rememberLastLogin && storedUser?.email ? (
          <StoredUser showLoginForm={enterWithPassword} user={storedUser} />
        ) : null}
        {isNewExperience ? <LabelledSeparator>{t('Auth:or')}</LabelledSeparator> : null}
        <QVButton
          colorTheme={isNewExperience ? 'negative' : 'primary'}
          dataTestId={`${ROUTES.Biometric}.biometricLoginButton`}
          disabled={!type || limitReached}
          Icon={icon}
          loading={prompting}
          onPress={() => void unlock()}
          size="large"
        >
          {t('Auth:biometricLoginWith', { biometryType: label })}
        </QVButton>
        <QVButton
          colorTheme={isNewExperience ? undefined : 'primary'}
          dataTestId={`${ROUTES.Biometric}.anotherUserButton`}
          onPress={() => void enterWithAnotherUser()}
          variant="text"
        >
          {t('Auth:accessWithAnotherUser')}
        </QVButton>
      </WelcomePanel>
    </QVLoading>
  )
}

const styles = StyleSheet.create({ loading: { flex: 1 } })
