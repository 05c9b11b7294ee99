/** Procedures, claims, complaints and inquiries: their forms, and what customers file. */
import { accountsOf, findAccount } from './accounts'
import { ApiError, type BackendState, definePart, type Routes } from './core'
import {
  type BackendField,
  type BackendForm,
  type BackendResponse,
  CATEGORIES,
  sampleForms,
  sampleResponses,
} from './sampleForms'
import { systemPart } from './system'

/**
 * The handlers below change these lists and records in place, so what one request files or edits
 * is what the next one reads.
 */
export const formsPart = definePart('forms', ({ calendar }) => ({
  forms: sampleForms(),
  /** The newest first. */
  responses: sampleResponses(calendar),
  /** Uploaded files by their address's last part. */
  files: new Map<string, { type: string; content: unknown }>(),
}))

/**
 * Responses carry the short names, and the lists filter by them; forms keep the long ones. The
 * Record type makes the compiler demand an entry for each form type.
 */
const SHORT_TYPES: Record<BackendForm['type'], string> = {
  'Forms::Claim': 'claim',
  'Forms::Procedure': 'procedure',
  'Forms::Complaint': 'complaint',
  'Forms::Inquiry': 'inquiry',
}
/**
 * Statuses that count as unfinished: they block a second filing of a reiterable form and answer to
 * the "in_progress" filter. Any other status, such as "cancelled", counts as finished.
 */
const OPEN = ['pending', 'observed', 'in_progress', 'ongoing_cancellation']

/** Lists name a form without its fields. */
const summary = ({
  fields: _fields,
  technical: _technical,
  detailed_description: _text,
  ...form
}: BackendForm) => form

/** Refuses values that no field asks for, and the lack of those that every customer must give. */
export function checkValues(fields: readonly BackendField[], given: Record<string, unknown>) {
  // A name is accepted when it equals a field's key or its description; "empty" passes without
  // belonging to a field.
  const unknown = Object.keys(given).find(
    (name) =>
      name !== 'empty' && !fields.some(({ description, key }) => key === name || description === name),
  )
  if (unknown) throw new ApiError(400, 'invalid_param', `El formulario no tiene el campo "${unknown}".`)
  // A field that depends on a parent is not demanded, as whether it applies hinges on another
  // answer. Falsy values count as lacking, so an empty text in a required field is refused with
  // 422.
  const missing = fields.find(
    ({ key, required, visibility_parent_field_key_id }) =>
      required && !visibility_parent_field_key_id && !given[key],
  )
  if (missing) throw new ApiError(422, 'failed_validation', `Falta completar "${missing.title}".`)
}

type Filing = { id: number; accountId?: number; given: Record<string, unknown> }

/**
 * Pairs each field's title with a readable answer, in the order of the form's fields. Values that
 * aren't texts, such as lists or absent ones, are left out. For a field with the option { value:
 * "1", name: "Sí" }, a given "1" is shown as "Sí"; a text that matches no option is shown as it
 * came.
 */
export const describeValues = (fields: readonly BackendField[], given: Record<string, unknown>) =>
  fields.flatMap(({ field_options, key, title }) => {
    const value = given[key]
    if (typeof value !== 'string') return []
    return [{ name: title, value: field_options?.find((option) => option.value === value)?.name ?? value }]
  })

/** Puts what was filed at the top of the customer's list. */
export function fileResponse(state: BackendState, form: BackendForm, { id, accountId, given }: Filing) {
  const now = new Date().toISOString()
  const response: BackendResponse = {
    id,
    account_id: accountId,
    form_id: form.id,
    form_name: form.name,
    form_type: SHORT_TYPES[form.type],
    form_technical: form.technical === true,
    external_id: String(id),
    status: 'pending',
    status_label: 'Pendiente',
    cancellable: true,
    reiterable: form.reiterable,
    reiteration_count: 0,
    created_at: now,
    started_at: now,
    created_by: 'LUCÍA FERREYRA',
    field_details: describeValues(form.fields, given),
    input_values: given,
    output_values: {},
  }
  // Adding at the front keeps the newest-first order, which the lists rely on because none of them
  // sorts.
  state.get(formsPart).responses.unshift(response)
  return response
}

/** An address of its own for a file that follows. */
export function createUploadTarget(state: BackendState, origin: string) {
  // The same address serves both ways: a PUT stores the file under the last part of the path and a
  // GET reads it back by that part.
  const url = `${origin}/peers/files/${state.nextId()}`
  return { url, get_url: url }
}

