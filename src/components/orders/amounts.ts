/** Amounts of orders, written as the device writes numbers. */
export const formatPrice = (amount: number): string => `$ ${amount.toLocaleString()}`

/** Without its decimals. */
export const formatWholePrice = (amount: number | string = 0): string =>
  formatPrice(Math.trunc(typeof amount === 'number' ? amount : Number.parseInt(amount, 10) || 0))
