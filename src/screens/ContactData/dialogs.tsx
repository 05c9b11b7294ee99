/** What each dialog of the screen says, asks and does. */
import type { ReactNode } from 'react'
import { Keyboard, StyleSheet, View } from 'react-native'
import { submit } from 'redux-form'

import { UtilityConfiguration } from '@app/config'
import { USER_DATA_VALIDATE_PHONE } from '@app/config/constants'
import { t } from '@app/i18n'
import { actionCreators as statusModal } from '@app/store/alert/actions'
import { actionCreators as auth } from '@app/store/auth/actions'
import type { AppDispatch } from '@app/store/types'
import { QVLabel, type QVModalProps } from '@kit'

import { type AliasValues, CHANGE_ALIAS, ChangeAlias } from './forms/ChangeAlias'
import { CHANGE_PASSWORD, ChangePassword, type PasswordValues } from './forms/ChangePassword'
import { CHANGE_PHONE, ChangePhone, type PhoneValues } from './forms/ChangePhone'
import { type CodeValues, ValidatePhone } from './forms/ValidatePhone'
import { type DialogName, type ModalStatus, modalOptionsStatus } from './modalOptionsStatus'
import { PhoneChangeWarningBanner } from './PhoneChangeWarningBanner'
import type { Resend } from './useLimitedResend'
import type { ContactDataUser } from './user'

/**
 * The picked properties are handed to the modal as they are; the ones added below are taken out
 * first and handled by the screen.
 */
export type ContactDataModalOption = Pick<
  QVModalProps,
  'acceptButton' | 'hideCloseButton' | 'imageComponent' | 'imageStyles' | 'style' | 'subtitle' | 'title'
> & {
  /**
   * Just the text can be chosen here: the screen adds the handler, which closes the dialog.
   */
  cancelButton?: { text: string }
  body?: ReactNode
  /** Where the state keeps why the change was refused. */
  failure?: Failure
}

/**
 * These are keys of the auth state, where the screen looks up the reason by this name.
 */
export type Failure =
  | 'additionalInformationError'
  | 'changePasswordError'
  | 'deleteUserError'
  | 'validateAndUpdatePhoneError'
  | 'verifyPhoneUpdateError'

type Context = {
  dispatch: AppDispatch
  setModalStatus: (status: ModalStatus) => void
  user: ContactDataUser
  /** As typed into the form that changes it. */
  newPhone?: string
  /**
   * Comes from the caller, because its count and timer must outlast the form that shows them.
   */
  resend: Resend
}

/**
 * Keeps the prefix and the number on the same line when the subtitle wraps.
 */
const NO_BREAK_SPACE = '\u00A0'

/**
 * Built when the module loads, so its two texts are translated once, at that moment.
 */
const deleteUserLabel = (
  <View style={{ gap: 10 }}>
    <QVLabel withMarkdown colorTheme="gray">
      {t('Profile:deleteUserConfirmation')}
    </QVLabel>
    <QVLabel withMarkdown colorTheme="gray">
      {t('Profile:deleteUserInformation')}
    </QVLabel>
  </View>
)

/**
 * Builds the options of all dialogs on every call, and the caller picks one by name. The handlers
 * therefore hold the user, the typed number and the status setter of the render they were made in.
 * A phone change can run through several dialogs: the warning opens the edit dialog, which opens
 * the code dialog if a code is asked for.
 */
