/** The steps that ask for a code: it proves that the e-mail address, or the telephone, is the customer's. */
import { useNavigation } from '@react-navigation/native'

import { CodeValidation, type CodeValues } from '@app/components/auth/CodeValidation'
import { UtilityConfiguration } from '@app/config'
import { PHONE_VALIDATION_FORM, SIGNUP_EMAIL_VALIDATION } from '@app/config/constants'
import { t } from '@app/i18n'
import { analyticsEvents } from '@app/services/analytics'
import type { User } from '@app/services/authTypes'
import { actionCreators as auth } from '@app/store/auth/actions'
import { useAppDispatch, useAppSelector } from '@app/store/hooks'
import { actionCreators as snackbar } from '@app/store/snackbar/actions'

import type { signUpTracker } from './tracking'

/**
 * Picked from the tracker's own return type, so these props follow any change of its signatures.
 */
type Props = Pick<ReturnType<typeof signUpTracker>, 'track' | 'completion'> & {
  /** The code was right. */
  onDone: () => void
}

/**
 * The submit leaves it to onDone to tell the sign-up of a success; this component never changes
 * the step itself.
 */
export function EmailCode({ track, completion, onDone }: Props) {
  const dispatch = useAppDispatch()
  const currentUser = useAppSelector((state) => state.auth.currentUser)
  const information = useAppSelector((state) => state.auth.signUpUserInformation)

  // The request is reported before it is dispatched. The callback for its completion is made here
  // too and handed to the action along with onDone.
  const submit = ({ code }: CodeValues) => {
    track(analyticsEvents.FLUJO_REGISTRACION_VALIDACION_EMAIL_SOLICITADA)
    const trackCallback = completion(analyticsEvents.FLUJO_REGISTRACION_VALIDACION_EMAIL_COMPLETADA)
    void dispatch(auth.validateEmail(code, { successCallback: onDone, trackCallback }))
  }
  const resend = () => {
    track(analyticsEvents.FLUJO_REGISTRACION_REENVIO_CODIGO_VALIDACION_EMAIL_SOLICITADO)
    // The provider and uid typed or received during this sign-up come first, and those of the
    // signed-in user fill in. With || an empty string falls through as well, which ?? would keep.
    // The e-mail has no such fallback.
    const identity = {
      email: information.email,
      provider: information.provider || currentUser?.provider,
      uid: information.uid || currentUser?.uid,
    }
    const trackCallback = completion(
      analyticsEvents.FLUJO_REGISTRACION_REENVIO_CODIGO_VALIDACION_EMAIL_COMPLETADO,
    )
    void dispatch(auth.resendVerificationCode(identity, { trackCallback }))
  }

  return (
    <CodeValidation
      form={SIGNUP_EMAIL_VALIDATION}
      isEmailValidation
      onResendCode={resend}
      onSubmit={submit}
    />
  )
}

/**
 * One entry of the user's list of phones, with the possible absence of the list taken off.
 */
type Phone = NonNullable<User['phones']>[number]

/**
 * The phone is optional because the user may not be loaded or may have none.
 */
export function PhoneCode({ track, completion, onDone, phone }: Props & { phone?: Phone }) {
  const dispatch = useAppDispatch()
  const navigation = useNavigation()

  const submit = ({ code }: CodeValues) => {
    track(analyticsEvents.FLUJO_REGISTRACION_VALIDACION_TELEFONO_SOLICITADA)
    // The parent hears of the success first, while this view is still in place. Then either the
    // session is fetched, which signs the customer in, or the view is left with a message to sign
    // in by hand.
    const successCallback = () => {
      onDone()
      if (UtilityConfiguration.auth.signUp.autoSignInOnSignUp) {
        void dispatch(auth.getSession())
        return
      }
      navigation.goBack()
      dispatch(snackbar.display(t('Auth:manualLogInSnackbar')))
    }
    const trackCallback = completion(analyticsEvents.FLUJO_REGISTRACION_VALIDACION_TELEFONO_COMPLETADA)
    void dispatch(auth.verifyPhone(code, phone?.number ?? '', { successCallback, trackCallback }))
  }
  // The flag marks the first code, which is sent without any tracking. Called without it, the same
  // function is a resend, reported both when requested and when completed.
  const send = (isFirst = false) => {
    // Without a phone there is no id to send a code to.
    if (!phone) return
    if (isFirst) {
      void dispatch(auth.sendPhoneVerificationCode(phone.id))
      return
    }
    track(analyticsEvents.FLUJO_REGISTRACION_REENVIO_CODIGO_VALIDACION_TELEFONO_SOLICITADO)
    const trackCallback = completion(
      analyticsEvents.FLUJO_REGISTRACION_REENVIO_CODIGO_VALIDACION_TELEFONO_COMPLETADO,
    )
    void dispatch(auth.sendPhoneVerificationCode(phone.id, { trackCallback }))
  }

  return <CodeValidation form={PHONE_VALIDATION_FORM} onResendCode={send} onSubmit={submit} />
}
