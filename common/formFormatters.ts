/** Checks that only forms of the app have: ages, amounts with decimals, and chosen accounts. */
import dayjs from 'dayjs'
import customParseFormat from 'dayjs/plugin/customParseFormat'

import { commonText } from './texts'
import { required, type Validator } from './validators'

// Needed before any date is read with a format: without the plugin dayjs ignores 'DD/MM/YYYY', and
// day-first dates are misread or invalid.
dayjs.extend(customParseFormat)

/** Compares a date with today `n` years ago; an unreadable one passes neither age check. */
const age =
  (
    n: number,
    message: string,
    dayFirst: boolean,
    valid: (date: number, limit: number) => boolean,
  ): Validator =>
  (value) => {
    // An empty value fails too, so an age check also makes its field required.
    if (!value) return message
    const date = dayFirst ? dayjs(String(value), 'DD/MM/YYYY') : dayjs(String(value))
    // The limit keeps the present time of day, while a date without a time is read as midnight; a
    // birthday today therefore lies at or before it.
    const limit = dayjs().subtract(n, 'year').valueOf()
    return date.isValid() && valid(date.valueOf(), limit) ? undefined : message
  }

export const minYears = (n: number, message: string, dayFirst = false): Validator =>
  age(n, message, dayFirst, (date, limit) => date <= limit)

export const maxYears = (n: number, message: string, dayFirst = false): Validator =>
  age(n, message, dayFirst, (date, limit) => date > limit)

export const numberWithDecimals =
  (message: string): Validator =>
  (value) => {
    // Empty is accepted here; a field that must be filled needs `required` as well.
    if (!value) return undefined
    const [whole, decimals] = String(value).split(',')
    // 12 and 12,34 pass; 12,3 fails, as decimals come in twos.
    return whole && (!decimals || decimals.length === 2) ? undefined : message
  }

export const selectedAccountsValidation = (): Validator => (value) => {
  if (!Array.isArray(value) || value.length === 0) return commonText('Forms:selectAnAccount')
  const related = value.every((account: { relationship?: string } | undefined) => account?.relationship)
  return related ? undefined : commonText('Forms:asignRelationshipToAccounts')
}

export const selectedAccountsEBillingWorkflow: Validator[] = [
  required('Debe seleccionar al menos una cuenta'),
]
