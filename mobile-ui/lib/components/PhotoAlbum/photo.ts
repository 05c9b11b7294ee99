export type AlbumPhoto = string | { uri: string }

/** A photo is known by its address. */
export const getAddress = (photo: AlbumPhoto) => (typeof photo === 'string' ? photo : photo.uri)

export const togglePhoto = (address: string, selected: readonly string[]) =>
  selected.includes(address) ? selected.filter((other) => other !== address) : [...selected, address]

const COLUMNS = 3

/** One empty tile keeps the last row in line. */
export const needsFiller = (tiles: number) => tiles % COLUMNS !== 0
