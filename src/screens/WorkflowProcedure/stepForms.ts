/** Which of the app's own steps a workflow's step is drawn by. */
import type { ComponentType } from 'react'

import { WORKFLOW_FORM_CODES as CODES } from '@app/config/constants'
import type { WorkflowForm } from '@app/services/workflowsService'

import { BankTransfer } from './steps/BankTransfer'
import { DamagedAppliances } from './steps/DamagedAppliances'
import { DebtsSelection } from './steps/DebtsSelection'
import { MercadoPago } from './steps/MercadoPago'
import { PartialPayment } from './steps/PartialPayment'
import { PaymentCoupon } from './steps/PaymentCoupon'
import { PaymentForm } from './steps/PaymentForm'
import { PaymentType } from './steps/PaymentType'
import { PlusPagos } from './steps/PlusPagos'
import { ProductSelection } from './steps/ProductSelection'
import type { StepFormProps } from './types'

/** In this order: the first code that a step's own contains wins. What has no component is drawn from its fields. */
export const STEP_FORMS: Readonly<Record<string, ComponentType<StepFormProps> | undefined>> = {
  [CODES.KUSHKI_PSE]: BankTransfer,
  [CODES.PARTIAL_PAYMENT]: PartialPayment,
  [CODES.PAYMENT_TYPE]: PaymentType,
  [CODES.BILLS_TO_PAY]: DebtsSelection,
  [CODES.TOTAL_PAYMENT]: ProductSelection,
  [CODES.SERVICES_TO_PAY]: ProductSelection,
  [CODES.PAYMENT_COUPON]: PaymentCoupon,
  [CODES.OPEN_PAY]: undefined,
  [CODES.PAYMENT_RESULT]: undefined,
  [CODES.PAYMENT_ERROR]: undefined,
  [CODES.WORKFLOW_PAYMENT_FORM]: PaymentForm,
  [CODES.MERCADOPAGO_PAYMENT]: MercadoPago,
  [CODES.PLUSPAGOS]: PlusPagos,
  [CODES.DAMAGE_APPLIANCES]: DamagedAppliances,
}

export const findStepForm = ({ code = '', custom }: WorkflowForm): string =>
  (custom && Object.keys(STEP_FORMS).find((part) => code.includes(part))) || ''
