/** Content of files in memory; the same on all platforms. */

/** React Native keeps the facts about a content in a record of its own. */
export type Content = Blob & { data?: { name?: string; size?: number; type?: string }; name?: string }

/** Reads a file of the device or a web address. Nothing when the platform gives no content. */
export function readContent(uri: string): Promise<Content | undefined> {
  return new Promise((resolve, reject) => {
    const request = new XMLHttpRequest()
    request.onload = () => resolve(request.response ?? undefined)
    request.onerror = () => reject(new Error(`"${uri}" can't be read`))
    request.responseType = 'blob'
    request.open('GET', uri, true)
    request.send()
  })
}

const DATA_ADDRESS = /^data:.*?;base64,/

export function toBase64(content: Blob): Promise<string> {
  return new Promise((resolve, reject) => {
    const reader = new FileReader()
    reader.onload = () => resolve(String(reader.result).replace(DATA_ADDRESS, ''))
    reader.onerror = () => reject(new Error("The content can't be read"))
    reader.readAsDataURL(content)
  })
}
