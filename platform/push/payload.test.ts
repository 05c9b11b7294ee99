/*
 * Checks that both shapes of a payload read the same, and that an unreadable inner record falls
 * back to the notification's own text.
 */
import { readNotification } from './payload'

describe('reading a notification', () => {
  it.each([
    {
      payload: {
        total_notifications: '3',
        data: '{"account_id":7,"notification_params":{"form_type":"claim"}}',
      },
      because: 'its record is written as JSON',
    },
    {
      payload: { total_notifications: 3, account_id: '7', notification_params: '{"form_type":"claim"}' },
      because: 'its fields stand side by side',
    },
  ])('finds the fields when $because', ({ payload }) => {
    // The numbers 3 and 7 come out as texts. Neither payload holds a title or message, so those
    // come from the notification itself.
    expect(readNotification('a', { title: 'Corte', body: 'Ya hay luz', data: payload }, true)).toMatchObject({
      id: 'a',
      userInteraction: true,
      total_notifications: '3',
      data: {
        account_id: '7',
        title: 'Corte',
        message: 'Ya hay luz',
        notification_params: { form_type: 'claim' },
      },
    })
  })

  it('survives a record that is no JSON', () => {
    // 'x' can't be parsed, so the outer payload serves as the record.
    expect(readNotification('a', { body: 'Hola', data: { data: 'x' } }, false).data.message).toBe('Hola')
  })
})
