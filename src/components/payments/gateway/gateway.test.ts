import { buildKeys } from '@app/config/buildKeys'

import { formatMacroAmount, getMacroFields } from './macroForm'
import { formPaymentData, getAutoPostedPage } from './page'
import { readGatewayResult, readPlainResult } from './result'

// Jest lifts this above the imports, so macroForm gets it too. Secret and text both show in the
// result, as in "secret(957)", which proves what was encrypted and with which key.
jest.mock('@platform/crypto/encryption', () => ({
  encryptText: (text: string, secret: string) => `${secret}(${text})`,
}))

describe('the end of a payment', () => {
  // The path is read first and the decoded query only when the path tells nothing. So
  // "/failure?back=payment_result/success" is a failure, "/redirect?to=payment_result/success" is
  // a success, and a query that names both gives undefined.
  it.each([
    ['https://app/payment_result/success?payment_id=1', 'success'],
    ['https://app/payment_result/failure?payment_id=1', 'failure'],
    ['https://app/payment_result/failure?back=payment_result/success', 'failure'],
    ['https://bank/redirect?to=payment_result/success', 'success'],
    [
      'https://bank/start?success_url=payment_result%2Fsuccess&failure_url=payment_result%2Ffailure',
      undefined,
    ],
    ['https://app/payment_result/pending', 'pending'],
    ['https://bank/pay', undefined],
  ])('%s: %s', (address, result) => {
    expect(readGatewayResult(address)).toBe(result)
  })

  // Here plain words count, so the host is left out, as "success.bank" shows, and parameters that
  // hold a whole web address are removed first. With "ok=success&ko=failure" both words remain,
  // and two matches are no result.
  it.each([
    ['https://bank/pago/success', 'success'],
    ['https://bank/pago/failure?retry=/pago/success', 'failure'],
    ['https://bank/pago-success', 'success'],
    ['https://bank/fin?status=success', 'success'],
    ['https://bank/fin?resultado=failure', 'failure'],
    ['https://bank/fin?ok=success&ko=failure', undefined],
    ['https://success.bank/pago', undefined],
    ['https://bank/start?success_url=https%3A%2F%2Fapp%2Fok&cancel_url=https%3A%2F%2Fapp%2Fko', undefined],
    ['https://bank/start?success_url=https://app/success&failure_url=https://app/failure', undefined],
  ])('%s at a gateway with addresses of its own: %s', (address, result) => {
    expect(readPlainResult(address)).toBe(result)
  })
})

describe('the bank’s form', () => {
  // The third decimal is cut and not rounded: "7.567" gives 756, not 757.
  it.each([
    [7, '700'],
    [7.5, '750'],
    ['7.567', '756'],
    [undefined, ''],
  ])('writes %s as %s cents', (amount, cents) => {
    expect(formatMacroAmount(amount)).toBe(cents)
  })

  it('gives the bank what it asks for, in its order; only the bank can read what is encrypted', () => {
    // The form reads these keys when it is called, not when it is imported, so setting them here
    // is early enough. They stay set for the second call below.
    Object.assign(buildKeys, { MACRO_SECRET: 'secret', MACRO_STORENAME: 'AB', URL_HOST: 'app' })
    const items = [
      { client_number: '10-7', amount: 7.567, id: 'debt' },
      { client_number: '10-8', amount: 2 },
    ]
    // Informacion joins the hex of three texts: 5431 is "T1", 392e3537 is "9.57" and 4142 is "AB".
    // The first item is named by its id, and the second, which has none, by its client number.
    const fields = getMacroFields('T1', '9.57', items, 'EXT')
    expect(fields.map(({ name, value }) => `${name}=${value}`)).toEqual([
      'CallbackSuccess=secret(app/payment_result/success?payment_id=T1&gateway=bco_macro)',
      'CallbackCancel=secret(app/payment_result/failure?payment_id=T1&gateway=bco_macro)',
      'Monto=secret(957)',
      'SucursalComercio=secret()',
      'Comercio=AB',
      'TransaccionComercioId=T1',
      'Informacion=secret(5431392e35374142)',
      'UserId=secret(EXT)',
      'Producto[0]=debt',
      'MontoProducto[0]=756',
      'Producto[1]=10-8',
      'MontoProducto[1]=200',
    ])
    // Without an external user the field is left out altogether, not sent encrypted and empty.
    expect(getMacroFields('T1', '9.57', []).map(({ name }) => name)).not.toContain('UserId')
  })
})

describe('pages that post a form', () => {
  it('keep a value inside its attribute', () => {
    // The value tries to close its attribute and open a tag; escaped, it stays text.
    const page = getAutoPostedPage('form', 'https://bank.example', [{ name: 'a', value: '"><script>' }])
    expect(page).toContain('value="&quot;&gt;&lt;script&gt;"')
  })

  it('go to web addresses only', () => {
    // The call is wrapped because the error is thrown while the page is being written, and expect
    // has to be the one to catch it.
    expect(() => formPaymentData([], { redirect_url: 'javascript:alert(1)' }, 'form')).toThrow()
  })
})
