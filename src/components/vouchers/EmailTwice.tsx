import { EmailField } from '@app/components/auth/fields'
import { isRequired } from '@app/components/auth/rules'
import { t } from '@app/i18n'
import { sameValue } from '@common/validators'

const repeatedRules = [...isRequired, sameValue('email', t('Forms:emailConfirmationFailure'))]

/** Where a voucher is sent: a slip of the finger would give it to a stranger. */
export const EmailTwice = () => (
  <>
    <EmailField title={t('Forms:email')} />
    <EmailField name="repeat_email" title={t('Forms:repeatEmail')} validate={repeatedRules} />
  </>
)
