/** The bill explainer: its steps, and what a screen needs to show them. It has no store and no texts of its own. */
export { SmartBillProvider, type SmartBillContextValue, type StepProps } from './context'
export type { RateStage, SmartBill } from './types'

export { BillCalculation } from './steps/BillCalculation'
export { BilledConsumption } from './steps/BilledConsumption'
export { BillSummary } from './steps/BillSummary'
export { ConsumptionComparison } from './steps/ConsumptionComparison'
export { ConsumptionPeriod } from './steps/ConsumptionPeriod'
export { MainBillData } from './steps/MainBillData'
export { RatesDefinition } from './steps/RatesDefinition'

export { AI_BUTTON, SmartBillSummary, type TourStopProps } from './summary'
export { RateCard } from './summary/billing/RateCard'
export { Billing } from './summary/consumptions/Billing'
export { BillCardProvider, type BillCardValue } from './summary/context'
export type { SummaryContextValue } from './summary/context'
