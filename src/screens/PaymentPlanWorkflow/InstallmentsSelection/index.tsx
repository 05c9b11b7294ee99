/** In how many installments the debt is paid. */
import { useMemo } from 'react'
import { StyleSheet, View } from 'react-native'
import { change } from 'redux-form'

import { ChoiceError, isChosen } from '@app/components/forms/choice'
import { FormField } from '@app/components/forms/FormField'
import { NoResults } from '@app/components/NoResults'
import { t } from '@app/i18n'
import { useAppDispatch, useAppSelector } from '@app/store/hooks'
import { getErrorMessage } from '@app/store/messages'
import { actionCreators as planActions } from '@app/store/paymentPlan/actions'
import type { ChosenInstallments, CustomInstallment } from '@app/store/paymentPlan/types'
import { QVLoading } from '@kit'

import { PlanForm, selectPlanValue, useFirstValues } from '../form'
import { NEW_PAYMENT_PLAN, type PlanStepProps } from '../types'
import { CardButton } from './CardButton'
import { CustomInstallments } from './CustomInstallments'
import { chooseCustom, getCards, getCustomOptions, getFirstChoice } from './offers'

/**
 * These two fields form one choice: the first holds a card or a marker, the second the number from
 * the list. They have to be changed together.
 */
const INSTALLMENT_SELECTION = 'installmentsSelection'
const CUSTOM_INSTALLMENT = 'customInstallment'

/**
 * A card is stored whole. The marker only says that the number is to be found in the custom field.
 */
type Value = ChosenInstallments | { custom: true }

export function InstallmentsSelection({ onSubmit }: PlanStepProps) {
  const dispatch = useAppDispatch()
  const options = useAppSelector((state) => state.paymentPlan.installmentOptions)
  const failure = useAppSelector((state) => state.paymentPlan.installmentOptionsError)
  const saved = useAppSelector((state) => state.paymentPlan.newPaymentPlanData)
  const loading = useAppSelector(
    ({ paymentPlan }) => paymentPlan.installmentOptionsLoading || paymentPlan.currentPaymentPlanLoading,
  )
  // An empty string stands for a field without a value, so it is turned into null before it goes
  // to the list.
  const custom = useAppSelector(
    (state) => selectPlanValue(state, CUSTOM_INSTALLMENT) as CustomInstallment | '',
  )
  const percentage = useAppSelector((state) => state.paymentPlan.downPaymentPercentage)
  // Memoized so that useFirstValues gets a new object only when the offers or the saved data
  // change, not on each render.
  const first = useMemo(() => getFirstChoice(options, saved), [options, saved])
  useFirstValues(first)

  const cards = getCards(options)
  const customOptions = getCustomOptions(options)
  // Writes both fields each time, so that a card and a number from the list never stay chosen
  // together. Picking 9 from the list stores its details and the marker; pressing the card for 3
  // afterwards stores that card and clears the custom field with null. The custom field goes
  // first, so the marker never points to an empty one.
  const choose = (choice: Value, customInstallment: CustomInstallment | null) => {
    dispatch(change(NEW_PAYMENT_PLAN, CUSTOM_INSTALLMENT, customInstallment))
    dispatch(change(NEW_PAYMENT_PLAN, INSTALLMENT_SELECTION, choice))
  }
  // A number that isn't among the current options finds nothing, and then the form is left
  // untouched.
  const chooseCount = (count: number) => {
    const chosen = chooseCustom(options, count)
    if (chosen) choose({ custom: true }, chosen)
  }

  // Repeats the request with the saved debts and the percentage kept in the store. Without saved
  // data it sends an empty list.
  const askAgain = () =>
    void dispatch(planActions.getInstallmentsByDebt(saved?.conceptDebtSelection ?? [], percentage))

  // The message with its retry shows only when there are neither cards nor options for the list.
  // An earlier failure therefore stays out of sight as long as something can be chosen.
  return (
    <PlanForm onSubmit={onSubmit}>
      <QVLoading loading={loading} style={styles.loading}>
        {cards.length + customOptions.length === 0 ? (
          <NoResults
            message={getErrorMessage(failure, t('PaymentPlan:getInstallmentsByDebtFailure'))}
            onRefresh={askAgain}
            style={styles.nothing}
          />
        ) : null}
        <View style={styles.step}>
          <FormField<Value>
            name={INSTALLMENT_SELECTION}
            validate={isChosen}
            draw={({ error, value }) => (
              <View accessibilityRole="radiogroup" style={styles.cards}>
                {cards.map((card) => (
                  <CardButton
                    key={`${card.installments}-${card.with_interest}`}
                    option={card}
                    selected={
                      Boolean(value) &&
                      'installments' in Object(value) &&
                      isSameOffer(card, value as ChosenInstallments)
                    }
                    onPress={() => choose(card, null)}
                  />
                ))}
                <ChoiceError>{error}</ChoiceError>
              </View>
            )}
          />
          {customOptions.length > 0 ? (
            <CustomInstallments
              chosen={custom || null}
              isAlternative={cards.length > 0}
              options={customOptions}
              onChoose={chooseCount}
            />
          ) : null}
        </View>
      </QVLoading>
    </PlanForm>
  )
}

/**
 * The same number may be offered with and without interest, so both are compared, just as both
 * make up the card's key. The marker for a custom choice has no installments and is ruled out
 * before this is called, so it marks no card.
 */
const isSameOffer = (one: ChosenInstallments, other: ChosenInstallments) =>
  one.installments === other.installments && one.with_interest === other.with_interest

const styles = StyleSheet.create({
  nothing: { backgroundColor: 'transparent' },
  loading: { minHeight: 240 },
  step: { gap: 16 },
  cards: { gap: 12 },
})
