/*
 * Pins the chip variant of backend words, near-identical ones included.
 */
import { statusPropsMapper } from './statuses'

// Case is folded but spaces aren't trimmed, so ' pagado' misses. A plain object would find an
// inherited 'constructor'.
it.each([
  ['PAGADO', 'success'],
  [' pagado', 'error'],
  ['closed', 'success'],
  ['completed', 'gray'],
  ['pendiente', 'error'],
  ['pendiente de pago', 'warning'],
  ['pending', 'information'],
  ['pending_payment', 'warning'],
  ['cancelled', 'error'],
  ['draft', 'gray'],
  ['subscribed', 'error'],
  ['subscribed_from_utility', 'success'],
  ['constructor', 'error'],
  [undefined, 'error'],
])('shows %s as %s', (status, variant) => expect(statusPropsMapper(status).variant).toBe(variant))
