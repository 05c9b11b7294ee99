import type { Question } from './types'

export type { Question } from './types'

/** The browser's dialog has buttons of its own. */
export const askToConfirm = async ({ message, title }: Question): Promise<boolean> =>
  window.confirm([title, message].filter(Boolean).join('\n\n'))
