/** Procedures that the backend leads: each answer brings the next step. */
import { findAccount } from './accounts'
import { ApiError, definePart, type Routes } from './core'
import { sampleWorkflows, type WorkflowRun } from './sampleWorkflows'

export const workflowsPart = definePart('workflows', () => ({
  workflows: sampleWorkflows(),
  /** What customers have begun, the newest first. */
  runs: [] as WorkflowRun[],
}))

export function workflows({ on, state }: Routes) {
  const data = () => state.get(workflowsPart)

  const findWorkflow = (code: string) => {
    const workflow = data().workflows.find((candidate) => candidate.code === code)
    if (!workflow) throw new ApiError(404, 'not_found', 'No encontramos ese trámite.')
    return workflow
  }
  // The id comes from the path as text, hence the `String`. Another customer's run and a cancelled
  // one get the same 404 as an id that doesn't exist, so a cancelled run can't be read, answered
  // or cancelled again.
  const findRun = (userId: number, id: string) => {
    const run = data().runs.find((candidate) => String(candidate.id) === id && candidate.userId === userId)
    if (!run || run.isCancelled) throw new ApiError(404, 'not_found', 'No encontramos ese trámite.')
    return run
  }

  const stepOf = ({ code, step }: Pick<WorkflowRun, 'code' | 'step'>) => findWorkflow(code).steps[step]
  const isOver = (run: WorkflowRun) => !stepOf(run).next

  // A run before it has an id. The helpers that take a `Place` also serve a run that isn't stored
  // yet.
  type Place = Omit<WorkflowRun, 'id'>
  const writeStep = (run: Place) => {
    // `context` and `next` are taken out by name so that these functions don't end up in `texts`,
    // which is spread into the form. A step without its own `code` gets one from the run: workflow
    // "a" at step "b" gives "a_b", with `custom` false.
    const { code, context: _context, fields = [], name, next, ...texts } = stepOf(run)
    // Only the backend's own texts end a workflow; the app's steps end it by themselves.
    const form = {
      name,
      code: code ?? `${run.code}_${run.step}`,
      custom: code !== undefined,
      fields,
      ...texts,
    }
    return { name, is_final: !next && !code, form }
  }
  const contextOf = (run: Place) => stepOf(run).context?.({ state, run }) ?? {}
  const describe = (run: WorkflowRun) => {
    const { name } = findWorkflow(run.code)
    return {
      id: run.id,
      workflow_code: run.code,
      workflow_name: name,
      name,
      current_step: writeStep(run),
      context: contextOf(run),
    }
  }

  // Changes the run it is given. All checks stand before the first write, so an answer they refuse
  // leaves the run at its step with its old values. Steps with their own `code` skip the field
  // checks and take whatever names are sent.
  const answer = (run: Place, given: Record<string, unknown>) => {
    const { code, fields = [], next } = stepOf(run)
    if (!next) throw new ApiError(422, 'failed_validation', 'Este trámite ya terminó.')
    if (!code) {
      const unknown = Object.keys(given).find((name) => !fields.some(({ key }) => key === name))
      if (unknown) throw new ApiError(400, 'invalid_param', `El paso no tiene el campo "${unknown}".`)
      // Any falsy value counts as missing, so a required field refuses 0 and false as well as an
      // empty text.
      const missing = fields.find(({ key, required }) => required && !given[key])
      if (missing) throw new ApiError(422, 'failed_validation', `Falta completar "${missing.title}".`)
    }
    // The values are merged before `next` runs, so it can choose by earlier answers too: `{ a: 1
    // }` and then `{ b: 2 }` give it both. A name that is answered again takes the newer value.
    run.values = { ...run.values, ...given }
    run.step = next(given, { run, state })
  }

  const start = (userId: number, code: string, account: WorkflowRun['account']): Place => ({
    code,
    userId,
    account,
    step: findWorkflow(code).first,
    values: {},
    createdAt: new Date().toISOString(),
  })

  on('GET', '/api/v1/workflows/:code', { job: true }, ({ headers, params, userId }) => {
    const { code, name } = findWorkflow(params.code)
    // This run is never stored; it exists only so that the first step and its context can be
    // written.
    const run = start(userId, code, findAccount(state, userId, String(headers['client-number'])))
    return { id: 1, code, name, initial_step: writeStep(run), context: contextOf(run) }
  })

  on(
    'POST',
    '/api/v1/workflow_responses',
    { job: true, body: { workflow_code: 'text', input_values: 'record', account_id: 'int' } },
    ({ body, userId }) => {
      const place = start(userId, body.workflow_code, findAccount(state, userId, body.account_id))
      // The first answer must be accepted before the run gets an id and enters the list, so a
      // refused one leaves no trace. `unshift` keeps the newest first.
      answer(place, body.input_values)
      const run = { ...place, id: state.nextId() }
      data().runs.unshift(run)
      return describe(run)
    },
  )

  on(
    'PUT',
    '/api/v1/workflow_responses/:id',
    { job: true, body: { input_values: 'record' } },
    ({ body, params, userId }) => {
      const run = findRun(userId, params.id)
      // `findRun` hands out the object in the list and `answer` changes it there, so nothing has
      // to be stored afterwards.
      answer(run, body.input_values)
      return describe(run)
    },
  )

  on(
    'GET',
    '/api/v1/workflow_responses',
    { job: true, query: { account_id: 'int' } },
    ({ query, userId }) => {
      const { id: accountId } = findAccount(state, userId, query.account_id)
      return {
        workflow_responses: data()
          .runs.filter(({ account }) => account.id === accountId)
          .map((run) => ({
            id: run.id,
            workflow_code: run.code,
            workflow_name: findWorkflow(run.code).name,
            ...statusOf(run, isOver(run)),
            external_id: String(run.id),
            account_id: accountId,
            started_at: run.createdAt,
            created_at: run.createdAt,
            cancellable: !run.isCancelled && !isOver(run),
            reiterable: false,
            field_details: [],
          })),
      }
    },
  )

  on('GET', '/api/v1/workflow_responses/:id', { job: true }, ({ params, userId }) =>
    describe(findRun(userId, params.id)),
  )

  on('DELETE', '/api/v1/workflow_responses/:id', { job: true }, ({ params, userId }) => {
    // The run is marked, not removed, so that the list can still show it as cancelled.
    findRun(userId, params.id).isCancelled = true
    return {}
  })
}

/**
 * Cancellation is tested first, so it wins whatever step the run had reached.
 */
function statusOf({ isCancelled }: WorkflowRun, isOver: boolean) {
  if (isCancelled) return { status: 'cancelled', status_label: 'Cancelado' }
  return isOver
    ? { status: 'completed', status_label: 'Finalizado' }
    : { status: 'in_progress', status_label: 'En curso' }
}
