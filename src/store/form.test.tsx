/*
 * Renders a redux-form against the real app store and checks that its stored values follow the
 * mounted fields. The steps build on one another, so their order matters.
 */
import { act, render } from '@testing-library/react-native'
import { Provider } from 'react-redux'
import { change, Field, getFormValues, reduxForm, reset } from 'redux-form'

import { QV_FORM } from '@app/config/constants'

import { createAppStore } from '.'

const Nothing = () => null

const Form = reduxForm<object, { names: string[] }>({ form: QV_FORM })(({ names }) =>
  names.map((name) => <Field key={name} name={name} component={Nothing} />),
)

it('keeps the values of a server-defined form equal to the fields on screen', () => {
  const store = createAppStore()
  const values = () => getFormValues(QV_FORM)(store.getState())
  // Both initial values are passed whichever fields are shown, so a missing id2 can only come from
  // its field not being mounted.
  const show = (...fields: string[]) => (
    <Provider store={store}>
      <Form names={fields} initialValues={{ id1: 'Ana', id2: 'Paz' }} />
    </Provider>
  )

  const screen = render(show('id1'))
  expect(values()).toEqual({ id1: 'Ana' })

  screen.rerender(show('id1', 'id2'))
  expect(values()).toEqual({ id1: 'Ana', id2: 'Paz' })

  // Zero is a real answer and must stay, whereas the empty string below removes the key.
  act(() => void store.dispatch(change(QV_FORM, 'id1', 0)))
  expect(values()).toEqual({ id1: 0, id2: 'Paz' })
  act(() => void store.dispatch(change(QV_FORM, 'id1', '')))
  expect(values()).toEqual({ id2: 'Paz' })

  // The field of id2 unmounts and id1 was emptied before, so nothing is left; the fallback accepts
  // undefined as well as an empty object.
  screen.rerender(show('id1'))
  expect(values() ?? {}).toEqual({})
  // Resetting brings back Ana but not Paz, whose field is off the screen.
  act(() => void store.dispatch(reset(QV_FORM)))
  expect(values()).toEqual({ id1: 'Ana' })
})
