/** The gateway's own page, in the app; its address tells how the payment ended. */
import { useNavigation } from '@react-navigation/native'
import { useLayoutEffect } from 'react'
import { View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'

import { GatewayFrame } from '@app/components/payments/gateway/GatewayFrame'
import { useAccountRefresh } from '@app/components/payments/gateway/useAccountRefresh'
import { readPlainResult } from '@app/components/payments/gateway/result'
import { createRequestWatch } from '@app/components/payments/gateway/watch'
import { FAILED_PAYMENT_SURVEY, SUCCESSFULL_PAYMENT_SURVEY } from '@app/config/constants'
import { t } from '@app/i18n'
import type { AppNavigation, ScreenProps } from '@app/navigation/params'
import { useAppDispatch } from '@app/store/hooks'

/**
 * Adds this route to the app-wide param list by declaration merging, so that ScreenProps can type
 * route.params.
 */
declare module '@app/navigation/params' {
  interface RouteParams {
    /**
     * An address must be given, as the frame has nothing else to load; an omitted amount is passed
     * on as 0.
     */
    RipsaPaymentWebView: { url: string; amount?: number }
  }
}

/**
 * Built once, outside the component, with the same reader that the frame gets as readResult, so
 * the watch and the frame judge an address alike. Change the reader in both places or in neither.
 */
const watchPayment = createRequestWatch('Ripsa', readPlainResult)
const surveyData = {
  success: { name: SUCCESSFULL_PAYMENT_SURVEY },
  failure: { name: FAILED_PAYMENT_SURVEY },
}

export function RipsaPaymentWebView({ route }: ScreenProps<'RipsaPaymentWebView'>) {
  const { amount = 0, url } = route.params
  const navigation = useNavigation<AppNavigation>()
  const dispatch = useAppDispatch()
  const { bottom } = useSafeAreaInsets()
  useAccountRefresh()

  // Whoever doesn't want to pay there needs a way back in sight.
  useLayoutEffect(() => {
    // Set in a layout effect so that the header is there before the first paint.
    navigation.setOptions({ headerShown: true, title: t('App:PaymentWorkflow') })
  }, [navigation])

  // What dispatching the watch returns goes straight back to the frame as the answer to
  // shouldOpen. The address judged is the one the frame passes in, not the url the screen was
  // opened with.
  return (
    <View style={{ flex: 1, paddingBottom: bottom }}>
      <GatewayFrame
        advice={t('PaymentWorkflow:ripsaButtonSimplePaymentAdvice')}
        dataTestId="ripsaPayment.page"
        readResult={readPlainResult}
        shouldOpen={(address) => dispatch(watchPayment({ url: address }, { amount, navigation, surveyData }))}
        uri={url}
      />
    </View>
  )
}
