import { createActions } from '../slices'

export const actions = createActions('@@LINKS', [], ['POP_LINK', 'PUSH_LINK', 'SET_SESSION_LOADED'])

export type Link = { url: string }

export type LinksState = {
  /** Addresses that the system handed to the app and that wait to be dealt with, oldest first. */
  links: Link[]
  /** Whether a signed-in user's session has loaded; only the sign-out takes it back. */
  sessionLoaded: boolean
}
