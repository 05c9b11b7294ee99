/*
 * Reads the store once and sends a hide action only for the dialogs that are visible.
 */
import { store } from '@app/store'
import { actionCreators as statusModal } from '@app/store/alert/actions'
import { actionCreators as alertModal } from '@app/store/alertModal/actions'
import { actionCreators as news } from '@app/store/news/actions'

/** Puts away the dialogs that stand over every screen. */
export const closeDialogs = (): void => {
  // Two slices get new names here, as their own would shadow the imported action creators.
  const { alert, alertModal: message, news: shownNews } = store.getState()
  if (alert.visible) store.dispatch(statusModal.hide())
  if (message.visible) store.dispatch(alertModal.hide())
  if (shownNews.newsVisible) store.dispatch(news.closeNews())
}
