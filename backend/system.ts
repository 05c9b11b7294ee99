/** Health, version, tenant configuration, news, surveys, events and jobs. */
import { ApiError, definePart, type Routes } from './core'

/**
 * The news route returns the stored list as it is, hidden entries included and unsorted, so hidden
 * and order take effect only in whatever reads the answer. In the starting data, entry 80 is
 * hidden and still goes out.
 */
export type News = {
  id: number
  order: number
  hidden: boolean
  title: string
  description: string
  image_url?: string
  image_only: boolean
}

/** What start-up asks for; journeys change it to see maintenance, updates and news. */
export const systemPart = definePart('system', (state) => ({
  health: { healthy: true } as { healthy: boolean; display_message?: string },
  appStatus: 'updated' as 'updated' | 'recommend_update' | 'force_update',
  configuration: {
    accounts_count_to_renavigate: 10,
    account_association_warning: 10,
    maximum_accounts_association: 25,
    error_reporting_enabled: true,
    max_payment_amount: 3000000,
    max_credit_payment_amount: 999999,
    max_debit_payment_amount: 9999999999999,
    invalid_bins: [],
    prepaid_recharge_minimum: 50,
    prepaid_recharge_maximum: 50000,
    advanced_deposit: { minimum_value: 1000, maximum_value: 300000 },
    carbon_footprint: {
      carbon_dioxide_per_kilowatt_hour: 0.53,
      trees_per_kilowatt_hour: 0.025,
      km_per_kilowatt_hour: 2.6,
      sheets_per_kilowatt_hour: 88,
    },
    promotions: { enabled_payment_promo: false, excluded_rates: [] },
    two_lines_shortcuts_enabled: false,
    terms_and_conditions_url: 'https://www.kalvexdigital.example/terminos',
    digital_bill_terms_and_conditions_url: 'https://www.kalvexdigital.example/factura-digital',
    automatic_debit_adherence_form_code: 'automatic_debit_adherence',
    automatic_debit_modification_form_code: 'automatic_debit_modification',
    reiteration_form_code: 'reiteration',
    attention_type_values: ['Presencial', 'Videollamada'],
    turn_forms: [
      { label: 'Cambio de titularidad', value: 'change_ownership', form_ov: true },
      { label: 'Nuevo suministro', value: 'new_supply', form_ov: false },
      { label: 'Consulta por una factura', value: 'bill_inquiry', form_ov: false },
    ],
    turns_procedure_requirements_url: 'https://www.kalvexdigital.example/requisitos-turnos',
  } as Record<string, unknown>,
  news: [
    {
      id: 81,
      order: 1,
      hidden: false,
      title: 'Pagá desde la app',
      description: 'Elegí tus facturas y pagalas en menos de un minuto, **sin comisiones**.',
      image_only: false,
    },
    {
      id: 80,
      order: 2,
      hidden: true,
      title: 'Horario de verano',
      description: 'Nuestras oficinas atienden de 8 a 14.',
      image_only: false,
    },
  ] as News[],
  surveys: {
    events: [{ name: 'successful_payment', code: 'nps_pago' }],
    destinations: [] as { destination: string; code: string }[],
  },
  surveyForms: {
    nps_pago: {
      category: 'nps',
      form: {
        id: 610,
        code: 'nps_pago',
        title: '¿Cómo fue tu pago?',
        fields: [
          {
            id: 6101,
            type: 'Fields::Rating',
            title: '¿Qué tan satisfecho estás con tu pago?',
            order: 1,
            field_options: Array.from({ length: 10 }, (_, index) => ({
              id: 6200 + index,
              order: index + 1,
              name: String(index + 1),
              value: String(index + 1),
            })),
          },
          { id: 6102, type: 'Fields::TextArea', title: '¿Querés contarnos algo más?', order: 2 },
        ],
      },
    },
  } as Record<string, { category: string; form: Record<string, unknown> }>,
  /** What customers answered, the newest last. */
  surveyAnswers: [] as { id: number; form_id: unknown; input_values: Record<string, unknown> }[],
  errorEvents: [] as Record<string, unknown>[],
  analyticsEvents: [] as Record<string, unknown>[],
  started: state.calendar.moment(),
}))

export function system({ on, state, app }: Routes) {
  // Reads the part again on each call, so a handler sees what the state holds at that moment and
  // not what it held when the routes were registered.
  const data = () => state.get(systemPart)

  on('GET', '/health_check/all', { open: true }, () => data().health)

  // The answer depends on appStatus alone. The version and device type are declared as query
  // fields but do not influence it, so a forced update is reached by changing the state, not by
  // sending an old version.
  on('GET', '/api/version', { open: true, query: { app_version: 'text', device_type: 'text' } }, () => ({
    app_status: data().appStatus,
  }))

  // The configuration is spread last, so a key of the same name in the state replaces the gateway
  // address or key given here. The address is built from the origin of the request, which keeps
  // card payments on the host that was called.
  on('GET', '/api/v1/utilities/configuration', { open: true, job: true }, ({ origin }) => ({
    payment_gateway_url: `${origin}/peers/cards`,
    payment_gateway_api_key: 'local',
    ...data().configuration,
  }))
  on('GET', '/api/v1/news', { open: true }, () => data().news)
  on('GET', '/api/v1/utilities/survey_events_configuration', { open: true }, () => data().surveys)

  // Each successful read draws a new survey_history_id, so fetching the same form twice gives two
  // different histories. The id comes after the spread and would win over a stored field of that
  // name. A code without a form ends in a 404 before any id is used up.
  on('GET', '/api/v1/forms/surveys/:code', { query: { event_type: 'text' } }, ({ params }) => {
    const survey = data().surveyForms[params.code]
    if (!survey) throw new ApiError(404, 'not_found', 'No encontramos esa encuesta.')
    return { ...survey, survey_history_id: state.nextId() }
  })

  on(
    'POST',
    '/api/v1/utilities/events',
    { open: true, body: { token: 'int', level: 'text', message: 'text' } },
    ({ body }) => {
      // The braces matter: push returns the new length of the array, and a handler's return value
      // becomes its answer.
      data().errorEvents.push(body)
    },
  )

  on(
    'POST',
    '/api/v1/analytics/event',
    { open: true, body: { metric_name: 'text', value: 'num', dimensions: 'record' } },
    ({ body }) => {
      data().analyticsEvents.push(body)
    },
  )

  // Registered on app directly because the status varies: 404 for an unknown id, 202 while the job
  // is not ready, and then the status and body the job itself carries. The job is not removed on
  // reading, so asking again gives the same result.
  app.get<{ Params: { id: string } }>('/async_request/jobs/:id', (request, reply) => {
    const job = state.jobs.get(request.params.id)
    if (!job) return reply.code(404).send(new ApiError(404, 'not_found', 'Ese trabajo no existe.').body)
    // A job counts as ready from the very millisecond of readyAt: one millisecond earlier the
    // answer is 202 with an empty object, at readyAt itself it is the job's own result.
    if (Date.now() < job.readyAt) return reply.code(202).send({})
    return reply.code(job.status).send(job.body)
  })

  // The events service is another peer; its key travels in the query.
  app.post('/peers/events/v1/events/interactions', (request) => {
    // Shares the list with the analytics route, which stores the bare body. The peer field tells
    // the two kinds of entry apart.
    data().analyticsEvents.push({ peer: 'events', body: request.body })
    return {}
  })
}
