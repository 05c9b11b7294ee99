/*
 * Checks the card's behaviour from outside: what stays visible under each loading strategy, and
 * which handler a press in the button group reaches. The status colours are checked directly on
 * the mapper, without rendering.
 */
import { fireEvent, render, screen } from '@testing-library/react-native'

import { QVActionCard } from '.'
import { defaultTheme } from '../theme'
import { statusPropsMapper } from './status'

const { Palette } = defaultTheme

describe('action card', () => {
  it.each([
    { strategy: 'root', placeholders: true, title: false, actions: false },
    { strategy: 'internal', placeholders: true, title: false, actions: false },
    { strategy: 'other', placeholders: false, title: true, actions: true },
  ])('loads by the strategy $strategy', ({ strategy, placeholders, title, actions }) => {
    // Must stay uncalled in each case: a loading card is disabled for presses, whichever strategy
    // draws it.
    const mainAction = jest.fn()
    render(
      <QVActionCard
        bottomActions={[{ label: 'Ver' }]}
        dataTestId="card"
        loading
        loadingProps={{ strategy }}
        mainAction={mainAction}
        title="Factura"
      />,
    )
    expect(screen.queryByTestId('skeletonLoader') !== null).toBe(placeholders)
    expect(screen.queryByText('Factura') !== null).toBe(title)
    expect(screen.queryByText('Ver') !== null).toBe(actions)

    // Under 'root' the placeholders replace the pressable area too, so its test id is missing and
    // there is nothing to press.
    const area = screen.queryByTestId('card')
    expect(area !== null).toBe(strategy !== 'root')
    if (area) fireEvent.press(area)
    expect(mainAction).not.toHaveBeenCalled()
  })

  it('runs the grouped action that is pressed', () => {
    const [list, chart] = [jest.fn(), jest.fn()]
    render(
      <QVActionCard
        headerActions={[
          { id: 1, Icon: 'IconList', onPress: list },
          { id: 2, Icon: 'IconChartBar', onPress: chart },
        ]}
        headerActionsProps={{ variant: 'buttonGroup' }}
      />,
    )
    // Neither action is primary, so both are in the group. The card has no `mainAction`, so its
    // area is a plain view and adds no button of its own; index 1 is the chart action.
    fireEvent.press(screen.getAllByRole('button')[1])
    expect([list.mock.calls.length, chart.mock.calls.length]).toEqual([0, 1])
  })

  // The upper-case word proves that case is ignored; the last two rows prove the fallback for an
  // unknown word and for no status.
  it.each([
    ['ACTIVE', Palette.success['01']],
    ['pending', Palette.information['01']],
    ['por vencer', Palette.light['04']],
    ['otra', Palette.error['01']],
    [undefined, Palette.error['01']],
  ])('colours the status %s', (status, backgroundColor) => {
    expect(statusPropsMapper(status, defaultTheme)).toEqual({ backgroundColor })
  })
})
