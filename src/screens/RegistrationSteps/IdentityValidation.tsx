/*
 * Draws the identity questions of the sign-up as one redux-form form and hands the answers to the
 * parent's onSubmit. Every field is named by fieldOfQuestion, so the submitted values are a flat
 * record from that name to a string. The type of a question decides how it is drawn, and an empty
 * list shows a general error in place of the questions.
 */
import { View } from 'react-native'
import { reduxForm } from 'redux-form'

import { QVLabel } from '@kit'
import { QVFieldLabel } from '@kit/QVFieldLabel'
import { formatErrorToValidation, QVValidation } from '@kit/QVValidation'
import { RadioGroup } from '@kit/RadioGroup'

import { AnswerField, isTyped } from '@app/components/auth/AnswerField'
import { AuthFrame } from '@app/components/auth/AuthFrame'
import { isRequired } from '@app/components/auth/rules'
import { SubmitButton } from '@app/components/auth/SubmitButton'
import { FormField } from '@app/components/forms/FormField'
import { UtilityConfiguration } from '@app/config'
import { t } from '@app/i18n'
import type { IdentityQuestion } from '@app/services/authTypes'
import { fieldOfQuestion } from '@app/store/auth/questions'

export const IDENTITY_VALIDATION_FORM = 'IDENTITY_VALIDATION_FORM'

/**
 * The const assertion keeps 'body' as a literal type; otherwise it would widen to string.
 */
const optionText = { labelContainerStyles: { title: { variant: 'body' } } } as const

function ChoiceQuestion({ question }: { question: IdentityQuestion }) {
  // The answers come as a map from id to label: { a: 'Yes' } becomes [{ id: 'a', label: 'Yes' }].
  // Ids that look like whole numbers are listed first and in ascending order, however they were
  // written. A question without answers gives an empty group.
  const options = Object.entries(question.answers ?? {}).map(([id, label]) => ({ id, label }))
  return (
    <FormField
      name={fieldOfQuestion(question)}
      validate={isRequired}
      draw={({ value, onChange, error }) => (
        <View>
          <QVFieldLabel required>{question.question}</QVFieldLabel>
          <RadioGroup
            onOptionChange={onChange}
            options={options}
            radioProps={optionText}
            selectedOption={value}
          />
          <QVValidation validationData={error ? formatErrorToValidation(error) : null} />
        </View>
      )}
    />
  )
}

function Question({ question }: { question: IdentityQuestion }) {
  // Typed questions are sorted out first. Of the others only 'radio' has a view; a question of
  // another type draws nothing and adds no field to the form.
  if (isTyped(question)) return <AnswerField question={question} required title={question.question} />
  return question.field_type === 'radio' ? <ChoiceQuestion question={question} /> : null
}

const { includeSubtitle } = UtilityConfiguration.auth.registrationSteps.identityValidation

/** What only the customer can know. */
export const IdentityValidation = reduxForm<Record<string, string>, { questions: IdentityQuestion[] }>({
  form: IDENTITY_VALIDATION_FORM,
})(function IdentityView({ questions }) {
  return (
    <AuthFrame
      footer={<SubmitButton form={IDENTITY_VALIDATION_FORM} label={t('Identity:continue')} />}
      subtitle={includeSubtitle ? t('Identity:subtitle') : undefined}
      title={t('Identity:title')}
    >
      {questions.map((question) => (
        <Question key={question.id} question={question} />
      ))}
      {questions.length === 0 ? <QVLabel>{t('FallbackCommonError:default')}</QVLabel> : null}
    </AuthFrame>
  )
})
