/** The type of a new card, for tenants that ask for it in a step of its own. */
import { StyleSheet, View } from 'react-native'
import { Field, type WrappedFieldProps } from 'redux-form'

import { ChoiceError, isChosen } from '@app/components/forms/choice'
import { StepForm } from '@app/components/forms/StepForm'
import { getAmountRestrictionMessage } from '@app/components/payments/amountRules'
import { getValidCardTypes } from '@app/components/payments/cardMethods'
import { PromotionBanner } from '@app/components/payments/PromotionBanner'
import { UNSUBSCRIBED } from '@app/config/statuses'
import { t } from '@app/i18n'
import { DEBIT, PAYMENT_METHOD, PAYMENT_ORIGIN_PAYMENT_WORKFLOW } from '@app/services/payments/constants'
import { useAppSelector } from '@app/store/hooks'
import { QVLabel, QVSelectableCard, Surface } from '@kit'

import { PAYMENT_FLOW_FORM } from './form'
import type { StepProps } from './types'

/**
 * Taken from what getValidCardTypes returns, so the cards keep to its fields without a second
 * definition.
 */
type CardType = ReturnType<typeof getValidCardTypes>[number]

/**
 * Rendered by the Field below: redux-form supplies input and meta, and the options come through as
 * a prop of Field. The choice lives in the form and not here, so a card shows as selected when the
 * value held there equals its own.
 */
function CardTypeOptions({ input, meta, options }: WrappedFieldProps & { options: readonly CardType[] }) {
  // Debit cards are promoted to those who pay by automatic debit.
  const isPromoted = useAppSelector(
    ({ account, utility }) =>
      utility.configuration.payment_promo === true &&
      account.currentAccount?.adherence_to_automatic_debit !== UNSUBSCRIBED,
  )
  // The error waits for a failed submit, so nobody is told to choose before having tried to go on.
  // A card without an icon of its own gets the generic one.
  return (
    <View accessibilityRole="radiogroup" style={styles.list}>
      {options.map(({ icon, id, name, value }) => (
        <Surface key={id} elevation={2}>
          <QVSelectableCard
            dataTestId={`cardTypeSelection.${value}`}
            description={isPromoted && value.includes(DEBIT) ? t('Payment:paymentPromo') : undefined}
            Icon={{ name: icon ?? 'IconCreditCard' }}
            selected={input.value === value}
            titleText={name}
            onPress={() => input.onChange(value)}
          />
        </Surface>
      ))}
      <ChoiceError>{meta.submitFailed && meta.error}</ChoiceError>
    </View>
  )
}

/**
 * Pressing a card only writes to the form; onSubmit is left to StepForm, and isChosen checks the
 * value first.
 */
export function CardTypeSelection({ onSubmit, paymentFlowData }: StepProps) {
  const configuration = useAppSelector((state) => state.utility.configuration)
  // One object feeds both the restriction text and the list of card types, so that they judge by
  // the same amount and limits. An amount not set yet counts as 0.
  const payment = {
    amount: Number(paymentFlowData.amount ?? 0),
    maxCreditPaymentAmount: configuration.max_credit_payment_amount,
    maxDebitPaymentAmount: configuration.max_debit_payment_amount,
  }
  // A falsy result means there is nothing to tell, and no label is drawn.
  const restriction = getAmountRestrictionMessage(payment)
  return (
    <StepForm form={PAYMENT_FLOW_FORM} onSubmit={onSubmit}>
      <View style={styles.step}>
        {restriction ? <QVLabel variant="small">{restriction}</QVLabel> : null}
        <Field
          name={PAYMENT_METHOD}
          component={CardTypeOptions}
          options={getValidCardTypes({ ...payment, originFlow: PAYMENT_ORIGIN_PAYMENT_WORKFLOW })}
          validate={isChosen}
        />
        <PromotionBanner place="methodTypeBanner" />
      </View>
    </StepForm>
  )
}

const styles = StyleSheet.create({ step: { gap: 16 }, list: { gap: 12 } })
