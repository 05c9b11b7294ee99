/*
 * Joins the section's props with the account and balance from the store, has the list of cards
 * worked out from them and renders it. The one piece of local state is whether the bottom sheet
 * about the digital bill is open: a card opens it through openAdherence, and its button closes it
 * and goes on to the adherence workflow.
 */
import { useNavigation, useRoute } from '@react-navigation/native'
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { QVBottomSheet, QVButton, QVLabel } from '@kit'

import { t } from '@app/i18n'
import type { AnyNavigation } from '@app/navigation/params'
import { ROUTES } from '@app/navigation/routes'
import { analyticsEvents, eventMultitracking, MIXPANEL } from '@app/services/analytics'
import type { Account } from '@app/services/accountTypes'
import { balanceSelector, canPaySelector } from '@app/store/account/balance'
import { useAppSelector } from '@app/store/hooks'

import type { SectionProps } from '../types'
import { ActionCard } from './ActionCard'
import { getCardsInfo } from './cards'

/** Leads the customer into the digital bill with one account. */
export function handleDigitalBillAdherence(
  navigation: AnyNavigation,
  account: Account,
  routeName: string,
): void {
  // Recorded before navigating, with the route the customer came from, so the event marks an
  // intention and not a finished adherence.
  eventMultitracking(analyticsEvents.INTENCION_DE_ADHERIR_FACTURA_DIGITAL, {
    [MIXPANEL]: { 'Account ID': account.id, URL: routeName },
  })
  navigation.navigate(ROUTES.ManageEbillingWorkflow, { account })
}

/** What can be done with the bill. */
export function ActionCards(props: SectionProps) {
  const navigation = useNavigation()
  const { name } = useRoute()
  const account = useAppSelector((state) => state.account.currentAccount)
  const balanceError = useAppSelector((state) => state.account.balanceError)
  const balance = useAppSelector(balanceSelector)
  const isPayableBalance = useAppSelector(canPaySelector)
  const [isSheetOpen, setIsSheetOpen] = useState(false)

  // The store's values come after the spread, so they win over props of the same name. The list is
  // worked out anew on each render and follows changes in the store.
  const cards = getCardsInfo({
    ...props,
    account,
    balance,
    balanceError,
    isPayableBalance,
    openAdherence: () => setIsSheetOpen(true),
  })
  const adhere = () => {
    // Closed first, because this screen can stay mounted beneath the next one and would otherwise
    // still show the sheet on return. Without an account the sheet closes and nothing else
    // happens.
    setIsSheetOpen(false)
    if (account) handleDigitalBillAdherence(navigation, account, name)
  }

  // The button in the sheet needs can_manage_digital_bill to be exactly true; otherwise the
  // customer can read the explanation but not go on.
  return (
    <View style={styles.column}>
      {cards.map((card) => (
        <ActionCard key={card.id} {...card} />
      ))}
      <QVBottomSheet
        adjustableHeight
        title={t('BillDetails:adherenceTitle')}
        visible={isSheetOpen}
        onClose={() => setIsSheetOpen(false)}
      >
        <View style={styles.sheet}>
          <QVLabel colorTheme="gray">{t('BillDetails:adherenceContent')}</QVLabel>
          {account?.can_manage_digital_bill === true ? (
            <QVButton colorTheme="primary" onPress={adhere}>
              {t('BillDetails:adherenceButton')}
            </QVButton>
          ) : null}
        </View>
      </QVBottomSheet>
    </View>
  )
}

const styles = StyleSheet.create({ column: { gap: 12 }, sheet: { gap: 16 } })
