/** A browser knows no inbox, only the application that writes mails. */
export const openMailbox = async (): Promise<void> => {
  window.open('mailto:', '_blank', 'noopener')
}
