/*
 * Checks both versions of the workflow container through what the user sees and presses: counter,
 * way back and exit call of the card, then labels, lower bar and hardware back button of the
 * screen. Without a version in the properties the card is drawn. BackHandler is replaced before
 * each test, and pressBack plays the system's part by asking the recorded listeners itself.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { NavigationContainer, createNavigationContainerRef } from '@react-navigation/native'
import { createStackNavigator } from '@react-navigation/stack'
import { BackHandler } from 'react-native'

import { QVLabel } from '../QVLabel'
import { QVWorkflowContainer, type QVWorkflowContainerProps } from '.'

const next = 'workflowContainer.bottomActions.nextButton'
const back = 'workflowContainer.bottomActions.returnButton'

const draw = (properties: QVWorkflowContainerProps) => render(<QVWorkflowContainer {...properties} />)

/** What the system does on a press: the newest listener that handles it ends it. */
function pressBack() {
  // Call and result share an index, so a listener counts as gone once the remove function handed
  // out for it has been called. With no live listener, or none that returns true, the outcome is
  // false.
  const listeners = jest.mocked(BackHandler.addEventListener).mock
  return listeners.calls
    .filter((_, index) => !jest.mocked(listeners.results[index].value.remove).mock.calls.length)
    .toReversed()
    .some(([, listener]) => listener())
}

beforeEach(() => {
  // Each registration gets a remove mock of its own; a shared one would make the first removal
  // count for all listeners.
  jest.spyOn(BackHandler, 'addEventListener').mockImplementation(() => ({ remove: jest.fn() }))
})

describe('workflow in a card', () => {
  it.each([
    { stepCounter: undefined, shown: 'Paso 2 de 4' },
    { stepCounter: 'Último', shown: 'Último' },
    { stepCounter: () => 'Casi', shown: 'Casi' },
    { stepCounter: () => undefined, shown: 'Paso 2 de 4' },
  ])('counts "$shown"', ({ stepCounter, shown }) => {
    draw({ currentStep: 2, stepsCount: 4, stepCounter })
    expect(screen.getByText(shown)).toBeOnTheScreen()
  })

  // The first row leaves the button disabled at step 1, while the explicit disabled: false in the
  // second overrides that.
  it.each([
    { currentStep: 1, returnButton: {}, steps: 0, because: 'there is no step before the first' },
    { currentStep: 1, returnButton: { disabled: false }, steps: 1, because: 'the caller allows it' },
    { currentStep: 2, returnButton: {}, steps: 1, because: 'there is a step to return to' },
    { currentStep: 2, returnButton: { hidden: true }, steps: 0, because: 'it is hidden' },
  ])('goes back $steps steps when $because', ({ currentStep, returnButton, steps }) => {
    const onPress = jest.fn()
    draw({ currentStep, stepsCount: 3, returnButton: { ...returnButton, onPress } })
    // A hidden button is out of the accessibility tree, and the query would not find it without
    // this option.
    fireEvent.press(screen.getByLabelText('Anterior', { includeHiddenElements: true }))
    expect(onPress).toHaveBeenCalledTimes(steps)
  })

  it('tells once that it goes, with the function it began with', () => {
    const [first, later] = [jest.fn(), jest.fn()]
    const { rerender, unmount } = draw({ currentStep: 1, stepsCount: 2, onExit: first })
    // The step changes as well as the function, and neither may count as leaving.
    rerender(<QVWorkflowContainer currentStep={2} stepsCount={2} onExit={later} />)
    expect(first).not.toHaveBeenCalled()
    unmount()
    expect([first.mock.calls.length, later.mock.calls.length]).toEqual([1, 0])
  })
})

describe('workflow over the screen', () => {
  it('has its own labels, and no bar without buttons', () => {
    const message = { title: 'Aviso' }
    const { rerender } = draw({ version: 'V1', nextButton: {}, returnButton: { label: 'Salir' }, message })
    expect(screen.getByTestId(next)).toHaveTextContent('Siguiente')
    expect(screen.getByTestId(back)).toHaveTextContent('Salir')

    rerender(
      <QVWorkflowContainer
        version="V1"
        nextButton={{ hidden: true }}
        returnButton={false}
        message={message}
      />,
    )
    // The message lives in the lower bar, so its absence shows that the bar is gone.
    expect(screen.queryByText('Aviso')).toBeNull()
  })

  it('hands the hardware back button to the task in front only', () => {
    const Stack = createStackNavigator()
    const navigation = createNavigationContainerRef<{ Pay: undefined; Help: undefined }>()
    const goBack = jest.fn()
    const Pay = () => <QVWorkflowContainer version="V1" topbar={{ goBack }} title="Pagar" />
    const Help = () => <QVLabel>Ayuda</QVLabel>
    render(
      <NavigationContainer ref={navigation}>
        <Stack.Navigator screenOptions={{ headerShown: false, animation: 'none' }}>
          <Stack.Screen name="Pay" component={Pay} />
          <Stack.Screen name="Help" component={Help} />
        </Stack.Navigator>
      </NavigationContainer>,
    )

    expect(pressBack()).toBe(true)
    expect(goBack).toHaveBeenCalledTimes(1)

    // The stack keeps Pay mounted under Help, so unmounting can't be what silences its listener.
    act(() => navigation.navigate('Help'))
    // Going back updates the navigation state and so needs act; void drops the boolean, as act
    // expects no such value.
    act(() => void pressBack())
    expect(goBack).toHaveBeenCalledTimes(1)
    expect(navigation.getCurrentRoute()?.name).toBe('Pay')
  })

  it('leaves the press to the system when the task has no way back', () => {
    draw({ version: 'V1', topbar: { withBackButton: false }, title: 'Trámite' })
    expect(pressBack()).toBe(false)
  })
})
