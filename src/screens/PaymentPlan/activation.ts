import { IS_PROD } from '@app/config/environment'

export const PAYMENT_PLAN_FORM_TYPE = 'Forms::Procedure'

/** The form that asks for payment plans; tests have one of their own. */
export const getPaymentPlanFormId = (code?: string): string => (IS_PROD ? `form_${code}` : 'form_1229')
