/** The cards that the customer had remembered while paying, to look at and to delete. */
import { useEffect, useState } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'

import { NoResults } from '@app/components/NoResults'
import { iconCardMapper, labelCardMapper } from '@app/components/payments/cardLabels'
import { AppColors } from '@app/components/theme/colors'
import { t } from '@app/i18n'
import { analyticsEvents, eventMultitracking } from '@app/services/analytics'
import type { StoredCard } from '@app/services/payments/types'
import { useAppDispatch, useAppSelector } from '@app/store/hooks'
import { actionCreators as paymentActions } from '@app/store/payment/actions'
import { QVButton, QVIcon, QVLabel, QVLoading, QVModal, Surface } from '@kit'

type CardProps = { card: StoredCard; onDelete: () => void }

/**
 * Keeps no state and deletes nothing itself: the bin button only calls onDelete, and the screen
 * then asks for confirmation. A payment method that iconCardMapper has no icon for falls back to
 * the general card icon, and the chip is drawn only for a card whose expired flag is set.
 */
function Card({ card, onDelete }: CardProps) {
  const { expiration_month: expirationMonth, expiration_year: expirationYear } = card
  // Used twice, as the card's heading and, in lower case, in the label of the delete button. The
  // button shows only an icon, so that label is what tells a screen reader which of several cards
  // it would delete.
  const lastDigits = t('StoredCards:lastFourDigits', { lastFourDigits: card.last_four_digits })
  const method = labelCardMapper(card.payment_method)
  return (
    <Surface elevation={2} style={[styles.card, { backgroundColor: AppColors.white }]}>
      <QVIcon name={iconCardMapper(card.payment_method) ?? 'IconCreditCard'} size={40} />
      <View style={styles.texts}>
        <QVLabel weight="bold">{lastDigits}</QVLabel>
        <QVLabel variant="small">{method}</QVLabel>
        <QVLabel variant="small">
          {t('StoredCards:expirationDate', { expirationMonth, expirationYear })}
        </QVLabel>
        {card.expired && (
          <View style={[styles.chip, { backgroundColor: AppColors.actionError01 }]}>
            <QVLabel colorTheme="error" variant="small" weight="semibold">
              {t('StoredCards:expiredCards')}
            </QVLabel>
          </View>
        )}
      </View>
      <QVButton
        accessibilityLabel={`${t('Base:delete')} ${method} ${lastDigits.toLowerCase()}`}
        colorTheme="error"
        dataTestId={`storedCards.${card.token}.delete`}
        Icon="IconTrash"
        variant="text"
        onPress={onDelete}
      />
    </Surface>
  )
}

export function StoredCards() {
  const dispatch = useAppDispatch()
  const cards = useAppSelector((state) => state.payment.tokenizedCards)
  // The two flags are read differently on purpose. The list counts as loading until its flag is
  // exactly false, so a flag that isn't set yet shows the spinner and not "no cards"; a deletion
  // counts only while its flag is exactly true, since an unset one means that none is running.
  const loading = useAppSelector(
    ({ payment }) => payment.tokenizedCardsLoading !== false || payment.deleteStoredCardLoading === true,
  )
  const error = useAppSelector((state) => state.payment.tokenizedCardsError)
  // The token of the card that waits for confirmation. Undefined means that none does, which also
  // keeps the dialog closed, so there is no second flag to hold in step with it.
  const [chosen, setChosen] = useState<string>()

  useEffect(() => {
    void dispatch(paymentActions.getTokenizedCards())
  }, [dispatch])

  const close = () => setChosen(undefined)
  // The token has to be read before close() clears it. Neither call is awaited: the dialog closes
  // at once, and the event records that the deletion was asked for, not that it succeeded.
  const remove = () => {
    if (!chosen) return
    void dispatch(paymentActions.deleteTokenizedCard(chosen))
    void eventMultitracking(analyticsEvents.DELETE_CARD)
    close()
  }

  // An error is shown only when there are no cards to show. It then replaces the "no cards" title,
  // drops the subtitle and offers a retry; a list that is simply empty offers none.
  return (
    <QVLoading loading={loading} style={styles.screen}>
      {cards.length === 0 ? (
        <NoResults
          CustomIcon="IconCreditCard"
          message={error || t('ContactData:noCardsTitle')}
          messageProps={{ weight: 'bold' }}
          subtitle={error ? undefined : t('ContactData:noCardsSubtitle')}
          onRefresh={error ? () => void dispatch(paymentActions.getTokenizedCards()) : undefined}
        />
      ) : (
        <ScrollView contentContainerStyle={styles.list}>
          {cards.map((card) => (
            <Card key={card.token} card={card} onDelete={() => setChosen(card.token)} />
          ))}
        </ScrollView>
      )}
      <QVModal
        visible={chosen !== undefined}
        title={t('ContactData:deleteCardTitle')}
        subtitle={t('ContactData:deleteCardSubtitle')}
        acceptButton={{ colorTheme: 'error', text: t('Base:delete'), onPress: remove }}
        cancelButton={{ onPress: close }}
        onRequestClose={close}
      />
    </QVLoading>
  )
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  list: { gap: 12, padding: 16 },
  card: { flexDirection: 'row', alignItems: 'center', gap: 16, padding: 16, borderRadius: 12 },
  texts: { flex: 1, gap: 4 },
  chip: {
    alignSelf: 'flex-start',
    borderRadius: 12,
    marginTop: 4,
    paddingHorizontal: 12,
    paddingVertical: 4,
  },
})
