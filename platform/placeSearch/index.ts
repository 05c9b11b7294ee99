let apiKey: string | undefined

/** The search for places and their details works from here on, with the maps key of the backend's configuration. */
export function initializePlaceSearch(key: string): void {
  apiKey = key
}

export const getPlaceSearchKey = (): string | undefined => apiKey
