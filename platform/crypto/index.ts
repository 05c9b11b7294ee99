import * as Crypto from 'expo-crypto'

/** A random version-4 UUID, in lower case. */
export const randomUUID = (): string => Crypto.randomUUID().toLowerCase()

export type DigestAlgorithm = 'SHA-1' | 'SHA-256' | 'SHA-512'

/** The digest of a text's UTF-8 bytes, in lower-case hexadecimal. */
export const digestHex = (text: string, algorithm: DigestAlgorithm = 'SHA-256'): Promise<string> =>
  Crypto.digestStringAsync(algorithms[algorithm], text, { encoding: Crypto.CryptoEncoding.HEX })

const algorithms = {
  'SHA-1': Crypto.CryptoDigestAlgorithm.SHA1,
  'SHA-256': Crypto.CryptoDigestAlgorithm.SHA256,
  'SHA-512': Crypto.CryptoDigestAlgorithm.SHA512,
}
