/*
 * Pins down which addresses count as safe and what openUrl does with them. One table judges
 * addresses as they are given, the next test judges them after cleaning, and the last block
 * follows them through the listener to the system. The mocked opener rejects, so the case that
 * reaches it also passes through the catch in openUrl.
 */
import { openAddress } from '@platform/links'

import { isUrlSafe, openUrl, validateAndSanitizeUrl } from './safety'

jest.mock('@platform/links', () => ({
  openAddress: jest.fn(() => Promise.reject(new Error('no application'))),
}))

describe('the safety of an address', () => {
  // Only a port or a path may follow the host, so a query needs a slash before it. The host "a" is
  // shorter than the minimum of two.
  it.each([
    ['https://www.example.com', true],
    ['HTTPS://example.com/a?b=c', true],
    ['https://example.com?b=c', false],
    ['https://example.com:8080/a', true],
    ['https://example.com:123456/a', false],
    ['https://user@example.com/', false],
    ['https://-bad.example/', false],
    ['https://a/', false],
    ['https://ab/', true],
    ['https://example.com/download', true],
    ['https://example.com/onload', false],
    ['https://example.com/?next=JavaScript:alert(1)', false],
    ['https://example.com/data:text', false],
    ['tel:+54 (11) 4000-1234', true],
    ['tel:*#06#', false],
    ['mailto:ayuda@example.com', true],
    ['mailto:ayuda@example', false],
    ['mailto:ayuda@example.com?subject=Hola', true],
    ['example.com', false],
    ['/tramites/', false],
    ['   ', false],
    [undefined, false],
  ])('%s: %s', (address, safe) => expect(isUrlSafe(address)).toBe(safe))

  it('is judged after cleaning', () => {
    expect(validateAndSanitizeUrl('"https://example.com/a"')).toEqual({
      isValid: true,
      sanitizedUrl: 'https://example.com/a',
    })
    // Removing the quote joins the halves into "javascript:", which is found only because the
    // check follows the cleaning.
    expect(validateAndSanitizeUrl('https://example.com/java"script:x').isValid).toBe(false)
  })
})

describe('opening an address', () => {
  beforeEach(() => jest.mocked(openAddress).mockClear())

  // A listener that returns nothing answers undefined, which counts as handled.
  it.each([
    { answer: true, opened: 1 },
    { answer: undefined, opened: 0 },
    { answer: false, opened: 0 },
  ])('leaves it to a listener that answers $answer', ({ answer, opened }) => {
    const listener = jest.fn(() => answer)
    openUrl('https://example.com/', listener)
    expect(listener).toHaveBeenCalledWith('https://example.com/')
    expect(openAddress).toHaveBeenCalledTimes(opened)
  })

  // Both addresses stop at the validity check, which comes before the listener is asked.
  it('keeps unsafe addresses from listener and system', () => {
    const listener = jest.fn()
    openUrl('javascript:alert(1)', listener)
    openUrl('', listener)
    expect(listener).not.toHaveBeenCalled()
    expect(openAddress).not.toHaveBeenCalled()
  })
})
