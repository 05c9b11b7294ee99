/*
 * Runs the slices behind the app's shell (dialog, incoming addresses, drawer and snackbar) through
 * a real store, and checks the helpers that read backend answers. Each test of a slice creates its
 * own store, dispatches through the action creators and then looks at the state, so the steps
 * within a test build on each other.
 */
import { createAppStore } from '.'
import { actionCreators as alertModal } from './alertModal/actions'
import { initialState as closed } from './alertModal/reducer'
import { actionCreators as drawer } from './drawer/actions'
import { actionCreators as links } from './links/actions'
import { getAlert, getErrorMessage, getMetaForUtilityError, getSuccessMessage } from './messages'
import { actionCreators as snackbar } from './snackbar/actions'

describe('the alert dialog', () => {
  it('never keeps a part of the buttons of the dialog before', () => {
    const store = createAppStore()
    const remove = jest.fn()
    store.dispatch(
      alertModal.show({
        message: '¿Eliminar la cuenta?',
        acceptButton: { text: 'Eliminar', color: 'error', onPress: remove },
        cancelButton: { text: 'No' },
      }),
    )
    // `loading` adds to the open dialog instead of replacing it: the question stays while the flag
    // is set.
    store.dispatch(alertModal.loading('Eliminando'))
    expect(store.getState().alertModal).toMatchObject({ message: '¿Eliminar la cuenta?', loading: true })

    store.dispatch(alertModal.show({ message: 'Listo', acceptButton: { text: 'Aceptar' } }))
    // The red colour, the `onPress` and the cancel button of the first dialog would each make this
    // comparison fail. `toEqual` treats an undefined `title` like a missing one.
    expect(store.getState().alertModal).toEqual({
      ...closed,
      title: undefined,
      message: 'Listo',
      acceptButton: { text: 'Aceptar' },
      visible: true,
    })
    store.dispatch(alertModal.hide())
    expect(store.getState().alertModal).toEqual(closed)
  })
})

it('queues incoming addresses and gives up the oldest first', () => {
  const store = createAppStore()
  store.dispatch(links.push({ url: 'a' }))
  store.dispatch(links.push({ url: 'b' }))
  store.dispatch(links.pop())
  expect(store.getState().links.links).toEqual([{ url: 'b' }])
  store.dispatch(links.pop())
  const empty = store.getState()
  // Popping an empty queue must hand back the very same root object, hence `toBe`.
  store.dispatch(links.pop())
  expect(store.getState()).toBe(empty)
})

it('toggles the drawer, or sets it', () => {
  const store = createAppStore()
  // Without an argument the drawer flips, from hidden to true and then to false; with one it takes
  // that value, so a repeated false stays false.
  const steps = [undefined, undefined, true, false, false].map((present) => {
    store.dispatch(drawer.drawerToggled(present))
    return store.getState().drawer.present
  })
  expect(steps).toEqual([true, false, true, false, false])
  store.dispatch(drawer.toggleVisibilityModal(true))
  expect(store.getState().drawer.aboutModalVisible).toBe(true)
})

it('shows the newest message and keeps its text while it hides', () => {
  const store = createAppStore()
  store.dispatch(snackbar.display('Listo'))
  store.dispatch(snackbar.displayInfo('Ojo', 'warning'))
  const shown = store.getState()
  // The same text and kind again leave the state object untouched, so nothing that compares by
  // identity sees a change.
  store.dispatch(snackbar.displayInfo('Ojo', 'warning'))
  expect(store.getState()).toBe(shown)
  store.dispatch(snackbar.hide())
  expect(store.getState().snackbar).toEqual({ message: 'Ojo', alert: 'warning', visible: false })
})

it('reads the texts and flags of the backend answers', () => {
  const error = {
    errors: [{ code: 'a' }, { code: 'b', message: 'Falta el CUIL', meta: { require_cuit: true } }],
  }
  // The first error has no message, so the text comes from the second; with an empty list a
  // general text takes its place.
  expect(getErrorMessage(error)).toBe('Falta el CUIL')
  expect(getErrorMessage({ errors: [] })).toBe('Ocurrió un error, intente nuevamente más tarde')
  expect(getMetaForUtilityError(error, 'require_cuit')).toBe(true)
  expect(getMetaForUtilityError(undefined, 'require_cuit')).toBe(false)
  expect(getSuccessMessage({ message: 'Hecho' })).toBe('Hecho')
  expect(getSuccessMessage(null)).toBe('Su transacción fue procesada exitosamente')
  expect([getAlert({ alert: 'warning' }), getAlert({ alert: '' })]).toEqual(['warning', 'success'])
})
