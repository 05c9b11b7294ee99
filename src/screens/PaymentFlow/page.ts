/** How the page of an order's gateway is opened, and which addresses end it. */
import { type FormField, getAutoPostedPage } from '@app/components/payments/gateway/page'
import type { GatewayResult } from '@app/components/payments/gateway/result'
import type { OrderPaymentMethodConfig } from '@app/config/types'
import type { GatewayPageData } from '@app/services/orderService'

type Source = { html?: string; uri?: string }

const post = (action = '', field: FormField): Source => ({
  html: getAutoPostedPage('payment', action, [field]),
})

const FORMS: Partial<Record<string, (data: GatewayPageData) => Source>> = {
  one_click: ({ token = '', url_webpay }) => post(url_webpay, { name: 'TBK_TOKEN', value: token }),
  webpay_plus: ({ external_token = '', redirect_url }) =>
    post(redirect_url, { name: 'token_ws', value: external_token }),
}

/** Nothing for a gateway that isn't configured. */
export function getSource(gateway: OrderPaymentMethodConfig | undefined, data: GatewayPageData): Source {
  if (!gateway) return {}
  return gateway.type === 'form' ? (FORMS[gateway.id]?.(data) ?? {}) : { uri: data.redirect_url }
}

/**
 * The result that an address tells. The address proper decides: a refusal that quotes the success address in its
 * query is still a refusal.
 */
export function readResult(
  { error = [], success = [] }: NonNullable<OrderPaymentMethodConfig['flowKeys']>,
  address: string,
): GatewayResult | undefined {
  const read = (text: string) => {
    if (success.some((key) => text.includes(key))) return 'success'
    return error.some((key) => text.includes(key)) ? 'failure' : undefined
  }
  return read(address.split(/[?#]/)[0]) ?? read(address)
}
