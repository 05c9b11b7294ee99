/*
 * Runs small made-up forms through the visibility functions and through `getFieldRules`. The first
 * group shares one form whose fields depend on each other's answers, and looks at what is shown,
 * which options are left, what is dropped and how fields are ordered. The second builds the checks
 * of a single field, runs them on a value and compares the first complaint. Answers are kept under
 * "id" and the field's id, and a choice holds the option's `value`, whereas dependencies between
 * fields name the option's id.
 */
import { provideTexts } from '@common/texts'

import { getFieldRules } from './checks'
import type { FormField } from './types'
import { arrangeFields, dropHidden, getSteps, getVisibility } from './visibility'

/**
 * Makes a new object on each call, which matters to `getFieldRules`, since it remembers rules by
 * object. `more` comes last and so may replace any default.
 */
const field = (id: number, more: Partial<FormField> = {}): FormField => ({
  id,
  key: `k${id}`,
  type: 'Fields::Text',
  ...more,
})
/**
 * Without `parents` the option depends on no other.
 */
const option = (id: number, value: string, parents?: number[]) => ({
  id,
  value,
  name: value.toUpperCase(),
  parent_field_option_ids: parents,
})

const city = field(1, { type: 'Fields::Select', field_options: [option(1, 'a'), option(2, 'b')] })
const list = field(2, { type: 'Fields::Checklist', field_options: [option(3, 'c'), option(4, 'd')] })
/**
 * The parents of "e" belong to two different fields: 1 is an option of the city, 3 one of the
 * checklist. Either is enough.
 */
const street = field(3, {
  type: 'Fields::Radio',
  field_options: [option(5, 'e', [1, 3]), option(6, 'f', [2])],
})
/**
 * Waits for option 2 of the city, so the answer that shows it is "b", that option's value.
 */
const other = field(4, { visibility_parent_field_key_id: 1, visibility_parent_field_option_values: [2] })
const sure = field(5, { type: 'Fields::Checkbox' })
/**
 * Shown while the box isn't ticked. A box without an answer counts as unticked, so this field is
 * there in an empty form.
 */
const unsure = field(6, { visibility_checkbox_field_id: 5, visibility_checkbox_field_value: false })
const all = [city, list, street, other, sure, unsure]

describe('what a form shows', () => {
  // In the third case "b" is option 2: it shows field 4 and leaves the street option 6, while the
  // ticked box hides field 6. In the fourth, "c" among the checked values is option 3, which
  // brings option 5 without any city.
  it.each([
    { values: {}, shown: [1, 2, 5, 6], options: [], because: 'no street belongs to no city' },
    { values: { id1: 'a' }, shown: [1, 2, 3, 5, 6], options: [5], because: 'a city brings its streets' },
    { values: { id1: 'b', id5: true }, shown: [1, 2, 3, 4, 5], options: [6], because: 'a box hides a field' },
    {
      values: { id2: ['d', 'c'] },
      shown: [1, 2, 3, 5, 6],
      options: [5],
      because: 'one of several is enough',
    },
  ])('$shown: $because', ({ values, shown, options }) => {
    const { isVisible, optionsOf } = getVisibility(all, values)
    // Filtering keeps the order of `all`, so the expected ids have to follow it.
    expect(all.filter(isVisible).map(({ id }) => id)).toEqual(shown)
    // Asked even where the street is hidden; the list is then empty.
    expect(optionsOf(street).map(({ id }) => id)).toEqual(options)
  })

  it('asks for no choice that offers nothing, unless the form insists', () => {
    // Its one option needs the city's option 1, so without a city there is nothing to choose.
    const search = { type: 'Fields::AutoComplete', field_options: [option(7, 'g', [1])] }
    const { isVisible } = getVisibility([city, field(8, search)], {})
    expect(isVisible(field(8, search))).toBe(false)
    // The flag is set on the field that is asked about and not on the one in the list, so the
    // answer depends on the object passed in.
    expect(isVisible(field(8, { ...search, show: true }))).toBe(true)
    expect(getVisibility([city, field(8, search)], { id1: 'a' }).isVisible(field(8, search))).toBe(true)
  })

  it('takes back what a choice hides, and what hung on that', () => {
    const shop = field(10, {
      type: 'Fields::Select',
      field_options: [option(8, 'pan')],
      visibility_parent_field_key_id: 1,
      visibility_parent_field_option_values: [1],
    })
    // Hangs on the shop, which itself hangs on the city: a chain of two.
    const oven = field(11, {
      visibility_parent_field_key_id: 10,
      visibility_parent_field_option_values: [8],
    })
    const values = { id1: 'a', id10: 'pan', id11: 'gas' }
    // With nothing to drop the very same object comes back, not an equal copy.
    expect(dropHidden([city, shop, oven], values)).toBe(values)
    // City "b" hides the shop, whose answer "pan" goes; with that gone the oven is hidden too and
    // "gas" follows.
    expect(dropHidden([city, shop, oven], { ...values, id1: 'b' })).toEqual({ id1: 'b' })
  })

  it('puts fields in their places, and sections into steps with the rest last', () => {
    const ids = (fields: FormField[]) => fields.map(({ id }) => id)
    const rows = [
      field(1, { order: 3, suborder: 2 }),
      field(2, { order: 1 }),
      field(3, { order: 3, suborder: 1 }),
    ]
    // Field 2 has order 1; fields 3 and 1 share order 3, and their suborders 1 and 2 settle it.
    expect(ids(arrangeFields(rows))).toEqual([2, 3, 1])
    // A single field without an order is enough to leave the whole list as it was given.
    expect(ids(arrangeFields([...rows, field(4)]))).toEqual([1, 2, 3, 4])
    const steps = [field(1, { section: 5 }), field(2), field(3, { section: 2 }), field(4, { section: 5 })]
    // Section 2 comes before 5 although it is listed later, fields 1 and 4 keep their order within
    // a step, and field 2, without a section, closes the form.
    expect(getSteps(steps).map(ids)).toEqual([[3], [1, 4], [2]])
  })
})

