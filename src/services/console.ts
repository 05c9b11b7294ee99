/** Notes for whoever runs the app from a computer. Nothing that identifies a customer belongs here. */
export function writeToConsole(message: string, failure?: unknown): void {
  // oxlint-disable-next-line no-console
  console.warn(message, ...(failure === undefined ? [] : [failure]))
}
