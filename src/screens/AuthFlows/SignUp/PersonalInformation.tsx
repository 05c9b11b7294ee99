/*
 * Builds the personal data form from configuration: a table maps field names to views, the enabled
 * or explicitly asked ones are picked, custom fields are added, and all are sorted by their
 * configured order. When the tax id is still missing, the usual fields become read-only and its
 * field appears under the document. Values survive a change of step because the form isn't
 * destroyed on unmount, so the sign-up clears it when it closes. New initial values from the
 * parent reinitialise the form.
 */
import { Fragment, type ReactElement } from 'react'
import { StyleSheet, View } from 'react-native'
import { getFormValues, reduxForm } from 'redux-form'

import { QVLabel } from '@kit'

import { DocumentFields } from '@app/components/auth/DocumentFields'
import { defaultOptions, documentOptions } from '@app/components/auth/documentTypes'
import { EmailField } from '@app/components/auth/fields'
import { isRequired, phoneRules, taxIdRules } from '@app/components/auth/rules'
import { CheckField, PhoneField, SelectField, TaxIdField, TextField } from '@app/components/forms/fields'
import { ServerFields } from '@app/components/serverForm/ServerFields'
import { UtilityConfiguration } from '@app/config'
import { SIGNUP_PERSONAL_INFO } from '@app/config/constants'
import { t } from '@app/i18n'
import { useAppSelector } from '@app/store/hooks'

import { customFields } from './customFields'
import { nameNormalizer, nameRules, secondaryDocumentNormalizer } from './names'
import type { PersonalData } from './personalData'

/**
 * Taken from the configuration's keys, so a field asked for by the parent always has an entry with
 * an order there.
 */
export type FieldName = keyof typeof UtilityConfiguration.auth.signUp.fields
type Props = {
  /** The document alone didn't identify the customer: only the tax id is still asked for. */
  asksTaxId: boolean
  /** What can't go unasked, as nobody has told it yet. */
  asked: readonly FieldName[]
}

/**
 * These settings and the lists made of them are fixed when the module loads, not at each render.
 */
const { signUp, genderOptions } = UtilityConfiguration.auth
const { normalizers } = UtilityConfiguration.base.parameters
const choosesType = signUp.fields.documentType.enabled
/**
 * Drops the non_binary option unless the configuration allows it, and turns the rest into the
 * label and value pairs that the select takes.
 */
const genders = genderOptions
  .filter(({ value }) => value !== 'non_binary' || signUp.withNonBinary)
  .map(({ name, value }) => ({ label: name, value }))

const Hint = ({ children }: { children: string }) => (
  <QVLabel colorTheme="gray" shade="04" variant="small" weight="medium">
    {children}
  </QVLabel>
)

/** Who the customer is: the fields that the configuration switches on, in its order. */
export const PersonalInformation = reduxForm<PersonalData, Props>({
  form: SIGNUP_PERSONAL_INFO,
  destroyOnUnmount: false,
  enableReinitialize: true,
})(function PersonalInformationView({ asksTaxId, asked }) {
  const termsUrl = useAppSelector((state) => state.utility.configuration.terms_and_conditions_url)
  // Undefined until the form has values. The custom fields receive the whole set, not just their
  // own.
  const values = useAppSelector((state) => getFormValues(SIGNUP_PERSONAL_INFO)(state)) as
    | PersonalData
    | undefined

  // What the first and last name have in common. They lock with the other fields once just the tax
  // id is wanted.
  const name = {
    autoCapitalize: normalizers.name.upperCase ? 'characters' : 'none',
    readOnly: asksTaxId,
    required: true,
    normalize: nameNormalizer,
    validate: nameRules,
  } as const
  // The entries are functions, so a field that is hidden never has its element built. Their
  // sequence here matters only for fields with equal order, as the sort is stable.
  const views: Partial<Record<FieldName, () => ReactElement>> = {
    // Its number follows it at once, as they are one question.
    documentNumber: () => (
      <DocumentFields
        canChooseType={choosesType}
        options={choosesType ? documentOptions : defaultOptions}
        readOnly={asksTaxId}
      />
    ),
    documentNumberDescription: () => <Hint>{t('SignUp:newFlowPersonalInformationDocumentDescription')}</Hint>,
    secondaryDocumentNumber: () => (
      <TextField
        name="secondary_document_number"
        normalize={secondaryDocumentNormalizer}
        readOnly={asksTaxId}
        required
        title={t('Forms:secondaryDocumentNumber')}
        validate={isRequired}
      />
    ),
    gender: () => (
      <SelectField
        clearable={false}
        disabled={asksTaxId}
        name="gender"
        options={genders}
        required
        title={t('UserDataForm:gender')}
        validate={isRequired}
      />
    ),
    // Editable only if the parent asks for the e-mail and the tax id isn't what is missing;
    // otherwise it shows the known address.
    email: () => <EmailField readOnly={asksTaxId || !asked.includes('email')} />,
    firstName: () => <TextField {...name} name="first_name" title={t('SignUp:name')} />,
    lastName: () => <TextField {...name} name="last_name" title={t('SignUp:lastName')} />,
    phone: () => (
      <PhoneField
        name="phone"
        readOnly={asksTaxId}
        required
        title={t('PhoneInput:phoneNumber')}
        validate={phoneRules}
      />
    ),
    phoneDescription: () => <Hint>{t('SignUp:newFlowPersonalInformationPhoneDescription')}</Hint>,
    notifications: () => (
      <CheckField name="enable_notifications" title={t('SignUp:newFlowPersonalInformationNotifications')} />
    ),
    termsAndConditions: () => (
      <CheckField
        name="terms"
        required
        title={t('SignUp:termsAndConditions', { termsUrl })}
        validate={isRequired}
        withMarkdown
      />
    ),
    privacyPolicy: () => (
      <CheckField
        name="privacy_policy"
        required
        title={t('SignUp:privacyPolicy')}
        validate={isRequired}
        withMarkdown
      />
    ),
  }

  // Being asked for outweighs the configuration: a disabled phone field still appears when asked
  // contains phone.
  const isShown = (field: FieldName) => signUp.fields[field].enabled || asked.includes(field)
  const usual = (Object.keys(views) as FieldName[]).filter(isShown).map((field) => ({
    key: field as string,
    order: signUp.fields[field].order,
    view: views[field]?.(),
  }))
  // A custom field without an order counts as 0, which puts it ahead of every field with a
  // positive one. The fields go one by one into ServerFields so that each can take its own place
  // among the usual ones.
  const custom = customFields.map((field) => ({
    key: field.key,
    order: field.order ?? 0,
    view: <ServerFields allFields={customFields} disabled={asksTaxId} fields={[field]} values={values} />,
  }))
  // Usual fields with orders 1 and 3 and custom ones with 2 and none come out as 0, 1, 2, 3, the
  // custom one without an order first. On a tie the usual field precedes the custom one, since it
  // comes first in the joined list.
  const shown = [...usual, ...custom].sort((one, other) => one.order - other.order)

  // The tax id has no order of its own: it is tied to the document's key and so follows that field
  // wherever the configuration puts it.
  return (
    <View style={styles.fields}>
      {shown.map(({ key, view }) => (
        <Fragment key={key}>
          {view}
          {key === 'documentNumber' && asksTaxId ? (
            <TaxIdField
              editableDocument={false}
              name="cuil_number"
              title={t('UserDataForm:cuilPlaceholder')}
              validate={taxIdRules}
            />
          ) : null}
        </Fragment>
      ))}
    </View>
  )
})

const styles = StyleSheet.create({ fields: { gap: 24 } })
