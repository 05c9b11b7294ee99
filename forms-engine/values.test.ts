/*
 * Sends filled-in values through `mapResponseValues`, reads the result back with
 * `readResponseValues` and sends it once more. Going out, values move from ids to field keys and
 * take the shape that the backend expects; coming back, they must be what was typed. Both
 * directions therefore have to change together.
 */
import type { FormField } from './types'
import { mapResponseValues, readResponseValues } from './values'

/**
 * The id 12 is why the answers below stand under `id12`.
 */
const field = (more: Partial<FormField>): FormField => ({
  id: 12,
  key: 'dato',
  type: 'Fields::Text',
  ...more,
})

it.each([
  { because: 'texts go as typed', more: {}, value: 'hola', sent: { dato: 'hola' } },
  { because: 'auxiliary fields stay', more: { auxiliary: true }, value: 'hola', sent: {} },
  {
    because: 'the backend wants another order of the date',
    more: { type: 'Fields::Date', configuration: { date_mask: 'YYYY-MM-DD' } },
    value: '05/03/2024',
    sent: { dato: '2024-03-05' },
  },
  {
    because: 'a month has an order of its own',
    more: { type: 'Fields::Date', configuration: { date_mask: 'YYYY-MM', monthYearFormat: true } },
    value: '07/29',
    sent: { dato: '2029-07' },
  },
  {
    because: 'each file has a name of its own',
    more: { type: 'Fields::AttachmentList', key: 'docs' },
    value: ['a', 'b'],
    sent: { docs: [{ docs_0: 'a' }, { docs_1: 'b' }] },
  },
  {
    because: 'the parts of a card have names of the backend',
    more: { type: 'Fields::AnimatedCreditCard', childKeys: ['pan', 'titular'] },
    value: { name: 'ANA', number: '4111' },
    sent: { dato: { pan: '4111', titular: 'ANA' } },
  },
  {
    because: 'a place also goes as its address',
    more: { type: 'Fields::Map', description: 'domicilio' },
    value: { direccion: 'Alsina 1' },
    sent: { dato: { direccion: 'Alsina 1' }, domicilio: 'Alsina 1' },
  },
])('sends $sent: $because', ({ more, value, sent }) => {
  const fields = [field(more)]
  // `id99` matches no field and must not turn up in what is sent.
  expect(mapResponseValues({ id12: value, id99: 'of no field' }, fields)).toEqual(sent)
  // What comes back is what was filled in, and can be sent again.
  const read = readResponseValues(sent, fields)
  // An auxiliary field sends nothing, so its value can't come back.
  if (!fields[0].auxiliary) expect(read).toEqual({ id12: value })
  expect(mapResponseValues(read, fields)).toEqual(sent)
})

it('leaves a date as it is that can’t be read', () => {
  const fields = [field({ type: 'Fields::Date', configuration: { date_mask: 'YYYY-MM-DD' } })]
  // "ayer" doesn't fit the date's notation and goes out untouched rather than being lost.
  expect(mapResponseValues({ id12: 'ayer' }, fields)).toEqual({ dato: 'ayer' })
})
