/*
 * Takes an address through the whole chain, from its search part to the wanted keys to the visible
 * rows, and compares them as text.
 */
import { getLocationSearch, getURLParams, RECEIPT_KEYS, tableRows } from './receipt'

const read = (url: string) =>
  tableRows(getURLParams(getLocationSearch(url), RECEIPT_KEYS)).map(({ name, value }) => `${name}: ${value}`)

// The last case shows that "update" isn't taken for "date", that an unreadable date and an empty
// status lose their rows, and that an amount of 0 keeps its own.
it.each([
  {
    url: 'https://app/payment_result/success?payment_id=77&gateway=webpay_plus&amount=15000.5&date=2024-03-05&status=approved',
    rows: [
      'ID de transacción: 77',
      'Tipo: Pago',
      'Método de pago: Webpay',
      'Fecha: 05/03/2024',
      'Monto: $15.000,50',
      'Estado: approved',
    ],
  },
  { url: 'https://app/payment_result/success', rows: ['Tipo: Pago', 'Monto: Sin datos'] },
  {
    url: 'https://app/success?update=2024-03-05&other=status&status=&amount=0&date=ayer&payment_id=a%20b,c',
    rows: ['ID de transacción: a%20b,c', 'Tipo: Pago', 'Monto: $0,00'],
  },
])('reads the receipt of $url', ({ rows, url }) => expect(read(url)).toEqual(rows))
