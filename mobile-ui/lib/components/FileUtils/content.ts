import { readContent, type Content } from '@platform/files'
import { encodeAsJpeg } from '@platform/images'
import type { PickedAsset } from '@platform/pickers'

import { IS_IOS } from '@kit/utils/platform'

import { FileRefusal, UNREADABLE_FILE } from './refusal'

export type { Content } from '@platform/files'

/** A document as the pickers go on with it. */
export type PickedDocument = { uri: string; type: string; size?: number; name: string }

export const toPickedDocument = ({ name, size, type, uri }: PickedAsset): PickedDocument => ({
  uri,
  type: type || 'application/octet-stream',
  size,
  name: name || 'document',
})

export const getContentType = (content: Content) => content.data?.type || content.type
export const getContentSize = (content: Content) => content.data?.size ?? content.size

const PHOTO_EXTENSIONS = ['.JPG', '.JPEG', '.PNG']

export const isImageByUri = (uri: string) =>
  PHOTO_EXTENSIONS.some((extension) => uri.toUpperCase().includes(extension))

export async function uriToBlob(uri: string): Promise<Content | undefined> {
  try {
    return await readContent(uri)
  } catch {
    throw new FileRefusal(UNREADABLE_FILE)
  }
}

/** Photos are sent as JPEG; one that can't be converted is sent as it is. */
async function handleImageFileToBlob(uri: string) {
  try {
    const photo = await uriToBlob(uri)
    if (photo && getContentType(photo).includes('jpeg')) return photo
    const copy = await uriToBlob(await encodeAsJpeg(uri))
    if (copy) return copy
  } catch {
    // The photo's own content is the answer to whatever failed.
  }
  return uriToBlob(uri)
}

/** The content of a picked file, ready to be sent. Nothing when the platform gives none. */
export function retrieveFile(uri: string, type?: string): Promise<Content | undefined> {
  const isPhoto = type ? type.includes('image') : isImageByUri(uri)
  if (isPhoto) return handleImageFileToBlob(uri)
  return uriToBlob(IS_IOS ? uri.replace('file://', '') : uri)
}

/** The content under a name and a MIME type, which reach the backend. */
export function blobToFile(content: Content, type?: string, name?: string): File {
  const fileName = name || content.data?.name || content.name || 'archivo'
  return new File([content], fileName, { type: getContentType(content) || type })
}

type StoredFile = Content | File

/** What a list of stored files shows of each. */
export const getInitialValuesFrom = (files: readonly StoredFile[] = []) =>
  files.map((file: Content) => ({ name: file.name ?? file.data?.name, size: getContentSize(file) }))
