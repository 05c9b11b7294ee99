/*
 * Checks how a CUIT text is split into three parts and joined again, and which prefixes may be
 * typed.
 */
import { composeCuit, isPrefix, readCuit } from './cuit'

describe('CUIT in three parts', () => {
  // Two dashes fix the places of the parts even when some are empty. With one dash the text is
  // searched for digit runs, and two runs are not enough for three parts, so the first run, 27,
  // lands in the document.
  it.each([
    { text: '27-12345678-3', parts: ['27', '12345678', '3'] },
    { text: '27-12345678-', parts: ['27', '12345678', ''] },
    { text: '--4', parts: ['', '', '4'] },
    { text: '27123456783', parts: ['27', '12345678', '3'] },
    { text: '27 12345678 3', parts: ['27', '12345678', '3'] },
    { text: '12345678', parts: ['', '12345678', ''] },
    { text: '27-12345678', parts: ['', '27', ''] },
    { text: '', parts: ['', '', ''] },
    { text: '1234567', isLocked: true, parts: ['', '01234567', ''] },
    { text: '', isLocked: true, parts: ['', '00000000', ''] },
  ])('reads "$text"', ({ isLocked = false, parts, text }) => {
    const { documentNumber, prefix, suffix } = readCuit(text, isLocked)
    expect([prefix, documentNumber, suffix]).toEqual(parts)
  })

  it('is empty when nothing is typed', () => {
    expect(composeCuit(readCuit('', false))).toBe('')
    expect(composeCuit(readCuit('--4', false))).toBe('--4')
  })

  // A single digit passes only if it can begin a valid prefix.
  it.each([
    ['', true],
    ['2', true],
    ['4', false],
    ['27', true],
    ['47', false],
  ])('takes the prefix "%s": %s', (prefix, taken) => {
    expect(isPrefix(prefix)).toBe(taken)
  })
})
