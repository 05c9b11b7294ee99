/** The assistant: past conversations, its page, and the agents' service. */
import { chatPage, type PastMessage } from './chatPage'
import { ApiError, definePart, raw, type Routes } from './core'
import { usersPart } from './users'

type Conversation = {
  key: string
  order: number
  active: boolean
  takenAt: string
  messages: PastMessage[]
}

/**
 * The index counts back from the newest: 0 gives conversacion-14 with order 1214, the only active
 * one, and 13 gives conversacion-1 with order 1201. The moments go back in steps of 9, from -3 to
 * -120.
 */
const chatbotPart = definePart('chatbot', ({ calendar }) => ({
  /** The newest first. */
  conversations: Array.from({ length: 14 }, (_, index): Conversation => ({
    key: `conversacion-${14 - index}`,
    order: 1214 - index,
    active: index === 0,
    takenAt: calendar.moment(-3 - index * 9),
    messages: [
      { author: 'customer', text: 'Hola, quería saber cuándo llega mi pedido.' },
      { author: 'agent', text: `El pedido ${1214 - index} llega mañana por la mañana.` },
    ],
  })),
  whatsappMessages: [] as unknown[],
}))

export function chatbot({ on, state, app }: Routes) {
  const data = () => state.get(chatbotPart)
  // Links each token given out with the history to the conversation it opens. The history route
  // fills it and the page route empties it.
  const tokens = new Map<string, Conversation>()

  on(
    'GET',
    '/api/v1/users/conversation_history',
    { job: true, query: { onboarding: 'record', order: 'list', page: 'int', page_size: 'int' } },
    ({ query, userId }) => {
      // Only the first entry of the record counts. An empty record leaves name undefined, which
      // matches no conversation.
      const [[name, value] = []] = Object.entries(query.onboarding)
      const user = state.get(usersPart).users.find(({ id }) => id === userId)
      const isOwner = name === 'DOCNUMBER' && value === user?.document_number
      // An order number selects its own conversation, compared as text because order is a number.
      // A document number selects all of them or none, depending on whether it is the user's own.
      const all = data().conversations.filter(({ order }) =>
        name === 'ORDER_ID' ? String(order) === value : isOwner,
      )
      // Pages count from 1. With 14 conversations and a size of 5, page 3 ends at 15, so it holds
      // the last 4, and as 15 isn't below 14 no next_page is given.
      const end = query.page * query.page_size
      const page = all.slice(end - query.page_size, end)
      return {
        conversations: page.map(({ active, key, order, takenAt }) => ({
          key,
          conversation: { status: { active }, officerTakeDate: takenAt, onboarding: { ORDER_ID: order } },
        })),
        tokens_conversation: page.map((conversation) => {
          // Every listing gives out new tokens, so a conversation can be opened again after the
          // history is loaded again.
          const socketAccessToken = `chat-${state.nextId()}`
          tokens.set(socketAccessToken, conversation)
          return { conversationKey: conversation.key, socketAccessToken }
        }),
        metadata: { page_information: end < all.length ? { next_page: query.page + 1 } : {} },
      }
    },
  )

  type Query = Partial<Record<'access_token' | 'socket_access_token' | 'conversation_key', string>>
  app.get<{ Querystring: Query }>('/peers/chat/chatbot/index.html', ({ query }, reply) => {
    if (!state.sessions.has(query.access_token ?? '')) return reply.code(401).send()
    // Without a conversation key this is the live chat, which needs only the session.
    if (!query.conversation_key) return raw(reply, 'text/html; charset=utf-8', chatPage())
    // A token takes up its conversation once.
    const conversation = tokens.get(query.socket_access_token ?? '')
    // Removed before the keys are compared, so a token sent with the wrong key is used up as well.
    tokens.delete(query.socket_access_token ?? '')
    // An unknown or used token leaves conversation undefined, which can't equal the key, as that
    // is known not to be empty here.
    if (conversation?.key !== query.conversation_key) return reply.code(401).send()
    return raw(reply, 'text/html; charset=utf-8', chatPage(conversation.messages))
  })
  app.get('/peers/chat', (_request, reply) => raw(reply, 'text/html; charset=utf-8', chatPage()))

  // Takes the mobile channel and a utility id, and refuses a request that carries an authorization
  // header. The body is kept just as it came.
  app.post('/peers/agent/whatsapp/message/transaction', ({ body, headers }) => {
    if (headers.channel !== 'mobile' || !headers['utility-id'] || headers.authorization) {
      throw new ApiError(400, 'invalid_param', 'Los encabezados no son los del servicio de agentes.')
    }
    data().whatsappMessages.push(body)
    return {}
  })
}
