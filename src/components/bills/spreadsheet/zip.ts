/** A ZIP archive of small texts, without compression: all that a workbook's parts need. */

const SIGNATURES = { file: 0x04034b50, entry: 0x02014b50, end: 0x06054b50 }
const VERSION = 20
const NAMES_IN_UTF8 = 0x0800
/** The first day that the format knows; the archive has no other use for a date. */
const FIRST_DAY = 0x0021

const CHECKSUMS = Uint32Array.from({ length: 256 }, (_, byte) => {
  let value = byte
  for (let bit = 0; bit < 8; bit += 1) value = value & 1 ? 0xedb88320 ^ (value >>> 1) : value >>> 1
  return value
})

const checksum = (bytes: Uint8Array) =>
  ~bytes.reduce((value, byte) => CHECKSUMS[(value ^ byte) & 0xff] ^ (value >>> 8), -1) >>> 0

/** Numbers of two or four bytes, the smallest byte first. */
const pack = (...fields: [value: number, bytes: 2 | 4][]) =>
  fields.flatMap(([value, bytes]) =>
    Array.from({ length: bytes }, (_, place) => (value >>> (8 * place)) & 0xff),
  )

export function zip(files: Record<string, string>): Uint8Array {
  const encoder = new TextEncoder()
  const archive: number[] = []
  const directory: number[] = []

  for (const [path, text] of Object.entries(files)) {
    const name = encoder.encode(path)
    const content = encoder.encode(text)
    const facts = pack(
      [VERSION, 2],
      [NAMES_IN_UTF8, 2],
      [0, 2],
      [0, 2],
      [FIRST_DAY, 2],
      [checksum(content), 4],
      [content.length, 4],
      [content.length, 4],
      [name.length, 2],
      [0, 2],
    )
    const start = archive.length
    archive.push(...pack([SIGNATURES.file, 4]), ...facts, ...name)
    for (const byte of content) archive.push(byte)
    directory.push(
      ...pack([SIGNATURES.entry, 4], [VERSION, 2]),
      ...facts,
      ...pack([0, 2], [0, 2], [0, 2], [0, 4], [start, 4]),
      ...name,
    )
  }

  const count = Object.keys(files).length
  const end = pack(
    [SIGNATURES.end, 4],
    [0, 2],
    [0, 2],
    [count, 2],
    [count, 2],
    [directory.length, 4],
    [archive.length, 4],
    [0, 2],
  )
  return Uint8Array.from([...archive, ...directory, ...end])
}
