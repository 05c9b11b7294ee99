/*
 * Shows a dialog with two address fields and hands their values to the caller once both pass
 * validation. The accept button lies outside the form, so it submits by dispatching the form's
 * name, just as the keyboard's done key does in the second field. The values live in the redux
 * store under that one name and are destroyed when the dialog is hidden or unmounted, so two
 * dialogs open at once would share them.
 */
import { useEffect, useRef } from 'react'
import { Keyboard, StyleSheet, View } from 'react-native'
import { destroy, type InjectedFormProps, reduxForm, submit } from 'redux-form'

import { TextField } from '@app/components/forms/fields'
import { t } from '@app/i18n'
import { useAppDispatch } from '@app/store/hooks'
import { normalizeAll, normalizeLowerCase, removeWhitespaces } from '@common/normalizers'
import { email, required, sameValue, type Validator } from '@common/validators'
import { QVLabel, QVModal } from '@kit'
import type { InputFieldHandle } from '@kit/QVBaseInputField'

const EMAIL_FORM = 'emailForm'

export type EmailValues = { email: string; confirmationEmail: string }

/**
 * Built once, outside the components: redux-form registers a field again when its validators
 * change identity, which functions made during render would do each time.
 */
const addressRules: Validator[] = [required(t('Forms:requiredField')), email(t('Forms:invalidFormat'))]
/**
 * The value is compared with the field named email, so renaming that field means changing this
 * too.
 */
const confirmationRules: Validator[] = [
  ...addressRules,
  sameValue('email', t('Forms:emailConfirmationFailure')),
]
/**
 * Applied to both fields, so a capital letter or a space typed in just one of them doesn't make
 * the addresses differ.
 */
const normalizeAddress = normalizeAll([normalizeLowerCase, removeWhitespaces])

type FormProps = { dataTestId: string }

/**
 * With destroyOnUnmount off, redux-form keeps the values when the fields unmount; EmailModal has
 * to clear them itself.
 */
const EmailForm = reduxForm<EmailValues, FormProps>({ destroyOnUnmount: false, form: EMAIL_FORM })(
  function EmailForm({ dataTestId }: FormProps & InjectedFormProps<EmailValues, FormProps>) {
    const dispatch = useAppDispatch()
    // Lets the keyboard's next key in the first field move the focus to the second.
    const confirmation = useRef<InputFieldHandle>(null)
    const field = { normalize: normalizeAddress, type: 'email' } as const

    return (
      <View style={styles.fields}>
        <TextField
          {...field}
          blurOnSubmit={false}
          dataTestId={`${dataTestId}.email.input`}
          name="email"
          onSubmitEditing={() => confirmation.current?.focus()}
          returnKeyType="next"
          title={t('ManageEbilling:email')}
          validate={addressRules}
        />
        <TextField
          {...field}
          dataTestId={`${dataTestId}.confirmationEmail.input`}
          inputRef={confirmation}
          name="confirmationEmail"
          onSubmitEditing={() => dispatch(submit(EMAIL_FORM))}
          returnKeyType="done"
          title={t('ManageEbilling:confirmationEmail')}
          validate={confirmationRules}
        />
      </View>
    )
  },
)

type Props = {
  title: string
  visible: boolean
  loading?: boolean
  /** Why the address wasn't taken. */
  refusal?: string
  /** The address that is being changed; empty for a new one. */
  initialEmail?: string
  /**
   * Called only with values that pass the rules. The dialog doesn't close itself afterwards; the
   * caller does that through visible.
   */
  onSubmit: (values: EmailValues) => void
  onClose: () => void
  dataTestId: string
}

/** Asks for an address twice, so that no bill goes astray over a typing error. */
export function EmailModal({
  title,
  visible,
  loading = false,
  refusal,
  initialEmail = '',
  onSubmit,
  onClose,
  dataTestId,
}: Props) {
  const dispatch = useAppDispatch()

  // The form outlives its view: while the dialog waits, it shows none.
  useEffect(() => (visible ? () => void dispatch(destroy(EMAIL_FORM)) : undefined), [dispatch, visible])

  return (
    <QVModal
      acceptButton={{
        text: t('ManageEbilling:accept'),
        onPress: () => {
          Keyboard.dismiss()
          // This only starts the submission: if a rule fails, onSubmit isn't called.
          dispatch(submit(EMAIL_FORM))
        },
      }}
      cancelButton={{
        text: t('ManageEbilling:cancel'),
        onPress: () => {
          Keyboard.dismiss()
          // The typed values aren't cleared here; that happens once the caller sets visible to
          // false.
          onClose()
        },
      }}
      loading={loading}
      modalStyles={{ innerContainer: styles.card }}
      onRequestClose={onClose}
      title={title}
      visible={visible}
    >
      <EmailForm
        dataTestId={dataTestId}
        initialValues={{ email: initialEmail, confirmationEmail: '' }}
        onSubmit={onSubmit}
      />
      {refusal ? (
        <QVLabel accessibilityRole="alert" colorTheme="error" style={styles.refusal}>
          {refusal}
        </QVLabel>
      ) : null}
    </QVModal>
  )
}

const styles = StyleSheet.create({
  card: { borderRadius: 5 },
  fields: { gap: 32, paddingTop: 8, paddingBottom: 16 },
  refusal: { paddingBottom: 16 },
})
