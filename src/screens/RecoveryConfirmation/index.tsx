/*
 * Shows the customer that a recovery search left in the auth state and offers to sign in where
 * canSignInHere allows it. The button looks up the provider of that customer and either starts the
 * provider's own sign-in or moves to the login with the e-mail. The provider is read straight from
 * the found customer, so the store has to hold one by then.
 */
import { QVButton, QVLoading } from '@kit'

import { AuthFrame } from '@app/components/auth/AuthFrame'
import { canSignInHere, FoundUser } from '@app/components/auth/FoundUser'
import { findProvider } from '@app/components/auth/providers'
import { QVErrorBoundary } from '@app/components/QVErrorBoundary'
import { t } from '@app/i18n'
import type { ScreenProps } from '@app/navigation/params'
import { ROUTES } from '@app/navigation/routes'
import { useAppDispatch, useAppSelector } from '@app/store/hooks'

/** The customer that was found, and the way in. */
export function RecoveryConfirmation({ navigation }: ScreenProps<'RecoveryConfirmation'>) {
  const found = useAppSelector((state) => state.auth.userRecoveryDocumentValidation)
  const loading = useAppSelector((state) => Boolean(state.auth.userRecoveryDocumentValidationLoading))
  const dispatch = useAppDispatch()

  const signIn = () => {
    const provider = findProvider(found.provider)
    // The screen moves to Auth before the provider's sign-in starts. With pop, the navigator goes
    // back to a route that is already in the stack instead of adding a second one.
    if (provider.signIn) {
      navigation.navigate(ROUTES.Auth, undefined, { pop: true })
      void dispatch(provider.signIn())
    } else {
      // Back to the sign-in that this search began at.
      navigation.navigate(ROUTES.Login, { email: found.email }, { pop: true })
    }
  }

  return (
    <QVErrorBoundary>
      <QVLoading loading={loading} style={{ flex: 1 }}>
        <AuthFrame
          footer={
            canSignInHere(found) ? (
              <QVButton colorTheme="primary" onPress={signIn} size="large">
                {t('ValidatedEmail:submissionText')}
              </QVButton>
            ) : null
          }
        >
          <FoundUser found={found} />
        </AuthFrame>
      </QVLoading>
    </QVErrorBoundary>
  )
}
