/*
 * Tests the phone input through an owner that holds its value, as a form would. The first test
 * follows typed text to the reported values, the second follows focus across the two inputs. Blur
 * is reported after a wait, hence the fake timers.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { useState } from 'react'

import { QVPhoneInput } from './index'

jest.useFakeTimers()

const onBlur = jest.fn()
const onChange = jest.fn()
const onFocus = jest.fn()

function Owner({ initial = '' }) {
  const [value, setValue] = useState(initial)
  // Reports are recorded and also stored, so the next render gets the reported text back as
  // `value`.
  onChange.mockImplementation(setValue)
  return (
    <QVPhoneInput dataTestId="phone" onBlur={onBlur} onChange={onChange} onFocus={onFocus} value={value} />
  )
}

const field = (name: 'areaCode' | 'phoneNumber') => screen.getByTestId(`phone.${name}`)

beforeEach(() => jest.clearAllMocks())

it('reports one text for both fields and opens the number with its area code', () => {
  render(<Owner />)
  expect(field('phoneNumber').props.editable).toBe(false)
  fireEvent.changeText(field('areaCode'), '2-2')
  expect(screen.getByText('Código de área inválido')).toBeTruthy()
  fireEvent.changeText(field('areaCode'), '221')
  expect(field('phoneNumber').props).toMatchObject({ editable: true })
  // Only its digits count towards the ten.
  fireEvent.changeText(field('phoneNumber'), '456-78 901')
  // '2-2' loses its hyphen and gives '22-'. After 221, seven of the ten digits are left, so
  // 45678901 ends at 4567890.
  expect(onChange.mock.calls.flat()).toEqual(['22-', '221-', '221-4567890'])
})

it('is one field for its form', () => {
  const { unmount } = render(<Owner initial="11-45678901" />)
  fireEvent(field('areaCode'), 'focus')
  fireEvent(field('areaCode'), 'blur')
  fireEvent(field('phoneNumber'), 'focus')
  // The second input took the focus within the wait, so the group was never left.
  act(() => jest.advanceTimersByTime(200))
  expect([onFocus.mock.calls.length, onBlur.mock.calls.length]).toEqual([1, 0])

  fireEvent(field('phoneNumber'), 'blur')
  act(() => jest.advanceTimersByTime(200))
  expect(onBlur.mock.calls).toEqual([['11-45678901']])

  fireEvent(field('areaCode'), 'focus')
  fireEvent(field('areaCode'), 'blur')
  // Unmounting has to drop the blur that is still waiting; the count stays at 1.
  unmount()
  jest.advanceTimersByTime(200)
  expect(onBlur).toHaveBeenCalledTimes(1)
})
