/*
 * Plants values directly in the plain and the secure store, runs userConfigStorage on them, and
 * looks into both stores afterwards. It covers the one-time move between the stores, the keys of
 * walkthroughs and a damaged user record. The stores outlive a single test, so the keys of the
 * move and its marker are cleared before each one.
 */
import { secureStorage } from '@platform/secureStorage'
import { plainStorage } from '@platform/storage'

import { CURRENT_ADDRESS_KEY, FLOW_USER_ID, REMEMBERED_USER, userConfigStorage } from './storage'

const MARKER = '@Migration:sensibleDataV1'
const KEYS = [FLOW_USER_ID, REMEMBERED_USER, CURRENT_ADDRESS_KEY]

beforeEach(async () => {
  for (const key of [...KEYS, MARKER]) {
    await secureStorage.removeItem(key)
    await plainStorage.removeItem(key)
  }
})

describe('the move of sensitive values into the secure store', () => {
  it('goes on where it was cut short, without undoing what the app has stored since', async () => {
    await plainStorage.setItem(FLOW_USER_ID, 'flow')
    await plainStorage.setItem(REMEMBERED_USER, '{"email":"old"}')
    await plainStorage.setItem(CURRENT_ADDRESS_KEY, '7')

    // Writes to other keys resolve without storing anything; only the remembered user's fails,
    // which stops the move partway.
    const setItem = jest.spyOn(secureStorage, 'setItem').mockImplementation(async (key) => {
      if (key === REMEMBERED_USER) throw new Error('full')
    })
    await expect(userConfigStorage.migrateSensitiveData()).rejects.toThrow('full')
    setItem.mockRestore()
    // The plain copy must survive a failed write, and the marker must stay unset, or the next run
    // would not finish the move.
    expect(await plainStorage.getItem(REMEMBERED_USER)).toBe('{"email":"old"}')
    expect(await secureStorage.getItem(MARKER)).toBeNull()

    await userConfigStorage.setRememberedUser({ email: 'new' })
    await userConfigStorage.migrateSensitiveData()
    // The newer secure value wins over the old plain one, which is removed all the same.
    expect(await userConfigStorage.getRememberedUser()).toEqual({ email: 'new' })
    expect(await userConfigStorage.getCurrentAddress()).toBe('7')
    expect(await Promise.all(KEYS.map((key) => plainStorage.getItem(key)))).toEqual([null, null, null])
  })

  it('runs once', async () => {
    await userConfigStorage.migrateSensitiveData()
    await plainStorage.setItem(FLOW_USER_ID, 'flow')
    await userConfigStorage.migrateSensitiveData()
    // The value planted after the first run stays in the plain store, which shows that the second
    // run moved nothing.
    expect(await plainStorage.getItem(FLOW_USER_ID)).toBe('flow')
  })
})

it('keeps walkthroughs by user', async () => {
  await userConfigStorage.setWalkthrough('', 12)
  await userConfigStorage.setWalkthrough('true')
  // An empty text is kept as 'false'. The user's id ends the key, and without one the key has no
  // suffix.
  expect(await plainStorage.getItem('@UserConfig:walkthrough:12')).toBe('false')
  expect(await plainStorage.getItem('@UserConfig:walkthrough')).toBe('true')
})

it('remembers nobody when the kept record is unreadable', async () => {
  await secureStorage.setItem(REMEMBERED_USER, '{')
  expect(await userConfigStorage.getRememberedUser()).toBeUndefined()
})
