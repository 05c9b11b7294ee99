/** Each check is true when the file fails, and has then already reported why. */
import { getContentType, type Content } from './content'
import { getFormatMessage, pdfAspectRatioValidation, type PDFPageSize } from './pdf'
import { getMimeType } from './types'

type Report = (message: string) => void

const matches = (type: string, allowed: string) => {
  if (allowed === '*/*' || allowed === type) return true
  return allowed.endsWith('/*') && type.startsWith(allowed.slice(0, -1))
}

export function isFileTypeInvalid(
  file: { type?: string },
  allowedTypes: readonly string[] | null | undefined,
  message: string | undefined,
  onError: Report,
) {
  const allowed = (allowedTypes?.length ? allowedTypes : ['allFiles']).map(getMimeType)
  const type = file.type ?? ''
  const fullType = type.includes('/') ? type : `${type}/*`
  if (allowed.some((entry) => matches(fullType, entry))) return false
  onError(message || 'Tipo de archivo inválido.')
  return true
}

export function isFileSizeInvaid(file: { size?: number }, maxSize: number | undefined, onError: Report) {
  // A limit of 0 or none accepts any size. A file exactly at the limit passes.
  if (!maxSize || (file.size ?? 0) <= maxSize) return false
  onError(`El archivo debe ser menor a ${maxSize}`)
  return true
}

/** Fails when the document can't be read. */
export async function isFileFormatInvalid(
  content: Content,
  formats: readonly PDFPageSize[] | null | undefined,
  onError: Report,
) {
  if (!formats?.length || !getContentType(content).includes('pdf')) return false
  if (!(await pdfAspectRatioValidation(content, formats))) return false
  onError(getFormatMessage(formats))
  return true
}
