/*
 * Lets the customer pick one of the payment methods loaded from the backend for the current order.
 * The choice stays in the screen until it is saved, and only then reaches the store. Saving leads
 * on to the stored cards if the method's gateway has them, and otherwise back to where the
 * customer came from.
 */
import { useEffect, useState } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'

import { LoadingRender } from '@app/components/LoadableWrapper'
import { AppColors } from '@app/components/theme/colors'
import { t } from '@app/i18n'
import type { ScreenProps } from '@app/navigation/params'
import { ROUTES } from '@app/navigation/routes'
import type { OrderPaymentMethod } from '@app/services/orderService'
import { useAppDispatch, useAppSelector } from '@app/store/hooks'
import { actionCreators as orderActions } from '@app/store/order/actions'
import {
  GATEWAY_CODES_MAPPER,
  GATEWAY_CODES_WITH_STORED_CARDS,
  ICON_DEFAULT,
  ICON_MAPPER,
} from '@app/store/order/gateways'
import { QVBanner, QVButton, QVLabel, QVSelectableCard, Surface } from '@kit'

/** How the order that is being put together is paid. */
export function PaymentMethodSelector({ navigation }: ScreenProps<'PaymentMethodSelector'>) {
  const dispatch = useAppDispatch()
  const insets = useSafeAreaInsets()
  const { currentOrder, paymentMethods, paymentMethodsLoading } = useAppSelector((state) => state.order)
  // Starts from the method the order already has, so that it shows as selected. Leaving without
  // saving drops any other choice.
  const [selected, setSelected] = useState(currentOrder.payment_method)
  // Filled only by a tap, so a method that was selected beforehand shows no note at first.
  const [message, setMessage] = useState<string | null>()

  useEffect(() => {
    // Without methods there is nothing to choose from, so a failed request closes the screen.
    void dispatch(orderActions.getPaymentMethods({ onFailure: () => navigation.goBack() }))
  }, [dispatch, navigation])

  // Keeps just the code and the name for the order; the note is for display, and choosing a method
  // without one removes the note of the method before.
  const choose = ({ code, message: note, name }: OrderPaymentMethod) => {
    setSelected({ code, name })
    setMessage(note)
  }
  // The button stays disabled until a method with a code is selected, so the fallback for `code`
  // mainly satisfies the types.
  const save = () => {
    const { code = '' } = selected
    // A card of another gateway must not be charged for this one.
    if (code !== currentOrder.payment_method.code) dispatch(orderActions.cleanCurrentStoredPaymentMethod())
    // Saving the same method again skips the line above and so keeps the card that was already
    // chosen.
    dispatch(orderActions.setCurrentPaymentMethod(selected))
    const gateway = GATEWAY_CODES_MAPPER[code]
    // Both are needed: the code must belong to the methods with stored cards, and it must map to a
    // gateway whose cards can be listed. Any other method is complete as it is.
    if (gateway && GATEWAY_CODES_WITH_STORED_CARDS.includes(code))
      navigation.navigate(ROUTES.GatewayPaymentMethods, { gateway })
    else navigation.goBack()
  }

  // Comes after all the hooks, which have to run on every render in the same order.
  if (paymentMethodsLoading) return <LoadingRender />
  return (
    <View style={[styles.screen, { backgroundColor: AppColors.background.appBackgroundColor }]}>
      <ScrollView contentContainerStyle={styles.list} style={styles.screen}>
        <QVLabel variant="title3" weight="medium">
          {t('Orders:selectPaymentMethodTitle')}
        </QVLabel>
        {paymentMethods.map((method) => (
          <QVSelectableCard
            key={method.code}
            Icon={
              method.icon_url
                ? { url: method.icon_url }
                : { name: ICON_MAPPER[method.code] ?? ICON_DEFAULT, size: 24 }
            }
            selected={method.code === selected.code}
            size="small"
            titleText={method.name}
            onPress={() => choose(method)}
          />
        ))}
        {message ? <QVBanner colorTheme="warning" text={message} /> : null}
      </ScrollView>
      <Surface elevation={4} style={[styles.bar, { paddingBottom: 16 + insets.bottom }]}>
        <QVButton colorTheme="accent" disabled={!selected.code} size="large" onPress={save}>
          {t('Orders:selectPaymentMethod')}
        </QVButton>
      </Surface>
    </View>
  )
}

/**
 * `screen` is used for the page and for the scroll view: the latter takes the height that is left,
 * which keeps the bar with the button at the bottom.
 */
const styles = StyleSheet.create({
  screen: { flex: 1 },
  list: { gap: 12, padding: 16 },
  bar: { padding: 16 },
})
