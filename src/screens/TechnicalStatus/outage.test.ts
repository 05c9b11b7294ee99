/*
 * Pins down which state and texts describeOutage gives for each kind of outage, and where
 * truncateText starts to cut.
 */
import { describeOutage, truncateText } from './outage'

const since = 'Mañana a las 9 h'

// The last two cases differ only in the description: without one the date is the subtitle, with
// one it moves to since.
it.each([
  { outage: undefined, state: 'inactive', title: 'No hay cortes registrados en tu zona.' },
  { outage: {}, state: 'inactive', title: 'No hay cortes registrados en tu zona.' },
  {
    outage: { active: true, outage_type: 'suspended' },
    state: 'suspended',
    title: '',
    subtitle: 'Servicio suspendido',
  },
  { outage: { active: true, outage_type_label: 'Corte' }, state: 'active', title: 'Corte', subtitle: '' },
  { outage: { started_at: since }, state: 'future', title: '', subtitle: since },
  {
    outage: { started_at: since, outage_description: 'Mejoras' },
    state: 'future',
    subtitle: 'Mejoras',
    since,
  },
])('tells $outage as $state', ({ outage, ...told }) => {
  expect(describeOutage(outage)).toMatchObject(told)
})

it('cuts only what is too long', () => {
  expect(truncateText('a'.repeat(70))).toHaveLength(70)
  // 67 letters and three dots make 70, the limit itself.
  expect(truncateText('a'.repeat(71))).toBe(`${'a'.repeat(67)}...`)
})
