/*
 * Lists past conversations page by page from the store and opens the chosen one in the agent chat.
 * The first page is requested on mount, and its answer marks the list as fresh. After that,
 * further pages are asked for by scrolling near the end, or by an effect while the list doesn't
 * fill the screen. A press on an unseen conversation opens it directly; a seen one is fetched
 * again first.
 */
import { useCallback, useEffect, useRef, useState } from 'react'
import { type NativeScrollEvent, ScrollView, StyleSheet } from 'react-native'
import { useStore } from 'react-redux'

import { writeDate } from '@app/components/calendarDates'
import { AppColors } from '@app/components/theme/colors'
import { t } from '@app/i18n'
import type { ScreenProps } from '@app/navigation/params'
import { ROUTES } from '@app/navigation/routes'
import { chatbotPageRoute, getConversationRequiredParams } from '@app/services/chatbotRoute'
import type { ChatConversation } from '@app/services/chatbotTypes'
import { chatbotActionCreators, HISTORY_PAGE_SIZE } from '@app/store/chatbot/actions'
import { INITIAL_PAGE } from '@app/store/chatbot/conversations'
import { useAppDispatch, useAppSelector } from '@app/store/hooks'
import { actionCreators as snackbar } from '@app/store/snackbar/actions'
import type { RootState } from '@app/store/types'
import { QVActionCard, QVLoading, QVStatusMessage } from '@kit'
import type { WebViewReference } from '@platform/webview'

/**
 * Shared by the first request and the later ones, so that every page is cut from the same list
 * with the same size.
 */
const LISTED = { onlyInactives: true, page_size: HISTORY_PAGE_SIZE }
const NEAR_THE_END = 20
const OPEN_ICON = [
  { id: 'open', isPrimary: true, Icon: 'IconChevronRight', variant: 'text', colorTheme: 'primary' },
]

function ConversationCard({
  conversation,
  onPress,
}: {
  conversation: ChatConversation
  onPress: () => void
}) {
  const { officerTakeDate, onboarding } = conversation.conversation ?? {}
  const date = writeDate(officerTakeDate)
  // With an order the card has the order title and the date below it. Without one the date itself
  // is the title, or '-' if there is no date.
  const isAboutOrder = onboarding?.ORDER_ID !== undefined
  return (
    <QVActionCard
      classNames={{ header: styles.cardHeader }}
      description={isAboutOrder ? date : undefined}
      descriptionProps={{ colorTheme: 'gray' }}
      headerActions={OPEN_ICON}
      mainAction={onPress}
      title={isAboutOrder ? t('VirtualAgent:conversationsHistoryCardTitle', onboarding) : (date ?? '-')}
    />
  )
}

