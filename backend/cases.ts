/** The same claims and procedures for distributors that handle each as a case, which moves from step to step. */
import { findAccount } from './accounts'
import { ApiError, definePart, type Routes } from './core'
import { checkValues, createUploadTarget, describeValues, fileResponse, formsPart } from './forms'
import { type BackendField, type BackendForm, type BackendResponse, CATEGORIES } from './sampleForms'

/**
 * The answered count is also the index of the step to fill in next, because steps are counted from
 * zero. In a form of three sections, 1 means that the second step is due, and 3 means that none is
 * left.
 */
type CaseRun = { form: BackendForm; response: BackendResponse; answered: number }

/**
 * Keyed by the id of the filed response, which is the id that the transition's path must carry.
 */
const casesPart = definePart('cases', () => new Map<number, CaseRun>())

/** Each section of a form is a step. */
const stepsOf = ({ fields }: BackendForm): BackendField[][] => {
  // A Set keeps the order of insertion, so steps follow the order in which sections first appear
  // among the fields. Fields in sections A, B, A make two steps: A with both of its fields, then
  // B.
  const sections = [...new Set(fields.map(({ section }) => section))]
  return sections.map((section) => fields.filter((field) => field.section === section))
}

/**
 * Takes the step's index from zero. Only step 0 carries the form's long description, and an index
 * without a step gives an empty field list instead of failing, so a form with no fields can still
 * be described.
 */
function describeStep(form: BackendForm, number: number) {
  const fields = stepsOf(form)[number]
  return {
    name: form.name,
    detailed_description: number === 0 ? (form.detailed_description ?? '') : '',
    is_final: false,
    form: { fields: fields ?? [] },
  }
}

/**
 * Both creating and advancing a case answer with this, so the client learns its next step from the
 * reply and needs no second request.
 */
function describeCase({ answered, form, response }: CaseRun) {
  const end = `Registramos tu solicitud con el número **${response.external_id}**.`
  // A form with a single section is done as soon as it is created, since 1 answered step reaches
  // its length of 1.
  const isDone = answered >= stepsOf(form).length
  // The closing step isn't one of the form's sections. It is made here, with one label whose title
  // carries the response's external number.
  return {
    id: response.id,
    user_case_config: form.user_form,
    workflow_response: {
      step_responses_count: answered,
      current_step: isDone
        ? {
            name: 'Recibimos tu solicitud',
            detailed_description: '',
            is_final: true,
            form: { fields: [{ id: 1, key: 'fin', type: 'Fields::Label', title: end, order: 1 }] },
          }
        : describeStep(form, answered),
    },
  }
}

export function cases({ on, state }: Routes) {
  const findForm = (code: string): BackendForm => {
    const form = state.get(formsPart).forms.find((candidate) => candidate.code === code)
    if (!form) throw new ApiError(404, 'not_found', 'No encontramos ese trámite.')
    return form
  }

  // A category of the asked type without forms is still listed, with an empty case_configs.
  on(
    'GET',
    '/api/v1/case_categories',
    { query: { case_type: 'text', account_id: 'int?' } },
    ({ query: { case_type } }) =>
      CATEGORIES.filter(({ forms_type }) => forms_type === case_type).map(({ id, name }) => ({
        id,
        name,
        case_type,
        case_configs: state
          .get(formsPart)
          .forms.filter(({ form_category_id }) => form_category_id === id)
          .map((form) => ({
            id: form.id,
            name: form.name,
            code: form.code,
            user_case_config: form.user_form,
          })),
      })),
  )

  // The steps count covers the form's sections only, not the closing step that describeCase adds.
  on('GET', '/api/v1/case_configs/detail', { job: true, query: { code: 'text' } }, ({ query }) => {
    const form = findForm(query.code)
    return {
      code: form.code,
      user_case_config: form.user_form,
      workflow: { initial_step: describeStep(form, 0), max_input_steps_count: stepsOf(form).length },
    }
  })

  on(
    'POST',
    '/api/v1/cases',
    { job: true, body: { case_config_code: 'text', input_values: 'record', client_number: 'text?' } },
    ({ body, userId }) => {
      const form = findForm(body.case_config_code)
      const given = body.input_values
      // Only the first section is checked, because the later ones haven't been shown yet. The
      // result is unused, so a bad value can stop the filing only by throwing, which is why this
      // comes before fileResponse.
      checkValues(stepsOf(form)[0] ?? [], given)
      // A user form is filed without an account. For the others, a missing client number is looked
      // up as an empty text.
      const accountId = form.user_form ? undefined : findAccount(state, userId, body.client_number ?? '').id
      const response = fileResponse(state, form, { id: state.nextId(), accountId, given })
      // Starts at 1 because creating the case already hands in the first step.
      const run = { form, response, answered: 1 }
      state.get(casesPart).set(response.id, run)
      return describeCase(run)
    },
  )

  on(
    'PUT',
    '/api/v1/cases/:id/transition',
    { job: true, body: { input_values: 'record', client_number: 'text?' } },
    ({ body, params, userId }) => {
      // An id that isn't a number becomes NaN, which matches no case here and ends in the same 404
      // as an unknown one.
      const run = state.get(casesPart).get(Number(params.id))
      if (!run) throw new ApiError(404, 'not_found', 'No encontramos ese trámite.')
      const { form, response } = run
      if (!form.user_form) findAccount(state, userId, body.client_number ?? '')
      // The count is read before it grows, so it still points at the step being handed in. If the
      // check throws, nothing below runs and the same step can be sent again.
      checkValues(stepsOf(form)[run.answered] ?? [], body.input_values)
      // Merges into the values of earlier steps, and a key sent again replaces its old value. The
      // descriptions below are rebuilt from all the form's fields, so they must come after this
      // merge.
      Object.assign(response.input_values, body.input_values)
      response.field_details = describeValues(form.fields, response.input_values)
      run.answered += 1
      return describeCase(run)
    },
  )

  on('GET', '/api/v1/cases/upload_url', {}, ({ origin }) => createUploadTarget(state, origin))
}
