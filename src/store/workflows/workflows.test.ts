/*
 * Runs the workflow thunks in a real store against a faked network and checks the state, the
 * requests and what is kept on the device. `open` builds a store with two accounts, of which 7 is
 * current, and loads the definition, so each test starts at the first step. Where a request is
 * given several answers, they serve successive calls, so the order of dispatches matters.
 */
import { network } from '@platform/testing/network'

import { createAppStore } from '..'
import { initialState as account } from '../account/reducer'
import { workflowsActionCreators as actions } from './actions'
import { paidResponses } from './paidResponses'

const RESPONSES = '/api/v1/workflow_responses'
const home = { id: 7, client_number: '10-7', holder_name: 'Lucía', rate: 'T1' }
const other = { ...home, id: 8, client_number: '10-8' }
/**
 * These forms have no code, so only the name tells one step from another.
 */
const step = (name: string) => ({ name, form: { fields: [] } })
const definition = { id: 1, code: 'wf_a', name: 'A', initial_step: step('one') }
const response = { id: 5, workflow_code: 'wf_a', current_step: step('two') }

const open = async () => {
  const store = createAppStore({ account: { ...account, accounts: [home, other], currentAccount: home } })
  await store.dispatch(actions.getWorkflow({ code: 'wf_a' }))
  return store
}

beforeEach(() => {
  network.reset()
  network.answerJob('GET', '/api/v1/workflows/wf_a', { body: definition })
  network.answerJob('POST', RESPONSES, { body: response })
})

it('answers a step once for two presses, and keeps it when the answer is refused', async () => {
  const store = await open()
  // The first answer refuses the two simultaneous presses, which share one request; the second is
  // left for the retry further down.
  network.answerJob(
    'POST',
    RESPONSES,
    { status: 422, body: { errors: [{ message: 'No' }] } },
    { body: response },
  )
  const answer = () => store.dispatch(actions.createWorkflowResponse('wf_a', { a: 1 }, 7))
  await Promise.all([answer(), answer()])
  expect(network.requests.filter((request) => request === `POST ${RESPONSES}`)).toHaveLength(1)
  expect(store.getState().workflows.workflow).toEqual(definition)
  expect(store.getState().snackbar.message).toBe('No')

  await answer()
  expect(store.getState().workflows.workflow).toEqual(response)
})

it('goes on from a step whose answer got lost, and answers it again only when it never arrived', async () => {
  const store = await open()
  const begunAt = (time: number) => ({
    id: 5,
    workflow_code: 'wf_a',
    created_at: new Date(time).toISOString(),
  })
  const list = (time: number) => ({ body: { workflow_responses: [begunAt(time)] } })
  const sent = (request: string) => network.requests.filter((made) => made === request).length
  network.answer('POST', RESPONSES, 'offline')
  // What was begun earlier is another one.
  network.answerJob('GET', RESPONSES, list(Date.now() - 60_000), list(Date.now() + 60_000))
  // The first read serves the record found in the list, at step `two`. The second follows the lost
  // update and is at `end`; because the step differs, `findAnswered` takes the update as having
  // arrived.
  network.answerJob(
    'GET',
    `${RESPONSES}/5`,
    { body: response },
    { body: { ...response, current_step: step('end') } },
  )
  // The list shows a record made a minute before now, earlier than `openedAt`, so `findBegun`
  // passes over it and the first step stays.
  await store.dispatch(actions.createWorkflowResponse('wf_a', { a: 1 }, 7))
  expect(store.getState().workflows.workflow).toEqual(definition)
  // Now the listed record is dated a minute ahead, later than `openedAt`. It is read by its id and
  // shown, and the count below proves that nothing was posted again.
  await store.dispatch(actions.createWorkflowResponse('wf_a', { a: 1 }, 7))
  expect(store.getState().workflows.workflow).toEqual(response)
  expect(sent(`POST ${RESPONSES}`)).toBe(1)

  network.answer('PUT', `${RESPONSES}/5`, 'offline')
  await store.dispatch(actions.updateWorkflowResponse(5, { b: 1 }))
  expect(store.getState().workflows.workflow).toMatchObject({ current_step: { name: 'end' } })
})

it('belongs to the account that it was opened for', async () => {
  const store = await open()
  expect(network.sent[0].headers).toMatchObject({ 'Client-Number': '10-7' })
  // Account 7 is still the current one; the given id alone selects account 8 and its client
  // number.
  await store.dispatch(actions.getWorkflow({ code: 'wf_a', accountId: 8 }))
  expect(network.sent.at(-1)?.headers).toMatchObject({ 'Client-Number': '10-8' })
  expect(store.getState().workflows.accountId).toBe(8)
})

it('remembers that a workflow is paid until the backend knows', async () => {
  // The workflow on screen has id 1 and the payment belongs to 5, so `reportPayment` sends the
  // result without going through the store.
  const store = await open()
  const end = { payment_success: true, payment_message: 'Listo' }
  network.answer('PUT', `${RESPONSES}/5`, 'offline')
  // The success is stored before it is sent, so it is still there after the lost request. The
  // second report stores it again and removes it once the backend has answered.
  await store.dispatch(actions.reportPayment(5, end))
  expect(await paidResponses.find(5)).toBe('Listo')

  network.answerJob('PUT', `${RESPONSES}/5`, { body: response })
  await store.dispatch(actions.reportPayment(5, end))
  expect(await paidResponses.find(5)).toBeUndefined()
  // Another workflow has been opened since: the answer must not take its place.
  expect(store.getState().workflows.workflow).toEqual(definition)
})
