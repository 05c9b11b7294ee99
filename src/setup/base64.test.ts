/*
 * Compares the encoder with Node's Buffer and the decoder by round trip, for every padding length.
 */
import { decodeBase64, encodeBase64 } from './base64'

it.each(['', 'f', 'fo', 'foo', 'foob', 'fooba', 'foobar', '\u0000ÿ\u0010'])(
  'encodes and decodes %j',
  (text) => {
    expect(encodeBase64(text)).toBe(Buffer.from(text, 'latin1').toString('base64'))
    expect(decodeBase64(encodeBase64(text))).toBe(text)
  },
)
