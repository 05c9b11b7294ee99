/** A card of a tab, in the tenant's order. */
export type LayoutEntry = { name: string; enabled?: boolean }

export const SMARTBILL_TABS = {
  CONSUMPTIONS: 'consumptionsTab',
  BILLING: 'billingTab',
  GLOSSARY: 'glossaryTab',
} as const

export type SmartBillTabOption = {
  value: (typeof SMARTBILL_TABS)[keyof typeof SMARTBILL_TABS]
  label: string
  icon?: string
  enabled: boolean
  defaultSelected: boolean
  header: boolean
  alternativeHeader: boolean
}
