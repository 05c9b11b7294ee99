/*
 * Checks readBuildKeys against a set with just the required keys, which each case spreads and then
 * alters.
 */
import { readBuildKeys } from './buildKeyRules'

const complete = {
  ENV_NAME: 'stage',
  UTILITY_ID: '1',
  UTILITY_NAME: 'kalvex',
  API_BASE_URL: 'https://api.example.com',
  URL_HOST: 'app.example.com',
  APP_IDENTIFIER: 'kalvexdigital',
}

describe('build configuration', () => {
  it('keeps what is set and leaves out what is empty', () => {
    // The blank token is trimmed to nothing and is optional, so it drops out without an error;
    // OTHER has no rule and is never read.
    expect(readBuildKeys({ ...complete, MIXPANEL_TOKEN: ' ', OTHER: 'x' })).toEqual(complete)
  })

  it('names every missing and every malformed key in one message', () => {
    expect(() =>
      readBuildKeys({ ...complete, UTILITY_ID: undefined, API_BASE_URL: 'api.example.com' }),
    ).toThrow('UTILITY_ID is missing; API_BASE_URL must be an http(s) address')
  })
})
