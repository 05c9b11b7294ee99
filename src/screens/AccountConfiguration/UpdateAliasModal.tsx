/*
 * Asks for an account's alias in a modal around a form with one field. The accept button stands
 * outside that form, so it submits by dispatching `submit` with the form's name, as the keyboard's
 * done key does; redux-form then calls `onSubmit` with the values. Saving, closing and the error
 * are left to the parent.
 */
import { Keyboard, View } from 'react-native'
import { reduxForm, submit } from 'redux-form'

import { TextField } from '@app/components/forms/fields'
import { t } from '@app/i18n'
import { TEST_IDS } from '@app/navigation/testIds'
import { useAppDispatch } from '@app/store/hooks'
import { onlyLettersNumbersAndSpaces } from '@common/normalizers'
import { QVLabel, QVModal } from '@kit'

/**
 * Ties `submit` to the form: both must use the same name.
 */
const UPDATE_ALIAS = 'updateAlias'
const MAX_LENGTH = 50

export type AliasValues = { alias?: string }

const AliasForm = reduxForm<AliasValues>({ form: UPDATE_ALIAS })(function AliasForm() {
  const dispatch = useAppDispatch()
  return (
    <View style={{ paddingBottom: 16 }}>
      <TextField
        dataTestId={TEST_IDS.AccountConfiguration.updateAliasModal.input}
        maxLength={MAX_LENGTH}
        name="alias"
        normalize={onlyLettersNumbersAndSpaces}
        onSubmitEditing={() => dispatch(submit(UPDATE_ALIAS))}
        returnKeyType="done"
        title={t('AccountConfiguration:aliasPlaceholder')}
      />
    </View>
  )
})

type Props = {
  alias?: string | null
  /** Why it couldn't be saved. */
  error?: string
  isSaving: boolean
  visible: boolean
  onCloseModal: () => void
  onSubmit: (values: AliasValues) => void
}

/** The customer's own name for an account. It starts from the stored one each time. */
export function UpdateAliasModal({ alias, error, isSaving, visible, onCloseModal, onSubmit }: Props) {
  const dispatch = useAppDispatch()
  const save = () => {
    Keyboard.dismiss()
    dispatch(submit(UPDATE_ALIAS))
  }

  // `initialValues` are taken when the form mounts, as `enableReinitialize` isn't set, so a fresh
  // start needs a fresh mount. An alias of `null` becomes `undefined`, a field without a value.
  return (
    <QVModal
      acceptButton={{ text: t('AccountConfiguration:acceptAlias'), onPress: save, disabled: isSaving }}
      cancelButton={{ text: t('App:cancel'), onPress: onCloseModal }}
      onRequestClose={onCloseModal}
      title={t('AccountConfiguration:alias')}
      visible={visible}
    >
      <AliasForm initialValues={{ alias: alias ?? undefined }} onSubmit={onSubmit} />
      {error ? (
        <QVLabel accessibilityRole="alert" colorTheme="error" style={{ paddingBottom: 16 }}>
          {error}
        </QVLabel>
      ) : null}
    </QVModal>
  )
}
