/** A customer's own bank, as the gateway knows it. */
export type Bank = { code: string; name: string }

export type BankTransfer = {
  bankId: string
  callbackUrl: string
  /** None for documents that banks don't know; the gateway refuses those in its own words. */
  documentType?: 'CC' | 'CE' | 'PP' | 'TI'
  documentNumber: string
  email: string
  description: string
  amount: number
}

/** What the gateway says of a failure is written for the customer; it may say nothing. */
export type GatewayAnswer<Data> = { data: Data; error?: undefined } | { data?: undefined; error: string }

export type BankTransfers = {
  getBanks: () => Promise<GatewayAnswer<Bank[]>>
  /** Names the transfer to the backend, which leads the customer to the bank. */
  getToken: (transfer: BankTransfer) => Promise<GatewayAnswer<string>>
}

export type Merchant = { merchantId: string; isTest: boolean }
