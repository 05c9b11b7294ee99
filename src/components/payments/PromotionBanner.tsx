import { View } from 'react-native'

import { QVAsset } from '@app/components/QVAsset'
import { UtilityConfiguration } from '@app/config'
import { useAppSelector } from '@app/store/hooks'

type Props = { place: 'amountBanner' | 'cardFormBanner' | 'methodTypeBanner'; hidden?: boolean }

/** Without a list of the rates that a promotion leaves out, nobody knows who may be promised it. */
export const showBanner = (rate: string | undefined, excludedRates?: readonly string[], hidden = false) =>
  !hidden && excludedRates !== undefined && !excludedRates.includes(rate ?? '')

/** The tenant's picture of a payment promotion, for the accounts that it is for. */
export function PromotionBanner({ hidden, place }: Props) {
  const rate = useAppSelector((state) => state.account.currentAccount?.rate)
  const promotions = useAppSelector((state) => state.utility.configuration.promotions)
  const { paymentBanners } = UtilityConfiguration
  const getPicture = paymentBanners[place]
  if (!getPicture || !showBanner(rate, promotions?.excluded_rates, hidden)) return null

  const isOn = promotions?.enabled_payment_promo === true
  const aspectRatio = paymentBanners[`${place}Ratio`]?.(isOn)
  return (
    <View style={{ aspectRatio, borderRadius: 5, overflow: 'hidden', width: '100%' }}>
      <QVAsset name={getPicture(isOn)} style={{ height: '100%', width: '100%' }} />
    </View>
  )
}
