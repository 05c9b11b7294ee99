/*
 * Checks that the first fitting expression names the bank, that an unreadable one is passed over,
 * and that no match gives undefined.
 */
import { findEntity } from './findEntity'

/**
 * The order matters: '0070001' fits both '^007' and '^0'.
 */
const entities = [
  { expression: '[', entity_name: 'Sin expresión' },
  { expression: '^007', entity_name: 'Banco del Sur' },
  { expression: '^0', entity_name: 'Otro banco' },
]

it.each([
  { cbu: '0070001', name: 'Banco del Sur' },
  { cbu: '0140001', name: 'Otro banco' },
  { cbu: '9', name: undefined },
])('names the bank of $cbu', ({ cbu, name }) => {
  expect(findEntity(cbu, entities)).toBe(name)
})
