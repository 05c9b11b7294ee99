/*
 * Checks how the access token is kept in the device's secure store as numbered pieces plus a
 * count, and how it returns to the API headers. Cases store a token, mostly clear the headers as a
 * new start would, then read again through the service or straight from the store. Headers and
 * store are shared between cases, so a hook clears the session before each one.
 */
import { api } from '@app/services/api'
import { secureStorage } from '@platform/secureStorage'

import { authService } from './authService'

const COUNT = '@Auth:accesTokenNumberOfChunks'
const piece = (number: number) => `@Auth:accessTokenPartition${number}`
const ids = { flowId: 'flow', flowUserId: 'installation' }
const token = (length: number) =>
  Array.from({ length }, (_, index) => String.fromCharCode(97 + (index % 26))).join('')

const stored = async () => {
  const count = Number(await secureStorage.getItem(COUNT))
  return Promise.all(Array.from({ length: count }, (_, index) => secureStorage.getItem(piece(index + 1))))
}

/**
 * Only the headers go; the store keeps its entries, so a token found afterwards must have come
 * from there.
 */
const restart = () => {
  for (const name of ['Authorization', 'flow-id', 'flow-user-id']) delete api.headers[name]
}

beforeEach(async () => {
  restart()
  await authService.removeAccessToken()
})
afterEach(() => jest.restoreAllMocks())

describe('the access token on the device', () => {
  it.each([
    { length: 220, pieces: [220] },
    { length: 221, pieces: [111, 110] },
    { length: 500, pieces: [167, 167, 166] },
  ])('cuts $length characters into $pieces and restores them', async ({ length, pieces }) => {
    await authService.setAccessToken(token(length), ids)
    expect((await stored()).map((text) => text?.length)).toEqual(pieces)

    restart()
    expect(await authService.getAccessToken(ids)).toBe(true)
    expect(api.headers).toMatchObject({
      Authorization: token(length),
      'flow-id': 'flow',
      'flow-user-id': 'installation',
    })
  })

  it('reads only the newest token after a longer one', async () => {
    await authService.setAccessToken(token(500), ids)
    await authService.setAccessToken('short', ids)
    restart()
    await authService.getAccessToken(ids)
    expect(authService.getAccessTokenFromHeader()).toBe('short')
  })

  it('finds no token after a write that failed half-way, rather than a mixed one', async () => {
    await authService.setAccessToken(token(500), ids)
    // Taken before the spy goes in: the mock passes other keys to the real function, and calling
    // the spied one would recurse without end.
    const { setItem } = secureStorage
    jest
      .spyOn(secureStorage, 'setItem')
      .mockImplementation((key, value) =>
        key === piece(2) ? Promise.reject(new Error('full')) : setItem(key, value),
      )
    // 400 characters make two pieces, and the second write fails. Upper case sets the new first
    // piece apart from the old lower-case ones still stored.
    await authService.setAccessToken(token(400).toUpperCase(), ids)
    restart()
    expect(await authService.getAccessToken(ids)).toBe(false)
    expect(authService.getAccessTokenFromHeader()).toBeNull()
  })

  it('counts a store that fails as no token', async () => {
    await authService.setAccessToken('token', ids)
    restart()
    // The rejection comes while the count is read, so no piece is asked for.
    jest.spyOn(secureStorage, 'getItem').mockRejectedValue(new Error('locked'))
    expect(await authService.getAccessToken(ids)).toBe(false)
  })

  it('goes with the sign-out, while the installation keeps its id', async () => {
    await authService.setAccessToken(token(300), ids)
    await authService.signOut()
    expect(api.headers).toMatchObject({
      Authorization: '',
      'flow-id': '',
      'flow-user-id': 'installation',
    })
    expect(await secureStorage.getItem(COUNT)).toBeFalsy()
    expect(await secureStorage.getItem(piece(1))).toBeFalsy()
    expect(await secureStorage.getItem(piece(2))).toBeFalsy()
  })
})
