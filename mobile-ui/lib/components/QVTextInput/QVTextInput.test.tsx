/*
 * Renders the text field inside a small form and checks that typed text appears at once, while the
 * form's own value wins after a pause. Other cases cover resets from outside, shortening of long
 * text and the way an error is announced. Fake timers drive the pauses, so the settled value is
 * read only after time has been advanced.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { useState } from 'react'

import { QVButton } from '../QVButton'
import { QVTextInput } from './index'

jest.useFakeTimers()

type OwnerProps = { accept?: (text: string) => string; initial?: string; onBlur?: () => void }

/** A form: it stores what it accepts, and can be reset from outside. */
function Owner({ accept = (text) => text, initial = '', onBlur }: OwnerProps) {
  // The two buttons set the value directly and so bypass accept, as a reset from outside would.
  const [value, setValue] = useState(initial)
  return (
    <>
      <QVButton onPress={() => setValue('')}>Vaciar</QVButton>
      <QVButton onPress={() => setValue('Zoe')}>Completar</QVButton>
      <QVTextInput
        dataTestId="field"
        onBlur={onBlur}
        onChange={(text) => setValue(accept(text))}
        title="Nombre"
        value={value}
        version="V1"
      />
    </>
  )
}

const shown = () => screen.getByTestId('field').props.value
/**
 * Wrapped in act so that state updates caused by the timers are rendered before the next
 * expectation.
 */
const pause = () => act(() => jest.advanceTimersByTime(150))

describe('what a text field shows', () => {
  it.each([
    { because: 'the form accepts it', accept: (text: string) => text, typed: 'a1b', settled: 'a1b' },
    {
      because: 'the form keeps digits only',
      // Typing a, a1, a1b makes the form store an empty text, then 1, then 1 again, while the
      // field shows each typed text until the pause.
      accept: (text: string) => text.replace(/\D/g, ''),
      typed: 'a1b',
      settled: '1',
    },
    { because: 'the form refuses it', accept: () => 'x', typed: 'xy', settled: 'x' },
  ])('is "$settled" in the end when $because', ({ accept, settled, typed }) => {
    render(<Owner accept={accept} />)
    for (let end = 1; end <= typed.length; end += 1) {
      fireEvent.changeText(screen.getByTestId('field'), typed.slice(0, end))
      expect(shown()).toBe(typed.slice(0, end))
    }
    pause()
    expect(shown()).toBe(settled)
  })

  it('follows a reset while the field has the focus', () => {
    render(<Owner initial="Ana" />)
    fireEvent(screen.getByTestId('field'), 'focus')
    fireEvent.press(screen.getByText('Vaciar'))
    // No pause comes before this check: the reset must show at once, even with the focus in the
    // field.
    expect(shown()).toBe('')

    fireEvent.changeText(screen.getByTestId('field'), 'Eva')
    fireEvent.press(screen.getByText('Completar'))
    pause()
    expect(shown()).toBe('Zoe')
  })

  it('is shortened only on the screen', () => {
    const whole = 'una.direccion.larga@example.com'
    render(<Owner initial={whole} />)
    const field = screen.getByTestId('field')
    fireEvent(field, 'layout', { nativeEvent: { layout: { width: 160 } } })
    // The shortened text, 17 characters and three dots, is a separate element hidden from
    // accessibility, hence the hidden option. The input's value stays whole.
    expect(screen.getByText('una.direccion.lar...', { hidden: true })).toBeTruthy()
    expect(shown()).toBe(whole)

    fireEvent(field, 'focus')
    expect(screen.queryByText(/\.\.\.$/, { hidden: true })).toBeNull()
  })
})

it('says its error with the field', () => {
  render(<QVTextInput dataTestId="field" error="Falta el nombre" title="**Nombre**" version="V1" />)
  // The title is found without its asterisks, so the markup must not reach the accessibility
  // label.
  const field = screen.getByLabelText('Nombre')
  expect(field.props.accessibilityHint).toBe('Falta el nombre')
  expect(screen.getByTestId('field.validation.group_0.item_0.text')).toHaveTextContent('Falta el nombre')
})
