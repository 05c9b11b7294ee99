import type { SmartBill } from '@app/services/billTypes'

/** The billed period itself, among those that the bill is compared with. */
export const getCurrentPeriod = ({ periods }: SmartBill) => periods?.find(({ current }) => current)
