/*
 * Checks the lookup from route name to destination key, including a route without one and no
 * route.
 */
import { findMatchingRoute } from './routes'

it.each([
  ['AccountConfiguration', 'account_config'],
  ['ConsumptionProjection', 'consumption_comparation'],
  ['UserForm', 'change_ownership'],
  ['Home', 'dashboard'],
  ['Survey', undefined],
  [undefined, undefined],
])('%s belongs to %s', (route, key) => expect(findMatchingRoute(route)).toBe(key))
