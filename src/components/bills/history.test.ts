/*
 * Checks the rows of bills and payments, the download menu and the paging against the settings
 * that the configuration module gives. Rows are compared as 'title: value' texts, so wording,
 * order and visibility are checked at once.
 */
import { act, renderHook } from '@testing-library/react-native'

import { UtilityConfiguration } from '@app/config'
import { setUpDates } from '@app/setup/dates'
import type { Bill } from '@app/services/billTypes'

import { getOptionsFormatted, shouldShowDownloadMenu } from './billDownload'
import { formatBillItemModal, formatBillItems } from './billItems'
import { PAYMENT_INFO } from './paymentInfo'
import { firstPage, sameRecords, usePages } from './usePages'

const { billFormat, payments } = UtilityConfiguration.billsAndPayments.parameters

/**
 * With the tenant's settings this bill yields six rows, the number that `slice(6)` counts on
 * further down. A field added here may add a row and shift that count.
 */
const bill: Bill = {
  external_id: 'B1',
  amount: 38450.9,
  balance: 0,
  consumption: 0,
  consumption_unit: 'kWh',
  first_expiration_on: '2026-06-26',
  payment_on: '2026-06-20T11:20:00.000-03:00',
  period: '202606',
  settlement_number: 2,
  status: 'PAGADO',
}

// Moments are read through `tz`, which dayjs has only with a plugin, so the setup must come before
// the first case.
beforeAll(setUpDates)

const texts = (rows: { title: string; value: string }[]) =>
  rows.map(({ title, value }) => `${title}: ${value}`)

describe('a bill’s card', () => {
  it('tells what this distributor shows, in its order', () => {
    expect(texts(formatBillItems({ bill }))).toEqual([
      'Período: 06-2026',
      'Cuota: 2',
      'Vencimiento: 26/06/2026',
      'Importe: $38.450,90',
      'Fecha de pago: 20/06/2026',
      'Estado: Pagado',
    ])
  })

  // Order 99 puts the row under test behind the six usual ones, so the slice holds that row alone,
  // or nothing if it is hidden.
  it.each([
    { record: { balance: 0 }, row: 'balance', shown: ['Saldo: '] },
    { record: { balance: -5 }, row: 'balance', shown: [] },
    { record: { balance: undefined }, row: 'balance', shown: [] },
    { record: { consumption: 0 }, row: 'consumption', shown: ['Consumo: 0 kWh'] },
    { record: { payment_amount: undefined }, row: 'paymentAmount', shown: ['Monto cancelado: '] },
    { record: { read_on: 'pronto' }, row: 'readOn', shown: [] },
    { record: { document_type: 'FACTURA' }, row: 'ticketTypeAndNumber', shown: [] },
  ] as const)('shows $shown for $record', ({ record, row, shown }) => {
    // The settings are shared by all cases. They are put back before the expectation, so that one
    // that fails doesn't change the cases after it.
    const before = billFormat[row]
    billFormat[row] = { enabled: true, order: 99 }
    const rows = texts(formatBillItems({ bill: { ...bill, ...record } }))
    billFormat[row] = before
    expect(rows.slice(6)).toEqual(shown)
  })

  // The bill has an external id and yet no row for it, because the dialog's own switch for that is
  // off.
  it('has a dialog with rows of its own', () => {
    expect(texts(formatBillItemModal({ external_id: 'B1', period: '202606', status: 'impaga' }))).toEqual([
      'Período: 06/2026',
      'Estado: Impaga',
    ])
  })
})

it.each([
  { formats: undefined, menu: false },
  { formats: [], menu: false },
  { formats: ['pdf'], menu: false },
  { formats: ['json'], menu: true },
  { formats: ['pdf', 'json'], menu: true },
])('a bill in the formats $formats offers a menu: $menu', ({ formats, menu }) => {
  expect(shouldShowDownloadMenu(formats)).toBe(menu)
})

// The first entry is skipped, to show that each action carries its own format and not that of the
// list's head.
it('downloads the format that was chosen', () => {
  const download = jest.fn()
  const [, json] = getOptionsFormatted(['pdf', 'json'], download)
  expect(json.label).toBe('Descargar en formato JSON')
  json.action()
  expect(download).toHaveBeenCalledWith({ fileType: 'json' })
})

// 23:20 at -03:00 is already 02:20 of the 21st in UTC, so the 20th comes out only if the moment is
// read in the tenant's zone. The amount of 0 keeps its row.
it('a payment tells when, how and how much, and how it ended', () => {
  const paid = {
    datetime: '2026-06-20T23:20:00.000-03:00',
    payment_code: 'PG-1',
    amount: 0,
    status: 'aprobado',
  }
  const rows = PAYMENT_INFO({ ...paid, payment_datetime: paid.datetime, payment_method: 'Macro Click' })
  expect(texts(rows)).toEqual([
    'Fecha de pago: 20/06/2026',
    'Código de pago: PG-1',
    'Medio de pago: Macro Click',
    'Monto: ',
    'Estado: aprobado',
  ])
  // Explains why one date row is expected although both date fields are filled.
  expect(payments.paymentDateTime.enabled).toBe(false)
})

describe('pages', () => {
  const all = Array.from({ length: 12 }, (_, index) => index + 1)

  // Twelve records in pages of five end on page 2, with 11 and 12. At size 10, `sameRecords` gives
  // floor(2 * 5 / 10) = 1, the page that begins with 11.
  it.each([
    { landing: firstPage, because: 'bills begin anew', first: 1 },
    { landing: sameRecords, because: 'payments stay in view', first: 11 },
  ])('after a change of size $because', ({ landing, first }) => {
    // Each press has an `act` of its own: the steps close over the page of their render, so
    // `result.current` must be fresh for every one.
    const { result } = renderHook(() => usePages(all, landing))
    act(() => result.current.goToPrevious())
    expect(result.current.items).toEqual([1, 2, 3, 4, 5])
    for (let press = 0; press < 4; press += 1) act(() => result.current.goToNext())
    expect(result.current.items).toEqual([11, 12])
    act(() => result.current.changeSize(10))
    expect(result.current.items[0]).toBe(first)
  })
})
