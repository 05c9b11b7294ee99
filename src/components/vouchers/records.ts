/** A digital voucher as the screens read it: what a gateway of its own keeps for the customer. */
import { AssetRegistry } from '@app/components/AssetRegistry'
import { AppTheme } from '@app/components/theme'
import type { OrderProduct, StoredPaymentMethod } from '@app/services/orderService'
import type { RootState } from '@app/store/types'
import type { QVStatusProps } from '@kit/QVStatus'
import { deepMerge } from '@common/merge'

const AVAILABLE = 'available'
const PROCESSING = 'on_transfer'
const TRANSFERRED = 'transferred'
const EXPIRED = 'expired'
const REDEEMED = 'redeemed'

type VoucherAttributes = {
  expires_in?: string
  assigned_on?: string
  products?: OrderProduct[]
  /** What the driver scans. */
  scan_code?: string
  /** Its products can be ordered to the current address. */
  applicable?: boolean
  transferrable?: boolean
  transfer_code?: string
  transferred_at?: string
  transference_email?: string
  transference_name?: string
  driver_name?: string
  distributor_name?: string
  redeemed_on?: string
}

export type Voucher = Omit<StoredPaymentMethod, 'attributes'> & {
  /** Only in lists; a voucher that is read by itself has it among its attributes. */
  expires_in?: string
  attributes?: VoucherAttributes
}

/** The voucher that is open, if it is the one with this token. */
export function selectVoucher({ order }: RootState, token?: string): Voucher | undefined {
  const { stored_payment_method_token: held } = order.storedPaymentMethod
  const isWanted = held !== undefined && (token === undefined || held === token)
  return isWanted ? (order.storedPaymentMethod as Voucher) : undefined
}

export const getPreviewImage = (status = '') => {
  const { DigitalVouchers: pictures } = AssetRegistry
  const images: Partial<Record<string, typeof pictures.digitalVoucherAvailablePreview>> = {
    [AVAILABLE]: pictures.digitalVoucherAvailablePreview,
    [PROCESSING]: pictures.digitalVoucherProcessingPreview,
    [TRANSFERRED]: pictures.digitalVoucherTransferredPreview,
    [EXPIRED]: pictures.digitalVoucherExpiredPreview,
    [REDEEMED]: pictures.digitalVoucherRedeemedPreview,
  }
  return images[status]
}

type ThemeEntry = Pick<QVStatusProps, 'variant' | 'shade' | 'labelProps'> & {
  type?: string
  customBackgroundColor?: string
  customLabelColor?: string
}

/** The chip of a status as the theme has it. */
function getStatusProps({
  customBackgroundColor,
  customLabelColor,
  labelProps = {},
  type: _type,
  ...look
}: ThemeEntry = {}): QVStatusProps {
  const hasLabel = customLabelColor !== undefined || Object.keys(labelProps).length > 0
  return {
    ...look,
    ...(customBackgroundColor && { style: { container: { backgroundColor: customBackgroundColor } } }),
    ...(hasLabel && {
      labelProps: { ...labelProps, ...(customLabelColor && { style: { color: customLabelColor } }) },
    }),
  }
}

export function getStatusChip({ status = '', status_label: label }: Voucher) {
  const entries: Partial<Record<string, ThemeEntry>> = AppTheme.digitalVouchers.status
  const base = { label, withoutIcon: true, labelProps: { variant: 'xsmall' as const } }
  return deepMerge(base, getStatusProps(entries[status]))
}
