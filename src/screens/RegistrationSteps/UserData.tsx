/*
 * Asks for the customer's data during the sign-up and shows what is settled already as plain text.
 * The parent's initial values say what is known, and the identification in the store says what was
 * requested. Together they give the locks: a locked value goes to the summary and an open one gets
 * an input. The values outlive the view, since destroyOnUnmount is off, and new initial values
 * from the parent are taken over.
 */
import { getFormInitialValues, reduxForm } from 'redux-form'

import { QVLabel } from '@kit'
import { QVDataCategory } from '@kit/QVDataCategory'

import { AuthFrame } from '@app/components/auth/AuthFrame'
import { DocumentFields } from '@app/components/auth/DocumentFields'
import { EmailField } from '@app/components/auth/fields'
import { isRequired, phoneRules, sameEmailRules, taxIdRules } from '@app/components/auth/rules'
import { SubmitButton } from '@app/components/auth/SubmitButton'
import { CheckField, PhoneField, SelectField, TaxIdField } from '@app/components/forms/fields'
import { UtilityConfiguration } from '@app/config'
import { t } from '@app/i18n'
import { USER_DATA_FORM } from '@app/store/auth/steps'
import { useAppSelector } from '@app/store/hooks'

import type { UserDataValues } from './steps'

const { genderOptions, signUp } = UtilityConfiguration.auth
const genders = genderOptions.map(({ name, value }) => ({ label: name, value }))

/** Who the customer is. What is known already can't be changed here. */
export const UserData = reduxForm<UserDataValues>({
  form: USER_DATA_FORM,
  destroyOnUnmount: false,
  enableReinitialize: true,
})(function UserDataView() {
  const identification = useAppSelector((state) => state.auth.userIdentification)
  const shouldRequestCUIL = useAppSelector((state) => state.auth.shouldRequestCUIL)
  // Without this address the terms are not drawn, even if the sign-up is set to ask for them, and
  // so they are not required either.
  const termsUrl = useAppSelector((state) => state.utility.configuration.terms_and_conditions_url)
  // The locks follow the initial values, not the typed ones: otherwise a field would turn into
  // plain text at its first character. The empty object covers a form that has no initial values
  // yet.
  const known: UserDataValues = useAppSelector((state) => getFormInitialValues(USER_DATA_FORM)(state)) ?? {}

  // A tax id that is already known is asked for as well, even if the store doesn't demand it. This
  // also tightens the locks below: a known phone stays editable when request_phone is true, but is
  // locked once asksTaxId is true.
  const asksTaxId = shouldRequestCUIL || Boolean(known.cuil_number)
  // An empty field is never locked: nobody could get past it.
  const isLocked = (isAsked: boolean | undefined, value: string | undefined) =>
    Boolean(value) && (asksTaxId || !isAsked)
  // The e-mail is locked whenever it is known, whatever was requested. Gender is locked only if
  // the sign-up asks for it; if not, it appears neither in the summary nor as an input.
  const locks = {
    document: isLocked(identification?.request_document, known.documentNumber),
    gender: signUp.requestGender && isLocked(identification?.request_gender, known.gender),
    email: Boolean(known.email),
    phone: isLocked(identification?.request_phone, known.phone),
  }
  // Every entry is either false or a title with its data, and the filter drops strictly false. A
  // lock must therefore be a real boolean, as undefined would get through. The stored gender is a
  // value, so its label is looked up among the options.
  const answers = [
    // The tax id holds the document.
    locks.document && !asksTaxId && { title: t('UserDataForm:docNumber'), Data: known.documentNumber },
    locks.gender && {
      title: t('UserDataForm:gender'),
      Data: genders.find(({ value }) => value === known.gender)?.label,
    },
    locks.email && { title: t('UserDataForm:email'), Data: known.email },
    locks.phone && { title: t('UserDataForm:celPhone'), Data: known.phone },
  ].filter((answer) => answer !== false)

  return (
    <AuthFrame
      footer={<SubmitButton alwaysEnabled form={USER_DATA_FORM} label={t('UserDataForm:submitMessage')} />}
      title={t('UserDataForm:formTitle')}
    >
      {answers.length > 0 ? (
        <QVDataCategory
          area
          elements={answers.map((answer) => ({ ...answer, key: answer.title, paddingVertical: 'small' }))}
        />
      ) : null}
      {locks.document ? null : (
        <DocumentFields canChooseType={signUp.canChooseDocumentType} title={t('UserDataForm:docNumber')} />
      )}
      {asksTaxId ? (
        <>
          <QVLabel weight="medium">{t('UserDataForm:cuilPlaceholder')}</QVLabel>
          <TaxIdField editableDocument={false} name="cuil_number" title="CUIL" validate={taxIdRules} />
        </>
      ) : null}
      {signUp.requestGender && !locks.gender ? (
        <SelectField
          clearable={false}
          name="gender"
          options={genders}
          required
          title={t('UserDataForm:gender')}
          validate={isRequired}
        />
      ) : null}
      {locks.email ? null : <EmailField title={t('UserDataForm:email')} />}
      {signUp.fields.emailConfirmation.enabled ? (
        <EmailField
          name="emailConfirmation"
          title={t('UserDataForm:emailConfirmation')}
          validate={sameEmailRules}
        />
      ) : null}
      {locks.phone ? null : (
        <PhoneField name="phone" required title={t('UserDataForm:celPhone')} validate={phoneRules} />
      )}
      {signUp.termsAndConditions && termsUrl ? (
        <CheckField
          name="terms"
          required
          title={t('EInvoiceAdherence:termsAndConditions', { termsAndConditions: termsUrl })}
          validate={isRequired}
          withMarkdown
        />
      ) : null}
    </AuthFrame>
  )
})
