/*
 * Fills the orders list when there is nothing to put in it, either because the customer has no
 * address yet or because no order is on its way. Both views are the same message component with
 * shared text styles, and only the one for a missing address offers a way on.
 */
import { NoResults } from '@app/components/NoResults'
import { QVAsset } from '@app/components/QVAsset'
import { AssetRegistry } from '@app/components/AssetRegistry'
import { t } from '@app/i18n'
import { navigationRef } from '@app/navigation/navigationRef'
import { ROUTES } from '@app/navigation/routes'
import { trackNewAddress } from '@app/store/address/actions'
import { useAppDispatch } from '@app/store/hooks'
import { QVButton } from '@kit'

/**
 * `as const` keeps the literal types, which a plain object would widen to `string`.
 */
const TITLE = { variant: 'subtitle1', weight: 'semibold' } as const
const SUBTITLE = { colorTheme: 'gray' } as const

/** Without an address nothing can be ordered. */
export function NoAddress() {
  const dispatch = useAppDispatch()
  // Tracks the tap, then opens the address workflow with a nested route, Orders inside Home, as
  // the place to go back to.
  const add = () => {
    dispatch(trackNewAddress())
    const goBackRoute = { name: ROUTES.Home, params: { screen: ROUTES.Orders } }
    navigationRef.navigate(ROUTES.AddressWorkflow, { goBackRoute })
  }
  return (
    <NoResults
      image={AssetRegistry.WithoutData.noAddresses}
      message={t('Orders:messageNoAddresses')}
      messageProps={TITLE}
      style={FILL}
      subtitle={t('Orders:messageNoAddressesSubtitle')}
      subtitleProps={SUBTITLE}
    >
      <QVButton colorTheme="primary" size="large" onPress={add}>
        {t('Orders:newAddress')}
      </QVButton>
    </NoResults>
  )
}

export const NoOrders = () => (
  <NoResults
    CustomImage={<QVAsset height={160} name="asset-WithoutData-noOrders" resizeMode="contain" width={200} />}
    message={t('Orders:messageNoOrders')}
    messageProps={TITLE}
    style={FILL}
    subtitle={t('Orders:messageNoOrdersSubtitle')}
    subtitleProps={SUBTITLE}
  />
)

/**
 * May stand below the components that use it, since they read it only when they render, after the
 * module has been evaluated.
 */
const FILL = { flex: 1 }
