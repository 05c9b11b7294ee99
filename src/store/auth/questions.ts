import type { IdentityAnswer, IdentityQuestion } from '@app/services/authTypes'

import type { HeldIdentityQuestions } from './types'

/** The name of a question's field in the form. */
export const fieldOfQuestion = ({ id }: Pick<IdentityQuestion, 'id'>) => `id${id}`

export const getQuestion = (field: string, questions: readonly IdentityQuestion[]) =>
  questions.find((question) => fieldOfQuestion(question) === field)

/** The response key of an answer's text; typed answers have none. */
export const getAnswerKey = (answer: string, question: IdentityQuestion | undefined): string | null =>
  Object.entries(question?.answers ?? {}).find(([, text]) => text === answer)?.[0] ?? null

/** The questions in the order in which they are asked. A questionnaire that could not be had has none. */
export const questionsOf = (held: HeldIdentityQuestions): IdentityQuestion[] =>
  Array.isArray(held)
    ? []
    : [...(held.validation_questions?.questions ?? [])].sort((one, other) => one.order - other.order)

/** What the backend checks: each answered question with the key and the text of its answer. */
export const identityAnswers = (
  values: Readonly<Record<string, unknown>>,
  questions: readonly IdentityQuestion[],
): IdentityAnswer[] =>
  Object.entries(values).flatMap(([field, value]) => {
    const question = getQuestion(field, questions)
    return question && typeof value === 'string'
      ? [{ question_id: question.id, response_key: getAnswerKey(value, question), response_value: value }]
      : []
  })
