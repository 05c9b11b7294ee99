/*
 * Signs a customer up with an e-mail and a password, and offers federated accounts above those
 * fields where the configuration has them. The fields live in a redux-form form, whose submit
 * handler comes from Signup. That handler tracks the attempt and then dispatches the
 * identification request, which carries a callback for tracking the outcome. While the store
 * reports a sign-up in progress, FormLoading is told so.
 */
import { reduxForm } from 'redux-form'

import { QVLabel } from '@kit'

import { AuthFrame } from '@app/components/auth/AuthFrame'
import { FederatedRow } from '@app/components/auth/FederatedRow'
import { EmailField, NewPasswordField } from '@app/components/auth/fields'
import { FormLoading } from '@app/components/auth/FormLoading'
import { SubmitButton } from '@app/components/auth/SubmitButton'
import { useFlowIds } from '@app/components/auth/useFlowIds'
import { QVErrorBoundary } from '@app/components/QVErrorBoundary'
import { UtilityConfiguration } from '@app/config'
import { SIGN_UP_FORM } from '@app/config/constants'
import { t } from '@app/i18n'
import {
  analyticsEvents,
  authEvents,
  EMAIL,
  eventMultitracking,
  generateDataForOrvelEvent,
  mergeObjects,
} from '@app/services/analytics'
import { actionCreators as auth } from '@app/store/auth/actions'
import { selectIsSigningUp } from '@app/store/auth/selectors'
import { useAppDispatch, useAppSelector } from '@app/store/hooks'

/**
 * Both are optional because redux-form leaves a field that was never filled in out of the values.
 */
type Values = { email?: string; password?: string }

/**
 * Wrapped once, at module level: calling reduxForm inside Signup would make a new component type
 * on each render and remount the fields while the customer types. The submit button sits in the
 * footer and finds its form by the same SIGN_UP_FORM name, so the two must match.
 */
const SignUpForm = reduxForm<Values>({ form: SIGN_UP_FORM })(function SignUp() {
  return (
    <AuthFrame
      footer={<SubmitButton form={SIGN_UP_FORM} label={t('SignUp:registerButton')} />}
      title={t('SignUp:enterOffice')}
    >
      {UtilityConfiguration.auth.logIn.hasFederativeLogIn ? (
        <>
          <QVLabel variant="title3" weight="medium">
            {t('SignUp:fedSignUp')}
          </QVLabel>
          <FederatedRow />
          <QVLabel variant="title3" weight="medium">
            {t('SignUp:enterOfficeWithMail')}
          </QVLabel>
        </>
      ) : null}
      <EmailField />
      <NewPasswordField />
    </AuthFrame>
  )
})

/** The account to be: its e-mail and its password, or an account that the customer has elsewhere. */
export function Signup() {
  const ids = useFlowIds()
  const loading = useAppSelector(selectIsSigningUp)
  const dispatch = useAppDispatch()

  // The attempt is tracked before the request goes out, and the result only when trackCallback is
  // called, so the two events can be told apart.
  const submit = ({ email = '', password = '' }: Values) => {
    const { flowId, flowUserId, userId } = ids
    authEvents(EMAIL, analyticsEvents.REGISTRACION, {}, flowId, flowUserId, userId)
    const trackCallback = (success: boolean) =>
      eventMultitracking(analyticsEvents.REGISTRACION_EMAIL_COMPLETADO, {
        mixpanel: { Success: success, Version: '0.0' },
        orvel: mergeObjects(
          { data: { success, version: '0.0' } },
          generateDataForOrvelEvent(flowId, userId, flowUserId),
        ),
      })
    void dispatch(auth.getUserIdentification({ email: email.toLowerCase(), password }, { trackCallback }))
  }

  return (
    <QVErrorBoundary>
      <FormLoading loading={loading}>
        <SignUpForm onSubmit={submit} />
      </FormLoading>
    </QVErrorBoundary>
  )
}
