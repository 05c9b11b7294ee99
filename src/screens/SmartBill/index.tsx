import { StepExplainer } from './StepExplainer'

export const SmartBillEntry = StepExplainer
