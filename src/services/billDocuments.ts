/**
 * Bills, coupons and vouchers as files: what the backend sends is written to the device's downloads folder and
 * handed to an app that shows it. Everything here fails with an error whose message is for the customer.
 */
import { Platform } from 'react-native'

import { t } from '@app/i18n'
import { AppError } from '@common/errors'
import { DOWNLOAD_FOLDER, fileExists, requestDownloadPermission, saveFile, toBase64 } from '@platform/files'
import { openDocument as showDocument } from '@platform/viewer'

import { api, DEFAULT_TIMEOUT } from './api'
import { logException } from './logger'

export { DOWNLOAD_FOLDER } from '@platform/files'

/** The document can't be fetched or stored. */
export class DownloadError extends AppError {
  override name = 'DownloadError'
}

/** The document is there, but can't be converted, saved or opened. */
export class ConvertError extends DownloadError {
  override name = 'ConvertError'
}

/** Nothing was saved at this place yet. */
export class FileNotFound extends Error {
  override name = 'FileNotFound'
}

export const FILE_TYPES = { DOCX: 'docx', PDF: 'pdf' } as const

/** The formats in which the backend offers a bill. */
export const BILLS_FILE_TYPES = { PDF: 'pdf', JSON: 'json' } as const

/** What an attachment of a form may be when its configuration says nothing. */
export const DEFAULT_FILE_TYPES = ['.png', '.jpg', '.pdf', '.jpeg', '.heic', '.heif']
export const DEFAULT_MAX_FILE_SIZE = 99999999

export type BillFileType = { extension: string; validToOpenDocument: boolean }

/** How a printed bill of this type is saved, and whether devices have an app that shows it. */
export const billsFileTypesConfig = (type?: string | null): BillFileType =>
  type?.toLowerCase() === BILLS_FILE_TYPES.JSON
    ? { extension: BILLS_FILE_TYPES.JSON, validToOpenDocument: Platform.OS === 'ios' }
    : { extension: BILLS_FILE_TYPES.PDF, validToOpenDocument: true }

/** Names are made of the backend's values, and none of them may lead to another folder. */
export const toFileName = (name: string): string => name.replaceAll(/[/\\]/g, '-')

const pathOf = (fileName: string, extension: string) =>
  `${DOWNLOAD_FOLDER}/${toFileName(fileName)}.${extension}`

export type DocumentWriter = (source: string, fileName: string, extension?: string) => Promise<string>

/** Writes base64 content, never over an earlier file. Gives the file's path. */
export const downloadBase64: DocumentWriter = async (content, fileName, extension = FILE_TYPES.PDF) => {
  const path = pathOf(fileName, extension)
  try {
    await saveFile(path, content)
    return path
  } catch (error) {
    const reason = error instanceof Error ? error : new Error(String(error))
    if (reason.message.includes('already exists')) {
      throw new ConvertError(t('FallbackDownload:alreadyExistsMessage'))
    }
    logException(reason, { downloadLocation: path })
    throw new ConvertError(t('FallbackDownload:savingFileToPhoneFailed'))
  }
}

/**
 * The bytes behind an address of the backend. They don't go through the API client, which would read them as
 * text; the time limit is the client's.
 */
async function fetchDocument(address: string): Promise<Blob> {
  const { Authorization = '', 'Utility-ID': utilityId = '' } = api.headers
  const aborter = new AbortController()
  const limit = setTimeout(() => aborter.abort(), DEFAULT_TIMEOUT)
  try {
    const answer = await fetch(address, {
      signal: aborter.signal,
      headers: {
        'Utility-ID': utilityId,
        Channel: `mobile_${Platform.OS}`,
        Authorization,
        Accept: 'application/pdf',
        'Content-Type': 'application/pdf',
      },
    })
    if (!answer.ok) throw new DownloadError(t('FallbackDownload:downloadError'))
    return await answer.blob()
  } catch (error) {
    throw error instanceof DownloadError
      ? error
      : new DownloadError(t('FallbackDownload:networkRequestFailed'))
  } finally {
    clearTimeout(limit)
  }
}

/** Fetches a PDF from an address of the backend and writes it. */
export const handleDownloadArrayBuffer: DocumentWriter = async (address, fileName) => {
  const document = await fetchDocument(address)
  let content: string
  try {
    content = await toBase64(document)
  } catch {
    throw new ConvertError(t('FallbackDownload:convertError'))
  }
  return downloadBase64(content, fileName, FILE_TYPES.PDF)
}

/** The browser asks nothing, so its form takes no words for the question. */
const askForPermission: (question: {
  title: string
  message: string
  buttonPositive: string
}) => Promise<boolean> = requestDownloadPermission

/** Writes a document with one of the writers above, after the customer has let the app do so where that is asked. */
export async function download(
  source: string,
  fileName: string,
  write: DocumentWriter,
  extension?: string,
): Promise<string> {
  const isAllowed = await askForPermission({
    title: t('FallbackDownload:permissionsTitle'),
    message: t('FallbackDownload:permissionsDescription'),
    buttonPositive: t('App:accept'),
  })
  if (!isAllowed) throw new DownloadError(t('FallbackDownload:permissionsDenied'))
  return write(source, fileName, extension)
}

/** Resolves once an app has taken the document. */
export async function openDocument(path: string): Promise<void> {
  if (!(await fileExists(path))) throw new FileNotFound()
  try {
    await showDocument(path)
  } catch {
    throw new ConvertError(t('FallbackDownload:noPdfReaderAppFound'))
  }
}

/** Opens a PDF that was saved earlier under this name. */
export const openSavedDocument = (fileName: string): Promise<void> =>
  openDocument(pathOf(fileName, FILE_TYPES.PDF))
