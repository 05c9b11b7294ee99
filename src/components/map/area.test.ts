/*
 * Tries the polygon check on a square, an L-shaped area and an empty polygon. Points on the
 * square's southern and western edges count as inside, those on its northern and eastern edges as
 * outside.
 */
import { isPointInPolygon } from './area'

const square = [
  { latitude: 0, longitude: 0 },
  { latitude: 0, longitude: 10 },
  { latitude: 10, longitude: 10 },
  { latitude: 10, longitude: 0 },
]
/** A square without its north-eastern quarter. */
const corner = [
  ...square.slice(0, 2),
  { latitude: 5, longitude: 10 },
  { latitude: 5, longitude: 5 },
  { latitude: 10, longitude: 5 },
  { latitude: 10, longitude: 0 },
]

// Points are written as latitude, longitude. In the corner, [7, 2] has one edge to its east, at
// longitude 5, and is inside; [7, 7] has none.
it.each([
  { area: 'square', polygon: square, at: [5, 5], inside: true },
  { area: 'square', polygon: square, at: [5, 11], inside: false },
  { area: 'square', polygon: square, at: [-1, 5], inside: false },
  { area: 'square', polygon: square, at: [0, 5], inside: true },
  { area: 'square', polygon: square, at: [10, 5], inside: false },
  { area: 'square', polygon: square, at: [5, 0], inside: true },
  { area: 'square', polygon: square, at: [5, 10], inside: false },
  { area: 'corner', polygon: corner, at: [7, 7], inside: false },
  { area: 'corner', polygon: corner, at: [7, 2], inside: true },
  { area: 'nothing', polygon: [], at: [0, 0], inside: false },
])('$at lies in the $area: $inside', ({ at: [latitude, longitude], inside, polygon }) => {
  expect(isPointInPolygon({ latitude, longitude }, polygon)).toBe(inside)
})
