import { cbc } from '@noble/ciphers/aes.js'
import { sha256 } from '@noble/hashes/sha2.js'
import { utf8ToBytes } from '@noble/hashes/utils.js'
import * as Crypto from 'expo-crypto'

const IV_LENGTH = 16

/**
 * Encrypts a text for a peer that shares the secret: AES-256 in CBC mode under the secret's SHA-256 digest,
 * written in base64 with the random initialisation vector in front.
 */
export function encryptText(text: string, secret: string): string {
  const iv = Crypto.getRandomBytes(IV_LENGTH)
  const encrypted = cbc(sha256(utf8ToBytes(secret)), iv).encrypt(utf8ToBytes(text))
  const bytes = new Uint8Array(IV_LENGTH + encrypted.length)
  bytes.set(iv)
  bytes.set(encrypted, IV_LENGTH)
  return btoa(String.fromCharCode(...bytes))
}
