/** A browser has no store to review the app in. */
export const isReviewAvailable = async () => false
export const hasReviewAction = async () => false
export const requestReview = async () => {}
