/*
 * Checks which buttons the tour's box offers at each place in the tour and which callback the main
 * button fires. A table covers a tour of one step and the first, middle and last of three; a
 * separate case renders a step without any texts.
 */
import { fireEvent, render, screen } from '@testing-library/react-native'

import { QVWalkthroughStep } from '.'

/**
 * All four labels differ, so finding a button by its text also proves which label was chosen.
 */
const buttonTexts = { previous: 'Atrás', next: 'Siguiente', finish: 'Finalizar', start: 'Comenzar' }
const step = (identifier: string) => ({ identifier, title: `Título ${identifier}`, description: 'Texto' })

describe("the tour's box", () => {
  it.each([
    { steps: ['1'], current: '1', button: 'Finalizar', ends: true, previous: false },
    { steps: ['1', '2', '3'], current: '1', button: 'Comenzar', ends: false, previous: false },
    { steps: ['1', '2', '3'], current: '2', button: 'Siguiente', ends: false, previous: true },
    { steps: ['1', '2', '3'], current: '3', button: 'Finalizar', ends: true, previous: true },
  ])('offers "$button" on step $current of $steps', ({ steps, current, button, ends, previous }) => {
    // Fresh mocks for each row, so the call counts below belong to a single press.
    const [next, finish] = [jest.fn(), jest.fn()]
    render(
      <QVWalkthroughStep
        buttonTexts={buttonTexts}
        colors={{}}
        handleFinishWalkthrough={finish}
        next={next}
        previous={jest.fn()}
        step={{ identifier: current }}
        stepsConfig={steps.map(step)}
      />,
    )
    fireEvent.press(screen.getByText(button))
    // Comparing both counts at once also shows that the other callback stayed silent: `[0, 1]` on
    // a last step, `[1, 0]` before it.
    expect([next.mock.calls.length, finish.mock.calls.length]).toEqual(ends ? [0, 1] : [1, 0])
    expect(screen.queryByText('Atrás') !== null).toBe(previous)
  })

  it('can be closed also when it knows nothing of the step', () => {
    const finish = jest.fn()
    const actions = { next: jest.fn(), previous: jest.fn(), handleFinishWalkthrough: finish }
    render(
      <QVWalkthroughStep {...actions} buttonTexts={buttonTexts} colors={{}} step={{ identifier: '9' }} />,
    )
    // The close button comes first in the tree. An empty rest means that neither the previous nor
    // the main button was drawn.
    const [close, ...others] = screen.getAllByRole('button')
    fireEvent.press(close)
    expect(finish).toHaveBeenCalled()
    expect(others).toEqual([])
  })
})
