/** "Am I registered?" in three views: the document, the e-mail, and how to sign in. */
import { CommonActions, StackActions, useNavigation } from '@react-navigation/native'
import { useEffect } from 'react'
import { StyleSheet, View } from 'react-native'
import { reduxForm, reset } from 'redux-form'

import { DocumentFields } from '@app/components/auth/DocumentFields'
import { defaultOptions, recoveryOptions } from '@app/components/auth/documentTypes'
import { EmailField } from '@app/components/auth/fields'
import { FoundUser } from '@app/components/auth/FoundUser'
import { findProvider } from '@app/components/auth/providers'
import { SocialTag } from '@app/components/auth/SocialTag'
import { UtilityConfiguration } from '@app/config'
import { USER_RECOVERY_FORM } from '@app/config/constants'
import { t } from '@app/i18n'
import type { AppNavigation } from '@app/navigation/params'
import { type RouteName, ROUTES } from '@app/navigation/routes'
import { TEST_IDS } from '@app/navigation/testIds'
import type { RecoveredUser } from '@app/services/authTypes'
import { actionCreators as auth } from '@app/store/auth/actions'
import { useAppDispatch, useAppSelector } from '@app/store/hooks'

import { AuthLayout } from './AuthLayout'

type Values = { documentType: string; documentNumber: string; email?: string }

/**
 * Read once when the module loads, so later changes to these settings don't reach the recovery
 * form.
 */
const { signUp } = UtilityConfiguration.auth
const { extraType } = UtilityConfiguration.userRecovery.parameters
/**
 * Either setting is enough: with the sign-up's type field disabled but a non-empty extraType, the
 * customer still chooses, and does so from recoveryOptions.
 */
const canChooseType = signUp.fields.documentType.enabled || extraType.length > 0
/**
 * Puts a document type into the form from the start, so submit has one to send even if the
 * customer never touches that field.
 */
const initialValues = { documentType: signUp.defaultDocType }

/** Each view goes on top of the one before, so that the way back shows them again. */
function usePush() {
  const navigation = useNavigation<AppNavigation>()
  // Pushes another Auth route even when one is already on top. A plain navigate to the same route
  // name could reuse the current one and leave nothing to go back to.
  return (screen: RouteName) => navigation.dispatch(StackActions.push(ROUTES.Auth, { screen }))
}

const DocumentForm = reduxForm<Values>({ form: USER_RECOVERY_FORM })(function DocumentView() {
  return (
    <DocumentFields
      canChooseType={canChooseType}
      options={canChooseType ? recoveryOptions : defaultOptions}
    />
  )
})

/**
 * First view of the recovery. Its submit sends type and number, and the e-mail view is pushed only
 * from the success callback, so the customer stays here until the request has succeeded.
 */
export function DocumentValidation() {
  const dispatch = useAppDispatch()
  const push = usePush()

  const submit = ({ documentType, documentNumber }: Values) =>
    void dispatch(
      auth.userRecoveryDocumentValidation(
        { documentType, documentNumber },
        { successCallback: () => push(ROUTES.AuthEmailValidation) },
      ),
    )

  return (
    <AuthLayout
      button={t('UserRecovery:newFlowAuthDocumentValidationSubmit')}
      form={USER_RECOVERY_FORM}
      location={ROUTES.AuthDocumentValidation}
      texts={{ view: 'UserRecovery', step: ROUTES.AuthDocumentValidation }}
    >
      <DocumentForm initialValues={initialValues} onSubmit={submit} />
    </AuthLayout>
  )
}

// A form of its own: the document step stays mounted below and must keep what was typed there.
const EMAIL_FORM = 'USER_RECOVERY_EMAIL_FORM'

/**
 * The second type argument declares found as a prop of the wrapped form; reduxForm hands it
 * through to EmailView beside its own props.
 */
const EmailForm = reduxForm<{ email: string }, { found: RecoveredUser }>({ form: EMAIL_FORM })(
  function EmailView({ found }) {
    return (
      <View style={styles.fields}>
        <SocialTag tagdata={found} />
        <EmailField dataTestId={TEST_IDS.AuthEmailValidation.email.input} />
      </View>
    )
  },
)

export function EmailValidation() {
  // The customer that the document step has found, read from the store and not from route
  // parameters; Confirmation reads the same entry.
  const found = useAppSelector((state) => state.auth.userRecoveryDocumentValidation)
  const dispatch = useAppDispatch()
  const push = usePush()

  // Runs when this view unmounts, not when Confirmation is pushed over it. Going back from here
  // therefore returns the document form to its initial values, while going forward keeps what was
  // typed.
  useEffect(() => () => void dispatch(reset(USER_RECOVERY_FORM)), [dispatch])

  // Sends the typed e-mail together with the external_id of the customer found by document, so
  // that the two are checked as a pair.
  const submit = ({ email }: { email: string }) =>
    void dispatch(
      auth.userRecoveryEmailValidation(email, found.external_id, {
        successCallback: () => push(ROUTES.AuthConfirmation),
      }),
    )

  return (
    <AuthLayout
      button={t('UserRecovery:newFlowAuthEmailValidationSubmit')}
      form={EMAIL_FORM}
      location={ROUTES.AuthEmailValidation}
      texts={{ view: 'UserRecovery', step: ROUTES.AuthEmailValidation }}
    >
      <EmailForm found={found} onSubmit={submit} />
    </AuthLayout>
  )
}

/**
 * Last view of the recovery. It has no form, so the button calls finish directly instead of
 * submitting one.
 */
export function Confirmation() {
  const found = useAppSelector((state) => state.auth.userRecoveryDocumentValidation)
  const navigation = useNavigation<AppNavigation>()
  const dispatch = useAppDispatch()

  // Ends the recovery in one of two ways, depending on how the found customer signs in: through
  // the provider's own signIn if it has one, else through the sign-in view with the recovered
  // e-mail.
  const finish = () => {
    const provider = findProvider(found.provider)
    if (provider.signIn) {
      // With pop, a welcome view that is already in the stack is returned to and the recovery
      // views above it are dropped. This happens before the provider's sign-in starts.
      navigation.navigate(ROUTES.AuthWelcome, undefined, { pop: true })
      void dispatch(provider.signIn())
    } else {
      // A second sign-in on top of the first would share its form, and take it along when it closes.
      const params = { screen: ROUTES.AuthSignIn, recoveryEmail: found.email }
      const routes = [{ name: ROUTES.AuthWelcome }, { name: ROUTES.Auth, params }]
      // Index 1 focuses the Auth route and leaves AuthWelcome beneath it, so going back from the
      // sign-in leads to the welcome and not into the finished recovery.
      navigation.dispatch(CommonActions.reset({ index: 1, routes }))
    }
  }

  return (
    <AuthLayout
      button={t('UserRecovery:newFlowAuthConfirmationSubmit')}
      location={ROUTES.AuthConfirmation}
      onPress={finish}
    >
      <FoundUser found={found} />
    </AuthLayout>
  )
}

/**
 * Used above by EmailView, which reads it only while rendering; by then the whole module has been
 * evaluated.
 */
const styles = StyleSheet.create({ fields: { gap: 24 } })