describe('what a field demands', () => {
  // Gives one text for whatever is asked, so that checks which take their wording from there have
  // something to say.
  beforeAll(() => provideTexts(() => 'Fecha inválida'))

  // Takes the first truthy message, in the order in which the rules were put together; undefined
  // means that no check complained.
  const complaint = (more: Partial<FormField>, value: unknown) =>
    getFieldRules(field(1, more))
      .validate.map((check) => check(value, {}))
      .find(Boolean)

  // "31/02/2026" has the right shape but names no real day. The unknown rule at the end must pass
  // without a complaint.
  it.each([
    { more: { required: true }, value: '', says: 'Campo obligatorio' },
    { more: { required: true, required_message: 'Falta' }, value: undefined, says: 'Falta' },
    { more: { type: 'Fields::Email' }, value: 'a@', says: 'El email ingresado no es válido' },
    { more: { type: 'Fields::Date' }, value: '31/02/2026', says: 'Fecha inválida' },
    { more: { type: 'Fields::Phone' }, value: '11-4567-8901', says: undefined },
    {
      more: { type: 'Fields::Phone', configuration: { minLength: 10 } },
      value: '11-1234567',
      says: 'Formato inválido',
    },
    {
      more: { type: 'Fields::Phone', child_keys: ['area', 'number'] },
      value: { area: '11', number: '12345678' },
      says: undefined,
    },
    {
      more: {
        type: 'Fields::Date',
        configuration: { customDateValidations: { avoidSameOrBeforeDates: { active: true } } },
      },
      value: '01/01/2020',
      says: 'Fecha inválida',
    },
    {
      more: {
        type: 'Fields::CreditCard',
        configuration: { invalid_bins: ['411111'], error_message: 'Otra' },
      },
      value: '4111111111111111',
      says: 'Otra',
    },
    { more: { type: 'Fields::Date', configuration: { monthYearFormat: true } }, value: '', says: undefined },
    { more: { format: '^\\d+$', format_error_message: 'Números' }, value: 'x', says: 'Números' },
    {
      more: { field_validations: [{ name: 'minLength', params: { min: 3, errorMessage: 'Corto' } }] },
      value: 'ab',
      says: 'Corto',
    },
    { more: { field_validations: [{ name: 'required' }] }, value: '', says: 'Campo obligatorio' },
    {
      more: {
        field_validations: [{ name: 'passwordValidations', params: { passMinLength: 4, passMaxLength: 8 } }],
      },
      value: 'abc',
      says: 'La contraseña no cumple la longitud mínima',
    },
    {
      more: {
        field_validations: [
          {
            name: 'validateCBU',
            params: { cbuEntityKey: 'banco', cbuNumberKey: 'cbu', errorMessage: 'Malo' },
          },
        ],
      },
      value: { banco: 'Nación', cbu: '0110599520000001235579' },
      says: undefined,
    },
    { more: { field_validations: [{ name: 'ofALaterVersion' }] }, value: 'ab', says: undefined },
  ])('$value gets "$says"', ({ more, value, says }) => {
    expect(complaint(more, value)).toBe(says)
  })

  it('does without a filter that it can’t read', () => {
    // An opening bracket without its partner is no regular expression.
    const broken = [{ name: 'normalizeByRegex', params: { regex: '(' } }]
    expect(getFieldRules(field(1, { field_normalizers: broken })).normalize).toBeUndefined()
  })

  it('checks the form of an answer once there is one to choose', () => {
    const chosen = field(9, { type: 'Fields::Select', showWithoutOptions: true, format: '^a$' })
    // Uses one field object throughout, so the remembered rules have to be made anew when
    // `isAnswerable` changes. The format is the only check here, hence 0 and then 1.
    const count = (isAnswerable: boolean) => getFieldRules(chosen, [], isAnswerable).validate.length
    expect([count(false), count(true), count(true)]).toEqual([0, 1, 1])
    // Compares by identity. The default `allFields` is a new array on each call, which doesn't
    // matter to a field without a condition.
    expect(getFieldRules(chosen).validate).toBe(getFieldRules(chosen).validate)
  })

  it('can make a condition over other fields', () => {
    const until = field(8, { logic_evaluation: '$k8_2 >= $k7_1', logic_evaluation_error_message: 'Antes' })
    // The condition names a field by its key and order: `$k8_2` is field 8 in place 2, so the
    // orders set here must match it.
    const fields = [field(7, { order: 1 }), { ...until, order: 2 }]
    // A text that isn't required has no other check, so the condition comes first.
    const [check] = getFieldRules(fields[1], fields).validate
    // 3 >= 5 doesn't hold, so the field's own message is said; 6 >= 5 does.
    expect(check('3', { id7: '5', id8: '3' })).toBe('Antes')
    expect(check('6', { id7: '5', id8: '6' })).toBeUndefined()
    // While field 7 has no answer, the condition raises no complaint.
    expect(check('6', { id8: '6' })).toBeUndefined()
  })
})
