/*
 * Pins down the rules for phone texts without rendering anything. The cases follow a number's way:
 * typing a code, reading a stored text into parts, composing parts into a text, and finding the
 * code in a number written without a hyphen.
 */
import { AREA_CODES } from './areaCodes'
import {
  changeAreaCode,
  composePhone,
  getAreaCodeError,
  NO_PHONE,
  readPhone,
  separateAreaCode,
} from './phone'

const texts = { areaCodeWithoutZeroError: 'zero', invalidAreaCodeError: 'invalid' }

it('knows every area code once', () => {
  // The set ignores repeats and the counts by length don't: 1 + 38 + 262 is 301 again, so a
  // repeated code would upset the match.
  expect(new Set(AREA_CODES).size).toBe(301)
  expect([2, 3, 4].map((length) => AREA_CODES.filter((code) => code.length === length).length)).toEqual([
    1, 38, 262,
  ])
})

// 220 is a code and also the start of 2202, so the number opens at the third digit and stays open
// at the fourth.
describe('typing an area code', () => {
  it.each([
    { typed: '2', valid: false, error: 'invalid' },
    { typed: '220', valid: true, error: undefined },
    { typed: '2202', valid: true, error: undefined },
    { typed: '0', valid: false, error: 'zero' },
    { typed: '', valid: false, error: undefined },
  ])('"$typed" opens the number: $valid', ({ error, typed, valid }) => {
    const parts = changeAreaCode(typed, NO_PHONE)
    expect(parts).toEqual({ areaCode: typed, phoneNumber: '', isValidCode: valid })
    expect(getAreaCodeError(typed, texts)).toBe(error)
  })

  // 0221 still holds the code 221, so the number belongs to it; 22 no longer does.
  it('keeps the number only while a 0 stands before the code', () => {
    const before = readPhone('221-5551234', true)
    expect(changeAreaCode('0221', before).phoneNumber).toBe('5551234')
    expect(changeAreaCode('22', before).phoneNumber).toBe('')
  })
})

// Each text is read with 221-5551234 as the earlier parts. No hyphen, or two, must give empty
// parts and not bring the earlier ones back.
describe('the text of a phone number', () => {
  it.each([
    { text: '11-45678901', read: ['11', '45678901'] },
    { text: '', read: ['', ''] },
    { text: '1145678901', read: ['', ''] },
    { text: '11-4567-8901', read: ['', ''] },
  ])('reads "$text"', ({ read, text }) => {
    const { areaCode, phoneNumber } = readPhone(text, true, readPhone('221-5551234', true))
    expect([areaCode, phoneNumber]).toEqual(read)
  })

  it('is empty when both fields are', () => {
    expect(composePhone(NO_PHONE, true)).toBe('')
    expect(composePhone({ ...NO_PHONE, areaCode: '11' }, true)).toBe('11-')
    expect(composePhone({ ...NO_PHONE, phoneNumber: '45678901' }, false)).toBe('45678901')
  })
})

// 2202551234 begins with both 220 and 2202, and the longer code wins. A text that has its hyphen,
// or eight digits without a code, comes back unchanged.
it.each([
  { number: '1145678901', value: '11-45678901' },
  { number: '2215551234', value: '221-5551234' },
  { number: '2202551234', value: '2202-551234' },
  { number: '11-45678901', value: '11-45678901' },
  { number: '45678901', value: '45678901' },
])('finds the area code of $number', ({ number, value }) => {
  expect(separateAreaCode(number)).toBe(value)
})
