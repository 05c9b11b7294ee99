/*
 * Turns an answer into text for reading. The shape of the value is looked at first, then the type
 * of the field, and lists are described one by one with the same rules.
 */
import { t } from '@app/i18n'
import type { FormField } from '@app/services/formTypes'
import { FIELD_CREDIT_CARD } from '@common/formUtils'
import { isPlainRecord } from '@common/merge'
import { CARD_KEYS, CBU_NUMBER_KEY } from '@forms/values'

const LAST_DIGITS = 4
/**
 * '12345678' becomes '•••• 5678'; a text of four characters or fewer is shown whole after the
 * dots.
 */
const maskCard = (number: string) => `•••• ${number.slice(-LAST_DIGITS)}`

function describeRecord(
  { child_keys, configuration, type }: FormField,
  value: Record<string, unknown>,
): string {
  const textOf = (key: unknown) => String(value[String(key)] ?? '')
  switch (type) {
    case 'Fields::Map': {
      const names = configuration?.address_components
      return textOf((isPlainRecord(names) && names.formatted_address) || 'formatted_address')
    }
    case 'Fields::CBU':
      return textOf(configuration?.cbu_number_key ?? CBU_NUMBER_KEY)
    case 'Fields::AnimatedCreditCard':
      // The first child key is taken to name the card number, so the order of the keys matters.
      return maskCard(textOf((child_keys ?? CARD_KEYS)[0]))
    default:
      return Object.values(value).join('-')
  }
}

/** An answer as people read it once it can't be changed any more. */
export function describeAnswer(field: FormField, value: unknown): string {
  if (typeof value === 'boolean') return t(value ? 'Base:yes' : 'Base:no')
  if (Array.isArray(value)) return value.map((one) => describeAnswer(field, one)).join(', ')
  // A record whose wanted part is missing describes itself as '', which turns into '-'.
  if (isPlainRecord(value)) return describeRecord(field, value) || '-'
  if (field.type === 'Fields::Password') return '••••••••'
  if (field.type === FIELD_CREDIT_CARD) return maskCard(String(value))
  // An option is shown by its name, and a value that matches none as it stands.
  const option = field.field_options?.find((candidate) => candidate.value === value)
  return option?.name ?? String(value ?? '-')
}
