import { AuthFrame } from '@app/components/auth/AuthFrame'
import { CodeValidation, type CodeValues } from '@app/components/auth/CodeValidation'
import { SubmitButton } from '@app/components/auth/SubmitButton'
import { PHONE_VALIDATION_FORM } from '@app/config/constants'
import { t } from '@app/i18n'
import { actionCreators as auth } from '@app/store/auth/actions'
import { useAppDispatch, useAppSelector } from '@app/store/hooks'

/** A signed-in customer whose telephone nobody has confirmed: without this step there is no way in. */
export function PhoneValidation() {
  const phone = useAppSelector((state) => state.auth.currentUser?.phones?.[0])
  const dispatch = useAppDispatch()

  const sendCode = () => {
    if (phone) void dispatch(auth.sendPhoneVerificationCode(phone.id))
  }
  const verify = ({ code }: CodeValues) => {
    const successCallback = () => void dispatch(auth.getSession())
    void dispatch(auth.verifyPhone(code, phone?.number ?? '', { successCallback }))
  }

  return (
    <AuthFrame
      footer={<SubmitButton form={PHONE_VALIDATION_FORM} label={t('SignUp:newFlowPhoneValidationNext')} />}
      title={t('SignUp:newFlowPhoneValidationTitle', { phone: phone?.number })}
    >
      <CodeValidation form={PHONE_VALIDATION_FORM} onResendCode={sendCode} onSubmit={verify} />
    </AuthFrame>
  )
}
