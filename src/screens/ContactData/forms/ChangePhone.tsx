import { formValueSelector, reduxForm } from 'redux-form'

import { phoneRules } from '@app/components/auth/rules'
import { PhoneField } from '@app/components/forms/fields'
import { t } from '@app/i18n'
import { TEST_IDS } from '@app/navigation/testIds'
import type { RootState } from '@app/store/types'

export const CHANGE_PHONE = 'changePhone'

export type PhoneValues = { phoneNumber: string }

const readValue = formValueSelector(CHANGE_PHONE)

/** The number that is being changed to; the dialog that asks for its code needs it after this form has gone. */
export const selectNewPhone = (state: RootState): string | undefined => {
  const value: unknown = readValue(state, 'phoneNumber')
  return typeof value === 'string' && value ? value : undefined
}

export const ChangePhone = reduxForm<PhoneValues>({ destroyOnUnmount: false, form: CHANGE_PHONE })(
  function PhoneView() {
    return (
      <PhoneField
        required
        dataTestId={TEST_IDS.ContactData.changePhone}
        name="phoneNumber"
        title={t('PhoneInput:phoneNumber')}
        validate={phoneRules}
      />
    )
  },
)
