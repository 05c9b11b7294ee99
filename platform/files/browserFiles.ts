/** What was saved since the page was opened: the browser shows no folder to the app. */
const addresses = new Map<string, string>()

export const getSavedAddress = (path: string) => addresses.get(path)
export const keepSavedAddress = (path: string, address: string) => addresses.set(path, address)
