import { useMemo } from 'react'

import { getFocusedRouteNameFromRoute, useRoute } from '@react-navigation/native'

import { AppColors } from '@app/components/theme/colors'

type GradientColors = { startColor: string | false; endColor: string | false; solidColor: string }

// The table holds the components of the top bar, some of which use these hooks themselves.
const topBar = (): typeof import('@app/navigation/TopBar') => require('@app/navigation/TopBar')

/** The colours of the top bar over the current route, for a screen that goes on where the bar ends. */
export function useTopbarColorsForGradient(): GradientColors {
  const route = useRoute()

  return useMemo(() => {
    const { topbarRoutesConfig, VARIANT_TOPBAR } = topBar()
    const name = getFocusedRouteNameFromRoute(route) ?? route.name
    const { topbarOptions } = { ...topbarRoutesConfig.default, ...topbarRoutesConfig[name] }
    const pictured = topbarOptions?.variant === VARIANT_TOPBAR.IMAGE

    return {
      startColor: pictured && AppColors.topBarStart,
      endColor: pictured && AppColors.topBarEnd,
      solidColor: topbarOptions?.colorTheme === 'light' ? AppColors.light01 : AppColors.actionNeutral05,
    }
  }, [route])
}
