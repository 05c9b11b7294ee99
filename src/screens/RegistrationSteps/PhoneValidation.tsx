/*
 * Lets a signed-in customer confirm a telephone with a code, or change the number first. It takes
 * no props: the phone comes from the current user in the store. The typed code goes from
 * CodeValidation to verify, and the session is fetched again through the success callback.
 */
import { useState } from 'react'

import { AuthFrame } from '@app/components/auth/AuthFrame'
import { CodeValidation, type CodeValues } from '@app/components/auth/CodeValidation'
import { PhoneDialog } from '@app/components/auth/PhoneDialog'
import { SubmitButton } from '@app/components/auth/SubmitButton'
import { TextLink } from '@app/components/auth/TextLink'
import { UtilityConfiguration } from '@app/config'
import { PHONE_VALIDATION_FORM } from '@app/config/constants'
import { t } from '@app/i18n'
import { actionCreators as auth } from '@app/store/auth/actions'
import { useAppDispatch, useAppSelector } from '@app/store/hooks'

/** A signed-in customer whose telephone nobody has confirmed: without this step there is no way in. */
export function PhoneValidation() {
  // Only the first phone counts. Without one, the title shows the bare prefix, no code is sent
  // again and the dialog is not mounted.
  const phone = useAppSelector((state) => state.auth.currentUser?.phones?.[0])
  const [isChanging, setIsChanging] = useState(false)
  const dispatch = useAppDispatch()

  // Sending a code goes by the id of the phone, while verify passes its number.
  const sendCode = () => {
    if (phone) void dispatch(auth.sendPhoneVerificationCode(phone.id))
  }
  const verify = ({ code }: CodeValues) => {
    // Passed as a callback so that the session isn't requested before the code has been checked.
    const successCallback = () => void dispatch(auth.getSession())
    void dispatch(auth.verifyPhone(code, phone?.number ?? '', { successCallback }))
  }

  return (
    <>
      <AuthFrame
        footer={<SubmitButton form={PHONE_VALIDATION_FORM} label={t('SignUp:newFlowPhoneValidationNext')} />}
        title={t('SignUp:newFlowPhoneValidationTitle', {
          phone: `${UtilityConfiguration.auth.phonePrefix}\u00A0${phone?.number ?? ''}`,
        })}
      >
        {/* Nobody can confirm a number that was mistyped. */}
        <TextLink before={t('SignUp:newFlowPhoneValidationSubtitle')} onPress={() => setIsChanging(true)}>
          {t('SignUp:newFlowPhoneValidationLink')}
        </TextLink>
        <CodeValidation form={PHONE_VALIDATION_FORM} onResendCode={sendCode} onSubmit={verify} />
      </AuthFrame>
      {phone ? <PhoneDialog onClose={() => setIsChanging(false)} phone={phone} visible={isChanging} /> : null}
    </>
  )
}
