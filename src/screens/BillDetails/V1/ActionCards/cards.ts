/** Which cards the customer gets, by what the tenant offers and what the account allows. */
import { canPayRecharges } from '@app/components/payments/cardMethods'
import { AssetRegistry } from '@app/components/AssetRegistry'
import { AppColors } from '@app/components/theme/colors'
import { UtilityConfiguration } from '@app/config'
import { UNSUBSCRIBED } from '@app/config/statuses'
import { t } from '@app/i18n'
import type { Account } from '@app/services/accountTypes'

import type { SectionProps } from '../types'
import type { ActionCardProps } from './ActionCard'

/**
 * These ids serve as React keys and as the last part of each card's testID, so they must stay
 * unique within the list.
 */
export const PEMO_BILL_EXPLAINER = 'PemoBillExplainer'
export const SMART_BILL = 'smartBill'
export const BALANCE_TO_PAY = 'balanceToPay'
export const BILLS_AND_PAYMENTS = 'bills_and_payments'
export const DOWNLOAD = 'download'

const ICON_SIZE = 24
const PEMO_ICON_SIZE = 65

/**
 * The literal types are kept with "as const"; without it the theme would widen to string.
 */
const gray = (name: string) => ({ name, size: ICON_SIZE, colorTheme: 'gray' as const })
const accent = (name: string) => ({
  name,
  size: ICON_SIZE,
  colorTheme: 'accent' as const,
  shade: '05' as const,
})

/**
 * Picked from the section's props, so that a whole set of section props can be spread into the
 * input and the signatures stay in step.
 */
type Handlers = Pick<
  SectionProps,
  | 'canDownloadBills'
  | 'canGoToBillsAndPayments'
  | 'handleDownloadBill'
  | 'handleGoToBillsAndPayments'
  | 'handleGoToRechargeWorkflow'
  | 'handleGoToSmartBill'
  | 'handleInitPaymentFlow'
>

export type CardsInput = Handlers & {
  account?: Partial<Account> | null
  balance?: number | null
  balanceError?: unknown
  /** Whether the customer may start a payment. */
  isPayableBalance: boolean
  /** Suggests the digital bill before the bill is explained. */
  openAdherence: () => void
}

/** A balance that the tenant doesn't show can't be paid either. */
function hasBalance({ balance, balanceError }: CardsInput): boolean {
  // An error hides even a balance that is known. Null and undefined are ruled out before the
  // comparisons because zero has a switch of its own: with both switches off, 500 passes while 0
  // and -20 don't.
  const { show_negative_balance, show_zero_balance } = UtilityConfiguration.base.parameters.general
  if (balanceError || balance === null || balance === undefined) return false
  if (balance === 0) return show_zero_balance
  return balance > 0 || show_negative_balance
}

/**
 * Decides separately whether the payment card is shown and what it does. A recharge takes
 * precedence over an ordinary payment, and a card that is shown without a possible action stays
 * visible but disabled.
 */
function payment(input: CardsInput): Pick<ActionCardProps, 'disabled' | 'onClick'> & { show: boolean } {
  const { account, handleGoToRechargeWorkflow, handleInitPaymentFlow, isPayableBalance } = input
  // A prepaid account counts as such only while recharges can be paid; otherwise its balance alone
  // decides whether the card is shown.
  const isPrepaid = Boolean(account?.is_prepaid) && canPayRecharges()
  const isRechargeable =
    UtilityConfiguration.recharge.parameters.rechargeButton.enabled && !account?.payment_blocked
  const isPayable = hasBalance(input)
  const recharge = isPrepaid && isRechargeable ? handleGoToRechargeWorkflow : undefined
  // For a prepaid account that may recharge, this is the recharge handler even with a payable
  // balance of 500. A postpaid one with 500 gets the payment flow if isPayableBalance is true, and
  // undefined if it is false.
  const onClick = recharge ?? (isPayableBalance && isPayable ? handleInitPaymentFlow : undefined)
  // Deriving disabled from onClick keeps the two in agreement: an enabled card has a handler.
  return { show: isPrepaid || isPayable, disabled: !onClick, onClick }
}

export function getCardsInfo(input: CardsInput): ActionCardProps[] {
  const { actions } = UtilityConfiguration.billDetails.parameters
  const { pemoChatbot } = UtilityConfiguration
  // Shows the assistant's card and, by its negation below, hides the plain smart bill card, so the
  // two don't appear together.
  const isExplainedByAssistant = pemoChatbot.enabled && pemoChatbot.parameters.billExplainer.enabled
  // show is split off here because the remaining fields are spread straight into the card's props.
  const { show: showsPayment, ...pay } = payment(input)
  // Needs both the tenant's condition and an unsubscribed account; a missing account or another
  // status leads straight to the smart bill.
  const mustAdhere =
    actions.smartBill.hasSmartBillCondition && input.account?.adherence_to_digital_bill === UNSUBSCRIBED

  // The order here is the order on the screen. Each entry pairs its condition with its card, and
  // the cards are built even when hidden, so building one must not have side effects. Texts are
  // translated on each call, not once when the module loads.
  const cards: [isShown: boolean, card: ActionCardProps][] = [
    [
      isExplainedByAssistant,
      {
        id: PEMO_BILL_EXPLAINER,
        title: t('Pemo:billExplainerTitle'),
        subtitle: t('Pemo:billExplainerDescription'),
        iconLeft: { isImage: true, source: AssetRegistry.Chatbot.pemoSmartBill, size: PEMO_ICON_SIZE },
        large: true,
        borderGradient: true,
        borderGradientColors: AppColors.pemo.tone05.gradient,
        angle: AppColors.pemo.tone05.angle,
        onClick: input.handleGoToSmartBill,
      },
    ],
    [
      actions.smartBill.enabled && !isExplainedByAssistant,
      {
        id: SMART_BILL,
        title: t('BillDetails:smartBillTitle'),
        subtitle: t('BillDetails:smartBillSubtitle'),
        iconLeft: gray('IconFileDescription'),
        iconRight: { ...accent('IconChevronRight'), colorTheme: 'neutral' },
        iconTop: true,
        large: true,
        borderGradient: true,
        borderGradientColors: actions.smartBill.borderGradientColors,
        onClick: mustAdhere ? input.openAdherence : input.handleGoToSmartBill,
      },
    ],
    [
      actions.balanceToPay.enabled && showsPayment,
      {
        id: BALANCE_TO_PAY,
        title: t('BillDetails:balanceToPay'),
        iconLeft: gray('IconReceipt'),
        iconRight: accent('IconChevronRight'),
        ...pay,
      },
    ],
    [
      actions.showHistoric.enabled && input.canGoToBillsAndPayments,
      {
        id: BILLS_AND_PAYMENTS,
        title: t('BillDetails:billsAndPaymentsHistory'),
        iconLeft: gray('IconHistory'),
        iconRight: accent('IconChevronRight'),
        onClick: input.handleGoToBillsAndPayments,
      },
    ],
    [
      actions.downloadBill.enabled && input.canDownloadBills === true,
      {
        id: DOWNLOAD,
        title: t('BillDetails:downloadBill'),
        iconLeft: gray('IconFileDownload'),
        iconRight: accent('IconDownload'),
        onClick: input.handleDownloadBill,
      },
    ],
  ]
  // Drops the hidden entries and unwraps the others in one pass, keeping their order; with nothing
  // to show the result is an empty list.
  return cards.flatMap(([isShown, card]) => (isShown ? [card] : []))
}
