/*
 * Turns a voucher's attributes into the rows of the details table. Ten candidate rows are built,
 * each joined with its entry from the configuration; those that are switched on and meant for the
 * status are kept and put in the configured order.
 */
import { writeDate } from '@app/components/calendarDates'
import { DATE_FORMATS } from '@app/components/dates'
import type { DetailsRow } from '@app/components/vouchers/DetailsTable'
import type { Voucher } from '@app/components/vouchers/records'
import { UtilityConfiguration } from '@app/config'
import { t } from '@app/i18n'

/**
 * Lets one timestamp fill two rows: 2026-04-02T18:30:00-03:00 gives 02/04/2026 through writeDate
 * and 18:30 Hrs. here.
 */
const writeTime = (value?: string) => writeDate(value, DATE_FORMATS.HOUR_MINUTE)

/** What there is to tell of a voucher that can't be used, as the tenant wants it for each status. */
export function getRowsByStatus(
  { attributes = {}, status = '' }: Pick<Voucher, 'attributes' | 'status'>,
  entries = UtilityConfiguration.digitalVouchers.parameters.detailRows,
): DetailsRow[] {
  const { expires_in: expires, redeemed_on: redeemed, transferred_at: transferred } = attributes
  // Each entry adds enabled, statuses and order to its row. It is spread last, so a key it shared
  // with the row would replace the row's own.
  const rows = [
    {
      id: 1,
      label: t('DigitalVouchers:voucherDetailLabelCode'),
      value: attributes.transfer_code,
      ...entries.code,
    },
    {
      id: 2,
      label: t('DigitalVouchers:voucherDetailLabelTransferDate'),
      value: writeDate(transferred),
      ...entries.transferDate,
    },
    {
      id: 3,
      label: t('DigitalVouchers:voucherDetailLabelTransferTime'),
      value: writeTime(transferred),
      ...entries.transferTime,
    },
    {
      id: 4,
      label: t('DigitalVouchers:voucherDetailLabelTransferEmail'),
      value: attributes.transference_email,
      ...entries.transferEmail,
    },
    {
      id: 5,
      label: t('DigitalVouchers:voucherDetailLabelName'),
      value: attributes.transference_name,
      ...entries.name,
    },
    {
      id: 6,
      label: t('DigitalVouchers:voucherDetailLabelExpirationDate'),
      value: writeDate(expires),
      ...entries.expirationDate,
    },
    {
      id: 7,
      label: t('DigitalVouchers:voucherDetailLabelDriverName'),
      value: attributes.driver_name,
      ...entries.driverName,
    },
    {
      id: 8,
      label: t('DigitalVouchers:voucherDetailLabelDistributorName'),
      value: attributes.distributor_name,
      ...entries.distributorName,
    },
    {
      id: 9,
      label: t('DigitalVouchers:voucherDetailLabelScanDate'),
      value: writeDate(redeemed),
      ...entries.scanDate,
    },
    {
      id: 10,
      label: t('DigitalVouchers:voucherDetailLabelScanTime'),
      value: writeTime(redeemed),
      ...entries.scanTime,
    },
  ]
  // Only the configuration decides here: a row whose value is missing is still returned, and a
  // status that no entry names gives an empty list. Sorting works on the array made by filter, and
  // rows of equal order keep their sequence from above.
  return rows
    .filter(({ enabled, statuses }) => enabled && statuses.includes(status))
    .sort((one, other) => one.order - other.order)
}
