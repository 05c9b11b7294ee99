/*
 * Checks which configured entries apply to an account and a user. Each case in the table runs a
 * single entry through the rule, and the last test covers what is laid over an entry beforehand.
 */
import { applyConditions, type ConditionalItem } from './conditions'

const smart = { smart_meter: true, is_prepaid: null }
/**
 * Fields within one condition must all match, while one matching condition is enough for the list.
 * `smart` passes by the second.
 */
const notPrepaid = [
  { smart_meter: true, is_prepaid: false },
  { smart_meter: true, is_prepaid: null },
]

describe('entries that apply', () => {
  // Columns: title, entry, account, user, and whether the entry applies.
  it.each<[string, ConditionalItem, object | null, object | null, boolean]>([
    ['no lists', {}, smart, {}, true],
    ['null lists', { accountConditions: null, userConditions: null }, smart, {}, true],
    ['one of several conditions', { accountConditions: notPrepaid }, smart, {}, true],
    ['another value', { accountConditions: notPrepaid }, { smart_meter: true, is_prepaid: true }, {}, false],
    ['an absent field is not null', { accountConditions: notPrepaid }, { smart_meter: true }, {}, false],
    ['no conversion', { accountConditions: [{ smart_meter: true }] }, { smart_meter: 'true' }, {}, false],
    ['a condition without fields, also without account', { accountConditions: [{}] }, null, {}, true],
    ['no account', { accountConditions: [{ smart_meter: null }] }, null, {}, false],
    [
      'both lists must pass',
      { accountConditions: [{}], userConditions: [{ premium: true }] },
      smart,
      {},
      false,
    ],
    ['a built-in of the record', { accountConditions: [{ constructor: null }] }, smart, {}, false],
  ])('%s', (_, item, account, user, expected) => {
    expect(applyConditions([item], account, user)).toHaveLength(expected ? 1 : 0)
  })

  it('lays the nested conditions over the entry and leaves the entry as it was', () => {
    // As it stands this entry would fail, since `smart` has a true `smart_meter`. The empty list
    // laid over it sets no condition, so it passes, which shows that the overlay comes before the
    // test.
    const item = {
      enabled: false,
      accountConditions: [{ smart_meter: false }],
      conditions: { enabled: true, accountConditions: [] },
    }
    expect(applyConditions([item], smart, {})).toEqual([{ ...item, enabled: true, accountConditions: [] }])
    // Configured entries are shared between calls, so the overlay must land on a copy.
    expect(item.enabled).toBe(false)
  })
})
