import { useRef } from 'react'

import { CommonActions, useNavigation, useRoute } from '@react-navigation/native'
import { useStore } from 'react-redux'

import type { AppNavigation } from '@app/navigation/params'
import { ROUTES, type RouteName } from '@app/navigation/routes'
import { chatbotPageRoute } from '@app/services/chatbotRoute'
import type { RootState } from '@app/store/types'
import type { WebViewReference } from '@platform/webview'

/** What a screen needs to open the assistant's chat; leaving the chat leads to `exitRouteName`. */
export function useChatNavigation(exitRouteName: RouteName) {
  const navigation = useNavigation<AppNavigation>()
  const route = useRoute()
  const store = useStore<RootState>()
  const webviewRef = useRef<WebViewReference | null>(null)

  const handleExitChatView = () =>
    navigation.dispatch(CommonActions.navigate({ name: exitRouteName, pop: true }))

  // Built when the chat is opened, so that the page gets the account and the token of that moment.
  const getChatNavigationParams = () => {
    const { account, auth } = store.getState()
    return {
      name: ROUTES.CustomerSupportAgentChat,
      params: {
        routeSuffix: chatbotPageRoute(auth.accessToken),
        webviewRef,
        handleExitChatView,
        chatBotContext: {
          client_number: account.currentAccount?.client_number,
          token: auth.accessToken,
          url_path: route.name,
        },
      },
    }
  }

  return { navigation, getChatNavigationParams, webviewRef, handleExitChatView }
}
