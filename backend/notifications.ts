/** What customers are told, and what they want to be told. */
import { accountsOf, CASA, findAccount, LOCAL } from './accounts'
import { ApiError, definePart, type Routes } from './core'
import { findUser } from './users'

export type BackendNotification = {
  id: number
  account_id: number
  title?: string
  body: string
  created_at: string
  /**
   * A notification goes from "not_seen" to "seen" when the list is marked as seen, and to "read"
   * when it is opened by its id.
   */
  status: 'not_seen' | 'seen' | 'read'
  form_type?: string
  notification_type?: string
  notification_params: { form_code?: string }
  image_url?: string
}

type Settings = { channels: { channel: string; preferences: Record<string, boolean> }[] }

/**
 * Stands in for a user or an account that has saved nothing. It is one shared object, so it must
 * not be altered in place; change builds a new one instead.
 */
const EVERYTHING: Settings = {
  channels: [{ channel: 'email_push', preferences: { account: true, balance: true, outage: true } }],
}

/**
 * Holds the notifications and two maps of saved preferences, one by user id and one by account id.
 * The two kinds of preferences are independent: saving one doesn't affect the other.
 */
export const notificationsPart = definePart('notifications', ({ calendar }) => ({
  /** The newest first. An account's unread count is that of its "not_seen" ones. */
  notifications: [
    {
      id: 9105,
      account_id: LOCAL,
      title: 'Corte de luz en tu zona',
      body: 'Estamos trabajando para devolverte el servicio. **Hora estimada: 18:30.** Podés seguir el avance desde *Serv. técn.*, donde también te avisamos si cambia la hora estimada.',
      created_at: calendar.moment(0, '08:15:00'),
      status: 'not_seen',
      notification_type: 'outage',
      notification_params: {},
    },
    {
      id: 9104,
      account_id: LOCAL,
      title: 'Tu factura está por vencer',
      body: 'Tenés facturas por pagar. Pagalas desde la app en menos de un minuto.',
      created_at: calendar.moment(-1, '10:00:00'),
      status: 'not_seen',
      notification_type: 'balance',
      notification_params: {},
    },
    {
      id: 9103,
      account_id: LOCAL,
      title: 'Falta un dato en tu trámite',
      body: 'Necesitamos que completes el formulario de **cambio de titularidad** para seguir.',
      created_at: calendar.moment(-3, '16:42:00'),
      status: 'not_seen',
      form_type: 'procedures',
      notification_type: 'account',
      notification_params: { form_code: 'cambio_titularidad' },
    },
    {
      id: 9101,
      account_id: LOCAL,
      title: 'Recibimos tu pago',
      body: 'Acreditamos tu pago. ¡Gracias!',
      created_at: calendar.moment(-32, '12:05:00'),
      status: 'read',
      notification_type: 'balance',
      notification_params: {},
    },
    {
      id: 9100,
      account_id: CASA,
      title: 'Ya podés ver tu factura',
      body: 'Tu última factura está disponible en la app.',
      created_at: calendar.moment(-12, '09:30:00'),
      status: 'seen',
      notification_type: 'balance',
      notification_params: {},
    },
  ] as BackendNotification[],
  userSettings: new Map<number, Settings>(),
  accountSettings: new Map<number, Settings>(),
}))

export function notifications({ on, state }: Routes) {
  const data = () => state.get(notificationsPart)
  // The accounts are looked up on each call, so the result follows the user's current accounts. An
  // accountId that isn't among them gives an empty list, not an error. The objects are the stored
  // ones, which is why the PUT routes below can change them directly.
  const ofUser = (userId: number, accountId?: number) => {
    const accounts = accountsOf(state, userId).map(({ id }) => id)
    return data().notifications.filter(
      ({ account_id: id }) => accounts.includes(id) && (accountId === undefined || id === accountId),
    )
  }
  /** What isn't sent stays as it is. */
  const change = (kept: Settings, sent: unknown[]): Settings => {
    const channels = sent as Settings['channels']
    // Checked before anything is stored, so one bad channel refuses the whole request and the
    // saved preferences stay intact.
    if (!channels.every(({ channel, preferences }) => channel && preferences))
      throw new ApiError(400, 'invalid_param', 'Cada canal lleva su nombre y sus preferencias.')
    const names = channels.map(({ channel }) => channel)
    // The unit is the channel: a sent one replaces the kept one whole, and its preferences aren't
    // merged. With "email_push" kept, sending a channel of another name gives both, the new one
    // last; sending an empty list changes nothing.
    return { channels: [...kept.channels.filter(({ channel }) => !names.includes(channel)), ...channels] }
  }
  const SAVED = { message: 'Tus preferencias se guardaron.' }

  on('GET', '/api/v1/users/notifications', { query: { account_id: 'int?' } }, ({ userId, query }) =>
    ofUser(userId, query.account_id),
  )

  on('PUT', '/api/v1/users/seen_notifications', { body: { account_id: 'int?' } }, ({ userId, body }) => {
    // A "read" notification is skipped, as "seen" would be a step back for it.
    for (const notification of ofUser(userId, body.account_id))
      if (notification.status === 'not_seen') notification.status = 'seen'
    findUser(state, userId).new_notifications = 0
    // The counters are fields of the accounts and aren't derived from the list above, so they have
    // to be reset along with the statuses. Without an account_id this covers all of the user's
    // accounts.
    for (const account of accountsOf(state, userId))
      if (body.account_id === undefined || account.id === body.account_id) account.new_notifications = 0
  })

  on('PUT', '/api/v1/users/notifications/:id', {}, ({ userId, params }) => {
    // The id in the path is text, hence the comparison as strings. The search covers just the
    // user's own notifications, so another user's id gives the same 404 as one that doesn't exist.
    const notification = ofUser(userId).find(({ id }) => String(id) === params.id)
    if (!notification) throw new ApiError(404, 'not_found', 'No encontramos esa notificación.')
    notification.status = 'read'
  })

  // The default isn't written to the map on reading; an entry appears with the first save.
  const userSettings = (userId: number) => data().userSettings.get(userId) ?? EVERYTHING
  const accountSettings = (accountId: number) => data().accountSettings.get(accountId) ?? EVERYTHING

  on('GET', '/api/v1/users/notifications/settings', { job: true }, ({ userId }) => userSettings(userId))

  on(
    'PUT',
    '/api/v1/users/notifications/settings',
    { job: true, body: { channels: 'list' } },
    ({ userId, body }) => {
      // The current preferences, or the default, are the base for the change, so a first save
      // keeps the default channels that weren't sent.
      data().userSettings.set(userId, change(userSettings(userId), body.channels))
      return SAVED
    },
  )

  on('GET', '/api/v1/accounts/:id/notifications/settings', { job: true }, ({ userId, params }) =>
    accountSettings(findAccount(state, userId, params.id).id),
  )

  on(
    'PUT',
    '/api/v1/accounts/:id/notifications/settings',
    { job: true, body: { channels: 'list' } },
    ({ userId, params, body }) => {
      // The map is keyed by the id of the account that was found, not by the text in the path, so
      // that reading and saving meet at the same entry.
      const { id } = findAccount(state, userId, params.id)
      data().accountSettings.set(id, change(accountSettings(id), body.channels))
      return SAVED
    },
  )
}
