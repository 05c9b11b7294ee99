/*
 * Offers the customer's addresses as cards and puts the chosen one into the current order.
 * AddressChoice does the work from its props alone, so it can be a step in another screen, and
 * AddressSelector feeds it the route's parameters. On mount it loads the addresses and, unless
 * told to keep it, clears the address the order had. The selected card follows the order in the
 * store, not a local state.
 */
import { useEffect, useRef } from 'react'
import { ScrollView, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'

import { getHomeDetails } from '@app/components/addresses/details'
import { LoadingRender } from '@app/components/LoadableWrapper'
import { NoResults } from '@app/components/NoResults'
import { AppColors } from '@app/components/theme/colors'
import { t } from '@app/i18n'
import { navigationRef } from '@app/navigation/navigationRef'
import type { ScreenProps } from '@app/navigation/params'
import { ROUTES } from '@app/navigation/routes'
import type { AddressWorkflowParams } from '@app/screens/AddressWorkflow/types'
import type { Premise } from '@app/services/addressService'
import { actionCreators as addressActions, trackNewAddress } from '@app/store/address/actions'
import { useAppDispatch, useAppSelector } from '@app/store/hooks'
import { actionCreators as orderActions } from '@app/store/order/actions'
import { QVIcon, QVLabel, QVSelectableCard } from '@kit'

type Options = Pick<AddressWorkflowParams, 'goBackRoute' | 'isOrderWorkflow' | 'setStepOrderWorkflow'> & {
  hideAddAddress?: boolean
  /** Keeps the address that the order has; else one must be chosen anew. */
  persistSelectedAddress?: boolean
  /**
   * Runs after a card is pressed, once the address has been dispatched to the order.
   */
  successCallback?: () => void
  showWarning?: boolean
  containerStyle?: StyleProp<ViewStyle>
}

declare module '@app/navigation/params' {
  interface RouteParams {
    AddressSelector: Options | undefined
  }
}

/**
 * Leaves out empty parts before joining, so an address without an alias shows its details with no
 * stray dot in front. An alias 'Casa' with details 'Piso 2' gives 'Casa · Piso 2'.
 */
const describe = ({ complete_address: parts }: Premise) =>
  [parts.alias, getHomeDetails(parts)].filter(Boolean).join(' · ')

/** Where the order that is being put together goes: a step of it, or a screen of its own. */
export function AddressChoice({
  containerStyle,
  goBackRoute,
  hideAddAddress = false,
  isOrderWorkflow,
  persistSelectedAddress = false,
  setStepOrderWorkflow,
  showWarning = false,
  successCallback,
}: Options) {
  const dispatch = useAppDispatch()
  const { addresses, addressesError, addressesLoading } = useAppSelector((state) => state.address)
  const chosen = useAppSelector((state) => state.order.currentOrder.premise_external_id)

  // Holds the value from the first render. The effect can then leave it out of its dependencies,
  // and a later change of the prop can't wipe an address chosen in the meantime.
  const persists = useRef(persistSelectedAddress)
  useEffect(() => {
    void dispatch(addressActions.getAddresses())
    if (!persists.current) dispatch(orderActions.cleanCurrentAddress())
  }, [dispatch])

  // The order is updated first, so the callback can already rely on the new address.
  const choose = (premise: Premise) => {
    dispatch(orderActions.setCurrentAddress(premise))
    successCallback?.()
  }
  // Navigates through the shared ref because the component gets no navigation prop. The workflow
  // receives the same return settings that were given here.
  const add = () => {
    dispatch(trackNewAddress())
    navigationRef.navigate(ROUTES.AddressWorkflow, { goBackRoute, isOrderWorkflow, setStepOrderWorkflow })
  }

  if (addressesLoading) return <LoadingRender />
  // Addresses that never arrived must not pass for none.
  if (addressesError && addresses.length === 0)
    return (
      <NoResults message={addressesError} onRefresh={() => void dispatch(addressActions.getAddresses())} />
    )
  // With addresses at hand an error doesn't hide them, and with none and no error the add card
  // stands alone unless it is hidden. The selected card is found by strict comparison, so the
  // order must hold the id in the same type as the premise.
  return (
    <ScrollView contentContainerStyle={[styles.list, containerStyle]}>
      {showWarning ? (
        <View style={[styles.warning, { backgroundColor: AppColors.semanticWarning01 }]}>
          <QVIcon colorTheme="warning" name="IconAlertTriangle" shade="04" size={24} />
          <QVLabel style={styles.text}>{t('OrderWorkflow:addressWarning')}</QVLabel>
        </View>
      ) : null}
      {addresses.map((premise) => (
        <QVSelectableCard
          key={premise.premise_external_id}
          description={describe(premise)}
          selected={premise.premise_external_id === chosen}
          size="small"
          titleText={premise.address}
          onPress={() => choose(premise)}
        />
      ))}
      {hideAddAddress ? null : (
        <QVSelectableCard
          Icon={{ name: 'IconPlus', size: 24 }}
          size="small"
          titleText={t('OrderWorkflow:addAddress')}
          onPress={add}
        />
      )}
    </ScrollView>
  )
}

/**
 * The parameters may be undefined; spreading that adds no props, and the defaults of AddressChoice
 * apply.
 */
export const AddressSelector = ({ route }: ScreenProps<'AddressSelector'>) => (
  <AddressChoice {...route.params} />
)

/**
 * The flex on the text lets a long warning wrap beside its icon and not run out of the row.
 */
const styles = StyleSheet.create({
  list: { gap: 12, padding: 16 },
  warning: { flexDirection: 'row', alignItems: 'center', gap: 12, padding: 16, borderRadius: 8 },
  text: { flex: 1 },
})
