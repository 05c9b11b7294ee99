/*
 * Draws a provider's logo in a square, 24 by default, where `contain` keeps the picture's
 * proportions.
 */
import { QVAsset } from '@app/components/QVAsset'
import { AppColors } from '@app/components/theme/colors'

import type { Provider } from './providers'

export function ProviderLogo({ provider, size = 24 }: { provider: Provider; size?: number }) {
  return (
    <QVAsset
      colorTheme="accent"
      fill={AppColors.black}
      height={size}
      name={provider.logo}
      resizeMode="contain"
      width={size}
    />
  )
}
