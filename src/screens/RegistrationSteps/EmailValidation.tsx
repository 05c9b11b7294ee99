/*
 * Draws the sign-up step where the code from the e-mail is typed, as a redux-form form. It
 * dispatches no request itself: the code reaches the parent through the form's onSubmit, and
 * asking for another goes through onResend. The form and the submit button are tied by
 * EMAIL_VALIDATION_FORM, so both have to use the same name.
 */
import { StyleSheet, View } from 'react-native'
import { reduxForm } from 'redux-form'

import { QVButton, QVLabel } from '@kit'

import { AuthFrame } from '@app/components/auth/AuthFrame'
import { CodeField } from '@app/components/auth/CodeField'
import type { CodeValues } from '@app/components/auth/CodeValidation'
import { CODE_LENGTH, codeRules } from '@app/components/auth/rules'
import { SubmitButton } from '@app/components/auth/SubmitButton'
import { useResendCode } from '@app/components/auth/useResendCode'
import { UtilityConfiguration } from '@app/config'
import { EMAIL_VALIDATION_FORM } from '@app/config/constants'
import { t } from '@app/i18n'

type Props = { emailAddress?: string; onResend: () => void }

/**
 * When this is off the subtitle is undefined, and the address is then shown nowhere in this step.
 */
const { includeSubtitle } = UtilityConfiguration.auth.registrationSteps.emailValidation

/** The code that the customer got by e-mail. */
export const EmailValidation = reduxForm<CodeValues, Props>({ form: EMAIL_VALIDATION_FORM })(
  function EmailView({ emailAddress, onResend }) {
    // The hook wraps onResend and says when the button is blocked. countdown is joined to the
    // trimmed label with nothing between them, so any space has to come from countdown itself.
    const { resend, isBlocked, countdown } = useResendCode(onResend)

    return (
      <AuthFrame
        footer={
          <SubmitButton alwaysEnabled form={EMAIL_VALIDATION_FORM} label={t('EmailValidation:confirm')} />
        }
        subtitle={includeSubtitle ? t('EmailValidation:formSubTitle', { emailAddress }) : undefined}
        title={t('EmailValidation:formTitle')}
      >
        <CodeField maxLength={CODE_LENGTH} title={t('EmailValidation:validationCode')} validate={codeRules} />
        <View style={styles.resend}>
          <QVLabel colorTheme="gray">{t('EmailValidation:noCodeValidator')}</QVLabel>
          <QVButton colorTheme="primary" disabled={isBlocked} onPress={resend} variant="text">
            {`${t('EmailValidation:resendEmail').trim()}${countdown}`}
          </QVButton>
        </View>
      </AuthFrame>
    )
  },
)

const styles = StyleSheet.create({ resend: { alignItems: 'center', gap: 4 } })
