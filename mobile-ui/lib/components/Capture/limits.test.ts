/*
 * Runs getLimits with counts below, at and above the greatest number, and without one.
 */
import { getLimits } from './limits'

it.each([
  { count: 0, max: 1, adds: true, full: false, replaces: false },
  { count: 1, max: 1, adds: false, full: true, replaces: true },
  { count: 2, max: 3, adds: true, full: false, replaces: false },
  { count: 3, max: 3, adds: true, full: true, replaces: false },
  { count: 4, max: 3, adds: false, full: false, replaces: false },
  { count: 1, max: undefined, adds: false, full: false, replaces: false },
])('$count photos of $max', ({ adds, count, full, max, replaces }) => {
  // Compares the whole result, so a further field with a value would fail each row until it is
  // listed here.
  expect(getLimits(count, max)).toEqual({
    isItPossibleToAddAnotherPhoto: adds,
    isOnlyOnePicture: replaces,
    numberOfPhotosInTheAlbumHasExceeded: full,
  })
})
