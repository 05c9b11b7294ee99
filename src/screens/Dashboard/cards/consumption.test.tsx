/*
 * Checks how consumption is compared, first as a pure function and then through the two cards
 * rendered over a real store and a scripted network. The table fixes percentages, colours and
 * texts for single records. The later tests put an account in the store, let the cards ask for its
 * periods, and look at both the screen and the requests sent. They cover the shared request, a
 * change of account while an answer is pending, and the retry after a failure.
 */
import { NavigationContainer } from '@react-navigation/native'
import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { Provider } from 'react-redux'

import { AppTheme } from '@app/components/theme'
import type { BilledPeriod } from '@app/services/accountTypes'
import { setUpDates } from '@app/setup/dates'
import { createAppStore } from '@app/store'
import { actionCreators as accountActions } from '@app/store/account/actions'
import { ThemeProvider } from '@kit'
import { type Answer, network } from '@platform/testing/network'

import { ConsumptionEvolution } from './ConsumptionEvolution'
import { getConsumptionComparison } from './ConsumptionEvolution/comparison'
import { ConsumptionIndicators } from './ConsumptionIndicators'

beforeAll(setUpDates)
// Tests below script the same path for account 1 and one of them counts the requests sent, so
// nothing may carry over from one test to the next.
beforeEach(() => network.reset())

describe('the comparison of consumptions', () => {
  // The halves fix the rounding: a rise of 2.5% shows as 3% but a fall of 2.5% as 2%, as when -2.5
  // is rounded up to -2 before its sign is dropped. A target takes the place of the earlier
  // consumption: 120 against 200 is 40% below. A target of 0 gives 100% rather than the 20% that
  // 100 would give, while the text still speaks of the earlier period.
  it.each([
    { current: 0, before: 0, shows: '0%', colorTheme: 'success' },
    { current: 50, before: 0, shows: '100%', colorTheme: 'warning' },
    { current: 102.5, before: 100, shows: '3%', colorTheme: 'warning' },
    { current: 97.5, before: 100, shows: '2%', colorTheme: 'success' },
    { current: 120, before: 100, target: 200, shows: '40%', colorTheme: 'success', says: /por debajo de tu/ },
    { current: 120, before: 100, target: 0, shows: '100%', colorTheme: 'warning', says: /anterior/ },
    { current: 120, before: undefined, shows: undefined, colorTheme: 'gray', says: /anterior/ },
  ])('shows $shows for $current against $before, with a target of $target', (row) => {
    // Rows that don't name a text of their own expect the one about the earlier period.
    const { current, before, target, shows, colorTheme, says = /anterior/ } = row
    const record = {
      period: '202603',
      consumption: current,
      target_consumption: target,
      consumptions_before: { consumption: before },
    }
    const comparison = getConsumptionComparison(record, false)
    expect(comparison.percentage).toBe(shows)
    // Only the row without an earlier consumption has no percentage and so expects 'Sin datos'.
    // The string '0%' is truthy, so equal consumptions still expect the month.
    expect(comparison).toMatchObject({
      colorTheme,
      description: expect.stringMatching(says),
      period: shows ? 'Período 03 (marzo)' : 'Sin datos',
    })
  })
})

const account = (id: number) => ({ id, client_number: `10-${id}`, holder_name: 'Lucía', rate: 'T1' })
/**
 * Only an omitted third argument leaves out the earlier consumption; an explicit 0 would still
 * build a record for it.
 */
const period = (month: string, consumption: number, before?: number): BilledPeriod => {
  const values = { period: month, amount: 1, period_started_on: '', period_ended_on: '' }
  return {
    ...values,
    consumption,
    consumption_unit: 'kWh',
    power_unit: 'KW',
    reactive_energy_unit: 'kVArh',
    consumptions_before: before === undefined ? undefined : { ...values, consumption: before },
  }
}
const consumptions = (id: number) => `/api/v1/accounts/${id}/consumptions`

/**
 * The account is put in the store before rendering, so the cards find it on their first render.
 * The store is returned so that a test can switch accounts while the cards stay mounted.
 */
function open(cards = [ConsumptionIndicators, ConsumptionEvolution]) {
  const store = createAppStore()
  store.dispatch(accountActions.getCurrentAccountSuccess(account(1)))
  render(
    <ThemeProvider theme={AppTheme}>
      <Provider store={store}>
        <NavigationContainer>{cards.map((Card, index) => Card && <Card key={index} />)}</NavigationContainer>
      </Provider>
    </ThemeProvider>,
  )
  return store
}

it('holds the newest consumption against a usual one with one request for both cards', async () => {
  // With 300 now and 250 before, the rise is 50 / 250 = 20%. The usual consumption of 200 is the
  // mean of the two periods, (300 + 100) / 2.
  network.answerJob('GET', consumptions(1), { body: [period('202603', 300, 250), period('202602', 100)] })
  open()
  expect(await screen.findByText('300 kWh')).toBeTruthy()
  expect(screen.getByText('200 kWh')).toBeTruthy()
  expect(screen.getByText('20%')).toBeTruthy()
  const asked = network.sent.filter(({ path }) => path === consumptions(1))
  // A single entry proves that the two cards shared one request; a second request would add
  // another 13 to the list.
  expect(asked.map(({ query }) => query?.periods)).toEqual([13])
})

it('never shows what the account before consumed, and asks again after a failure', async () => {
  // Does nothing until the network asks for account 1; the promise made then puts its own resolve
  // function here, which lets the test choose when the answer arrives.
  let give: (answer: Answer) => void = () => {}
  network.answerJob('GET', consumptions(1), () => new Promise<Answer>((resolve) => (give = resolve)))
  network.answerJob('GET', consumptions(2), { status: 500 })
  const store = open()
  // Leaves real time for the first request to go out, so that it is already pending when the
  // account changes and give has been replaced.
  await act(() => new Promise((resolve) => setTimeout(resolve, 20)))
  act(() => void store.dispatch(accountActions.getCurrentAccountSuccess(account(2))))
  expect(await screen.findAllByText('Reintentar')).toHaveLength(2)
  // The answer for account 1 arrives when account 2 is current and has already failed. It has to
  // be dropped, or 300 kWh would appear under the wrong account.
  await act(async () => give({ body: [period('202603', 300)] }))
  expect(screen.queryByText('300 kWh')).toBeNull()

  // Replaces the failing answer before the retry is pressed. With a single period the newest
  // consumption and the mean are both 80, which gives the two matches expected.
  network.answerJob('GET', consumptions(2), { body: [period('202603', 80)] })
  fireEvent.press(screen.getAllByText('Reintentar')[0])
  expect(await screen.findAllByText('80 kWh')).toHaveLength(2)
})
