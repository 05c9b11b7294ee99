/*
 * Asks for another phone number in a modal with a one-field redux-form. The accept button submits
 * the form from outside by its name, save dispatches the update, and the success callback closes
 * the dialog and requests a code. Loading and error state come from the auth part of the store.
 */
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { reduxForm, submit } from 'redux-form'

import { QVLabel, QVModal } from '@kit'

import { PhoneField } from '@app/components/forms/fields'
import { SIGNUP_MODIFY_PHONE } from '@app/config/constants'
import { t } from '@app/i18n'
import type { UserPhone } from '@app/services/authTypes'
import { actionCreators as auth } from '@app/store/auth/actions'
import { useAppDispatch, useAppSelector } from '@app/store/hooks'

import { phoneRules } from './rules'

type Values = { phoneNumber: string }

/**
 * Made once, outside the component: a form created during render would be a new component type
 * each time and lose its input.
 */
const Form = reduxForm<Values>({ form: SIGNUP_MODIFY_PHONE })(function PhoneView() {
  return <PhoneField name="phoneNumber" required title={t('PhoneInput:phoneNumber')} validate={phoneRules} />
})

type Props = { phone: UserPhone; visible: boolean; onClose: () => void }

/** Another telephone for the code, which is then sent there. */
export function PhoneDialog({ phone, visible, onClose }: Props) {
  const isSaving = useAppSelector((state) => Boolean(state.auth.updatePhoneLoading))
  const error = useAppSelector((state) => state.auth.updatePhoneError)
  // Keeps an error that was in the store before this dialog sent anything from showing.
  const [wasSent, setWasSent] = useState(false)
  const dispatch = useAppDispatch()

  const close = () => {
    setWasSent(false)
    onClose()
  }

  // The key phoneNumber has to match the name of the field above.
  const save = ({ phoneNumber }: Values) => {
    setWasSent(true)
    // Handed to updatePhone instead of run here, so that the code isn't requested before the new
    // number is stored.
    const successCallback = () => {
      close()
      void dispatch(auth.sendPhoneVerificationCode(phone.id))
    }
    void dispatch(auth.updatePhone(phone.id, phoneNumber, { successCallback }))
  }

  return (
    <QVModal
      acceptButton={{
        text: t('SignUp:newFlowPhoneValidationDialogAction'),
        onPress: () => void dispatch(submit(SIGNUP_MODIFY_PHONE)),
        disabled: isSaving,
      }}
      cancelButton={{ onPress: close }}
      hideCloseButton
      onRequestClose={close}
      subtitle={t('SignUp:newFlowPhoneValidationDialogSubtitle')}
      title={t('SignUp:newFlowPhoneValidationDialogTitle')}
      visible={visible}
    >
      <View style={styles.content}>
        <Form onSubmit={save} />
        {wasSent && typeof error === 'string' ? (
          <QVLabel accessibilityRole="alert" colorTheme="error">
            {error}
          </QVLabel>
        ) : null}
      </View>
    </QVModal>
  )
}

const styles = StyleSheet.create({ content: { gap: 12, paddingBottom: 16 } })
