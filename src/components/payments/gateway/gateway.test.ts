import { formatMacroAmount } from './macroForm'
import { formPaymentData, getAutoPostedPage } from './page'
import { readGatewayResult } from './result'

describe('the end of a payment', () => {
  it.each([
    ['https://app/payment_result/success?payment_id=1', 'success'],
    ['https://app/payment_result/failure?payment_id=1', 'failure'],
    ['https://app/payment_result/failure?back=payment_result/success', 'failure'],
    ['https://bank/redirect?to=payment_result/success', 'success'],
    ['https://app/payment_result/pending', undefined],
    ['https://bank/pay', undefined],
  ])('%s: %s', (address, result) => {
    expect(readGatewayResult(address)).toBe(result)
  })
})

it.each([
  [7, '700'],
  [7.5, '750'],
  ['7.567', '756'],
  [undefined, ''],
])('writes %s as %s cents', (amount, cents) => {
  expect(formatMacroAmount(amount)).toBe(cents)
})

describe('pages that post a form', () => {
  it('keep a value inside its attribute', () => {
    const page = getAutoPostedPage('form', 'https://bank.example', [{ name: 'a', value: '"><script>' }])
    expect(page).toContain('value="&quot;&gt;&lt;script&gt;"')
  })

  it('go to web addresses only', () => {
    expect(() => formPaymentData([], { redirect_url: 'javascript:alert(1)' }, 'form')).toThrow()
  })
})
