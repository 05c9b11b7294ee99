/** The steps of placing an order, which other screens lead to as well. */
export const ORDER_WORKFLOW_STEPS = {
  ADDRESS_SELECTOR: 'ADDRESS_SELECTOR',
  PRODUCTS_SELECTOR: 'PRODUCTS_SELECTOR',
  SUMMARY_ORDER: 'SUMMARY_ORDER',
  NON_EDITABLE_SUMMARY_ORDER: 'NON_EDITABLE_SUMMARY_ORDER',
  ORDER_OUTCOME: 'ORDER_OUTCOME',
} as const

export type OrderWorkflowStep = keyof typeof ORDER_WORKFLOW_STEPS

/** Which limit of units was reached: that of a product, or that of the order. */
export const LIMITS = { PRODUCT: 'PRODUCT', ORDER: 'ORDER' } as const
