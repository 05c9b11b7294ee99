/*
 * Shows the answers of a filed form read-only, in the same steps in which a form is laid out.
 * Fields are first narrowed to those with something to show, then split into steps, and the
 * current step is arranged and drawn. Answers that hold sent files become links to them, and other
 * answers are put into words by describeAnswer.
 */
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'

import { t } from '@app/i18n'
import type { FormField } from '@app/services/formTypes'
import { arrangeFields, getSteps, getVisibility } from '@forms/visibility'
import { fieldName } from '@forms/values'
import { QVButton, QVLabel } from '@kit'

import { describeAnswer } from './answers'
import { DISPLAYS } from './displays'
import { FormPage } from './FormPage'
import { getAddresses, StoredFiles } from './StoredFiles'

type Values = Readonly<Record<string, unknown>>

type Props = {
  fields: readonly FormField[]
  /** Under the names that the form gives its fields. */
  values: Values
  title?: string
}

function Answer({ field, value }: { field: FormField; value: unknown }) {
  const Display = DISPLAYS[field.type]
  if (Display) return <Display field={field} />
  // Wrapping and flattening lets one file and a list of files take the same path; [null] finds no
  // address and falls through to the text.
  const files = [value].flat().filter((file) => getAddresses(file).length > 0)
  return (
    <View style={styles.answer}>
      <QVLabel colorTheme="gray" variant="small">
        {field.title}
      </QVLabel>
      {files.length > 0 ? <StoredFiles files={files} /> : <QVLabel>{describeAnswer(field, value)}</QVLabel>}
    </View>
  )
}

/** What was filed, question by question. What was left open isn't repeated: it would read like a lost answer. */
export function FiledForm({ fields, title, values }: Props) {
  const [step, setStep] = useState(0)
  const { isVisible } = getVisibility(fields, values)
  // Display fields have no answer, so the choices decide on them. A question needs its name among
  // the values: one held as null still appears, with '-', while one without a key is left out.
  const steps = getSteps(
    fields.filter((field) =>
      field.type in DISPLAYS ? isVisible(field) : Object.hasOwn(values, fieldName(field)),
    ),
  )
  return (
    <FormPage
      isRead
      next={
        step < steps.length - 1 ? (
          <QVButton colorTheme="primary" size="large" onPress={() => setStep(step + 1)}>
            {t('App:next')}
          </QVButton>
        ) : undefined
      }
      step={step}
      steps={steps.length}
      title={title}
      onBack={() => setStep(step - 1)}
    >
      {steps.length === 0 ? <QVLabel>{t('Forms:noResults')}</QVLabel> : null}
      {arrangeFields(steps[step] ?? []).map((field) => (
        <Answer key={field.id} field={field} value={values[fieldName(field)]} />
      ))}
    </FormPage>
  )
}

const styles = StyleSheet.create({ answer: { gap: 4 } })
