import { useContext, useEffect, useEffectEvent } from 'react'

import { NavigationContext } from '@react-navigation/native'

import { onBackPress } from '@platform/backButton'

/** Hands presses of the hardware back button to `goBack` while the component's own screen is in front. */
export function useBackPress(goBack?: () => void): void {
  const navigation = useContext(NavigationContext)

  const handlePress = useEffectEvent(() => {
    // A covered screen stays mounted, and its task must not step back behind the one in front.
    if (!goBack || navigation?.isFocused() === false) return false
    goBack()
    return true
  })

  useEffect(() => onBackPress(() => handlePress()), [])
}
