import type { ReactNode } from 'react'
import { Image, View } from 'react-native'

import { AssetRegistry } from '@app/components/AssetRegistry'
import { Loading, QVIcon, QVLabel } from '@kit'

type Props = { loading: boolean; advice?: string; children?: ReactNode }

/** What the customer sees until the gateway's page is ready. */
export function GatewayLoading({ loading, advice, children }: Props) {
  if (!loading) return <View style={{ flex: 1 }}>{children}</View>

  return (
    <View
      accessibilityLiveRegion="polite"
      style={{ flex: 1, alignItems: 'center', justifyContent: 'center', gap: 24, padding: 32 }}
    >
      <QVIcon name="IconShieldLock" size={56} colorTheme="accent" area />
      <Image
        source={AssetRegistry.Maintenance.logo}
        resizeMode="contain"
        style={{ width: 158, height: 48 }}
        accessibilityElementsHidden
      />
      {Boolean(advice) && (
        <QVLabel variant="subtitle1" style={{ textAlign: 'center' }}>
          {advice}
        </QVLabel>
      )}
      <Loading />
    </View>
  )
}
