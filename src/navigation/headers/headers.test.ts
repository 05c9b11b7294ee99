/*
 * Checks which actions DOT_ACTIONS offers, and in what order, for combinations of three
 * permissions and the single flag.
 */
import { DOT_ACTIONS } from './ManageEBillDotMenu'

const nothing = () => {}

// In the rows with single set, add and pencil stay out even when they are allowed.
it.each([
  { allowed: [true, true, true], single: false, offered: ['add', 'file', 'pencil'] },
  { allowed: [true, false, false], single: false, offered: ['add'] },
  { allowed: [false, true, false], single: false, offered: ['pencil'] },
  { allowed: [true, true, true], single: true, offered: ['file'] },
  { allowed: [true, false, false], single: true, offered: [] },
] as const)('offers $offered for digital bills', ({ allowed, single, offered }) => {
  const [canAdd, canEdit, canLeave] = allowed
  const palette = { primary: '#123456' }
  const items = DOT_ACTIONS(nothing, nothing, nothing, canAdd, canEdit, canLeave, palette, single)
  expect(items.map(({ name }) => name)).toEqual(offered)
})
