/*
 * These tests pin three layers of the analytics code: the catalog built from the events and their
 * definitions, the app's own tracking calls, and the shared helpers of the kit. The tracking tests
 * raise an event without waiting for it and then read what the fake network recorded, so they
 * check the request bodies rather than calls to a mock. The kit tests use no network: they pass in
 * their own senders and clients and look at what those were given. The catalog's expected sizes
 * are written out as numbers, so a change to the event tables has to be matched here.
 */
import { analyticsUtils, cleanObject } from '@kit/analytics'
import { network } from '@platform/testing/network'

import { singleEventDefinitions } from './definitions'
import { analyticsEvents, nameEventsMapper } from './events'
import { authEvents, eventMultitracking, generateDataForOrvelEvent } from './tracking'

// The tests read the recorded requests from the first one on, and one expects none at all, so
// requests left over from an earlier test would break them.
beforeEach(() => network.reset())

/** What the events service got. */
const received = async () => {
  // The tracking calls are not awaited, so this gives pending promise callbacks one turn to run
  // before the record is read.
  await Promise.resolve()
  return network.sent.map(({ body }) => body)
}

describe('the catalog', () => {
  it('is complete', () => {
    // Definitions are keyed by event name, and some events have none, hence fewer definitions than
    // events. The 119 are 2 written out by hand, 108 from the groups and 9 that appear only in the
    // Google Analytics list.
    const definitions = Object.values(singleEventDefinitions)
    expect(Object.keys(analyticsEvents)).toHaveLength(132)
    expect(Object.keys(nameEventsMapper)).toHaveLength(74)
    expect(definitions).toHaveLength(119)
    // The groups give 104 of these, and the hand-written sign-up definition is the last one.
    expect(definitions.filter(({ mixpanel }) => mixpanel)).toHaveLength(105)
    // The groups give 66 of these; the sign-up and the begun sign-in, both written by hand, add 2.
    expect(definitions.filter(({ orvel }) => orvel)).toHaveLength(68)
  })

  // Each row stands for one way of naming: code for Mixpanel alone, name for one vendor and code
  // for the other, name for both, a part for the events service alone, and code for both with no
  // Mixpanel category.
  it.each([
    ['CLICK_EN_FEDERADO', { name: 'button.federated_auth.pressed', event_category: 'auth' }, undefined],
    [
      'CANCELAR_PEDIDO',
      { name: 'Cantidad de anulaciones de pedidos' },
      ['order_cancelation_completed', 'order'],
    ],
    [
      'VER_HISTORIAL_DE_FACTURAS',
      { name: 'Ver historial de facturas' },
      ['Ver historial de facturas', 'Facturacion'],
    ],
    ['INTENCION_DE_AUTH', undefined, ['user_login_requested', 'user']],
    ['ALTA_DIRECCION', { name: 'premise_creation_completed' }, ['premise_creation_completed', 'premise']],
  ] as const)('names %s for each vendor', (key, mixpanel, orvel) => {
    // The row holds the event's key, while definitions are looked up by its name, so the key is
    // translated first.
    const definition = singleEventDefinitions[analyticsEvents[key]]
    expect(definition?.mixpanel).toEqual(mixpanel)
    // Only type and category are compared, because the rest of this part comes from the static
    // data. Without such a part the expression is undefined, which is what the rows with no third
    // entry expect.
    expect(definition?.orvel && [definition.orvel.event_type, definition.orvel.event_category]).toEqual(orvel)
  })
})

