import { useEffect, useRef } from 'react'
import { View } from 'react-native'
import { change, Field, type WrappedFieldProps } from 'redux-form'

import { isChosen } from '@app/components/forms/choice'
import { StepForm } from '@app/components/forms/StepForm'
import { t } from '@app/i18n'
import { useAppDispatch, useAppSelector } from '@app/store/hooks'
import { actionCreators as paymentActions } from '@app/store/payment/actions'
import type { StoredCard } from '@app/store/payment/types'
import { actionCreators as snackbar } from '@app/store/snackbar/actions'
import { QVLoading, QVSelectableCard, Surface } from '@kit'

import { describeLastDigits, iconCardMapper, labelCardMapper } from '../cardLabels'
import { PromotionBanner } from '../PromotionBanner'
import { isStoredCard, NEW_CARD, REMEMBERED_CARD, SECURITY_CODE_FIELD } from './form'

type ListProps = WrappedFieldProps & {
  cards: readonly StoredCard[]
  withNewCard: boolean
  onChoose: () => void
}

function CardsList({ cards, input, onChoose, withNewCard }: ListProps) {
  const choose = (value: unknown) => {
    // The code belongs to the card that it is printed on.
    onChoose()
    input.onChange(value)
  }
  const held: unknown = input.value

  return (
    <View accessibilityRole="radiogroup" style={{ gap: 12 }}>
      {cards.map((card) => (
        <Surface key={card.token} elevation={2}>
          <QVSelectableCard
            titleText={labelCardMapper(card.payment_method)}
            description={describeLastDigits(card)}
            Icon={{ name: iconCardMapper(card.payment_method) ?? 'IconCreditCard' }}
            selected={isStoredCard(held) && held.token === card.token}
            disabled={card.expired}
            onPress={() => choose(card)}
            dataTestId={`rememberedCards.${card.token}`}
          />
        </Surface>
      ))}
      {withNewCard && (
        <Surface elevation={2}>
          <QVSelectableCard
            titleText={t('PaymentWorkflow:newCard')}
            Icon={{ name: 'IconPlus' }}
            selected={held === NEW_CARD}
            onPress={() => choose(NEW_CARD)}
            dataTestId="rememberedCards.new"
          />
        </Surface>
      )}
    </View>
  )
}

type Props = {
  form: string
  onSubmit: (values: object) => void
  chosen: unknown
  /** Only cards that may pay it are offered. */
  amount?: number
  /** The flow has a step for a card that isn't stored yet. */
  withNewCard: boolean
  /** There is no stored card to choose: on to a new card, or back where the flow takes none. */
  onSkip: () => void
}

/** The cards that the customer has stored. */
export function RememberedCards({ amount, chosen, form, onSkip, onSubmit, withNewCard }: Props) {
  const dispatch = useAppDispatch()
  const cards = useAppSelector((state) => state.payment.tokenizedCards)
  const loading = useAppSelector((state) => state.payment.tokenizedCardsLoading === true)
  const hasAsked = useRef(false)

  useEffect(() => {
    if (hasAsked.current) return
    hasAsked.current = true
    void dispatch(
      paymentActions.getTokenizedCards(amount, {
        successCallback: (offered) => {
          // A card deleted since, or above its limit now, must not be charged.
          const isGone = isStoredCard(chosen) && !offered.some(({ token }) => token === chosen.token)
          if (isGone) dispatch(change(form, REMEMBERED_CARD, ''))
          if (offered.length > 0) return
          if (!withNewCard) dispatch(snackbar.displayError(t('PaymentWorkflow:noPaymentMethodsAvailable')))
          onSkip()
        },
        failureCallback: () => {
          // Nobody knows whether a card chosen before is still there.
          dispatch(change(form, REMEMBERED_CARD, ''))
          onSkip()
        },
      }),
    )
  }, [amount, chosen, dispatch, form, onSkip, withNewCard])

  return (
    <QVLoading loading={loading} style={{ minHeight: 200 }}>
      <StepForm form={form} onSubmit={onSubmit}>
        <Field
          name={REMEMBERED_CARD}
          component={CardsList}
          cards={cards}
          withNewCard={withNewCard}
          onChoose={() => dispatch(change(form, SECURITY_CODE_FIELD, ''))}
          validate={isChosen}
        />
        <PromotionBanner place="methodTypeBanner" />
      </StepForm>
    </QVLoading>
  )
}
