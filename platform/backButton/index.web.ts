const handlers: (() => boolean)[] = []

/** A dialog closes itself, and what lies below it must not hear of that press. */
const isBehindDialog = () => document.querySelector('[role="dialog"][aria-modal="true"]') !== null

const ask = (event: KeyboardEvent) => {
  if (event.key === 'Escape' && !isBehindDialog()) handlers.toReversed().some((handler) => handler())
}

/** In a browser the Escape key stands in for the hardware back button. */
export function onBackPress(handler: () => boolean): () => void {
  if (handlers.length === 0) document.addEventListener('keydown', ask)
  // Wrapped, so that a function subscribed twice is two subscriptions.
  const entry = () => handler()
  handlers.push(entry)
  return () => {
    const index = handlers.indexOf(entry)
    if (index >= 0) handlers.splice(index, 1)
    if (handlers.length === 0) document.removeEventListener('keydown', ask)
  }
}
