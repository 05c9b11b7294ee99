/** What the kit's pickers share: reading a picked file, its type and the checks that it must pass. */
export * from './checks'
export * from './content'
export * from './pdf'
export * from './photos'
export * from './refusal'
export * from './types'

export const MEGABYTE = 1024 * 1024
export const DEFAULT_MAX_SIZE = 10 * MEGABYTE
export const UPLOAD_ICON = 'IconUpload'
export const ADD_ICON = 'IconCamera'

export const byteToMegabyte = (bytes: number) => Math.ceil(bytes / MEGABYTE)
