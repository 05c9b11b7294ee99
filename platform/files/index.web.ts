/** In the browser a saved document is a download. */
import { getSavedAddress, keepSavedAddress } from './browserFiles'

export { readContent, toBase64, type Content } from './content'

export const DOWNLOAD_FOLDER = 'downloads'

export const requestDownloadPermission = async (): Promise<boolean> => true

export const fileExists = async (path: string): Promise<boolean> => !!getSavedAddress(path)

const TYPES: Record<string, string | undefined> = {
  docx: 'application/vnd.openxmlformats-officedocument.wordprocessingml.document',
  json: 'application/json',
  pdf: 'application/pdf',
  xlsx: 'application/vnd.openxmlformats-officedocument.spreadsheetml.sheet',
}

type SaveOptions = { type?: string; overwrite?: boolean }

export async function saveFile(path: string, base64: string, options: SaveOptions = {}): Promise<void> {
  // Checked first, so that a refused save starts no download.
  if (getSavedAddress(path) && !options.overwrite) throw new Error(`"${path}" already exists`)

  const name = path.slice(path.lastIndexOf('/') + 1)
  // The caller's type wins, else the ending decides: "bill.pdf" gives "application/pdf". An ending
  // that the table lacks leaves the type undefined.
  const type = options.type ?? TYPES[name.slice(name.lastIndexOf('.') + 1)]
  // atob gives one character for each byte, so the character codes are the bytes themselves.
  // Encoding the string as UTF-8 would turn each byte above 127 into two.
  const bytes = Uint8Array.from(atob(base64), (character) => character.charCodeAt(0))
  const address = URL.createObjectURL(new Blob([bytes], { type }))
  // Remembered under the full path, which is what fileExists and the next save look up.
  keepSavedAddress(path, address)

  const link = document.createElement('a')
  link.href = address
  link.download = name
  link.click()
}
