/*
 * Checks when the field gives up a value that its options don't contain, and that a persistent
 * choice stays on display after its option is gone.
 */
import { render, screen } from '@testing-library/react-native'

import { QVAutocomplete } from './index'

const OPTIONS = [
  { id: 1, label: 'Rosario', value: 'ros' },
  { id: 2, label: 'La Plata', value: 'lpl' },
]

// Only the first case clears: the options are loaded, a value is set, nothing matches and it isn't
// to be kept. Each other case breaks one of these conditions.
it.each([
  { because: 'no option has it', options: OPTIONS, value: 'cba', cleared: true },
  { because: 'the options are on their way', options: undefined, value: 'ros', cleared: false },
  { because: 'there is nothing to clear', options: [], value: '', cleared: false },
  { because: 'it is kept on purpose', options: [], value: 'ros', persist: true, cleared: false },
])('clears its value: $cleared when $because', ({ cleared, options, persist, value }) => {
  const onChange = jest.fn()
  // The binding is made anew at each drawing, as forms do.
  const draw = () => (
    <QVAutocomplete input={{ onChange, value }} options={options} persistSelectedOption={persist} />
  )
  const { rerender } = render(draw())
  // The second drawing brings a new `input` object with the same `onChange`, so the clearing must
  // still happen just once.
  rerender(draw())
  expect(onChange.mock.calls).toEqual(cleared ? [['']] : [])
})

it('keeps showing the chosen option while other options come in', () => {
  const draw = (options: typeof OPTIONS) => (
    <QVAutocomplete input={{ onChange: jest.fn(), value: 'ros' }} options={options} persistSelectedOption />
  )
  const { rerender } = render(draw(OPTIONS))
  // Drops Rosario from the options while the value remains 'ros', so the label can come only from
  // the remembered option.
  rerender(draw(OPTIONS.slice(1)))
  expect(screen.getByDisplayValue('Rosario')).toBeTruthy()
})
