/*
 * Checks the order of precedence in `findGate`: rows where two conditions compete show which one
 * wins.
 */
import { findGate } from './gate'

/**
 * By itself this state gives 'app', and each row changes only what it names. An unfinished
 * animation alone therefore still gives 'app', because `animatedSplash` is false here.
 */
const open = {
  animatedSplash: false,
  completeAnimation: true,
  splashLoading: false,
  sessionLoading: false,
  signInLoading: false,
  healthy: true,
  configFailed: false,
  sessionFailed: false,
  updateOffered: false,
}

it.each([
  [{}, 'app'],
  [{ splashLoading: true, healthy: false }, 'loading'],
  [{ completeAnimation: false }, 'app'],
  [{ animatedSplash: true, completeAnimation: false }, 'splash'],
  [{ animatedSplash: true, sessionLoading: true }, 'loading'],
  [{ sessionLoading: true, healthy: false }, 'loading'],
  [{ healthy: false, updateOffered: true }, 'maintenance'],
  [{ configFailed: true }, 'maintenance'],
  [{ sessionFailed: true }, 'maintenance'],
  [{ updateOffered: true, signInLoading: true }, 'update'],
  [{ signInLoading: true }, 'signingIn'],
])('with %j shows %s', (conditions, gate) => {
  expect(findGate({ ...open, ...conditions })).toBe(gate)
})
