/** What a file may be: the words that forms use, their MIME types and their extensions. */

/** In this order an extension is looked up, as a part of the whole text. */
export const FILE_EXTENSIONS = {
  allFiles: '*',
  audio:
    '.3g2 .3gp .aac .adt .adts .aif .aifc .aiff .asf .au .m3u .m4a .m4b .mid .midi .mp2 .mp3 .rmi .snd .wav .wax .wma',
  csv: '.csv',
  doc: '.doc',
  docx: '.docx',
  images: '.jpeg .jpg .png .gif .bmp .svg .heic .heif',
  json: '.json',
  pdf: '.pdf',
  plainText: '.txt',
  ppt: '.ppt',
  pptx: '.pptx',
  video: '.mp4 .avi .mov .wmv',
  xls: '.xls',
  xlsx: '.xlsx',
  zip: '.zip .gz',
} as const

export type FileKind = keyof typeof FILE_EXTENSIONS

export const MIME_TYPES: Record<FileKind, string> = {
  allFiles: '*/*',
  audio: 'audio/*',
  csv: 'text/csv',
  doc: 'application/msword',
  docx: 'application/vnd.openxmlformats-officedocument.wordprocessingml.document',
  images: 'image/*',
  json: 'application/json',
  pdf: 'application/pdf',
  plainText: 'text/plain',
  ppt: 'application/vnd.ms-powerpoint',
  pptx: 'application/vnd.openxmlformats-officedocument.presentationml.presentation',
  video: 'video/*',
  xls: 'application/vnd.ms-excel',
  xlsx: 'application/vnd.openxmlformats-officedocument.spreadsheetml.sheet',
  zip: 'application/zip',
}

export const DEFAULT_ALLOWED_TYPES = ['*/*']

const SHORT_NAMES = new Map<string, FileKind>([['image', 'images']])

const isFileKind = (value: string): value is FileKind => Object.hasOwn(FILE_EXTENSIONS, value)

/** The kind that a word or an extension stands for. */
export function getFileType(value?: string | null): FileKind | undefined {
  if (!value) return undefined
  if (isFileKind(value)) return value
  if (!value.startsWith('.')) return SHORT_NAMES.get(value)
  return Object.keys(FILE_EXTENSIONS)
    .filter(isFileKind)
    .find((kind) => FILE_EXTENSIONS[kind].includes(value))
}

export function getMimeType(value?: string | null): string {
  if (value?.includes('/')) return value
  return MIME_TYPES[getFileType(value) ?? 'allFiles']
}

/** The filter that the system's document picker takes. */
export const normalizeTypes = (allowedTypes?: readonly string[] | null) =>
  allowedTypes?.length ? allowedTypes.map(getMimeType) : DEFAULT_ALLOWED_TYPES

export const onlyPDFAllowed = (allowedTypes?: readonly string[] | null) =>
  allowedTypes?.length === 1 && !!allowedTypes[0]?.includes('pdf')
