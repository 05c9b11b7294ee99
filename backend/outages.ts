/** Supply cuts: what is known of an account's, and the distributor's map of them. */
import { CONSORCIO, findAccount, LOCAL } from './accounts'
import { raw, type Routes } from './core'
import { cutMapPage } from './cutMapPage'

/**
 * In the order in which a repair goes forward. The position matters, because the active outage
 * below picks its current stage by index.
 */
const OUTAGE_STAGES = [
  { status: 'reported', status_description: 'Recibimos el reclamo' },
  { status: 'on_the_way', status_description: 'La cuadrilla está en camino' },
  { status: 'repairing', status_description: 'Estamos reparando la falla' },
  { status: 'solved', status_description: 'El servicio fue restablecido' },
]

export function outages({ app, on, state }: Routes) {
  // Registered on the app itself and not through "on", since it answers with an HTML page. Without
  // a "cliente" in the query the page gets an empty text.
  app.get<{ Querystring: { cliente?: string } }>('/peers/cut_map', ({ query }, reply) =>
    raw(reply, 'text/html; charset=utf-8', cutMapPage(query.cliente ?? '')),
  )

  on('GET', '/api/v1/accounts/:id/technical_status', { job: true }, ({ userId, params }) => {
    const { id } = findAccount(state, userId, params.id)
    const { calendar } = state
    // An outage that is under way. Index 1 makes "on_the_way" the current stage, while
    // status_historic has all four stages, including those still to come.
    if (id === LOCAL)
      return {
        outage: {
          active: true,
          outage_type: 'unplanned',
          outage_type_label: 'Corte imprevisto',
          outage_description: 'Una falla en la red de media tensión afecta a tu zona.',
          started_at: calendar.moment(0, '06:40:00'),
          completion_at: 'Hoy a las 18:30 h',
          affected_user_amount: 412,
          last_update_at: calendar.moment(0, '08:15:00'),
          status_detail: {
            ...OUTAGE_STAGES[1],
            status_label: 'En camino',
            status_historic: OUTAGE_STAGES,
          },
          additional_information: [{ key: 'crew', label: 'Cuadrilla', value: 'Quilmes 12' }],
        },
      }
    // A cut that is announced: it starts in three days, so it isn't active and has no
    // status_detail.
    if (id === CONSORCIO)
      return {
        outage: {
          active: false,
          outage_type: 'planned',
          outage_type_label: 'Corte programado',
          outage_description: 'Vamos a cambiar un transformador de tu cuadra.',
          started_at: calendar.moment(3, '09:00:00'),
          completion_at: 'El mismo día a las 13 h',
          affected_user_amount: 96,
          last_update_at: calendar.moment(-1, '17:00:00'),
        },
      }
    // The other accounts get an empty outage, so the "outage" key is present in each answer.
    return { outage: {} }
  })
}