export function MODAL_OPTIONS({
  dispatch,
  setModalStatus,
  user,
  newPhone,
  resend,
}: Context): Record<DialogName, ContactDataModalOption> {
  const { auth: authSettings, contactData } = UtilityConfiguration
  const { phonePrefix } = authSettings
  const { phoneId } = user
  // Without a typed number, as when the code dialog is opened directly from the banner, the stored
  // one is shown.
  const shownPhone = newPhone ?? user.phone
  const close = () => setModalStatus(modalOptionsStatus.close)
  // The button stands outside the form, so it submits by name. The name must be that of the form
  // in the dialog's body; redux-form then validates it and calls its `onSubmit` if it passes.
  const accept = (text: string, form: string) => ({
    colorTheme: 'primary',
    text,
    onPress: () => {
      Keyboard.dismiss()
      dispatch(submit(form))
    },
  })

  // Closing waits for the request, so the dialog stays up with its spinner meanwhile.
  const deleteUser = async () => {
    await dispatch(auth.deleteUser())
    close()
  }

  // A dialog that closed before it knew would take along what was typed when the change is refused.
  const changeAlias = ({ alias = '' }: AliasValues) => {
    // The stored number is sent along with the alias if there is one. An emptied field is missing
    // from redux-form's values, so the default turns it into '' and the alias is cleared
    // explicitly.
    const phones = user.phone ? { additional_information: { phones: [{ number: user.phone }] } } : {}
    void dispatch(auth.editAdditionalInformation({ ...phones, username: alias }, { successCallback: close }))
  }

  const changePassword = (values: PasswordValues) => {
    // The field names of the form are mapped to the positional arguments here; their order is
    // current, new, repeated.
    const { password, new_password: next, repeat_new_password: confirmation } = values
    void dispatch(auth.changePassword(password, next, confirmation, { successCallback: close }))
  }

  // Only a number that the backend knows already can be replaced by way of a code.
  const asksForCode = contactData.phone.validation.enabled && phoneId !== undefined
  const changePhone = ({ phoneNumber: number }: PhoneValues) => {
    // Success leads on to the code dialog instead of closing, which keeps the typed number in the
    // form's state for that dialog to show.
    if (asksForCode) {
      const successCallback = () => setModalStatus(modalOptionsStatus.validatePhone)
      const phone = { number, prefix: phonePrefix }
      void dispatch(auth.validateAndUpdatePhone(phoneId, phone, { successCallback }))
      return
    }
    // Without a code the number is saved at once, and without the prefix; success closes the
    // dialog.
    const changes = { additional_information: { phones: [{ number }] } }
    void dispatch(auth.editAdditionalInformation(changes, { successCallback: close }))
  }

  // The user is fetched again before the dialog closes, so the list behind it is up to date by
  // then. Closing destroys the forms, but `shownPhone` was captured at render, so the message can
  // still name the typed number.
  const finishPhoneChange = async () => {
    await dispatch(auth.getUser())
    close()
    dispatch(
      statusModal.show({
        title: t('ContactData:verifyPhoneUpdateSuccessTitle'),
        message: t('ContactData:verifyPhoneUpdateSuccessBody', { phone: `${phonePrefix} ${shownPhone}` }),
        statusType: 'success',
      }),
    )
  }
  const validatePhone = ({ code }: CodeValues) => {
    // The code is checked against the id of the phone, so without an id no request goes out.
    if (phoneId === undefined) return
    const successCallback = () => void finishPhoneChange()
    void dispatch(auth.verifyPhoneUpdate(code, phoneId, { successCallback }))
  }

  // The warning has no `failure`, since its button sends no request.
  return {
    deleteUser: {
      failure: 'deleteUserError',
      title: t('Profile:deleteUser'),
      body: deleteUserLabel,
      acceptButton: {
        colorTheme: contactData.acceptButtonColorTheme,
        text: t('Profile:delete'),
        onPress: () => void deleteUser(),
      },
    },
    editAlias: {
      failure: 'additionalInformationError',
      title: t('ContactData:editAlias'),
      body: <ChangeAlias initialValues={{ alias: user.username }} onSubmit={changeAlias} />,
      acceptButton: accept(t('Base:save'), CHANGE_ALIAS),
    },
    changePassword: {
      failure: 'changePasswordError',
      title: t('ContactData:editPassword'),
      subtitle: t('ContactData:editPasswordInfo'),
      body: <ChangePassword onSubmit={changePassword} />,
      acceptButton: accept(t('ContactData:save'), CHANGE_PASSWORD),
    },
    phoneChangeWarning: {
      title: t('ContactData:phoneChangeWarningTitle'),
      subtitle: t('ContactData:phoneChangeWarningSubtitle'),
      hideCloseButton: true,
      imageComponent: <PhoneChangeWarningBanner />,
      imageStyles: styles.picture,
      acceptButton: {
        colorTheme: 'primary',
        text: t('ContactData:phoneChangeWarningAction'),
        // Replaces this dialog by the next one without passing through the closed state.
        onPress: () => setModalStatus(modalOptionsStatus.editPhone),
      },
      cancelButton: { text: t('Base:back') },
    },
    editPhone: {
      failure: asksForCode ? 'validateAndUpdatePhoneError' : 'additionalInformationError',
      title: t('ContactData:editPhone'),
      subtitle: t('ContactData:editPhoneInfo'),
      body: <ChangePhone initialValues={{ phoneNumber: user.phone }} onSubmit={changePhone} />,
      acceptButton: accept(asksForCode ? t('ContactData:sendCode') : t('Base:save'), CHANGE_PHONE),
    },
    validatePhone: {
      failure: 'verifyPhoneUpdateError',
      title: t('ContactData:validatePhoneTitle'),
      subtitle: t('ContactData:validatePhoneSubtitle', {
        phone: `${phonePrefix}${NO_BREAK_SPACE}${shownPhone}`,
      }),
      body: <ValidatePhone resend={resend} onSubmit={validatePhone} />,
      acceptButton: accept(t('ContactData:submitPhoneValidationButton'), USER_DATA_VALIDATE_PHONE),
    },
  }
}

/**
 * The same height as the banner's own area, with no padding around it.
 */
const styles = StyleSheet.create({ picture: { height: 120, padding: 0 } })
