/** Random numbers and digests of this computer, where unit tests have no phone to ask. */
import { createHash, randomUUID as random } from 'node:crypto'

export const randomUUID = (): string => random()

export const CryptoDigestAlgorithm = { SHA1: 'SHA-1', SHA256: 'SHA-256', SHA512: 'SHA-512' }
export const CryptoEncoding = { HEX: 'hex' }

export const digestStringAsync = async (algorithm: string, text: string): Promise<string> =>
  createHash(algorithm.replace('-', '')).update(text, 'utf8').digest('hex')
