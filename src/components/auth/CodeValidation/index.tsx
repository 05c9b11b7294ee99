import { useEffect, useRef } from 'react'
import { StyleSheet, View } from 'react-native'
import { reduxForm } from 'redux-form'

import { QVButton, QVLabel } from '@kit'

import { UtilityConfiguration } from '@app/config'
import { t } from '@app/i18n'
import { useAppSelector } from '@app/store/hooks'
import { openMailbox } from '@platform/mailbox'

import { CodeField } from '../CodeField'
import { isRequired } from '../rules'
import { useResendCode } from '../useResendCode'

export type CodeValues = { code: string }

type Props = {
  /** The code came by e-mail; otherwise it comes by SMS, and is asked for when the view opens. */
  isEmailValidation?: boolean
  /** Told whether the customer asked for the code, or the view itself did. */
  onResendCode: (isFirst?: boolean) => void
}

const { registrationSteps } = UtilityConfiguration.auth

/** The code that proves an e-mail address or a telephone. The form's name comes with its properties. */
export const CodeValidation = reduxForm<CodeValues, Props>({})(function CodeView({
  isEmailValidation = false,
  onResendCode,
}) {
  const isSending = useAppSelector(({ auth }) =>
    Boolean(auth.sendPhoneVerificationCodeLoading || auth.resendCodeLoading),
  )
  const { resend, isBlocked, countdown } = useResendCode(() => onResendCode())

  const sendFirst = useRef(onResendCode)
  useEffect(() => {
    if (!isEmailValidation) sendFirst.current(true)
  }, [isEmailValidation])

  return (
    <View style={styles.column}>
      <CodeField required title={t('Forms:validationCode')} validate={isRequired} />
      {isEmailValidation && registrationSteps.emailValidation.includeOpenMailButton ? (
        <QVButton
          dataTestId="codeValidation.openMail"
          Icon="IconMail"
          onPress={() => void openMailbox().catch(() => undefined)}
          size="large"
          variant="semitransparent"
        >
          {t('SignUp:openMail')}
        </QVButton>
      ) : null}
      <View style={styles.resend}>
        <QVLabel colorTheme="gray">{t('SignUp:missingCode')}</QVLabel>
        <QVButton
          dataTestId="codeValidation.resend"
          disabled={isSending || isBlocked}
          colorTheme="primary"
          onPress={resend}
          variant="text"
        >
          {`${t('SignUp:resend')}${countdown}`}
        </QVButton>
      </View>
    </View>
  )
})

const styles = StyleSheet.create({
  column: { gap: 32 },
  resend: { alignItems: 'center', gap: 4 },
})
