/*
 * Loads the customer's addresses on mount and shows them as cards, with a bar to add another.
 * Adding and editing both lead to the address workflow, which is told to come back here; editing
 * also brings the values to begin with. Loading, error and addresses are read from the store, and
 * pulling the list down refreshes them through useAddressRefresh.
 */
import { useEffect } from 'react'
import { FlatList, StyleSheet, View } from 'react-native'

import { AddAddressBar } from '@app/components/addresses/AddAddressBar'
import { useAddressRefresh } from '@app/components/addresses/useAddressRefresh'
import { LoadingRender } from '@app/components/LoadableWrapper'
import { NoResults } from '@app/components/NoResults'
import { AppColors } from '@app/components/theme/colors'
import { t } from '@app/i18n'
import type { ScreenProps } from '@app/navigation/params'
import { ROUTES } from '@app/navigation/routes'
import type { Premise } from '@app/services/addressService'
import { actionCreators as addressActions } from '@app/store/address/actions'
import { useAppDispatch, useAppSelector } from '@app/store/hooks'
import { QVLabel } from '@kit'

import { PremiseCard } from './PremiseCard'

/**
 * Given to the workflow for adding and for editing alike, so both name the same screen to return
 * to.
 */
const goBackRoute = { name: ROUTES.AddressList }

/** What the address workflow begins with when an address is changed. */
export const getAddressFormValues = ({ address, complete_address: parts }: Premise) => ({
  address,
  reference: parts.reference,
  alias: parts.alias,
  street: parts.street,
  street_number: parts.street_number,
  home: parts.home,
  floor: parts.floor,
})

/** Where the customer's orders can be delivered. */
export function AddressList({ navigation }: ScreenProps<'AddressList'>) {
  const dispatch = useAppDispatch()
  const { addresses, addressesError, addressesLoading } = useAppSelector((state) => state.address)
  const refresh = useAddressRefresh()

  const load = () => void dispatch(addressActions.getAddresses())
  useEffect(() => {
    void dispatch(addressActions.getAddresses())
  }, [dispatch])

  const add = () => navigation.navigate(ROUTES.AddressWorkflow, { goBackRoute })
  // The premise is also made the current address in the store, and the workflow opens without
  // waiting for that.
  const edit = (premise: Premise) => {
    const params = { formValues: getAddressFormValues(premise), goBackRoute, isEdit: true }
    void dispatch(addressActions.updateCurrentAddress(premise))
    navigation.navigate(ROUTES.AddressWorkflow, params)
  }

  // A pull to refresh keeps the list on the screen with its own indicator; the full loader would
  // unmount the list in the middle of the gesture.
  if (addressesLoading && !refresh.refreshing) return <LoadingRender />
  // An error wins over addresses that are already loaded. Retrying is offered for an error and not
  // for an empty result.
  if (addressesError || addresses.length === 0) {
    return (
      <NoResults
        message={addressesError ?? t('WithoutData:noData')}
        style={styles.screen}
        onRefresh={addressesError ? load : undefined}
      />
    )
  }

  // The last address can't be deleted: with two, both cards allow it, and once one is gone the
  // remaining card has its button disabled.
  return (
    <View style={[styles.screen, { backgroundColor: AppColors.background.appBackgroundColor }]}>
      <FlatList
        {...refresh}
        contentContainerStyle={styles.list}
        data={addresses}
        keyExtractor={({ premise_external_id: id }) => String(id)}
        ListHeaderComponent={
          <QVLabel variant="title3" weight="medium">
            {t('AddressList:addressListTitle')}
          </QVLabel>
        }
        renderItem={({ item }) => (
          <PremiseCard canDelete={addresses.length > 1} premise={item} onEdit={() => edit(item)} />
        )}
      />
      <AddAddressBar onPress={add} />
    </View>
  )
}

const styles = StyleSheet.create({ screen: { flex: 1 }, list: { gap: 16, padding: 16 } })
