/*
 * Shows a gateway's page in a frame and watches the addresses it wants to open. An address that
 * tells a result isn't opened but closes the screen and calls the matching callback. The way of
 * opening the page and the reading of results come from `./page`, fed by the configured payment
 * method whose id the route names.
 */
import { useMemo, useRef } from 'react'
import { SafeAreaView } from 'react-native-safe-area-context'

import { GatewayFrame } from '@app/components/payments/gateway/GatewayFrame'
import { UtilityConfiguration } from '@app/config'
import { t } from '@app/i18n'
import type { ScreenProps } from '@app/navigation/params'
import type { GatewayPageData } from '@app/services/orderService'
import { useAppDispatch } from '@app/store/hooks'
import { actionCreators as snackbar } from '@app/store/snackbar/actions'

import { getSource, readResult } from './page'

/**
 * Merges this screen's parameters into the shared `RouteParams`, which is where
 * `ScreenProps<'PaymentFlow'>` gets its types.
 */
declare module '@app/navigation/params' {
  interface RouteParams {
    PaymentFlow: {
      gateway: string
      /** What the backend answered to begin with. */
      responseData: GatewayPageData
      /** Without them nothing is paid: a card or an account is stored. */
      options?: { successCallback?: () => void; failureCallback?: () => void }
    }
  }
}

/** The page of a gateway, where an order is paid or a card is stored. */
export function PaymentFlow({ navigation, route }: ScreenProps<'PaymentFlow'>) {
  const { gateway: id, options, responseData } = route.params
  const dispatch = useAppDispatch()
  const isOver = useRef(false)
  const gateway = UtilityConfiguration.orders.parameters.paymentMethods.find((one) => one.id === id)
  // Memoized so that a render doesn't build the page anew for the frame while the customer is
  // using it.
  const source = useMemo(() => getSource(gateway, responseData), [gateway, responseData])
  // Without configured keys no address tells a result, so every one is opened.
  const read = (url: string) => readResult(gateway?.flowKeys ?? {}, url)

  const shouldOpen = (url: string) => {
    const result = read(url)
    if (!result) return true
    // A page may ask for more than one result address; a second one must neither go back twice nor
    // call a callback again.
    if (isOver.current) return false
    isOver.current = true
    if (result === 'failure') dispatch(snackbar.displayError(t('FallbackCommonError:default')))
    // Goes back before the callback runs, so that whatever the callback opens or replaces isn't
    // undone by this step.
    navigation.goBack()
    if (result === 'success') options?.successCallback?.()
    else options?.failureCallback?.()
    return false
  }

  return (
    <SafeAreaView style={{ flex: 1 }}>
      <GatewayFrame {...source} isFree={!options} readResult={read} shouldOpen={shouldOpen} />
    </SafeAreaView>
  )
}
