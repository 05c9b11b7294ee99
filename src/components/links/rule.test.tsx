/*
 * Presses a link inside a markdown label and checks who gets it: the text's own listener, the
 * app's navigation or the system. Navigation and the opener of addresses are mocked, while the
 * store is the real one, so the dialog's state can be read from it.
 */
import { fireEvent, render, screen } from '@testing-library/react-native'
import { Provider } from 'react-redux'
import { QVLabel, ThemeProvider } from '@kit'

import { AppTheme } from '@app/components/theme'
import { navigationRef } from '@app/navigation/navigationRef'
import { completeTheme } from '@app/setup/userBundle'
import { store } from '@app/store'
import { actionCreators as statusModal } from '@app/store/alert/actions'
import { openAddress } from '@platform/links'

// Must return a promise, since openUrl chains a catch to the result.
jest.mock('@platform/links', () => ({ openAddress: jest.fn(async () => undefined) }))
const navigate = jest.spyOn(navigationRef, 'navigate').mockImplementation(() => undefined)
completeTheme()

const press = (address: string, onLinkPress?: (url: string) => void) => {
  render(
    <ThemeProvider theme={AppTheme}>
      <Provider store={store}>
        <QVLabel withMarkdown onLinkPress={onLinkPress}>{`Podés [seguir](${address}) acá.`}</QVLabel>
      </Provider>
    </ThemeProvider>,
  )
  fireEvent.press(screen.getByText('seguir'))
}

// An empty address matches no web route, so the press gets past the handlers and reaches the
// listener as ''.
it('leaves a link without an address to the text’s own screen', () => {
  const listener = jest.fn()
  press('', listener)
  expect(listener).toHaveBeenCalledWith('')
  expect(openAddress).not.toHaveBeenCalled()
})

it('opens a screen in the app instead of its page, and puts away the dialog that led there', () => {
  const listener = jest.fn()
  // Shown first, so that the check below has a dialog to find closed.
  store.dispatch(statusModal.show({ message: 'Podés [seguir](/tramites) acá.' }))
  press('/tramites', listener)
  expect(navigate).toHaveBeenCalledWith('ProceduresTab')
  expect(store.getState().alert.visible).toBe(false)
  expect(listener).not.toHaveBeenCalled()
})

it('opens any other sound address outside', () => {
  press('https://www.example.com/ayuda')
  expect(openAddress).toHaveBeenCalledWith('https://www.example.com/ayuda')
})
