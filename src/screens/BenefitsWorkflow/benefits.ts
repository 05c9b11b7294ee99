/** How benefits are sorted, told apart and written. */
import { writeAmount } from '@app/components/orders/amounts'
import type { BenefitProduct, OrderBenefit } from '@app/services/orderService'

export const DISCOUNT = 'cupones'
/** Granted to the customer, once they have proved who they are. */
export const ENTITLEMENT = 'convenio'

export const isSameBenefit = (
  selection: OrderBenefit,
  { benefit, product_external_id: id }: BenefitProduct,
) => selection.product_external_id === id && selection.benefit_code === benefit.benefit_code

/** The choice after a press: one benefit at most, and the chosen one is let go. */
export const toggleBenefit = (selection: OrderBenefit, item: BenefitProduct): OrderBenefit =>
  isSameBenefit(selection, item)
    ? {}
    : {
        product_external_id: item.product_external_id,
        benefit_code: item.benefit.benefit_code,
        benefit_category: item.benefit.benefit_category,
      }

export function getBenefitValue({ type, value }: BenefitProduct['benefit']): string {
  if (value === undefined) return ''
  if (type === 'PERCENT') return `${value}%`
  return type === 'FIXED' ? `$${writeAmount(value)}` : String(value)
}

export const ofCategory = (benefits: readonly BenefitProduct[], category: string) =>
  benefits.filter(({ benefit }) => benefit.benefit_category === category)
