/** Transfers from the customer's bank, by the client library of their gateway. It loads when the first one begins. */
import type { Kushki } from '@kushki/js'

import type { BankTransfers, GatewayAnswer, Merchant } from './types'

export type { Bank, BankTransfer, BankTransfers } from './types'

const NOBODY = '0'
const CURRENCY = 'COP'
const NO_TAXES = { agenciaDeViajes: 0, iac: 0, propina: 0, tasaAeroportuaria: 0 }

let client: Kushki | undefined

const getClient = ({ isTest, merchantId }: Merchant): Kushki => {
  if (!client) {
    const { Kushki: Client } = require('@kushki/js') as typeof import('@kushki/js')
    client = new Client({ merchantId, inTestEnvironment: isTest, regional: false })
  }
  return client
}

/** Errors come by the same way as answers; they carry a code. */
const ask = <Answer extends object, Data>(
  request: (done: (answer: Answer | { code: string; message: string }) => void) => void,
  read: (answer: Answer) => Data,
): Promise<GatewayAnswer<Data>> =>
  new Promise((resolve) =>
    request((answer) =>
      resolve('code' in answer ? { error: answer.message } : { data: read(answer as Answer) }),
    ),
  )

export const connectBankTransfers = (merchant: Merchant): BankTransfers => ({
  getBanks: () =>
    ask(
      (done: Parameters<Kushki['requestBankList']>[0]) => getClient(merchant).requestBankList(done),
      (banks) => (Array.isArray(banks) ? banks.filter(({ code }) => code !== NOBODY) : []),
    ),
  getToken: ({ amount, description, documentType, ...transfer }) =>
    ask(
      (done: Parameters<Kushki['requestTransferToken']>[1]) =>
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
      (answer) => ('token' in answer ? answer.token : ''),
    ),
})
