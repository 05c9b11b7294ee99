import * as StoreReview from 'expo-store-review'

/** Whether the device can show the store's rating prompt at all. */
export const isReviewAvailable = (): Promise<boolean> => StoreReview.isAvailableAsync()

/** Whether the store offers the prompt for this app. */
export const hasReviewAction = (): Promise<boolean> => StoreReview.hasAction()

/** Asks the store to show its prompt. The store decides whether the customer sees it. */
export const requestReview = (): Promise<void> => StoreReview.requestReview()
