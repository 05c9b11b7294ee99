/*
 * Provides the form with the current, the new and the repeated password. The rules are built at
 * module load and run on the fields, while the new password also shows them as a checklist.
 * Submitting comes from the dialog's button by form name, and the values go to the `onSubmit` that
 * the dialog passes in.
 */
import { StyleSheet, View } from 'react-native'
import { reduxForm } from 'redux-form'

import { isRequired } from '@app/components/auth/rules'
import { PasswordField } from '@app/components/forms/fields'
import { FormField } from '@app/components/forms/FormField'
import { newPasswordRules, passwordChecklist } from '@app/components/forms/passwordRules'
import { t } from '@app/i18n'
import { TEST_IDS } from '@app/navigation/testIds'
import { differentValue, sameValue } from '@common/validators'
import { QVPasswordField } from '@kit'
import { formatErrorToValidation } from '@kit/QVValidation'

export const CHANGE_PASSWORD = 'changePassword'

/**
 * The keys are the `name`s of the fields below, and the rules refer to them too; rename them
 * together.
 */
export type PasswordValues = { password: string; new_password: string; repeat_new_password: string }

/**
 * Serves both as the rule's message and as the mark by which the view recognises this error, so
 * the two places must share the constant.
 */
const IS_CURRENT = t('ChangePassword:passwordIsCurrent')
/**
 * Kept outside the view so that the arrays stay the same between renders: redux-form registers a
 * field anew when its validators change.
 */
const newRules = [...newPasswordRules, differentValue('password', IS_CURRENT)]
/**
 * Compared with `new_password`, the field above it, and not with the current password.
 */
const repeatedRules = [...isRequired, sameValue('new_password', t('ChangePassword:passwordError'))]

/** Another password for whoever knows the current one. */
export const ChangePassword = reduxForm<PasswordValues>({ destroyOnUnmount: false, form: CHANGE_PASSWORD })(
  function PasswordView() {
    const { currentPassword, newPassword, repeatNewPassword } = TEST_IDS.ContactData.changePassword
    return (
      <View style={styles.fields}>
        <PasswordField
          required
          dataTestId={currentPassword}
          name="password"
          title={t('ChangePassword:password')}
          validate={isRequired}
        />
        <FormField
          name="new_password"
          validate={newRules}
          draw={(binding) => (
            <QVPasswordField
              {...binding}
              required
              dataTestId={newPassword}
              title={t('ChangePassword:newPassword')}
              // The list of rules takes the error's place, so what no rule says is added to it.
              validations={[
                ...passwordChecklist(binding.value, Boolean(binding.error)),
                ...(binding.error === IS_CURRENT ? formatErrorToValidation(IS_CURRENT) : []),
              ]}
              version="V1"
            />
          )}
        />
        <PasswordField
          required
          dataTestId={repeatNewPassword}
          name="repeat_new_password"
          title={t('ChangePassword:repeatNewPassword')}
          validate={repeatedRules}
        />
      </View>
    )
  },
)

const styles = StyleSheet.create({ fields: { gap: 16 } })
