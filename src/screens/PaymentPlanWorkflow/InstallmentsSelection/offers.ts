/** The numbers of installments to choose from: a few as cards, the others in a list. */
import { t } from '@app/i18n'
import type { InstallmentOffer, InstallmentOptions } from '@app/services/paymentPlansService'
import type { ChosenInstallments, CustomInstallment, NewPaymentPlanData } from '@app/store/paymentPlan/types'

import { getChosenInstallments } from '../creation'

/**
 * Without a maximum only the suggested offers become cards and the others go to the list. With
 * one, all offers become cards, since the list is then counted up and wouldn't carry their
 * conditions.
 */
export const getCards = ({
  default_installments: offers = [],
  initial_amount: initialAmount,
  maximum_installments: maximum = 0,
}: InstallmentOptions): ChosenInstallments[] =>
  offers
    .filter(({ suggested }) => suggested || maximum > 0)
    .map((offer) => ({
      ...offer,
      initialAmount,
      interest: offer.with_interest,
      label: t('PaymentPlan:installment', { count: offer.installments }),
    }))

/**
 * Both id and value are the number of installments. The interest stays undefined for numbers that
 * are just counted up.
 */
export type CustomOption = { id: number; value: number; label: string; interest?: boolean }

const toOption = ({ installments, with_interest: interest }: InstallmentOffer): CustomOption => ({
  id: installments,
  value: installments,
  interest,
  label: t(interest ? 'PaymentPlan:installmentWithInterest' : 'PaymentPlan:installmentWithoutInterest', {
    count: installments,
  }),
})

/**
 * Take offers of 3, suggested, and of 6 and 9, not suggested. A maximum of 0 gives a card for 3
 * and a list of 6 and 9; a maximum of 12 gives three cards and a list from 1 to 12, which repeats
 * their numbers.
 */
export const getCustomOptions = ({
  default_installments: offers = [],
  maximum_installments: maximum = 0,
}: InstallmentOptions): CustomOption[] =>
  maximum > 0
    ? Array.from({ length: maximum }, (_, index) => ({
        id: index + 1,
        value: index + 1,
        label: String(index + 1),
      }))
    : offers.filter(({ suggested }) => !suggested).map(toOption)

/** Nothing for a number that isn't offered, which an earlier choice may name. */
export function chooseCustom(
  options: InstallmentOptions,
  picked: number | undefined,
): CustomInstallment | undefined {
  // Looking the number up again gives the interest and the amount of the current options, not
  // those of the earlier choice.
  const option = getCustomOptions(options).find(({ value }) => value === picked)
  return (
    option && { installments: option.value, total_amount: options.initial_amount, interest: option.interest }
  )
}

/** What was chosen before, under the conditions that are offered now. */
export function getFirstChoice(
  options: InstallmentOptions,
  saved: NewPaymentPlanData | null,
): Pick<NewPaymentPlanData, 'customInstallment' | 'installmentsSelection'> {
  const chosen = saved && getChosenInstallments(saved)
  if (!chosen) return {}
  // Compared by identity: it tells whether the choice is the very object saved as the custom one,
  // and not a card with the same number. If that number is no longer offered, nothing is chosen.
  if (chosen === saved.customInstallment) {
    const customInstallment = chooseCustom(options, chosen.installments)
    return customInstallment ? { customInstallment, installmentsSelection: { custom: true } } : {}
  }
  // Found by number alone, so of two cards with the same number the first one wins, whatever its
  // interest. Without a match the selection is undefined.
  return {
    installmentsSelection: getCards(options).find(({ installments }) => installments === chosen.installments),
  }
}
