/*
 * Shows the payment methods stored at one gateway and lets the customer pick one for the order,
 * add another or delete the selected one. Once the screen has focus and nothing is loading, an
 * effect fetches the list a single time; an empty answer goes straight on to adding a method, and
 * a list that is empty on a later pass sends the customer back. The choice stays in local state
 * until save writes it to the order in the store, while adding and deleting are dispatched actions
 * whose callbacks carry on the flow.
 */
import { useIsFocused } from '@react-navigation/native'
import { useEffect, useEffectEvent, useRef, useState } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'

import { LoadingRender } from '@app/components/LoadableWrapper'
import { AppColors } from '@app/components/theme/colors'
import { t } from '@app/i18n'
import type { ScreenProps } from '@app/navigation/params'
import { ROUTES } from '@app/navigation/routes'
import type { StoredPaymentMethod, StoredPaymentMethods } from '@app/services/orderService'
import { useAppDispatch, useAppSelector } from '@app/store/hooks'
import { actionCreators as orderActions } from '@app/store/order/actions'
import { voucherActions } from '@app/store/order/vouchers'
import type { Answer } from '@app/store/requests'
import { QVButton, QVLabel, QVModal, QVSelectableCard, Surface } from '@kit'

import { getData } from './records'

declare module '@app/navigation/params' {
  interface RouteParams {
    GatewayPaymentMethods: { gateway: string }
  }
}

