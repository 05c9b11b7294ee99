/*
 * Builds a sign-in client that opens a pop-up page and waits for the message it posts back. A
 * message, or the closing of the page, settles the promise.
 */
import type { Credentials, SignInClient } from './types'

type Answer = { provider: string; outcome: 'success' | 'cancel' | 'failure' } & Partial<Credentials>

const isAnswer = (data: unknown, provider: string): data is Answer =>
  typeof data === 'object' && data !== null && Reflect.get(data, 'provider') === provider

/** Browsers sign in at a page of the local backend, which answers as the provider's own page would. */
export const standIn = (provider: string): SignInClient => ({
  isConfigured: () => true,

  signIn: () =>
    new Promise((resolve, reject) => {
      const page = window.open(`/peers/sign-in/${provider}`, `sign-in-${provider}`, 'width=412,height=640')
      if (!page) {
        reject(new Error('The browser blocked the sign-in page'))
        return
      }

      // Ends the wait: the listener and the timer go first, so that neither fires again for this
      // attempt. Both are declared further down, but exist by the time a callback gets here.
      const finish = (end: () => void) => {
        window.removeEventListener('message', receive)
        clearInterval(watch)
        page.close()
        end()
      }
      const receive = ({ origin, data }: MessageEvent<unknown>) => {
        // Other messages are passed over and the wait goes on, such as one for 'google' while
        // 'apple' is awaited.
        if (origin !== window.location.origin || !isAnswer(data, provider)) return
        // A success without a token falls through to the rejection below.
        if (data.outcome === 'success' && data.token) {
          const { token, profile } = data
          finish(() => resolve({ token, profile }))
        } else if (data.outcome === 'cancel') finish(() => resolve(null))
        else finish(() => reject(new Error(`${provider} refused the sign-in`)))
      }
      // Closing the page is how most people say no.
      const watch = setInterval(() => page.closed && finish(() => resolve(null)), 300)
      window.addEventListener('message', receive)
    }),

  signOut: async () => {},
})
