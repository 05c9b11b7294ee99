/** What each choice of the filter reads once it is made. */
import { UNSUBSCRIBED } from '@app/config/statuses'
import { t } from '@app/i18n'
import type { Selection } from '@app/components/accounts/facets'
import { isEmpty } from '@common/collections'

type Value = string | string[]
type Render = (value: Value, selection: Selection) => string

/**
 * Makes a renderer for a choice between two texts. Both texts are fixed when the table below is
 * built, not when a chip is drawn.
 */
const oneOf =
  (isFirst: (value: Value) => boolean, first: string, second: string): Render =>
  (value) =>
    isFirst(value) ? first : second

/**
 * Compares with the string, since selections hold text: 'false', or any other value, takes the
 * second text.
 */
const isYes = (value: Value) => value === 'true'
/** The backend has two words for who has joined. */
const isJoined = (value: Value) => value !== UNSUBSCRIBED

/**
 * One value or several read alike: 'a' gives 'Title: a', and ['a', 'b'] gives 'Title: a, b'.
 */
const list =
  (title: string): Render =>
  (value) =>
    isEmpty(value) ? '' : `${title}: ${typeof value === 'string' ? value : value.join(', ')}`

/** In the order of the chips. */
const renderers: Readonly<Record<string, Render>> = {
  groups_names: (value) => (value === 'allAccounts' ? t('Groups:allAccounts') : String(value)),
  smart_meter: oneOf(
    isYes,
    t('SmartConsumptionFilter:withSmartConsumption'),
    t('SmartConsumptionFilter:withoutSmartConsumption'),
  ),
  adherence_to_automatic_debit: oneOf(
    isJoined,
    t('AutomaticDebitFilter:subscribedToAutomaticDebit'),
    t('AutomaticDebitFilter:unsubscribedToAutomaticDebit'),
  ),
  rate: list(t('AccountsFilter:rate')),
  status_label: list(t('AccountsFilter:status')),
  // Joins type and number in one chip: 'dni' with '123' reads 'DNI 123'. Without a number the trim
  // removes the space left over.
  client_document_type: (value, { client_document_number: number = '' }) =>
    `${String(value).toUpperCase()} ${String(number)}`.trim(),
  // The empty text means no chip of its own, as the number already shows with its type. A number
  // selected without a type therefore shows nowhere.
  client_document_number: () => '',
  adherence_to_digital_bill: oneOf(
    isJoined,
    t('DigitalBillAdherenceFilter:subscribedToDigitalBill'),
    t('DigitalBillAdherenceFilter:unsubscribedToDigitalBill'),
  ),
  city: list(t('AccountsFilter:localities')),
  district: list(t('AccountsFilter:districts')),
  is_prepaid: oneOf(isYes, t('IsPrepaidFilter:withPrepaid'), t('IsPrepaidFilter:withoutPrepaid')),
}

/**
 * String keys keep the order in which they were written, so moving an entry of the table moves its
 * chip.
 */
export const SELECTION_KEYS: readonly string[] = Object.keys(renderers)

export const getChips = (selection: Selection): { key: string; text: string }[] =>
  SELECTION_KEYS.flatMap((key) => {
    // Unset and empty choices are skipped before rendering, and an empty text drops the chip
    // afterwards. Keys of the selection without a renderer are never visited.
    const value = selection[key]
    const text = value === undefined || isEmpty(value) ? '' : renderers[key]?.(value, selection)
    return text ? [{ key, text }] : []
  })
