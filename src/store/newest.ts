/** How many requests of a target have begun, and the newest one that counts as answered. */
type Course = { begun: number; answered: number }

const courses = new Map<string, Course>()

const courseOf = (target: string): Course => {
  const course = courses.get(target) ?? { begun: 0, answered: 0 }
  courses.set(target, course)
  return course
}

/**
 * Only the newest request of a target counts: an earlier one that answers late must not overwrite it.
 *
 *   const isNewest = beginRequest('bill/lastBill')
 *   const answer = await billService.getLastBill(clientNumber)
 *   if (!isNewest()) return
 *
 * One that asks again for the same thing, as a refresh does, `repeats`: an answer then counts until a later
 * request has been answered, or a slow backend would never be heard.
 *
 * What began before a sign-out needs no such check; the store keeps it out by itself.
 */
export function beginRequest(target: string, repeats = false): () => boolean {
  const course = courseOf(target)
  course.begun += 1
  const own = course.begun
  return () => {
    const counts = own >= course.answered && (repeats || own === course.begun)
    if (counts) course.answered = own
    return counts
  }
}

/** Makes running requests of a target outdated, where nothing new is asked (the account changed, the screen closed). */
export function abandonRequest(target: string): void {
  const course = courseOf(target)
  course.begun += 1
  course.answered = course.begun
}
