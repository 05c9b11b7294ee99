/*
 * Draws the fields for an identity document. `DocumentFields` picks between the plain DNI field
 * and a general number field, with a list of types above it where there is a choice. The form's
 * `documentType` links the two: `formValues` passes it to `NumberField` for the look of the input,
 * while the rules from `rulesAmong` read it from all the form's values each time they run. When
 * the type changes, `NumberInput` empties the number.
 */
import { useEffect, useMemo, useRef } from 'react'
import { formValues } from 'redux-form'

import { SelectField } from '@app/components/forms/fields'
import { type Binding, FormField } from '@app/components/forms/FormField'
import { UtilityConfiguration } from '@app/config'
import { t } from '@app/i18n'
import { TEST_IDS } from '@app/navigation/testIds'
import { DocumentType } from '@common/documents'
import { type AllValues, normalizeDocumentNumber, type Normalizer } from '@common/normalizers'
import { documentValidation, type Validator } from '@common/validators'
import { QVTextInput } from '@kit'

import { type DocumentOption, documentOptions } from './documentTypes'
import { DniField } from './fields'
import { isRequired } from './rules'

const TYPE = 'documentType'
const { validateIdCard } = UtilityConfiguration.auth.signUp.fields.documentNumber

const normalizeByType = normalizeDocumentNumber(undefined, TYPE)
/**
 * Configured checks replace the general one and aren't added to it. They serve types that bring no
 * `validate` of their own.
 */
const checksByType =
  validateIdCard.length > 0 ? validateIdCard : [documentValidation(undefined, undefined, TYPE)]

/**
 * Stops at the first error: once there is one, `??` skips the remaining checks. An empty or false
 * result counts as no error.
 */
const firstError = (checks: readonly Validator[], value: unknown, allValues?: AllValues) =>
  checks.reduce<string | undefined>(
    (error, check) => error ?? (check(value, allValues) || undefined),
    undefined,
  )

/** One list for all types: a form registers a field anew with every other one. */
const rulesAmong = (options: readonly DocumentOption[]) => {
  // Looked up at each call, so the two functions below can stay the same while the customer
  // switches types.
  const chosen = (allValues?: AllValues) => options.find(({ value }) => value === allValues?.[TYPE])
  const normalize: Normalizer = (value, previous, allValues) =>
    (chosen(allValues)?.normalize ?? normalizeByType)(value, previous, allValues)
  // A type's own `validate` takes the place of the whole default list, the required check
  // included, so it has to cover an empty number itself.
  const check: Validator = (value, allValues) =>
    firstError(chosen(allValues)?.validate ?? [...isRequired, ...checksByType], value, allValues)
  return { normalize, validate: [check] }
}

type InputProps = Binding & { option?: DocumentOption; readOnly: boolean; title: string }

function NumberInput({ option, title, ...input }: InputProps) {
  // Without a matching option the type is an empty string, and the input has no help text or
  // special keyboard.
  const { value: type = '', keyboard, autoCapitalize, helpText } = option ?? {}

  // A number belongs to the document that it was typed for.
  const typedFor = useRef(type)
  const { onChange } = input
  useEffect(() => {
    // Going from one type to another clears the number, but going from no type to a first one
    // keeps it. On mount both are equal, so a number that the form already holds survives.
    if (typedFor.current && type !== typedFor.current) onChange('')
    // Comes after the comparison, so that the next change is measured against this type.
    typedFor.current = type
  }, [onChange, type])

  return (
    <QVTextInput
      {...input}
      autoCapitalize={autoCapitalize}
      dataTestId={`${TEST_IDS.fields.input.document}${type}`}
      helpText={helpText}
      required
      title={title}
      type={keyboard}
      version="V1"
    />
  )
}

type Props = {
  canChooseType: boolean
  /** The types to choose among; else the one that counts. */
  options?: readonly DocumentOption[]
  readOnly?: boolean
  title?: string
}

const NumberField = formValues<{ documentType?: string }, 'documentType', Props>(TYPE)(function NumberField({
  canChooseType,
  documentType,
  options = documentOptions,
  readOnly = false,
  title,
}) {
  // Fresh rules would make the field register again, so a caller's `options` should keep its
  // identity between renders.
  const rules = useMemo(() => rulesAmong(options), [options])
  const option = options.find(({ value }) => value === documentType)
  // A given `title` beats this one. With a choice of types the field bears the chosen type's
  // label, and the general "document number" until one is chosen.
  const ownTitle = canChooseType ? option?.label : t('Forms:docPlaceholder')
  return (
    <FormField
      {...rules}
      name="documentNumber"
      draw={(binding) => (
        <NumberInput
          {...binding}
          option={option}
          readOnly={readOnly}
          title={title ?? ownTitle ?? t('Forms:documentNumber')}
        />
      )}
    />
  )
})

/** A document: its number, and its type where there is a choice. Unless said otherwise it is a DNI. */
export function DocumentFields(props: Props) {
  // Options given by the caller stand even without a choice; the first of them then tells whether
  // the document is a DNI.
  const { canChooseType, options = canChooseType ? documentOptions : undefined, readOnly, title } = props
  if (!options || (!canChooseType && options[0]?.value === DocumentType.DNI))
    return <DniField readOnly={readOnly} title={title} />
  // Without a choice no field here sets `documentType`, so the form must hold it already for the
  // option's own rules and keyboard to apply. The resolved `options` come after the spread because
  // `props` may lack them.
  return (
    <>
      {canChooseType ? (
        <SelectField
          clearable={false}
          disabled={readOnly}
          name={TYPE}
          options={options}
          required
          title={t('Forms:documentType')}
          validate={isRequired}
        />
      ) : null}
      <NumberField {...props} options={options} />
    </>
  )
}
