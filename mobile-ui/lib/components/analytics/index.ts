/**
 * The half of the analytics that knows no event, no vendor key and no address: from store actions to trackers,
 * from one event to every vendor, and the adapters over a vendor's client.
 */
import type { Action, Middleware } from 'redux'

import { randomUUID } from '@platform/crypto'
import type { ProductAnalytics, Properties } from '@platform/productAnalytics'

import { mergeProperties } from './mergeProperties'

/** The analytics record that trackers drive. Only what the installed trackers use has to exist. */
export type AnalyticsRecord = {
  logEvent?: (category: string | undefined, parameters: Properties) => unknown
  setUserId?: (id: unknown) => unknown
  setCurrentScreen?: (name: string) => unknown
  logScreenView?: (screen: { screen_name: string; screen_class: string }) => unknown
}

/**
 * Chooses the method of the record that a tracker's result is handed to.
 */
type MethodKind = 'LOG_EVENT' | 'SET_USER_ID' | 'SET_CURRENT_SCREEN'
type TrackerCall = Properties & { type: MethodKind }
/**
 * A tracker only describes the call to make, from the action and the state on both sides of it;
 * `tracker` below carries it out.
 */
export type Tracker = (action: Action, previous: unknown, next: unknown) => TrackerCall
type ParametersOf = (action: Action, previous: unknown, next: unknown) => Properties

/** Says which trackers an action sets off; the mapper sees it before any reducer does. */
export type AnalyticsMiddlewareSpec = {
  eventsMapper: (action: Action) => Tracker | readonly Tracker[] | false | undefined
  analytics: AnalyticsRecord
}

const LONGEST_NAME = 40
const LONGEST_TEXT = 100

/**
 * A text over the limit ends up exactly 100 characters long: 97 of its own and three dots. Values
 * that are not strings pass unchanged, whatever their size.
 */
const sanitizeValue = (value: unknown) =>
  typeof value === 'string' && value.length > LONGEST_TEXT ? `${value.slice(0, LONGEST_TEXT - 3)}...` : value

/**
 * Goes through every parameter before sending, so a single name over 40 characters throws and
 * nothing of the event is logged. Names are refused, while values are merely shortened.
 */
function logEvent(analytics: AnalyticsRecord, parameters: Properties): void {
  const sanitized: Properties = {}
  for (const [name, value] of Object.entries(parameters)) {
    if (name.length > LONGEST_NAME)
      throw new Error(`Param key '${name}' can't have more than ${LONGEST_NAME} characters!`)
    sanitized[name] = sanitizeValue(value)
  }
  // The category is passed on its own and also stays among the parameters.
  analytics.logEvent?.(parameters.category as string | undefined, sanitized)
}

function setCurrentScreen(analytics: AnalyticsRecord, { screenName }: Properties): void {
  const name = String(screenName)
  // Any falsy result, from a missing method or from one that returns nothing, leads on to
  // `logScreenView`. A record with both methods must return something truthy here, or the screen
  // is logged through both.
  if (!analytics.setCurrentScreen?.(name))
    analytics.logScreenView?.({ screen_name: name, screen_class: name })
}

/** Runs one tracker against an analytics record. */
function tracker(
  analytics: AnalyticsRecord,
  run: Tracker,
  action: Action,
  previous: unknown,
  next: unknown,
): void {
  // `type` is split off so that it picks the method without being sent as a parameter.
  const { type, ...parameters } = run(action, previous, next)
  if (type === 'LOG_EVENT') logEvent(analytics, parameters)
  else if (type === 'SET_USER_ID') analytics.setUserId?.(parameters.userId)
  else setCurrentScreen(analytics, parameters)
}

/**
 * Called first with the kind, then with the function that reads the parameters. Those must not
 * include a `type` of their own, because the later spread would replace the kind.
 */
const createTracker =
  (type: MethodKind) =>
  (parametersOf: ParametersOf): Tracker =>
  (action, previous, next) => ({ type, ...parametersOf(action, previous, next) })

const createAnalyticsMiddleware =
  ({ eventsMapper, analytics }: AnalyticsMiddlewareSpec): Middleware =>
  ({ getState }) =>
  (next) =>
  (value) => {
    const action = value as Action
    const trackers = eventsMapper(action)
    // With nothing to track, the action passes on without the state being read.
    if (!trackers) return next(action)

    // Has to be read before `next`, since the reducers run inside that call and the trackers
    // compare both states.
    const previous: unknown = getState()
    const result = next(action)
    const following: unknown = getState()
    // Trackers run in list order, after the reducers and before the dispatch returns. If one
    // throws, the state has already changed and the remaining trackers are not run.
    for (const run of typeof trackers === 'function' ? [trackers] : trackers)
      tracker(analytics, run, action, previous, following)
    return result
  }

/**
 * The words "null" and "undefined" count as empty as well, since that is what turning a missing
 * value into text gives. Zero and false are not listed and so are kept.
 */
const EMPTY_VALUES: readonly unknown[] = [null, undefined, '', 'null', 'undefined']

const isRecord = (value: unknown): value is Properties =>
  typeof value === 'object' && value !== null && !Array.isArray(value)

