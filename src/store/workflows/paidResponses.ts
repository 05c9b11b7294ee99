/**
 * Workflows that are paid but don't know it yet. The money has moved by then: neither a lost connection nor an app that
 * was closed may lead the customer to pay a second time.
 */
import { plainStorage } from '@platform/storage'

const KEY = '@Workflows:paidResponses'

export type PaidResponses = Record<string, string>

const read = async (): Promise<PaidResponses> =>
  JSON.parse((await plainStorage.getItem(KEY)) ?? '{}') as PaidResponses

export const paidResponses = {
  /** What the customer was told of the payment; nothing when there was none. */
  find: async (id: number): Promise<string | undefined> => (await read())[id],
  keep: async (id: number, message: string): Promise<void> =>
    plainStorage.setItem(KEY, JSON.stringify({ ...(await read()), [id]: message })),
  forget: async (id: number): Promise<void> => {
    const { [id]: _told, ...others } = await read()
    await plainStorage.setItem(KEY, JSON.stringify(others))
  },
}
