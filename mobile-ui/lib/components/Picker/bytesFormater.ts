const UNITS = ['Bytes', 'KB', 'MB', 'GB', 'TB']

/** A size as people read it, in whole numbers. */
export function bytesFormater(bytes = 0) {
  if (!bytes) return '0 Byte'
  const unit = Math.min(Math.floor(Math.log(bytes) / Math.log(1024)), UNITS.length - 1)
  return `${Math.round(bytes / 1024 ** unit)} ${UNITS[unit]}`
}
