/** A stand-in for local work: two banks, and a token for whatever is asked. */
import type { BankTransfers, Merchant } from './types'

export type { Bank, BankTransfer, BankTransfers } from './types'

export const connectBankTransfers = (_merchant: Merchant): BankTransfers => ({
  getBanks: async () => ({
    data: [
      { code: '1007', name: 'Banco del Río' },
      { code: '1051', name: 'Banco de la Costa' },
    ],
  }),
  getToken: async ({ bankId }) => ({ data: `local-${bankId}` }),
})