/** The customer's past conversations with agents, to be read again. */
export function ConversationsHistory({ navigation }: ScreenProps<'ChatbotConversationsHistory'>) {
  const dispatch = useAppDispatch()
  // Gives the token at the moment of a press, without drawing the screen again whenever it
  // changes.
  const store = useStore<RootState>()
  const {
    conversationFromHistoryLoading: isReopening,
    conversationsHistory,
    conversationsHistoryError: error,
    conversationsHistoryLoading: isLoading,
  } = useAppSelector((state) => state.chatbot)
  const webviewRef = useRef<WebViewReference | null>(null)
  // Until the first page has come, the store may hold the list of an earlier visit.
  const [isFresh, setIsFresh] = useState(false)
  const [viewHeight, setViewHeight] = useState(0)
  const [contentHeight, setContentHeight] = useState(0)

  const { conversations = [], metadata } = conversationsHistory
  // After an error there counts as no next page. Otherwise the effect for short lists would repeat
  // the failed request as soon as loading ended.
  const nextPage = error ? undefined : metadata?.page_information?.next_page
  // Conversations that are still open are left out, and screens differ: a page can be too short to be scrolled.
  const isEmpty = conversations.length === 0
  // Before the first layout both heights are 0, and the check of viewHeight keeps that from
  // counting as short. The content grows to at least the height of the view, so equal heights mean
  // that there is nothing to scroll: 700 of 700 is short, 900 of 700 is not.
  const isShort = isEmpty || (viewHeight > 0 && contentHeight <= viewHeight)

  const begin = useCallback(() => {
    const onAnswer = () => setIsFresh(true)
    void dispatch(chatbotActionCreators.getConversationsHistory(INITIAL_PAGE, { ...LISTED, onAnswer }))
  }, [dispatch])
  useEffect(begin, [begin])

  // Scroll events and the effect below may both call this many times over. The guards let one
  // request run at a time, and none before the first page has answered.
  const goOn = useCallback(() => {
    if (!isFresh || isLoading || isReopening || !nextPage) return
    void dispatch(chatbotActionCreators.getConversationsHistory(nextPage, LISTED))
  }, [dispatch, isFresh, isLoading, isReopening, nextPage])
  // goOn gets a new identity when loading ends or the next page changes, which runs this again.
  // Short pages are thus followed by more until the list can be scrolled or no page is left.
  useEffect(() => {
    if (isShort) goOn()
  }, [goOn, isShort])

  const retry = () => {
    // Brings the loading state back and holds goOn until the first page has answered again.
    setIsFresh(false)
    begin()
  }

  const handleScroll = ({ contentOffset, contentSize, layoutMeasurement }: NativeScrollEvent) => {
    // In a view of 700 with content of 2000, the next page is asked for once the offset exceeds
    // 1280.
    if (layoutMeasurement.height + contentOffset.y > contentSize.height - NEAR_THE_END) goOn()
  }

  const tellFailure = () => dispatch(snackbar.displayError(t('VirtualAgent:conversationsHistoryErrorAlert')))

  // Also serves as onDone for a conversation that was fetched again. Without the required
  // parameters it shows the error and stays on this screen, leaving the conversation unmarked.
  const open = (conversation: ChatConversation) => {
    const params = getConversationRequiredParams(conversation)
    if (!params) {
      tellFailure()
      return
    }
    dispatch(chatbotActionCreators.setConversationAsSeen(conversation))
    // Parameters such as { id: '7' } give 'bot_disabled=true&id=7'.
    const query = `bot_disabled=true&${new URLSearchParams(params).toString()}`
    navigation.navigate(ROUTES.CustomerSupportAgentChat, {
      routeSuffix: chatbotPageRoute(store.getState().auth.accessToken, query),
      webviewRef,
      navigation,
    })
  }

  const handlePress = (conversation: ChatConversation) => {
    if (!conversation.seen) {
      open(conversation)
      return
    }
    // The token that opened it has been used up.
    const callbacks = { onDone: open, onFailure: tellFailure }
    void dispatch(
      chatbotActionCreators.getConversationFromHistory(conversation.key, conversation.page, callbacks),
    )
  }

  // An empty page with another to follow counts as loading, so the message for an empty list
  // doesn't flash up in between. An error clears nextPage, and so can be seen.
  return (
    <QVLoading loading={!isFresh || isReopening || (isEmpty && Boolean(nextPage))} style={styles.loading}>
      <ScrollView
        contentContainerStyle={styles.content}
        scrollEventThrottle={100}
        style={{ backgroundColor: AppColors.light01 }}
        onContentSizeChange={(_width, height) => setContentHeight(height)}
        onLayout={({ nativeEvent }) => setViewHeight(nativeEvent.layout.height)}
        onScroll={({ nativeEvent }) => handleScroll(nativeEvent)}
      >
        {error ? (
          <QVStatusMessage
            colorTheme="error"
            description={error}
            icon="IconX"
            primaryAction={retry}
            primaryActionText={t('Base:retry')}
            showBanner={false}
            title={t('VirtualAgent:conversationsHistoryErrorTitle')}
          />
        ) : null}
        {!error && isEmpty ? (
          <QVStatusMessage
            colorTheme="accent"
            description={t('VirtualAgent:conversationsHistoryEmptyListDescription')}
            icon="IconMessages"
            showBanner={false}
            title={t('VirtualAgent:conversationsHistoryEmptyListTitle')}
          />
        ) : null}
        {error
          ? null
          : conversations.map((conversation) => (
              <ConversationCard
                key={conversation.key}
                conversation={conversation}
                onPress={() => handlePress(conversation)}
              />
            ))}
      </ScrollView>
    </QVLoading>
  )
}

const styles = StyleSheet.create({
  loading: { flex: 1 },
  content: { flexGrow: 1, gap: 12, padding: 16, paddingBottom: 32 },
  cardHeader: { minHeight: 84 },
})
