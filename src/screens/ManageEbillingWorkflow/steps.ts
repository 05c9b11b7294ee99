/** What the workflow is for decides its steps and their texts. */
import { t, type TextKey } from '@app/i18n'
import type { Account } from '@app/services/accountTypes'
import { canJoinDigitalBill } from '@app/store/ebill/actions'
import { ADHERENCE, EDITION, type EbillMode, REMOVAL } from '@app/store/ebill/modes'

export type StepId = 'accounts' | 'emails' | 'confirmation' | 'result'
export type Step = { id: StepId; title: string; subtitle: string }

export function getMode({
  isEditable,
  isRemovable,
}: {
  isEditable?: boolean
  isRemovable?: boolean
}): EbillMode {
  if (isEditable) return EDITION
  return isRemovable ? REMOVAL : ADHERENCE
}

const TEXTS: Record<EbillMode, Partial<Record<StepId, [title: TextKey, subtitle: TextKey]>>> = {
  [ADHERENCE]: {
    accounts: ['ManageEbillingWorkflow:titleStep1', 'ManageEbillingWorkflow:subtitleStep1'],
    emails: ['ManageEbillingWorkflow:titleStep2', 'ManageEbillingWorkflow:subtitleStep2'],
    confirmation: ['ManageEbillingWorkflow:titleStep3', 'ManageEbillingWorkflow:subtitleStep3'],
    result: ['ManageEbillingWorkflow:titleStep4', 'ManageEbillingWorkflow:subtitleStep4'],
  },
  [EDITION]: {
    accounts: ['ManageEbillingWorkflow:titleEditStep1', 'ManageEbillingWorkflow:subtitleEditStep1'],
    emails: ['ManageEbillingWorkflow:titleEditStep2', 'ManageEbillingWorkflow:subtitleEditStep2'],
    confirmation: ['ManageEbillingWorkflow:titleEditStep3', 'ManageEbillingWorkflow:subtitleEditStep3'],
    result: ['ManageEbillingWorkflow:titleEditStep4', 'ManageEbillingWorkflow:subtitleEditStep4'],
  },
  [REMOVAL]: {
    accounts: [
      'ManageEbillingWorkflow:titleUnsubscribeStep1',
      'ManageEbillingWorkflow:subtitleUnsubscribeStep1',
    ],
    confirmation: [
      'ManageEbillingWorkflow:titleUnsubscribeStep3',
      'ManageEbillingWorkflow:subtitleUnsubscribeStep3',
    ],
    result: [
      'ManageEbillingWorkflow:titleUnsubscribeStep4',
      'ManageEbillingWorkflow:subtitleUnsubscribeStep4',
    ],
  },
}

const ORDER: readonly StepId[] = ['accounts', 'emails', 'confirmation', 'result']

/** Only who joins with an account that is known already needn't choose any. */
export const getSteps = (mode: EbillMode, hasAccount: boolean): Step[] =>
  ORDER.flatMap((id) => {
    const texts = TEXTS[mode][id]
    if (!texts || (id === 'accounts' && mode === ADHERENCE && hasAccount)) return []
    return [{ id, title: t(texts[0]), subtitle: t(texts[1]) }]
  })

/**
 * The account that joins. Menus hand over the current account whatever its state; one that has the digital bill
 * already, or can't have it, leaves the choice to the customer.
 */
export const getJoiningAccount = (mode: EbillMode, account?: Account): Account | undefined =>
  mode === ADHERENCE && canJoinDigitalBill(account) ? account : undefined
