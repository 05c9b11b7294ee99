/** Transfers from the customer's bank, by the client library of their gateway. It loads when the first one begins. */
import type { Kushki } from '@kushki/js'

import type { Bank, BankTransfers, GatewayAnswer, Merchant } from './types'

export type { Bank, BankTransfer, BankTransfers } from './types'

const NOBODY = '0'
const CURRENCY = 'COP'
const NO_TAXES = { agenciaDeViajes: 0, iac: 0, propina: 0, tasaAeroportuaria: 0 }

/** The library itself waits for ever. */
const PATIENCE = 30_000

/**
 * Shared by all calls: the merchant of the first request builds it, and later ones get the same
 * client.
 */
let client: Kushki | undefined

/**
 * Called inside the request that `ask` runs, so a library that fails to load ends as an error, not
 * as a rejected promise.
 */
const getClient = ({ isTest, merchantId }: Merchant): Kushki => {
  if (!client) {
    const { Kushki: Client } = require('@kushki/js') as typeof import('@kushki/js')
    client = new Client({ merchantId, inTestEnvironment: isTest, regional: false })
  }
  return client
}

type Anything = { code?: unknown; message?: unknown; token?: unknown } | null | undefined

/** Errors come by the same way as answers, with a code. What makes no sense or never comes is a failure without words. */
const ask = <Data>(
  request: (done: (answer: unknown) => void) => void,
  read: (answer: unknown) => Data | undefined,
): Promise<GatewayAnswer<Data>> =>
  new Promise((resolve) => {
    // Started before the request. A promise settles once, so an answer after these 30 seconds
    // changes nothing.
    const timer = setTimeout(() => resolve({ error: '' }), PATIENCE)
    const end = (answer: GatewayAnswer<Data>) => {
      clearTimeout(timer)
      resolve(answer)
    }
    try {
      request((answer) => {
        const data = read(answer)
        const { message } = (answer as Anything) ?? {}
        // Success is judged by what `read` finds, not by a code: without usable data the message
        // is passed on, and one that isn't text becomes ''.
        end(data ? { data } : { error: typeof message === 'string' ? message : '' })
      })
    } catch {
      // Catches what is thrown before the request returns, and stops the timer as well.
      end({ error: '' })
    }
  })

/**
 * A list that is empty once the '0' entry is dropped counts as no answer; an empty array would
 * pass for data in `ask`.
 */
const readBanks = (answer: unknown): Bank[] | undefined => {
  const banks = Array.isArray(answer) ? (answer as Bank[]).filter(({ code }) => code !== NOBODY) : []
  return banks.length > 0 ? banks : undefined
}

const readToken = (answer: unknown): string | undefined => {
  const { token } = (answer as Anything) ?? {}
  return typeof token === 'string' ? token : undefined
}

export const connectBankTransfers = (merchant: Merchant): BankTransfers => ({
  getBanks: () => ask((done) => getClient(merchant).requestBankList(done), readBanks),
  // The whole amount goes into subtotalIva0, with zero for the taxes: 5 becomes { iva: 0,
  // subtotalIva: 0, subtotalIva0: 5 }. Fields not named here pass on unchanged.
  getToken: ({ amount, description, documentType, ...transfer }) =>
    ask(
      (done) =>
        getClient(merchant).requestTransferToken(
          {
            ...transfer,
            amount: { extraTaxes: NO_TAXES, iva: 0, subtotalIva: 0, subtotalIva0: amount },
            currency: CURRENCY,
            documentType: documentType as NonNullable<typeof documentType>,
            paymentDescription: description,
            userType: '0',
          },
          done,
        ),
      readToken,
    ),
})
