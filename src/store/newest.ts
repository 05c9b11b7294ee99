const newest = new Map<string, symbol>()

/**
 * Only the newest request of a target counts: an earlier one that answers late must not overwrite it.
 *
 *   const isNewest = beginRequest('bill/lastBill')
 *   const answer = await billService.getLastBill(clientNumber)
 *   if (!isNewest()) return
 *
 * What began before a sign-out needs no such check; the store keeps it out by itself.
 */
export function beginRequest(target: string): () => boolean {
  const request = Symbol(target)
  newest.set(target, request)
  return () => newest.get(target) === request
}

/** Makes running requests of a target outdated, where nothing new is asked (the account changed, the screen closed). */
export function abandonRequest(target: string): void {
  newest.delete(target)
}
