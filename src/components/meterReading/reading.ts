/** What customers read on their meters: how the last reading is written, and which new one is accepted. */
import { t } from '@app/i18n'
import type { RecordToRead } from '@app/services/consumptionTypes'
import { maxLength, normalizeAll, type Normalizer, onlyNumbers } from '@common/normalizers'
import { required, validateBetweenValues, type Validator } from '@common/validators'

/** The form that holds the new reading; the screens that ask for one share it. */
export const CONSUMPTION_PROJECTION = 'CONSUMPTION_PROJECTION_FORM'

/** As the register shows them, with its leading zeros; nothing where there is no reading. */
export function getDigits({ last_reading, integers = 0 }: RecordToRead = {}) {
  if (last_reading === undefined || !Number.isFinite(last_reading)) return undefined
  const [whole = '', decimals = '0'] = String(last_reading).split('.')
  return { whole: [...whole.padStart(integers, '0')], decimals: [...decimals] }
}

/** A meter shows whole numbers: the next one is the least that it can have come to. */
export function getReadingRules({ last_reading = 0, max_value = Infinity, integers }: RecordToRead): {
  validate: Validator[]
  normalize: Normalizer
} {
  const minAmount = Math.floor(last_reading) + 1
  const message = t('ConsumptionProjection:readingRange', { minAmount, maxAmount: max_value })
  return {
    validate: [required(t('Forms:requiredField')), validateBetweenValues(minAmount, max_value, message)],
    normalize: normalizeAll([onlyNumbers, ...(integers ? [maxLength(integers)] : [])]),
  }
}
