/** The screen that asks for something, to leave it when there is nothing to show. */
export type AskingScreen = { goBack: () => void; isFocused?: () => boolean }

/** A request can take a minute; whoever has left the screen meanwhile stays where they are. */
export function leaveScreen(screen?: AskingScreen): void {
  if (screen && screen.isFocused?.() !== false) screen.goBack()
}
