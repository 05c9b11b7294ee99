/*
 * Draws a single identity question, as a field to type in or as a list of cards, and stores the
 * answer under a name derived from the question. As the form outlives its view, the sign-up can
 * swap questions and still receive all the answers with the last submit. It must therefore destroy
 * the form itself.
 */
import { StyleSheet, View } from 'react-native'
import { reduxForm } from 'redux-form'

import { QVSelectableCard } from '@kit/QVSelectableCard'
import { formatErrorToValidation, QVValidation } from '@kit/QVValidation'

import { AnswerField, isTyped } from '@app/components/auth/AnswerField'
import { FormField } from '@app/components/forms/FormField'
import { SIGNUP_IDENTITY_VALIDATION } from '@app/config/constants'
import { t } from '@app/i18n'
import type { IdentityQuestion as Question } from '@app/services/authTypes'
import { fieldOfQuestion } from '@app/store/auth/questions'
import { required } from '@common/validators'

/**
 * Answers by the field name of their question, as fieldOfQuestion makes it.
 */
export type Answers = Record<string, string>

/**
 * Kept outside the components so that its identity is stable: validators made anew at each render
 * would have redux-form register the field again.
 */
const isAnswered = [required(t('Forms:requiredField'))]

/**
 * The text of an answer is its key, its value and the test for selection, so the texts within a
 * question must differ. A question without answers gives no cards.
 */
function Cards({ question }: { question: Question }) {
  return (
    <FormField
      name={fieldOfQuestion(question)}
      validate={isAnswered}
      draw={({ value, onChange, error }) => (
        <View accessibilityLabel={question.question} accessibilityRole="radiogroup" style={styles.cards}>
          {Object.values(question.answers ?? {}).map((answer, index) => (
            <QVSelectableCard
              appearance="gray"
              dataTestId={`identityValidation.option.${index}`}
              key={answer}
              onPress={() => onChange(answer)}
              selected={value === answer}
              titleText={answer}
            />
          ))}
          <QVValidation validationData={error ? formatErrorToValidation(error) : null} />
        </View>
      )}
    />
  )
}

/** One question at a time; the form keeps the answers to the others. The question itself heads the screen. */
export const IdentityQuestion = reduxForm<Answers, { question: Question }>({
  form: SIGNUP_IDENTITY_VALIDATION,
  destroyOnUnmount: false,
})(({ question }) =>
  isTyped(question) ? (
    <AnswerField accessibilityLabel={question.question} isAnswered={isAnswered} question={question} />
  ) : (
    <Cards question={question} />
  ),
)

const styles = StyleSheet.create({ cards: { gap: 8 } })
