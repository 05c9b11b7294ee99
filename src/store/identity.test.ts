import { readdirSync } from 'node:fs'
import { join } from 'node:path'
import { isDeepStrictEqual } from 'node:util'

import { actions as authActions } from './auth/types'
import { rootReducer } from './rootReducer'

type ActionTable = { actions?: Record<string, string> }

/** Every type of every slice, from the table that its folder exports as `actions`. */
const types = readdirSync(__dirname, { withFileTypes: true })
  .filter((entry) => entry.isDirectory())
  .flatMap(({ name }) => {
    const files = readdirSync(join(__dirname, name))
    const load = (file: string) =>
      files.includes(file) ? (require(`./${name}/${file}`) as ActionTable).actions : undefined
    return Object.values(load('types.ts') ?? load('actions.ts') ?? {})
  })
  // A sign-out starts the slices anew, whatever they hold.
  .filter((type) => type !== authActions.SIGN_OUT_SUCCESS)

/** Handlers take the payload that their action creator builds; the others would only throw. */
const attempt = (...given: Parameters<typeof rootReducer>) => {
  try {
    return rootReducer(...given)
  } catch {
    return undefined
  }
}

it('leaves the whole state the same object when an action changes nothing', () => {
  const initial = rootReducer(undefined, { type: '@@INIT' })
  const payloads = [() => undefined, () => ({}), () => []]
  const repeated = types.flatMap((type) =>
    payloads.flatMap((payload) => {
      const act = () => ({ type, target: 'data', payload: payload() })
      const once = attempt(initial, act())
      const twice = once && attempt(once, act())
      return [
        { type, before: initial, after: once },
        { type, before: once, after: twice },
      ]
    }),
  )
  const quiet = repeated.filter(({ before, after }) => after && isDeepStrictEqual(before, after))
  expect(quiet.length).toBeGreaterThan(types.length)
  expect(quiet.filter(({ before, after }) => before !== after).map(({ type }) => type)).toEqual([])
})