/** A record without its empty entries, at every depth; lists stay as they are. */
export function cleanObject(value: unknown): unknown {
  if (!isRecord(value)) return value
  const entries = Object.entries(value).flatMap(([key, held]) => {
    const cleaned = cleanObject(held)
    // The inner record is cleaned first, so one that loses all its entries goes too: { a: { b: ''
    // }, c: 0 } becomes { c: 0 }. Only the outermost record can come back empty.
    const empty = EMPTY_VALUES.includes(cleaned) || (isRecord(cleaned) && Object.keys(cleaned).length === 0)
    return empty ? [] : [[key, cleaned]]
  })
  return Object.fromEntries(entries)
}

export type Sender = (payload: Properties) => unknown
export type VendorParts = { [vendor: string]: Properties | undefined }

/**
 * Sends one event to every vendor that has a part, in the definition or in the call, and a sender.
 * What the call gives under `sharedProps` goes into each part.
 */
const singleEventMultitracking =
  (senders: Readonly<Record<string, Sender>>, definitions: Readonly<Record<string, VendorParts>>) =>
  (name: string, call: VendorParts = {}): void => {
    // Looks at own keys only, so an event called "toString" does not find an inherited function. A
    // name without a definition is allowed; the call's parts then stand alone.
    const definition = Object.hasOwn(definitions, name) ? definitions[name] : undefined
    // The call's values win over the definition's. `sharedProps` is taken out here so that it is
    // not treated as a vendor.
    const { sharedProps, ...parts } = mergeProperties(definition, call)
    for (const [vendor, part] of Object.entries(parts)) {
      const send = Object.hasOwn(senders, vendor) ? senders[vendor] : undefined
      // Shared values win over the part's: label "a" with a shared label "b" sends "b", while a
      // shared null leaves "a". Cleaning comes last, so it also covers what the merge brought in.
      send?.(cleanObject(mergeProperties(part, sharedProps)) as Properties)
    }
  }

type Client = ProductAnalytics | undefined

/** The record that identifies somebody; all of its fields go to the people profile. */
export type Identification = Properties & { id?: unknown; externalId?: unknown; email?: string }

const mixpanelUserIdentify =
  (client: Client) =>
  (user: Identification, tenantId: string): void => {
    // `externalId` goes before `id`: tenant "t1" with only id 7 gives "t1-7". One of the two must
    // be present, as a missing id would be written out as text.
    const identity = `${tenantId}-${String(user.externalId ?? user.id)}`
    client?.identify(identity)
    // The record is spread last, so a `$name` or `$email` of its own replaces the one built here.
    client?.setPeople({ $name: identity, $email: user.email, ...user })
  }

const mixpanelPeopleSet = (client: Client) => (properties: Properties) => client?.setPeople(properties)
const mixpanelUserReset = (client: Client) => () => client?.reset()
const mixpanelEventsFlush = (client: Client) => () => client?.flush()

const singleMixpanelEvent =
  (client: Client): Sender =>
  ({ name, ...properties }) => {
    // The name becomes the event's own and leaves the properties; a part without a usable name
    // sends nothing.
    if (typeof name === 'string' && name) client?.track(name, properties)
  }

const mixpanelSuperPropertiesRegister = (client: Client) => (properties: Properties) =>
  client?.registerSuperProperties(properties)

const mixpanelGroupProfileSet = (client: Client) => (key: string, id: string, name: string) =>
  client?.setGroupProfile(key, id, { $distinct_id: id, $name: name })

/**
 * Passes on these five fields and drops the rest of the part. The category becomes the first
 * argument and, unlike in `logEvent` above, is not repeated in the parameters.
 */
const singleFirebaseEvent =
  (analytics: AnalyticsRecord | undefined): Sender =>
  ({ action, category, currency, label, value }) =>
    analytics?.logEvent?.(category as string | undefined, { action, currency, label, value })

/**
 * Fills the category position with undefined; a category in the payload stays there.
 */
const singleInhouseEvent =
  (send: (category: undefined, payload: Properties) => unknown): Sender =>
  (payload) =>
    send(undefined, payload)

const singleOrvelEvent =
  (send: Sender): Sender =>
  (payload) =>
    send(payload)

type IntercomClient = {
  logEvent: (name: string, properties: Properties) => unknown
  updateUser: (user: Properties) => unknown
}

const intercomSingleEvent =
  (client: IntercomClient | undefined): Sender =>
  ({ name, ...properties }) =>
    client?.logEvent(String(name), properties)

const intercomUpdateUser = (client: IntercomClient | undefined) => (user: Properties) =>
  client?.updateUser(user)

/** The id under which the events of one visit belong together. */
export const generateFlowId = (): string => randomUUID()

export const analyticsUtils = {
  createAnalyticsMiddleware,
  generateFlowId,
  intercomSingleEvent,
  intercomUpdateUser,
  mixpanelEventsFlush,
  mixpanelGroupProfileSet,
  mixpanelPeopleSet,
  mixpanelSuperPropertiesRegister,
  mixpanelUserIdentify,
  mixpanelUserReset,
  // Gives one middleware for each spec, in the same order, each with its own mapper and record.
  multiTracking: (specs: readonly AnalyticsMiddlewareSpec[]): Middleware[] =>
    specs.map(createAnalyticsMiddleware),
  setUserTracking: createTracker('SET_USER_ID'),
  singleOrvelEvent,
  singleEventMultitracking,
  singleFirebaseEvent,
  singleInhouseEvent,
  singleMixpanelEvent,
  tracker,
  trackEvent: createTracker('LOG_EVENT'),
  trackScreen: createTracker('SET_CURRENT_SCREEN'),
}
