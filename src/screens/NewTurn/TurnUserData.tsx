/*
 * Asks for the contact data of the appointment in a redux-form. `contactKeys` decides which fields
 * appear, and `ContactField` draws each one as editable or fixed. The button submits the form by
 * its name, and the parent answers by setting `isSubmitted`, which turns the fields into text to
 * read. `onEdit` asks the parent to open them again.
 */
import { useState } from 'react'
import { Keyboard, StyleSheet, View } from 'react-native'
import { type InjectedFormProps, reduxForm, submit } from 'redux-form'

import { accountNormalizer } from '@app/components/accounts/association/inputFields'
import { documentOptions, toDocumentOption } from '@app/components/auth/documentTypes'
import { PhoneField, SelectField, TextField } from '@app/components/forms/fields'
import { FormField } from '@app/components/forms/FormField'
import { QVSELECT_DEFAULT_PROPS } from '@app/components/selectProps'
import { UtilityConfiguration } from '@app/config'
import { t } from '@app/i18n'
import type { TurnContact } from '@app/services/turnsService'
import { useAppDispatch } from '@app/store/hooks'
import { normalizeDocumentNumber, removeWhitespaces } from '@common/normalizers'
import { QVButton, QVLabel, QVTextInput } from '@kit'

import { type ContactKey, contactKeys, contactRules, isKeyRequired, isLocked } from './contact'

const CLIENT_NUMBER_LENGTH = 10
/**
 * Made once for the module, so the field gets the same function at each drawing.
 */
const documentNormalizer = normalizeDocumentNumber(undefined, 'documentType')
/**
 * Takes `version` out, so that spreading the rest into the select doesn't set it.
 */
const { version: _version, ...selectTexts } = QVSELECT_DEFAULT_PROPS
const phone = UtilityConfiguration.fields.phone

/** A customer may have a document of a type that the tenant no longer offers. */
const typeOptionsWith = (type?: string) =>
  !type || documentOptions.some(({ value }) => value === type)
    ? documentOptions
    : [...documentOptions, toDocumentOption(type)]

/**
 * One shared array, because redux-form registers a field again when its `validate` prop changes,
 * and a new `[]` at each drawing would be a change.
 */
const UNCHECKED: [] = []

/**
 * `known` is the data that the form started with, not what is typed now.
 */
type FieldProps = { field: ContactKey; known: TurnContact; isSubmitted: boolean }

function ContactField({ field, isSubmitted, known }: FieldProps) {
  const locked = isLocked(field, known)
  // Two reasons to be fixed: a submitted field opens again through `onEdit`, a locked one doesn't.
  const readOnly = isSubmitted || locked
  // A locked field has no rules, since a value that the customer can't change must not block the
  // form. A submitted one keeps its rules and only loses the required mark.
  const common = {
    name: field,
    required: isKeyRequired(field) && !readOnly,
    validate: locked ? UNCHECKED : contactRules[field],
  }
  switch (field) {
    // The type the customer already has is added to the choices if it isn't among them; otherwise
    // the select would have no option for its own value.
    case 'documentType':
      // A closed list of choices would look unlike the other fixed values.
      return readOnly ? (
        <FormField
          name={field}
          draw={({ value }) => (
            <QVTextInput
              readOnly
              title={t('Forms:documentType')}
              value={value && toDocumentOption(value).label}
              version="V1"
            />
          )}
        />
      ) : (
        <SelectField
          {...selectTexts}
          {...common}
          clearable={false}
          options={typeOptionsWith(known.documentType)}
          title={t('Forms:documentType')}
        />
      )
    case 'documentNumber':
      return (
        <TextField
          {...common}
          normalize={documentNormalizer}
          readOnly={readOnly}
          title={t('Turns:documentNumber')}
          type="numeric"
        />
      )
    // `required` stands after the spread and so replaces the common one: the phone is marked
    // whenever it can be edited, whatever `isKeyRequired` says.
    case 'phoneNumber':
      return (
        <PhoneField
          {...common}
          required={!readOnly}
          maxLength={phone.maxLength}
          readOnly={readOnly}
          title={t('Turns:phone')}
        />
      )
    case 'email':
      return (
        <TextField
          {...common}
          normalize={removeWhitespaces}
          readOnly={readOnly}
          title={t('Turns:email')}
          type="email"
        />
      )
    // The length limits what can be typed; whether the number is valid is left to `contactRules`.
    case 'clientNumber':
      return (
        <TextField
          {...common}
          maxLength={CLIENT_NUMBER_LENGTH}
          normalize={accountNormalizer}
          readOnly={readOnly}
          title={t('Turns:clientNumber')}
        />
      )
  }
}

/**
 * Names the form for both `reduxForm` and `submit`. The two must agree, or the button would submit
 * another form.
 */
const TURN_USER_DATA = 'TurnUserData'

type Props = { isSubmitted: boolean; onEdit: () => void }

/** Whom the appointment is for. Once given, it stays to be read, and can be opened again. */
export const TurnUserData = reduxForm<TurnContact, Props>({ form: TURN_USER_DATA })(
  function TurnUserDataView({
    initialValues,
    isSubmitted,
    onEdit,
  }: Props & InjectedFormProps<TurnContact, Props>) {
    const dispatch = useAppDispatch()
    // Keeps the first `initialValues`. Should the parent later pass others, such as the data just
    // given, the locked fields stay the same ones.
    const [known] = useState(initialValues)
    return (
      <View style={styles.section}>
        <View style={styles.header}>
          <QVLabel accessibilityRole="header" variant="subtitle1" weight="medium">
            {t('Turns:contactData')}
          </QVLabel>
          {isSubmitted ? (
            <QVButton Icon="IconPencil" size="small" variant="semitransparent" onPress={onEdit}>
              {t('Turns:editFields')}
            </QVButton>
          ) : null}
        </View>
        {contactKeys.length === 0 ? <QVLabel>{t('Forms:noResults')}</QVLabel> : null}
        {contactKeys.map((key) => (
          <ContactField key={key} field={key} known={known} isSubmitted={isSubmitted} />
        ))}
        {isSubmitted ? null : (
          <QVButton
            colorTheme="primary"
            size="large"
            style={{ root: styles.next }}
            onPress={() => {
              Keyboard.dismiss()
              // Runs the `onSubmit` that the parent passes to the form, and only if the fields
              // pass their rules.
              dispatch(submit(TURN_USER_DATA))
            }}
          >
            {t('Turns:next')}
          </QVButton>
        )}
      </View>
    )
  },
)

/**
 * The header's least height of 32 keeps the fields from jumping much when the edit button comes
 * and goes.
 */
const styles = StyleSheet.create({
  section: { gap: 16 },
  header: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', minHeight: 32 },
  next: { alignSelf: 'flex-end' },
})
