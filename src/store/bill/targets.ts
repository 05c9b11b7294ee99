/**
 * Holds target names equal to those the bill requests pass.
 */
export const BILLS_TARGET = 'bills'
export const LAST_BILL_TARGET = 'lastBill'
export const DOWNLOAD_BILL_TARGET = 'downloadBill'
