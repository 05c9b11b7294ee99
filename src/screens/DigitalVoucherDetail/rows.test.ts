/*
 * Checks which values getRowsByStatus returns for each status, and that the configured order and
 * switches are followed.
 */
import { UtilityConfiguration } from '@app/config'
import { setUpDates } from '@app/setup/dates'

import { getRowsByStatus } from './rows'

setUpDates()

/**
 * One voucher carries the values for all statuses, so a row missing from a result was left out
 * because of the status and not for lack of data.
 */
const attributes = {
  expires_in: '2026-05-31',
  transfer_code: 'K7P2',
  transferred_at: '2026-04-02T18:30:00-03:00',
  transference_email: 'raul@example.com',
  transference_name: 'Raúl',
  driver_name: 'Mario',
  distributor_name: 'Reparto Sur',
  redeemed_on: '2026-04-03T11:20:00-03:00',
}
/**
 * A single timestamp yields the first two values, date and time.
 */
const transfer = ['02/04/2026', '18:30 Hrs.', 'raul@example.com', 'Raúl']

setUpDates()

it.each([
  { status: 'on_transfer', values: ['K7P2', ...transfer] },
  { status: 'transferred', values: transfer },
  { status: 'expired', values: ['31/05/2026'] },
  { status: 'redeemed', values: ['Mario', 'Reparto Sur', '03/04/2026', '11:20 Hrs.'] },
  { status: 'lost', values: [] },
])('tells of a voucher that is $status: $values', ({ status, values }) => {
  expect(getRowsByStatus({ attributes, status }).map(({ value }) => value)).toEqual(values)
})

it('follows the order and the switches of the tenant', () => {
  const { detailRows } = UtilityConfiguration.digitalVouchers.parameters
  const rows = getRowsByStatus(
    { attributes, status: 'transferred' },
    {
      ...detailRows,
      transferDate: { ...detailRows.transferDate, order: 9 },
      transferTime: { ...detailRows.transferTime, enabled: false },
    },
  )
  // Order 9 moves the date behind the email and the name, and the disabled time is gone.
  expect(rows.map(({ value }) => value)).toEqual(['raul@example.com', 'Raúl', '02/04/2026'])
})
