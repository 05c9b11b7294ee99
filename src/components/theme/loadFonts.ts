/** The fonts are installed with the Android app, so there is nothing to wait for. */
export const loadFonts = (): Promise<void> => Promise.resolve()
