/*
 * Exercises the hook and its dialog together against a real store and a fake network, by pressing
 * a download button as a customer would. `pressDownload` fills the store, renders the small `Bill`
 * screen and presses; each case then checks whether the bill was downloaded, the dialog was shown
 * or a request was sent.
 */
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native'
import { Provider } from 'react-redux'

import { AppTheme } from '@app/components/theme'
import type { ConditionList } from '@app/config/types'
import { createAppStore } from '@app/store'
import { actionCreators as accountActions } from '@app/store/account/actions'
import type { Account } from '@app/store/account/types'
import { actions as authActions } from '@app/store/auth/types'
import { QVButton, ThemeProvider } from '@kit'
import { network } from '@platform/testing/network'

import { ActionModal, useDigitalBillAdherence } from '.'

const EMAILS = '/api/v2/accounts/contact_emails'
/**
 * The starting point for the cases: an account that may still join. A case changes single fields
 * through `record`.
 */
const account: Account = {
  id: 1,
  client_number: '10-1',
  holder_name: '',
  rate: 'T1',
  adherence_to_digital_bill: 'unsubscribed',
}
/**
 * Shared by the whole module, so its calls add up across cases unless they are cleared.
 */
const download = jest.fn()

type Offer = { enabled: boolean; isRestricted?: boolean; accountConditions?: ConditionList }

/**
 * Wires the hook as a screen does: the button gets `handleClickDownload` and the dialog is spread
 * from `dialog`, so a prop missing between the two would show up here.
 */
function Bill({ offer }: { offer?: Offer }) {
  const settings = { digitalBillAdherenceDialog: offer }
  const adherence = useDigitalBillAdherence(account.client_number, download, settings)
  return (
    <>
      <QVButton onPress={adherence.handleClickDownload}>Bajar factura</QVButton>
      <ActionModal {...adherence.dialog} />
    </>
  )
}

/**
 * The store is filled before the render, because whether the offer applies is worked out while
 * rendering and the press uses that render's handler.
 */
function pressDownload(offer?: Offer, record: Partial<Account> = {}, email = 'lucia@example.com') {
  const store = createAppStore()
  store.dispatch({ type: authActions.GET_USER_SUCCESS, target: 'currentUser', payload: { id: 7, email } })
  store.dispatch(accountActions.getCurrentAccountSuccess({ ...account, ...record }))
  render(
    <ThemeProvider theme={AppTheme}>
      <Provider store={store}>
        <Bill offer={offer} />
      </Provider>
    </ThemeProvider>,
  )
  fireEvent.press(screen.getByText('Bajar factura'))
}

// Without this, a second case would find two calls where it expects `toHaveBeenCalledTimes(1)`.
beforeEach(() => {
  network.reset()
  download.mockClear()
})

// Each row breaks one condition of the offer and leaves the others met, so a failure points at the
// condition that is no longer checked.
it.each([
  { because: 'nothing is configured', offer: undefined },
  { because: 'the offer is off', offer: { enabled: false } },
  {
    because: 'the account is of another kind',
    offer: { enabled: true, accountConditions: [{ profile: '1' }] },
  },
  {
    because: 'the account has the digital bill',
    offer: { enabled: true },
    record: { adherence_to_digital_bill: 'subscribed_from_utility' } as const,
  },
  { because: 'the user has no address to send it to', offer: { enabled: true }, email: '' },
])('downloads at once when $because', ({ offer, record, email }) => {
  pressDownload(offer, record, email)
  expect(download).toHaveBeenCalledTimes(1)
  expect(screen.queryByText('Adherirme')).toBeNull()
})

it('offers the digital bill first, and downloads for who doesn’t want it', () => {
  pressDownload({ enabled: true, accountConditions: [] })
  // Checked before the dialog is answered: opening the offer must hold the download back, not run
  // beside it.
  expect(download).not.toHaveBeenCalled()
  fireEvent.press(screen.getByText('Descargar'))
  expect(download).toHaveBeenCalledTimes(1)
  expect(screen.queryByText('Adherirme')).toBeNull()
})

it('joins the account with the user’s own address, without a download', async () => {
  // The answer has to be in place before the press that sends the request. A failing status is
  // enough, as the case looks at what was sent and not at the result.
  network.answerJob('PUT', EMAILS, { status: 500 })
  pressDownload({ enabled: true, isRestricted: true })
  expect(screen.queryByText('Descargar')).toBeNull()
  fireEvent.press(screen.getByText('Adherirme'))
  // The request leaves some time after the press. The inner `expect` throws until it is found,
  // which makes `waitFor` try again, and the found request is then returned.
  const request = await waitFor(() => {
    const sent = network.sent.find(({ path }) => path === EMAILS)
    expect(sent).toBeTruthy()
    return sent
  })
  // Gives pending promise callbacks a turn inside `act`, so a late download would be noticed
  // below.
  await act(async () => {})
  expect(JSON.stringify(request?.body)).toContain('"contact_emails":["lucia@example.com"]')
  expect(download).not.toHaveBeenCalled()
})
