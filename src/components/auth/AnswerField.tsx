/*
 * Draws a numeric text field for identity questions whose `field_type` has an entry in
 * `TYPED_ANSWERS`. That table is the one source for the type `TypedQuestion`, the check `isTyped`,
 * and the normalizer, placeholder and rules of the field, so a new typed answer needs only a new
 * entry. Callers narrow a question with `isTyped` before they draw it here.
 */
import { type ComponentProps, useMemo } from 'react'

import { TextField } from '@app/components/forms/fields'
import { t } from '@app/i18n'
import type { IdentityQuestion } from '@app/services/authTypes'
import { fieldOfQuestion } from '@app/store/auth/questions'
import { maxYears, minYears, numberWithDecimals } from '@common/formFormatters'
import { normalizeDate, normalizeNumberWithDecimalsInput } from '@common/normalizers'
import { lengthEquals, maxDate, validDate, type Validator } from '@common/validators'

import { isRequired } from './rules'

const ADULT = 18
const OLDEST = 100
const DATE_LENGTH = 10

/**
 * The length comes first, as DD/MM/AAAA has ten characters and a half-typed date should fail for
 * that reason. The latest date is wrapped in a function so that today is taken at each check;
 * built once, it would go stale in an app that stays open past midnight.
 */
const birthDateRules: Validator[] = [
  lengthEquals(DATE_LENGTH, t('Forms:invalidDate')),
  validDate(t('Forms:invalidDate')),
  (value) => maxDate(new Date(), t('Forms:maxDate'))(value),
  minYears(ADULT, t('Forms:yearsValidation', { userAge: ADULT }), true),
  maxYears(OLDEST, t('Forms:invalidDate'), true),
]

/** How answers are written and checked that are typed; the others are chosen. */
const TYPED_ANSWERS = {
  date: { normalize: normalizeDate, placeholder: 'DD/MM/AAAA', validate: birthDateRules },
  number: {
    normalize: normalizeNumberWithDecimalsInput(),
    placeholder: t('Identity:amountPlaceholder'),
    validate: [numberWithDecimals(t('Identity:wrongDate'))],
  },
}

export type TypedQuestion = IdentityQuestion & { field_type: keyof typeof TYPED_ANSWERS }

/**
 * Looks at own keys only, so a `field_type` such as "toString" doesn't pass by way of the object's
 * prototype.
 */
export const isTyped = (question: IdentityQuestion): question is TypedQuestion =>
  Object.hasOwn(TYPED_ANSWERS, question.field_type)

type Props = {
  question: TypedQuestion
  /** What an unanswered question says. */
  isAnswered?: Validator[]
} & Pick<ComponentProps<typeof TextField>, 'accessibilityLabel' | 'required' | 'title'>

/** The answer to an identity question that asks for a date or an amount. */
export function AnswerField({ question, isAnswered = isRequired, ...field }: Props) {
  const { validate, ...look } = TYPED_ANSWERS[question.field_type]
  // Whether there is an answer is checked before its form. The list is memoized because a
  // redux-form field registers again when `validate` changes; a caller's `isAnswered` must
  // therefore keep its identity between renders too.
  const rules = useMemo(() => [...isAnswered, ...validate], [isAnswered, validate])
  return (
    <TextField
      {...field}
      {...look}
      alwaysShowPlaceholder
      name={fieldOfQuestion(question)}
      returnKeyType="done"
      type="numeric"
      validate={rules}
    />
  )
}