/** The cards and accounts that a gateway keeps for the customer. */
export function GatewayPaymentMethods({ navigation, route }: ScreenProps<'GatewayPaymentMethods'>) {
  const { gateway } = route.params
  const dispatch = useAppDispatch()
  const insets = useSafeAreaInsets()
  const isFocused = useIsFocused()
  const order = useAppSelector((state) => state.order)
  const { addPaymentMethodLoading, deletePaymentMethodLoading, storedPaymentMethodsLoading } = order
  // Starts from the order's present choice, so a method picked earlier shows as selected. An
  // object without a token stands for no selection.
  const [selected, setSelected] = useState(order.currentStoredPaymentMethod)
  const [isNew, setIsNew] = useState(false)
  const [isDeleting, setIsDeleting] = useState(false)
  // A ref, because setting it needs no render. It outlives a loss of focus, so coming back to the
  // mounted screen doesn't start the first fetch again.
  const isFetched = useRef(false)
  // Until its own list has come, the store holds that of another gateway.
  const [isLoaded, setIsLoaded] = useState(false)
  // The list may not be read again after a deletion.
  const [deleted, setDeleted] = useState<string[]>([])
  // Empty until isLoaded is set, then the store's list without the tokens deleted here. With a, b
  // and c in the store and b in deleted, a and c remain.
  const methods = ((isLoaded && order.storedPaymentMethods.stored_payment_methods) || []).filter(
    (one) => !deleted.includes(one.stored_payment_method_token),
  )
  const token = selected.stored_payment_method_token
  const isLoading = storedPaymentMethodsLoading || addPaymentMethodLoading

  // Reached from load when the gateway keeps nothing, and from save when the card for a new method
  // is selected. The gateway's answer travels on to the payment flow as responseData.
  const storeNew = () => {
    const onDone = (responseData: object) =>
      navigation.navigate(ROUTES.PaymentFlow, { gateway, responseData })
    void dispatch(orderActions.addPaymentMethod(gateway, { onDone }))
  }

  const load = () => {
    // A missing list counts as an empty one, and both lead directly to adding a method instead of
    // showing a screen with nothing to choose.
    const onDone = ({ stored_payment_methods: found }: StoredPaymentMethods) => {
      setIsLoaded(true)
      if (!found?.length) storeNew()
    }
    void dispatch(voucherActions.getStoredPaymentMethods(gateway, { onDone }))
  }

  // An effect event sees the latest isLoading and methods when it runs, so the effect below can
  // list just the values that should trigger it.
  const update = useEffectEvent(() => {
    // While a request runs, an empty list doesn't mean that there are no methods; without this
    // return the screen could go back too early.
    if (isLoading) return
    if (!isFetched.current) {
      // Set before the request starts, so that a further run of the effect can't fetch a second
      // time.
      isFetched.current = true
      setIsNew(false)
      load()
    } else if (methods.length === 0) navigation.goBack()
  })
  // Runs again when focus returns, when loading ends and when the number of methods changes. That
  // is how deleting the last method, which takes the count from 1 to 0, ends in goBack.
  useEffect(() => {
    if (isFocused) update()
  }, [isFocused, isLoading, methods.length])

  // A stored method and the card for a new one exclude each other: this clears isNew, and pressing
  // the other card clears the selection.
  const choose = (method: StoredPaymentMethod) => {
    setSelected(method)
    setIsNew(false)
  }
  const save = () => {
    if (isNew) {
      storeNew()
      return
    }
    // Looks the token up in the list on screen, so the order gets the listed object, and a token
    // that isn't listed changes nothing.
    const method = methods.find((one) => one.stored_payment_method_token === token)
    if (!method) return
    dispatch(orderActions.setCurrentStoredPaymentMethod(method))
    // The order may have led here by itself, or by way of the payment methods.
    navigation.navigate(ROUTES.OrderWorkflow, undefined, { merge: true, pop: true })
  }
  const remove = () => {
    if (!token) return
    const onAnswer = ({ error }: Answer<object>) => {
      // On failure the dialog stays open and the selection is kept, so the customer can try again
      // or cancel.
      if (error) return
      setIsDeleting(false)
      setDeleted([...deleted, token])
      // The order's choice and the local selection are cleared along with the method; otherwise
      // the deleted token could still be used to pay or be deleted again.
      dispatch(orderActions.cleanCurrentStoredPaymentMethod())
      setSelected({})
      // Fetched without onDone, unlike in load, so an empty answer doesn't start adding a method.
      // The effect leaves the screen instead.
      void dispatch(voucherActions.getStoredPaymentMethods(gateway))
    }
    const method = { gateway, stored_payment_method_token: token }
    void dispatch(orderActions.deletePaymentMethod(method, { onAnswer }))
  }

  // A running deletion isn't part of isLoading, so the dialog stays mounted and shows that
  // progress itself.
  if (isLoading) return <LoadingRender />
  return (
    <View style={[styles.screen, { backgroundColor: AppColors.background.appBackgroundColor }]}>
      <View style={styles.header}>
        <QVLabel style={styles.title} variant="title3" weight="medium">
          {t('Orders:gatewayPaymentMethodTitle')}
        </QVLabel>
        {token ? (
          <QVButton
            accessibilityLabel={t('Base:delete')}
            colorTheme="error"
            Icon="IconTrash"
            variant="semitransparent"
            onPress={() => setIsDeleting(true)}
          />
        ) : null}
      </View>
      <ScrollView contentContainerStyle={styles.list} style={styles.screen}>
        {methods.map((method) => {
          // For a type that getData doesn't know, all three are undefined and the card has neither
          // icon nor text, yet it can still be chosen.
          const { icon, number, type } = getData(method)
          return (
            <QVSelectableCard
              key={method.stored_payment_method_token}
              description={number}
              Icon={icon ? { name: icon } : undefined}
              selected={method.stored_payment_method_token === token}
              size="small"
              titleText={type}
              onPress={() => choose(method)}
            />
          )
        })}
        <QVSelectableCard
          Icon={{ name: 'IconPlus', size: 24 }}
          selected={isNew}
          size="small"
          titleText={t('Orders:gatewayPaymentMethodAdd')}
          onPress={() => {
            setIsNew(true)
            setSelected({})
          }}
        />
      </ScrollView>
      <Surface elevation={4} style={[styles.bar, { paddingBottom: 16 + insets.bottom }]}>
        <QVButton colorTheme="accent" disabled={!token && !isNew} size="large" onPress={save}>
          {t('Orders:gatewayPaymentMethodSelect')}
        </QVButton>
      </Surface>
      <QVModal
        disableTouchable
        hideCloseButton
        acceptButton={{ text: t('Base:delete'), colorTheme: 'error', onPress: remove }}
        cancelButton={{ text: t('Base:cancel'), onPress: () => setIsDeleting(false) }}
        loading={deletePaymentMethodLoading}
        subtitle={t('Orders:gatewayPaymentMethodModalSubtitle')}
        title={t('Orders:gatewayPaymentMethodModalTitle')}
        visible={isDeleting}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  header: { flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: 64, paddingHorizontal: 16 },
  title: { flex: 1 },
  list: { gap: 12, padding: 16 },
  bar: { padding: 16 },
})