describe('an event', () => {
  it('goes to the events service with what the call adds, without empty values', async () => {
    // The null third argument and the null inside the data are there to be dropped, and the number
    // 42 has to arrive as the text '42'.
    eventMultitracking(analyticsEvents.CLICK_EN_ATAJO, {
      orvel: {
        ...generateDataForOrvelEvent('flow', 42, null),
        data: { destination: 'bills', nothing: null },
      },
    })
    const [event] = (await received()) as [Record<string, unknown>]
    // This match ignores extra fields, so it can't show that the empty ones are gone; the two
    // negative checks below do that.
    expect(event).toMatchObject({
      event_type: 'button.shortcut.pressed',
      event_category: 'shortcuts',
      flow_id: 'flow',
      user_id: '42',
      source: 'quorvella-office-mobile',
      timestamp: expect.stringMatching(/^\d{4}-\d\d-\d\dT\d\d:\d\d:\d\d\.\d{3}Z$/),
      data: { destination: 'bills' },
    })
    expect(event).not.toHaveProperty('flow_user_id')
    expect(event.data).not.toHaveProperty('nothing')
    expect(network.sent[0]?.query).toHaveProperty('api_key')
  })

  // The two names fail to go out for different reasons: INICIO_SESION has no definition at all,
  // while DELETE_CARD has only a Google Analytics part, which no sender takes.
  it.each([analyticsEvents.INICIO_SESION, analyticsEvents.DELETE_CARD])('%s reaches nobody', async (name) => {
    eventMultitracking(name)
    expect(await received()).toEqual([])
  })

  // Three calls give two requests, because the one with an empty event name sends nothing. An
  // empty provider becomes 'email' and 'Google' becomes 'google'. The sign-up also keeps the
  // capitalised Provider of its definition, so both spellings travel side by side with different
  // values.
  it('of a sign-in names the provider', async () => {
    authEvents('', analyticsEvents.LOGIN, {}, 'flow')
    authEvents('Google', '')
    authEvents('Google', analyticsEvents.REGISTRACION)
    expect(await received()).toEqual([
      expect.objectContaining({ data: expect.objectContaining({ provider: 'email' }) }),
      expect.objectContaining({
        event_type: 'Registración',
        data: expect.objectContaining({ provider: 'google', Provider: 'email' }),
      }),
    ])
  })
})

describe('the vendor-neutral half', () => {
  it('drops empty entries at every depth and keeps zero, false and lists', () => {
    // The texts 'null' and 'undefined' count as empty, like the empty text. Emptiness also works
    // upwards: once e and f are dropped, d has nothing left and goes too, whereas the empty list g
    // stays.
    const held = { a: '', b: 'null', c: 'undefined', d: { e: undefined, f: {} }, g: [], h: 0, i: false }
    expect(cleanObject(held)).toEqual({ g: [], h: 0, i: false })
  })

  it('gives shared properties to every vendor, over its own', () => {
    const sent: unknown[] = []
    const send = (payload: unknown) => sent.push(payload)
    const track = analyticsUtils.singleEventMultitracking(
      { one: send, two: send },
      { event: { one: { a: 1, b: 2 } } },
    )
    // For one, the shared a: 3 replaces the defined a: 1 and b: 2 stays. For two, which has no
    // definition, the call's c: 4 is joined by the shared value. The part for three has no sender
    // and is ignored without an error.
    track('event', { sharedProps: { a: 3 }, two: { c: 4 }, three: { d: 5 } })
    expect(sent).toEqual([
      { a: 3, b: 2 },
      { c: 4, a: 3 },
    ])
  })

  it('cuts long texts and refuses long names', () => {
    const logEvent = jest.fn()
    const run = (parameters: Record<string, unknown>) =>
      analyticsUtils.tracker(
        { logEvent },
        analyticsUtils.trackEvent(() => parameters),
        { type: 'a' },
        {},
        {},
      )
    // The values sit on both sides of the limits: 100 characters pass unchanged, and 101 are cut
    // to 97 plus three dots, which makes 100 again. A name of 40 characters is still accepted. The
    // category serves as the name of the logged event and also stays among its parameters.
    run({ category: 'c', short: 'x'.repeat(100), long: 'x'.repeat(101), ['n'.repeat(40)]: 1 })
    expect(logEvent).toHaveBeenCalledWith('c', {
      category: 'c',
      short: 'x'.repeat(100),
      long: `${'x'.repeat(97)}...`,
      ['n'.repeat(40)]: 1,
    })
    // A name that is too long throws instead of being cut, so one extra character in a parameter
    // name stops the whole call.
    expect(() => run({ ['n'.repeat(41)]: 1 })).toThrow("can't have more than 40 characters!")
  })

  it('identifies a user by tenant, and by the external id when there is one', () => {
    const client = { identify: jest.fn(), setPeople: jest.fn() }
    // The empty functions only complete the shape of the client; the assertion looks at identify
    // alone.
    const identify = analyticsUtils.mixpanelUserIdentify({
      ...client,
      start: async () => {},
      setGroupProfile: () => {},
      registerSuperProperties: () => {},
      track: () => {},
      reset: () => {},
      flush: () => {},
    })
    // The identity is the tenant, a dash and the external id, here '1-E'. When the external id is
    // null the internal id takes its place, giving '1-5'.
    identify({ id: 5, externalId: 'E' }, '1')
    identify({ id: 5, externalId: null }, '1')
    expect(client.identify.mock.calls).toEqual([['1-E'], ['1-5']])
    // With no client, identifying must simply do nothing. There is no assertion because a thrown
    // error would already fail the test.
    analyticsUtils.mixpanelUserIdentify(undefined)({ id: 5 }, '1')
  })
})
