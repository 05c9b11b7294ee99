/*
 * Asks for a list of damaged appliances and answers the workflow with it. The questions are
 * described as form fields in the same shape that the backend's forms use, and a shared list field
 * draws them for each appliance. On submit the form's values go to the workflow unchanged.
 */
import dayjs from 'dayjs'
import { useState } from 'react'

import { DamagedAppliancesField } from '@app/components/damagedAppliances'
import { StepForm } from '@app/components/forms/StepForm'
import { UtilityConfiguration } from '@app/config'
import { t } from '@app/i18n'
import type { FieldRule } from '@forms/types'
import type { FormField } from '@app/services/formTypes'

import type { StepFormProps } from '../types'

const APPLIANCE_KEY = 'artefactos'
const APPLIANCE_TYPE_KEY = 'tipo_artefacto'
/**
 * Names a field by its key, so it must stay equal to the key of the type field below.
 */
const ROWS_TO_SHOW = [APPLIANCE_TYPE_KEY]

const TEXT_RULES: FieldRule[] = [
  { name: 'maxLength', params: { length: 50 } },
  { name: 'noInitialSpace' },
  { name: 'noConsecutiveSpaces' },
  { name: 'noEmojis' },
]

/**
 * The key serves as the id too, so it must be unique among the questions.
 */
const text = (key: string, title: string): FormField => ({
  id: key,
  key,
  type: 'Fields::Text',
  title,
  field_normalizers: TEXT_RULES,
})

/**
 * Read once, when the module loads.
 */
const { applianceTypeOptions } = UtilityConfiguration.damagedApplienceClaim

/** Chosen from the tenant's list; where there is none, the customer writes it. */
const getTypeField = (): FormField => {
  // Translated within the function, so the text is looked up when the step is drawn and not when
  // the module loads.
  const title = t('DammageAppliancesClaim:damagedApplianceType')
  if (applianceTypeOptions.length === 0) return { ...text(APPLIANCE_TYPE_KEY, title), required: true }
  return {
    id: APPLIANCE_TYPE_KEY,
    key: APPLIANCE_TYPE_KEY,
    type: 'Fields::Select',
    title,
    required: true,
    field_options: applianceTypeOptions.map((option) => ({ id: option.value, ...option })),
  }
}

/** What is asked about each appliance. */
const getInputFields = (): FormField[] => [
  getTypeField(),
  text('marca_artefacto', t('DammageAppliancesClaim:damagedApplianceBrand')),
  text('modelo_artefacto', t('DammageAppliancesClaim:damagedApplianceModel')),
  text('numero_serie', t('DammageAppliancesClaim:damagedApplianceSerial')),
  {
    id: 'fecha_adquisicion',
    key: 'fecha_adquisicion',
    type: 'Fields::Date',
    title: t('DammageAppliancesClaim:damagedApplianceDate'),
    field_validations: [
      {
        name: 'maxDate',
        params: { maxDateValue: dayjs().format('DD/MM/YYYY'), errorMessage: t('Forms:maxDate') },
      },
    ],
  },
]

/** The appliances that an outage has damaged, one after another. */
export function DamagedAppliances({ answer, form }: StepFormProps) {
  // The function itself is passed, so React calls it only for the first render. The fields stay
  // the same objects afterwards, and the latest date allowed remains the day on which the step was
  // opened.
  const [inputFormFields] = useState(getInputFields)
  return (
    <StepForm form={form} onSubmit={(values: object) => answer(values)}>
      <DamagedAppliancesField inputFormFields={inputFormFields} name={APPLIANCE_KEY} rows={ROWS_TO_SHOW} />
    </StepForm>
  )
}
