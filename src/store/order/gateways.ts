/** What the tenant's gateways do with orders, by the code under which the backend offers them. */
import { UtilityConfiguration } from '@app/config'

const { paymentMethods } = UtilityConfiguration.orders.parameters

export const GATEWAY_CODES_MAPPER: Readonly<Partial<Record<string, string>>> = Object.fromEntries(
  paymentMethods.map(({ code, id }) => [code, id]),
)

/** They keep cards or accounts, with which the order is paid. */
export const GATEWAY_CODES_WITH_STORED_CARDS = paymentMethods
  .filter(({ withStoredCards }) => withStoredCards)
  .map(({ code }) => code)

/** The others are paid on delivery. */
export const GATEWAY_CODES_WITH_ONLINE_PAYMENT = paymentMethods
  .filter(({ withOnlinePayment }) => withOnlinePayment)
  .map(({ code }) => code)

export const ICON_MAPPER: Readonly<Partial<Record<string, string>>> = {
  cash: 'IconCash',
  coupon: 'IconTicket',
}
export const ICON_DEFAULT = 'IconBuildingBank'
