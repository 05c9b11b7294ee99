/*
 * Checks how a reading is split into the digits of a register, and which range and length a new
 * reading must keep to.
 */
import { getDigits, getReadingRules } from './reading'

// Zeros fill the whole part up to the number of integers: 980 with four becomes 0980.
it.each([
  { record: { last_reading: 12345.6, integers: 6 }, text: '012345,6' },
  { record: { last_reading: 980, integers: 4 }, text: '0980,0' },
  { record: { last_reading: 0, integers: 5 }, text: '00000,0' },
  { record: { integers: 4 }, text: undefined },
])('writes $record as the register does', ({ record, text }) => {
  const digits = getDigits(record)
  expect(digits && `${digits.whole.join('')},${digits.decimals.join('')}`).toBe(text)
})

describe('a new reading', () => {
  const { normalize, validate } = getReadingRules({ last_reading: 452.7, max_value: 99999, integers: 5 })
  // Gives the message of the first rule that fails, or undefined when all pass.
  const check = (value: string) => validate.map((rule) => rule(value)).find(Boolean)

  it('lies between the last one and what the register holds', () => {
    const range = 'La lectura debe encontrarse entre 453 kWh y 99999 kWh'
    expect(['', '452', '453', '99999'].map(check)).toEqual([
      'Este campo es requerido',
      range,
      undefined,
      undefined,
    ])
  })

  // Signs, points and letters drop out, and five places cut 1234567 to 12345.
  it('has only as many digits as the register', () => {
    expect(['12a3', '-1.5', '1234567'].map((value) => normalize(value))).toEqual(['123', '15', '12345'])
  })
})
