/*
 * Checks how addresses are read as results and how a gateway's page is opened, by calling the two
 * functions of `./page` directly.
 */
import { getSource, readResult } from './page'

/**
 * Parts of addresses, not whole ones: they are searched for anywhere in the text.
 */
const keys = { success: ['/result/ok'], error: ['/result/bad'] }

it.each([
  ['https://shop.example/result/ok?id=1', 'success'],
  ['https://shop.example/result/bad', 'failure'],
  // A refusal that says where a payment would have led.
  ['https://shop.example/result/bad?next=/result/ok', 'failure'],
  ['https://bank.example/pay', undefined],
])('%s tells %s', (address, result) => {
  expect(readResult(keys, address)).toBe(result)
})

it('posts the token that each gateway wants, and opens the others by their address', () => {
  const address = 'https://bank.example/pay'
  // The quote in `token` is there to show that values are escaped in the form, where it must
  // appear as `&quot;`. The two tokens and two addresses differ, so a mix-up between gateways
  // would fail the test.
  const data = { redirect_url: address, url_webpay: `${address}/card`, token: 'a"b', external_token: 'c' }
  const open = (id: string, type?: string) => getSource({ id, code: id, type }, data)
  expect(open('one_click', 'form').html).toMatch(/action="[^"]+\/card".*name="TBK_TOKEN" value="a&quot;b"/)
  expect(open('webpay_plus', 'form').html).toMatch(/action="[^"]+\/pay".*name="token_ws" value="c"/)
  expect(open('other')).toEqual({ uri: address })
  expect(getSource(undefined, data)).toEqual({})
})
