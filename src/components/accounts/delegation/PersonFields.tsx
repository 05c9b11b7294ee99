/*
 * Draws the inputs that describe a person, for use inside a redux-form whose values have the shape
 * of `PersonValues`. Text is normalized as it is typed and then checked by the rules built here at
 * load. Two of the choices are conditional: relationship depends on the caller, and profile on the
 * tenant. `formatValues` fills either gap from each account's own record.
 */
import { StyleSheet, View } from 'react-native'

import { relationshipOptions } from '@app/components/accounts/association/details'
import { profileOptions } from '@app/components/accounts/profiles'
import { isRequired } from '@app/components/auth/rules'
import { PhoneField, SelectField, TextField } from '@app/components/forms/fields'
import { QVSELECT_DEFAULT_PROPS } from '@app/components/selectProps'
import { UtilityConfiguration } from '@app/config'
import { MAX_DNI_LENGTH, MIN_DNI_LENGTH } from '@app/config/constants'
import { t } from '@app/i18n'
import { normalizeDni, normalizeTextInput, removeWhitespaces } from '@common/normalizers'
import { email, lengthEquals, maxLength, minLength } from '@common/validators'

import { usesAccountData } from './request'

const { auth, fields } = UtilityConfiguration
/**
 * The position serves as the id, starting at "0"; the form's choice is about `value`.
 */
const genders = auth.genderOptions.map(({ name, value }, index) => ({
  id: String(index),
  label: name,
  value,
}))

const atLeast = (length: number) => minLength(length, t('UserDataForm:minCharacters', { minLength: length }))

/**
 * Used for both the limit and its message, so that the two can't drift apart.
 */
const NAME_LENGTH = 255
/**
 * Built once, outside the component, so that each render hands the fields the same validators.
 * Lists made anew while rendering would look changed to redux-form each time.
 */
const rules = {
  name: [
    ...isRequired,
    atLeast(2),
    maxLength(NAME_LENGTH, t('UserDataForm:maxCharacters', { maxLength: NAME_LENGTH })),
  ],
  email: [...isRequired, email(t('Forms:wrongEmailFormat'))],
  document: [...isRequired, atLeast(MIN_DNI_LENGTH)],
  phone: [...isRequired, lengthEquals(fields.phone.maxLength, t('Forms:wrongField'), true)],
}
/**
 * Kept outside the component as well, so that a render doesn't build new functions.
 */
const normalizeName = normalizeTextInput()
const normalizeDocument = normalizeDni()

/** Who is to act on the customer's accounts, and as what. */
export const PersonFields = ({ withRelationship = true }: { withRelationship?: boolean }) => (
  <View style={styles.fields}>
    <TextField
      autoCapitalize="words"
      name="first_name"
      normalize={normalizeName}
      required
      title={t('UserDelegation:name')}
      validate={rules.name}
    />
    <TextField
      name="email"
      normalize={removeWhitespaces}
      required
      title={t('UserDelegation:email')}
      type="email"
      validate={rules.email}
    />
    <TextField
      maxLength={MAX_DNI_LENGTH}
      name="document_number"
      normalize={normalizeDocument}
      required
      title={t('UserDelegation:dni')}
      type="numeric"
      validate={rules.document}
    />
    <PhoneField name="phone" required title={t('UserDelegation:phone')} validate={rules.phone} />
    <Choice name="gender" options={genders} title={t('UserDelegation:gender')} />
    {withRelationship ? (
      <Choice name="relationship" options={relationshipOptions} title={t('UserDelegation:relationship')} />
    ) : null}
    {usesAccountData ? null : (
      <Choice name="profile" options={profileOptions} title={t('UserDelegation:profile')} />
    )}
  </View>
)

/**
 * Leaves out `clearable`, `required` and `validate`, because `Choice` settles those itself.
 */
type ChoiceProps = {
  name: string
  title: string
  options: readonly { id: string; label: string; value: string }[]
}

/**
 * The order of the props matters: the shared defaults come first, the caller's props override
 * them, and the last three override both. A choice can thus be changed but not emptied once made.
 */
const Choice = (props: ChoiceProps) => (
  <SelectField {...QVSELECT_DEFAULT_PROPS} {...props} clearable={false} required validate={isRequired} />
)

const styles = StyleSheet.create({ fields: { gap: 20 } })
