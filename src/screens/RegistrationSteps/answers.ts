/** How typed answers to identity questions are written and checked. */
import { isRequired } from '@app/components/auth/rules'
import { t } from '@app/i18n'
import {
  maxYears,
  minYears,
  normalizeDate,
  normalizeNumberWithDecimalsInput,
  numberWithDecimals,
} from '@common/formFormatters'
import { lengthEquals, maxDate, validDate, type Validator } from '@common/validators'

const ADULT = 18
const OLDEST = 100
const DATE_LENGTH = 10

export const dateNormalizer = normalizeDate
/**
 * The imported function is a factory: the normalizer is what it returns.
 */
export const amountNormalizer = normalizeNumberWithDecimalsInput()

/**
 * Length is checked ahead of the rules that read the value as a date. maxDate is wrapped in a
 * function so that today is taken at each check; called directly, it would stay at the day the
 * module was loaded.
 */
export const birthDateRules: Validator[] = [
  ...isRequired,
  lengthEquals(DATE_LENGTH, t('Forms:invalidDate')),
  validDate(t('Forms:invalidDate')),
  (value) => maxDate(new Date(), t('Forms:maxDate'))(value),
  minYears(ADULT, t('Forms:yearsValidation', { userAge: ADULT }), true),
  maxYears(OLDEST, t('Forms:invalidDate'), true),
]

export const amountRules: Validator[] = [...isRequired, numberWithDecimals(t('Identity:wrongDate'))]
