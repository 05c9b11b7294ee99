/*
 * Returns a function for a press that records the click, runs the caller's `onOpen` and then
 * navigates to the chat.
 */
import { useChatNavigation } from '@app/components/hooks'
import type { RouteName } from '@app/navigation/routes'
import {
  analyticsEvents,
  eventMultitracking,
  generateDataForOrvelEvent,
  MIXPANEL,
  mixpanelDynamicData,
  ORVEL,
} from '@app/services/analytics'

/** Opens the assistant's chat; leaving it leads to `exitRouteName`. */
export function useAssistant(exitRouteName: RouteName, onOpen?: () => void) {
  const { getChatNavigationParams, navigation } = useChatNavigation(exitRouteName)
  return () => {
    eventMultitracking(analyticsEvents.CLICK_EN_BOTON_PEMO, {
      [MIXPANEL]: mixpanelDynamicData(),
      [ORVEL]: generateDataForOrvelEvent(null, null, null),
    })
    onOpen?.()
    // Worked out at each press and after `onOpen`, not while rendering, so the parameters are as
    // fresh as the press itself.
    const { name, params } = getChatNavigationParams()
    navigation.navigate(name, params)
  }
}
