/** Libraries expect the browser's two base64 functions; engines without them get them here. */
const ALPHABET = 'ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789+/'

/** Takes text whose characters each stand for one byte. */
export const encodeBase64 = (text: string): string => {
  let encoded = ''
  for (let index = 0; index < text.length; index += 3) {
    // Past the end `charCodeAt` gives NaN, which passes the range check, counts as 0 in the shifts
    // and becomes '=' below. So 'f' (102) gives digits 25 and 32, then padding: 'Zg=='.
    const bytes = [0, 1, 2].map((offset) => text.charCodeAt(index + offset))
    if (bytes.some((byte) => byte > 255)) throw new Error('Only single-byte characters can be encoded')
    const [first, second, third] = bytes
    encoded += ALPHABET[first >> 2] + ALPHABET[((first & 3) << 4) | (second >> 4)]
    encoded += Number.isNaN(second) ? '=' : ALPHABET[((second & 15) << 2) | (third >> 6)]
    encoded += Number.isNaN(third) ? '=' : ALPHABET[third & 63]
  }
  return encoded
}

export const decodeBase64 = (encoded: string): string => {
  // White space goes anywhere, '=' only at the end; elsewhere it throws below.
  const digits = encoded.replace(/\s|=+\s*$/g, '')
  let text = ''
  let bits = 0
  let held = 0
  for (const digit of digits) {
    const value = ALPHABET.indexOf(digit)
    if (value < 0) throw new Error('The text is not encoded in base64')
    // At most 6 bits wait for the next digit, so 12 are enough. 'Zg' makes 1632, and 1632 >> 4 is
    // 102, 'f'; the 4 bits left over are dropped.
    bits = ((bits << 6) | value) & 0xfff
    held += 6
    if (held >= 8) {
      held -= 8
      text += String.fromCharCode((bits >> held) & 255)
    }
  }
  return text
}

export const installBase64 = () => {
  globalThis.btoa ??= encodeBase64
  globalThis.atob ??= decodeBase64
}
