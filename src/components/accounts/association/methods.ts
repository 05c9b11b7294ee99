/** By what a customer can have their supplies looked up, as the tenant offers it. */
import { UtilityConfiguration } from '@app/config'
import type { AssociationMethod } from '@app/config/types'
import { t } from '@app/i18n'
import type { LookupCriteria } from '@app/services/accountService'
import type { RootState } from '@app/store/types'
import { onlyNumbers } from '@common/normalizers'

/** The workflow's form. The association dialog has one of its own, which differs in its first letter. */
export const ACCOUNT_ASSOCIATION_FORM = 'accountAssociation'
/**
 * `getLookupCriteria` reads the form's values under these names, so a field registered under
 * another name is not seen there.
 */
export const ACCOUNT_METHOD_FIELD = 'accountMethod'
export const INPUT_NUMBER_FIELD = 'number'
export const ACCOUNTS_FIELD = 'accounts'

export const associationMethods: readonly AssociationMethod[] =
  UtilityConfiguration.accountAssociation.associationMethods

/**
 * An empty list of methods doesn't count as one: the customer's choice is then still read from the
 * form, and the default below falls back to 'account'.
 */
export const HAS_ONLY_ONE_ASSOCIATION_METHOD = associationMethods.length === 1
export const DEFAULT_ACCOUNT_METHOD = associationMethods[0]?.name ?? 'account'

export const findMethod = (name: string | undefined): AssociationMethod | undefined =>
  associationMethods.find((method) => method.name === name)

type FormValues = Record<string, unknown>

/**
 * Gives an empty object while the form has no values yet, so callers can read a field without
 * checking first.
 */
export const selectAssociationValues = ({ form }: RootState): FormValues =>
  form[ACCOUNT_ASSOCIATION_FORM]?.values ?? {}

/** None before the customer has chosen one. */
export function getAccountMethod(state: RootState): string | undefined {
  // With a single method there is nothing to choose, so the form isn't consulted and the method is
  // known from the start.
  if (HAS_ONLY_ONE_ASSOCIATION_METHOD) return DEFAULT_ACCOUNT_METHOD
  const method = selectAssociationValues(state)[ACCOUNT_METHOD_FIELD]
  return typeof method === 'string' && method ? method : undefined
}

const NUMBER_STEP_TITLES = {
  account: t('AccountAssociation:clientNumberInput'),
  meter: t('AccountAssociation:meterNumberInput'),
  document: t('AccountAssociation:clientCuitInput'),
  dni: t('AccountAssociation:clientDocumentInput'),
  ruc: t('AccountAssociation:rucInput'),
  identity_card: t('AccountAssociation:identityCardInput'),
  passport: t('AccountAssociation:passportInput'),
  bill: t('AccountAssociation:billNumberInput'),
}

/**
 * The wider type lets any method name be looked up, and makes readers deal with a name that has no
 * title.
 */
export const STEP_TWO_TITLE: Readonly<Record<string, string | undefined>> = NUMBER_STEP_TITLES

const document = (document_type: string, document_number: string): LookupCriteria => ({
  document_type,
  document_number,
})
const external = (external_key: string, external_value_key: string): LookupCriteria => ({
  external_key,
  external_value_key,
})

/**
 * Only `dni` and `document` are cut down to their digits: 30-70987654-6 is asked for as
 * 30709876546. The others go out as typed, so an account number such as 10-2002001 keeps its dash.
 */
const criteriaByMethod: Readonly<Record<string, (number: string) => LookupCriteria>> = {
  account: (number) => ({ client_number: number }),
  meter: (number) => ({ meter_number: number }),
  dni: (number) => document('dni', onlyNumbers(number)),
  document: (number) => document('cuit', onlyNumbers(number)),
  ruc: (number) => document('ruc', number),
  passport: (number) => document('passport', number),
  identity_card: (number) => document('identity_card', number),
  bill: (number) => external('external_id', number),
  patente: (number) => external('patente', number),
  permiso_de_obra: (number) => external('permiso_de_obra', number),
  dominio: (number) => external('dominio', number),
}

/**
 * Form values are of unknown type; what isn't a string counts as not filled in.
 */
const text = (value: unknown) => (typeof value === 'string' ? value : '')

/** What the lookup is asked for; nothing when the method can't be asked with these values. */
export function getLookupCriteria(values: FormValues): LookupCriteria | undefined {
  // `||` also replaces an empty name, which `??` would let through.
  const name = text(values[ACCOUNT_METHOD_FIELD]) || DEFAULT_ACCOUNT_METHOD
  const ownKeys = findMethod(name)?.fields?.map(({ key }) => key)
  // A method with fields of its own is asked by those alone, and `number` is ignored. A field left
  // blank is still sent, as an empty string.
  if (ownKeys?.length) return Object.fromEntries(ownKeys.map((key) => [key, text(values[key])]))

  const number = text(values[INPUT_NUMBER_FIELD])
  // Without the check for an own key, a name like 'constructor' would find a function that every
  // plain object inherits, and its result would pass for criteria.
  const build = Object.hasOwn(criteriaByMethod, name) ? criteriaByMethod[name] : undefined
  return number ? build?.(number) : undefined
}
