/** The words in which the backend reports states, and the colours in which they are shown. */
import { formResponseStatus } from './constants'

export const ABOUT_TO_EXPIRE = 'por vencer'
export const ACTIVE = 'active'
export const APPROVED = 'approved'
export const APPROVED_PAYMENT = 'aprobado'
export const BILLED = 'cobrada'
export const CHARGED = 'cobrado'
export const CHARGED_BILL = 'factura cobrada'
export const CLOSED_PAYMENT = 'closed'
export const CLOSED_STATUS = 'completed'
export const FINISHED = 'finished'
export const INACTIVE = 'inactive'
export const OBSERVED_STATUS = 'observed'
export const PAID = 'pagado'
export const PAYMENT_IN_PROGRESS = 'en proceso'
export const PENDING = 'pending'
export const UNPAID = 'impaga'

/** Whether an account has joined the digital bill or automatic debit; all but "unsubscribed" count as joined. */
export const SUBSCRIBED = 'subscribed'
export const UNSUBSCRIBED = 'unsubscribed'
export const SUBSCRIBED_FROM_UTILITY = 'subscribed_from_utility'

export const LAST_BILL_STATUS = {
  EXPIRED: 'vencido',
  PAID: 'pagado',
  PENDING: 'pendiente de pago',
  PENDING_PAYMENT: 'pendiente',
} as const

export const PAYMENT_PLAN_STATUS = {
  ACTIVE: 'active',
  CANCELLED: 'canceled',
  DRAFT: 'draft',
  FINISHED: 'finished',
  PENDING: 'pending',
  PAYMENT_IN_PROGRESS: 'payment_in_progress',
  PENDING_OFFLINE_PAYMENT: 'pending_offline_payment',
  PENDING_PAYMENT: 'pending_payment',
} as const

export const INSTALLMENT_STATUS = { APPROVED: 'approved', FINISHED: 'finished', PENDING: 'pending' } as const

/** How a status chip looks. The background is the name of a colour: the palette itself reads the configuration. */
export type StatusChipProps = {
  backgroundColor:
    | 'semanticSuccess01'
    | 'semanticError01'
    | 'semanticWarning01'
    | 'semanticInformation01'
    | 'light04'
  colorTheme: 'success' | 'error' | 'warning' | 'information' | 'gray'
  variant: 'success' | 'error' | 'warning' | 'information' | 'gray'
  shade?: '04'
}

const success: StatusChipProps = {
  backgroundColor: 'semanticSuccess01',
  colorTheme: 'success',
  variant: 'success',
}
const error: StatusChipProps = { backgroundColor: 'semanticError01', colorTheme: 'error', variant: 'error' }
const warning: StatusChipProps = {
  backgroundColor: 'semanticWarning01',
  colorTheme: 'warning',
  variant: 'warning',
}
const information: StatusChipProps = {
  backgroundColor: 'semanticInformation01',
  colorTheme: 'information',
  variant: 'information',
}
const gray: StatusChipProps = { backgroundColor: 'light04', colorTheme: 'gray', variant: 'gray', shade: '04' }

/** One table for the words of bills, payments, accounts, forms and payment plans; no word has two meanings. */
const chips = new Map<string, StatusChipProps>([
  [ACTIVE, success],
  [APPROVED_PAYMENT, success],
  [APPROVED, success],
  [BILLED, success],
  [CHARGED_BILL, success],
  [CHARGED, success],
  [CLOSED_PAYMENT, success],
  [FINISHED, success],
  [PAID, success],
  [SUBSCRIBED_FROM_UTILITY, success],

  [formResponseStatus.CANCELLED, error],
  [INACTIVE, error],
  [PAYMENT_PLAN_STATUS.CANCELLED, error],
  [UNSUBSCRIBED, error],
  [LAST_BILL_STATUS.PENDING_PAYMENT, error],

  [formResponseStatus.ON_HOLD, warning],
  [OBSERVED_STATUS, warning],
  [PAYMENT_PLAN_STATUS.PAYMENT_IN_PROGRESS, warning],
  [PAYMENT_PLAN_STATUS.PENDING_OFFLINE_PAYMENT, warning],
  [PAYMENT_PLAN_STATUS.PENDING_PAYMENT, warning],
  [UNPAID, warning],
  [LAST_BILL_STATUS.EXPIRED, warning],
  [LAST_BILL_STATUS.PENDING, warning],

  [formResponseStatus.IN_PROGRESS, information],
  [PENDING, information],
  [PAYMENT_IN_PROGRESS, information],

  [ABOUT_TO_EXPIRE, gray],
  [CLOSED_STATUS, gray],
  [PAYMENT_PLAN_STATUS.DRAFT, gray],
])

/** The look of a status chip; a word that nobody knows shows as an error. */
export const statusPropsMapper = (status?: string | null): StatusChipProps =>
  chips.get(status?.toLowerCase() ?? '') ?? error
