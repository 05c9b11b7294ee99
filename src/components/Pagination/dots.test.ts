/*
 * Draws the window of dots as text, one sign for each size, so that its movement can be read line
 * by line.
 */
import { getDotSize, getFirstPosition, getNextPosition } from './dots'

/**
 * Six dots make an offset of four, and the last dot is number 11.
 */
const span = { total: 12, quantity: 6 }
const SIGNS = { active: 'O', default: 'o', medium: ':', small: '.' }

/** The window's first dot, and its dots as they are drawn. */
const draw = (index: number, position: number) => {
  const first = index - position
  const dots = Array.from(
    { length: 6 },
    (_, place) => SIGNS[getDotSize(first + place, index, position, span)],
  )
  return `${first} ${dots.join('')}`
}

// Page 6 comes out differently by direction: reached from 5 the window begins at dot 4, reached
// from 7 at dot 2.
it('moves the window with the current page, there and back', () => {
  const pages = [0, 1, 2, 3, 4, 5, 6, 7, 11, 7, 6, 5, 4]
  let position = getFirstPosition(0, span)
  const drawn = pages.map((page, turn) => {
    if (turn > 0) position = getNextPosition(position, pages[turn - 1], page, span)
    return draw(page, position)
  })
  expect(drawn).toEqual([
    '0 Oooo:.',
    '0 oOoo:.',
    '0 ooOo:.',
    '0 oooO:.',
    '0 ooooO.',
    '4 .Ooo:.',
    '4 .:Oo:.',
    '6 .Ooooo',
    '6 .:oooO',
    '6 .Ooooo',
    '2 .:ooO.',
    '2 .:oO:.',
    '0 ooooO.',
  ])
})

// Page 5 has place 5 % 4 = 1, so its window begins at dot 4, as above.
it('begins where stepping there would have led', () => {
  expect([0, 5, 7, 9, 11].map((page) => page - getFirstPosition(page, span))).toEqual([0, 4, 6, 6, 6])
})
