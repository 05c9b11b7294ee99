import { StyleSheet, View } from 'react-native'

import { QVButton, QVLabel, QVLoading } from '@kit'

import { AuthFrame } from '@app/components/auth/AuthFrame'
import { findProvider, isKnownProvider } from '@app/components/auth/providers'
import { SocialTag } from '@app/components/auth/SocialTag'
import { QVAsset } from '@app/components/QVAsset'
import { QVErrorBoundary } from '@app/components/QVErrorBoundary'
import { t } from '@app/i18n'
import type { ScreenProps } from '@app/navigation/params'
import { ROUTES } from '@app/navigation/routes'
import { useAppDispatch, useAppSelector } from '@app/store/hooks'

/** The end of "am I registered?": with which e-mail and account, and the way in. */
export function RecoveryConfirmation({ navigation }: ScreenProps<'RecoveryConfirmation'>) {
  const found = useAppSelector((state) => state.auth.userRecoveryDocumentValidation)
  const loading = useAppSelector((state) => Boolean(state.auth.userRecoveryDocumentValidationLoading))
  const dispatch = useAppDispatch()

  const provider = findProvider(found.provider)
  const isSupported = !found.provider || (isKnownProvider(found.provider) && provider.isSupported())

  const signIn = () => {
    if (provider.signIn) {
      navigation.navigate(ROUTES.Auth)
      void dispatch(provider.signIn())
    } else {
      navigation.navigate(ROUTES.Login, { email: found.email })
    }
  }

  return (
    <QVErrorBoundary>
      <QVLoading loading={loading} style={{ flex: 1 }}>
        <AuthFrame
          footer={
            isSupported ? (
              <QVButton colorTheme="primary" onPress={signIn} size="large">
                {t('ValidatedEmail:submissionText')}
              </QVButton>
            ) : null
          }
        >
          <View style={styles.content}>
            <QVAsset height={160} name="asset-Auth-RecoveryConfirmation-validationSuccess" width={220} />
            <QVLabel accessibilityRole="header" variant="title2" weight="bold">
              {t('ValidatedEmail:title')}
            </QVLabel>
            <QVLabel colorTheme="gray">{t('ValidatedEmail:subtitle')}</QVLabel>
            <SocialTag tagdata={found} />
            {isSupported ? null : (
              <QVLabel colorTheme="gray" style={styles.warning} variant="small" weight="bold">
                {t('ValidatedEmail:unsupportedWarning')}
              </QVLabel>
            )}
          </View>
        </AuthFrame>
      </QVLoading>
    </QVErrorBoundary>
  )
}

const styles = StyleSheet.create({
  content: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 16 },
  warning: { textAlign: 'center' },
})
