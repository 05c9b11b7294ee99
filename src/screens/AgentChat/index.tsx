/*
 * Shows the chat's page in a web view and answers what the page reports. Once the page says it is
 * ready, it is told the handled links, then the context, then the stored conversation if that is
 * recent enough. From then on the page sends its activities to be saved in the store, from which a
 * later visit resumes. Messages and page loads are both held against the origin of the chat's
 * address, and the opener may speak to the same page through the ref it passes in.
 */
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { SafeAreaView } from 'react-native-safe-area-context'
import { useStore } from 'react-redux'

import { openUrl } from '@app/components/links/safety'
import { getLinkHandler, WEB_HANDLED_URLS } from '@app/components/links/webRoutes'
import { AppColors } from '@app/components/theme/colors'
import { buildKeys } from '@app/config/buildKeys'
import { t } from '@app/i18n'
import { goToDashboardWithCleanStack } from '@app/navigation/cleanStack'
import type { AnyNavigation, ScreenProps } from '@app/navigation/params'
import type { ChatActivity } from '@app/services/chatbotTypes'
import { chatbotActionCreators } from '@app/store/chatbot/actions'
import { useAppDispatch } from '@app/store/hooks'
import { actionCreators as snackbar } from '@app/store/snackbar/actions'
import type { RootState } from '@app/store/types'
import { QVLoading } from '@kit'
import { WebView } from '@platform/webview'

import {
  type ChatContext,
  type ChatView,
  isSameOrigin,
  readPageEvent,
  setActivities,
  setExternalLinkHandler,
  updateContext,
} from './bridge'
import { shouldSendActivities } from './retention'

/**
 * Merges this route into the shared `RouteParams`, so that `ScreenProps` knows its parameters.
 */
declare module '@app/navigation/params' {
  interface RouteParams {
    /** `routeSuffix` and `chatBotContext` hold the access token: keep them out of logs and storage. */
    CustomerSupportAgentChat:
      | {
          /** What follows the chat's address; without it the chat's own start page opens. */
          routeSuffix?: string
          /** The opener's, who can speak to the page through it. */
          webviewRef?: ChatView
          chatBotContext?: ChatContext
          /** What leaving the chat from its page does. */
          handleExitChatView?: () => void
          /** Runs before the header's arrow goes back. */
          eventOnArrowFunction?: () => void
          navigation?: AnyNavigation
          title?: string
        }
      | undefined
  }
}

/** The page would grow with every touch of a text field. */
const BLOCK_ZOOM = `(() => {
  const meta = document.createElement('meta')
  meta.name = 'viewport'
  meta.content = 'width=device-width, initial-scale=1, maximum-scale=1, user-scalable=0'
  document.head.append(meta)
})()`

/** The conversation with the assistant or an agent, on a page of its own. */
export function AgentChat({ navigation, route }: ScreenProps<'CustomerSupportAgentChat'>) {
  // The route may be opened without parameters. Then there is no ref either, and what the screen
  // tells the page goes nowhere.
  const { chatBotContext, handleExitChatView, routeSuffix = '', webviewRef } = route.params ?? {}
  // The origin of this address decides whose messages count and which links open inside.
  const address = `${buildKeys.REACT_APP_CHATBOT_URL ?? ''}${routeSuffix}`
  // The store is read when a message arrives, not through a selector: the handler sees the newest
  // activities, and saving one doesn't draw the web view again.
  const store = useStore<RootState>()
  const dispatch = useAppDispatch()
  const [loading, setLoading] = useState(true)

  // Must wait for the page's own ready event, because the scripts call a function that the page
  // defines. Activities too old to go on are cleared from the store, so that the new chat isn't
  // appended to them; an empty list needs neither.
  const handleReady = (activities: readonly ChatActivity[]) => {
    setExternalLinkHandler(webviewRef, WEB_HANDLED_URLS)
    updateContext(webviewRef, chatBotContext)
    if (shouldSendActivities(activities)) setActivities(webviewRef, activities)
    else if (activities.length > 0) dispatch(chatbotActionCreators.clearActivities())
  }

  const handleMessage = (message: string, from: string) => {
    // Comes before the message is even parsed. Whatever another origin sends could otherwise write
    // to the stored chat or close the view.
    if (!isSameOrigin(from, address)) return
    const { action, activity, url } = readPageEvent(message)
    // Taken before the switch: it is the state from before this message.
    const { activities } = store.getState().chatbot
    switch (action) {
      case 'exit chat':
        handleExitChatView?.()
        break
      case 'BRNTchatbotReady':
        handleReady(activities)
        break
      case 'BRNTchatbotSaveActivity': {
        // A page that starts again greets again. If a greeting is stored already the second one is
        // dropped, while other activities are saved as they come.
        const isSecondWelcome =
          activity?.isWelcomeMessage && activities.some(({ isWelcomeMessage }) => isWelcomeMessage)
        if (activity && !isSecondWelcome) dispatch(chatbotActionCreators.saveActivity(activity))
        break
      }
      case 'BRNTchatbotClearActivities':
        dispatch(chatbotActionCreators.clearActivities())
        break
      case 'BRNTchatbotLinkHandler':
        // `url` is untyped input from the page, hence the conversion. A link without a handler
        // does nothing.
        getLinkHandler(String(url))?.()
        break
    }
  }

  /** Only the chat's own pages open here; a link to anywhere else opens outside the app. */
  const handleAddress = (url: string) => {
    // A blank page may load, yet it can't speak for the chat: `isSameOrigin` refuses it in
    // `handleMessage`.
    if (url === 'about:blank' || isSameOrigin(url, address)) return true
    openUrl(url)
    return false
  }

  // The message goes to the snackbar, outside this screen, as the screen itself is left at once.
  // With nothing to go back to, for instance when the chat is the first screen, the dashboard
  // takes its place.
  const handleError = () => {
    dispatch(snackbar.displayError(t('CustomerSupportAgentChat:webviewError')))
    if (navigation.canGoBack()) navigation.goBack()
    else goToDashboardWithCleanStack(navigation, { params: { forceNotShowAccountList: true } })
  }

  return (
    <SafeAreaView edges={['bottom']} style={styles.screen}>
      <WebView
        isLive
        ref={webviewRef ?? undefined}
        source={{ uri: address }}
        script={BLOCK_ZOOM}
        shouldOpen={handleAddress}
        style={styles.screen}
        onError={handleError}
        onLoad={() => setLoading(false)}
        onLoadStart={() => setLoading(true)}
        onMessage={handleMessage}
        onNewWindow={openUrl}
      />
      {loading ? (
        <View style={[StyleSheet.absoluteFill, { backgroundColor: AppColors.light01 }]}>
          <QVLoading loading />
        </View>
      ) : null}
    </SafeAreaView>
  )
}

const styles = StyleSheet.create({ screen: { flex: 1 } })
