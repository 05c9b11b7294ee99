/*
 * Lets the customer pick one of the stored addresses as the current one, drawn as a list of radio
 * rows. A choice is written to both the address and the order state, and the screen then closes.
 * The add bar opens the address workflow with a callback that closes that workflow and this screen
 * together. Pulling the list down, or retrying after an error, goes through useAddressRefresh.
 */
import { StackActions } from '@react-navigation/native'
import { FlatList, Pressable, StyleSheet, View } from 'react-native'

import { AddAddressBar } from '@app/components/addresses/AddAddressBar'
import { getHomeDetails } from '@app/components/addresses/details'
import { useAddressRefresh } from '@app/components/addresses/useAddressRefresh'
import { LoadingRender } from '@app/components/LoadableWrapper'
import { NoResults } from '@app/components/NoResults'
import { AppColors } from '@app/components/theme/colors'
import type { ScreenProps } from '@app/navigation/params'
import { ROUTES } from '@app/navigation/routes'
import type { Premise } from '@app/services/addressService'
import { actionCreators as addressActions } from '@app/store/address/actions'
import { useAppDispatch, useAppSelector } from '@app/store/hooks'
import { actionCreators as orderActions } from '@app/store/order/actions'
import { QVIcon, QVLabel } from '@kit'

type RowProps = { premise: Premise; isActive: boolean; onPress: () => void }

/**
 * Drawn as a radio by hand, so the role and the checked state have to be set for screen readers as
 * well. The row knows nothing of the store; its parent says whether it is active.
 */
function Row({ isActive, onPress, premise }: RowProps) {
  const { address, complete_address: parts } = premise
  // Colours the ring in both states, and the dot, which is there only when the row is active.
  const accent = isActive ? AppColors.actionAccent05 : AppColors.gray03
  return (
    <Pressable
      accessibilityRole="radio"
      aria-checked={isActive}
      style={({ pressed }) => [
        styles.row,
        { backgroundColor: isActive ? AppColors.actionAccent01 : AppColors.white },
        pressed && styles.pressed,
      ]}
      onPress={onPress}
    >
      <QVIcon colorTheme={isActive ? 'accent' : 'gray'} name="IconHome" />
      <View style={styles.texts}>
        {parts.alias ? (
          <QVLabel colorTheme="gray" variant="small" weight="semibold">
            {parts.alias}
          </QVLabel>
        ) : null}
        <QVLabel colorTheme={isActive ? 'accent' : 'dark'} weight="medium">
          {address}
        </QVLabel>
        <QVLabel colorTheme="gray" variant="small">
          {getHomeDetails(parts)}
        </QVLabel>
      </View>
      <View style={[styles.ring, { borderColor: accent }]}>
        {isActive ? <View style={[styles.dot, { backgroundColor: accent }]} /> : null}
      </View>
    </Pressable>
  )
}

/** Which of the customer's addresses orders go to. */
export function AddressSelectionList({ navigation }: ScreenProps<'AddressSelectionList'>) {
  const dispatch = useAppDispatch()
  const { addresses, addressesError, addressesLoading, currentAddress, currentAddressLoading } =
    useAppSelector((state) => state.address)
  const refresh = useAddressRefresh()

  // The address state decides which row is active here, while the order state keeps its own copy
  // of the choice, so both must be told. The screen goes back without waiting for the first of
  // them.
  const choose = (premise: Premise) => {
    void dispatch(addressActions.updateCurrentAddress(premise))
    dispatch(orderActions.setCurrentAddress(premise))
    navigation.goBack()
  }
  // Whoever came here for an address has one when the new one is saved: both screens have done their work.
  const customNavigation = () => navigation.dispatch(StackActions.pop(2))

  // Waits for the current address too, since without it no row could be marked. During a pull to
  // refresh the list stays in place.
  if ((addressesLoading || currentAddressLoading) && !refresh.refreshing) return <LoadingRender />

  // An error shows only while the list is empty; addresses that are already there stay usable. The
  // ids are compared as strings, so that 7 and '7' count as the same address.
  return (
    <View style={[styles.screen, { backgroundColor: AppColors.white }]}>
      <FlatList
        {...refresh}
        data={addresses}
        ListEmptyComponent={
          addressesError ? <NoResults message={addressesError} onRefresh={refresh.onRefresh} /> : null
        }
        keyExtractor={({ premise_external_id: id }) => String(id)}
        renderItem={({ item }) => (
          <Row
            isActive={String(item.premise_external_id) === String(currentAddress.premise_external_id)}
            premise={item}
            onPress={() => choose(item)}
          />
        )}
      />
      <AddAddressBar onPress={() => navigation.navigate(ROUTES.AddressWorkflow, { customNavigation })} />
    </View>
  )
}

/**
 * The radii are half the sizes, which makes circles. Inside the ring's borders of 2 there are 16
 * left, so the centred dot of 10 has 3 free on each side.
 */
const styles = StyleSheet.create({
  screen: { flex: 1 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 16, minHeight: 64, padding: 16 },
  pressed: { opacity: 0.5 },
  texts: { flex: 1 },
  ring: {
    width: 20,
    height: 20,
    borderRadius: 10,
    borderWidth: 2,
    alignItems: 'center',
    justifyContent: 'center',
  },
  dot: { width: 10, height: 10, borderRadius: 5 },
})
