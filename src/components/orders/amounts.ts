/** Amounts of orders, written as the device writes numbers. */
const cutDecimals = (amount: number | string) =>
  Math.trunc(typeof amount === 'number' ? amount : Number.parseInt(amount, 10) || 0)

/** Without a currency, for those who write their own. */
export const writeAmount = (amount: number): string => amount.toLocaleString()
export const writeWholeAmount = (amount: number | string): string => writeAmount(cutDecimals(amount))

export const formatPrice = (amount: number): string => `$ ${writeAmount(amount)}`
export const formatWholePrice = (amount: number | string = 0): string => `$ ${writeWholeAmount(amount)}`
