/**
 * What every slice is built from: its action types, its request keys and its reducer.
 *
 *   export const actions = createActions('@@BILL', ['GET_LAST_BILL'], ['CLEAR_BILLS'])
 *   export const initialState: BillState = { ...requestState({ lastBill: null }), filter: '' }
 *   export const reducer = sliceReducer(initialState, primaryActionHandlers({
 *     primaryActions: [actions.GET_LAST_BILL],
 *     override: { [actions.CLEAR_BILLS]: () => initialState },
 *   }))
 */
import { stringArrayToObject } from '@common/collections'
import { keepSame, merge } from '@common/immutable'

/** What slices answer to. `target` is the state key that the generated handlers write. */
export type SliceAction<Payload = unknown> = { type: string; target?: string; payload?: Payload }

/**
 * A handler says itself which payload its action carries, as the action creators build it; the method
 * form lets one table hold handlers of different payloads.
 */
export type SliceHandler<State> = { handle(state: State, action: SliceAction): State }['handle']
export type HandlerTable<State> = Record<string, SliceHandler<State>>
export type SliceReducer<State> = (state: State | undefined, action: SliceAction) => State

/** The three keys that each target of a request has in its slice's state; a failure is a text, unless said otherwise. */
export type RequestState<Values extends object, Failure = string> = Values & {
  [Key in keyof Values & string as `${Key}Loading`]: boolean
} & { [Key in keyof Values & string as `${Key}Error`]: Failure | null }

type PrimaryName<Name extends string> = Name | `${Name}_SUCCESS` | `${Name}_FAILURE`

/** Each primary name with its two outcomes, then the plain names. */
export function expandActionNames<const Primary extends string, const Plain extends string = never>(
  primary: readonly Primary[],
  plain: readonly Plain[] = [],
): (PrimaryName<Primary> | Plain)[] {
  return [
    ...primary.flatMap((name): PrimaryName<Primary>[] => [name, `${name}_SUCCESS`, `${name}_FAILURE`]),
    ...plain,
  ]
}

/** A slice's type table: `createActions('@@BILL', ['GET_LAST_BILL'], ['CLEAR'])`. An empty prefix gives bare names. */
export const createActions = <
  const Prefix extends string,
  const Primary extends string = never,
  const Plain extends string = never,
>(
  prefix: Prefix,
  primary: readonly Primary[],
  plain: readonly Plain[] = [],
) => stringArrayToObject(expandActionNames(primary, plain), prefix)

/** The initial keys of a slice's requests: the given values, nothing loading, no errors. */
export function requestState<Values extends object, Failure = string>(
  values: Values,
): RequestState<Values, Failure> {
  const flags = Object.keys(values).flatMap((key) => [
    [`${key}Loading`, false],
    [`${key}Error`, null],
  ])
  return { ...values, ...Object.fromEntries(flags) }
}

// The action names the key, so the compiler can't know that it is one of the slice's.
const write = <State extends object>(
  state: State,
  target: string | undefined,
  changes: (key: string) => object,
) => (target ? merge(state, changes(target) as Partial<State>) : state)

const loading = <State extends object>(state: State, { target }: SliceAction): State =>
  write(state, target, (key) => ({ [`${key}Loading`]: true }))

const success = <State extends object>(state: State, { target, payload }: SliceAction): State =>
  write(state, target, (key) => ({ [key]: payload, [`${key}Loading`]: false, [`${key}Error`]: null }))

const failure = <State extends object>(state: State, { target, payload }: SliceAction): State =>
  write(state, target, (key) => ({ [`${key}Error`]: payload, [`${key}Loading`]: false }))

/** The generated handlers of requests, and the slice's own ones, which win. */
export function primaryActionHandlers<State extends object>({
  primaryActions,
  override = {},
}: {
  primaryActions: readonly string[]
  override?: HandlerTable<State>
}): HandlerTable<State> {
  const generated: HandlerTable<State> = {}
  for (const type of primaryActions) {
    generated[type] = loading
    generated[`${type}_SUCCESS`] = success
    generated[`${type}_FAILURE`] = failure
  }
  return { ...generated, ...override }
}

/** Whatever its handlers build anew, a slice that holds the same stays the same object: screens compare by it. */
export function sliceReducer<State extends object>(
  initialState: State,
  handlers: HandlerTable<State>,
): SliceReducer<State> {
  const table = new Map(Object.entries(handlers))
  return (state = initialState, action) => {
    const handle = table.get(action.type)
    return handle ? keepSame(state, handle(state, action)) : state
  }
}