export function forms({ on, state, app }: Routes) {
  const data = () => state.get(formsPart)

  const findForm = (key: unknown): BackendForm => {
    // Accepts a number, a numeric text or a code. A code such as "nuevo_suministro" turns into
    // NaN, which equals no id, so only the code comparison can match it.
    const form = data().forms.find(({ id, code }) => id === Number(key) || code === key)
    if (!form) throw new ApiError(404, 'not_found', 'No encontramos ese formulario.')
    return form
  }
  // Looks the account up for this user first, then demands that the response belong to it, so an
  // id filed under another account ends in the same 404 as an unknown one.
  const findResponse = (userId: number, accountId: string, id: string): BackendResponse => {
    const account = findAccount(state, userId, accountId)
    const response = data().responses.find(
      (candidate) => String(candidate.id) === id && candidate.account_id === account.id,
    )
    if (!response) throw new ApiError(404, 'not_found', 'No encontramos ese trámite.')
    return response
  }

  on(
    'GET',
    '/api/v1/form_categories',
    { query: { forms_type: 'text', account_id: 'int?', scopes: 'list?' } },
    ({ query: { forms_type, scopes } }) => {
      // Without scopes each form passes; with them, a form passes when its own kind, "user" or
      // "account", is among those asked for.
      const isAsked = ({ user_form }: BackendForm) =>
        !scopes || scopes.includes(user_form ? 'user' : 'account')
      const categories = CATEGORIES.filter((category) => category.forms_type === forms_type).map(
        (category) => ({
          ...category,
          utility_id: 7,
          forms: data()
            .forms.filter((form) => form.form_category_id === category.id && isAsked(form))
            .map(summary),
        }),
      )
      // Categories left empty by the filter are dropped only when scopes were given; otherwise
      // they are returned with an empty forms list.
      return scopes ? categories.filter((category) => category.forms.length > 0) : categories
    },
  )

  on(
    'GET',
    '/api/v1/forms/show_async',
    { job: true, query: { form_id: 'int?', code: 'text?', account_id: 'int?', client_number: 'text?' } },
    ({ query, userId }) => {
      // The id wins when both are sent; the code is used only without one.
      const form = findForm(query.form_id ?? query.code)
      if (query.account_id !== undefined) {
        const { id } = findAccount(state, userId, query.account_id)
        const open = data().responses.find(
          (response) =>
            response.account_id === id && response.form_id === form.id && OPEN.includes(response.status),
        )
        // An open response blocks the form only if the form is reiterable. The error's meta
        // carries the id of the open response, which the reiteration route below takes. Without an
        // account_id this check is skipped.
        if (open && form.reiterable) {
          throw new ApiError(
            409,
            'too_many_form_responses',
            `Ya tenés un reclamo abierto por este motivo: N° ${open.external_id}.`,
            { meta: { form_response_id: open.id } },
          )
        }
      }
      return { form }
    },
  )

  on(
    'GET',
    '/api/v1/forms/:id/fields/async',
    { job: true, query: { keys: 'list', account_id: 'int?' } },
    ({ params, query }) => findForm(params.id).fields.filter(({ key }) => query.keys.includes(key)),
  )

  on(
    'GET',
    '/api/v1/utilities/new_service_form',
    { query: { client_type: 'text', activity_type: 'text', requested_power: 'text' } },
    () => findForm('nuevo_suministro'),
  )

  on('GET', '/api/v1/form_responses/upload_url', {}, ({ origin }) => createUploadTarget(state, origin))
  app.put<{ Params: { id: string } }>('/peers/files/:id', (request) => {
    // Kept beside the content because the GET route sends the file back with this type.
    const type = request.headers['content-type'] ?? 'application/octet-stream'
    data().files.set(request.params.id, { type, content: request.body })
    return {}
  })
  app.get<{ Params: { id: string } }>('/peers/files/:id', (request, reply) => {
    const file = data().files.get(request.params.id)
    return file ? reply.type(file.type).send(file.content) : reply.code(404).send()
  })

  on(
    'POST',
    '/api/v1/form_responses',
    {
      job: true,
      body: { form_response: 'record', account_id: 'int?', survey_history_id: 'int?' },
    },
    ({ body, userId }) => {
      const formId = body.form_response.form_id
      const given = body.form_response.input_values as Record<string, unknown>
      const id = state.nextId()
      // Survey answers go to their own list, before any form lookup or check of values. Their ids
      // come from the same counter as filed responses, and the PUT route below tells the two apart
      // by id.
      if (body.survey_history_id !== undefined) {
        state.get(systemPart).surveyAnswers.push({ id, form_id: formId, input_values: given })
        return { form_response_id: id }
      }

      const form = findForm(formId)
      checkValues(form.fields, given)

      const type = SHORT_TYPES[form.type]
      // An inquiry is answered at once and never stored, so it appears in no list; its values have
      // still been checked above.
      if (type === 'inquiry') {
        const answer = 'No hay cortes programados en tu zona para los próximos días.'
        return {
          form_response_id: id,
          fields: [{ id: 1, key: 'respuesta', type: 'Fields::Label', title: answer, order: 1 }],
        }
      }
      // Forms of the user kind are stored without an account. The lists take an undefined
      // account_id as "not tied to an account" and don't filter it by the customer's accounts.
      const accountId = form.user_form ? undefined : findAccount(state, userId, body.account_id ?? 0).id
      fileResponse(state, form, { id, accountId, given })
      return { form_response_id: id, message: `Registramos tu solicitud con el número ${id}.` }
    },
  )

  on(
    'PUT',
    '/api/v1/form_responses/:id',
    { job: true, body: { input_values: 'record', account_id: 'int?' } },
    ({ body, params }) => {
      // Surveys are searched first, and a match ends here: its values change, but it has no status
      // to move.
      const survey = state.get(systemPart).surveyAnswers.find(({ id }) => String(id) === params.id)
      if (survey) {
        Object.assign(survey.input_values, body.input_values)
        return {}
      }
      const response = data().responses.find(({ id }) => String(id) === params.id)
      if (!response) throw new ApiError(404, 'not_found', 'No encontramos esa respuesta.')
      // Merges the correction into what was filed: keys that are sent replace the old ones, and
      // the rest stay.
      Object.assign(response.input_values, body.input_values)
      // The emptied output_values drop the earlier outcome. "in_progress" is still one of the OPEN
      // statuses, so the response goes on counting as unfinished.
      Object.assign(response, { status: 'in_progress', status_label: 'En curso', output_values: {} })
      return { message: 'Recibimos tu corrección.' }
    },
  )

  on(
    'GET',
    '/api/v1/accounts/:id/form_responses',
    { job: true, query: { type: 'text' } },
    ({ params, query, userId }) => {
      const { id } = findAccount(state, userId, params.id)
      return data().responses.filter(
        ({ account_id, form_type }) => account_id === id && form_type === query.type,
      )
    },
  )
  on('GET', '/api/v1/form_responses', { job: true, query: { type: 'text' } }, ({ query, userId }) => {
    const mine = accountsOf(state, userId).map(({ id }) => id)
    return data().responses.filter(
      ({ account_id, form_type }) =>
        form_type === query.type && (account_id === undefined || mine.includes(account_id)),
    )
  })

  on(
    'POST',
    '/api/v1/form_responses/retrieve',
    { job: true, body: { filters: 'record', page: 'int', page_size: 'int' } },
    ({ body: { filters, page, page_size: size }, userId }) => {
      // A filter that is absent or not a list reads as an empty list, which chosen takes as "no
      // restriction".
      const listOf = (key: string) => (Array.isArray(filters[key]) ? filters[key] : [])
      const chosen = (key: string, value: unknown) => listOf(key).length === 0 || listOf(key).includes(value)
      const accounts = accountsOf(state, userId)
      const numberOf = (id?: number) => accounts.find((account) => account.id === id)?.client_number
      // Everything of the asked type that this customer may see, before the chosen filters. An
      // account that isn't among the customer's has no client number here, so its responses drop
      // out.
      const mine = data().responses.filter(
        ({ account_id, form_type }) =>
          form_type === filters.type && (account_id === undefined || numberOf(account_id)),
      )
      // All four filters must agree. A response without an account has no client number, so
      // choosing any client number hides it. Statuses are reduced to two: "pending" is found under
      // "in_progress", "cancelled" under "finished".
      const found = mine.filter(
        ({ account_id, form_id, status }) =>
          chosen('client_numbers', numberOf(account_id)) &&
          chosen('group_external_keys', String(form_id)) &&
          chosen('scopes', account_id === undefined ? 'user' : 'account') &&
          chosen('statuses', OPEN.includes(status) ? 'in_progress' : 'finished'),
      )
      // Built from mine rather than found, so the options offered don't shrink as filters are
      // applied. The Map keeps one entry per form, however many responses it has.
      const groups = new Map(mine.map(({ form_id, form_name }) => [String(form_id), form_name]))
      // Pages count from 1. With 25 found and a size of 10, page 2 is slice(10, 20) with next_page
      // 3, and page 3 holds the last 5 with next_page null, since 30 is not below 25.
      return {
        data: { form_responses: found.slice((page - 1) * size, page * size) },
        meta: {
          pages_information: {
            current_page: page,
            next_page: page * size < found.length ? page + 1 : null,
            prev_page: page > 1 ? page - 1 : null,
            total_count: found.length,
          },
          filters: { group_external_keys: [...groups].map(([value, label]) => ({ label, value })) },
        },
      }
    },
  )

  on(
    'POST',
    '/api/v1/accounts/:account/form_responses/:id/reiteration',
    { job: true },
    ({ params, userId }) => {
      const response = findResponse(userId, params.account, params.id)
      if (!response.reiterable) throw new ApiError(422, 'utility_error', 'Este reclamo no se puede reiterar.')
      // Reiterating only raises the count and the time; the status stays, and the response can be
      // reiterated again.
      response.reiteration_count += 1
      response.attended_at = new Date().toISOString()
      return { message: `Reiteramos tu reclamo N° ${response.external_id}.` }
    },
  )

  on(
    'PUT',
    '/api/v1/accounts/:account/form_responses/:id/cancelation',
    { job: true },
    ({ params, userId }) => {
      const response = findResponse(userId, params.account, params.id)
      if (!response.cancellable) throw new ApiError(422, 'utility_error', 'Ya no se puede cancelar.')
      // Clearing both flags makes a later cancelation or reiteration fail with 422. As "cancelled"
      // is not an OPEN status, the same form can be requested again for this account.
      Object.assign(response, {
        status: 'cancelled',
        status_label: 'Cancelado',
        cancellable: false,
        reiterable: false,
        attended_at: new Date().toISOString(),
      })
      return { message: `Cancelamos la solicitud N° ${response.external_id}.` }
    },
  )
}
