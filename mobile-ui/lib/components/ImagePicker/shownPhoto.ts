export type PhotoValue = { source?: string; fileName?: string; file?: Blob }
export type ImageValue = string | (PhotoValue & Record<string, unknown>) | null | undefined

type Names = { filePlaceholder?: string; unknownFilename?: string; urlKey?: string }

/** The photo that a value stands for, under the name to show; nothing without an address or a name. */
export function getShownPhoto(value: ImageValue, { filePlaceholder, unknownFilename, urlKey }: Names) {
  const record = value && typeof value === 'object' ? value : undefined
  const address = urlKey ? record?.[urlKey] : typeof value === 'string' ? value : undefined
  const source = record?.source || address
  const name = record?.fileName || unknownFilename || filePlaceholder
  return typeof source === 'string' && source && name ? { name, source } : undefined
}
