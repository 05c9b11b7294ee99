import { SelectField, TextField } from '@app/components/forms/fields'
import { UtilityConfiguration } from '@app/config'
import { t, translate } from '@app/i18n'
import { toCamel } from '@common/collections'
import { normalizeDocumentNumber } from '@common/normalizers'
import { documentValidation, type Validator } from '@common/validators'

import { DniField } from './fields'
import { isRequired } from './rules'

const { optionTypes } = UtilityConfiguration.auth.signUp.fields.documentType

export const toTypeOption = (type: string) => ({
  label: translate(`UserDataForm:${toCamel(type)}`, type.toUpperCase()),
  value: type,
})
export const typeOptions = optionTypes.map((type) =>
  typeof type === 'string' ? toTypeOption(type) : { label: type.name, value: type.value },
)

const TYPE = 'documentType'
const numberNormalizer = normalizeDocumentNumber(undefined, TYPE)
const numberRules: Validator[] = [...isRequired, documentValidation(undefined, undefined, TYPE)]

type Props = { canChooseType: boolean; readOnly?: boolean; title?: string }

/** A document: the number of a DNI, or of the type that the customer picks. */
export function DocumentFields({ canChooseType, readOnly = false, title }: Props) {
  if (!canChooseType) return <DniField readOnly={readOnly} title={title} />
  return (
    <>
      <SelectField
        clearable={false}
        disabled={readOnly}
        name={TYPE}
        options={typeOptions}
        required
        title={t('Forms:documentType')}
        validate={isRequired}
      />
      <TextField
        name="documentNumber"
        normalize={numberNormalizer}
        readOnly={readOnly}
        required
        title={title ?? t('Forms:documentNumber')}
        validate={numberRules}
      />
    </>
  )
}
