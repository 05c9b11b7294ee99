import type { RouteName } from '@app/navigation/routes'
import type { PaymentItem } from '@app/services/payments/types'

/** What a workflow hands to the gateway that is one of its steps. */
export type PaymentGatewayProps = {
  /** Nothing is started without them. */
  debts?: readonly PaymentItem[]
  amount?: number
  /** The items are debts or a balance of the account, which is asked for once more before paying. */
  debtPayment?: boolean
  /** In place of the way to the dashboard, when the payment can't begin. */
  onUnavailable?: () => void
  /** What the payment belongs to, where it isn't the payment flow. */
  origin?: string
} & PaymentEnding

/** Where a payment that succeeded leads, and the surveys that follow it. */
export type PaymentEnding = {
  goToNextStep?: (() => void) | false
  onSubmit?: () => void
  /** In place of the way back, after a payment that was refused. */
  onFailure?: () => void
  navigateToAfterSuccess?: RouteName
  surveyData?: { success?: { name: string }; failure?: { name: string } }
}
