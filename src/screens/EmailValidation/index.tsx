/*
 * Draws the recovery step in which the customer types the e-mail of an account found earlier. The
 * account comes from the auth store and goes into the form as a prop, to be shown above the field.
 * The footer button and the form share one name, and valid values reach submit, which dispatches
 * the validation with the typed e-mail and the account's external_id. Success leads on to the
 * confirmation screen.
 */
import { reduxForm } from 'redux-form'

import { QVLabel } from '@kit'

import { AuthFrame } from '@app/components/auth/AuthFrame'
import { EmailField } from '@app/components/auth/fields'
import { SocialTag } from '@app/components/auth/SocialTag'
import { FormLoading } from '@app/components/auth/FormLoading'
import { SubmitButton } from '@app/components/auth/SubmitButton'
import { QVErrorBoundary } from '@app/components/QVErrorBoundary'
import { t } from '@app/i18n'
import type { ScreenProps } from '@app/navigation/params'
import { ROUTES } from '@app/navigation/routes'
import type { RecoveredUser } from '@app/services/authTypes'
import { actionCreators as auth } from '@app/store/auth/actions'
import { useAppDispatch, useAppSelector } from '@app/store/hooks'

/**
 * Both reduxForm and SubmitButton take this name; with two different names the button would point
 * at another form.
 */
const FORM = 'EMAIL_VALIDATION'

type Values = { email: string }

const Form = reduxForm<Values, { found: RecoveredUser }>({ form: FORM })(function EmailView({ found }) {
  return (
    <AuthFrame
      footer={<SubmitButton form={FORM} label={t('ValidateEmail:submissionText')} />}
      title={t('ValidateEmail:title')}
    >
      <SocialTag tagdata={found} />
      <QVLabel colorTheme="gray" variant="subtitle2">
        {t('ValidateEmail:subtitle')}
      </QVLabel>
      <EmailField />
    </AuthFrame>
  )
})

/** The found account shows its e-mail in part; the customer proves to know the rest. */
export function EmailValidation({ navigation }: ScreenProps<'EmailValidation'>) {
  // Submitting reads external_id from this without a check, so the account has to be in the store
  // by then.
  const found = useAppSelector((state) => state.auth.userRecoveryDocumentValidation)
  const loading = useAppSelector(
    ({ auth: { userRecoveryDocumentValidationLoading, userRecoveryEmailValidationLoading } }) =>
      Boolean(userRecoveryDocumentValidationLoading || userRecoveryEmailValidationLoading),
  )
  const dispatch = useAppDispatch()

  // The dispatch isn't awaited, so moving on is left to the success callback.
  const submit = ({ email }: Values) =>
    void dispatch(
      auth.userRecoveryEmailValidation(email, found.external_id, {
        successCallback: () => navigation.navigate(ROUTES.RecoveryConfirmation),
      }),
    )

  return (
    <QVErrorBoundary>
      <FormLoading loading={loading}>
        <Form found={found} onSubmit={submit} />
      </FormLoading>
    </QVErrorBoundary>
  )
}
