import { useMemo } from 'react'

import { getFocusedRouteNameFromRoute, useRoute } from '@react-navigation/native'

import { AppColors } from '@app/components/theme/colors'
import { findTopbarConfig, VARIANT_TOPBAR } from '@app/navigation/TopBar/topbarRoutes'

/** The gradient's colours are there only over a pictured bar, and only some user types have them. */
type GradientColors = {
  startColor: string | false | undefined
  endColor: string | false | undefined
  solidColor: string
}

/** The colours of the top bar over the current route, for a screen that goes on where the bar ends. */
export function useTopbarColorsForGradient(): GradientColors {
  const route = useRoute()

  return useMemo(() => {
    const { topbarOptions } = findTopbarConfig(getFocusedRouteNameFromRoute(route) ?? route.name)
    const pictured = topbarOptions?.variant === VARIANT_TOPBAR.IMAGE

    return {
      startColor: pictured && AppColors.topBarStart,
      endColor: pictured && AppColors.topBarEnd,
      solidColor: topbarOptions?.colorTheme === 'light' ? AppColors.light01 : AppColors.actionNeutral05,
    }
  }, [route])
}
