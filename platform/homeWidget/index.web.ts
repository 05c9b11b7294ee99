/** A browser has no home screen. */
export const reloadHomeWidget = (): void => {}
