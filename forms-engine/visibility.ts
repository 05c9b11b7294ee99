/** Which fields and options a form shows, by what has been chosen elsewhere in it. */
import type { FieldOption, FormField } from './types'
import { fieldName } from './values'

type Values = Readonly<Record<string, unknown>>

const OPTION_TYPES = ['Fields::Radio', 'Fields::Select', 'Fields::Checklist']

const AUTOCOMPLETE = 'Fields::AutoComplete'

export const hasOptions = ({ type }: FormField): boolean => OPTION_TYPES.includes(type)

const isChosen = (value: unknown, option: FieldOption): boolean =>
  Array.isArray(value) ? value.includes(option.value) : value === option.value

export function getVisibility(fields: readonly FormField[], values: Values) {
  const valueOf = (field: FormField) => values[fieldName(field)]
  const allOptions = fields.flatMap(({ field_options = [] }) => field_options)
  const chosen = fields
    .filter(hasOptions)
    .flatMap((field) => (field.field_options ?? []).filter((option) => isChosen(valueOf(field), option)))
    .map(({ id }) => id)

  const optionsOf = ({ field_options = [] }: FormField): FieldOption[] =>
    field_options
      .filter(
        ({ parent_field_option_ids: parents }) =>
          !parents?.length || parents.some((id) => chosen.includes(id)),
      )
      .sort((one, other) => (one.order ?? 0) - (other.order ?? 0))

  /** A choice that offers nothing can't be made, so it isn't asked for either. */
  const isEmptyChoice = (field: FormField): boolean => {
    const stays = field.type === AUTOCOMPLETE ? field.show : !hasOptions(field) || field.showWithoutOptions
    return !stays && optionsOf(field).length === 0
  }

  const isVisible = (field: FormField): boolean => {
    if (field.hidden || isEmptyChoice(field)) return false

    const parent = fields.find(({ id }) => id === field.visibility_parent_field_key_id)
    const wanted = field.visibility_parent_field_option_values
    if (parent && wanted) {
      const value = valueOf(parent)
      return allOptions.some((option) => wanted.includes(option.id) && isChosen(value, option))
    }

    const toggleId = field.visibility_toggleable_field_id ?? field.visibility_checkbox_field_id
    const toggle = fields.find(({ id }) => id === toggleId)
    const isWantedOn = field.visibility_toggleable_field_value ?? field.visibility_checkbox_field_value
    return !toggle || Boolean(valueOf(toggle)) === isWantedOn
  }

  return { isVisible, optionsOf }
}

export type Visibility = ReturnType<typeof getVisibility>

/** The values without those of fields that the choices hide, however many choices hang on each other. */
export function dropHidden(fields: readonly FormField[], values: Values): Values {
  const { isVisible } = getVisibility(fields, values)
  const hidden = fields.filter((field) => fieldName(field) in values && !isVisible(field)).map(fieldName)
  if (hidden.length === 0) return values
  const left = Object.entries(values).filter(([name]) => !hidden.includes(name))
  return dropHidden(fields, Object.fromEntries(left))
}

/** The fields in their places: by order, and in a row by suborder. Without an order, as they came. */
export const arrangeFields = (fields: readonly FormField[]): FormField[] =>
  fields.some(({ order }) => order === undefined || order === null)
    ? [...fields]
    : [...fields].sort(
        (one, other) =>
          (one.order ?? 0) - (other.order ?? 0) || (one.suborder ?? 0) - (other.suborder ?? 0) || 0,
      )

/** One step for each section, in ascending order; what has no section comes last. */
export function getSteps(fields: readonly FormField[]): FormField[][] {
  const sections = new Map<number, FormField[]>()
  for (const field of fields) {
    const section = Number(field.section) || Infinity
    sections.set(section, [...(sections.get(section) ?? []), field])
  }
  return [...sections].sort(([one], [other]) => (one < other ? -1 : 1)).map(([, step]) => step)
}
