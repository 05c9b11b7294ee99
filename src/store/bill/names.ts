/** How the documents of bills are called on the device. The time in them keeps every download apart. */
import dayjs from 'dayjs'

import { UtilityConfiguration } from '@app/config'

import type { BillOwner, BillReference } from './types'

const STAMP = 'DD_MM_YYYY-HH_mm_ss'

const stamp = () => dayjs().tz(UtilityConfiguration.base.parameters.timezone).format(STAMP)

export const generateBillName = (
  account: Partial<BillOwner> | null | undefined,
  bill?: Partial<BillReference> | null,
): string =>
  [account?.client_number, bill?.period?.replaceAll('/', '-'), 'factura', stamp()].filter(Boolean).join('_')

export const generateSmartBillName = () => `Factura_${stamp()}`

export const generateCouponName = () => `Cupon_pago_${stamp()}`

export const generateBillPaymentVoucherName = (externalId: string) =>
  `Cupon_Pago_${externalId}_${dayjs().format('DD_MM_YYYY-hh_mm_ss')}`
