import { useContext, useEffect, useRef } from 'react'

import { NavigationContext } from '@react-navigation/native'

import { onBackPress } from '@platform/backButton'

/** Hands presses of the hardware back button to `goBack` while the component's own screen is in front. */
export function useBackPress(goBack?: () => void): void {
  const navigation = useContext(NavigationContext)
  const latest = useRef({ goBack, navigation })
  latest.current = { goBack, navigation }

  useEffect(
    () =>
      onBackPress(() => {
        const { goBack: handle, navigation: screen } = latest.current
        // A covered screen stays mounted, and its task must not step back behind the one in front.
        if (!handle || screen?.isFocused() === false) return false
        handle()
        return true
      }),
    [],
  )
}
