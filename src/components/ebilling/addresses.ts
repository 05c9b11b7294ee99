/** The addresses to which digital bills go. Each function gives a new list, in the order of the old one. */

/** Changes the first copy of an address; the others stay. */
export function replaceAddress(addresses: readonly string[], old: string, address: string): string[] {
  const position = addresses.indexOf(old)
  return addresses.map((one, index) => (index === position ? address : one))
}

export function removeAddress(addresses: readonly string[], address: string): string[] {
  const position = addresses.indexOf(address)
  return addresses.filter((_, index) => index !== position)
}

export const addressTitle = (index: number) => `Email ${index + 1}`
