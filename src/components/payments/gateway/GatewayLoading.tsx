/*
 * Draws the waiting screen of a payment: icon, logo, optional advice and spinner. It holds no
 * state; the caller decides when it shows and for how long.
 */
import { Image, View } from 'react-native'

import { AssetRegistry } from '@app/components/AssetRegistry'
import { QVAsset } from '@app/components/QVAsset'
import { Loading, QVIcon, QVLabel } from '@kit'

/** What the customer sees on the way to the gateway's page. */
export function GatewayLoading({ advice, logo }: { advice?: string; logo?: string }) {
  // Without a logo name the bundled picture takes its place at the same 158 by 48, so the layout
  // stays put. An empty advice leaves out its label.
  return (
    <View
      accessibilityLiveRegion="polite"
      style={{ flex: 1, alignItems: 'center', justifyContent: 'center', gap: 24, padding: 32 }}
    >
      <QVIcon name="IconShieldLock" size={56} colorTheme="accent" area style={{ alignSelf: 'center' }} />
      {logo ? (
        <QVAsset name={logo} width={158} height={48} resizeMode="contain" />
      ) : (
        <Image
          source={AssetRegistry.Maintenance.logo}
          resizeMode="contain"
          style={{ width: 158, height: 48 }}
          accessibilityElementsHidden
        />
      )}
      {Boolean(advice) && (
        <QVLabel variant="subtitle1" style={{ textAlign: 'center' }}>
          {advice}
        </QVLabel>
      )}
      <Loading />
    </View>
  )
}
