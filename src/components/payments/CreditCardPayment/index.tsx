/** A new card: its data, its type, and whether it is to be remembered. The flow around it submits the form. */
import { useMemo } from 'react'
import { StyleSheet, View } from 'react-native'
import { hasSubmitFailed } from 'redux-form'

import { CheckField } from '@app/components/forms/fields'
import { FormField } from '@app/components/forms/FormField'
import { StepForm } from '@app/components/forms/StepForm'
import { QVSELECT_DEFAULT_PROPS } from '@app/components/selectProps'
import { CardField, type CardValue } from '@app/components/serverForm/CardField'
import { AppColors } from '@app/components/theme/colors'
import { UtilityConfiguration } from '@app/config'
import { UNSUBSCRIBED } from '@app/config/statuses'
import { t } from '@app/i18n'
import { CREDIT_CARD, DEBIT, PAYMENT_METHOD, STORE_CARD } from '@app/services/payments/constants'
import { useAppSelector } from '@app/store/hooks'
import { isPaying } from '@app/store/payment/cards'
import { required } from '@common/validators'
import { QVIcon, QVLabel, QVLoading, QVSelect } from '@kit'

import { getAmountRestrictionMessage } from '../amountRules'
import { type CardOrigin, getValidCardTypes, keepsCards } from '../cardMethods'
import { PromotionBanner } from '../PromotionBanner'
import { AmountToPay } from '../steps/AmountToPay'
import { getCardChecks } from './checks'
import { useCardDetection } from './useCardDetection'

/**
 * Kept outside the component so that each render passes the same array; redux-form takes a new one
 * for a change of the field's validation.
 */
const isFilled = [required(t('Forms:mandatory'))]

type Props = {
  amount?: number
  /** False where the flow has asked for the card's type already. */
  cardTypeSelection?: false
  /**
   * The name of the redux-form form. The failure flag and the card detection read by it, so it has
   * to be the one that StepForm gets.
   */
  form: string
  onSubmit: (values: object) => void
  originFlow: CardOrigin
}

/** Whether the tenant keeps cards that are paid with in this flow. */
const canRemember = (originFlow: CardOrigin) => {
  // keepsCards has to agree in any case. After that one switch is enough: the general one, or that
  // of the flow.
  const { parameters } = UtilityConfiguration.payment
  return (
    keepsCards(originFlow) &&
    (parameters.canRememberCards.enabled || parameters[originFlow].storedCard.enabled)
  )
}

/**
 * The amount and the configuration decide which card types are offered; the detection compares the
 * type it finds with these, and its answer decides whether the customer sees the selector.
 */
export function CreditCardPayment({ amount = 0, cardTypeSelection, form, onSubmit, originFlow }: Props) {
  const account = useAppSelector((state) => state.account.currentAccount)
  const configuration = useAppSelector((state) => state.utility.configuration)
  // Set once a submit was refused, for example because the type was still empty while the lookup
  // was running.
  const hasFailed = useAppSelector((state) => hasSubmitFailed(form)(state))
  const loading = useAppSelector(isPaying)
  // Shared by the list of types and the restriction message, so that both go by the same amount
  // and limits.
  const payment = {
    amount,
    maxCreditPaymentAmount: configuration.max_credit_payment_amount,
    maxDebitPaymentAmount: configuration.max_debit_payment_amount,
  }
  const cardTypes = getValidCardTypes({
    ...payment,
    originFlow,
    paymentPromo: configuration.payment_promo,
  })
  // The detected type is undefined until an answer comes. A type that was found but isn't offered
  // is still returned, and then mustChoose is true.
  const { detected, mustChoose } = useCardDetection(form, cardTypes)
  // getCardChecks makes new functions on each call, so the result is kept for as long as the list
  // of bins is the same.
  const checks = useMemo(() => getCardChecks(configuration.invalid_bins), [configuration.invalid_bins])

  // A card whose type nobody has found out in time must not keep the customer from going on.
  const showsTypes = mustChoose || (hasFailed && !detected)
  // False while the type needn't be chosen, so the limits are explained only to those who may have
  // to pick a type.
  const restriction = showsTypes && getAmountRestrictionMessage(payment)
  // All three have to hold, and a missing account, promotion or detected type makes it false. Only
  // a detected type counts, not one chosen by hand. DEBIT is searched for within the type's text,
  // so a longer type that contains it counts as well.
  const isPromoted =
    account?.adherence_to_automatic_debit === UNSUBSCRIBED &&
    configuration.promotions?.enabled_payment_promo === true &&
    detected?.includes(DEBIT) === true

  // The field of the type stays mounted while it draws nothing, so its required check still
  // applies. A submit without a type therefore fails, and that failure brings the selector up
  // through hasFailed. Leaving the field out until the selector is needed would let a form without
  // a type pass. The box that accepts the promotion works differently: it is mounted, and
  // required, only while the promotion applies.
  return (
    <StepForm form={form} onSubmit={onSubmit}>
      <QVLoading loading={loading} style={styles.loading}>
        <View style={styles.step}>
          <AmountToPay amount={amount} />
          {restriction ? (
            <View style={[styles.restriction, { backgroundColor: AppColors.light03 }]}>
              <QVIcon name="IconInfoCircle" colorTheme="accent" />
              <QVLabel variant="small" style={styles.text}>
                {restriction}
              </QVLabel>
            </View>
          ) : null}
          {cardTypeSelection !== false && (
            <FormField
              name={PAYMENT_METHOD}
              validate={isFilled}
              draw={({ error, onChange, value }) =>
                showsTypes && cardTypes.length > 0 ? (
                  <QVSelect
                    {...QVSELECT_DEFAULT_PROPS}
                    clearable={false}
                    dataTestId="cardForm.type"
                    error={error}
                    options={cardTypes.map(({ name, value: type }) => ({ label: name, value: type }))}
                    title="Tipo de Tarjeta"
                    value={value}
                    onChange={onChange}
                  />
                ) : (
                  <></>
                )
              }
            />
          )}
          <FormField<CardValue>
            name={CREDIT_CARD}
            validate={checks}
            draw={(binding) => <CardField {...binding} dataTestId="cardForm" />}
          />
          {canRemember(originFlow) && (
            <CheckField
              name={STORE_CARD}
              title={t('PaymentWorkflow:rememberCard')}
              dataTestId="cardForm.remember"
            />
          )}
          {isPromoted && (
            <CheckField name="terms" title={t('Payment:acceptPromotion')} validate={isFilled} withMarkdown />
          )}
          <PromotionBanner place="cardFormBanner" />
        </View>
      </QVLoading>
    </StepForm>
  )
}

/**
 * The minimum height keeps room for the loading state, and the flex of the text lets a long
 * restriction wrap beside its icon.
 */
const styles = StyleSheet.create({
  loading: { minHeight: 240 },
  step: { gap: 24 },
  restriction: { flexDirection: 'row', alignItems: 'center', gap: 12, padding: 12, borderRadius: 8 },
  text: { flex: 1 },
})
