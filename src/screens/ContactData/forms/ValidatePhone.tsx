/*
 * Draws the body of the code dialog: the form for the code, a line with the countdown, and the
 * button for another code. The form keeps its own state in redux-form, whereas the number of
 * resends and the countdown come in from the dialog. That way both last when this view is replaced
 * by the spinner and drawn again.
 */
import { StyleSheet, View } from 'react-native'
import { reduxForm } from 'redux-form'

import { isRequired } from '@app/components/auth/rules'
import { TextField } from '@app/components/forms/fields'
import { AppColors } from '@app/components/theme/colors'
import { USER_DATA_VALIDATE_PHONE } from '@app/config/constants'
import { t } from '@app/i18n'
import { TEST_IDS } from '@app/navigation/testIds'
import { QVButton, QVLabel } from '@kit'

import { MAX_RESENDS, type Resend } from '../useLimitedResend'

export type CodeValues = { code: string }

/**
 * Runs on every input before it is stored: '12 34-5' becomes '12345', and null or undefined
 * becomes ''. `replaceAll` throws for a pattern without the `g` flag.
 */
const digitsOnly = (value: unknown) => String(value ?? '').replaceAll(/\D/g, '')

// While the code is checked the dialog shows a spinner instead; what was typed is there again afterwards.
const CodeForm = reduxForm<CodeValues>({ destroyOnUnmount: false, form: USER_DATA_VALIDATE_PHONE })(
  function CodeView() {
    // Since the code is kept as a string, leading zeros survive: '0123' is not turned into 123.
    return (
      <TextField
        required
        dataTestId={TEST_IDS.ContactData.validatePhone.validationCode}
        name="code"
        normalize={digitsOnly}
        title={t('Forms:validationCode')}
        type="numeric"
        validate={isRequired}
      />
    )
  },
)

/** The code that was sent to the telephone, and another one if it doesn't arrive. */
export function ValidatePhone({
  onSubmit,
  resend: { attempts, isBlocked, secondsLeft, send },
}: {
  /**
   * Called after validation has passed, so the code is not empty.
   */
  onSubmit: (values: CodeValues) => void
  resend: Resend
}) {
  // With 12 seconds left the counter is '(12)'; at 0 it is '', and `trim` removes a space left at
  // the end. The notice about the limit appears as soon as `attempts` reaches `MAX_RESENDS`.
  return (
    <View style={styles.content}>
      <CodeForm onSubmit={onSubmit} />
      <QVLabel colorTheme={isBlocked ? 'gray' : 'dark'} shade="04" style={styles.centered} variant="small">
        {t('ContactData:validatePhoneBody', { counter: secondsLeft > 0 ? `(${secondsLeft})` : '' }).trim()}
      </QVLabel>
      <QVButton
        dataTestId={TEST_IDS.ContactData.validatePhone.resendCode}
        disabled={isBlocked}
        style={{ root: styles.button }}
        variant="semitransparent"
        onPress={send}
      >
        {t('ContactData:resendCode')}
      </QVButton>
      {attempts >= MAX_RESENDS ? (
        <View style={[styles.limit, { backgroundColor: AppColors.semanticWarning01 }]}>
          <QVLabel variant="subtitle1" weight="bold">
            {t('ContactData:maxAttemptsTitle')}
          </QVLabel>
          <QVLabel>{t('ContactData:maxAttemptsBody')}</QVLabel>
        </View>
      ) : null}
    </View>
  )
}

const styles = StyleSheet.create({
  content: { gap: 16 },
  centered: { textAlign: 'center' },
  button: { alignSelf: 'center' },
  limit: { gap: 8, padding: 24, borderRadius: 8 },
})
