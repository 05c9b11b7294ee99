/** Servipag takes the payment as a document, in the one field of a form. */
import dayjs from 'dayjs'

import { buildKeys } from '@app/config/buildKeys'
import type { PaymentIdentifier, PaymentItem } from '@app/services/payments/types'

import { escapeMarkup, getAutoPostedPage } from './page'

/**
 * Pairs in a list, not an object's keys, make the order of the elements explicit; content that is
 * itself a list becomes nested elements.
 */
type Elements = readonly (readonly [string, string | number | Elements])[]

/**
 * Calls itself for nested lists, two spaces deeper each time: ['Monto', 1500.5] at depth 2 becomes
 * four spaces and <Monto>1500.5</Monto>.
 */
const write = (elements: Elements, depth = 0): string =>
  elements
    .map(([name, content]) => {
      const indent = '  '.repeat(depth)
      // Texts and numbers are leaves; only a nested list is an object here.
      const isParent = typeof content === 'object'
      // Leaves are escaped, but nested content isn't, as it is markup that the inner call has
      // already escaped.
      const inner = isParent ? `\n${write(content, depth + 1)}\n${indent}` : escapeMarkup(String(content))
      return `${indent}<${name}>${inner}</${name}>`
    })
    .join('\n')

type Payment = {
  total: number
  channelId?: string | null
  clientNumber?: string
  paymentId: string
  /** The backend's own, of this payment. */
  signature?: string
}

export function getXML({ channelId, clientNumber = '', paymentId, signature = '', total }: Payment): string {
  // Taken once, so that the day of payment and the due date are the same even around midnight.
  const date = dayjs().format('YYYYMMDD')
  const header: Elements = [
    ['FirmaEPS', signature],
    ['CodigoCanalPago', channelId ?? ''],
    ['IdTxPago', paymentId],
    ['FechaPago', date],
    ['MontoTotalDeuda', total],
    ['NumeroBoletas', 1],
    ['Version', 2],
  ]
  // There is one document for the whole payment, however many items it has, so Monto repeats the
  // header's total and Boleta is the payment's own id.
  const document: Elements = [
    ['IdSubTx', 1],
    ['Identificador', clientNumber],
    ['Boleta', paymentId],
    ['Monto', total],
    ['FechaVencimiento', date],
  ]
  const root: Elements = [
    [
      'Servipag',
      [
        ['Header', header],
        ['Documentos', document],
      ],
    ],
  ]
  // The declaration has to be the very first thing in an XML document, with no space before it.
  return `<?xml version="1.0" encoding="ISO-8859-1"?>\n${write(root)}`
}

export function generateServipagFormData(
  { external_payment_id: paymentId, token }: PaymentIdentifier,
  total: number,
  items: readonly PaymentItem[],
  channelId?: string | null,
): string | undefined {
  // No page is written without an id; startPayment then logs it and shows an error.
  if (!paymentId) return undefined
  // The first item's client number stands for all of them; with no items it is undefined and is
  // written as an empty element. The backend's token serves as the signature.
  const document = { channelId, clientNumber: items[0]?.client_number, paymentId, signature: token, total }
  // The page escapes the whole document once more for the attribute, so "&lt;" becomes "&amp;lt;".
  // The browser undoes that one layer when it posts, and the gateway gets the document as getXML
  // wrote it.
  const fields = [{ name: 'XML', value: getXML(document) }]
  return getAutoPostedPage('servipag_form', buildKeys.SERVIPAG_URL ?? '', fields)
}
