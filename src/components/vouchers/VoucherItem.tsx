/*
 * Maps a voucher to the kit's product item: its status selects picture and chip, its products make
 * the title.
 */
import { StyleSheet } from 'react-native'

import { getProductsFormatted } from '@app/components/orders/records'
import { QVProductItem } from '@kit'
import type { QVProductItemProps } from '@kit/QVProductItem'

import { getPreviewImage, getStatusChip, type Voucher } from './records'

/**
 * The caller may set only these three; they are spread first, so they cannot replace what the
 * voucher determines.
 */
type Props = Pick<QVProductItemProps, 'action' | 'additionalInfo' | 'elevation'> & { voucher: Voucher }

/** What a voucher is for, and how it stands. */
export function VoucherItem({ voucher, ...item }: Props) {
  // Undefined for a status without a picture, in which case no imageProps are passed.
  const image = getPreviewImage(voucher.status)
  return (
    <QVProductItem
      {...item}
      imageProps={image ? { image } : undefined}
      statusProps={getStatusChip(voucher)}
      style={styles}
      title={getProductsFormatted(voucher.attributes?.products)}
    />
  )
}

/**
 * The whole sheet is handed over as style, so container is a key for the kit's item and not a view
 * drawn here.
 */
const styles = StyleSheet.create({
  container: { paddingHorizontal: 12, paddingVertical: 16, borderRadius: 12, borderBottomWidth: 0 },
})
