/*
 * Passes the dialog's action creators straight to its reducer, without a store, and compares the
 * states that come out. The first test shows that nothing of an earlier dialog outlives a newer
 * one or a hide. The second shows that the callback belongs to the creation of the action and is
 * not kept in the state.
 */
import { actionCreators } from './actions'
import { initialState, reducer } from './reducer'

describe('status dialog', () => {
  it('shows the newest request and forgets it when hidden', () => {
    const first = reducer(
      initialState,
      actionCreators.show({ title: 'Pago', statusType: 'error', acceptButton: { text: 'Reintentar' } }),
    )
    const second = reducer(first, actionCreators.show({ message: 'Listo', statusType: 'success' }))

    expect(first).toMatchObject({ visible: true, title: 'Pago', acceptButton: { text: 'Reintentar' } })
    // toEqual passes over undefined fields, so the title and button may remain as keys without a
    // value.
    expect(second).toEqual({ visible: true, message: 'Listo', statusType: 'success' })
    expect(reducer(second, actionCreators.hide())).toBe(initialState)
  })

  it('runs the callback before the action can be dispatched, and keeps only what it knows', () => {
    const order: string[] = []
    const extended = { title: 'Trámite', callback: () => order.push('callback'), formId: 12 }
    const action = actionCreators.show(extended)
    order.push('dispatch')

    expect(order).toEqual(['callback', 'dispatch'])
    expect(action.payload).not.toHaveProperty('formId')
    expect(reducer(initialState, action)).not.toHaveProperty('callback')
  })
})
