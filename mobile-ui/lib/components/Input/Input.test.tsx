/*
 * Checks that a field with a title keeps its placeholder hidden until the title has finished
 * rising, whether the field starts empty or with a value.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native'

import { Input } from './index'

jest.useFakeTimers()
/**
 * A move takes 200 ms, so one second of fake time ends it, inside `act` because it sets state.
 */
const settle = () => act(() => jest.advanceTimersByTime(1000))

it.each([{ value: '' }, { value: 'Ana' }])(
  'shows the placeholder of a titled field only under a raised title, starting with "$value"',
  ({ value }) => {
    const draw = (text: string) => <Input placeholder="Ej.: Ana" testID="field" title="Nombre" value={text} />
    const placeholder = () => screen.getByTestId('field').props.placeholder
    render(draw(value))
    expect(placeholder()).toBe('')

    fireEvent(screen.getByTestId('field'), 'focus')
    settle()
    expect(placeholder()).toBe('Ej.: Ana')

    screen.rerender(draw(''))
    fireEvent(screen.getByTestId('field'), 'blur')
    settle()
    fireEvent(screen.getByTestId('field'), 'focus')
    expect(placeholder()).toBe('')
    settle()
    expect(placeholder()).toBe('Ej.: Ana')
  },
)
