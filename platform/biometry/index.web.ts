/**
 * Browsers have no biometry for this. Development and journeys switch a stand-in on by storing, under
 * "standIn:biometry", a record such as {"type": "Fingerprint", "answer": "accepted"}.
 */
import { type BiometryType, type Entry, type ProtectedEntry, TOO_MANY_ATTEMPTS } from './types'

export type { BiometryType } from './types'

type StandIn = { type?: BiometryType; answer?: 'accepted' | 'refused' | 'locked' }

const KEY = 'biometricEntry'

const readRecord = <T>(key: string) => JSON.parse(localStorage.getItem(key) ?? 'null') as T | null
const standIn = () => readRecord<StandIn>('standIn:biometry') ?? {}

export const getBiometryType = async (): Promise<BiometryType | undefined> => standIn().type

export const protectedEntry: ProtectedEntry = {
  write: async (entry) => localStorage.setItem(KEY, JSON.stringify(entry)),
  read: async () => {
    const { answer } = standIn()
    if (answer === 'locked') throw new Error(TOO_MANY_ATTEMPTS)
    return answer === 'refused' ? null : readRecord<Entry>(KEY)
  },
}
