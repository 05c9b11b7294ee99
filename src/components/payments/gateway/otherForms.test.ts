/*
 * Checks the exact content of what PlusPagos and Servipag are given. PlusPagos's fields are
 * compared as a list, so their order counts as much as their values, and the hash is computed a
 * second time with another library. Servipag's document is compared as a whole text, after its
 * dates have been replaced.
 */
import { buildKeys } from '@app/config/buildKeys'
import { sha256 } from '@noble/hashes/sha2.js'
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js'

import { getPlusPagosFields } from './plusPagosForm'
import { getXML } from './servipagForm'

// Keeps the encrypted fields readable, so that the key and the text can both be compared.
jest.mock('@platform/crypto/encryption', () => ({
  encryptText: (text: string, secret: string) => `${secret}(${text})`,
}))

it('binds PlusPagos’s form to the device’s address and to the amount', async () => {
  Object.assign(buildKeys, { PLUSPAGOS_SECRET: 'secret', PLUSPAGOS_STORENAME: 'AB', URL_HOST: 'app' })
  // The first item has all that the form can use, the second only what it must have, so the
  // fallbacks show: "10-8 2" has the client number in place of an id, and no period.
  const items = [
    {
      client_number: '10-7',
      amount: 7.5,
      id: 'a',
      period: '202612',
      document_number: '1',
      document_type: '19',
    },
    { client_number: '10-8', amount: 2 },
  ]
  const fields = await getPlusPagosFields('T1', '9.50', items, '1.2.3.4', 'claim')
  // The form turns each part into hex and then joins them; joining first gives the same text, as
  // each character is converted by itself. The hash is taken of the hex text, not of the bytes it
  // stands for.
  const bound = Buffer.from('1.2.3.4secretAB9.50').toString('hex')
  // JSON leaves out undefined values, so the second payer has an amount alone.
  const payers = '[{"monto":"7.50","numeroDocumento":"1","tipoDocumento":"19"},{"monto":"2.00"}]'
  expect(fields.map(({ name, value }) => `${name}=${value}`)).toEqual([
    'MontoProducto[0]=750',
    'Producto[0]=a 7.5 202612',
    'MontoProducto[1]=200',
    'Producto[1]=10-8 2',
    'CallbackSuccess=secret(app/payment_result/success?payment_id=T1&gateway=pluspagos&origin=claim)',
    'CallbackCancel=secret(app/payment_result/failure?payment_id=T1&gateway=pluspagos&origin=claim)',
    'Monto=secret(950)',
    'SucursalComercio=secret()',
    'Comercio=AB',
    'TransaccionComercioId=T1',
    `Hash=${bytesToHex(sha256(utf8ToBytes(bound)))}`,
    `Informacion=secret(${payers})`,
  ])
})

it('writes Servipag’s document in its order, and nothing can leave its element', () => {
  // The document carries the day it was written. Only eight digits in these two elements match, so
  // the comparison also checks the format of the dates and holds on any day.
  const date = /<(FechaPago|FechaVencimiento)>\d{8}</g
  // The signature has "<" and "&" in it to show that they are escaped, and the channel is left out
  // to show that its element is written all the same, but empty.
  const document = getXML({ total: 1500.5, clientNumber: '10-7', paymentId: 'T1', signature: 'a<b&c' })
  expect(document.replace(date, '<$1>DATE<')).toBe(`<?xml version="1.0" encoding="ISO-8859-1"?>
<Servipag>
  <Header>
    <FirmaEPS>a&lt;b&amp;c</FirmaEPS>
    <CodigoCanalPago></CodigoCanalPago>
    <IdTxPago>T1</IdTxPago>
    <FechaPago>DATE</FechaPago>
    <MontoTotalDeuda>1500.5</MontoTotalDeuda>
    <NumeroBoletas>1</NumeroBoletas>
    <Version>2</Version>
  </Header>
  <Documentos>
    <IdSubTx>1</IdSubTx>
    <Identificador>10-7</Identificador>
    <Boleta>T1</Boleta>
    <Monto>1500.5</Monto>
    <FechaVencimiento>DATE</FechaVencimiento>
  </Documentos>
</Servipag>`)
})
