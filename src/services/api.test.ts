/*
 * Runs answers registered with `network` through the transform that `create` installs, to pin down
 * which texts become failures and which nulls survive.
 */
import { network } from '@platform/testing/network'

import { api, create } from './api'

beforeEach(() => network.reset())

it.each([
  ['half a record', '{"accounts":[{"id":1'],
  ["a public network's page", '<html><body>Aceptá los términos</body></html>'],
])('takes %s with a good status for a failure', async (_, body) => {
  network.answer('GET', '/accounts', { body })
  const answer = await api.get('/accounts')
  // The status alone gives `ok: true`; the body that is still a string after parsing turns it into
  // a failure.
  expect(answer).toMatchObject({ ok: false, data: null, error: { errors: [], problem: 'BROKEN_ANSWER' } })
})

it('leaves texts to the services that answer with them, and an empty answer to everybody', async () => {
  network.answer('GET', '/page', { body: '<html></html>' })
  const client = create({ baseURL: 'http://localhost', answersText: true })
  expect(await client.get('/page')).toMatchObject({ ok: true, data: '<html></html>' })
  network.answer('GET', '/nothing', { status: 204, body: '' })
  // The empty text becomes null before the check for texts, so a 204 stays a success without
  // `answersText`.
  expect(await api.get('/nothing')).toMatchObject({ ok: true, data: null })
})

it('counts null as absent, except in records that go back to the backend', async () => {
  const body = () => ({ offices: [{ phones: null, hours: [8, null] }], email: null })
  network.answer('GET', '/offices', () => ({ body: body() }))
  const { data } = await api.get('/offices')
  // `dropNulls` sets `phones` and `email` to undefined rather than deleting them, which `toEqual`
  // accepts and `toStrictEqual` would not.
  expect(data).toEqual({ offices: [{ hours: [8, null] }] })
  expect((await api.get('/offices', {}, { keepsNulls: true })).data).toEqual(body())
})
