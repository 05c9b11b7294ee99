/**
 * What the app and the chat's page tell each other. The page has a function that takes an event as JSON; its own
 * events arrive as messages of the web view.
 */
import type { RefObject } from 'react'

import type { ChatActivity } from '@app/services/chatbotTypes'
import type { WebViewReference } from '@platform/webview'

export type ChatContext = { client_number?: string; token?: string | null; url_path?: string }

type AppEvent =
  | { action: 'request close' | 'close chat'; postAction: 'exit' | 'stay' }
  | { action: 'closed view in app' }
  | { action: 'update context'; context?: ChatContext }
  | { action: 'set activities'; activities: readonly ChatActivity[] }
  | { action: 'set link handler'; handledUrls: readonly string[] }

export type PageEvent = { action?: unknown; activity?: ChatActivity; url?: unknown }

/** The web view of a chat. It holds none once the chat has been left; then nothing is told. */
export type ChatView = RefObject<WebViewReference | null> | null | undefined

/** The characters that are harmless in JSON and could still end the script that holds it. */
const inScript = (json: string) =>
  JSON.stringify(json).replace(
    /[<\u2028\u2029]/g,
    (character) => `\\u${character.charCodeAt(0).toString(16).padStart(4, '0')}`,
  )

export const scriptOf = (event: AppEvent) =>
  `BRNTchatbot.handleMobileAppEvent(${inScript(JSON.stringify(event))})`

const tell = (view: ChatView, event: AppEvent): void => view?.current?.runScript(scriptOf(event))

export const setExternalLinkHandler = (view: ChatView, handledUrls: readonly string[]) =>
  tell(view, { action: 'set link handler', handledUrls })
export const updateContext = (view: ChatView, context?: ChatContext) =>
  tell(view, { action: 'update context', context })
export const setActivities = (view: ChatView, activities: readonly ChatActivity[]) =>
  tell(view, { action: 'set activities', activities })
/** Ends the conversation; the page stays where it is. */
export const closeChat = (view: ChatView) => tell(view, { action: 'close chat', postAction: 'stay' })
/** The customer has gone back, and may return to the conversation. */
export const tellClosedView = (view: ChatView) => tell(view, { action: 'closed view in app' })

/** Anything but a JSON object is no event. */
export function readPageEvent(message: string): PageEvent {
  try {
    const event: unknown = JSON.parse(message)
    return typeof event === 'object' && event !== null ? event : {}
  } catch {
    return {}
  }
}

const originOf = (url: string) => /^https?:\/\/[^/?#\\]+/i.exec(url)?.[0].toLowerCase()

/** The page is given the customer's session, so nobody else may speak for it. */
export const isSameOrigin = (one: string, other: string): boolean => {
  const origin = originOf(one)
  return origin !== undefined && origin === originOf(other)
}
